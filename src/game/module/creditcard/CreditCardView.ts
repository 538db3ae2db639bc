import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { CreditCardState } from '#protocol/enums/CreditCardState';
import { CreditcardViewUI, creditcardViewResources } from '#ui/skin/creditCard/CreditcardViewUI';
import { CreditCardController } from './CreditCardController';

/** The shopkeeper lends coins: the first time just so, later after a video. */
export class CreditCardView extends BaseView<typeof CreditcardViewUI> {
  constructor(layer: UILayer) {
    super(layer, CreditcardViewUI);
    this.setResources(creditcardViewResources);
  }

  private get loans() {
    return CreditCardController.getInstance();
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, panel } = this.ui.MIDDLE_CENTER;
    const { btnFree } = panel.boxNon;
    const { btnVideo } = panel.boxOwe.boxBtn;
    this.closeBy(btnClose);
    this.whileOpen(btnFree.onTap(() => this.loans.sendBorrow()));
    this.whileOpen(btnVideo.onTap(() => this.borrowForAdvert()));
    const thank = () => {
      if (panel.boxNon.visible) GameUtil.showMoneyEffect(btnFree, 10, 250);
      else GameUtil.showMoneyEffect(btnVideo, 25, 300);
    };
    this.listen(EventName.CREDIT_CARD_UPDATE, thank);
    // Loans are counted by the day, and one may have come without an answer, when the line broke.
    this.listen(EventName.UpdateToday, () => this.open());
  }

  /** With a finger for who has come because he has too few coins. */
  override open(needFinger = false): void {
    const { lblTips, boxNon, boxOwe, spFinger } = this.ui.MIDDLE_CENTER.panel;
    const { loans } = this;
    const isNew = loans.getCardState() === CreditCardState.NEVER;
    lblTips.text = GameUtil.getDictionaryByKey(TextId.higherWorkLevelsPayMore);
    boxNon.visible = isNew;
    boxOwe.visible = !isNew;
    boxNon.lblMoney.value = boxOwe.lblHasMoney.value = loans.getCanBrorrow();
    boxOwe.boxHas.fontCount.value = loans.getModel().getMaxBorrowCount() - loans.getBrorrowCount();
    if (needFinger && PlatformManager.getInstance().getSdk().fingerAllow) GameUtil.addFingerGuide(this.ui, spFinger);
  }

  private borrowForAdvert(): void {
    const borrow = () => this.loans.sendBorrow();
    if (this.loans.getIsMaxCount()) GameUtil.flyTipsByKey(TextId.noLoansLeftToday);
    else PlatformManager.getInstance().getSdk().splittingProcess(AdReason.CreditBorrow, borrow);
  }
}
