/*
 * Draws a cartoon head as SVG strings, with every size taken from the half width and half height
 * in a HeadLook. Each small feature is drawn around its own 0, 0, while the skull and the hair are
 * drawn around the centre of the head. For still pictures, face looks up a mood, puts the features
 * at their faceMap spots and stacks them with the front hair on top. It leaves out backHair, which
 * a caller has to paint before the face. The same feature functions also serve callers that want
 * each feature as a picture of its own.
 */
import { blur, soft } from '#art/kit/light';
import { circle, down, ellipse, group, inside, path, place, radial, type Svg } from '#art/kit/svg';
import { darken, lighten } from '#art/kit/tones';
import { type Expression, type Eyes, faceMap, type MoodName, type Mouth, moods } from './expressions';
import { type Haircut, type HaircutName, haircuts, headOutline, scaled } from './hair';

/**
 * `shade` colours the ears and the rim of the face, `red` only the nose; the cheeks have one fixed
 * colour for both skins.
 */
export const skins = {
  fair: { light: '#FFE3CC', shade: '#FFC9AC', red: '#F09C8C' },
  tan: { light: '#F5CDA6', shade: '#E3A97F', red: '#C57C62' },
} as const;

type Skin = keyof typeof skins;

/**
 * Only base colours are listed: highlights, dark edges and the brows are mixed from them with
 * lighten and darken.
 */
const hairColours = {
  cocoa: '#76463A',
  ink: '#43344F',
  honey: '#B9743A',
  chestnut: '#8A4B38',
  silver: '#B9AEB4',
  snow: '#E4DCDD',
} as const;

type HairColour = keyof typeof hairColours;

/**
 * Passed whole to each drawing function, which picks the fields it needs. Since the sizes are
 * halves, a width of 60 centres the ears at x -59.4 and 59.4.
 */
export interface HeadLook {
  /** Half width and half height. */
  width: number;
  height: number;
  haircut: HaircutName;
  hair: HairColour;
  skin: Skin;
  /** Colour of hair bands. */
  band?: string;
  /** Grown-ups have smaller eyes. */
  eyeScale?: number;
  /**
   * Has an effect on open eyes only; the "joy" and "shut" eyes return before it is read.
   */
  lashes?: boolean;
  /**
   * `width` is a share of the half head width, 0.05 when left out. `colour` replaces the hair
   * colour, but is darkened by 0.1 just the same.
   */
  brow?: { width?: number; colour?: string };
}

const LID = '#5A3340';
const LIPS = '#A8434F';
const MOUTH = '#B23A4C';
const TONGUE = '#FF8D93';

/**
 * "joy" and "shut" are single strokes and ignore eyeScale, lashes and side; any other kind gets
 * the open eye. `side` is 1 for the right eye and -1 for the left, and it mirrors the lash alone,
 * so the white highlights sit on the same side in both eyes.
 */
export function eye({ width, height, eyeScale = 1, lashes }: HeadLook, kind: Eyes, side = 1): Svg {
  const line = (d: string, share: number) => path(d, { stroke: LID, strokeWidth: width * share });
  const reach = 0.15 * width;
  // The bend lies above the ends, which gives an arch. At height 62 the ends are at 4.34 and the
  // bend at -10.54, so the curve peaks halfway between, at -3.1.
  if (kind === 'joy') return line(`M${-reach} ${0.07 * height} Q0 ${-0.17 * height} ${reach} ${0.07 * height}`, 0.066);
  if (kind === 'shut') return line(`M${-reach} 0 Q0 ${0.13 * height} ${reach} 0`, 0.058);
  // Radii, not diameters: at width 60 and eyeScale 1 the open eye is about 17.8 wide.
  const rx = 0.148 * width * eyeScale;
  const ry = 0.212 * height * eyeScale;
  // Painted from back to front: the dark gradient, the warm glow low in the eye, the two
  // highlights, then the lash, which starts inside the eye and ends beyond its outer edge.
  return [
    ellipse(0, 0, rx, ry, down('#3A1F33', '#5B3040', '#B46B52')),
    ellipse(0, ry * 0.42, rx * 0.62, ry * 0.4, { fill: '#E8A072', opacity: 0.45 }),
    ellipse(-rx * 0.3, -ry * 0.38, rx * 0.42, ry * 0.34, '#fff'),
    ellipse(rx * 0.36, ry * 0.34, rx * 0.2, ry * 0.16, { fill: '#fff', opacity: 0.9 }),
    lashes
      ? path(`M${-side * rx * 0.5} ${-ry * 0.95} Q${side * rx * 0.75} ${-ry * 1.2} ${side * rx * 1.36} ${-ry * 0.34}`, {
          stroke: '#4A2836',
          strokeWidth: width * 0.042,
        })
      : '',
  ].join('');
}

/** The right brow; the left one is its mirror image. */
export function brow({ width, height, hair, brow: look = {} }: HeadLook): Svg {
  // Runs from the inner end on the left to the outer end on the right, which sits lower. A caller
  // that needs the left brow has to flip it.
  return path(
    `M${-width * 0.125} ${height * 0.002} Q${width * 0.02} ${-height * 0.045} ${width * 0.125} ${height * 0.06}`,
    {
      stroke: darken(look.colour ?? hairColours[hair], 0.1),
      strokeWidth: width * (look.width ?? 0.05),
      opacity: 0.8,
    },
  );
}

/**
 * There is no default case: under strict checks, a new Mouth kind without a case fails to compile,
 * because the function must return an Svg.
 */
export function mouth({ width: u, height: v }: HeadLook, kind: Mouth): Svg {
  const line = (d: string, share = 0.055) => path(d, { stroke: LIPS, strokeWidth: u * share });
  switch (kind) {
    case 'smile':
      // A quadratic curve reaches only halfway to its bend: the ends at -0.02 and the bend at 0.15
      // put the lowest point at 0.065 of the half height.
      return line(`M${-u * 0.16} ${-v * 0.02} Q0 ${v * 0.15} ${u * 0.16} ${-v * 0.02}`);
    case 'calm':
      return line(`M${-u * 0.1} 0 Q0 ${v * 0.07} ${u * 0.1} 0`, 0.05);
    case 'sad':
      return line(`M${-u * 0.13} ${v * 0.07} Q0 ${-v * 0.07} ${u * 0.13} ${v * 0.07}`);
    case 'pout':
      return line(`M${-u * 0.09} ${v * 0.05} Q${-u * 0.01} ${-v * 0.05} ${u * 0.09} ${v * 0.035}`, 0.058);
    case 'o':
      // The tongue needs no clip: it ends at 0.08 of the half height, just above the lower edge of
      // the mouth at 0.09.
      return ellipse(0, v * 0.03, u * 0.065, v * 0.06, MOUTH) + ellipse(0, v * 0.055, u * 0.035, v * 0.025, TONGUE);
    case 'open':
      // The tongue reaches down to 0.205 of the half height and the mouth to 0.22, so a rim of the
      // mouth colour stays visible below it. Change the two together.
      return (
        path(
          `M${-u * 0.19} ${-v * 0.03} Q0 0 ${u * 0.19} ${-v * 0.03} Q${u * 0.16} ${v * 0.22} 0 ${v * 0.22} Q${-u * 0.16} ${v * 0.22} ${-u * 0.19} ${-v * 0.03}Z`,
          MOUTH,
        ) + ellipse(0, v * 0.15, u * 0.1, v * 0.055, TONGUE)
      );
  }
}

/**
 * Symmetrical, so one drawing serves both sides. The blur grows with the head to keep the edge
 * equally soft at any size.
 */
export const cheek = ({ width, height }: HeadLook): Svg =>
  ellipse(0, 0, width * 0.2, height * 0.13, { fill: '#FF8E8E', opacity: 0.55, filter: blur(width * 0.05) });

export const nose = ({ width, height, skin }: HeadLook): Svg =>
  ellipse(0, 0, width * 0.055, height * 0.035, { fill: skins[skin].red, opacity: 0.75 });

/** The face without its features: ears, skin, and the soft shadow of the fringe. */
export function skull({ width, height, skin, haircut }: HeadLook): Svg {
  const { light, shade } = skins[skin];
  // Used twice, as the skin and as the clip of the fringe shadow, so that the shadow cannot spill
  // over the edge of the face.
  const outline = scaled(headOutline, width, height);
  // The ears reach 1.14 half widths from the centre, which is the widest point a picture of the
  // skull has to hold.
  const ears = [-1, 1].map((side) =>
    ellipse(side * width * 0.99, height * 0.22, width * 0.15, height * 0.19, { fill: shade, filter: soft(3) }),
  );
  // The same outline that frontHair fills, moved 2 to the right and down by 0.09 of the half
  // height, 5.58 at a height of 62. Once the hair is painted on top, mainly the strip below its
  // edge shows.
  const fringeShadow = path(scaled(haircuts[haircut].front, width, height), {
    fill: '#C9706A',
    opacity: 0.34,
    transform: `translate(2 ${height * 0.09})`,
    filter: blur(2),
  });
  // The ears come first so that the skin overlaps their inner part; the shadow must follow the
  // skin or it would be covered.
  return [
    ...ears,
    path(outline, {
      fill: radial([light, light, shade], 0.45, 0.4, 0.72),
      filter: soft(7, { light: 0.55, shade: 0.75 }),
    }),
    group(fringeShadow, { clip: inside(path(outline)) }),
  ].join('');
}

/**
 * Paints the body of the hair, then a blurred sheen and a dark strand clipped to the same outline,
 * since both strokes would otherwise run past its edge.
 */
export function frontHair({ width: u, height: v, haircut, hair }: HeadLook): Svg {
  const colour = hairColours[hair];
  const outline = scaled(haircuts[haircut].front, u, v);
  const body = path(outline, {
    fill: down(lighten(colour, 0.14), colour, darken(colour, 0.14)),
    filter: soft(5, { light: 0.32 }),
  });
  // The baby's curl stays plain, without sheen or strand.
  if (haircut === 'baby') return body;
  const sheen = path(
    `M${-u * 0.86} ${-v * 0.42} C${-u * 0.66} ${-v * 0.92} ${-u * 0.1} ${-v * 1.04} ${u * 0.3} ${-v * 0.94}`,
    { stroke: lighten(colour, 0.5), strokeWidth: u * 0.13, opacity: 0.55, filter: blur(2.2) },
  );
  const strand = path(`M${u * 0.2} ${-v * 0.46} Q${u * 0.26} ${-v * 0.8} ${u * 0.06} ${-v * 1.12}`, {
    stroke: darken(colour, 0.35),
    strokeWidth: u * 0.03,
    opacity: 0.35,
  });
  return body + group(sheen + strand, { clip: inside(path(outline)) });
}

/** What lies behind the head; empty for the baby. */
export function backHair(look: HeadLook): Svg {
  const cut: Haircut = haircuts[look.haircut];
  // This also skips tied: an `extra` is drawn only for a cut that has a `back`.
  if (!cut.back) return '';
  // Buns and tails are painted first, so the back hair covers the place where they join it.
  return (
    tied(look, cut.extra) +
    path(scaled(cut.back, look.width, look.height), {
      fill: darken(hairColours[look.hair], 0.22),
      filter: soft(5, { light: 0.2 }),
    })
  );
}

/**
 * Draws what `extra` names, each with its bands; no extra gives an empty string. Radii of buns and
 * bands use the half width on both axes, so they keep their shape when the head gets taller or
 * flatter.
 */
function tied({ width: u, height: v, hair, band = '#F7666F' }: HeadLook, extra: Haircut['extra']): Svg {
  const fill = hairColours[hair];
  const volume = soft(6, { light: 0.3 });
  // Drawn at 0, 0 and then placed, so that it turns about its own centre.
  const ring = (x: number, y: number, rx: number, ry: number, rotate: number) =>
    place(x, y, ellipse(0, 0, rx, ry, { fill: band, filter: soft(3) }), { rotate });
  // Calls back with -1 for the left and 1 for the right; the callbacks mirror by multiplying x,
  // and the tilt where there is one, by that number.
  const both = (draw: (side: number) => Svg) => draw(-1) + draw(1);
  switch (extra) {
    case 'bun':
      return (
        ellipse(u * 0.1, -v * 1.3, u * 0.44, u * 0.38, { fill, filter: volume }) +
        ring(u * 0.08, -v * 1.08, u * 0.3, u * 0.1, 0)
      );
    case 'buns':
      return both(
        (side) =>
          ellipse(side * u * 0.8, -v * 1.06, u * 0.36, u * 0.34, { fill, filter: volume }) +
          ring(side * u * 0.62, -v * 0.82, u * 0.17, u * 0.1, side * 38),
      );
    case 'pigtails':
      return both(
        (side) =>
          path(
            scaled(
              `M${side * 0.92},0.02 C${side * 1.5},-0.3 ${side * 1.74},0.3 ${side * 1.5},0.92 C${side * 1.4},1.08 ${side * 1.22},1.02 ${side * 1.2},0.9 C${side * 1.16},0.6 ${side * 1.1},0.4 ${side * 0.92},0.3Z`,
              u,
              v,
            ),
            { fill, filter: volume },
          ) + ring(side * u * 1.1, v * 0.06, u * 0.13, u * 0.17, 0),
      );
    case 'ponytail':
      return (
        path(
          scaled('M0.3,-1.1 C1.1,-1.7 1.9,-0.9 1.72,0.2 C1.66,0.7 1.46,1.1 1.3,1.24 C1.3,0.8 1.2,0.2 0.9,-0.3Z', u, v),
          {
            fill,
            filter: volume,
          },
        ) + ring(u * 0.66, -v * 1.02, u * 0.2, u * 0.15, 40)
      );
    default:
      return '';
  }
}

/** A still face on the skull, for pictures that don't move. `over` is drawn on the face, under the hair. */
export function face(look: HeadLook, mood: MoodName, over: Svg = ''): Svg {
  const { width: u, height: v } = look;
  // A mood may leave out the brow, which then rests with no lift and no tilt. The lift is in
  // drawing units and does not grow with the head.
  const { eyes, mouth: lips, brow: [lift, tilt] = [0, 0] }: Expression = moods[mood];
  // A spot is given for the right side in shares of the half sizes; the left side gets the negated
  // x.
  const pair = (spot: readonly [number, number], draw: (side: number) => Svg) =>
    [-1, 1].map((side) => place(side * spot[0] * u, spot[1] * v, draw(side))).join('');
  // The order is the layering. The brow is placed twice: the inner step lifts, flips and tilts it
  // about its own middle, the outer one moves it to its spot. The left brow takes the opposite
  // angle because it is flipped.
  return [
    skull(look),
    pair(faceMap.cheek, () => cheek(look)),
    pair(faceMap.eye, (side) => eye(look, eyes, side)),
    pair(faceMap.brow, (side) => place(0, lift, brow(look), { scaleX: side, rotate: side * tilt })),
    place(0, faceMap.nose[1] * v, nose(look)),
    place(0, faceMap.mouth[1] * v, mouth(look, lips)),
    over,
    frontHair(look),
  ].join('');
}

/** A dot of light, for studs and buttons. */
export const stud = (x: number, y: number, r: number, fill: string): Svg => circle(x, y, r, { fill, filter: soft(2) });
