/*
 * Draws a title on a coloured cloth with a row of stitches along the top and the bottom. The
 * constructor builds the three children and then runs #lay(), which measures the title and fits
 * the box, cloth and seams around it. A change through the text setter runs #lay() again.
 */
import { ribbonSurface, type ribbonTones } from '#art/kit/surfaces';
import { tones } from '#art/kit/tones';
import { type At, Box, Label } from '#engine';
import { Seam } from './Seam';
import { Surface } from './Surface';

type RibbonTone = (typeof ribbonTones)[number];

export interface RibbonOptions extends At {
  text?: string;
  tone?: RibbonTone;
  /** Fixed width; without it the ribbon goes with its title. */
  length?: number;
}

const HEIGHT = 78;
const NARROWEST = 280;

/** A title on a ribbon, centred at its x. It is as long as the title needs. */
export class Ribbon extends Box {
  readonly title: Label;
  readonly #cloth: Surface;
  readonly #seams: Seam;
  readonly #length: number | undefined;

  constructor({ text = '', tone = 'coral', length, ...at }: RibbonOptions = {}) {
    super({ h: HEIGHT, anchor: [0.5, 0], ...at });
    this.#length = length;
    this.#cloth = new Surface(ribbonSurface(tone));
    this.#seams = new Seam({ lines: true, colour: '#FFFFFF', alpha: 0.55 });
    this.title = new Label({
      text,
      size: 42,
      color: '#FFFFFF',
      bold: true,
      spacing: 3,
      outline: [tones[tone].outline, 8],
      anchor: [0.5, 0.5],
      name: 'title',
    });
    this.addChild(this.#cloth, this.#seams, this.title);
    this.#lay();
  }

  get text(): string {
    return this.title.text;
  }
  set text(text: string) {
    this.title.text = text;
    this.#lay();
  }

  #lay(): void {
    // A given length wins, however long the title is. Otherwise a text 100 wide asks for 218 and
    // gets 280, while one 300 wide gets 418, which leaves 59 on either side.
    const width = this.#length ?? Math.max(NARROWEST, this.title.textWidth + 118);
    this.resize(width, HEIGHT);
    this.#cloth.resize(width, HEIGHT);
    this.#seams.place({ x: 24, y: 13, w: width - 48, h: HEIGHT - 26 });
    this.title.place({ x: width / 2, y: HEIGHT / 2 });
  }
}
