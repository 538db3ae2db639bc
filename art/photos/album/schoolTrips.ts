/*
 * Composes drawn photographs as data: a place, camera numbers and a scene array of figures and
 * props. The drawing happens while the module loads, so the const helpers must stand above the
 * exported record, which calls them at once. Props such as the tree add their ground point into
 * their paths, with negative y upwards; those handed to a figure are drawn around zero and scaled,
 * so bottledSea(104) gets 104 / 130 = 0.8. Where things overlap, the order of the scene array
 * matters, as with boat inside, rowers and hull. The closing satisfies checks entries against
 * Photo yet keeps their exact keys.
 */
import { icon } from '#art/kit/icon';
import { soft, softLine } from '#art/kit/light';
import { circle, down, ellipse, path, place, rect, type Svg } from '#art/kit/svg';
import { duckFacing } from '../animals';
import { cat } from '../cats';
import { costumes } from '../costumes';
import { far, solid, thing } from '../layers';
import type { Photo } from '../Photo';
import { arms, boy, person } from '../people';
import { held, quilt } from '../props';
import { bush, stool } from '../yardProps';

/**
 * Draws a mirrored pair by calling draw with -1, then with 1, and joining the two results with a
 * plain +. The tennis table takes its legs from here: for x = 0 they start at -190 - 12 = -202 and
 * 190 - 12 = 178, each 24 wide, so their middles are at -190 and 190. Only the distance from the
 * middle may be multiplied by side. The 12 is half a leg's width and has to be subtracted both
 * times; multiplied as well, it would move the left leg out of balance with the right one.
 */
const both = (draw: (side: -1 | 1) => Svg) => draw(-1) + draw(1);

/** A young tree: enough for one, if he breathes in. */
const thinTree = (x: number, y: number) =>
  solid(x - 190, y - 640, 380, 660, [
    path(
      `M${x - 26} ${y} C${x - 12} ${y - 160} ${x - 20} ${y - 300} ${x - 12} ${y - 440} H${x + 12} C${x + 18} ${y - 300} ${x + 12} ${y - 160} ${x + 28} ${y}Z`,
      {
        fill: '#B0805C',
        filter: soft(6),
      },
    ),
    ...[
      [-70, -470, 70],
      [64, -480, 74],
      [0, -540, 84],
    ].map(([dx, dy, r], i) => circle(x + dx!, y + dy!, r!, { fill: i % 2 ? '#8FD07A' : '#7CC46A', filter: soft(9) })),
  ]);

/** A boat for two, seen from its bow: its inside, and what is before those who sit in it. */
const boatBehind = (x: number, y: number) =>
  solid(x - 220, y - 130, 440, 150, ellipse(x, y - 60, 190, 44, { fill: '#A9613E', filter: soft(6) }));

/**
 * The near half of the boat, listed after the rowers so that it hides their lower parts, while
 * boatBehind is listed before them. Both halves need the same x and y to meet. The rim begins at y
 * - 66 on either side and sags to y - 36 in the middle, where the inside still reaches down to y -
 * 16, so 20 units overlap and no gap shows. At 196 to each side the hull is also a little wider
 * than the inside with its 190. The pale stripe sags along with the rim, about 25 below it.
 */
const boatBefore = (x: number, y: number) =>
  solid(x - 240, y - 110, 480, 180, [
    path(
      `M${x - 196} ${y - 66} Q${x} ${y - 6} ${x + 196} ${y - 66} C${x + 180} ${y + 20} ${x + 90} ${y + 44} ${x} ${y + 44} C${x - 90} ${y + 44} ${x - 180} ${y + 20} ${x - 196} ${y - 66}Z`,
      {
        fill: '#E8754E',
        filter: soft(10),
      },
    ),
    path(`M${x - 190} ${y - 40} Q${x} ${y + 18} ${x + 190} ${y - 40}`, { stroke: '#FFF3DF', strokeWidth: 13 }),
  ]);

/**
 * Drawn upright around its own zero point, then placed and turned, so rotate never changes the
 * paths. The shaft ends at 90 and the blade starts at 78; those 12 units of overlap keep the two
 * joined. A positive angle turns clockwise in SVG, so with 24 the blade's end, 152 below zero,
 * swings about 62 to the left, and with -24 as far to the right. That is why the left oar gets 24
 * and the right one -24: both blades point away from the boat. There is no solid in here, since
 * the lake scene wraps both oars in one.
 */
const oar = (x: number, y: number, rotate: number) =>
  place(
    x,
    y,
    [
      path('M0 -60 V90', { stroke: '#D9A06B', strokeWidth: 11, filter: softLine(3) }),
      rect(-20, 78, 40, 74, 18, { fill: '#F6D3AC', filter: soft(5) }),
    ],
    { rotate },
  );

/** A piece of the sea to take home. Shaken, it has waves. */
const bottledSea = (size: number) =>
  place(
    0,
    0,
    [
      rect(-44, -62, 88, 132, 26, { fill: '#EAF9FF', opacity: 0.72, filter: soft(6) }),
      path('M-40 -8 Q-20 -26 0 -10 T40 -14 V50 Q40 66 22 66 H-22 Q-40 66 -40 50Z', {
        fill: down('#6FD6E4', '#2F8FD0'),
        filter: soft(5),
      }),
      path('M-40 -8 Q-20 -26 0 -10 T40 -14', { stroke: '#FFFFFF', strokeWidth: 8 }),
      icon('shrimp', 8, 30, 34, { flat: true }),
      rect(-26, -86, 52, 30, 9, { fill: '#D9935A', filter: soft(4) }),
      path('M-30 -36 V34', { stroke: '#FFFFFF', strokeWidth: 7, opacity: 0.8 }),
    ],
    { scale: size / 130 },
  );

/** Soy sauce, in glass, with a red cap. */
const soySauce = (size: number) =>
  place(
    0,
    0,
    [
      path('M-10 -70 V-44 Q-26 -36 -26 -14 V48 Q-26 58 -16 58 H16 Q26 58 26 48 V-14 Q26 -36 10 -44 V-70Z', {
        fill: '#6A3A2E',
        filter: soft(6),
      }),
      rect(-13, -84, 26, 22, 6, { fill: '#F7666F', filter: soft(3) }),
      rect(-26, -8, 52, 40, 4, { fill: '#FFF3DF', filter: soft(2) }),
      icon('beans', 0, 12, 30, { flat: true }),
    ],
    { scale: size / 140 },
  );

/** A scarecrow that sits down for once. */
const restingScarecrow = (x: number, y: number) =>
  solid(x - 130, y - 300, 260, 330, [
    place(x, y, [
      path('M-34 -34 L-54 10 M34 -34 L56 8', { stroke: '#F0C766', strokeWidth: 22, filter: softLine(4) }),
      path('M-46 -146 Q0 -164 46 -146 L50 -26 Q0 -12 -50 -26Z', { fill: '#5F83CC', filter: soft(8) }),
      path('M-30 -150 V-22 M0 -156 V-18 M30 -150 V-22 M-48 -116 H48 M-48 -74 H48', {
        stroke: '#8FB0EC',
        strokeWidth: 5,
      }),
      path('M-48 -132 Q-88 -84 -20 -60 M48 -132 Q88 -84 20 -60', {
        stroke: '#4F73BC',
        strokeWidth: 28,
        filter: softLine(5),
      }),
      path('M-20 -60 l16 12 M-20 -60 l18 2 M20 -60 l-16 12 M20 -60 l-18 2', { stroke: '#F0C766', strokeWidth: 8 }),
      ellipse(0, -200, 58, 54, { fill: '#F0DDB8', filter: soft(8) }),
      path('M-32 -206 q10 9 20 0 M12 -206 q10 9 20 0 M-22 -180 q22 14 44 0', { stroke: '#7A5A48', strokeWidth: 6 }),
      ellipse(-36, -188, 11, 7, { fill: '#F7866F', opacity: 0.6 }) +
        ellipse(36, -188, 11, 7, { fill: '#F7866F', opacity: 0.6 }),
      path('M-96 -236 Q0 -262 96 -236 Q0 -214 -96 -236Z', { fill: '#E9B65C', filter: soft(5) }),
      path('M-48 -240 Q-36 -296 0 -296 Q36 -296 48 -240 Q0 -226 -48 -240Z', { fill: '#F3C873', filter: soft(6) }),
    ]),
  ]);

/** What was asked, and what comes back: smaller each time. */
const echo = (x: number, y: number) =>
  solid(
    x - 70,
    y - 190,
    420,
    260,
    [110, 82, 58, 40, 26].map((size, i) =>
      icon('red-question-mark', x + [0, 90, 162, 216, 254][i]!, y - [0, 40, 72, 98, 116][i]!, size, {
        opacity: 1 - i * 0.12,
        rotate: 8,
      }),
    ),
  );

/** A table for table tennis. */
const tennisTable = (x: number, y: number) =>
  solid(x - 300, y - 60, 600, 300, [
    both((side) => rect(x + side * 190 - 12, y, 24, 200, 8, { fill: '#5A6A8E', filter: soft(4) })),
    path(`M${x - 200} ${y - 40} H${x + 200} L${x + 264} ${y + 40} H${x - 264}Z`, { fill: '#3F9F8C', filter: soft(7) }),
    path(`M${x - 262} ${y + 36} H${x + 262} M${x} ${y - 38} V${y + 34}`, { stroke: '#FFFFFF', strokeWidth: 6 }),
  ]);

/** A boat of lined paper, with the teacher's red marks. */
const homeworkBoat = (x: number, y: number, size: number, rotate = 0) =>
  solid(x - size, y - size, size * 2, size * 1.6, [
    place(
      x,
      y,
      [
        path('M0 -74 L42 -14 H-42Z', { fill: '#FFFDF6', filter: soft(5) }),
        path('M-84 -22 L0 -8 L84 -22 L50 32 H-50Z', { fill: '#FFFDF6', filter: soft(7) }),
        path('M-58 -4 H58 M-50 12 H50', { stroke: '#9CC4EC', strokeWidth: 4 }),
        path('M-14 -36 l10 12 l20 -26', { stroke: '#F0434F', strokeWidth: 7 }),
      ],
      { scale: size / 90, rotate },
    ),
  ]);

/**
 * One pose for all five dancers, so a change to it moves the whole row and keeps it in step. The
 * boy takes the same value as the four women. They get their x from a list by index, with a gap
 * around 0 that is left for him. Their y comes from i % 3: indexes 0 and 3 give -30, while 1 and 2
 * give 10. With the boy at 46 the row bends towards the camera in the middle. A fifth name in that
 * list would also need a fifth x, because the lookup by index would find undefined.
 */
const withFans = arms([150, 1], [150, 1]);
/**
 * The keys are the option names that person and boy take for what each hand holds, so the object
 * can be spread straight into their options. The same two drawings serve figures standing anywhere
 * from -264 to 264, which works only because 0, -26 is counted from the holder and not from the
 * scene. The angles mirror each other, -24 and 24, to open the fans evenly to both sides. In both
 * uses the spread comes last, so a left or right written before it would be replaced by the fan.
 */
const fans = {
  left: icon('folding-hand-fan', 0, -26, 96, { rotate: -24 }),
  right: icon('folding-hand-fan', 0, -26, 96, { rotate: 24 }),
};

/** 幼儿园, 低年级 and 高年级: days out with nothing in hand */
export const schoolTrips = {
  /** For an hour he keeps the gate. Whoever wants in must say hello. */
  gatekeeperForAnHour: {
    place: 'yardGate',
    light: 'morning',
    distance: 'whole',
    zoom: 0.96,
    at: [-6, -206],
    scene: [
      person('shopkeeper', -270, -60, arms([9, 1], [158, 0.88]), 'laugh', { scale: 0.82, looks: [0.8, 0.3] }),
      person('aunt', -186, -40, arms([9, 1], [158, 0.88]), 'joy', { scale: 0.82, looks: [0.8, 0.3] }),
      person('lady', -96, -20, arms([9, 1], [158, 0.88]), 'smiling', { scale: 0.82, looks: [0.8, 0.3] }),
      stool(206, -20, '#F7866F'),
      person('gatekeeper', 206, -26, arms([40, 0.7], [-24, 0.62], { sits: 'seat', head: 6 }), 'content', {
        floats: true,
        scale: 0.86,
        right: held('teacup-without-handle', 46, 0, -14),
      }),
      boy(30004, 66, 50, arms([9, 1], [152, 0.92], { head: -3 }), 'calm', {
        scale: 1.08,
        wears: { ...costumes.guard, sleeveColour: '#4E5F94' },
      }),
    ],
  },

  /** Hide and seek. The tree is thin, but they all closed their eyes. */
  behindOneTree: {
    place: 'park',
    pan: -120,
    distance: 'whole',
    zoom: 1,
    at: [0, -186],
    scene: [
      person('dousha', -190, 0, 'hideEyes', 'laugh', { stage: 3 }),
      person('miaomiao', 190, 0, 'hideEyes', 'joy', { stage: 3 }),
      person('ale', -96, 14, 'hideEyes', 'joy', { stage: 3 }),
      person('xiaohe', 98, 14, 'hideEyes', 'happy', { stage: 3 }),
      boy(30001, 4, 30, arms([9, 1], [9, 1]), 'content'),
      thinTree(4, 56),
    ],
  },

  /** Father rowed to the left, he to the right. So they saw everything twice. */
  roundAndRound: {
    place: 'lake',
    light: 'evening',
    distance: 'whole',
    zoom: 1,
    at: [0, -150],
    scene: [
      solid(-330, -90, 660, 260, [
        ellipse(0, 30, 300, 74, { stroke: '#FFFFFF', strokeWidth: 9, dash: '70 24', opacity: 0.8 }),
        ellipse(0, 30, 236, 54, { stroke: '#FFFFFF', strokeWidth: 7, dash: '50 20', opacity: 0.6 }),
      ]),
      boatBehind(0, 20),
      solid(-330, -260, 660, 420, oar(-170, -40, 24) + oar(170, -40, -24)),
      person('father', -78, -30, arms([24, 0.7], [-20, 0.66], { sits: 'floor', head: -5 }), 'straining', {
        floats: true,
        scale: 0.9,
        wears: costumes.lifeJacket,
      }),
      boy(30002, 84, -20, arms([-20, 0.66], [40, 0.7], { sits: 'floor', head: 5 }), 'joy', {
        floats: true,
        scale: 1.02,
        wears: costumes.lifeJacket,
      }),
      boatBefore(0, 20),
      duckFacing(-128, 108, 0.62, -14),
      duckFacing(130, 112, 0.62, 16, '#FFE9B8'),
    ],
  },

  /** Grandmother has never seen the sea. This one has waves. */
  seaInABottle: {
    place: 'beach',
    pan: 120,
    light: 'evening',
    distance: 'half',
    upright: true,
    zoom: 1.06,
    at: [0, -130],
    scene: [
      boy(30002, 0, 40, arms([-28, 0.62], [-28, 0.62]), 'wonder', {
        scale: 1.12,
        bareHeaded: true,
        looks: [0, 0.8],
        before: place(0, 16, bottledSea(104)),
      }),
      thing('crab', 130, 70, 70),
      thing('spiral-shell', -140, 74, 54, -20),
    ],
  },

  /** His first errand, all alone. Apart from the people in the bushes. */
  soySauceAlone: {
    place: 'treeRoad',
    light: 'morning',
    distance: 'whole',
    zoom: 0.96,
    at: [0, -170],
    scene: [
      person('grandfather', -232, -70, 'stand', 'wonder', { scale: 0.74, looks: [0.9, 0.4] }),
      person('mother', -138, -70, 'hold', 'moved', { scale: 0.74, looks: [0.9, 0.4] }),
      bush(-196, -50, 110),
      person('father', 150, -70, 'stand', 'doubtful', { scale: 0.74, looks: [-0.9, 0.4] }),
      person('aunt', 240, -70, 'stand', 'joy', { scale: 0.74, looks: [-0.9, 0.4] }),
      bush(200, -50, 110),
      boy(
        40001,
        0,
        50,
        arms([30, 0.9], [128, 0.9], {
          legs: [
            [4, 1],
            [20, 0.84],
          ],
          lean: -3,
        }),
        'laugh',
        {
          scale: 1.04,
          right: place(0, -20, soySauce(124)),
        },
      ),
    ],
  },

  /** The cat climbed the tree. Father climbed after it. The cat is down again. */
  catIsDown: {
    place: 'planeTree',
    distance: 'whole',
    upright: true,
    zoom: 0.94,
    at: [10, -300],
    scene: [
      solid(
        -60,
        -420,
        420,
        120,
        path('M-40 -330 Q120 -380 340 -350', { stroke: '#C9A98A', strokeWidth: 46, filter: softLine(7) }),
      ),
      person('father', 116, -386, arms([-28, 0.6], [-28, 0.6], { sits: 'seat', head: -6 }), 'shocked', {
        floats: true,
        scale: 0.86,
        looks: [-0.5, 0.9],
      }),
      boy(40003, -84, -10, arms([9, 1], [140, 1], { head: 6 }), 'doubtful', { looks: [0.6, -0.9], bareHeaded: true }),
      cat(84, 10, { does: 'sit', eyes: 'shut', scale: 1, mirror: true }),
    ],
  },

  /** The scarecrow was tired of standing. The sparrows didn't mind the other one. */
  scarecrowsBreak: {
    place: 'vegetableBed',
    pan: -60,
    light: 'evening',
    distance: 'whole',
    zoom: 1.1,
    at: [0, -170],
    scene: [
      restingScarecrow(-196, 20),
      boy(40004, 60, 50, 'open', 'thrilled', {
        scale: 1.02,
        wears: { hat: 'straw', hatColours: ['#F6D08A', '#F7666F'] },
        onHead: icon('bird', 4, -112, 62),
      }),
      solid(-130, -240, 380, 130, icon('blackbird', -64, -172, 58) + icon('blackbird', 184, -172, 58)),
      thing('leafy-green', -80, 74, 84),
      thing('leafy-green', 190, 78, 90),
    ],
  },

  /** He asked the mountain whether it had done its homework. It asked back. */
  askedTheMountain: {
    place: 'mountain',
    pan: -80,
    light: 'morning',
    distance: 'whole',
    zoom: 1.04,
    at: [0, -190],
    scene: [
      person('ale', -214, 10, arms([166, 0.6], [166, 0.6], { head: 4 }), 'singing', { stage: 4 }),
      boy(40002, -84, 40, arms([166, 0.6], [166, 0.6], { head: 4 }), 'singing', { scale: 1.06 }),
      echo(40, -200),
      far('goat', 236, -96, 60),
    ],
  },

  /** New rule: who hits the cat must serve again. Quietly. */
  catOnTheTable: {
    place: 'schoolYard',
    distance: 'half',
    zoom: 0.78,
    at: [0, -226],
    scene: [
      boy(50004, -204, 0, arms([9, 1], [126, 0.74], { head: 5 }), 'happy', {
        bareHeaded: true,
        looks: [0.9, 0.5],
        right: held('ping-pong', 78, 0, -28),
      }),
      person('gatekeeper', 198, -10, arms([120, 0.7], [9, 1], { head: -5 }), 'doubtful', {
        looks: [-0.9, 0.5],
        left: held('ping-pong', 74, 0, -26),
      }),
      tennisTable(0, -120),
      cat(6, -96, { does: 'loaf', eyes: 'shut', scale: 1.2 }),
    ],
  },

  /** It has never gone so smoothly. */
  homeworkFloats: {
    place: 'afterTheRain',
    light: 'morning',
    distance: 'half',
    zoom: 0.78,
    at: [0, -136],
    scene: [
      person('xiaohe', 150, -60, 'squatAndPoint', 'wonder', {
        stage: 5,
        floats: true,
        looks: [-0.4, 0.9],
        mirror: true,
      }),
      person('ale', 14, -74, 'drum', 'laugh', { stage: 5, floats: true, looks: [0, 0.9] }),
      boy(50001, -136, -60, 'squatAndPoint', 'thrilled', { floats: true, looks: [0.4, 0.9] }),
      solid(
        -330,
        -30,
        660,
        260,
        path('M-330 10 Q-160 -24 0 4 T330 -4 V220 H-330Z', { fill: down('#9CDDF0', '#5FB3DA'), filter: soft(6) }),
      ),
      homeworkBoat(-170, 60, 84, -6),
      homeworkBoat(10, 76, 104, 4),
      homeworkBoat(196, 50, 74, 9),
    ],
  },

  /** Grandmother's dancers were one short. He said he would only stand there. */
  oneDancerShort: {
    place: 'oldPark',
    light: 'morning',
    distance: 'whole',
    zoom: 0.9,
    at: [0, -236],
    scene: [
      ...(['gardener', 'grandmother', 'nana', 'lady'] as const).map((who, i) =>
        person(who, [-264, -142, 142, 264][i]!, i % 3 ? 10 : -30, withFans, 'joy', { bareHeaded: true, ...fans }),
      ),
      boy(50002, 0, 46, withFans, 'resigned', { marks: ['blush'], ...fans }),
    ],
  },

  /** Up at four, to see the sun rise. The sun rose. The cat saw it. */
  sunriseForOne: {
    place: 'mountain',
    light: 'evening',
    distance: 'half',
    zoom: 0.84,
    at: [0, -196],
    scene: [
      solid(-200, -470, 420, 420, circle(20, -250, 150, '#FFE08A') + circle(20, -250, 116, '#FFF3C0')),
      person('father', -190, -20, arms([9, 1], [9, 1], { sits: 'floor', head: 14 }), 'sleep', {
        floats: true,
        scale: 0.9,
      }),
      boy(50003, -74, 0, arms([9, 1], [9, 1], { sits: 'floor', head: -10 }), 'sleep', { floats: true }),
      person('shiliu', 34, 0, arms([9, 1], [9, 1], { sits: 'floor', head: 12 }), 'dream', { stage: 5, floats: true }),
      person('ale', 140, 0, arms([9, 1], [9, 1], { sits: 'floor', head: -8 }), 'sleep', { stage: 5, floats: true }),
      quilt(-24, -84, 440, 200, '#8F9BEA', 'star'),
      cat(232, 20, { does: 'away', scale: 1.1 }),
    ],
  },
} satisfies Record<string, Photo>;
