import { GameUtil } from '#app/common/GameUtil';
import { tr } from '#app/language/tr';
import { attributeTones } from '#game/module/home/runtime/attributeTones';
import type { AttrType } from '#protocol/enums/AttrType';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { type BadgeOptions, currencySkins } from '#ui/kit';
import { GoodsTileUI } from '#ui/skin/decoration/GoodsTileUI';
import { smallIcon } from './goodsParts';

export interface Goods {
  type: AttrType;
  icon: string;
  cost: number;
  purchase: PurchaseType;
  /** Why it isn't sold now: a word on a badge, or a lock. */
  isClosed?: Pick<BadgeOptions, 'text' | 'tone'> | 'locked';
  /** How many are left, for goods that are counted. */
  remaining?: string;
  hasRedDot: boolean;
  choose: () => void;
}

const ICON_GAP = 6;
const BODY_MIDDLE = 82;
/** The window is lower where a line stands under it. */
const WINDOW = { tall: 112, low: 92 };

/** One of the goods of an attribute. */
export class GoodsTile extends GoodsTileUI.Base {
  private choose?: () => void;

  constructor() {
    super();
    this.btnGoods.onTap(() => this.choose?.());
  }

  show({ type, icon, cost, purchase, isClosed, remaining, hasRedDot, choose }: Goods): void {
    const { btnGoods } = this;
    const { imgIcon, txtRemaining, imgNo, imgLock, spRed } = btnGoods;
    this.choose = choose;
    btnGoods.skin = isClosed ? 'decoration/tile-grey.png' : 'decoration/tile.png';
    const tone = attributeTones[type];
    imgIcon.pastel = isClosed || tone === 'milk' ? 'grey' : tone;
    imgIcon.resize(imgIcon.width, remaining === undefined ? WINDOW.tall : WINDOW.low);
    imgIcon.skin = smallIcon(icon);
    imgIcon.picture.alpha = isClosed ? 0.5 : 1;
    txtRemaining.text = remaining ?? '';
    imgLock.visible = isClosed === 'locked';
    imgNo.visible = typeof isClosed === 'object';
    if (typeof isClosed === 'object') {
      imgNo.text = tr(isClosed.text ?? '');
      imgNo.tone = isClosed.tone ?? 'grey';
      imgNo.y = imgIcon.y + imgIcon.height - 20;
    }
    spRed.visible = hasRedDot;
    this.showPrice(cost, purchase, isClosed !== undefined);
  }

  private showPrice(cost: number, purchase: PurchaseType, isFaint: boolean): void {
    const { imgPurchase, fontCoin } = this.btnGoods;
    imgPurchase.skin = purchase === PurchaseType.Flower ? currencySkins.flower : currencySkins.coin;
    fontCoin.text = GameUtil.convertNum(cost);
    const left = BODY_MIDDLE - (imgPurchase.width + ICON_GAP + fontCoin.textWidth) / 2;
    imgPurchase.x = left;
    fontCoin.x = left + imgPurchase.width + ICON_GAP;
    imgPurchase.alpha = fontCoin.alpha = isFaint ? 0.5 : 1;
  }
}
