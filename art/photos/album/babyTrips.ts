/*
 * Describes photographs of trips with a baby as plain data: each entry names a place and a framing
 * and lists in scene the figures and things to be drawn. The small functions above the list build
 * shapes that the scenes need, such as blown hair, fireflies, a wave and a skull. Positions are
 * numbers written into each scene, with negative y upwards, and nothing ties them together: the
 * forearms that hold the boy are separate shapes, so moving him or the person beside him means
 * moving them too. The satisfies check holds each entry to Photo and still keeps the exact names
 * as keys.
 */
import { icon } from '#art/kit/icon';
import { blur, soft, softLine } from '#art/kit/light';
import { circle, down, ellipse, path, place, radial, rect, type Svg } from '#art/kit/svg';
import { costumes } from '../costumes';
import { solid, thing } from '../layers';
import type { Photo } from '../Photo';
import { arms, boy, person } from '../people';
import { table } from '../props';
import { forearm, sock } from '../smallThings';
import { busSeat } from '../wheels';

/**
 * Draws the left half first and the right half second, and joins the two strings, so where the
 * halves meet the right one lies on top. The callback gets only the sign and has to work out its
 * own positions: the pegs on the washing line use 70 + side * 112 - 7, which puts their left edges
 * at -49 and 175, evenly around x = 70 and not around 0. Father's sleeves at the beach use side *
 * 62 and so mirror around 0. A shape that forgets the sign is drawn twice in the same spot.
 */
const both = (draw: (side: -1 | 1) => Svg) => draw(-1) + draw(1);

/** Hair that the wind combs to the right, around the middle of a head. */
const blown = (colour: string) =>
  path(
    'M-58 -26 C-60 -84 -10 -104 40 -100 Q92 -98 124 -122 Q116 -88 82 -78 Q118 -76 146 -90 Q132 -56 88 -52 Q112 -48 130 -54 Q108 -24 62 -28 Q30 -60 -58 -26Z',
    { fill: colour, filter: soft(6) },
  );

/** A point of light that lives. */
const firefly = (x: number, y: number, r: number) =>
  circle(x, y, r * 5, {
    fill: radial(
      [
        ['#FDFFD0', 0, 1],
        ['#F6FF9E', 0.3, 0.7],
        ['#F6FF9E', 1, 0],
      ],
      0.5,
      0.5,
      0.5,
    ),
  }) + circle(x, y, r, '#FDFFE0');

/** A wave that comes to have a look, with its foam. */
const wave = (x: number, y: number, half: number) =>
  solid(x - half, y - 90, half * 2, 300, [
    path(
      `M${x - half} ${y - 30} Q${x - half * 0.5} ${y - 76} ${x} ${y - 40} T${x + half} ${y - 44} V${y + 200} H${x - half}Z`,
      {
        fill: down('#8FE0E4', '#5FB9DA'),
        opacity: 0.92,
      },
    ),
    path(`M${x - half} ${y - 30} Q${x - half * 0.5} ${y - 76} ${x} ${y - 40} T${x + half} ${y - 44}`, {
      stroke: '#FFFFFF',
      strokeWidth: 22,
      filter: softLine(4),
    }),
  ]);

/** The head of a dinosaur as it is left in museums, turned to the left. */
const dinosaurSkull = (x: number, y: number, scale: number) => {
  // Shared by the three pieces of bone, the hinge at the back, the skull and the lower jaw, so
  // that they read as one material; the teeth have a paler fill and a smaller soft value of their
  // own. The paths that use it are written in the skull's own units around 0, 0 and are scaled
  // only by the place call below. The snout reaches to about -171 there, which in the museum, at x
  // = 112 and scale 0.8, comes to about -25, to the right of father and the boy.
  const bone = { fill: '#F6E8CB', filter: soft(9) };
  // A row of triangles in one path. Each tooth is 24 wide and the next begins 27 further on, which
  // leaves a gap of 3. A positive length points down and a negative one up: the upper row of 8
  // runs from x = -142 to 71 with its first tip at -46 + 34 = -12, the lower row of 7 from -130 to
  // 56 with its first tip at 30 - 30 = 0. The base rises by 0.6 per tooth because the lower edge
  // of the skull climbs by about as much, so the roots stay hidden under the bone along the whole
  // row.
  const teeth = (from: number, count: number, top: number, length: number) =>
    Array.from({ length: count }, (_, i) => `M${from + i * 27} ${top - i * 0.6} l12 ${length} l12 ${-length}Z`).join(
      ' ',
    );
  // The box is given in the units of the scene, while the shapes inside are scaled by place, so
  // its four numbers have to be multiplied by scale here. In the museum, 112, -226 and 0.8 give a
  // box from x = -72 to 296 and from y = -418 to -146. A shape drawn beyond -230 to 230 or -240 to
  // 100 in the skull's own units would leave it. The order inside matters too: the teeth come
  // before the skull and the lower jaw, which cover their roots, and the dark hollows come last,
  // on top of the bone.
  return solid(x - 230 * scale, y - 240 * scale, 460 * scale, 340 * scale, [
    place(
      x,
      y,
      [
        path('M130 -40 Q176 -20 150 60 L110 50Z', bone),
        path(teeth(-142, 8, -46, 34), { fill: '#FFFDF4', filter: soft(3) }),
        path(teeth(-130, 7, 30, -30), { fill: '#FFFDF4', filter: soft(3) }),
        path(
          'M160 -190 C90 -220 -20 -190 -140 -130 C-180 -108 -180 -56 -146 -44 L110 -50 C190 -60 210 -160 160 -190Z',
          bone,
        ),
        path('M-140 24 C-40 34 60 24 128 4 C160 40 140 76 96 82 C20 92 -90 86 -140 64 C-160 54 -158 28 -140 24Z', bone),
        ellipse(66, -128, 32, 28, { fill: '#6A5468', filter: blur(1) }),
        ellipse(-118, -96, 13, 9, { fill: '#6A5468', filter: blur(1) }),
        ellipse(-10, -110, 26, 15, { fill: '#8A7478', filter: blur(1) }),
      ],
      { scale },
    ),
  ]);
};

/** 婴儿, a little further away */
export const babyTrips = {
  /** The first haircut. Four hairs, and each of them was asked. */
  fourHairs: {
    place: 'planeTree',
    light: 'morning',
    distance: 'half',
    upright: true,
    zoom: 0.94,
    at: [6, -250],
    scene: [
      person('grandmother', -124, -50, arms([9, 1], [40, 0.7], { head: 6 }), 'moved', { looks: [0.8, 0.3] }),
      person('shopkeeper', 116, -40, arms([112, 0.52], [14, 0.9], { head: -8 }), 'wonder', { looks: [-0.9, 0.5] }),
      table(0, -84, 250, '#D9935A'),
      boy(10004, -10, -88, 'open', 'laugh', { floats: true, bareHeaded: true, looks: [0.2, -0.9], scale: 0.94 }),
      solid(-130, -200, 250, 150, [
        path('M-42 -176 Q-10 -160 22 -176 C58 -150 84 -104 92 -74 Q-10 -50 -112 -74 C-104 -104 -78 -150 -42 -176Z', {
          fill: '#FFFDF8',
          filter: soft(8),
        }),
        path('M-70 -132 Q-10 -112 50 -132 M-90 -100 Q-10 -78 70 -100', { stroke: '#BFE0F2', strokeWidth: 7 }),
      ]),
      solid(0, -370, 130, 130, [icon('scissors', 26, -300, 76, { rotate: 24 })]),
    ],
  },

  /** Where is father? Nobody knows, except for his feet. */
  behindTheSheet: {
    place: 'planeYard',
    pan: 90,
    light: 'morning',
    distance: 'whole',
    zoom: 0.98,
    at: [0, -214],
    scene: [
      person('father', 66, -40, 'lift', 'joy', { scale: 0.94 }),
      solid(-360, -460, 720, 440, [
        path('M-360 -404 Q0 -372 360 -410', { stroke: '#A9714E', strokeWidth: 6 }),
        path(
          'M-56 -392 Q70 -380 196 -394 C190 -300 206 -200 192 -112 Q130 -94 66 -108 T-60 -104 C-48 -200 -64 -300 -56 -392Z',
          {
            fill: down('#FFFFFF', '#EAF3FF'),
            filter: soft(9),
          },
        ),
        path(
          'M-10 -380 C-4 -280 -18 -200 -8 -120 M66 -378 C74 -280 60 -200 68 -122 M136 -382 C142 -280 128 -200 138 -116',
          {
            stroke: '#BFD3EE',
            strokeWidth: 7,
            opacity: 0.6,
          },
        ),
        both((side) => rect(70 + side * 112 - 7, -410, 14, 36, 5, { fill: '#F7666F', filter: soft(3) })),
        ...['#FFC24D', '#5FB3FA', '#F7866F'].map((colour, i) =>
          place(-286 + i * 70, -366 + i * 5, sock(colour, i % 2 ? 8 : -8), { scale: 1.1 }),
        ),
      ]),
      boy(10001, -148, 50, arms([60, 1], [108, 1]), 'laugh', { looks: [0.9, -0.2], scale: 1.16 }),
    ],
  },

  /** Only one of them cried. It was father. */
  bravestInTheHall: {
    place: 'hospital',
    light: 'morning',
    distance: 'half',
    zoom: 0.9,
    at: [0, -262],
    scene: [
      person('father', 118, 0, arms([9, 1], [-158, 0.62], { head: -8, lean: -3 }), 'exhausted', { marks: ['tears'] }),
      person('mother', -104, 0, arms([8, 0.92], [-20, 0.62], { head: 5 }), 'smiling', { looks: [0.9, -0.1] }),
      boy(10003, -84, -124, arms([34, 1], [104, 1]), 'happy', {
        looks: [0.9, -0.5],
        bareHeaded: true,
        floats: true,
        scale: 0.92,
      }),
      solid(-220, -320, 270, 230, [
        forearm('M-160 -158 Q-158 -128 -112 -132', [-102, -133], '#FF9FB4'),
        icon('adhesive-bandage', -34, -208, 46, { rotate: 30 }),
      ]),
    ],
  },

  /** One has sixty teeth, one has one. Guess who is proud. */
  sixtyToOne: {
    place: 'museum',
    pan: 420,
    light: 'morning',
    distance: 'half',
    zoom: 0.9,
    at: [0, -244],
    scene: [
      dinosaurSkull(112, -226, 0.8),
      person('father', -158, -10, arms([8, 0.92], [-20, 0.62], { head: 4 }), 'wonder', { looks: [0.9, -0.4] }),
      boy(10009, -130, -126, arms([104, 1], [104, 1]), 'laugh', {
        looks: [1, -0.2],
        bareHeaded: true,
        floats: true,
        scale: 0.92,
        onHead: rect(2, 31, 11, 11, 3, '#FFFFFF'),
      }),
      solid(-280, -330, 270, 230, forearm('M-222 -170 Q-220 -134 -168 -138', [-158, -139], '#FFFDF8')),
    ],
  },

  /** He saw the sea for the first time, and lifted his feet. */
  seaForTheFirstTime: {
    place: 'beach',
    light: 'morning',
    distance: 'half',
    upright: true,
    zoom: 0.86,
    at: [0, -220],
    scene: [
      person('father', 0, -16, arms([-6, 0.7], [-6, 0.7], { head: 4 }), 'joy', {
        floats: true,
        wears: costumes.tShirt,
      }),
      boy(10003, 0, -64, 'open', 'wonder', { bareHeaded: true, floats: true, looks: [0, 0.9], scale: 1.04 }),
      solid(
        -120,
        -310,
        240,
        220,
        both((side) =>
          forearm(`M${side * 62} -286 Q${side * 104} -200 ${side * 52} -130`, [side * 46, -126], '#BFD6F2'),
        ),
      ),
      wave(0, 0, 320),
    ],
  },

  /** The bus was full, and everybody was busy. */
  busOfFaces: {
    place: 'bus',
    distance: 'half',
    zoom: 0.82,
    at: [0, -240],
    scene: [
      person('lady', -112, -40, 'amazed', 'joy', { marks: ['tongue'] }),
      person('headmaster', 104, -44, arms([166, 0.6], [166, 0.6]), 'blowing', { marks: ['blush'] }),
      person('gatekeeper', -226, 20, 'hideEyes', 'laugh'),
      person('friendMei', 226, 20, arms([-158, 0.62], [9, 1], { head: 8 }), 'shocked'),
      busSeat(0, -40),
      boy(10002, 0, -30, 'open', 'laugh', { scale: 1.1, floats: true }),
    ],
  },

  /** The wind ruffled everybody's hair. One of them has none. */
  nothingToRuffle: {
    place: 'mountain',
    light: 'evening',
    distance: 'half',
    zoom: 0.9,
    at: [0, -290],
    tilt: 4,
    scene: [
      person('father', 128, 0, arms([9, 1], [150, 0.9], { head: 6, lean: 2 }), 'thrilled', {
        onHead: blown('#4A3B52'),
      }),
      person('mother', -104, 0, arms([8, 0.92], [-20, 0.62], { head: 6 }), 'joy', { onHead: blown('#8A5A48') }),
      boy(10006, -70, -116, 'open', 'content', { bareHeaded: true, floats: true, scale: 0.94 }),
      solid(-220, -320, 270, 230, forearm('M-160 -158 Q-158 -128 -112 -132', [-102, -133], '#FF9FB4')),
      thing('womans-hat', 12, -412, 96, -24),
    ],
  },

  /** It sat down on his nose. Nobody breathed. */
  lightOnTheNose: {
    place: 'park',
    light: 'night',
    distance: 'half',
    zoom: 1.24,
    at: [0, -206],
    scene: [
      person('father', 128, 60, arms([9, 1], [9, 1], { head: -12 }), 'doubtful', {
        marks: ['blush'],
        looks: [-1, 0.5],
        scale: 0.9,
      }),
      person('mother', -128, 60, arms([9, 1], [9, 1], { head: 12 }), 'doubtful', {
        marks: ['blush'],
        looks: [1, 0.5],
        scale: 0.9,
      }),
      boy(10006, 0, -40, 'open', 'wonder', { bareHeaded: true, floats: true, looks: [0, 0.5] }),
      solid(-160, -420, 320, 400, [
        firefly(0, -172, 7),
        firefly(-96, -318, 4),
        firefly(70, -300, 3),
        firefly(120, -330, 4),
      ]),
    ],
  },
} satisfies Record<string, Photo>;
