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

  getModel(): NpcModel {
    return this.model;
  }

  getMsg(): NpcMsg {
    return this.msg;
  }

  startData(): void {
    this.msg.reqNpcData();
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
