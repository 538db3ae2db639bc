/*
 * Shows the dealt hand in two rows with the theme of the battle, and lets the player swap it or go
 * on. A swap runs through the director: onChangeCard deals or sells a new hand, BattleRefreshCard
 * comes back, the rows are redrawn, and after a pause the view reports that the swap is done.
 * Leaving closes the view and tells the director that the hand is kept.
 */
import { GameUtil } from '#app/common/GameUtil';
import { configValue } from '#app/config/configValue';
import { EventName } from '#app/event/EventName';
import { GuideActionId } from '#app/guide/GuideActionId';
import { GuideDirector } from '#app/guide/GuideDirector';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { BattleSelectCardUI } from '#ui/skin/battle/BattleSelectCardUI';
import { BattleController } from './BattleController';
import { NORMAL_CARDS } from './battleRules';
import { paintMedal } from './runtime/themes';

/** The player can't leave before he has seen his hand. */
const ARM_TIME = 1000;
const REFRESH_TIME = 1000;
/** Where the button's caption stands alone, and where it leaves room for a price. */
const CAPTION_X = 81;
const CAPTION_X_BESIDE_PRICE = 112;

/** The hand as it was dealt: the player keeps it or takes another. */
export class BattleSelectCardView extends BaseView<typeof BattleSelectCardUI> {
  constructor(layer: UILayer) {
    super(layer, BattleSelectCardUI);
  }

  private get battle() {
    return BattleController.getInstance().getModel();
  }
  private get director() {
    return BattleController.getInstance().getBattleDirector();
  }

  /** Abilities and tricks lie apart. */
  private get hand(): [normal: number[], feature: number[]] {
    // Relies on the order of the hand: the first NORMAL_CARDS places hold the abilities, whatever
    // follows are tricks. A hand that is no longer than that gives an empty second row.
    const cards = this.battle.getSelfInfo()?.cardData ?? [];
    return [cards.slice(0, NORMAL_CARDS), cards.slice(NORMAL_CARDS)];
  }

  override initUI(): void {
    super.initUI();
    const { dic1, btnChange, btnGo } = this.ui.MIDDLE_CENTER;
    dic1.text = GameUtil.getDictionaryByKey(TextId.cardsInHand);
    btnChange.imgChange.text = GameUtil.getDictionaryByKey(TextId.showOthers);
    btnGo.visible = false;
    clock.after(ARM_TIME, () => this.letGo(), this);
    this.whileOpen(btnChange.onTap(() => this.director.onChangeCard()));
    this.listen(EventName.BattleRefreshCard, () => this.refreshCard());
    GuideDirector.getInstance().rigisterActionInfo({
      action_id: GuideActionId.PkStart,
      // The guide isn't bound to ARM_TIME, but its step may come when the view is already closed;
      // going on then would report the hand as kept a second time.
      callback: () => this.isShow && this.onBtnNext(),
    });
  }

  override open(): void {
    const { cardBox, cardBox1, imgAttr } = this.ui.MIDDLE_CENTER;
    const [normal, feature] = this.hand;
    paintMedal(imgAttr, this.battle.getBattleAttrType());
    cardBox.init();
    cardBox1.init();
    cardBox.addCards(normal);
    cardBox1.addCards(feature);
    this.refreshChange();
  }

  private letGo(): void {
    const { btnGo } = this.ui.MIDDLE_CENTER;
    btnGo.visible = true;
    // The background and the button do the same, and neither reacts before this moment.
    for (const control of [this.ui.bgMask, btnGo]) this.whileOpen(control.onTap(() => this.onBtnNext()));
  }

  private refreshCard(): void {
    const { cardBox, cardBox1 } = this.ui.MIDDLE_CENTER;
    const [normal, feature] = this.hand;
    cardBox.refreshCard(normal);
    cardBox1.refreshCard(feature);
    this.refreshChange();
    // Until this call the director answers another wish for cards with a message only. If the
    // player has gone on meanwhile, the director is in a later state and ignores the call.
    clock.after(REFRESH_TIME, () => this.director.onRerfreshCardCompleted(), this);
  }

  /** The first changes are free, further ones have a price. */
  private refreshChange(): void {
    const { fontNum, btnChange } = this.ui.MIDDLE_CENTER;
    const { imgFlower, labFlowerNum, imgChange } = btnChange;
    const left = this.battle.getChangeNum();
    fontNum.text = String(left);
    // With 1 change left the flower and its price stay hidden and the caption stands at 81; with 0
    // they appear and the caption moves to 112.
    imgFlower.visible = labFlowerNum.visible = left === 0;
    labFlowerNum.text = String(configValue(99, 'data2'));
    imgChange.x = left > 0 ? CAPTION_X : CAPTION_X_BESIDE_PRICE;
  }

  private onBtnNext(): void {
    UIManager.getInstance().closeView(this);
    this.director.onBattleReady();
  }
}
