import { icon } from '#art/kit/icon';
import { piece } from '#art/kit/piece';
import { group, inside, path, place, type Svg } from '#art/kit/svg';

/** Something with soft light of its own. It is drawn by itself, since every filter costs time for the whole photo. */
export interface Solid {
  x: number;
  y: number;
  width: number;
  height: number;
  svg: Svg;
}

/** Plain shapes as they are, everything soft as a solid. Numbers count from the ground in the middle of the place. */
export type Layer = Svg | Solid;

export const solid = (x: number, y: number, width: number, height: number, svg: Svg | readonly Svg[]): Solid => ({
  x,
  y,
  width,
  height,
  svg: typeof svg === 'string' ? svg : svg.join(''),
});

/** An icon that stands on y. */
export const thing = (name: string, x: number, y: number, size: number, rotate = 0): Solid =>
  solid(x - size * 0.72, y - size * 1.2, size * 1.44, size * 1.5, icon(name, x, y - size * 0.46, size, { rotate }));

/** The same without its little shadow, as it is far away. */
export const far = (name: string, x: number, y: number, size: number, rotate = 0): Solid =>
  solid(
    x - size * 0.72,
    y - size * 1.2,
    size * 1.44,
    size * 1.5,
    icon(name, x, y - size * 0.46, size, { flat: true, rotate }),
  );

/** An icon without the ground that it brings along: only what lies in the outline, which counts to 640 each way. */
const cutOut =
  (name: string, foot: number, outline: string) =>
  (x: number, y: number, size: number): Solid => {
    const [left, top] = [x - size / 2, y - (size * foot) / 640];
    const clip = inside(path(outline, { transform: `translate(${left} ${top}) scale(${size / 640})` }));
    return solid(left, top, size, size, group([icon(name, x, top + size / 2, size, { flat: true })], { clip }));
  };

export const sailing = cutOut('sailboat', 505, 'M0 0 H640 V505 H0Z');
export const parasol = cutOut(
  'umbrella-on-ground',
  515,
  'M110 80 H560 Q580 300 520 520 Q480 545 440 505 L305 370 L160 525 L130 500 L285 350 L110 180Z',
);

/** A part of the kit or of the room, with the room it needs to each side and up, standing on x, y. */
export const standing = (x: number, y: number, halfWidth: number, up: number, svg: Svg, scale = 1, down = 24): Solid =>
  solid(x - halfWidth * scale, y - up * scale, halfWidth * 2 * scale, (up + down) * scale, place(x, y, svg, { scale }));

/**
 * A part of a figure, drawn by itself in a picture no larger than the part: a figure has some thirty filters, and each
 * takes as long as the picture it stands in is large. `scale` is the size at which it will be seen.
 */
export function crisp(x: number, y: number, width: number, height: number, scale: number, svg: Svg): Svg {
  if (!svg) return '';
  const drawn = piece(
    0,
    0,
    Math.ceil(width * scale),
    Math.ceil(height * scale),
    place(-x * scale, -y * scale, svg, { scale }),
  );
  return place(x, y, drawn, { scale: 1 / scale });
}

export interface View {
  /** Pixels of the photo for a unit of the place. */
  scale: number;
  /** What is in the middle of the photo. */
  x: number;
  y: number;
}

/** The part of the photo that is drawn. */
export interface Frame {
  x?: number;
  y?: number;
  width: number;
  height: number;
}

/** At one and a half pixels for a unit, a piece between even numbers fills whole pixels and stays sharp. */
const even = (value: number, round: (value: number) => number) => round(value / 2) * 2;

/** Lays the layers out in a frame as they are seen; solids outside it aren't drawn. */
export function seen(
  layers: readonly Layer[],
  { scale, x, y }: View,
  middle: readonly [x: number, y: number],
  frame: Frame,
): Svg {
  const [left, top] = [middle[0] - x * scale, middle[1] - y * scale];
  const { x: startX = 0, y: startY = 0 } = frame;
  return layers
    .map((layer) => {
      if (typeof layer === 'string') return place(left, top, layer, { scale });
      const from = {
        x: Math.max(startX, even(left + layer.x * scale, Math.floor)),
        y: Math.max(startY, even(top + layer.y * scale, Math.floor)),
      };
      const to = {
        x: Math.min(startX + frame.width, even(left + (layer.x + layer.width) * scale, Math.ceil)),
        y: Math.min(startY + frame.height, even(top + (layer.y + layer.height) * scale, Math.ceil)),
      };
      if (to.x <= from.x || to.y <= from.y) return '';
      return piece(from.x, from.y, to.x - from.x, to.y - from.y, place(left, top, layer.svg, { scale }));
    })
    .join('');
}
