import { icon } from '#art/kit/icon';
import { blur, soft } from '#art/kit/light';
import { circle, down, ellipse, group, inside, path, place, rect, type Svg } from '#art/kit/svg';
import { limb, straight } from './limb';

export interface CatCoat {
  fur: string;
  white: string;
  stripes: string;
}

export const ginger: CatCoat = { fur: '#FFB765', white: '#FFF6E8', stripes: '#E98A3E' };

const EYE_LINE = '#5A3340';
const PINK = '#FF9FA6';

const headOutline =
  'M-44 4 C-46.6 -25.2 -22 -36 0 -36 C22 -36 46.6 -25.2 44 4 C45.8 25.9 22 36 0 36 C-22 36 -45.8 25.9 -44 4Z';

const stripes = (d: string, colour: string, width: number) => path(d, { stroke: colour, strokeWidth: width });

/** A piece of the trunk with its markings inside. */
const trunk = (outline: string, markings: Svg, { fur }: CatCoat, strength: number) =>
  group([path(outline, fur), group(markings, { clip: inside(path(outline)) })], {
    filter: soft(strength, { light: 0.5 }),
  });

const noseTip = path('M-4.4 -2.6 Q0 -4.4 4.4 -2.6 Q3 2.4 0 2.6 Q-3 2.4 -4.4 -2.6Z', '#F2727F');
const lips = path('M-8 4 Q-4 9 0 4 Q4 9 8 4', { stroke: '#A8434F', strokeWidth: 2.6 });

/** The cat's parts, each round its own pivot. */
export function catParts(coat = ginger): Record<string, Svg> {
  const { fur, white, stripes: dark } = coat;
  return {
    ear: place(-28, 26, [
      path('M40 -6 C46 -34 42 -52 36 -54 C28 -54 14 -42 8 -30Z', { fill: fur, filter: soft(4) }),
      path('M34 -20 C38 -34 36 -42 34 -43 C30 -42 24 -36 20 -30Z', PINK),
    ]),
    head: group(
      [
        path(headOutline, fur),
        group(
          [
            path('M0 -10 C12 -4 18 8 34 12 C40 24 30 40 0 40 C-30 40 -40 24 -34 12 C-18 8 -12 -4 0 -10Z', white),
            stripes('M-11 -38 Q-9 -26 -7 -24 M0 -40 V-23 M11 -38 Q9 -26 7 -24', dark, 5.4),
            stripes('M-50 6 l14 2 M-50 17 l12 0 M50 6 l-14 2 M50 17 l-12 0', dark, 4.6),
            ...[-1, 1].map((side) => ellipse(side * 29, 15, 8, 5, { fill: '#FF8E8E', opacity: 0.55, filter: blur(2) })),
          ],
          { clip: inside(path(headOutline)) },
        ),
      ],
      { filter: soft(5, { light: 0.5 }) },
    ),
    eye:
      ellipse(0, 0, 7, 8.6, down('#3A1F33', '#5B3040', '#B46B52')) +
      ellipse(-2, -3.4, 2.9, 3, '#fff') +
      circle(2.6, 3, 1.3, '#fff'),
    'eye-joy': path('M-7 3 Q0 -8 7 3', { stroke: EYE_LINE, strokeWidth: 3.4 }),
    'eye-shut': path('M-7 -1 Q0 7 7 -1', { stroke: EYE_LINE, strokeWidth: 3.2 }),
    muzzle: noseTip + lips,
    'muzzle-yawn':
      path('M-8 3 Q0 0 8 3 Q8 17 0 17 Q-8 17 -8 3Z', '#B23A4C') + ellipse(0, 13, 4.6, 3.4, '#FF8D93') + noseTip,
    'muzzle-lick': lips + path('M-4 6 Q0 4 4 6 Q5 15 0 15 Q-5 15 -4 6Z', '#FF8D93') + noseTip,
    'body-sit': trunk(
      'M-22 -80 C-40 -50 -48 -20 -38 -6 Q0 8 38 -6 C48 -20 40 -50 22 -80Z',
      ellipse(0, -44, 18, 32, white) +
        stripes('M-48 -44 l14 3 M-50 -30 l14 2 M48 -44 l-14 3 M50 -30 l-14 2', dark, 6) +
        ellipse(0, -74, 34, 14, { fill: '#8A3A2E', opacity: 0.3, filter: blur(5) }),
      coat,
      7,
    ),
    'body-loaf': trunk(
      'M-70 -14 C-74 -52 -34 -66 4 -64 C48 -62 76 -40 72 -14 C70 0 46 4 0 4 C-46 4 -68 0 -70 -14Z',
      stripes('M20 -70 q8 14 4 24 M38 -66 q8 14 3 24 M55 -56 q6 12 0 20', dark, 7),
      coat,
      8,
    ),
    'body-crouch':
      trunk(
        'M-46 -40 C-30 -62 20 -66 52 -60 C84 -54 84 -10 66 -2 L34 0 C0 -4 -40 -2 -46 -40Z',
        stripes('M28 -68 q8 14 2 24 M46 -66 q8 14 2 24 M62 -60 q8 12 2 22', dark, 7),
        coat,
        7,
      ) +
      ellipse(56, -14, 26, 18, { fill: fur, filter: soft(5) }) +
      ellipse(44, -4, 17, 8, { fill: white, filter: soft(3) }),
    /** Seen from the side on four legs. */
    'body-walk': trunk(
      'M-56 -46 C-50 -66 -20 -70 10 -68 C44 -66 62 -56 62 -38 C62 -22 40 -18 4 -18 C-34 -18 -58 -24 -56 -46Z',
      stripes('M-10 -74 q6 14 1 24 M10 -74 q6 14 1 24 M30 -72 q6 14 1 24 M48 -66 q6 12 0 20', dark, 7) +
        ellipse(-4, -14, 52, 12, white),
      coat,
      7,
    ),
    paw:
      path(limb(straight(36), 18, 16), { fill: fur, filter: soft(3.4) }) +
      ellipse(0, 38, 11, 9, { fill: white, filter: soft(3) }),
    tail:
      path(limb(straight(90), 19, 14), { fill: fur, filter: soft(4) }) +
      path(limb(straight(16, 74), 15.4, 14.4), { fill: white, filter: soft(3) }),
    collar:
      path('M-24 -6 Q0 7 24 -6', { stroke: '#3FC6A4', strokeWidth: 7 }) +
      circle(0, 5, 6.4, { fill: '#FFD25E', filter: soft(2) }),
  };
}

/** Things the cat plays and eats with. */
export const catThings = (): Record<string, Svg> => ({
  ball:
    circle(0, 0, 20, { fill: '#F7666F', filter: soft(4) }) +
    path('M-17 -6 Q0 -12 17 -4 M-18 5 Q0 -2 18 7 M-9 16 Q-2 -2 -6 -18', { stroke: '#FFC9C4', strokeWidth: 3 }),
  bowl:
    ellipse(0, -18, 30, 9, '#8A5A3C') +
    [-16, -4, 9, 18].map((x, i) => circle(x, -21 - (i % 2) * 4, 6, { fill: '#C98A52', filter: soft(2) })).join('') +
    path('M-34 -20 Q0 -6 34 -20 L26 0 Q0 5 -26 0Z', { fill: '#5FB3FA', filter: soft(4) }) +
    path('M-8 -7 a4 4 0 0 1 8 0 a4 4 0 0 1 8 0 q-2 6 -8 8 q-6 -2 -8 -8Z', '#fff'),
  feather:
    path('M0 0 Q30 -34 74 -60', { stroke: '#C98A52', strokeWidth: 5 }) +
    path('M74 -60 q26 -6 30 12 q-16 14 -30 -12Z', { fill: '#F7666F', filter: soft(3) }) +
    path('M74 -60 q22 6 16 26 q-20 2 -16 -26Z', { fill: '#FFC24D', filter: soft(3) }),
  /** Front and back of the tub, so that the cat sits in it. */
  tub:
    path('M-92 -58 H92 Q88 0 52 4 H-52 Q-88 0 -92 -58Z', { fill: '#93D6FF', filter: soft(7) }) +
    rect(-98, -68, 196, 22, 11, { fill: '#FFFDF8', filter: soft(4) }) +
    [-64, -38, -8, 20, 50, 72]
      .map((x, i) =>
        circle(x, -66 - (i % 3) * 7, 15 + (i % 2) * 5, { fill: '#FFFFFF', filter: soft(3, { light: 0.3 }) }),
      )
      .join(''),
  foam: [-16, 0, 15]
    .map((x, i) => circle(x, i === 1 ? -8 : 0, 13, { fill: '#FFFFFF', filter: soft(3, { light: 0.3 }) }))
    .join(''),
  hand:
    path('M30 -58 Q34 -14 6 0 Q-22 10 -34 -2 Q-38 -12 -24 -14 Q-8 -16 -4 -60Z', { fill: '#FFE3CC', filter: soft(5) }) +
    path('M-8 -52 L34 -54 L40 -92 L-16 -92Z', { fill: '#FF9FB4', filter: soft(5) }),
  brush:
    rect(-34, -16, 68, 18, 9, { fill: '#F7866F', filter: soft(3.4) }) +
    rect(30, -14, 46, 13, 6, { fill: '#F7866F', filter: soft(3) }) +
    [-26, -15, -4, 7, 18].map((x) => path(`M${x} 2 v12`, { stroke: '#8A5A3C', strokeWidth: 4 })).join(''),
  laser:
    circle(0, 0, 18, { fill: '#FF5A5F', opacity: 0.35, filter: blur(5) }) +
    circle(0, 0, 7, '#FF5A5F') +
    circle(-1, -1, 3, '#FFE3E0'),
  board:
    rect(-12, -4, 74, 12, 6, { fill: '#C98F62', filter: soft(3) }) +
    path('M0 0 L34 -132 L54 -126 L24 2Z', { fill: '#E0B47C', stroke: '#E0B47C', strokeWidth: 8, filter: soft(5) }) +
    path('M10 -26 l16 4 M16 -48 l16 4 M22 -70 l16 4 M28 -92 l16 4', { stroke: '#B98A52', strokeWidth: 4 }),
  heart: icon('red-heart', 0, 0, 30, { flat: true }),
});
