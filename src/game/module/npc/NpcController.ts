import { BaseController } from '#app/base/BaseController';
import { GameUtil } from '#app/common/GameUtil';
import { configValue } from '#app/config/configValue';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ownPlayer } from '#session/ownPlayer';
import { NpcModel } from './NpcModel';
import { NpcMsg } from './NpcMsg';

/** Partners, whom he meets in town from middle school on. */
export class NpcController extends BaseController {
  override readonly model: NpcModel = new NpcModel(this);
  private readonly msg = new NpcMsg(this, this.model);
  protected override readonly replies = this.msg.replies;

  /** On which the action points were last heard of. */
  private day = 0;

  getModel(): NpcModel {
    return this.model;
  }

  getMsg(): NpcMsg {
    return this.msg;
  }

  startData(): void {
    this.day = ownPlayer().getYYMMDD();
    this.msg.reqNpcData();
  }

  /** Action points are given for a day, and otherwise only told at the login: somebody may have played past midnight. */
  checkNewDay(): void {
    const today = ownPlayer().getYYMMDD();
    if (this.day === today) return;
    this.day = today;
    ownPlayer().setNpcMoodExp(0);
    this.msg.subMod(0, () => {});
  }

  /** Whether films have restored all the action points that they can today. */
  checkRestore(): boolean {
    return ownPlayer().getNpcMoodEx() >= configValue(55, 'data2');
  }

  /** Whether he has the action points for something. If not, the player hears what can be done about it. */
  onAutoRestore(cost: number): boolean {
    if (ownPlayer().getNpcMood() >= cost) return true;
    if (this.checkRestore()) GameUtil.flyTipsByKey(TextId.noActionPointsLeftToday);
    else UIManager.getInstance().open(ScreenId.NpcRestore);
    return false;
  }
}
