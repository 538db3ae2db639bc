import { emoji } from '#art/kit/emoji';
import { soft, softLine } from '#art/kit/light';
import { down, group, path, place, rect, type Svg } from '#art/kit/svg';
import { type ToneName, tones } from '#art/kit/tones';

/** Fills and parts that the icons share. Every icon is drawn around 0, 0 and about 90 wide and high. */
export const face = (tone: ToneName): string => down(tones[tone].light, tones[tone].main);

export const steel = down('#F4F1FA', '#B9B2CC');
export const dark = down('#6B5A86', '#3D3156');
export const timber = down('#F0B97C', '#C98348');
export const paper = down('#FFFFFF', '#EDE6F6');

/** Something long and round: a handle, a wire, a leg. */
export const line = (d: string, stroke: string, strokeWidth: number): Svg =>
  path(d, { stroke, strokeWidth, filter: softLine(strokeWidth * 0.3) });

export const turned = (rotate: number, content: Svg | readonly Svg[], x = 0, y = 0): Svg =>
  place(x, y, content, { rotate });

/** A card that stands upright, with a coloured ground for what it shows. */
export const uprightCard = (ground: string, sign: Svg): Svg =>
  group([rect(-24, -34, 48, 68, 8, paper), rect(-18, -28, 36, 56, 5, ground), sign], { filter: soft(3) });

/** A closed book with something on its cover. */
export const book = (tone: ToneName, sign: Svg): Svg =>
  [
    rect(-35, -43, 70, 86, 8, { fill: tones[tone].lip, filter: soft(4) }),
    rect(-27, 27, 60, 11, 3, paper),
    group(
      [rect(-35, -43, 70, 72, 8, face(tone)), rect(-35, -43, 11, 72, 5, { fill: tones[tone].lip, opacity: 0.55 })],
      {
        filter: soft(4),
      },
    ),
    sign,
  ].join('');

/** A card for the purse, which lets its owner in. */
export const pass = (tone: ToneName, sign: string): Svg =>
  turned(-8, [
    rect(-44, -29, 88, 58, 9, { fill: face(tone), filter: soft(4) }),
    rect(-37, -22, 40, 44, 7, paper),
    emoji(sign, -17, 0, 36),
    ...[-14, -1, 12].map((y, i) => rect(10, y - 3, i === 2 ? 15 : 26, 6, 3, { fill: '#fff', opacity: 0.85 })),
  ]);
