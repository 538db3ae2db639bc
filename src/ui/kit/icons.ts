import { discSurface, surfaces } from '#art/kit/surfaces';
import type { TintName, ToneName } from '#art/kit/tones';
import { Button, type ButtonOptions, blueprint, type Children, Image, Label } from '#engine';
import { letters, lettersOn } from './letters';
import { RedDot } from './marks';
import { Pressable } from './Pressable';
import { Surface } from './Surface';

export interface RoundButtonOptions extends Omit<ButtonOptions, 'skin'> {
  icon?: string;
  text?: string;
  tint?: TintName;
  /** Diameter of the face; the white rim stands 5 px out. */
  size?: number;
}

/** A round face with an icon and a caption under it, as they stand around the home screen. */
export class RoundButton extends Button {
  readonly picture: Image;
  readonly caption: Label;
  readonly dot: RedDot;
  readonly #face: Surface;

  constructor({ icon = '', text = '', tint = 'honey', size = 80, ...options }: RoundButtonOptions) {
    super({ w: size, h: size + (text ? 22 : 0), touch: 4, ...options });
    const middle = this.width / 2;
    const rim = new Surface(surfaces.discRim, { x: middle - size / 2 - 5, y: -5, w: size + 10, h: size + 10 });
    this.#face = new Surface(discSurface(tint), { x: middle - size / 2, w: size, h: size });
    this.picture = new Image({
      skin: icon,
      x: middle,
      y: size / 2 - 4,
      w: size * 0.74,
      h: size * 0.74,
      anchor: [0.5, 0.5],
      name: 'icon',
    });
    this.caption = new Label({ ...letters.caption, text, x: middle, y: size + 5, anchor: [0.5, 0.5], name: 'caption' });
    this.dot = new RedDot({ x: middle + size * 0.38, y: size * 0.12, visible: false, name: 'dot' });
    this.addChild(rim, this.#face, this.picture, this.caption, this.dot);
  }

  set face(tint: TintName) {
    this.#face.art = discSurface(tint);
  }

  get text(): string {
    return this.caption.text;
  }
  set text(text: string) {
    this.caption.text = text;
  }

  get icon(): string {
    return this.picture.skin;
  }
  set icon(skin: string) {
    this.picture.skin = skin;
  }
}

/** `viewTask: roundButton({ x: 7, y: 5, size: 74, icon: 'icon/clipboard.png', text: '任务', tint: 'honey' })` */
export const roundButton = <C extends Children = Record<never, never>>(options: RoundButtonOptions, children?: C) =>
  blueprint(() => new RoundButton(options), children);

export interface HomeTileOptions extends ButtonOptions {
  tone?: ToneName;
  icon?: string;
  text?: string;
}

/** A tile of the home screen's shelf, 109 x 117: its icon rises over the edge. */
export class HomeTile extends Pressable {
  readonly picture: Image;
  readonly caption: Label;
  readonly dot: RedDot;

  constructor({ icon = '', text = '', tone = 'honey', ...options }: HomeTileOptions) {
    super({ w: 110, h: 104, tone, rim: 5, ...options });
    const middle = this.width / 2;
    this.picture = new Image({ skin: icon, x: middle, y: 24, w: 92, h: 92, anchor: [0.5, 0.5], name: 'icon' });
    this.caption = new Label({
      ...lettersOn(tone, 27),
      text,
      x: middle,
      y: this.height - 29,
      anchor: [0.5, 0.5],
      name: 'caption',
    });
    this.dot = new RedDot({ x: this.width - 10, y: 4, visible: false, name: 'dot' });
    this.addChild(this.picture, this.caption, this.dot);
  }

  get text(): string {
    return this.caption.text;
  }
  set text(text: string) {
    this.caption.text = text;
  }

  get icon(): string {
    return this.picture.skin;
  }
  set icon(skin: string) {
    this.picture.skin = skin;
  }
}

/** `btnWorking: homeTile({ x: -117, y: -120, tone: 'honey', icon: 'icon-large/toolbox.png', text: '打工' })` */
export const homeTile = <C extends Children = Record<never, never>>(options: HomeTileOptions, children?: C) =>
  blueprint(() => new HomeTile(options), children);
