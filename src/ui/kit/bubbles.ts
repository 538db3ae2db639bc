/*
 * Builds two kinds of small card that carry a line of text: a speech bubble that grows with its
 * words and a tappable notice with a fixed layout. Both extend Surface, which draws the stretched
 * background, and add their own children on top. The bubble measures its text again when the text
 * is set; the notice just swaps the words.
 */
import { surfaces } from '#art/kit/surfaces';
import { colours } from '#art/kit/tones';
import { type At, blueprint, type Children, Image, Label } from '#engine';
import { letters } from './letters';
import { RedDot } from './marks';
import { Seam } from './Seam';
import { Surface } from './Surface';

export interface BubbleOptions extends At {
  text?: string;
  icon?: string;
  size?: number;
  /** Where its tail hangs, as a share of its width; a tail on the right half is turned over. */
  tail?: number;
}

/** What somebody says or thinks, with a tail towards their head. */
class Bubble extends Surface {
  readonly #label: Label;
  readonly #icon: Image;

  constructor({ text = '', icon = '', size = 27, tail = 0.2, ...at }: BubbleOptions) {
    super(surfaces.bubble, { h: 70, ...at });
    this.#icon = new Image({ skin: icon, w: size * 1.6, h: size * 1.6, anchor: [0, 0.5], visible: icon !== '' });
    this.#label = new Label({
      ...letters.detail,
      color: colours.ink,
      size,
      bold: true,
      text,
      anchor: [0, 0.5],
      name: 'text',
    });
    // Comes before the tail is made, since the tail reads the width set here. At a width of 200, a
    // tail of 0.2 hangs at x 26 and one of 0.8 at 174, mirrored.
    this.#lay();
    const isTurned = tail > 0.5;
    this.addChild(
      new Image({
        skin: 'preLoading/bubble-tail.png',
        x: this.width * tail + (isTurned ? 14 : -14),
        y: this.height - 4,
        scale: [isTurned ? -1 : 1, 1],
        name: 'tail',
      }),
      this.#icon,
      this.#label,
    );
  }

  get text(): string {
    return this.#label.text;
  }
  set text(text: string) {
    this.#label.text = text;
    this.#lay();
  }

  #lay(): void {
    const iconRoom = this.#icon.visible ? this.#icon.width + 8 : 0;
    // Only a bubble without a width of its own follows its text. A text 100 wide with an icon at
    // size 27 takes 43.2 + 8 for the icon and 48 for the margins, so 199.2 in all, with 24 left on
    // each side.
    if (this.givenWidth === undefined) this.setNaturalSize(this.#label.textWidth + iconRoom + 48, this.height);
    const left = (this.width - this.#label.textWidth - iconRoom) / 2;
    this.#icon.place({ x: left, y: this.height / 2 });
    this.#label.place({ x: left + iconRoom, y: this.height / 2 });
  }
}

/** `lblTips: bubble({ x: 480, y: 166, h: 66, anchor: [1, 0], text: '今天赚了不少呢' })` */
export const bubble = <C extends Children = Record<never, never>>(options: BubbleOptions, children?: C) =>
  blueprint(() => new Bubble(options), children);

export interface NoticeOptions extends At {
  text?: string;
  icon?: string;
  dot?: boolean;
}

/** A card with news: icon, a line of text, and an arrow since it leads somewhere. 514 x 62. */
class Notice extends Surface {
  readonly #label: Label;

  constructor({ text = '', icon = 'icon/megaphone.png', dot = false, ...at }: NoticeOptions) {
    super(surfaces.cardSmall, { w: 514, h: 62, tap: true, ...at });
    const middle = this.height / 2;
    this.#label = new Label({ ...letters.name, size: 26, text, x: 74, y: middle, anchor: [0, 0.5], name: 'text' });
    this.addChild(
      new Seam({ x: 10, y: 10, w: this.width - 20, h: this.height - 20, radius: 16 }),
      new Image({ skin: icon, x: 38, y: middle, w: 52, h: 52, anchor: [0.5, 0.5] }),
      this.#label,
      new Image({ skin: 'preLoading/arrow-right.png', x: this.width - 30, y: middle, scale: 0.8, anchor: [0.5, 0.5] }),
      new RedDot({ x: this.width - 6, y: 4, visible: dot, name: 'dot' }),
    );
  }

  get text(): string {
    return this.#label.text;
  }
  set text(text: string) {
    // No new layout is needed: the label is anchored at its left edge, so a new text still starts
    // at x 74.
    this.#label.text = text;
  }
}

export const notice = (options: NoticeOptions) => blueprint(() => new Notice(options));
