import type { Handler } from '#app/common/GameUtil';
import { RandomUtil } from '#app/common/RandomUtil';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { CardFace } from '#protocol/enums/CardFace';
import { ShareRewardUI } from '#ui/skin/dialog/ShareRewardUI';
import { CardController } from './CardController';

/** What was recorded, by the number that the dialog is opened with. */
const pictures: Readonly<Record<number, string>> = {
  1: 'common/tc_img_01.png',
  2: 'common/tc_img_00.png',
};

/** Offers a card for sharing the last recording of the screen. */
export class ShareRewardView extends BaseView<typeof ShareRewardUI> {
  private confirmFunction: ((isShared: boolean) => void) | null = null;
  private cancelFunction: Handler = null;
  private card_id = 0;

  constructor(layer: UILayer) {
    super(layer, ShareRewardUI);
  }

  override initUI(): void {
    super.initUI();
    const { btnConfirm, btnCancel } = this.ui.MIDDLE_CENTER.boxPanel;
    this.whileOpen(btnConfirm.onTap(() => this.onBtnConfirm()));
    this.whileOpen(btnCancel.onTap(() => this.onBtnCancel()));
  }

  override open(type: number, confirm: ((isShared: boolean) => void) | null = null, cancel: Handler = null): void {
    this.confirmFunction = confirm;
    this.cancelFunction = cancel;
    const picture = pictures[type];
    if (picture) this.ui.MIDDLE_CENTER.boxPanel.imgShareTips.skin = picture;
    this.setCard();
  }

  private setCard(): void {
    const { viewCard, labDesc } = this.ui.MIDDLE_CENTER.boxPanel;
    const card = RandomUtil.randomArray(CardController.getInstance().getModel().getFeatureCardCfgs());
    if (!card) return;
    this.card_id = card.id;
    viewCard.init(card.id, CardFace.Open);
    labDesc.text = card.desc;
  }

  /** The host shares the recording and tells the handler whether it worked. */
  private onBtnConfirm(): void {
    PlatformManager.getInstance().getSdk().shareRecoreder(this.confirmFunction, this.card_id);
    UIManager.getInstance().close(ScreenId.ShareReward);
  }

  private onBtnCancel(): void {
    this.cancelFunction?.();
    UIManager.getInstance().close(ScreenId.ShareReward);
  }
}
