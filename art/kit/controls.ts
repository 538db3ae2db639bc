import { blur, shadow, shadows } from './light';
import { circle, down, ellipse, group, inside, path, radial, rect, type Svg } from './svg';
import { colours, mix, type TintName, type ToneName, tints, tones } from './tones';

/** The white line of light that runs along the top inside a face and fades downwards. */
const lightLine = (strength: number, end: number) =>
  down(['#FFFFFF', 0, strength], ['#FFFFFF', end, 0.12], ['#FFFFFF', 1, 0]);

/** The upper part of something that can be pressed: gradient, light line and gloss. The lip lies under it. */
export function face(
  x: number,
  y: number,
  w: number,
  h: number,
  radius: number,
  tone: ToneName,
  glossInset = w * 0.05 + 4,
  fill?: string,
): Svg {
  const { light, main } = tones[tone];
  return [
    rect(x, y, w, h, radius, fill ?? down(light, main)),
    rect(x + 1.75, y + 1.75, w - 3.5, h - 3.5, radius - 1.75, { stroke: lightLine(0.85, 0.55), strokeWidth: 3.5 }),
    rect(
      x + glossInset,
      y + 6,
      w - glossInset * 2,
      h * 0.36,
      Math.min(radius - 5, h * 0.18),
      down(['#FFFFFF', 0, 0.42], ['#FFFFFF', 1, 0.06]),
    ),
  ].join('');
}

const lipOf = (height: number) => (height >= 96 ? 10 : height >= 64 ? 8 : 6);

/** The whole body of something that can be pressed, with its shadow. On a picture of the room it wears a white rim. */
export function pressable(
  x: number,
  y: number,
  w: number,
  h: number,
  radius: number,
  tone: ToneName,
  options: { rim?: number; lip?: number; fill?: string } = {},
): Svg {
  const { rim = 0, lip = lipOf(h), fill } = options;
  const under = rim
    ? rect(x - rim, y - rim, w + rim * 2, h + rim * 2, radius + rim, { fill: colours.white, filter: shadow(5, 5, 0.3) })
    : rect(x, y, w, h, radius, { fill: tones[tone].lip, filter: shadows.button() });
  return under + rect(x, y, w, h, radius, tones[tone].lip) + face(x, y, w, h - lip, radius, tone, undefined, fill);
}

/** Cream paper with a white edge and a shadow, without the seam. */
export const paper = (x: number, y: number, w: number, h: number): Svg =>
  rect(x, y, w, h, 44, { fill: colours.white, filter: shadows.panel() }) +
  rect(x + 9, y + 9, w - 18, h - 18, 36, down(colours.paper, colours.cream));

/** Sand that lies a little deeper than the paper. */
export const well = (x: number, y: number, w: number, h: number, radius = 26): Svg =>
  rect(x, y, w, h, radius, colours.sand) +
  group(
    rect(x - 6, y - 6, w + 12, h + 12, radius + 6, {
      stroke: '#D9A877',
      strokeWidth: 12,
      opacity: 0.45,
      filter: blur(4),
    }),
    { clip: inside(rect(x, y, w, h, radius)) },
  );

export const cell = (x: number, y: number, w: number, h: number, edge: { colour: string; width: number }): Svg =>
  rect(x, y, w, h, 28, { fill: down('#FFFFFF', '#FFF9EE'), filter: shadows.cell() }) +
  rect(x + edge.width / 2, y + edge.width / 2, w - edge.width, h - edge.width, 28 - edge.width / 2, {
    stroke: edge.colour,
    strokeWidth: edge.width,
  });

/** A title ribbon with its tails; the seams are laid on it in the game, since its width follows the title. */
export function ribbon(centre: number, y: number, w: number, tone: ToneName): Svg {
  const { light, main, lip, outline } = tones[tone];
  const height = 78;
  const behind = mix(main, lip, 0.55);
  const tail = (side: 1 | -1) =>
    path(
      `M${centre + side * (w / 2 - 34)} ${y + 20} h${side * 74} l${-side * 20} ${height / 2} l${side * 20} ${height / 2} h${-side * 74}Z`,
      { fill: behind, stroke: behind, strokeWidth: 8 },
    ) + path(`M${centre + side * (w / 2 - 4)} ${y + height - 2} l${-side * 36} 22 v-26Z`, outline);
  return group(
    [
      tail(-1),
      tail(1),
      rect(centre - w / 2, y, w, height, 24, down(light, main)),
      rect(centre - w / 2 + 1.75, y + 1.75, w - 3.5, height - 3.5, 22, {
        stroke: lightLine(0.8, 0.6),
        strokeWidth: 3.5,
      }),
    ],
    { filter: shadow(6, 6, 0.3) },
  );
}

/** The round face that an icon stands on. */
export function discFace(x: number, y: number, size: number, tint: TintName): Svg {
  const [middle, edge, lip] = tints[tint];
  const radius = size / 2;
  const fill = tint === 'grey' ? down(middle, edge) : radial([middle, middle, edge], 0.4, 0.28, 0.78);
  return circle(x, y, radius, lip) + ellipse(x, y - 3, radius, radius - 3, fill);
}

export function cross(x: number, y: number, size: number, outline: string): Svg {
  const arm = size * 0.17;
  const lines = (shift: number) =>
    `M${x - arm} ${y - arm + shift} l${arm * 2} ${arm * 2} m0 ${-arm * 2} l${-arm * 2} ${arm * 2}`;
  return (
    path(lines(0), { stroke: outline, strokeWidth: size * 0.2, opacity: 0.55 }) +
    path(lines(-size * 0.03), { stroke: '#FFFFFF', strokeWidth: size * 0.135 })
  );
}

export const tickMark = (x: number, y: number, size: number, colour: string, width = size * 0.15): Svg =>
  path(`M${x - size * 0.22} ${y + size * 0.02} l${size * 0.15} ${size * 0.17} l${size * 0.28} ${-size * 0.32}`, {
    stroke: colour,
    strokeWidth: width,
  });

/** White rays from the middle, behind something worth looking at. */
export function rays(x: number, y: number, radius: number, opacity = 0.4): Svg {
  const slices = Array.from({ length: 12 }, (_, i) => {
    const from = (i * Math.PI) / 6 + 0.13;
    const to = from + Math.PI / 12;
    const point = (angle: number) =>
      `${(x + radius * Math.cos(angle)).toFixed(1)} ${(y + radius * Math.sin(angle)).toFixed(1)}`;
    return path(`M${x} ${y} L${point(from)} L${point(to)}Z`, '#FFFFFF');
  });
  return group(slices, { opacity });
}

/** A five-pointed star whose points lie `radius` from its middle. */
export function starShape(x: number, y: number, radius: number): string {
  const points = Array.from({ length: 10 }, (_, i) => {
    const reach = i % 2 ? radius / 2 : radius;
    const angle = -Math.PI / 2 + (i * Math.PI) / 5;
    return `${(x + reach * Math.cos(angle)).toFixed(2)} ${(y + reach * Math.sin(angle)).toFixed(2)}`;
  });
  return `M${points.join(' L')}Z`;
}
