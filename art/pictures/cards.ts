import { atlas, type Draws, drawing } from '#art/atlas';
import { rays } from '#art/kit/controls';
import { icon, standingIcon } from '#art/kit/icon';
import { shadow } from '#art/kit/light';
import { circle, down, group, inside, radial, rect, type Svg } from '#art/kit/svg';
import { colours, lighten, type ToneName, tones } from '#art/kit/tones';

const WIDTH = 150;
const HEIGHT = 201;

const kinds = {
  de: ['pk_icon_03', 'rose', 'heart-suit'],
  zhi: ['pk_icon_04', 'sky', 'light-bulb'],
  ti: ['pk_icon_05', 'honey', 'flexed-biceps'],
  mei: ['pk_icon_06', 'violet', 'artist-palette'],
  lao: ['pk_icon_07', 'leaf', 'seedling'],
  gnx: ['pk_icon_08', 'mint', 'magic-wand'],
  bai: ['pk_icon_09', 'grey', 'card-index-dividers'],
} as const;

const body = (tone: ToneName): Svg =>
  rect(0, 0, WIDTH, HEIGHT, 22, colours.white) +
  rect(5, 5, WIDTH - 10, HEIGHT - 10, 18, down(tones[tone].light, tones[tone].main, tones[tone].lip));

/** The side that lies up until a card is played: its kind on a disc, with rays. */
const back = (tone: ToneName, sign: string) => () =>
  drawing(WIDTH, HEIGHT, [
    body(tone),
    group(rays(75, 100, 140, 0.22), { clip: inside(rect(11, 11, WIDTH - 22, HEIGHT - 22, 13)) }),
    rect(12.5, 12.5, WIDTH - 25, HEIGHT - 25, 12, { stroke: '#FFFFFF', strokeWidth: 3, opacity: 0.55 }),
    circle(75, 98, 44, { fill: colours.white, filter: shadow(3, 4, 0.3) }),
    circle(75, 98, 38, lighten(tones[tone].light, 0.55)),
    icon(sign, 75, 97, 56),
  ]);

/** The ground of the face: a window for the picture, room for the name and the numbers. */
const ground = (tone: ToneName) => () =>
  drawing(WIDTH, HEIGHT, [
    body(tone),
    rect(13, 13, 124, 118, 14, radial(['#FFFFFF', lighten(tones[tone].light, 0.5), tones[tone].light], 0.5, 0.45, 0.8)),
    group(rays(75, 72, 110, 0.6), { clip: inside(rect(13, 13, 124, 118, 14)) }),
    rect(14.5, 14.5, 121, 115, 13, { stroke: '#FFFFFF', strokeWidth: 3, opacity: 0.8 }),
  ]);

const pictures: Record<string, Draws> = { 'gn.png': standingIcon('magic-wand', 72) };
for (const [face, [file, tone, sign]] of Object.entries(kinds)) {
  pictures[`${face}.png`] = ground(tone);
  pictures[`${file}.png`] = back(tone, sign);
}

export default atlas('card_common', pictures, { scale: 1.5 });
