import { circle, down, ellipse, group, path, rect, type Svg } from '#art/kit/svg';

const WHITE = '#FFFFFF';

export function star(x: number, y: number, size: number, fill = WHITE): Svg {
  const corners = Array.from({ length: 10 }, (_, i) => {
    const radius = i % 2 ? size * 0.5 : size;
    const angle = -Math.PI / 2 + (i * Math.PI) / 5;
    return `${(x + radius * Math.cos(angle)).toFixed(1)} ${(y + radius * Math.sin(angle)).toFixed(1)}`;
  });
  return path(`M${corners.join('L')}Z`, { fill, stroke: fill, strokeWidth: size * 0.3 });
}

export function cloud(x: number, y: number, scale: number, fill = WHITE, opacity = 1): Svg {
  const puff = (dx: number, dy: number, rx: number, ry: number) =>
    ellipse(x + dx * scale, y + dy * scale, rx * scale, ry * scale, fill);
  return `<g opacity="${opacity}">${puff(0, 0, 30, 16)}${puff(-16, -8, 16, 14)}${puff(10, -13, 20, 18)}</g>`;
}

/** The small white figures on the wallpaper of each age. */
export const patterns = {
  hearts: (x: number, y: number) =>
    path(
      `M${x} ${y + 9} C${x - 16} ${y - 2} ${x - 8} ${y - 13} ${x} ${y - 5} C${x + 8} ${y - 13} ${x + 16} ${y - 2} ${x} ${y + 9}Z`,
      WHITE,
    ),
  stars: (x: number, y: number) => star(x, y, 9),
  clovers: (x: number, y: number) =>
    [
      [-6, 0],
      [6, 0],
      [0, -6],
      [0, 6],
    ]
      .map(([dx, dy]) => circle(x + dx, y + dy, 6.4, WHITE))
      .join(''),
  planets: (x: number, y: number) =>
    circle(x, y, 8, WHITE) +
    ellipse(x, y, 15, 4.4, { stroke: WHITE, strokeWidth: 3, transform: `rotate(-20 ${x} ${y})` }),
  planes: (x: number, y: number) =>
    path(`M${x - 14} ${y} L${x + 14} ${y - 9} L${x + 3} ${y + 11} L${x - 2} ${y + 3}Z`, {
      fill: WHITE,
      stroke: WHITE,
      strokeWidth: 3,
    }),
  triangles: (x: number, y: number) =>
    path(`M${x - 8} ${y + 6} L${x} ${y - 8} L${x + 8} ${y + 6}Z`, { stroke: WHITE, strokeWidth: 4 }),
  leaves: (x: number, y: number) =>
    path(`M${x - 9} ${y + 8} Q${x - 9} ${y - 9} ${x + 10} ${y - 9} Q${x + 9} ${y + 9} ${x - 9} ${y + 8}Z`, WHITE),
  dashes: (x: number, y: number) => rect(x - 10, y - 2.5, 20, 5, 2.5, WHITE),
};

export type PatternName = keyof typeof patterns;

/** A wall with figures in every other row and dots between them. */
export function wallpaper(width: number, height: number, ground: readonly [string, string], name: PatternName): Svg {
  const figures: Svg[] = [];
  for (let row = 0; row * 58 < height + 20; row++)
    for (let x = row % 2 ? 38 : 0; x < width + 20; x += 76) {
      const y = row * 58 + 20;
      figures.push(row % 2 ? circle(x, y, 4.5, WHITE) : patterns[name](x, y));
    }
  return rect(0, 0, width, height, 0, down(...ground)) + group(figures, { opacity: 0.34 });
}
