import { soft, softLine } from '#art/kit/light';
import { circle, ellipse, path, rect, type Svg } from '#art/kit/svg';
import { darken, lighten } from '#art/kit/tones';
import { scaled } from './hair';

type Colours = readonly [main: string, second: string];
/** Drawn round the centre of the head; u and v are its half width and half height. */
type DrawHat = (u: number, v: number, colours: Colours) => Svg;

const CROWN =
  'M-1.12,-0.3 C-1.16,-0.98 -0.64,-1.34 0,-1.34 C0.64,-1.34 1.16,-0.98 1.12,-0.3 C0.7,-0.52 -0.7,-0.52 -1.12,-0.3Z';
/** Goes round the whole face, down to the cheeks. */
const HOOD =
  'M-1.14,0.42 C-1.32,-0.84 -0.68,-1.34 0,-1.34 C0.68,-1.34 1.32,-0.84 1.14,0.42 C1.06,0.4 1,0.2 0.98,-0.02 C0.88,-0.52 0.5,-0.74 0,-0.74 C-0.5,-0.74 -0.88,-0.52 -0.98,-0.02 C-1,0.2 -1.06,0.4 -1.14,0.42Z';

const both = (draw: (side: number) => Svg) => draw(-1) + draw(1);
const solid = (outline: string, u: number, v: number, fill: string, strength = 6) =>
  path(scaled(outline, u, v), { fill, filter: soft(strength) });

const hoodWith =
  (ears: DrawHat, over: DrawHat = () => ''): DrawHat =>
  (u, v, colours) =>
    ears(u, v, colours) + solid(HOOD, u, v, colours[0], 6) + over(u, v, colours);

const roundEars: DrawHat = (u, v, [main, second]) =>
  both(
    (side) =>
      circle(side * u * 0.74, -v * 1.1, u * 0.27, { fill: main, filter: soft(4) }) +
      circle(side * u * 0.74, -v * 1.08, u * 0.15, second),
  );

const pointedEars: DrawHat = (u, v, [main, second]) =>
  both(
    (side) =>
      solid(
        `M${side * 1},-0.7 C${side * 1.1},-1.2 ${side * 1.02},-1.5 ${side * 0.9},-1.5 C${side * 0.7},-1.46 ${side * 0.44},-1.26 ${side * 0.34},-1.06Z`,
        u,
        v,
        main,
        4,
      ) +
      path(
        scaled(
          `M${side * 0.88},-0.94 C${side * 0.94},-1.2 ${side * 0.92},-1.32 ${side * 0.86},-1.34 C${side * 0.74},-1.3 ${side * 0.6},-1.2 ${side * 0.54},-1.1Z`,
          u,
          v,
        ),
        second,
      ),
  );

const longEars: DrawHat = (u, v, [main, second]) =>
  both(
    (side) =>
      ellipse(side * u * 0.42, -v * 1.62, u * 0.19, v * 0.5, { fill: main, filter: soft(4) }) +
      ellipse(side * u * 0.42, -v * 1.6, u * 0.1, v * 0.36, second),
  );

const knitted = (u: number, v: number, colour: string, edge: string) =>
  solid(CROWN, u, v, colour) +
  path(scaled('M-1.14,-0.36 C-0.7,-0.6 0.7,-0.6 1.14,-0.36', u, v), {
    stroke: edge,
    strokeWidth: v * 0.3,
    filter: softLine(4),
  });

export const hats = {
  cap: (u, v, [main, second]) =>
    solid(
      'M-1.1,-0.36 C-1.12,-1 -0.62,-1.34 0,-1.34 C0.62,-1.34 1.12,-1 1.1,-0.36 C0.7,-0.56 -0.7,-0.56 -1.1,-0.36Z',
      u,
      v,
      main,
    ) +
    circle(0, -v * 1.33, u * 0.08, { fill: second, filter: soft(2) }) +
    solid(
      'M-0.86,-0.5 C-0.5,-0.72 0.5,-0.72 0.86,-0.5 C1.14,-0.3 0.9,-0.18 0,-0.2 C-0.9,-0.18 -1.14,-0.3 -0.86,-0.5Z',
      u,
      v,
      second,
      4,
    ),

  beanie: (u, v, [main, second]) =>
    circle(0, -v * 1.42, u * 0.2, { fill: second, filter: soft(4) }) + knitted(u, v, main, second),

  sailor: (u, v, [main, second]) =>
    solid('M-0.8,-0.8 C-0.86,-1.3 -0.5,-1.44 0,-1.44 C0.5,-1.44 0.86,-1.3 0.8,-0.8Z', u, v, main) +
    path(scaled('M-0.98,-0.66 C-0.6,-0.9 0.6,-0.9 0.98,-0.66', u, v), {
      stroke: main,
      strokeWidth: v * 0.3,
      filter: softLine(4),
    }) +
    path(scaled('M-0.96,-0.66 C-0.6,-0.88 0.6,-0.88 0.96,-0.66', u, v), { stroke: second, strokeWidth: v * 0.09 }),

  chef: (u, v, [main, second]) =>
    [-0.5, 0, 0.5]
      .map((x) => ellipse(x * u, -v * (x ? 1.42 : 1.54), u * 0.46, v * 0.36, { fill: main, filter: soft(5) }))
      .join('') +
    solid('M-0.74,-0.84 C-0.4,-1 0.4,-1 0.74,-0.84 L0.7,-1.34 C0.4,-1.44 -0.4,-1.44 -0.7,-1.34Z', u, v, main, 4) +
    path(scaled('M-0.72,-0.88 C-0.4,-1.02 0.4,-1.02 0.72,-0.88', u, v), { stroke: second, strokeWidth: v * 0.08 }),

  straw: (u, v, [main, second]) =>
    ellipse(0, -v * 0.66, u * 1.42, v * 0.24, { fill: darken(main, 0.08), filter: soft(5) }) +
    solid(
      'M-0.82,-0.7 C-0.84,-1.3 -0.5,-1.46 0,-1.46 C0.5,-1.46 0.84,-1.3 0.82,-0.7 C0.4,-0.6 -0.4,-0.6 -0.82,-0.7Z',
      u,
      v,
      main,
    ) +
    path(scaled('M-0.82,-0.8 C-0.4,-0.7 0.4,-0.7 0.82,-0.8', u, v), { stroke: second, strokeWidth: v * 0.15 }),

  beret: (u, v, [main]) =>
    path(scaled('M0.1,-1.42 l0,-0.1', u, v), { stroke: darken(main, 0.2), strokeWidth: 6 }) +
    solid(
      'M-1.16,-0.7 C-1.3,-1.2 -0.5,-1.5 0.2,-1.42 C0.9,-1.36 1.24,-1 1.02,-0.66 C0.6,-0.86 -0.5,-0.86 -1.16,-0.7Z',
      u,
      v,
      main,
    ),

  topHat: (u, v, [main, second]) =>
    ellipse(0, -v * 0.86, u * 0.92, v * 0.17, { fill: main, filter: soft(4) }) +
    solid(
      'M-0.56,-0.88 L-0.62,-1.72 C-0.4,-1.82 0.4,-1.82 0.62,-1.72 L0.56,-0.88 C0.3,-0.8 -0.3,-0.8 -0.56,-0.88Z',
      u,
      v,
      main,
    ) +
    path(scaled('M-0.56,-1.0 C-0.3,-0.92 0.3,-0.92 0.56,-1.0', u, v), { stroke: second, strokeWidth: v * 0.15 }),

  crown: (u, v, [main, second]) =>
    solid(
      'M-0.6,-0.92 L-0.72,-1.5 L-0.34,-1.24 L0,-1.64 L0.34,-1.24 L0.72,-1.5 L0.6,-0.92 C0.3,-0.82 -0.3,-0.82 -0.6,-0.92Z',
      u,
      v,
      main,
      4,
    ) + [-0.36, 0, 0.36].map((x) => circle(x * u, -v * 1.04, u * 0.07, { fill: second, filter: soft(1.6) })).join(''),

  helmet: (u, v, [main, second]) =>
    solid(CROWN, u, v, main) +
    path(scaled('M0,-1.36 C0.08,-1 0.08,-0.8 0,-0.5', u, v), { stroke: darken(main, 0.18), strokeWidth: u * 0.16 }) +
    solid(
      'M-1.2,-0.4 C-0.7,-0.72 0.7,-0.72 1.2,-0.4 C1.24,-0.26 1.1,-0.24 1,-0.28 C0.5,-0.46 -0.5,-0.46 -1,-0.28 C-1.1,-0.24 -1.24,-0.26 -1.2,-0.4Z',
      u,
      v,
      darken(main, 0.08),
      3,
    ) +
    circle(0, -v * 0.82, u * 0.19, { fill: second, filter: soft(3) }),

  safari: (u, v, [main, second]) =>
    ellipse(0, -v * 0.6, u * 1.28, v * 0.2, { fill: darken(main, 0.1), filter: soft(4) }) +
    solid(
      'M-0.92,-0.62 C-0.94,-1.2 -0.56,-1.42 0,-1.42 C0.56,-1.42 0.94,-1.2 0.92,-0.62 C0.5,-0.52 -0.5,-0.52 -0.92,-0.62Z',
      u,
      v,
      main,
    ) +
    path(scaled('M-0.92,-0.72 C-0.5,-0.6 0.5,-0.6 0.92,-0.72', u, v), { stroke: second, strokeWidth: v * 0.12 }),

  rainHat: (u, v, [main, second]) =>
    solid('M-0.96,-0.6 C-0.96,-1.2 -0.56,-1.42 0,-1.42 C0.56,-1.42 0.96,-1.2 0.96,-0.6Z', u, v, main) +
    solid(
      'M-1.3,-0.34 C-0.9,-0.84 0.9,-0.84 1.3,-0.34 C1.2,-0.24 1.06,-0.3 0.94,-0.38 C0.5,-0.56 -0.5,-0.56 -0.94,-0.38 C-1.06,-0.3 -1.2,-0.24 -1.3,-0.34Z',
      u,
      v,
      lighten(main, 0.12),
      4,
    ) +
    path(scaled('M-0.9,-0.72 C-0.5,-0.84 0.5,-0.84 0.9,-0.72', u, v), { stroke: second, strokeWidth: v * 0.07 }),

  graduation: (u, v, [main, second]) =>
    solid('M-0.8,-0.7 L-0.74,-1.2 L0.74,-1.2 L0.8,-0.7 C0.4,-0.88 -0.4,-0.88 -0.8,-0.7Z', u, v, darken(main, 0.1), 4) +
    solid('M0,-1.62 L1.24,-1.24 L0,-0.94 L-1.24,-1.24Z', u, v, main, 4) +
    path(scaled('M0,-1.28 L0.9,-1.12 L0.94,-0.66', u, v), { stroke: second, strokeWidth: 4 }) +
    ellipse(u * 0.94, -v * 0.58, 5, 9, { fill: second, filter: soft(2) }),

  headband: (u, v, [main]) =>
    path(scaled('M-1.06,-0.34 C-0.6,-0.62 0.6,-0.62 1.06,-0.34', u, v), {
      stroke: main,
      strokeWidth: v * 0.19,
      filter: softLine(3),
    }),

  headphones: (u, v, [main, second]) =>
    path(scaled('M-1.08,0.1 C-1.2,-1 -0.7,-1.4 0,-1.4 C0.7,-1.4 1.2,-1 1.08,0.1', u, v), {
      stroke: main,
      strokeWidth: u * 0.13,
      filter: softLine(3),
    }) +
    both((side) =>
      rect(side * u * 1.1 - u * 0.16, -v * 0.12, u * 0.32, v * 0.56, u * 0.14, { fill: second, filter: soft(4) }),
    ),

  goggles: (u, v, [main, second]) =>
    path(scaled('M-1.08,-0.52 C-0.6,-0.78 0.6,-0.78 1.08,-0.52', u, v), { stroke: main, strokeWidth: v * 0.13 }) +
    both(
      (side) =>
        ellipse(side * u * 0.32, -v * 0.72, u * 0.3, v * 0.24, { fill: main, filter: soft(3) }) +
        ellipse(side * u * 0.32, -v * 0.72, u * 0.21, v * 0.16, second),
    ) +
    both((side) => ellipse(side * u * 0.32 - u * 0.07, -v * 0.77, u * 0.07, v * 0.05, { fill: '#fff', opacity: 0.85 })),

  scholar: (u, v, [main, second]) =>
    solid('M-0.5,-1 C-0.54,-1.6 0.54,-1.6 0.5,-1 C0.3,-0.92 -0.3,-0.92 -0.5,-1Z', u, v, main, 4) +
    path(scaled('M-0.72,-1.24 L0.72,-1.24', u, v), { stroke: second, strokeWidth: v * 0.09 }) +
    path(scaled('M-0.56,-1 C-0.3,-0.9 0.3,-0.9 0.56,-1', u, v), { stroke: second, strokeWidth: v * 0.13 }),

  bearHood: hoodWith(roundEars),
  catHood: hoodWith(pointedEars),
  rabbitHood: hoodWith(longEars),

  chickHood: hoodWith(
    (_u, v, [main]) =>
      [-12, 0, 12].map((x) => ellipse(x, -v * (x ? 1.36 : 1.46), 8, 15, { fill: main, filter: soft(3) })).join(''),
    (u, v, [, second]) =>
      path(scaled('M-0.16,-0.86 L0.16,-0.86 L0,-0.66Z', u, v), { fill: second, stroke: second, strokeWidth: 4 }),
  ),

  frogHood: hoodWith((u, v, [main]) =>
    both(
      (side) =>
        circle(side * u * 0.5, -v * 1.24, u * 0.27, { fill: main, filter: soft(4) }) +
        circle(side * u * 0.5, -v * 1.28, u * 0.17, '#fff') +
        circle(side * u * 0.5 + 2, -v * 1.28, u * 0.09, '#3A1F33'),
    ),
  ),

  dinosaurHood: hoodWith((u, v, [, second]) =>
    [
      [-0.62, -1.16, -32],
      [-0.22, -1.38, -12],
      [0.22, -1.38, 12],
      [0.62, -1.16, 32],
    ]
      .map(([x, y, turn]) =>
        path(`M-13 12 L0 -16 L13 12Z`, {
          fill: second,
          stroke: second,
          strokeWidth: 6,
          transform: `translate(${x * u} ${y * v}) rotate(${turn})`,
          filter: soft(3),
        }),
      )
      .join(''),
  ),

  lionHood: (u, v, [main, second]) =>
    Array.from({ length: 13 }, (_, i) => {
      const angle = Math.PI * (0.96 + (i / 12) * 1.08);
      return circle(Math.cos(angle) * u * 1.12, -v * 0.12 + Math.sin(angle) * v * 1.14, u * 0.25, {
        fill: second,
        filter: soft(4),
      });
    }).join('') + hoodWith(roundEars)(u, v, [main, second]),

  tigerHood: hoodWith(roundEars, (u, v, [, second]) =>
    path(
      scaled(
        'M-0.24,-1.26 C-0.2,-1.1 -0.2,-1.04 -0.18,-0.94 M0,-1.3 L0,-0.92 M0.24,-1.26 C0.2,-1.1 0.2,-1.04 0.18,-0.94',
        u,
        v,
      ),
      {
        stroke: second,
        strokeWidth: 6,
      },
    ),
  ),

  dragonHood: hoodWith(
    (u, v, [, second]) =>
      both((side) =>
        path(
          scaled(
            `M${side * 0.4},-1.16 C${side * 0.5},-1.5 ${side * 0.7},-1.6 ${side * 0.78},-1.62 M${side * 0.52},-1.4 L${side * 0.34},-1.56`,
            u,
            v,
          ),
          {
            stroke: second,
            strokeWidth: 9,
            filter: softLine(2.6),
          },
        ),
      ),
    (u, v, [, second]) => circle(0, -v * 0.98, u * 0.12, { fill: second, filter: soft(2.6) }),
  ),

  /** A glass bowl with a rim. */
  spaceHelmet: (u, v, [main, second]) =>
    both((side) => circle(side * u * 1.34, v * 0.12, u * 0.15, { fill: second, filter: soft(3) })) +
    path(`${ring(u * 1.36, v * 1.4, -v * 0.06)} ${ring(u * 1.17, v * 1.18, -v * 0.02)}`, {
      fill: main,
      fillRule: 'evenodd',
      filter: soft(5),
    }) +
    ellipse(0, -v * 0.02, u * 1.17, v * 1.18, { fill: '#BFE6FF', opacity: 0.2 }) +
    path(scaled('M-0.9,-0.4 C-0.8,-0.8 -0.5,-1 -0.3,-1.04', u, v), {
      stroke: '#fff',
      strokeWidth: u * 0.1,
      opacity: 0.7,
    }),
} satisfies Record<string, DrawHat>;

export type HatName = keyof typeof hats;

function ring(rx: number, ry: number, y: number): string {
  return `M${-rx} ${y} A${rx} ${ry} 0 1 0 ${rx} ${y} A${rx} ${ry} 0 1 0 ${-rx} ${y}Z`;
}
