import { ResourcePath } from '#app/resource/ResourcePath';
import type { Tables } from '#content/table';
import { AttrType } from '#protocol/enums/AttrType';
import { CardFace } from '#protocol/enums/CardFace';
import { CardKind } from '#protocol/enums/CardKind';
import { CardUI } from '#ui/skin/card/CardUI';
import { CardController } from '../CardController';

interface Sides {
  readonly front: string;
  readonly back: string;
}

const attrSides: Readonly<Partial<Record<AttrType, Sides>>> = {
  [AttrType.Morality]: { front: 'card_common/de.png', back: 'card_common/pk_icon_03.png' },
  [AttrType.Wisdom]: { front: 'card_common/zhi.png', back: 'card_common/pk_icon_04.png' },
  [AttrType.Physical]: { front: 'card_common/ti.png', back: 'card_common/pk_icon_05.png' },
  [AttrType.Taste]: { front: 'card_common/mei.png', back: 'card_common/pk_icon_06.png' },
  [AttrType.Labour]: { front: 'card_common/lao.png', back: 'card_common/pk_icon_07.png' },
};
const featureSides: Sides = { front: 'card_common/gnx.png', back: 'card_common/pk_icon_08.png' };
const blankSides: Sides = { front: 'card_common/bai.png', back: 'card_common/pk_icon_09.png' };

/** A playing card, wherever one is shown. */
export class Card extends CardUI.Base {
  private cfg: Tables['card_type'] | null = null;

  init(cardId: number, face = CardFace.Close): void {
    this.cfg = CardController.getInstance().getModel().getCardCfgById(cardId);
    this.setCardState(face);
    if (this.cfg) this.showCard(this.cfg);
    else console.warn(`card_id error, card_id = ${cardId}`);
  }

  setCardState(face: CardFace): void {
    this.imgFront.scaleX = face === CardFace.Open ? 1 : 0;
    this.imgBack.scaleX = face === CardFace.Open ? 0 : 1;
  }

  getCardCfg(): Tables['card_type'] | null {
    return this.cfg;
  }

  /** Turns the card over to its face. */
  playAppear(): void {
    this.aniAppear.play();
  }

  playDisappear(): void {
    this.aniDisappear.play();
  }

  private showCard(cfg: Tables['card_type']): void {
    const { imgCardBg, imgIcon, imgFeature, fontNum, txtName } = this.imgFront;
    const sides = sidesOf(cfg);
    imgCardBg.skin = sides.front;
    this.imgBack.skin = sides.back;
    imgIcon.skin = ResourcePath.getImgUrl(cfg.icon, 'card') ?? '';
    imgFeature.visible = cfg.type === CardKind.Feature;
    fontNum.visible = cfg.type === CardKind.Normal;
    fontNum.value = cfg.atk;
    txtName.text = cfg.name;
  }
}

function sidesOf({ type, train }: Tables['card_type']): Sides {
  if (type === CardKind.Feature) return featureSides;
  return (type === CardKind.Normal && attrSides[train]) || blankSides;
}
