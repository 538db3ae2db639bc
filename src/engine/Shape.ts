import { type FillInput, Graphics } from 'pixi.js';
import { type At, Box } from './Box';
import type { Blueprint } from './layout';

export interface ShapeOptions extends At {
  /** Round corners of this radius; without it they are square. */
  rounded?: number;
  circle?: boolean;
  fill?: FillInput;
  /** Colour and width of the line inside its edge. */
  line?: readonly [color: string, width: number];
}

/** A filled rectangle or circle of the control's size. `pen` draws anything else. */
export class Shape extends Box {
  readonly pen = new Graphics({ eventMode: 'none' });
  readonly #options: ShapeOptions;

  constructor(options: ShapeOptions = {}) {
    super(options);
    this.#options = options;
    this.addChild(this.pen);
    this.arrange();
  }

  protected override arrange(): void {
    const { fill, line, circle, rounded } = this.#options;
    if (fill === undefined && !line) return;
    const { width, height } = this;
    this.pen.clear();
    if (circle) this.pen.ellipse(width / 2, height / 2, width / 2, height / 2);
    else if (rounded) this.pen.roundRect(0, 0, width, height, rounded);
    else this.pen.rect(0, 0, width, height);
    if (fill !== undefined) this.pen.fill(fill);
    if (line) this.pen.stroke({ color: line[0], width: line[1], alignment: 1 });
  }
}

export const shape = (options: ShapeOptions): Blueprint<Shape> => ({ make: () => new Shape(options) });
