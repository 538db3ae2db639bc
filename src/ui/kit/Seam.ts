import { Sprite } from 'pixi.js';
import { colours } from '#art/kit/tones';
import { type At, Box, textures } from '#engine';

interface Stitch {
  x: number;
  y: number;
  angle: number;
}

export interface SeamOptions extends At {
  radius?: number;
  colour?: string;
  /** Only along the top and the bottom, as on a ribbon. */
  lines?: boolean;
}

const STEP = 20;
const STITCH = 'preLoading/seam.png';

/** Stitches along the edge of the box. They are laid one by one, so that they keep their size on every panel. */
export class Seam extends Box {
  readonly #radius: number;
  readonly #colour: string;
  readonly #lines: boolean;

  constructor({ radius = 28, colour = colours.thread, lines = false, ...at }: SeamOptions = {}) {
    super(at);
    this.#radius = radius;
    this.#colour = colour;
    this.#lines = lines;
    this.arrange();
  }

  protected override arrange(): void {
    const texture = textures.texture(STITCH);
    if (!texture) return;
    const places = this.#lines ? alongLines(this.width, this.height) : alongEdge(this.width, this.height, this.#radius);
    const sprites = this.children as Sprite[];
    for (const [i, { x, y, angle }] of places.entries()) {
      const sprite = sprites[i] ?? this.addChild(new Sprite({ texture, anchor: 0.5, tint: this.#colour }));
      sprite.position.set(x, y);
      sprite.angle = angle;
    }
    for (const sprite of sprites.slice(places.length)) sprite.destroy();
  }
}

function alongLines(width: number, height: number): Stitch[] {
  const count = Math.max(1, Math.round(width / STEP));
  return [0, height].flatMap((y) =>
    Array.from({ length: count }, (_, i) => ({ x: ((i + 0.5) * width) / count, y, angle: 0 })),
  );
}

/** Walks around a rectangle with round corners, clockwise from the top left. */
function alongEdge(width: number, height: number, radius: number): Stitch[] {
  const across = Math.max(0, width - radius * 2);
  const down = Math.max(0, height - radius * 2);
  const corner = (Math.PI / 2) * radius;
  const length = (across + down) * 2 + corner * 4;
  const count = Math.round(length / STEP);
  // Each side begins where the corner before it ends, and is told as if it were the top one.
  const sides = [
    { x: radius, y: 0, length: across },
    { x: width, y: radius, length: down },
    { x: width - radius, y: height, length: across },
    { x: 0, y: height - radius, length: down },
  ];
  return Array.from({ length: count }, (_, i) => {
    let left = (i * length) / count;
    let side = 0;
    while (side < 3 && left > sides[side].length + corner) left -= sides[side++].length + corner;
    const { x, y, length: straight } = sides[side];
    const turn = Math.max(0, left - straight) / Math.max(1, radius);
    const along = Math.min(left, straight) + Math.sin(turn) * radius;
    const inwards = (1 - Math.cos(turn)) * radius;
    const [cos, sin] = [
      [1, 0],
      [0, 1],
      [-1, 0],
      [0, -1],
    ][side];
    return {
      x: x + along * cos - inwards * sin,
      y: y + along * sin + inwards * cos,
      angle: side * 90 + (turn * 180) / Math.PI,
    };
  });
}
