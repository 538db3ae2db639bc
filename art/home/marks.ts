import { type Drawing, drawing } from '#art/atlas';
import { face } from '#art/figure/head';
import { headLook } from '#art/figure/parts';
import { pressable, starShape } from '#art/kit/controls';
import { icon } from '#art/kit/icon';
import { shadow, soft } from '#art/kit/light';
import { circle, down, group, path, place, rect } from '#art/kit/svg';
import { colours, tones } from '#art/kit/tones';

/** Several icons on one picture: name, place and size. */
export const icons = (
  size: number,
  ...parts: readonly (readonly [name: string, x: number, y: number, size: number])[]
): Drawing =>
  drawing(
    size,
    size,
    parts.map(([name, x, y, side]) => icon(name, x, y, side)),
  );

/** The wheel of fortune. */
export function wheel(size: number): Drawing {
  const middle = size / 2;
  const r = size * 0.44;
  const point = (angle: number, radius: number) => `${radius * Math.cos(angle)} ${radius * Math.sin(angle)}`;
  const slices = ['#FF7FA3', '#FFC24D', '#3FC6A4', '#5FB3FA', '#9170F2', '#F7666F'].map((fill, i) => {
    const from = (i * Math.PI) / 3 - Math.PI / 2 - Math.PI / 6;
    return path(`M0 0 L${point(from, r * 0.8)} A${r * 0.8} ${r * 0.8} 0 0 1 ${point(from + Math.PI / 3, r * 0.8)}Z`, {
      fill,
      stroke: colours.white,
      strokeWidth: 2,
    });
  });
  const content = [
    circle(0, 0, r, { fill: tones.honey.main, filter: soft(4) }),
    ...slices,
    circle(0, 0, r * 0.27, { fill: colours.white, filter: soft(3) }),
    path(starShape(0, 0, r * 0.16), { fill: tones.honey.main, stroke: tones.honey.main, strokeWidth: 2 }),
    path(`M${-r * 0.16} ${-r * 1.1} H${r * 0.16} L0 ${-r * 0.68}Z`, {
      fill: tones.coral.main,
      stroke: tones.coral.main,
      strokeWidth: 4,
      filter: soft(2.5),
    }),
  ];
  return drawing(size, size, place(middle, middle * 1.04, group(content, { filter: shadow(4, 3, 0.28) })));
}

/** Two children's heads, for friends. */
export function twoFriends(size: number): Drawing {
  const boy = { ...headLook(4), mood: 'happy' } as const;
  const girl = { ...headLook(3), haircut: 'bob', hair: 'honey' } as const;
  const scale = (size / 84) * 0.42;
  return drawing(
    size * 1.25,
    size,
    group(
      [
        place(size * 0.4, size * 0.5, face(boy, 'happy'), { scale, rotate: -6 }),
        place(size * 0.84, size * 0.55, face(girl, 'joy'), { scale, rotate: 6 }),
      ],
      { filter: shadow(4, 3, 0.28) },
    ),
  );
}

/** The tab that folds the left column out (an arrow to the right) and in. */
export function foldTab(isOpen: boolean): Drawing {
  const arrow = isOpen ? 'M29 34 l-13 14 l13 14' : 'M15 34 l13 14 l-13 14';
  return drawing(60, 118, [
    path('M-20 0 H20 Q46 0 46 26 V78 Q46 104 20 104 H-20Z', { fill: colours.white, filter: shadow(4, 5, 0.3) }),
    path('M-20 6 H18 Q40 6 40 28 V76 Q40 98 18 98 H-20Z', tones.mint.lip),
    path('M-20 6 H18 Q40 6 40 28 V70 Q40 92 18 92 H-20Z', down(tones.mint.light, tones.mint.main)),
    path(arrow, { stroke: tones.mint.outline, strokeWidth: 13, opacity: 0.5 }),
    path(arrow, { stroke: colours.white, strokeWidth: 8.5 }),
  ]);
}

/** Two chevrons upwards: it grows right now. */
export function growing(tone: 'mint' | 'honey'): Drawing {
  const lines = 'M6 13 L14 4 L22 13 M6 21 L14 12 L22 21';
  return drawing(28, 28, [
    path(lines, { stroke: colours.white, strokeWidth: 10 }),
    path(lines, { stroke: tones[tone].lip, strokeWidth: 5 }),
  ]);
}

/** Something urgent: an exclamation mark on coral. */
export const alarm = (): Drawing =>
  drawing(56, 60, [
    circle(28, 27, 25, { fill: colours.white, filter: shadow(2, 2, 0.3) }),
    circle(28, 27, 20, down('#FF7A6E', '#EE3B4F')),
    rect(24.4, 13.5, 7.2, 16, 3.6, '#FFFFFF'),
    circle(28, 37, 4, '#FFFFFF'),
  ]);

/** The bubble over a thing in the room that can be studied; its icon is laid on in the game. */
export const itemBubble = (): Drawing =>
  drawing(
    114,
    122,
    place(
      5,
      116,
      path('M52 0 C36 -8 32 -20 30 -24 Q0 -28 0 -64 Q0 -111 52 -111 Q104 -111 104 -64 Q104 -28 74 -24 Q64 -12 52 0Z', {
        fill: colours.white,
        filter: shadow(4, 4, 0.3),
      }),
    ),
    { anchor: { x: 0.5, y: 0.95 } },
  );

/** The moon over the bed: time to sleep. */
export const bedButton = (): Drawing =>
  drawing(88, 92, [
    pressable(12, 10, 64, 64, 32, 'sky', { rim: 4, lip: 6 }),
    icon('crescent-moon', 45, 39, 42, { flat: true }),
  ]);

/** What the outing tile's round window is filled with; the game moves it up and down behind the window. */
export const moodGauge = (tone: 'grey' | 'rose'): Drawing =>
  drawing(88, 86, path('M0 8 q11 -7 22 0 t22 0 t22 0 t22 0 V86 H0Z', down(tones[tone].light, tones[tone].main)));
