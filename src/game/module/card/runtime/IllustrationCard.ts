import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { tr } from '#app/language/tr';
import { ResourcePath } from '#app/resource/ResourcePath';
import { clock } from '#engine';
import { CardKind } from '#protocol/enums/CardKind';
import { IllustrationCardUI } from '#ui/skin/card/IllustrationCardUI';
import { CardController } from '../CardController';
import type { CardRow } from '../cardRules';
import { sidesOf } from './Card';

/** A card in the album. One that the player has never had keeps its secret. */
export class IllustrationCard extends IllustrationCardUI.Base {
  private row: CardRow | undefined;
  private face = '';

  constructor() {
    super();
    listenWhileThere(this, () => this.showRed(), EventName.IllustrationRed, EventName.FeatureIllustrationRed);
  }

  init(row: CardRow): void {
    this.row = row;
    const isKnown = CardController.getInstance().getModel().getCardInfoById(row.id) !== undefined;
    const unknown = row.type === CardKind.Feature ? 'card_common/gnx.png' : 'card_common/bai.png';
    this.imgCardBg.skin = isKnown ? sidesOf(row).front : unknown;
    const face = isKnown ? (ResourcePath.getImgUrl(row.icon, 'card') ?? '') : 'illustration/tj_img_03.png';
    if (face !== this.face) {
      this.face = face;
      this.imgIcon.skin = '';
      // With the name in one frame it could be felt while the album is scrolled.
      clock.nextFrame(this.showFace, this);
    }
    this.txtName.text = isKnown ? row.name : tr('？？？');
    this.showRed();
  }

  private readonly showFace = (): void => {
    this.imgIcon.skin = this.face;
  };

  private showRed(): void {
    const model = CardController.getInstance().getModel();
    const isTrick = this.row?.type === CardKind.Feature;
    const news = isTrick ? model.getFeatureIllustrationNum() : model.getIllustrationNum();
    this.imgRed.visible = this.row !== undefined && news.includes(this.row.id);
  }
}
