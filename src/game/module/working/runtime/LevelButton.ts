import { type At, type Box, Image, Label } from '#engine';
import { BigNumber } from '#game/uicustom/BigNumber';
import { ShareAndAd } from '#game/uicustom/ShareAndAd';
import { currencySkins, lettersOn } from '#ui/kit';
import { Pressable } from '#ui/kit/Pressable';
import type { LevelOffer } from '../WorkingModel';

const SIZE = 31;
const GAP = 24;

/** Unlocks a slot or raises it: the caption and the price on one face. Without an offer the slot is at its highest level. */
export class LevelButton extends Pressable {
  private readonly imgUnlock = this.caption('imgUnlock', '解锁');
  private readonly imgUplevel = this.caption('imgUplevel', '升级');
  private readonly txtMaxLevel = this.caption('txtMaxLevel', '已满级');
  private readonly disc = new Image({ skin: 'preLoading/disc-cream.png', w: 42, h: 42, anchor: [0, 0.5] });
  private readonly imgCoin = new Image({ skin: currencySkins.coin, w: 38, h: 38, anchor: [0.5, 0.5], name: 'imgCoin' });
  private readonly fontCoin = new BigNumber({ ...lettersOn('mint', SIZE), anchor: [0, 0.5], name: 'fontCoin' });
  private readonly imgAd = new ShareAndAd();

  constructor(at: At) {
    super({ ...at, tone: 'mint', sound: null });
    this.imgAd.place({ anchor: [0, 0.5], scale: 0.9, name: 'imgAd' });
    this.addChild(this.disc, this.imgCoin, this.fontCoin, this.imgAd);
  }

  show(offer: LevelOffer | undefined): void {
    const isForCoins = offer !== undefined && !offer.isForAdvert;
    this.imgUnlock.visible = offer?.isUnlocking === true;
    this.imgUplevel.visible = offer?.isUnlocking === false;
    this.txtMaxLevel.visible = offer === undefined;
    this.imgAd.visible = offer?.isForAdvert === true;
    this.disc.visible = this.imgCoin.visible = this.fontCoin.visible = isForCoins;
    this.fontCoin.value = offer?.price ?? 0;
    this.tone = offer?.isForAdvert ? 'violet' : offer?.isAffordable ? 'mint' : 'grey';
    this.tappable = offer !== undefined;
    this.disc.alpha = this.imgCoin.alpha = offer?.isAffordable ? 1 : 0.6;
    this.line();
  }

  protected override toneChanged(): void {
    const { outline } = lettersOn(this.tone, SIZE);
    for (const text of [this.imgUnlock, this.imgUplevel, this.txtMaxLevel, this.fontCoin]) text.outline = outline;
  }

  /** Puts what is shown side by side in the middle of the face. */
  private line(): void {
    const captions = [this.imgUnlock, this.imgUplevel, this.txtMaxLevel];
    const shown: Box[] = [this.imgAd, ...captions, this.disc, this.fontCoin].filter((part) => part.visible);
    const widthOf = (part: Box) => (part === this.imgAd ? part.width * part.scaleX : part.width);
    const gapAfter = (part: Box) => (part === this.disc ? 6 : part === this.imgAd ? 10 : GAP);
    const gaps = shown.slice(0, -1).reduce((sum, part) => sum + gapAfter(part), 0);
    let x = (this.width - gaps - shown.reduce((sum, part) => sum + widthOf(part), 0)) / 2;
    for (const part of shown) {
      part.place({ x, y: this.faceMiddle + this.depth });
      x += widthOf(part) + gapAfter(part);
    }
    this.imgCoin.place({ x: this.disc.x + 21, y: this.disc.y });
  }

  private caption(name: string, text: string): Label {
    return this.addChild(new Label({ ...lettersOn('mint', SIZE), text, name, anchor: [0, 0.5] }));
  }
}
