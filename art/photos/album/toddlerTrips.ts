/*
 * Composes small scenes from figures, local props and camera numbers, all worked out once while
 * the module loads. Props such as the letter box draw around the point they are given, whereas
 * berryFace takes two half-sizes and multiplies its spots by them: with 72 and 65 the first lands
 * at -21.6, 42.9. The tank is different again, a full sheet from 0, 0 to 500, 400 handed over as
 * front instead of joining the scene. The pose hop is shared by the boy and his shadow, and the
 * train windows are mapped from a list and spread into their scene.
 */
import { icon } from '#art/kit/icon';
import { soft, softLine } from '#art/kit/light';
import { ellipse, group, path, place, radial, rect } from '#art/kit/svg';
import { figure } from '../figures';
import { solid, thing } from '../layers';
import type { Photo } from '../Photo';
import { arms, boy, person } from '../people';
import { silhouette, trainWindow } from '../props';
import { bubble, lostShoe } from '../smallThings';
import { pramBack, pramFront } from '../wheels';

/** A green box for letters, with its mouth at a height for grown-ups. */
const letterBox = (x: number, y: number) =>
  solid(x - 110, y - 330, 220, 350, [
    rect(x - 70, y - 26, 140, 30, 8, { fill: '#2E7A5E', filter: soft(4) }),
    rect(x - 82, y - 290, 164, 276, 26, { fill: '#3FA87C', filter: soft(9) }),
    path(`M${x - 96} ${y - 276} Q${x - 90} ${y - 322} ${x} ${y - 322} Q${x + 90} ${y - 322} ${x + 96} ${y - 276}Z`, {
      fill: '#4FBF90',
      filter: soft(7),
    }),
    rect(x - 56, y - 246, 112, 26, 12, { fill: '#2A5A4A', filter: soft(3) }),
    rect(x - 44, y - 180, 88, 60, 8, { fill: '#FFFDF2', filter: soft(3) }),
    icon('envelope', x, y - 150, 44, { flat: true }),
  ]);

/** A sun hat of straw from which somebody has eaten a good third. */
const bittenHat = (x: number, y: number, rotate: number) =>
  solid(x - 110, y - 100, 220, 180, [
    place(
      x,
      y,
      [
        path('M-88 10 Q-90 -8 -50 -10 H50 Q92 -8 88 12 Q70 22 58 14 Q50 34 34 24 Q22 40 8 26 Q-40 34 -88 10Z', {
          fill: '#F6D08A',
          filter: soft(6),
        }),
        path('M-46 -4 Q-44 -62 0 -62 Q44 -62 46 -4 Q0 8 -46 -4Z', { fill: '#F9DCA2', filter: soft(7) }),
        path('M-46 -12 Q0 2 46 -12', { stroke: '#F7666F', strokeWidth: 12 }),
      ],
      { rotate },
    ),
  ]);

/** What strawberries leave behind: more than stays in the basket. */
const berryFace = (u: number, v: number) =>
  [
    [-0.3, 0.66, 0.14, 0.1],
    [0.32, 0.7, 0.17, 0.1],
    [0.44, 0.54, 0.1, 0.08],
    [-0.04, 0.88, 0.24, 0.09],
    [0.06, 0.33, 0.08, 0.06],
    [-0.66, 0.3, 0.07, 0.06],
    [-0.52, 0.78, 0.07, 0.05],
  ]
    .map(([x, y, rx, ry]) => ellipse(x! * u, y! * v, rx! * u, ry! * v, { fill: '#EE4A5E', opacity: 0.72 }))
    .join('');

/** Water between him and us: the camera is on the side of the fish. */
const tank = () =>
  [
    rect(0, 0, 500, 400, 0, {
      fill: radial(
        [
          ['#BDF4FF', 0, 0.06],
          ['#6FD6F0', 0.5, 0.3],
          ['#1F8FD8', 1, 0.86],
        ],
        0.5,
        0.5,
        0.72,
      ),
    }),
    path('M0 372 Q120 340 250 366 T500 356 V400 H0Z', { fill: '#F3DDA8', filter: soft(6) }),
    path('M36 380 Q10 320 40 270 T30 190 M66 384 Q90 330 62 290', {
      stroke: '#3FA87C',
      strokeWidth: 15,
      filter: softLine(4),
    }),
    path('M470 384 Q496 330 466 290 T474 220', { stroke: '#4FBF90', strokeWidth: 15, filter: softLine(4) }),
    place(84, 116, icon('tropical-fish', 0, 0, 108), { scaleX: -1, scaleY: 1 }),
    icon('fish', 300, 44, 66),
    icon('blowfish', 430, 232, 104),
    place(92, 300, icon('octopus', 0, 0, 104), { scaleX: -1, scaleY: 1 }),
    bubble(176, 84, 11) + bubble(190, 52, 8) + bubble(330, 60, 9) + bubble(318, 30, 6) + bubble(184, 244, 8),
  ].join('');

/**
 * Used twice in longShadow, once for the boy and once for the figure turned into his shadow, so
 * that every limb matches. A pose changed for only one of them would break the joke. Both stand at
 * 0, -74 and share the width 1.08, but the shadow has scaleY -1.24, which flips it downwards and
 * stretches it: a point 100 above the feet lands 124 below them, at y = 50. The solid box around
 * the shadow ends at y = 350, so it has room for a figure of about 342 units before the stretch.
 */
const hop = arms([144, 0.96], [96, 1], {
  legs: [
    [0, 1],
    [52, 0.9],
  ],
  lean: -5,
  head: 6,
});

/** 幼儿, a little further away */
export const toddlerTrips = {
  /** A biscuit for grandmother. No envelope: it would only have got in the way. */
  biscuitByPost: {
    place: 'treeRoad',
    light: 'morning',
    distance: 'whole',
    upright: true,
    zoom: 1.08,
    at: [10, -196],
    scene: [
      person('mother', -126, -30, arms([9, 1], [-28, 0.6], { head: 6 }), 'joy', { looks: [0.9, -0.1] }),
      letterBox(128, 20),
      boy(
        20003,
        26,
        44,
        arms([9, 1], [160, 1], {
          legs: [
            [2, 1],
            [10, 0.84],
          ],
          lean: 4,
        }),
        'wonder',
        { looks: [0.6, -0.9], bareHeaded: true, right: icon('cookie', 8, -18, 58) },
      ),
    ],
  },

  /** Today he pushes. Father says the road is uneven. */
  fatherInThePram: {
    place: 'park',
    pan: 60,
    distance: 'whole',
    zoom: 1.04,
    at: [6, -180],
    scene: [
      pramBack(60, 40, '#5FB3FA', false, 1.5),
      pramFront(60, 40, '#5FB3FA', 'star', 1.5),
      person('father', 66, -92, arms([60, 0.8], [150, 0.9], { sits: 'floor', head: 8 }), 'shocked', {
        floats: true,
        scale: 0.86,
      }),
      boy(20002, -206, 46, arms([40, 0.8], [98, 0.8], { lean: 8 }), 'straining', { scale: 1.1 }),
    ],
  },

  /** It did everything he did. At the door he let it go in first. */
  longShadow: {
    place: 'yardGate',
    light: 'evening',
    distance: 'whole',
    upright: true,
    zoom: 0.94,
    at: [0, -96],
    scene: [
      solid(-300, -110, 600, 460, [
        group(place(0, -74, figure({ who: 'boy', outfit: 20001, pose: hop }), { scaleX: 1.08, scaleY: -1.24 }), {
          filter: silhouette('#3A1E4E', 0.55),
        }),
      ]),
      boy(20001, 0, -74, hop, 'laugh', { looks: [0, 0.9], floats: true, scale: 1.08 }),
    ],
  },

  /** So that it grows faster, he tied a balloon to it. */
  balloonForASprout: {
    place: 'vegetableBed',
    light: 'morning',
    distance: 'half',
    upright: true,
    zoom: 0.84,
    at: [0, -200],
    scene: [
      person('gardener', 138, -30, arms([-12, 0.66], [-12, 0.66], { sits: 'heels', head: -6 }), 'smiling', {
        floats: true,
        looks: [-0.8, -0.3],
      }),
      boy(20008, -104, 10, arms([-12, 0.66], [60, 0.9], { sits: 'heels', head: 4 }), 'wonder', {
        floats: true,
        looks: [0.8, -0.8],
      }),
      solid(-80, -440, 200, 500, [
        path('M14 -268 Q-8 -160 14 -30', { stroke: '#FFFDF8', strokeWidth: 5 }),
        path('M14 -282 l-12 18 h24Z', { fill: '#E2434F', filter: soft(3) }),
        path('M14 -282 C-44 -300 -64 -350 -58 -384 C-50 -430 78 -430 86 -384 C92 -350 72 -300 14 -282Z', {
          fill: '#F7666F',
          filter: soft(12),
        }),
        icon('seedling', 12, -6, 104),
      ]),
    ],
  },

  /** He said goodbye to every carriage. All of them answered. */
  everyCarriage: {
    place: 'station',
    light: 'evening',
    distance: 'whole',
    zoom: 0.9,
    at: [0, -190],
    scene: [
      solid(-420, -460, 840, 340, rect(-460, -440, 920, 300, 30, { fill: '#FFFDF8', filter: soft(8) })),
      // Nobody he knows is on the train.
      ...(
        [
          { who: 'otherMother' },
          { who: 'otherFather' },
          { who: 'otherMother', wears: { hat: 'straw', colours: ['#FFB765', '#E98A3E', '#FFFDF8'] } },
        ] as const
      ).map((traveller, i) => {
        // Spaces the windows evenly: -226, -42 and 142 for the three travellers. The step of 184
        // is the window's width of 124 plus 60 of carriage wall, so a wider window needs a larger
        // step to keep that wall. The boy waves at x = -40, almost exactly at the middle window,
        // and his mother stands at 282, to the right of the last one. A fourth traveller would
        // come to 326 and appear behind her, so the start would have to move to the left too.
        const x = -226 + i * 184;
        // The traveller is drawn in the coordinates of the scene, not of the window, so both have
        // to be built from the same x; moving one alone would push the face out of its frame. The
        // figure stands at y = -14, lower than the window, so that it is the upper part which
        // shows. Pose and mood come after the spread and would win over any that a traveller
        // brought along. The first and third are the same otherMother, told apart only by the
        // third one's wears. The outer spread puts the windows into the scene as separate entries.
        return trainWindow(x, -190, 124, 170, [
          place(x - 8, -14, figure({ ...traveller, pose: 'wave', mood: 'joy' }), { scale: 0.68 }),
        ]);
      }),
      person('mother', 282, 40, arms([9, 1], [9, 1]), 'happy', { away: true }),
      boy(20002, -40, 66, arms([20, 1], [118, 1]), 'happy', { away: true, scale: 1.04 }),
    ],
  },

  /** The goat liked the hat. Perhaps it likes shoes as well. */
  goatWithTaste: {
    place: 'village',
    pan: 60,
    distance: 'whole',
    zoom: 1,
    at: [0, -186],
    scene: [
      person('uncle', -220, -50, 'amazed', 'shocked', { scale: 0.86, looks: [0.9, 0.3] }),
      boy(20006, -96, 40, arms([9, 1], [92, 0.98], { lean: 3 }), 'happy', {
        looks: [0.9, 0],
        bareHeaded: true,
        right: lostShoe('#F7666F', -10, 0.8),
      }),
      thing('goat', 170, 50, 270),
      bittenHat(76, -40, 60),
    ],
  },

  /** The tickets were for him. But it was the fish who looked. */
  lookedAtByFish: {
    place: 'emptyRoom',
    pan: 260,
    light: 'noon',
    distance: 'half',
    zoom: 0.96,
    at: [0, -170],
    scene: [
      person('father', 150, -20, arms([9, 1], [-12, 0.66], { sits: 'heels', head: -5 }), 'joy', {
        floats: true,
        looks: [-0.9, 0],
      }),
      boy(20005, -20, 30, arms([112, 0.9], [112, 0.9]), 'shocked', { bareHeaded: true, scale: 1.14 }),
    ],
    front: tank(),
  },

  /** Three in the basket. The others were picked as well. */
  threeInTheBasket: {
    place: 'vegetableBed',
    pan: 160,
    light: 'morning',
    distance: 'half',
    zoom: 0.94,
    at: [0, -140],
    scene: [
      person('mother', 126, -20, arms([-20, 0.66], [-12, 0.66], { sits: 'heels', head: -6 }), 'wonder', {
        floats: true,
        looks: [-0.8, 0.2],
      }),
      boy(20003, -70, 26, arms([-16, 0.72], [-16, 0.72]), 'joy', { bareHeaded: true, onHead: berryFace(72, 65) }),
      thing('strawberry', -98, -6, 44, -20),
      thing('strawberry', -66, -12, 48, 10),
      thing('strawberry', -36, -4, 42, 30),
      thing('basket', -70, 66, 130),
      ...[-220, -170, 40, 100, 190].map((x, i) => thing('strawberry', x, 40 + (i % 2) * 14, 40, i * 40)),
    ],
  },
} satisfies Record<string, Photo>;
