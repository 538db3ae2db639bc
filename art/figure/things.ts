/*
 * Draws the props that accompany the figure's motions, as strings of SVG markup, and hands them
 * out by name for one of eight ages. Props of a fixed shape are built once when the module loads,
 * while the quilt, easel, broom and carried thing are made or picked on each call of `things`.
 * Easel and broom take their measures from the figure's bones through `chestHeight`, so they
 * follow the body. Coordinates are local to each prop, with y growing downwards, and within a prop
 * later shapes cover earlier ones.
 */
import { icon } from '#art/kit/icon';
import { blur, soft, softLine } from '#art/kit/light';
import { circle, down, ellipse, group, inside, path, place, rect, type Svg } from '#art/kit/svg';
import { colours, darken, lighten } from '#art/kit/tones';
import { limb } from './limb';
import { bones, type Stage } from './proportions';

/**
 * Shared by desk, easel and broom, so a change here recolours all three. It has to stay above
 * `desk`, which reads it while the module loads.
 */
const WOOD = { light: '#F6C78E', middle: '#E7A566', dark: '#C97F48' };
/**
 * Passes on a stroke and no fill, for lines drawn with a pen. The constants below call it at load
 * time, so it must be defined before them.
 */
const ink = (d: string, colour: string, width: number) => path(d, { stroke: colour, strokeWidth: width });

const shadow = ellipse(0, 0, 70, 13, { fill: colours.plum, opacity: 0.26, filter: blur(5) });

/**
 * Reaches down to y = 86, the same height as the lower edge of the rail under the desk top. It has
 * its own key, apart from the desk, so a figure can be drawn between the two.
 */
const chair = rect(-62, -64, 124, 150, 34, { fill: '#7FCBB8', filter: soft(7) });

/**
 * The legs come first and start at y = 70, behind the rail that ends at 86, so their upper ends
 * stay hidden. The desk top starts at y = 0. A leg's x is its left edge: `side * 98 - 12` with a
 * width of 24 gives -110 to -86 and 86 to 110, which is symmetrical.
 */
const desk = [
  ...[-1, 1].map((side) => rect(side * 98 - 12, 70, 24, 44, 9, { fill: WOOD.middle, filter: soft(4, { light: 0.4 }) })),
  rect(-112, 50, 224, 36, 8, { fill: darken(WOOD.middle, 0.08), filter: soft(4, { light: 0.3 }) }),
  rect(-30, 64, 60, 9, 4.5, WOOD.dark),
  rect(-128, 0, 256, 50, 18, { fill: WOOD.light, filter: soft(5) }),
  rect(-128, 36, 256, 19, 9.5, { fill: WOOD.middle, filter: soft(4, { light: 0.4 }) }),
  icon('red-apple', 104, -6, 40, { flat: true }),
  place(-102, 16, [
    rect(-15, -32, 30, 34, 8, { fill: '#8FB8FF', filter: soft(3) }),
    ink('M-6 -32 l-4 -20 M1 -32 l1 -24 M7 -32 l6 -17', '#F7666F', 5),
  ]),
].join('');

/**
 * The cover lies lowest and reaches 52 to each side, while the pages stop at 47, so a red rim
 * stays visible. The lines of text come last, or the pages would hide them.
 */
const book = [
  path('M-46 8 Q-24 -6 0 4 Q24 -6 46 8 L52 26 Q26 12 0 22 Q-26 12 -52 26Z', { fill: '#F7666F', filter: soft(3) }),
  path('M-42 4 Q-22 -8 0 2 L0 17 Q-24 8 -47 19Z', { fill: '#FFFDF6', filter: soft(2, { light: 0.2, shade: 0.5 }) }),
  path('M42 4 Q22 -8 0 2 L0 17 Q24 8 47 19Z', { fill: '#FFF4E0', filter: soft(2, { light: 0.2, shade: 0.5 }) }),
  ink('M-36 6 q14 -6 28 -1 M-38 12 q14 -6 28 -1 M10 5 q14 -5 26 0 M10 11 q14 -5 28 0', '#D9BFB0', 2),
].join('');

/** A book held up to read from: its cover faces the room. */
const storybook = [
  path('M-44 -26 Q-22 -33 0 -25 Q22 -33 44 -26 L46 24 Q22 16 0 25 Q-22 16 -46 24Z', {
    fill: '#4FA6FA',
    filter: soft(4),
  }),
  ink('M0 -23 V22', '#2F79D2', 4),
  path('M-42 -30 Q-22 -37 0 -29 Q22 -37 42 -30', { stroke: '#FFFDF6', strokeWidth: 6 }),
  icon('red-heart', 23, -3, 24, { flat: true }),
  rect(-34, -12, 22, 5, 2.5, { fill: '#fff', opacity: 0.85 }),
  rect(-34, -2, 15, 5, 2.5, { fill: '#fff', opacity: 0.6 }),
].join('');

/**
 * Slants from the upper left to a point just below the origin, so whatever places it puts the
 * writing end there, not the middle of the pencil.
 */
const pencil = [
  path(
    limb(
      [
        [-9, -26],
        [-4, -12],
        [0, 2],
      ],
      7,
      7,
      0.6,
    ),
    { fill: '#FFC24D', filter: soft(2) },
  ),
  path('M-3.6 1 L3.2 -1.4 L2.4 8Z', '#5A3340'),
  ink('M-11 -29 L-6 -31', '#F7666F', 6),
].join('');

/**
 * Stands on y = 0 with the pillow at its head. The quilt uses the same origin but is a separate
 * prop, which leaves room for a sleeper between the two layers.
 */
const bed = [
  rect(-128, -272, 256, 272, 44, { fill: '#FFFDF8', filter: soft(7) }),
  rect(-98, -258, 196, 112, 48, { fill: '#FFE0E6', filter: soft(8) }),
].join('');

/** Each age sleeps under its own cover. */
const covers: Record<Stage, { cloth: string; print: string }> = {
  1: { cloth: '#FFB7C5', print: 'cherry-blossom' },
  2: { cloth: '#8FD8C4', print: 'duck' },
  3: { cloth: '#8FC3FB', print: 'star' },
  4: { cloth: '#5F83CC', print: 'ringed-planet' },
  5: { cloth: '#A78FF0', print: 'crescent-moon' },
  6: { cloth: '#6F8DC4', print: 'musical-note' },
  7: { cloth: '#9DB780', print: 'four-leaf-clover' },
  8: { cloth: '#E09A78', print: 'maple-leaf' },
};

function quilt(stage: Stage): Svg {
  // `covers` is a Record over `Stage`, so the type checker demands an entry when an age is added.
  const { cloth, print } = covers[stage];
  // Used twice, as the cloth itself and as the clip for its prints, so both keep the same edge
  // when the shape is changed.
  const outline =
    'M-112 -118 C-60 -134 60 -134 112 -118 C124 -70 124 -24 116 0 C60 12 -60 12 -116 0 C-124 -24 -124 -70 -112 -118Z';
  // Even positions in the list become the age's icon and odd ones a white dot: seven spots give
  // four icons and three dots. Inserting a spot in the middle swaps the kind of those after it.
  const spots = [
    [-80, -80],
    [-20, -50],
    [46, -84],
    [88, -40],
    [-64, -14],
    [20, -10],
    [-2, -100],
  ].map(([x, y], i) =>
    i % 2 ? circle(x, y, 9, { fill: '#fff', opacity: 0.75 }) : icon(print, x, y, 28, { flat: true }),
  );
  // The light is applied to the group, so cloth and prints are shaded as one piece. The white fold
  // comes after it and covers the quilt's upper edge; it is 1 unit wider on each side there, so no
  // cloth shows beside it.
  return (
    group([path(outline, cloth), group(spots, { clip: inside(path(outline)) })], { filter: soft(9, { light: 0.5 }) }) +
    path('M-113 -118 C-60 -134 60 -134 113 -118 L116 -94 C60 -110 -60 -110 -116 -94Z', {
      fill: '#FFFDF8',
      filter: soft(4),
    })
  );
}

/** A bubble that he breathes out asleep. */
const bubble = [
  circle(0, -11, 11, { fill: '#CDEBFF', opacity: 0.72 }),
  circle(0, -11, 10, { stroke: '#fff', strokeWidth: 2, opacity: 0.9 }),
  ellipse(-3.6, -15, 3, 2.4, '#fff'),
].join('');

/**
 * The same strokes twice: white 11 wide below violet 5.4 wide leaves a white margin of 2.8 on each
 * side, which keeps the letter readable on a dark ground.
 */
const letterZ = ink('M-9 -9 H9 L-9 9 H9', '#fff', 11) + ink('M-9 -9 H9 L-9 9 H9', '#9170F2', 5.4);

/**
 * The origin is the lower end of the string, where it is held. The string ends at y = -96, exactly
 * the bottom of the ellipse (-128 + 32), and the knot covers the joint.
 */
const balloon = [
  ink('M0 0 Q5 -40 0 -96', '#fff', 3),
  ellipse(0, -128, 27, 32, { fill: '#FF7FA3', filter: soft(6) }),
  path('M-6 -94 L0 -101 L6 -94Z', '#D9537D'),
  ellipse(-9, -140, 6, 9, { fill: '#fff', opacity: 0.55, transform: 'rotate(24 -9 -140)' }),
].join('');

/**
 * Hangs down from its handle at the origin, whereas the balloon rises from it, so `carried` can
 * swap one for the other at the same hand. The rods of the handle end at y = 18, 2 units inside
 * the case.
 */
const suitcase = [
  ink('M-9 0 v18 M9 0 v18 M-12 0 h24', '#7D6A86', 6),
  rect(-32, 16, 64, 76, 14, { fill: '#4FA6A0', filter: soft(6) }),
  ...[-14, 0, 14].map((x) => rect(x - 3, 26, 6, 56, 3, darken('#4FA6A0', 0.16))),
].join('');

/** What he takes along when he goes out. */
const carried = (stage: Stage) => (stage <= 5 ? balloon : stage <= 7 ? icon('shopping-bags', 0, 26, 62) : suitcase);

const puff = [
  ellipse(0, 0, 11, 9, { fill: '#fff', filter: soft(3, { light: 0.3 }) }),
  ellipse(11, 3, 7, 6, { fill: '#fff', filter: soft(2.5, { light: 0.3 }) }),
  ellipse(-9, 4, 6, 5, { fill: '#fff', filter: soft(2.5, { light: 0.3 }) }),
].join('');

const sparkle = path('M0 -13 Q2 -2 13 0 Q2 2 0 13 Q-2 2 -13 0 Q-2 -2 0 -13Z', { fill: '#FFD25E', filter: soft(2) });

/**
 * Centred on the origin, so a motion can turn or roll any of them about its middle. The first two
 * balls are drawn here and measure 50 and 54 across; from age 3 on they are icons of 56 to 60.
 */
const toys: Record<Stage, Svg> = {
  1:
    circle(0, 0, 25, { fill: '#FFA59B', filter: soft(5) }) +
    ink('M-22 -9 Q0 -18 22 -9 M-24 6 Q0 -3 24 6', '#FFF3DF', 6),
  2:
    circle(0, 0, 27, { fill: '#5FB3FA', filter: soft(5) }) +
    ink('M-24 -9 Q0 -18 24 -9 M-26 7 Q0 -2 26 7', '#FFF3DF', 6),
  3: icon('soccer-ball', 0, 0, 56, { flat: true }),
  4: icon('soccer-ball', 0, 0, 56, { flat: true }),
  5: icon('basketball', 0, 0, 58, { flat: true }),
  6: icon('basketball', 0, 0, 60, { flat: true }),
  7: icon('basketball', 0, 0, 60, { flat: true }),
  8: icon('volleyball', 0, 0, 58, { flat: true }),
};

/** The far and the near half of a hoop, so that he stands in it. */
const hoop = (half: 'far' | 'near') => {
  // A number only to raise the opacity of the stripes: 0.7 on the far half and 0.7 + 0.3 = 1 on
  // the near one, which makes the far side look fainter.
  const bend = half === 'far' ? 0 : 1;
  // Both halves run from left to right, and the sweep flag alone picks the side: 1 goes over the
  // top, which is the far half, and 0 goes underneath.
  const arc = `M-86 0 A86 22 0 0 ${half === 'far' ? 1 : 0} 86 0`;
  return (
    path(arc, { stroke: '#F7666F', strokeWidth: 11, filter: softLine(3.4) }) +
    path(arc, { stroke: '#FFE9A8', strokeWidth: 5, dash: '16 26', opacity: 0.7 + bend * 0.3 })
  );
};

/**
 * The outer plates begin at 31 and the inner ones end at 33, so they overlap by 2 and no gap
 * opens. The bar ends inside the inner plates, which are painted over it.
 */
export const dumbbell = [
  rect(-24, -5, 48, 10, 5, { fill: '#C4C8DC', filter: soft(2.4) }),
  ...[-1, 1].map((side) => rect(side * 25 - 8, -15, 16, 30, 6, { fill: '#4FA6FA', filter: soft(3.4) })),
  ...[-1, 1].map((side) => rect(side * 36 - 5, -10, 10, 20, 4, { fill: '#2F79D2', filter: soft(2.6) })),
].join('');

/** Stands on the floor beside him with its picture at the height of his chest. */
function easel(stage: Stage): Svg {
  // Negative because up is minus y. The board is 112 high, so its middle lies at `top + 56`, 8
  // units above the chest: with a chest height of 90, `top` is -154 and the middle -98.
  const top = -chestHeight(stage) - 64;
  // The clip repeats the rectangle of the sky, since the hills reach below it. If one of the two
  // is resized, the other has to follow.
  const board = place(0, top, [
    rect(-56, 0, 112, 112, 10, { fill: '#FFFDF6', filter: soft(5) }),
    group(
      [
        rect(-48, 8, 96, 96, 6, down('#BFE6FF', '#EAF8FF')),
        circle(24, 32, 13, '#FFD25E'),
        ellipse(-20, 106, 44, 26, '#9CD67A'),
        ellipse(30, 108, 40, 20, '#B7E38C'),
        path('M-30 78 h28 v22 h-28Z M-34 78 L-16 60 L2 78Z', { fill: '#F7866F', stroke: '#F7866F', strokeWidth: 4 }),
      ],
      { clip: inside(rect(-48, 8, 96, 96, 6)) },
    ),
    rect(-60, 108, 120, 12, 6, { fill: WOOD.light, filter: soft(3) }),
  ]);
  // The two front legs end on the floor at y = 0 and the rear one at -8, which reads as further
  // away. They are put before the board in the markup, so it hides where they meet.
  const legs = [`M-8 ${top + 20} L-44 0`, `M8 ${top + 20} L44 0`, `M0 ${top - 12} L4 -8`];
  return legs.map((leg) => path(leg, { stroke: WOOD.middle, strokeWidth: 10, filter: softLine(3) })).join('') + board;
}

const brush = [
  path(
    limb(
      [
        [10, 26],
        [4, 8],
        [-2, -12],
      ],
      6,
      6,
      0.6,
    ),
    { fill: '#C98A52', filter: soft(2) },
  ),
  path('M-6 -10 L3 -13 Q2 -24 -8 -30 Q-10 -18 -6 -10Z', { fill: '#F7666F', filter: soft(2) }),
].join('');

/** How high his chest is, where both hands meet. */
function chestHeight(stage: Stage): number {
  // `shoulder` is a point, and its y is negative above the floor.
  const { shoulder, arm } = bones(stage);
  // Turns that y into a positive height and goes down by half an arm: a shoulder at -120 with an
  // arm of 60 gives 120 - 30 = 90. Callers have to put the minus back when they need a y.
  return -shoulder[1] - arm * 0.5;
}

/** Held at the chest, and just long enough to reach the floor. */
function broom(stage: Stage): Svg {
  // The origin is at the hands, so the floor lies `chestHeight` below it. The head starts at `end
  // - 42` and its curved edge is 46 deep in the middle, which comes to `end + 4`; taking 4 off
  // here makes that exactly the floor.
  const end = chestHeight(stage) - 4;
  // The handle runs 8 units into the head, and the head is painted after it, so the joint stays
  // covered at each age.
  return [
    path(
      limb(
        [
          [0, -52],
          [0, 0],
          [0, end - 34],
        ],
        8,
        8,
      ),
      { fill: WOOD.middle, filter: soft(2.6) },
    ),
    place(0, end - 42, [
      path('M-10 0 H10 L26 42 Q0 50 -26 42Z', { fill: '#FFD25E', filter: soft(4) }),
      ink('M-12 14 l-6 26 M0 14 v30 M12 14 l6 26', '#D9A13A', 2.6),
      rect(-13, -4, 26, 10, 5, { fill: '#F7666F', filter: soft(2.4) }),
    ]),
  ].join('');
}

/** Dust that a broom raises. */
const dust = [
  circle(0, 0, 9, { fill: '#FFF3DF', opacity: 0.9 }),
  circle(12, -6, 6, { fill: '#FFF3DF', opacity: 0.8 }),
  circle(-11, -4, 5, { fill: '#FFF3DF', opacity: 0.8 }),
].join('');

const note = [
  ellipse(-7, 11, 8, 6, { fill: '#9170F2', transform: 'rotate(-18 -7 11)', filter: soft(2) }),
  ink('M0 10 V-14 Q10 -10 11 0', '#9170F2', 4.6),
].join('');
const heart = icon('red-heart', 0, 0, 30, { flat: true });

/**
 * The ring's lower edge is at y = -16 and the stem ends at -18, so the two join without a gap.
 */
const pipe = [
  path(
    limb(
      [
        [0, 4],
        [2, -8],
        [6, -18],
      ],
      5,
      5,
    ),
    { fill: '#4FA6FA', filter: soft(2) },
  ),
  circle(8, -24, 8, { stroke: '#4FA6FA', strokeWidth: 4 }),
].join('');

const soapBubble = [
  circle(0, 0, 15, { fill: '#CFEBFF', opacity: 0.55 }),
  circle(0, 0, 14, { stroke: '#fff', strokeWidth: 2.4, opacity: 0.95 }),
  path('M-9 -3 A9 9 0 0 1 -2 -10', { stroke: '#fff', strokeWidth: 3.4 }),
  path('M9 5 A10 10 0 0 1 3 10', { stroke: '#FFC3D8', strokeWidth: 2.6, opacity: 0.8 }),
].join('');

// --- the baby's

const rattle = [
  path(
    limb(
      [
        [0, 8],
        [0, -4],
        [0, -18],
      ],
      7,
      7,
    ),
    { fill: '#FFFDF8', filter: soft(2) },
  ),
  circle(0, 11, 7, { stroke: '#FFC24D', strokeWidth: 5 }),
  circle(0, -32, 17, { fill: '#5CCBAE', filter: soft(4) }),
  ink('M-15 -34 Q0 -27 15 -34', '#FFF3B8', 5),
].join('');

const card = [
  rect(-38, -46, 76, 92, 12, { fill: '#FFFDF8', filter: soft(5) }),
  rect(-30, -38, 60, 60, 8, '#DDF0FF'),
  icon('elephant', 0, -8, 50, { flat: true }),
  rect(-20, 28, 40, 7, 3.5, '#FFC24D'),
].join('');

/** The receiver of his toy phone, held to the right ear. */
const phone = [
  path('M-5 -25 Q15 0 -5 25', { stroke: '#E8365D', strokeWidth: 13, filter: softLine(4) }),
  ...[-1, 1].map((end) =>
    rect(-17, end * 27 - 10, 20, 20, 8, {
      fill: '#F4577A',
      filter: soft(4),
      transform: `rotate(${end * 14} -7 ${end * 27})`,
    }),
  ),
].join('');

/**
 * White keys are 14.5 wide at steps of 16, leaving gaps of 1.5. The black ones sit over those gaps
 * and skip index 2, as on a real octave, and they must follow the white keys to lie on top.
 */
const keyboard = [
  rect(-74, -16, 148, 46, 14, { fill: '#F7666F', filter: soft(5) }),
  ...Array.from({ length: 8 }, (_, i) => rect(-64 + i * 16, -4, 14.5, 28, 3, '#FFFDF8')),
  ...[0, 1, 3, 4, 5].map((i) => rect(-54 + i * 16, -4, 9, 15, 3, '#5B3A4C')),
  ...[0, 1, 2].map((i) => circle(-56 + i * 13, -10, 3, ['#FFD25E', '#86E6C4', '#93D6FF'][i])),
].join('');

const pram = [
  ...[-1, 1].map(
    (side) => circle(side * 56, -16, 18, { fill: '#5A4560', filter: soft(4) }) + circle(side * 56, -16, 8, '#E4DBDD'),
  ),
  path('M-92 -74 H92 Q92 -26 40 -26 H-40 Q-92 -26 -92 -74Z', { fill: '#5FB3FA', filter: soft(7) }),
  rect(-98, -84, 196, 20, 10, { fill: '#93D6FF', filter: soft(4) }),
  icon('star', 0, -46, 28, { flat: true }),
].join('');

/**
 * Separate from the pram so that a figure can come between the two. Its lower edge at y = -70
 * falls within the pram's rim, -84 to -64, so they join only if both are placed at the same
 * origin.
 */
const pramHood = path('M-96 -70 C-112 -178 -50 -232 22 -226 C4 -190 -40 -120 -40 -70Z', {
  fill: lighten('#5FB3FA', 0.12),
  filter: soft(7),
});

/** Everything that a motion of this age brings along. */
export function things(stage: Stage): Record<string, Svg> {
  // What all eight ages share. The names are the same for each age even where the drawing differs,
  // as with `quilt` and `toy`.
  const common = {
    shadow,
    bed,
    quilt: quilt(stage),
    bubble,
    zzz: letterZ,
    teddy: icon('teddy-bear', 0, 0, 64),
    puff,
    sparkle,
    toy: toys[stage],
    note,
    heart,
  };
  // The first age leaves here with a set of its own, so `easel`, `broom` and `carried` are not
  // built for it. A prop that it needs too belongs in `common`.
  if (stage === 1) return { ...common, rattle, card, phone, keyboard, pram, pramHood };
  // Ages 2 to 5 get the hoop and 6 to 8 the dumbbell; pipe and soap bubble end after 4. The return
  // type allows any string as a key, so it won't reveal that a motion asks for a prop which its
  // age lacks.
  return {
    ...common,
    chair,
    desk,
    book,
    pencil,
    storybook,
    easel: easel(stage),
    brush,
    broom: broom(stage),
    dust,
    carried: carried(stage),
    ...(stage <= 5 ? { 'hoop-far': hoop('far'), 'hoop-near': hoop('near') } : { dumbbell }),
    ...(stage <= 4 ? { pipe, soapBubble } : {}),
  };
}
