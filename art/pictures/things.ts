import { atlas, type Draws } from '#art/atlas';
import { standingIcon } from '#art/kit/icon';
import { outThings } from '#content/items/outThings';
import numbers from '#content/numbers/outThings';

/** Talents by their number. */
const talents: Record<number, string> = {
  1: 'studio-microphone',
  2: 'goggles',
  3: 'running-shoe',
  4: 'puzzle-piece',
  5: 'ballet-shoes',
  6: 'bicycle',
  7: 'input-latin-letters',
  8: 'sports-medal',
  9: 'scissors',
  10: 'crayon',
  11: 'bouquet',
  12: 'open-book',
  13: 'abacus',
  14: 'roller-skate',
  15: 'microphone',
  16: 'cupcake',
  17: 'yin-yang',
  18: 'harmonica',
  19: 'card-file-box',
  20: 'camera',
  21: 'tomato',
  22: 'ledger',
  23: 'basketball',
  24: 'love-letter',
  25: 'books',
  26: 'hammer',
  27: 'money-bag',
  28: 'laptop',
  29: 'telescope',
};

/** What the cat thinks of, and what one can do with it. */
const catThoughts = {
  cw_icon_17: 'thought-balloon',
  cw_icon_18: 'zzz',
  cw_icon_19: 'fish',
  cw_icon_20: 'yarn',
  cw_icon_21: 'butterfly',
  cw_icon_22: 'glass-of-milk',
  cw_icon_23: 'musical-note',
  cw_icon_24: 'sparkles',
  cw_icon_25: 'fried-shrimp',
  cw_icon_26: 'two-hearts',
  cw_icon_27: 'sparkling-heart',
};
const catGames = {
  cw_00: 'paw-prints',
  cw_01: 'cat-food',
  cw_02: 'bathtub',
  cw_03: 'feather',
  cw_04: 'sparkling-heart',
  cw_05: 'yarn',
  cw_06: 'pet-brush',
  cw_07: 'laser-pointer',
  cw_08: 'scratching-board',
};

const draws = (size: number, names: Iterable<readonly [file: string, icon: string]>): Record<string, Draws> =>
  Object.fromEntries([...names].map(([file, name]) => [`${file}.png`, standingIcon(name, size)]));

export default [
  atlas(
    'geniusIcon',
    draws(
      96,
      Object.entries(talents).map(([id, name]) => [`talent_${id}`, name]),
    ),
    { scale: 1.5 },
  ),
  ...Object.entries(outThings).map(([stage, things]) =>
    atlas(
      `outItem/stage_${stage}`,
      draws(
        96,
        things.map(({ name, icon }) => [`out_${numbers.of(name)}`, icon]),
      ),
      { scale: 1.5 },
    ),
  ),
  atlas('emoji', draws(64, Object.entries(catThoughts)), { scale: 1.5 }),
  atlas('petIcon', draws(96, Object.entries(catGames)), { scale: 1.5 }),
];
