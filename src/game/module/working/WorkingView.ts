import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, ease } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { ownPlayer } from '#session/ownPlayer';
import { tones } from '#ui/kit';
import { WorkingUI } from '#ui/skin/working/WorkingUI';

/** The panel comes from so far above its place and goes there again. */
const SLIDE = 235;
/** A thousand of the last stage's unit of coins is one of this stage's. */
const UNITS = ' abcdefgh';

/** The ways to earn of the child's stage. */
export class WorkingView extends BaseView<typeof WorkingUI> {
  override readonly fillsScreen = true;
  constructor(layer: UILayer) {
    super(layer, WorkingUI);
  }

  override getResources(): ResourceList {
    return ['working/room.png', 'working/mother.png', `stage${ownPlayer().getStage()}/work.json`];
  }

  override initUI(): void {
    super.initUI();
    const { spMc } = this.ui.MIDDLE_CENTER;
    spMc.spDir.visible = false;
    this.whileOpen(spMc.btnClose.onTap(() => this.leave()));
    this.whileOpen(spMc.btnUp.onTap(() => UIManager.getInstance().open(ScreenId.WorkingAddition)));
    this.whileOpen(this.ui.onPress(() => this.hideDir()));
    this.listen(EventName.Relogin, () => this.ui.MIDDLE_CENTER.spMc.listWorking.refresh());
    this.listen(EventName.UpdateMoney, () => this.showMoney());
    this.listen(EventName.SHOW_WORK_DIR, (workId: number) => this.showDir(workId));
    spMc.y = -SLIDE;
    void clock.tween(spMc, { y: 0 }, { ms: 500, ease: ease.backOut() });
    PlatformManager.getInstance().getSdk().showInterstitialAd();
  }

  /** With the id of a slot, a finger points at its button. */
  override open(workId = 0): void {
    const { spMc } = this.ui.MIDDLE_CENTER;
    const stage = ownPlayer().getStage();
    const rows = ConfigManager.getInstance().getDataByType(ConfigTable.WORK_IMAGE, 'stage_id', stage, false);
    if (!rows) {
      console.error('data error');
      return;
    }
    spMc.listWorking.items = rows;
    const exchange = `1000${UNITS[stage - 1]}=1${UNITS[stage]}`;
    spMc.tips.lblTips.html = `${GameUtil.getDictionaryByKey(TextId.hintHeading)}<span color='${tones.honey.text}' style='fontSize:28'>${exchange}</span>`;
    this.showMoney();
    if (workId) clock.nextFrame(() => this.showDir(workId), this);
  }

  override close(): void {
    EventCenter.event(EventName.HomeUIShow);
  }

  private leave(): void {
    UIManager.getInstance().close(ScreenId.Working);
    void clock.tween(this.ui.MIDDLE_CENTER.spMc, { y: -SLIDE }, { ms: 400, ease: ease.backIn() });
  }

  private showMoney(): void {
    this.ui.MIDDLE_CENTER.spMc.txtCoin.value = GameUtil.convertNum(ownPlayer().getMoney());
  }

  showDir(workId: number): void {
    const { spDir, listWorking } = this.ui.MIDDLE_CENTER.spMc;
    const index = listWorking.items.findIndex((row) => row.id === workId);
    const button = listWorking.cellAt(index)?.btnUp;
    if (button)
      spDir.position.copyFrom(spDir.parent!.toLocal({ x: button.width / 2 - 20, y: button.height / 2 - 20 }, button));
    spDir.visible = true;
  }

  hideDir(): void {
    this.ui.MIDDLE_CENTER.spMc.spDir.visible = false;
  }
}
