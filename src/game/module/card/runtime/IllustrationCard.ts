import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { tr } from '#app/language/tr';
import { ResourcePath } from '#app/resource/ResourcePath';
import { CardKind } from '#protocol/enums/CardKind';
import { IllustrationCardUI } from '#ui/skin/card/IllustrationCardUI';
import { CardController } from '../CardController';
import type { CardRow } from '../cardRules';
import { sidesOf } from './Card';

/** A card in the album. One that the player has never had keeps its secret. */
export class IllustrationCard extends IllustrationCardUI.Base {
  private row: CardRow | undefined;

  constructor() {
    super();
    listenWhileThere(this, () => this.showRed(), EventName.IllustrationRed, EventName.FeatureIllustrationRed);
  }

  init(row: CardRow): void {
    this.row = row;
    const isKnown = CardController.getInstance().getModel().getCardInfoById(row.id) !== undefined;
    const unknown = row.type === CardKind.Feature ? 'card_common/gnx.png' : 'card_common/bai.png';
    this.imgCardBg.skin = isKnown ? sidesOf(row).front : unknown;
    this.imgIcon.skin = isKnown ? (ResourcePath.getImgUrl(row.icon, 'card') ?? '') : 'illustration/tj_img_03.png';
    this.txtName.text = isKnown ? row.name : tr('？？？');
    this.showRed();
  }

  private showRed(): void {
    const model = CardController.getInstance().getModel();
    const isTrick = this.row?.type === CardKind.Feature;
    const news = isTrick ? model.getFeatureIllustrationNum() : model.getIllustrationNum();
    this.imgRed.visible = this.row !== undefined && news.includes(this.row.id);
  }
}
