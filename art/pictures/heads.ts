import { type Atlas, atlas, type Draws, drawing } from '#art/atlas';
import type { MoodName } from '#art/figure/expressions';
import { bones, type Stage, stages } from '#art/figure/proportions';
import { sittingCat, standingBoy } from '#art/figure/standing';
import { icon } from '#art/kit/icon';
import { down, place, rect, type Svg } from '#art/kit/svg';
import { type PastelName, pastels } from '#art/kit/tones';
import type { PersonName } from '#art/people/people';
import { portrait } from '#art/people/person';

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

/** The boy's head and shoulders. */
function bust(stage: Stage, mood: MoodName): Svg {
  const { neck, headUp, headWidth } = bones(stage);
  const scale = 38 / headWidth;
  const boy = standingBoy(stage * 10_000 + 1, { mood });
  return place(SIZE / 2, 56 - (neck - headUp) * scale, boy, { scale });
}

const titled =
  (stage: Stage, [sign, mood = 'happy']: Title, ground: PastelName) =>
  () =>
    drawing(SIZE, SIZE, [
      rect(0, 0, SIZE, SIZE, 0, down(...pastels[ground])),
      bust(stage, mood),
      // Inside the circle that the home screen cuts out, and clear of the gear at its right foot.
      icon(sign, 34, 92, 30),
    ]);

const kids: readonly PersonName[] = ['ale', 'xiaohe', 'chubby', 'bookish', 'sporty', 'cousin', 'friendMei', 'friendLi'];
const animals = ['rabbit-face', 'panda', 'fox', 'tiger-face', 'penguin', 'hamster', 'koala'];

/** Heads that a player may choose for himself, in the order they are shown in. */
function profiles(): Atlas {
  const onGround = (i: number, content: Svg) =>
    drawing(SIZE, SIZE, rect(0, 0, SIZE, SIZE, 0, down(...pastels[grounds[i % grounds.length]])) + content);
  const heads: Draws[] = [
    ...stages.map((stage, i) => () => onGround(i, bust(stage, stage % 2 ? 'happy' : 'joy'))),
    ...kids.map((who) => () => portrait(who, { mood: 'happy' }, SIZE, SIZE)),
    () => onGround(2, place(SIZE / 2, 158, sittingCat(), { scale: 1 })),
    ...animals.map((name, i) => () => onGround(i + 3, icon(name, SIZE / 2, SIZE / 2, 84))),
  ];
  const pictures = heads.map((draws, i) => [`profile${String(i + 1).padStart(2, '0')}.jpg`, draws] as const);
  return atlas('swfhead', Object.fromEntries(pictures), { scale: 1.5 });
}

let number = FIRST;
const titleHeads = Object.entries(titles).map(([key, list]): Atlas => {
  const stage = Number(key) as Stage;
  const pictures: Record<string, Draws> = {};
  for (const title of list) {
    const ground = grounds[number % grounds.length];
    pictures[`icon${number++}.jpg`] = titled(stage, title, ground);
  }
  return atlas(`head/stage${stage}`, pictures, { folder: 'head', scale: 1.5 });
});

export default [profiles(), ...titleHeads];
