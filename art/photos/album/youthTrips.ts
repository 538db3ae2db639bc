/*
 * Composes scenes of an older boy from figures, imported furniture and a few local props, all
 * drawn while the module loads. Much depends on the order within a scene: people come before the
 * table they stand behind, and what rests on the table comes after it. Things that hold somebody
 * are split in two, holeBehind with holeBefore and vanCabin with vanFront, and each pair must get
 * the same point with the people listed between. Figures can also be nested, as when the sleeping
 * father is handed to the boy as piggyback instead of being an entry of his own.
 */
import { icon } from '#art/kit/icon';
import { soft, softLine } from '#art/kit/light';
import { circle, down, ellipse, path, place, rect } from '#art/kit/svg';
import { cat } from '../cats';
import { costumes } from '../costumes';
import { solid, thing } from '../layers';
import type { Photo } from '../Photo';
import { arms, boy, person } from '../people';
import { held, table, umbrella } from '../props';
import { leek, lostShoe } from '../smallThings';
import { vanCabin, vanFront } from '../wheels';
import { holeBefore, holeBehind, scales } from '../yardProps';

/** A picture book in which somebody once left his first tooth. */
const bittenBook = (x: number, y: number) =>
  solid(x - 130, y - 100, 260, 190, [
    path(`M${x} ${y - 66} Q${x - 60} ${y - 90} ${x - 116} ${y - 72} V${y + 52} Q${x - 60} ${y + 34} ${x} ${y + 58}Z`, {
      fill: '#FFFDF4',
      filter: soft(6),
    }),
    path(
      `M${x} ${y - 66} Q${x + 40} ${y - 84} ${x + 72} ${y - 80} q-6 16 8 22 q-4 18 14 20 q0 14 22 12 V${y + 52} Q${x + 60} ${y + 34} ${x} ${y + 58}Z`,
      { fill: '#FFFDF4', filter: soft(6) },
    ),
    icon('duck', x - 60, y - 14, 72, { flat: true }),
    icon('hatching-chick', x + 48, y + 6, 56, { flat: true }),
  ]);

/** Somebody who earns his money under a sheet. */
const ghost = (x: number, y: number) =>
  solid(x - 150, y - 340, 300, 360, [
    path(
      `M${x - 76} ${y - 10} C${x - 90} ${y - 120} ${x - 90} ${y - 310} ${x} ${y - 316} C${x + 90} ${y - 310} ${x + 90} ${y - 120} ${x + 78} ${y - 10} Q${x + 50} ${y - 34} ${x + 26} ${y - 10} Q${x} ${y - 34} ${x - 26} ${y - 10} Q${x - 50} ${y - 34} ${x - 76} ${y - 10}Z`,
      { fill: down('#FFFFFF', '#D9DCF6'), filter: soft(11) },
    ),
    path(`M${x + 66} ${y - 176} Q${x + 100} ${y - 160} ${x + 116} ${y - 136}`, {
      stroke: '#F1F1FC',
      strokeWidth: 40,
      filter: softLine(6),
    }),
    ellipse(x - 26, y - 234, 12, 16, '#4A3A5E') + ellipse(x + 26, y - 234, 12, 16, '#4A3A5E'),
    circle(x - 22, y - 240, 4, '#FFFFFF') + circle(x + 30, y - 240, 4, '#FFFFFF'),
    path(`M${x - 14} ${y - 196} q14 -14 28 0`, { stroke: '#4A3A5E', strokeWidth: 6 }),
    path(`M${x + 44} ${y - 214} q10 18 0 22 q-10 -4 0 -22Z`, { fill: '#9CD6F6', filter: soft(2) }),
  ]);

/** A bowl that wanted to become something else. */
const crookedBowl = (x: number, y: number) =>
  solid(x - 160, y - 110, 320, 130, [
    path(
      `M${x - 124} ${y - 84} Q${x - 10} ${y - 50} ${x + 128} ${y - 96} C${x + 122} ${y - 30} ${x + 76} ${y + 6} ${x + 10} ${y + 6} C${x - 70} ${y + 6} ${x - 120} ${y - 24} ${x - 124} ${y - 84}Z`,
      { fill: '#7FB8C9', filter: soft(11) },
    ),
    path(`M${x - 108} ${y - 46} Q${x - 6} ${y - 12} ${x + 114} ${y - 56}`, {
      stroke: '#FFFDF4',
      strokeWidth: 9,
      dash: '2 22',
    }),
  ]);

/**
 * Colours for the books, picked by pile with (i + count) % spines.length. Adding the count makes
 * piles of different height start at different colours: 3 books take indexes 3, 4, 5, and 4 books
 * take 4, 5, 0, 1. In the library the piles of 6 and 5 begin at 0 and 5, so books at the same
 * level differ. Piles of equal count look alike, and so do counts that are six apart. The list may
 * grow or shrink, but it must not become empty, since a remainder by 0 is NaN and finds no colour.
 */
const spines = ['#F7866F', '#5FB3FA', '#FFC24D', '#3FA87C', '#9170F2', '#E8809A'];

/** Books on books, so many from the table up. */
const pile = (x: number, y: number, count: number, width = 132) =>
  solid(x - width, y - count * 27 - 20, width * 2, count * 27 + 40, [
    ...Array.from({ length: count }, (_, i) => {
      // Pushes each book a little sideways, without chance, so the picture comes out the same
      // every time. As 37 leaves 2 when divided by 5, the remainders run 0, 2, 4, 1, 3 and the
      // shifts -10, 0, 10, -5, 5; the sixth book is back at -10. No book sits exactly above its
      // neighbour. A factor divisible by 5 would give -10 every time and a straight pile. The
      // shift stays within 10 either way, so a book 132 wide reaches at most 76 from x, well
      // inside the 132 that the box allows.
      const shift = ((i * 37) % 5) * 5 - 10;
      // Book and label are joined into one entry, the label second so that it is painted over the
      // spine. Both add shift, or the label would slide about on its book. Books are 26 high at
      // steps of 27, which leaves a line of 1 between them. In pile(150, -46, 3) the lowest starts
      // at -73 and the top one at -127. The label begins 7 down and is 12 high, leaving 7 below,
      // so it sits in the middle. The box adds 20 above the top book and 20 below y. A count of 0
      // draws no books.
      return (
        rect(x - width / 2 + shift, y - (i + 1) * 27, width, 26, 6, {
          fill: spines[(i + count) % spines.length],
          filter: soft(5),
        }) + rect(x - width / 2 + shift + 14, y - (i + 1) * 27 + 7, 18, 12, 3, '#FFF3DF')
      );
    }),
  ]);

/**
 * A ring seen at a slant, hence 66 wide and only 26 high from its middle, which is 10 above y.
 * Half of the stroke of 15 falls outside, so the ring really reaches 73.5 sideways and 33.5 up and
 * down. That leaves 16.5 free in the box at the sides and the top, but just 6.5 at the bottom. The
 * box is not derived from the radii, so a bigger ring needs new numbers there too. In the van it
 * gets x = -120, the same as the boy who drives, and is listed after him and before vanFront.
 */
const wheel = (x: number, y: number) =>
  solid(
    x - 90,
    y - 60,
    180,
    90,
    ellipse(x, y - 10, 66, 26, { stroke: '#4A4058', strokeWidth: 15, filter: softLine(4) }),
  );

/** 初中, 高中 and 大学: days out with nothing in hand */
export const youthTrips = {
  /** He was passing by. His school is at the other end of the town. */
  passingBy: {
    place: 'rainyStreet',
    light: 'dusk',
    distance: 'whole',
    upright: true,
    zoom: 0.98,
    at: [0, -236],
    scene: [
      person('mother', 70, 10, arms([9, 1], [-28, 0.6], { head: -4 }), 'moved', { looks: [-0.8, 0] }),
      boy(60001, -74, 20, arms([9, 1], [126, 0.72], { head: 4 }), 'calm', {
        looks: [-0.6, 0.2],
        right: place(0, -6, umbrella('#F7A34D', 150), { rotate: 12 }),
      }),
    ],
    air: 'rain',
  },

  /** He found a good old book. Somebody had tried it before. */
  ownToothMark: {
    place: 'shopFront',
    light: 'evening',
    distance: 'half',
    zoom: 0.86,
    at: [0, -226],
    scene: [
      person('grandpa', 126, -10, arms([-28, 0.6], [9, 1], { head: -6 }), 'wonder', { looks: [-0.8, 0.7] }),
      boy(60002, -90, 10, arms([-20, 0.7], [-20, 0.7], { head: 5 }), 'doubtful', { looks: [0.2, 0.9] }),
      bittenBook(-90, -118),
      table(0, -40, 560, '#D9935A', '#8FD0BE'),
      pile(150, -46, 3),
      pile(-230, -46, 4),
    ],
  },

  /** The ghost had cold hands. Somebody had to hold them. */
  holdsTheGhostsHand: {
    place: 'amusementPark',
    light: 'night',
    distance: 'whole',
    zoom: 0.98,
    at: [0, -190],
    scene: [
      ghost(-176, 30),
      boy(60003, 170, 20, arms([62, 0.9], [9, 1], { head: 4 }), 'resigned'),
      person('dayong', 6, 20, arms([52, 0.94], [62, 0.9]), 'joy', { stage: 6, looks: [-0.8, -0.1] }),
    ],
  },

  /** He made a bowl. It is the cat's now. */
  bowlForTheCat: {
    place: 'kitchen',
    light: 'morning',
    distance: 'half',
    zoom: 0.9,
    at: [0, -226],
    scene: [
      person('mother', 168, -20, arms([9, 1], [-28, 0.6], { head: -5 }), 'joy', { looks: [-0.8, 0.5] }),
      boy(60006, -150, -10, 'fold', 'doubtful', { marks: ['flour'], looks: [0.8, 0.5] }),
      table(0, -96, 620, '#E7A566'),
      cat(12, -130, { does: 'loaf', eyes: 'shut', scale: 1.24 }),
      crookedBowl(0, -92),
    ],
  },

  /** One of them had a needle in his arm. The other one needed help. */
  handOverFathersEyes: {
    place: 'hospital',
    light: 'noon',
    distance: 'half',
    zoom: 0.84,
    at: [0, -262],
    scene: [
      person('father', 88, 0, arms([-20, 0.6], [-20, 0.6], { head: -4 }), 'freezing'),
      boy(70002, -88, 10, arms([60, 0.94], [138, 1], { head: -4, lean: 5 }), 'smiling', { looks: [0.8, 0] }),
      solid(30, -420, 130, 110, [
        ellipse(64, -366, 22, 20, { fill: '#FFDCC0', filter: soft(5) }),
        ...[0, 1, 2, 3].map((finger) =>
          rect(62, -388 + finger * 11, [58, 68, 66, 54][finger]!, 12, 6, { fill: '#FFDCC0', filter: soft(3) }),
        ),
      ]),
      solid(-240, -280, 110, 100, icon('adhesive-bandage', -162, -242, 46, { rotate: 14 })),
    ],
  },

  /** Behind this wall somebody is learning. He is learning to sleep. */
  wallOfBooks: {
    place: 'library',
    light: 'lamp',
    distance: 'half',
    zoom: 0.92,
    at: [0, -190],
    scene: [
      boy(70001, 148, -10, arms([76, 0.8], [9, 1], { head: -5 }), 'smiling', {
        left: icon('closed-book', -8, -14, 74),
      }),
      person('shiliu', -160, -10, arms([9, 1], [70, 0.8], { head: 5 }), 'wonder', {
        stage: 7,
        looks: [0.9, 0.5],
        right: icon('closed-book', 8, -14, 74),
      }),
      table(0, -90, 620, '#B9784E'),
      person('ale', 0, -92, 'leanOnDesk', 'sleep', { stage: 7, floats: true }),
      pile(-118, -84, 6),
      pile(118, -84, 5),
      pile(0, -40, 2, 150),
    ],
  },

  /** Sixteen years ago it was she who went backwards. */
  backwardsOnIce: {
    place: 'iceRink',
    light: 'morning',
    distance: 'whole',
    zoom: 1,
    at: [0, -206],
    scene: [
      person(
        'mother',
        92,
        10,
        arms([72, 0.94], [96, 0.9], {
          legs: [
            [22, 0.96],
            [26, 0.92],
          ],
          lean: -8,
          head: 6,
        }),
        'thrilled',
        {
          looks: [-0.9, 0.2],
          wears: costumes.pinkCoat,
        },
      ),
      boy(
        70003,
        -100,
        20,
        arms([24, 1], [66, 0.98], {
          legs: [
            [6, 1],
            [16, 0.96],
          ],
          lean: 4,
        }),
        'smiling',
        { looks: [0.9, 0] },
      ),
    ],
    air: 'snow',
  },

  /** They went on digging where they had stopped. Somebody had forgotten a shovel. */
  sameHole: {
    place: 'beach',
    light: 'evening',
    distance: 'whole',
    zoom: 0.94,
    at: [0, -130],
    scene: [
      holeBehind(0, 0, 190),
      person('ale', 92, 150, arms([9, 1], [9, 1], { head: -4 }), 'joy', {
        stage: 7,
        floats: true,
        looks: [-0.8, -0.4],
      }),
      boy(70004, -84, 150, arms([9, 1], [152, 0.94], { head: 4 }), 'thrilled', {
        floats: true,
        right: held('sand-shovel', 128, 0, -40),
      }),
      holeBefore(0, 0, 190),
      thing('crab', -262, 60, 76),
    ],
  },

  /** The pedal is on the left. Father braked on the right, all the way. */
  brakedAllTheWay: {
    place: 'treeRoad',
    light: 'morning',
    distance: 'whole',
    zoom: 0.9,
    at: [0, -254],
    scene: [
      vanCabin(0, 0),
      person('uncle', 0, -96, 'stand', 'laugh', { scale: 0.7, floats: true }),
      boy(80001, -120, -60, arms([-26, 0.62], [-26, 0.62]), 'smiling', { scale: 0.84, floats: true }),
      person('father', 126, -60, arms([150, 0.8], [150, 0.8], { head: 6 }), 'shocked', {
        stage: 8,
        scale: 0.84,
        floats: true,
      }),
      solid(-220, -330, 440, 120, [
        path('M-166 -312 Q-130 -270 -84 -236 M80 -312 Q124 -270 168 -236', { stroke: '#5A4560', strokeWidth: 10 }),
      ]),
      wheel(-120, -226),
      vanFront(0, 0),
    ],
  },

  /** Once more, said the shopkeeper. It broke, but the spring onion is free. */
  weighedAgain: {
    place: 'insideTheShop',
    distance: 'whole',
    upright: true,
    zoom: 1.02,
    at: [24, -336],
    scene: [
      person('shopkeeper', 150, -40, arms([9, 1], [9, 1], { head: -5 }), 'laugh', { looks: [-0.8, -0.4] }),
      table(0, -130, 640, '#E7A566'),
      scales(-70, -130),
      boy(80001, -70, -236, arms([20, 0.8], [128, 0.9], { sits: 'floor', head: -4 }), 'laugh', {
        floats: true,
        scale: 0.9,
        right: leek(210, 4),
      }),
    ],
  },

  /** Father can tie one knot. It is the one for shoes. */
  theOnlyKnot: {
    place: 'doorway',
    light: 'morning',
    distance: 'half',
    upright: true,
    zoom: 0.9,
    at: [0, -262],
    scene: [
      person('father', 96, 0, arms([104, 0.72], [9, 1], { head: -5 }), 'moved', { stage: 8, looks: [-0.8, 0.4] }),
      boy(80003, -84, 4, 'stand', 'resigned', { wears: costumes.bestSuit }),
      solid(-160, -330, 150, 150, [
        path('M-90 -268 L-112 -188 M-78 -268 L-58 -184', { stroke: '#E2333F', strokeWidth: 13, filter: softLine(4) }),
        path('M-84 -270 C-120 -312 -150 -286 -140 -262 C-132 -244 -104 -250 -84 -270Z', {
          stroke: '#F0434F',
          strokeWidth: 14,
          filter: softLine(5),
        }),
        path('M-84 -270 C-48 -312 -18 -286 -28 -262 C-36 -244 -64 -250 -84 -270Z', {
          stroke: '#F0434F',
          strokeWidth: 14,
          filter: softLine(5),
        }),
        rect(-98, -282, 28, 24, 9, { fill: '#F7666F', filter: soft(4) }),
        circle(-32, -262, 14, { fill: '#FFDABD', filter: soft(3.4) }),
      ]),
    ],
  },

  /** He brought home a father, and one shoe. The other one has stayed out. */
  oneShoeMore: {
    place: 'wayToSchool',
    light: 'dusk',
    distance: 'whole',
    upright: true,
    zoom: 0.92,
    at: [24, -256],
    scene: [
      boy(80001, 0, 0, arms([10, 0.74], [10, 0.74], { head: -6 }), 'smiling', {
        piggyback: person('father', 0, 0, 'stand', 'sleep', { stage: 8 }),
      }),
      solid(30, -170, 100, 100, ellipse(62, -112, 20, 14, { fill: '#FFFDF8', filter: soft(4) })),
      thing('dog', -158, 56, 150),
      solid(-270, -70, 110, 90, place(-214, -30, lostShoe('#5A3340', -12, 1.1))),
    ],
  },
} satisfies Record<string, Photo>;
