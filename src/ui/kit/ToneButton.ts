import { blueprint, type Children, Image, Label } from '#engine';
import { lettersOn } from './letters';
import { Pressable, type PressableOptions } from './Pressable';

/** What one pays with: a picture on a cream disc, or the play mark of a video. */
export type Payment = 'coin' | 'flower' | 'chip' | 'advert';

export const currencySkins = {
  coin: 'home/zjm_icon_06.png',
  flower: 'home/zjm_icon_07.png',
  chip: 'home/yg_icon_00.png',
} as const;

export interface ToneButtonOptions extends PressableOptions {
  text?: string;
  textSize?: number;
  pays?: Payment;
  /** A picture before the text, without a disc. */
  icon?: string;
  /** Name of the label inside, where somebody looks for it. */
  textName?: string;
}

const GAP = 8;

/** A button of the house: `toneButton({ x, y, w: 224, h: 92, tone: 'mint', text: '取消' })`. */
export class ToneButton extends Pressable {
  readonly caption: Label;
  readonly #disc = new Image({ skin: 'preLoading/disc-cream.png', anchor: [0.5, 0.5] });
  readonly #icon = new Image({ anchor: [0.5, 0.5] });
  #textSize: number;
  #pays: Payment | undefined;
  #iconSkin: string | undefined;

  constructor({ text, textSize, pays, icon, textName = 'caption', w = 224, h = 92, ...options }: ToneButtonOptions) {
    super({ w, h, tone: pays === 'advert' ? 'violet' : 'honey', ...options });
    this.#textSize = textSize ?? (h >= 80 ? 34 : h >= 64 ? 30 : 26);
    this.#pays = pays;
    this.#iconSkin = icon;
    this.caption = this.#label(text ?? '', textName);
    this.addChild(this.#disc, this.#icon, this.caption);
    this.#line();
  }

  get text(): string {
    return this.caption.text;
  }
  set text(text: string) {
    this.caption.text = text;
    this.#line();
  }

  /** Smaller letters for a long text. */
  set textSize(size: number) {
    this.#textSize = size;
    this.caption.size = size;
    this.toneChanged();
  }

  get pays(): Payment | undefined {
    return this.#pays;
  }
  set pays(pays: Payment | undefined) {
    this.#pays = pays;
    this.#line();
  }

  set icon(skin: string | undefined) {
    this.#iconSkin = skin;
    this.#line();
  }

  #label(text: string, name: string): Label {
    return new Label({ ...lettersOn(this.tone, this.#textSize), text, name, anchor: [0, 0.5] });
  }

  protected override toneChanged(): void {
    const { color = '', outline } = lettersOn(this.tone, this.#textSize);
    this.caption.color = color;
    this.caption.outline = outline;
    this.#line();
  }

  /** Puts picture and text side by side in the middle of the face. */
  #line(): void {
    const size = this.#textSize;
    const pays = this.#pays;
    const skin = pays === 'advert' ? this.#advertSkin : pays ? currencySkins[pays] : this.#iconSkin;
    const iconWidth = !skin ? 0 : pays === 'advert' ? size * 1.15 : size * 1.36;
    const gap = skin && this.text ? GAP : 0;
    const left = (this.width - iconWidth - gap - this.caption.textWidth) / 2;
    const middle = this.faceMiddle + this.depth;

    this.#disc.visible = pays !== undefined && pays !== 'advert';
    this.#disc.place({ x: left + iconWidth / 2, y: middle, w: size * 1.36, h: size * 1.36 });
    this.#icon.visible = skin !== undefined;
    this.#icon.skin = skin ?? '';
    const side = pays === 'advert' ? size * 1.15 : size * (pays ? 1.16 : 1.3);
    this.#icon.place({ x: left + iconWidth / 2, y: middle, w: side, h: pays === 'advert' ? size : side });
    this.caption.place({ x: left + iconWidth + gap, y: middle });
    const isGrey = this.tone === 'grey';
    this.#disc.alpha = isGrey ? 0.55 : 1;
    this.#icon.alpha = isGrey && pays !== 'advert' ? 0.6 : 1;
  }

  get #advertSkin(): string {
    return this.tone === 'grey' ? 'preLoading/advert-grey.png' : 'preLoading/advert-violet.png';
  }
}

export const toneButton = <C extends Children = Record<never, never>>(options: ToneButtonOptions, children?: C) =>
  blueprint(() => new ToneButton(options), children);

/** A price in a list (184 x 78). Its tone says what one pays with. */
export const priceButton = <C extends Children = Record<never, never>>(options: ToneButtonOptions, children?: C) => {
  const tone = options.pays ? priceTones[options.pays] : 'mint';
  return blueprint(() => new ToneButton({ w: 184, h: 78, tone, ...options }), children);
};

const priceTones = { coin: 'mint', flower: 'rose', chip: 'sky', advert: 'violet' } as const;
