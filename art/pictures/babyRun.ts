import { atlas, type Draws, drawing } from '#art/atlas';
import { down, path } from '#art/kit/svg';
import { lighten, type ToneName, tones } from '#art/kit/tones';

const WIDTH = 265;
const HEIGHT = 136;
const THICK = 18;

/** A soft tile of the crawling mat, seen from above at a slant. */
const tile = (tone: ToneName) => () => {
  const { light, main, lip } = tones[tone];
  const middle = (HEIGHT - THICK) / 2;
  const shape = (inset: number, y: number) =>
    `M${WIDTH / 2} ${y + inset / 2} L${WIDTH - inset} ${y + middle} L${WIDTH / 2} ${y + middle * 2 - inset / 2} L${inset} ${y + middle}Z`;
  return drawing(WIDTH, HEIGHT, [
    path(shape(10, THICK), { fill: lip, stroke: lip, strokeWidth: 12 }),
    path(shape(10, 0), { fill: down(lighten(light, 0.35), main), stroke: main, strokeWidth: 12 }),
    path(shape(34, 0), { stroke: '#FFFFFF', strokeWidth: 5, opacity: 0.55 }),
  ]);
};

const tiles: Record<string, ToneName> = {
  '02': 'coral',
  '03': 'honey',
  '04': 'mint',
  '05': 'sky',
  '06': 'rose',
  '08': 'leaf',
};

export default atlas(
  'babyRun',
  Object.fromEntries(
    Object.entries(tiles).map(([number, tone]): [string, Draws] => [`pxr_frame_${number}.png`, tile(tone)]),
  ),
  { scale: 1.5 },
);
