import { EventName } from '#app/event/EventName';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { showBanner } from '#platform/showBanner';
import { FeatureIllustrationUI } from '#ui/skin/card/FeatureIllustrationUI';
import { CardController } from './CardController';

/** The tricks, of which one is explained. */
export class FeatureIllustrationView extends BaseView<typeof FeatureIllustrationUI> {
  private chosen = 0;

  constructor(layer: UILayer) {
    super(layer, FeatureIllustrationUI);
    this.setResources(['illustration.json']);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.boxPanel;
  }

  private get cards() {
    return CardController.getInstance().getModel();
  }

  override initUI(): void {
    super.initUI();
    const { listCard, btnClose } = this.parts;
    this.chosen = 0;
    listCard.render = ({ imgSeleted, viewCard }, card, index) => {
      imgSeleted.visible = index === this.chosen;
      viewCard.init(card);
    };
    this.closeBy(btnClose);
    this.whileOpen(listCard.onItemTap((_card, index) => this.choose(index)));
    this.listen(EventName.FeatureIllustrationRed, () => this.showRed());
    this.whileOpen(showBanner());
  }

  override open(): void {
    this.showRed();
    this.parts.listCard.items = this.cards.getFeatureCardCfgs();
    this.explain();
  }

  private choose(index: number): void {
    if (index === this.chosen) return;
    this.chosen = index;
    this.parts.listCard.refresh();
    this.explain();
  }

  private explain(): void {
    const { listCard, viewCard, labDesc, fontNum } = this.parts;
    const card = listCard.items[this.chosen];
    if (!card) return;
    const owned = this.cards.getCardInfoById(card.id);
    viewCard.init(card);
    labDesc.text = owned ? card.desc : tr('？？？');
    fontNum.text = `x${owned?.num ?? 0}`;
    if (owned) this.cards.reduceFeatureIllustrationNum(card.id);
  }

  private showRed(): void {
    this.parts.imgCardRed.visible = this.cards.getFeatureIllustrationNum().length > 0;
  }
}
