import { type Atlas, atlas, type Draws, drawing } from '#art/atlas';
import type { MoodName } from '#art/figure/expressions';
import { bones, type Stage } from '#art/figure/proportions';
import { standingBoy } from '#art/figure/standing';
import { icon } from '#art/kit/icon';
import { down, group, inside, place, rect } from '#art/kit/svg';
import { type PastelName, pastels } from '#art/kit/tones';

const SIZE = 112;
const FIRST = 1001;

type Title = readonly [sign: string, mood?: MoodName];

/** What the boy's title at each age is about, in the order of the titles. */
const titles: Record<Stage, readonly Title[]> = {
  1: [
    ['baby-bottle'],
    ['two-hearts', 'joy'],
    ['sports-medal', 'laugh'],
    ['microphone', 'wonder'],
    ['magnifying-glass-tilted-left', 'wonder'],
    ['balloon', 'joy'],
    ['drum', 'laugh'],
    ['light-bulb', 'laugh'],
    ['sun', 'joy'],
  ],
  2: [
    ['hatching-chick'],
    ['duck', 'wonder'],
    ['running-shoe', 'joy'],
    ['crayon', 'laugh'],
    ['package'],
    ['candy', 'joy'],
    ['broom'],
    ['playground-slide', 'joy'],
    ['shower', 'laugh'],
    ['open-book'],
    ['trophy', 'joy'],
  ],
  3: [
    ['backpack'],
    ['crescent-moon', 'wonder'],
    ['kite', 'joy'],
    ['amphora'],
    ['sunflower'],
    ['books', 'laugh'],
    ['triangular-flag', 'calm'],
    ['sponge'],
    ['yo-yo', 'joy'],
    ['glowing-star', 'joy'],
    ['robot', 'wonder'],
    ['crown', 'joy'],
  ],
  4: [
    ['turtle', 'calm'],
    ['bell', 'laugh'],
    ['soccer-ball', 'joy'],
    ['artist-palette'],
    ['broom'],
    ['rocket', 'laugh'],
    ['shield', 'calm'],
    ['1st-place-medal', 'joy'],
    ['sun', 'joy'],
  ],
  5: [
    ['teddy-bear'],
    ['running-shoe'],
    ['microphone', 'laugh'],
    ['wrench', 'calm'],
    ['puzzle-piece', 'laugh'],
    ['sports-medal'],
    ['newspaper', 'joy'],
  ],
  6: [['school'], ['guitar', 'joy'], ['notebook', 'calm'], ['horse-face', 'laugh'], ['clipboard'], ['crown', 'joy']],
  7: [
    ['alarm-clock', 'wonder'],
    ['notebook-with-decorative-cover'],
    ['candle', 'calm'],
    ['trophy'],
    ['microscope'],
    ['telescope', 'joy'],
  ],
  8: [['luggage'], ['books', 'calm'], ['coin', 'joy'], ['triangular-flag', 'laugh'], ['briefcase'], ['crown', 'joy']],
};

const grounds: readonly PastelName[] = ['sky', 'honey', 'rose', 'mint', 'violet', 'leaf', 'coral'];

const portrait =
  (stage: Stage, [sign, mood = 'happy']: Title, ground: PastelName) =>
  () => {
    const { neck, headUp, headWidth } = bones(stage);
    const scale = 38 / headWidth;
    const boy = standingBoy(stage * 10_000 + 1, { mood });
    return drawing(SIZE, SIZE, [
      rect(0, 0, SIZE, SIZE, 0, down(...pastels[ground])),
      group(place(SIZE / 2, 56 - (neck - headUp) * scale, boy, { scale }), { clip: inside(rect(0, 0, SIZE, SIZE, 0)) }),
      icon(sign, 89, 88, 38),
    ]);
  };

let number = FIRST;
export default Object.entries(titles).map(([key, list]): Atlas => {
  const stage = Number(key) as Stage;
  const pictures: Record<string, Draws> = {};
  for (const title of list) {
    const ground = grounds[number % grounds.length];
    pictures[`icon${number++}.jpg`] = portrait(stage, title, ground);
  }
  return atlas(`head/stage${stage}`, pictures, { folder: 'head', scale: 1.5 });
});
