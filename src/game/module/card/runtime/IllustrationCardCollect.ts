import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { AttrType } from '#protocol/enums/AttrType';
import { CardKind } from '#protocol/enums/CardKind';
import { IllustrationCardCollectUI } from '#ui/skin/card/IllustrationCardCollectUI';
import { CardController } from '../CardController';

const attributes = [AttrType.Morality, AttrType.Wisdom, AttrType.Physical, AttrType.Taste, AttrType.Labour];

/** What the boy can do, an attribute at a time. */
export class IllustrationCardCollect extends IllustrationCardCollectUI.Base {
  private chosen = AttrType.Morality;

  constructor() {
    super();
    this.listTab.render = ({ btnState, imgState }, attribute, index) => {
      btnState.chosen = attribute === this.chosen;
      imgState.skin = `illustration/de_${index}.png`;
    };
    this.listTab.onItemTap((attribute) => {
      if (attribute !== this.chosen) this.choose(attribute);
    });
    this.listCard.render = (tile, card) => tile.init(card);
    this.listCard.onItemTap((card) => UIManager.getInstance().open(ScreenId.IllustrationDetail, null, card));
  }

  init(): void {
    this.choose(AttrType.Morality);
  }

  private choose(attribute: AttrType): void {
    this.chosen = attribute;
    this.listTab.items = attributes;
    const cards = CardController.getInstance().getModel();
    this.listCard.items = cards.getCfgCardInfosByTypeAndTrain(CardKind.Normal, attribute);
    this.listCard.scroll = 0;
  }
}
