import { icon } from '#art/kit/icon';
import { blur, soft } from '#art/kit/light';
import { circle, ellipse, group, inside, path, place, type Svg } from '#art/kit/svg';
import { backs, straps } from './backs';
import { hats } from './hats';
import { skins } from './head';
import { type Line, limb, straight } from './limb';
import type { Outfit } from './Outfit';
import { type Bones, babyBones, bones, boy, type Proportions } from './proportions';
import { type TorsoSpace, tops, torsoLight } from './tops';

/** Whose measures the clothes have. Without a skin they hang in the shop. */
export interface Wearer {
  body: Proportions;
  bones: Bones;
  skin?: (typeof skins)[keyof typeof skins];
}

export const wearerOf = (outfit: Outfit): Wearer => ({
  body: boy[outfit.stage],
  bones: bones(outfit.stage),
  skin: skins.fair,
});

const torsoSpace = ({ body, bones: { collar, hem } }: Wearer): TorsoSpace => ({
  collar,
  hem,
  shoulder: body.shoulder,
  hip: body.hip,
});

function torsoOutline({ collar: t, hem: b, shoulder: s, hip }: TorsoSpace, height: number, skirt: number): string {
  const shoulders = `C${-s * 0.8} ${t - 3} ${-s - 3} ${t + 4} ${-s - 1} ${t + 22}`;
  const back = `C${s + 3} ${t + 4} ${s * 0.8} ${t - 3} 9 ${t - 4}Z`;
  if (skirt > 0) {
    const flare = skirt * 0.2 + 4;
    const end = b + skirt;
    const waist = (t + b) / 2 + 8;
    return `M-9 ${t - 4} ${shoulders} C${-hip * 0.95} ${waist} ${-hip - flare * 0.6} ${end - skirt * 0.6} ${-hip - flare} ${end - 3} Q${-hip - flare + 3} ${end + 6} ${-hip * 0.6} ${end + 7} Q0 ${end + 12} ${hip * 0.6} ${end + 7} Q${hip + flare - 3} ${end + 6} ${hip + flare} ${end - 3} C${hip + flare * 0.6} ${end - skirt * 0.6} ${hip * 0.95} ${waist} ${s + 1} ${t + 22} ${back}`;
  }
  // Grown-ups have a waist, small children a belly.
  const waist = Math.min(s, hip) + (height > 360 ? -5 : height > 290 ? -1 : 4);
  const belly = (t + b) / 2 + 6;
  return `M-9 ${t - 4} ${shoulders} Q${-waist} ${belly} ${-hip} ${b} Q0 ${b + 11} ${hip} ${b} Q${waist} ${belly} ${s + 1} ${t + 22} ${back}`;
}

/** Neck, top and hips, drawn where they are on the standing body. */
export function torso(outfit: Outfit, wearer: Wearer): Svg {
  const space = torsoSpace(wearer);
  const { collar: t, hem: b, hip, shoulder } = space;
  const outline = torsoOutline(space, wearer.body.height, outfit.skirt ?? 0);
  const neck = limb(
    [
      [0, t - 14],
      [0, t - 4],
      [0, t + 4],
    ],
    20,
    22,
  );
  return [
    outfit.trousers
      ? path(
          `M${-hip + 5} ${b - 14} L${hip - 5} ${b - 14} Q${hip + 1} ${b} ${hip + 2} ${b + 12} Q${hip * 0.4} ${b + 20} 0 ${b + 12} Q${-hip * 0.4} ${b + 20} ${-hip - 2} ${b + 12} Q${-hip - 1} ${b} ${-hip + 5} ${b - 14}Z`,
          { fill: outfit.trousers, filter: soft(4, { light: 0.3 }) },
        )
      : '',
    wearer.skin && wearer.body.neck > -4
      ? path(neck, wearer.skin.red) + path(neck, { fill: wearer.skin.shade, opacity: 0.55 })
      : '',
    group(
      [
        path(outline, outfit.colours[0]),
        group(
          tops[outfit.top](space, outfit) +
            // The chin's shadow.
            ellipse(0, t - 2, shoulder * 1.1, 15, { fill: '#7A3346', opacity: 0.28, filter: blur(5) }),
          { clip: inside(path(outline)) },
        ),
      ],
      { filter: torsoLight },
    ),
    outfit.back && outfit.backColour ? straps(outfit.back, space, outfit.backColour) : '',
  ].join('');
}

export const back = (outfit: Outfit, wearer: Wearer): Svg =>
  outfit.back && outfit.backColour ? backs[outfit.back](torsoSpace(wearer), outfit.backColour) : '';

/** Drawn round the centre of the head. */
export const hat = (outfit: Outfit, headWidth: number, headHeight: number): Svg =>
  outfit.hat ? hats[outfit.hat](headWidth, headHeight, outfit.hatColours ?? ['#F7666F', '#FFD25E']) : '';

/** A piece of cloth along a straight limb: a sleeve, a trouser leg, a cuff. */
function tube(from: number, to: number, startWidth: number, endWidth: number, fill: string, strength: number): Svg {
  const a = startWidth / 2;
  const b = endWidth / 2;
  const top = from > 0 ? `Q0 ${from + 3} ${-a} ${from}` : `A${a} ${a} 0 0 0 ${-a} ${from}`;
  return path(
    `M${-a} ${from} L${-b} ${to - 3} Q${-b} ${to} ${-b + 4} ${to + 1} Q0 ${to + 4} ${b - 4} ${to + 1} Q${b} ${to} ${b} ${to - 3} L${a} ${from} ${top}Z`,
    { fill, filter: soft(strength, { light: 0.42 }) },
  );
}

/** A sleeve's round top carries no light of its own, so that it melts into the shoulder it lies on. */
const roundTop = (r: number) => inside(path(`M${-r} 0 A${r} ${r} 0 0 1 ${r} 0 L${r + 20} 0 V260 H${-r - 20} V0Z`));

/** A hanging arm, from the shoulder at 0, 0 to the hand. */
export function arm(outfit: Outfit, { body, bones: { arm: length }, skin }: Wearer): Svg {
  const width = body.limb;
  const share = outfit.sleeve ?? 0.42;
  const end = share < 0.1 ? 0 : length * (share < 0.6 ? 0.5 : Math.min(share, 0.86));
  const endWidth = width * (share > 0.7 ? 1.02 : 1.2);
  const bare = skin && { fill: skin.light, filter: soft(3.4) };
  return [
    bare
      ? path(limb(straight(length * (end ? 0.8 : 1), end ? length * 0.2 : 0), width * 0.86, width * 0.72), bare) +
        circle(0, length, width * 0.47, bare)
      : '',
    end
      ? group(tube(-40, end, width * 1.06, endWidth, outfit.sleeveColour ?? outfit.colours[0], 4), {
          clip: roundTop(width * 0.53),
        })
      : '',
    end && outfit.cuff ? tube(end - 9, end + 1, endWidth * 1.05, endWidth * 1.07, outfit.cuff, 2.4) : '',
  ].join('');
}

/** A standing leg, from the hip at 0, 0 to the ankle. */
export function leg(outfit: Outfit, { body, bones: { leg: length }, skin }: Wearer): Svg {
  const width = body.limb;
  const { trousers, trouserLength: share, stripe, socks } = outfit;
  const end = share ? length * (share + 0.12) : length - 2;
  return [
    skin ? path(limb(straight(length), width * 1.05, width * 0.84), { fill: skin.shade, filter: soft(4) }) : '',
    skin && socks ? tube(length - 15, length + 2, width * 0.92, width * 0.9, socks, 3) : '',
    trousers ? tube(0, end, width * 1.3, width * (share ? 1.34 : 1.14), trousers, 4.5) : '',
    stripe ? path(`M${width * 0.45} 0 L${width * 0.4} ${end - 4}`, { stroke: stripe, strokeWidth: 4 }) : '',
  ].join('');
}

/** The right shoe; the left one is its mirror image. */
export const shoe = ({ shoes = '#F7666F' }: Outfit): Svg =>
  path('M-17 8 C-19 -8 -10 -14 0 -14 C12 -14 20 -6 20 6 Q20 12 14 12 L-12 12 Q-17 12 -17 8Z', {
    fill: shoes,
    filter: soft(4),
  }) + path('M-16 9 Q2 13 19 8', { stroke: '#fff', strokeWidth: 4.4 });

// --- the baby sits, so its suit has shapes of its own

/** The suit from behind: there is neither bib nor picture on it. */
export const babyBack = ({ colours: [main] }: Outfit): Svg =>
  path('M-40 -92 C-58 -70 -62 -20 -44 -8 Q0 6 44 -8 C62 -20 58 -70 40 -92 Q0 -108 -40 -92Z', {
    fill: main,
    filter: soft(8),
  });

export function babyTorso(outfit: Outfit): Svg {
  const { colours, print } = outfit;
  const [, bib, dots] = colours;
  return [
    babyBack(outfit),
    print ? icon(print, 0, -34, 44, { flat: true }) : '',
    path('M-40 -96 C-38 -66 -16 -56 0 -56 C16 -56 38 -66 40 -96 Q0 -84 -40 -96Z', {
      fill: bib,
      filter: soft(4, { light: 0.3 }),
    }),
    path('M-33 -86 C-28 -68 -12 -62 0 -62 C12 -62 28 -68 33 -86', { stroke: dots, strokeWidth: 3, dash: '1 7' }),
  ].join('');
}

export function babyArm({ colours: [main] }: Outfit): Svg {
  return (
    circle(0, babyBones.arm, 12.5, { fill: skins.fair.light, filter: soft(3.4) }) +
    group(path(limb(straight(80, -40), 33, 25), { fill: main, filter: soft(5) }), { clip: roundTop(15.5) })
  );
}

/** The right leg with its sole, from the hip at 0, 0. */
export function babyLeg({ colours: [main] }: Outfit): Svg {
  const { light, shade, red } = skins.fair;
  const thigh: Line = [
    [26, -30],
    [58, -34],
    [70, -20],
  ];
  return place(-26, 30, [
    path(limb(thigh, 44, 34), { fill: main, filter: soft(6) }),
    ellipse(76, -22, 17, 20, { fill: shade, transform: 'rotate(14 76 -22)', filter: soft(4) }),
    ellipse(78, -18, 7, 8, { fill: red, opacity: 0.35 }),
    ...[-1, 0, 1].map((toe) => circle(76 + toe * 8, -39 + Math.abs(toe) * 2.4, 4.4, light)),
  ]);
}
