import { surfaces } from '#art/kit/surfaces';
import { type At, type Box, blueprint, type Children, Image } from '#engine';
import { fullScreenImage } from '#script/FullScreenImage';
import { fitToScreen } from '#script/fitToScreen';
import { Ribbon, type RibbonOptions } from './Ribbon';
import { Seam } from './Seam';
import { Surface } from './Surface';

/** Distance from a paper's top edge up to that of its ribbon. */
const RIBBON_RISE = 34;

export interface PanelOptions extends At {
  /** Written on a ribbon over the top edge. */
  title?: string;
  ribbon?: RibbonOptions['tone'];
  /** Small panels do without a seam. */
  seam?: boolean;
}

/** Cream paper with a seam, and a ribbon with a title: the ground of every dialog. */
class Panel extends Surface {
  readonly ribbon: Ribbon | undefined;

  constructor({ title, ribbon, seam = true, ...at }: PanelOptions) {
    super(surfaces.paper, { tap: true, ...at });
    if (seam) this.addChild(new Seam({ x: 19, y: 19, w: this.width - 38, h: this.height - 38 }));
    if (title !== undefined) {
      this.ribbon = new Ribbon({ text: title, tone: ribbon, x: this.width / 2, y: -RIBBON_RISE, name: 'ribbon' });
      this.addChild(this.ribbon);
    }
  }

  protected override arrange(): void {
    super.arrange();
    for (const child of this.children) {
      if (child instanceof Seam) child.resize(this.width - 38, this.height - 38);
      if (child instanceof Ribbon) child.x = this.width / 2;
    }
  }
}

/** `panel({ x: -320, y: -367, w: 640, h: 624, title: '设置' }, { ... })` */
export const panel = <C extends Children = Record<never, never>>(options: PanelOptions, children?: C) =>
  blueprint(() => new Panel(options), children);

/** Paper that goes on below the screen, for screens with a list. On a wide screen it reaches beyond its 750 px. */
class Sheet extends Surface {
  readonly ribbon: Ribbon | undefined;

  constructor({ title, ribbon, ...at }: Omit<PanelOptions, 'seam'>) {
    super(surfaces.sheet, { tap: true, ...at });
    if (title !== undefined) {
      this.ribbon = new Ribbon({ text: title, tone: ribbon, y: -RIBBON_RISE, name: 'ribbon' });
      this.addChild(this.ribbon);
    }
    asWideAsTheScreen(this);
  }

  protected override arrange(): void {
    super.arrange();
    if (this.ribbon) this.ribbon.x = this.width / 2;
  }
}

/** What is as wide as a phone reaches beyond on both sides where the screen is wider. */
function asWideAsTheScreen<B extends Box>(control: B): B {
  const { x, width } = control;
  fitToScreen(control, (screen) => {
    // The middle of a screen may lie a unit beside its anchor, and a gap of one would show what lies behind.
    const beyond = Math.ceil(Math.max(0, (screen - width) / 2)) + 1;
    control.place({ x: x - beyond, w: width + beyond * 2 });
  });
  return control;
}

/** `sheet({ x: -375, y: -367, w: 750, h: 1400, title: '打工' })` */
export const sheet = <C extends Children = Record<never, never>>(options: Omit<PanelOptions, 'seam'>, children?: C) =>
  blueprint(() => new Sheet(options), children);

/** A ribbon alone: `txtName: ribbon({ x: 0, y: -401 })` is centred at x and grows with its `.text`. */
export const ribbon = (options: RibbonOptions) => blueprint(() => new Ribbon(options));

/** The dark veil behind a dialog; it takes all taps. */
export const mask = (at: At = {}) => fullScreenImage({ skin: 'preLoading/mask.png', tap: true, ...at });

/** Where a list ends at the bottom of the screen, its last row fades. */
export const fade = (at: At = {}) =>
  blueprint(() => asWideAsTheScreen(new Image({ skin: 'preLoading/fade.png', w: 750, h: 48, ...at })));

/** White rays behind something worth looking at, as large as the window they are in. */
export function rays(w: number, h: number, alpha = 1): Image {
  return new Image({ skin: w > h * 1.6 ? 'preLoading/rays-wide.png' : 'preLoading/rays.png', w, h, alpha });
}
