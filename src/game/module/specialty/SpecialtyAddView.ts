import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { payByAdvert } from '#game/uicustom/payByAdvert';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { ownPlayer } from '#session/ownPlayer';
import { SpecialtyAddUI } from '#ui/skin/specialty/SpecialtyAddUI';
import { Refill, SpecialtyController } from './SpecialtyController';
import { SPEED_POINTS_MAX } from './talentRules';

/** He is out of breath: speed points for a video or a talent card. */
export class SpecialtyAddView extends BaseView<typeof SpecialtyAddUI> {
  constructor(layer: UILayer) {
    super(layer, SpecialtyAddUI);
  }

  private get cards(): number {
    return ownPlayer().getTalentCdNum();
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, panel } = this.ui.MIDDLE_CENTER.boxPanel;
    payByAdvert(panel.btnAd, true);
    this.closeBy(btnClose);
    this.whileOpen(panel.btnAd.onTap(() => this.watch()));
    this.whileOpen(panel.btnConfirm.onTap(() => this.useCard()));
    this.listen(EventName.RECOVER_SPE_ADD_NUM, () => this.leaveOnceRefilled());
  }

  override open(): void {
    const { labNum } = this.ui.MIDDLE_CENTER.boxPanel.panel;
    labNum.text = StringUtil.getInstance().getStringFormatByKey(TextId.nowOwned, this.cards);
  }

  /** With all points back, another card would be wasted. */
  private leaveOnceRefilled(): void {
    if (ownPlayer().getSpeLearnT() === SPEED_POINTS_MAX) UIManager.getInstance().close(ScreenId.SpecialtyAdd);
  }

  private watch(): void {
    const refill = () => SpecialtyController.getInstance().addSpeLearnT(Refill.Video);
    PlatformManager.getInstance().getSdk().splittingProcess(AdReason.SpecialAdd, refill);
  }

  private useCard(): void {
    if (this.cards > 0) SpecialtyController.getInstance().addSpeLearnT(Refill.TalentCard);
    else GameUtil.flyTipsByKey(TextId.notEnoughTalentCards);
  }
}
