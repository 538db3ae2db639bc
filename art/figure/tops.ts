/*
 * Draws what distinguishes one cut of top from another: collars, seams, buttons, pockets and
 * prints, but not the cloth of the torso itself. A caller picks an entry of `tops` by name and
 * passes the measures of the torso with its three colours, and gets markup in the same
 * coordinates. Small helpers supply the parts that several cuts share. Shapes are deliberately
 * larger than the torso and depend on the caller's clip, and their order in the markup decides
 * what covers what.
 */
import { icon } from '#art/kit/icon';
import { soft } from '#art/kit/light';
import { circle, path, rect, type Svg } from '#art/kit/svg';
import { darken, lighten } from '#art/kit/tones';

/** Where a top is drawn: heights of collar and hem, half widths of shoulders and hips, x = 0 in the middle. */
export interface TorsoSpace {
  /**
   * A y value, smaller than `hem` because y grows downwards. Most details are measured from here,
   * so they stay near the neck on a longer torso.
   */
  collar: number;
  /**
   * Bands and pockets are measured from here. Long cuts draw well past it, the gown by 120, so
   * that their seams go on below the torso.
   */
  hem: number;
  /**
   * Also sets the size of a print, which therefore grows with the body.
   */
  shoulder: number;
  /**
   * Read only by `dungarees` and `jersey`, whose lines follow the sides of the body.
   */
  hip: number;
}

interface TopLook {
  /**
   * `main` serves here mostly for darker or lighter shades in seams and pockets, so those match
   * the cloth. Cuts that don't need one of the three skip it when they unpack the tuple.
   */
  colours: readonly [main: string, second: string, accent: string];
  /**
   * Has an effect only in `plain`, `dungarees`, `hooded`, `polo`, `jersey` and `knitted`; the
   * other cuts ignore it.
   */
  print?: string;
}

type DrawTop = (space: TorsoSpace, look: TopLook) => Svg;

const WHITE = '#FFFDF8';
const GOLD = '#FFD25E';

/**
 * Mirrors a detail by handing out -1 and then 1 to multiply x with. For a rectangle, multiply its
 * centre and then subtract half the width, since its x is the left edge.
 */
const both = (draw: (side: number) => Svg) => draw(-1) + draw(1);
const middle = ({ collar, hem }: TorsoSpace) => (collar + hem) / 2;
const button = (x: number, y: number, fill = GOLD, r = 2.8) => circle(x, y, r, fill);

/** The seam where a jacket closes. */
const closing = (from: number, to: number, colour: string) =>
  path(`M0 ${from} V${to}`, { stroke: darken(colour, 0.35), strokeWidth: 2.2 });

/**
 * `width` is half the span, so 12 gives a collar 24 across. The curve only goes halfway to its
 * control point: it starts at `t - 2` and is lowest at `t + 6`.
 */
const roundCollar = (t: number, colour: string, width = 12) =>
  path(`M${-width} ${t - 2} Q0 ${t + 14} ${width} ${t - 2}`, { stroke: colour, strokeWidth: 6 });

const shirtCollar = (t: number, colour: string) =>
  path(`M-22 ${t - 5} L0 ${t + 11} L22 ${t - 5} L17 ${t + 16} L0 ${t + 11} L-17 ${t + 16}Z`, colour);

/**
 * They meet at `t + depth`. The cuts that use them start their seam 2 units higher, for example 54
 * and 52 in the blazer, so no gap shows at the tip; change both numbers together.
 */
const lapels = (t: number, colour: string, depth = 54) =>
  both((side) =>
    path(`M${side * 17} ${t - 6} L${side * 28} ${t + 14} L0 ${t + depth} L${side * 3} ${t + depth - 12}Z`, colour),
  );

/**
 * Spans -100 to 100 whatever the size of the body and relies on the clip to trim it to the torso.
 */
const band = (y: number, height: number, colour: string) => rect(-100, y, 200, height, 0, colour);

/**
 * Gives an empty string without a name, so callers can add it unconditionally. A shoulder of 40
 * with the usual share makes an icon of 42, placed 6 below the middle of the torso.
 */
const print = (space: TorsoSpace, name: string | undefined, shift = 6, share = 1.05) =>
  name ? icon(name, 0, middle(space) + shift, space.shoulder * share, { flat: true }) : '';

/** The printed and sewn details of each cut. They are clipped to the torso, so they may run over its edge. */
export const tops = {
  plain: (space, { colours: [, second], print: name }) => roundCollar(space.collar, second) + print(space, name),

  // Stripes of 7 at steps of 17. A torso 80 long gives ceil(80 / 17) = 5 of them, the last at `t +
  // 88`; rounding up fills the cloth down to the hem and the clip removes the excess. The collar
  // follows, so that no stripe crosses it.
  striped: ({ collar: t, hem }, { colours: [, second] }) =>
    Array.from({ length: Math.ceil((hem - t) / 17) }, (_, i) => band(t + 20 + i * 17, 7, second)).join('') +
    roundCollar(t, second),

  // The straps start at the bib's upper edge and the buttons are painted over that joint. The
  // print is moved down by 17 instead of 6, because the bib begins 24 below the collar.
  dungarees: (space, { colours: [, second, accent], print: name }) => {
    const { collar: t, hem: b, shoulder: s, hip } = space;
    return [
      path(
        `M${-s * 0.6} ${t + 24} Q0 ${t + 36} ${s * 0.6} ${t + 24} L${hip + 16} ${b + 40} L${-hip - 16} ${b + 40}Z`,
        second,
      ),
      both((side) =>
        path(`M${side * s * 0.5} ${t + 28} L${side * s * 0.62} ${t - 4}`, { stroke: second, strokeWidth: 9 }),
      ),
      both((side) => button(side * s * 0.5, t + 30, accent, 4)),
      print(space, name, 17, 0.95),
    ].join('');
  },

  // A print takes the place of the cords, which would hang across it. The band at the hem comes
  // last and covers the lower edge of the pocket.
  hooded: (space, { colours: [main, second, accent], print: name }) => {
    const { collar: t, hem: b, shoulder: s } = space;
    return [
      path(
        `M${-s * 0.7} ${t} Q0 ${t + 34} ${s * 0.7} ${t} L${s * 0.5} ${t - 9} L${-s * 0.5} ${t - 9}Z`,
        darken(main, 0.16),
      ),
      name ? '' : path(`M-8 ${t + 14} v22 M8 ${t + 14} v18`, { stroke: accent, strokeWidth: 3.6 }),
      path(
        `M${-s * 0.55} ${b - 6} L${-s * 0.36} ${b - 28} L${s * 0.36} ${b - 28} L${s * 0.55} ${b - 6}Z`,
        darken(main, 0.1),
      ),
      print(space, name, 0, 0.9),
      band(b - 7, 30, second),
    ].join('');
  },

  // The collar is painted after the strip with the buttons and hides its upper end. The print is
  // smaller and lower than usual to leave that strip room: a shoulder of 40 gives 28.
  polo: (space, { colours: [main, second, accent], print: name }) => {
    const { collar: t } = space;
    return (
      rect(-5, t, 10, 34, 3, lighten(main, 0.4)) +
      button(0, t + 22, accent, 2.4) +
      button(0, t + 31, accent, 2.4) +
      shirtCollar(t, second) +
      print(space, name, 16, 0.7)
    );
  },

  // The accent line copies the lower edge of the yoke 3 units further down, so a change to one
  // needs the same change to the other. The seam follows both and runs through them.
  tracksuit: ({ collar: t, hem: b }, { colours: [main, second, accent] }) =>
    [
      path(
        `M-90 ${t - 10} L90 ${t - 10} L90 ${t + 36} L14 ${t + 36} L0 ${t + 50} L-14 ${t + 36} L-90 ${t + 36}Z`,
        second,
      ),
      path(`M-90 ${t + 39} L-14 ${t + 39} L0 ${t + 53} L14 ${t + 39} L90 ${t + 39}`, {
        stroke: accent,
        strokeWidth: 4,
      }),
      closing(t + 2, b + 10, main),
      path(`M-17 ${t - 6} L0 ${t + 12} L17 ${t - 6}`, { stroke: '#fff', strokeWidth: 8 }),
    ].join(''),

  // Layered from the inside out: shirt, tie, shirt collar, then lapels over the edges of the
  // shirt. The buttons sit 5 to the left of the seam, as one side overlaps the other.
  blazer: ({ collar: t, hem: b }, { colours: [main, second, accent] }) =>
    [
      path(`M-20 ${t - 6} L0 ${t + 50} L20 ${t - 6}Z`, '#fff'),
      path(`M-5 ${t + 6} L5 ${t + 6} L8 ${t + 36} L0 ${t + 46} L-8 ${t + 36}Z`, accent),
      path(`M-16 ${t - 5} L0 ${t + 9} L16 ${t - 5}`, { stroke: '#fff', strokeWidth: 8 }),
      lapels(t, second),
      closing(t + 52, b + 60, main),
      button(-5, t + 62),
      button(-5, t + 75),
      rect(12, t + 34, 13, 4, 2, second),
    ].join(''),

  // Shirt, lapels and seam all reach 4 lower than in the blazer, so they still fit each other. The
  // bow is painted after the lapels because its wings lie over them.
  tuxedo: ({ collar: t, hem: b }, { colours: [main, second, accent] }) =>
    [
      path(`M-20 ${t - 6} L0 ${t + 54} L20 ${t - 6}Z`, '#fff'),
      [24, 34].map((y) => button(0, t + y, main, 2)).join(''),
      lapels(t, second, 58),
      path(`M0 ${t + 9} L-14 ${t + 1} V${t + 17}Z M0 ${t + 9} L14 ${t + 1} V${t + 17}Z`, {
        fill: accent,
        stroke: accent,
        strokeWidth: 3,
      }),
      closing(t + 56, b + 20, main),
      button(-5, t + 66),
    ].join(''),

  // The belt comes after the seam and interrupts it. The buckle is 13 high on a belt of 9 and
  // starts 2 above it, so it stands out by 2 on both edges.
  coat: ({ collar: t, hem: b }, { colours: [main, second, accent] }) =>
    [
      path(`M-16 ${t - 6} L0 ${t + 30} L16 ${t - 6}Z`, accent),
      both((side) =>
        path(`M${side * 15} ${t - 6} L${side * 31} ${t + 12} L${side * 4} ${t + 44} L0 ${t + 30}Z`, second),
      ),
      closing(t + 36, b + 80, main),
      band(b - 16, 9, darken(main, 0.2)),
      rect(-8, b - 18, 16, 13, 4, GOLD),
    ].join(''),

  // Drops buttons that would fall more than 10 below the hem: a torso 50 long keeps those at 26
  // and 44 and loses the one at 62, since 62 is not below 60.
  raincoat: ({ collar: t, hem: b }, { colours: [main, second, accent] }) =>
    [
      shirtCollar(t, second),
      closing(t + 12, b + 60, main),
      [26, 44, 62].map((y) => (t + y < b + 10 ? button(-6, t + y, accent, 3.4) : '')).join(''),
      both((side) => rect(side * 18 - 9, b - 14, 18, 5, 2.5, darken(main, 0.2))),
    ].join(''),

  puffer: ({ collar: t, hem: b }, { colours: [main, second] }) =>
    [
      ...Array.from({ length: Math.ceil((b - t) / 19) }, (_, i) =>
        path(`M-90 ${t + 24 + i * 19} Q0 ${t + 32 + i * 19} 90 ${t + 24 + i * 19}`, {
          stroke: darken(main, 0.28),
          strokeWidth: 3,
          opacity: 0.55,
        }),
      ),
      path(`M0 ${t} V${b + 20}`, { stroke: second, strokeWidth: 5 }),
      path(`M-24 ${t} Q0 ${t + 16} 24 ${t}`, { stroke: second, strokeWidth: 13 }),
    ].join(''),

  // Both sets of stripes are translucent, so crossings come out stronger: 0.5 and 0.45 together
  // cover 1 - 0.5 × 0.55 = 0.725. The seam, buttons and collar must follow them to stay plain.
  checked: ({ collar: t, hem: b }, { colours: [main, second] }) =>
    [
      ...[-34, -17, 0, 17, 34].map((x) => rect(x - 4, t - 10, 8, 200, 0, { fill: second, opacity: 0.5 })),
      ...Array.from({ length: Math.ceil((b - t) / 18) + 1 }, (_, i) =>
        rect(-90, t + 10 + i * 18, 180, 8, 0, { fill: second, opacity: 0.45 }),
      ),
      closing(t + 10, b + 20, main),
      [24, 42, 60].map((y) => (t + y < b ? button(0, t + y, WHITE, 2.4) : '')).join(''),
      shirtCollar(t, lighten(main, 0.3)),
    ].join(''),

  // Worn open, so there is no closing seam; the accent strip in the middle is the shirt below. The
  // hem band comes last and runs across that strip as well.
  jacket: ({ collar: t, hem: b }, { colours: [main, second, accent] }) =>
    [
      path(`M-18 ${t - 8} L-10 ${b + 20} L10 ${b + 20} L18 ${t - 8}Z`, accent),
      both((side) =>
        path(`M${side * 13} ${t + 4} L${side * 10} ${b + 10}`, { stroke: darken(main, 0.3), strokeWidth: 3 }),
      ),
      both((side) => rect(side * 26 - 7, t + 26, 14, 12, 3, { stroke: darken(main, 0.3), strokeWidth: 2.2 })),
      both((side) => path(`M${side * 12} ${t - 8} L${side * 32} ${t + 4} L${side * 16} ${t + 20}Z`, second)),
      band(b - 6, 24, second),
    ].join(''),

  // The limit `b - 8` is where the hem band starts, so no button's centre lies on it: a torso 80
  // long keeps 24, 40 and 56 and drops 72. Move the band and the limit together.
  varsity: ({ collar: t, hem: b }, { colours: [main, second, accent] }) =>
    [
      closing(t, b + 10, main),
      path(`M-19 ${t - 4} Q0 ${t + 14} 19 ${t - 4}`, { stroke: second, strokeWidth: 9 }),
      [24, 40, 56, 72].map((y) => (t + y < b - 8 ? button(0, t + y, second, 2.8) : '')).join(''),
      path(`M14 ${t + 30} v18 h12`, { stroke: accent, strokeWidth: 6 }),
      band(b - 8, 26, second),
      band(b - 2, 3, main),
    ].join(''),

  // The stripes follow the torso's sides 2 units outside them, so the clip cuts off their outer
  // part. Without a print, a figure 1 is drawn on the chest instead.
  jersey: (space, { colours: [, second, accent], print: name }) => {
    const { collar: t } = space;
    return (
      both((side) =>
        path(
          `M${side * (space.shoulder + 2)} ${t - 6} Q${side * space.shoulder * 0.8} ${t + 40} ${side * (space.hip + 2)} ${space.hem + 10}`,
          { stroke: second, strokeWidth: 11 },
        ),
      ) +
      path(`M-14 ${t - 4} L0 ${t + 13} L14 ${t - 4}`, { stroke: second, strokeWidth: 6 }) +
      (name
        ? print(space, name, 8, 0.9)
        : path(`M-6 ${middle(space) - 6} l7 -6 v26`, { stroke: accent, strokeWidth: 7 }))
    );
  },

  /** Frog buttons and a standing collar, for the New Year. */
  festive: ({ collar: t, hem: b }, { colours: [main, second, accent] }) =>
    [
      [
        [-22, 34],
        [22, 44],
        [-18, 66],
        [20, 78],
      ]
        .map(([x, y]) => (t + y < b ? circle(x, t + y, 6.5, { stroke: accent, strokeWidth: 2.2, opacity: 0.7 }) : ''))
        .join(''),
      closing(t + 6, b + 20, main),
      [18, 34, 50].map((y) => rect(-13, t + y, 26, 5, 2.5, accent) + button(0, t + y + 2.5, second, 3.6)).join(''),
      path(`M-17 ${t - 2} Q0 ${t + 9} 17 ${t - 2}`, { stroke: second, strokeWidth: 9 }),
    ].join(''),

  /** A crossed collar with a sash. */
  robe: ({ collar: t, hem: b }, { colours: [, second, accent] }) =>
    [
      path(`M-16 ${t - 8} L0 ${t + 20} L16 ${t - 8}Z`, WHITE),
      path(`M18 ${t - 10} L-18 ${t + 46} L-30 ${b}`, { stroke: second, strokeWidth: 9 }),
      path(`M-18 ${t - 10} L4 ${t + 22}`, { stroke: second, strokeWidth: 9 }),
      band(b - 26, 14, accent),
      path(`M-10 ${b - 14} v34 M-3 ${b - 14} v28`, { stroke: accent, strokeWidth: 5 }),
    ].join(''),

  gown: ({ collar: t, hem: b }, { colours: [main, second, accent] }) =>
    [
      path(`M-18 ${t - 6} L0 ${t + 26} L18 ${t - 6}Z`, '#fff'),
      path(`M-4 ${t + 4} h8 l2 20 l-6 8 l-6 -8Z`, accent),
      both((side) =>
        path(`M${side * 17} ${t - 8} L${side * 4} ${t + 44} L${side * 6} ${b + 120}`, {
          stroke: second,
          strokeWidth: 11,
        }),
      ),
      closing(t + 44, b + 120, main),
    ].join(''),

  // The cables give way to a print, since both fill the same area.
  knitted: (space, { colours: [main, second], print: name }) => {
    const { collar: t, hem: b } = space;
    // One column of stitches, 13 apart from `t + 24`. The 30 taken off keeps them away from collar
    // and hem: a length of 80 gives ceil(50 / 13) = 4. Below 30 the count turns negative, which
    // `Array.from` treats as an empty list.
    const cable = (x: number) =>
      Array.from({ length: Math.ceil((b - t - 30) / 13) }, (_, i) =>
        path(`M${x - 4} ${t + 24 + i * 13} q4 7 8 0`, { stroke: darken(main, 0.25), strokeWidth: 3, opacity: 0.6 }),
      ).join('');
    return (
      (name ? print(space, name) : [-22, 0, 22].map(cable).join('')) +
      roundCollar(t, second, 15) +
      band(b - 8, 26, second)
    );
  },

  // The pens start 2 below the pocket's upper edge and stick out 6 and 4 above it. The pocket is
  // painted before them, or it would cover their lower ends.
  labCoat: ({ collar: t, hem: b }, { colours: [main, second, accent] }) =>
    [
      path(`M-18 ${t - 6} L0 ${t + 36} L18 ${t - 6}Z`, second),
      lapels(t, darken(main, 0.08), 42),
      closing(t + 40, b + 80, main),
      rect(11, t + 38, 16, 14, 3, { fill: darken(main, 0.07) }),
      path(`M15 ${t + 40} v-8 M21 ${t + 40} v-6`, { stroke: accent, strokeWidth: 3.4 }),
      button(-5, t + 56, darken(main, 0.3), 2.6),
    ].join(''),

  // Open like the jacket. The knitted edge curves inwards from x = 25 to x = 14, and the buttons
  // share that 14 so that they sit on it.
  cardigan: ({ collar: t, hem: b }, { colours: [, second, accent] }) =>
    [
      path(`M-22 ${t - 6} L-11 ${b + 20} L11 ${b + 20} L22 ${t - 6}Z`, accent),
      path(`M-15 ${t - 4} Q0 ${t + 18} 15 ${t - 4}`, { stroke: darken(accent, 0.14), strokeWidth: 5 }),
      both((side) =>
        path(`M${side * 25} ${t - 8} C${side * 24} ${t + 40} ${side * 14} ${t + 60} ${side * 14} ${b + 20}`, {
          stroke: second,
          strokeWidth: 9,
        }),
      ),
      [66, 90].map((y) => button(14, t + y, WHITE, 3.4)).join(''),
    ].join(''),

  // The trim repeats the neckline 1 unit wider and 2 deeper, which covers the raw edge of the
  // shirt. The white collar is last because it folds out over the trim.
  vest: ({ collar: t, hem: b }, { colours: [, second, accent] }) =>
    [
      path(`M-24 ${t - 8} L0 ${t + 46} L24 ${t - 8}Z`, accent),
      path(`M0 ${t + 6} V${t + 40}`, { stroke: darken(accent, 0.25), strokeWidth: 2.4 }),
      path(`M-25 ${t - 8} L0 ${t + 48} L25 ${t - 8}`, { stroke: second, strokeWidth: 8 }),
      path(`M-19 ${t - 7} L0 ${t + 12} L19 ${t - 7} L14 ${t + 19} L0 ${t + 12} L-14 ${t + 19}Z`, {
        fill: '#fff',
        stroke: '#E6EDF6',
        strokeWidth: 2,
      }),
      band(b - 12, 40, second),
    ].join(''),

  /** The baby's one-piece suit and its bib: shapes of their own, drawn in `clothes`. */
  babySuit: () => '',
} satisfies Record<string, DrawTop>;

/**
 * Follows the keys of `tops`, so a new cut is added there only. This needs `satisfies` above: an
 * annotation as a Record would widen the names to any string.
 */
export type TopName = keyof typeof tops;

/** Volume of the whole torso with its details. */
export const torsoLight = soft(6, { light: 0.45 });
