/*
 * Holds the decoration of six festive activities as plain data: colours, hanging ornaments,
 * treats, the sky and a picture for the wall. `wall` is a function in each of them, so no picture
 * is composed while the module loads, only when someone calls it. Five walls go through `place`,
 * which cuts a strip from a photo scene, and the one for spring is drawn directly.
 */
import { drawing } from '#art/atlas';
import { thing } from '#art/photos/layers';
import type { Photo } from '#art/photos/Photo';
import { strip } from '#art/photos/strip';
import { type Dress, lanternWall } from './festive';

/**
 * Width and height of the wall, shared by both ways of making it so that the pictures are
 * interchangeable. `as const` fixes it as a pair, which lets it be spread into two separate
 * arguments.
 */
const WALL = [1000, 600] as const;

/** A place of the family's photos without anybody in it. Little more is seen of it than a strip in the middle. */
const place =
  (photo: Omit<Photo, 'distance'>): Dress['wall'] =>
  () =>
    strip({ distance: 'wide', ...photo }, 50, ...WALL);

/**
 * `satisfies` checks each entry against `Dress` and still keeps the exact keys for lookups. The
 * colours of `paper` run from light to dark, and `lacquer` has the lighter one first. Keep to nine
 * treats when editing, as all six lists have that many.
 */
export const dresses = {
  /** 春节 */
  activitySpring: {
    lacquer: ['#EF6C5E', '#CE4340'],
    paper: ['#FF9C86', '#EF6A5C', '#D0504A'],
    hangs: 'red-paper-lantern',
    onCat: 'tangerine',
    treats: [
      'tangerine',
      'dumpling',
      'candy',
      'teapot',
      'steaming-bowl',
      'moon-cake',
      'peach',
      'dumpling',
      'tangerine',
    ],
    // The only wall without a photo scene: the lantern pattern is drawn straight onto the full
    // size, so `strip` has no part in it.
    wall: () => drawing(...WALL, lanternWall()),
    sky: '#3F3568',
  },
  /** 踏青 */
  activityOuting: {
    lacquer: ['#6DB567', '#3F8C57'],
    paper: ['#BDE69C', '#82CB7A', '#5CA864'],
    hangs: 'kite',
    onCat: 'butterfly',
    treats: [
      'basket',
      'strawberry',
      'rice-ball',
      'tulip',
      'sandwich',
      'watermelon',
      'dango',
      'four-leaf-clover',
      'basket',
    ],
    wall: place({
      place: 'park',
      at: [0, -330],
      scene: [thing('kite', -190, -276, 110, -8), thing('butterfly', -50, -272, 54), thing('kite', 84, -300, 88, 10)],
    }),
    sky: '#8CCBF4',
  },
  /** 五一 */
  activityLabour: {
    lacquer: ['#5DA5E4', '#3877C0'],
    paper: ['#AEDAFA', '#74B4EE', '#4E90D2'],
    hangs: 'broom',
    onCat: 'nut-and-bolt',
    treats: ['bucket', 'tomato', 'paintbrush', 'soap', 'toolbox', 'cooking', 'sponge', 'screwdriver', 'bucket'],
    wall: place({ place: 'shopFront', at: [0, -380], scene: [] }),
    sky: '#8CCBF4',
  },
  /** 端午 */
  activityDragonBoat: {
    lacquer: ['#45AD92', '#257A6C'],
    paper: ['#A2E2C6', '#5DBF9E', '#3F9D82'],
    hangs: 'rice-dumpling',
    onCat: 'rice-dumpling',
    treats: ['rice-dumpling', 'egg', 'long-drum', 'teapot', 'rice-dumpling', 'lotus', 'duck', 'rice-dumpling', 'egg'],
    wall: place({ place: 'riverbank', at: [0, -360], scene: [] }),
    sky: '#8CCBF4',
  },
  /** 国庆 */
  activityJourney: {
    lacquer: ['#EE914C', '#CB5D34'],
    paper: ['#FFCB8E', '#F49C58', '#D5753F'],
    hangs: 'red-paper-lantern',
    onCat: 'fallen-leaf',
    treats: [
      'luggage',
      'moon-cake',
      'closed-umbrella',
      'spiral-shell',
      'tangerine',
      'camera',
      'chestnut',
      'bento-box',
      'luggage',
    ],
    wall: place({ place: 'village', light: 'evening', at: [0, -370], scene: [] }),
    sky: '#F7B07A',
  },
  /** 双旦 */
  activityNewYear: {
    lacquer: ['#6C72C8', '#434691'],
    paper: ['#B4BAF2', '#838BD8', '#6168BA'],
    hangs: 'bell',
    onCat: 'socks',
    treats: [
      'wrapped-gift',
      'hot-beverage',
      'socks',
      'cookie',
      'christmas-tree',
      'tangerine',
      'snowman-without-snow',
      'candy',
      'wrapped-gift',
    ],
    wall: place({ place: 'snowyYard', light: 'night', at: [0, -330], scene: [], air: 'snow' }),
    sky: '#1D2260',
  },
} satisfies Record<string, Dress>;
