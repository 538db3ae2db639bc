import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ownPlayer } from '#session/ownPlayer';
import { ChallengedInfoUI } from '#ui/skin/pk/ChallengedInfoUI';
import { PkController } from './PkController';

/** Who came by, how it went, and what can still be done about it. */
export class ChallengedInfoView extends BaseView<typeof ChallengedInfoUI> {
  constructor(layer: UILayer) {
    super(layer, ChallengedInfoUI);
  }

  private get panel() {
    return this.ui.MIDDLE_CENTER.boxPanel;
  }

  private get pk() {
    return PkController.getInstance().getModel();
  }

  override initUI(): void {
    super.initUI();
    const { list, labNone, btnClose } = this.panel;
    labNone.text = GameUtil.getDictionaryByKey(TextId.nobodyHasChallengedYou);
    list.render = (cell, record) => cell.init(record);
    this.closeBy(btnClose);
    this.listen(EventName.UPDATE_CHALLENGE_REWARD_NUM, () => this.showTimes());
    this.listen(EventName.REFRESH_CHALLENGE, () => this.showRecords());
    this.listen(EventName.UpdateToday, () => this.open());
  }

  override open(): void {
    this.showTimes();
    this.showRecords();
  }

  private showTimes(): void {
    const claimed = ownPlayer().getBattleReward();
    this.panel.caption.labTimes.text = `${claimed}/${this.pk.getChallengeRewardMaxTime()}`;
  }

  private showRecords(): void {
    const { list, labNone, empty } = this.panel;
    list.items = this.pk.getChallengeInfo();
    labNone.visible = empty.visible = list.items.length === 0;
  }
}
