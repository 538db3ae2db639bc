/*
 * Turns a level from 1 to 5 into SVG strings for playthings and bedroom pieces such as a block
 * table, a tent, an aquarium and a height ruler. Colours come either from finish, which supplies
 * body, accent and knob, or from a table of five inside the piece; the slide feeds its own table
 * into finish. Most conditions read level >= n, so an addition stays for the levels after it, and
 * level === 5 brings the last ornaments. Some additions rest on earlier ones, so their thresholds
 * depend on each other. The pieces do not call one another and share no state that changes.
 */
import { icon } from '#art/kit/icon';
import { soft, softLine } from '#art/kit/light';
import { circle, ellipse, group, inside, path, place, rect } from '#art/kit/svg';
import { darken, lighten } from '#art/kit/tones';
import { rug } from '../shell';
import {
  cushion,
  dots,
  drawer,
  type Furniture,
  fairyLights,
  finish,
  GOLD,
  glow,
  goldStar,
  plank,
  sparkles,
  standing,
  stripes,
  things,
} from './joinery';

/**
 * Three towers grow at different speeds. The first has 2, 3 and then 4 bricks, the second joins at
 * level 2 with as many bricks as the level, and the third at level 3 with one fewer. At level 5
 * the second reaches up to -168, which leaves room for the star at -196.
 */
export const blockTable: Furniture = (level) => {
  const { body, accent, knob } = finish(level, '#FFC24D');
  const bricks = ['#F7666F', '#5FB3FA', '#FFC24D', '#3FC6A4', '#9170F2'];
  // Bricks are 20 high but stacked every 18, so neighbours overlap by 2 and leave no gap. The
  // position shifts the colours: the tower at -52 starts with index 2, the one at -20 with index
  // 0. Math.abs is needed because the remainder of a negative number is negative in JavaScript and
  // would index nothing.
  const tower = (x: number, height: number) =>
    Array.from({ length: height }, (_, i) =>
      rect(x - 14, -96 - i * 18, 28, 20, 5, { fill: bricks[(i + Math.abs(x)) % 5], filter: soft(3) }),
    ).join('');
  return [
    standing(96),
    ...[-72, 52].map((x) => plank(x, -62, 20, 60, body[1], 8, 4)),
    plank(-94, -78, 188, 24, body[0], 12, 5),
    rect(-84, -80, 168, 10, 5, accent),
    tower(-52, 1 + Math.min(level, 3)),
    level >= 2 ? tower(-20, level) : '',
    level >= 3 ? tower(46, level - 1) : '',
    level >= 4 ? icon('castle', 14, -106, 62) : '',
    level === 5
      ? goldStar(-20, -196, 12) + circle(80, -66, 8, { fill: knob, filter: soft(2) }) + sparkles([84, -140, 11])
      : '',
  ].join('');
};

export const tent: Furniture = (level) => {
  const accent = ['#F0DCC2', '#FFD9A0', '#FFB9A8', '#8FD8C4', '#A9B4F2'][level - 1];
  // Used twice, as the filled cloth and as the clip for its pattern, so the two cannot drift apart
  // when the shape changes. The pattern box of 240 by 260 is larger than the cloth and relies on
  // that clip.
  const outline = 'M0 -246 L112 -4 Q0 14 -112 -4Z';
  // The filter sits on the outer group so that cloth and pattern are shaded as one surface. The
  // dark opening follows, and then the two folded flaps, which share its corners at -48 and 48;
  // moving the opening means moving the flaps too.
  return [
    standing(122),
    path('M-14 -264 L20 -220 M14 -264 L-20 -220', { stroke: '#C98F62', strokeWidth: 8 }),
    group(
      [
        path(outline, accent),
        group(
          level === 2
            ? stripes(-120, -250, 240, 260, '#FFFDF8', 36)
            : level >= 3
              ? dots(-120, -250, 240, 260, '#FFFDF8', 40)
              : '',
          { clip: inside(path(outline)) },
        ),
      ],
      { filter: soft(8) },
    ),
    path('M0 -178 L48 2 Q0 8 -48 2Z', '#6B4358'),
    path('M0 -178 Q-20 -80 -62 0 L-48 2 L0 -178 Q20 -80 62 0 L48 2Z', { fill: lighten(accent, 0.35), filter: soft(4) }),
    cushion(-36, -24, 72, 24, '#FFF3DF'),
    level >= 2 ? things(-18, ['teddy-bear', 0, 50]) : '',
    level >= 3 ? fairyLights(-62, -126, 124, 10) : '',
    level >= 4 ? glow(0, -60, 44, 60) + things(0, ['owl', -92, 48]) : '',
    level === 5 ? goldStar(0, -272, 17) + sparkles([-70, -200, 11], [76, -190, 13], [110, -90, 9]) : '',
  ].join('');
};

export const slide: Furniture = (level) => {
  const accent = ['#E9D3B4', '#FFD27A', '#F7866F', '#5FB3FA', '#9170F2'][level - 1];
  // The chosen colour goes in as the base for finish, and only the body shades are taken back; the
  // chute uses accent directly.
  const { body } = finish(level, accent);
  // The rungs start at the left upright and end inside the right one, so no end sticks out. From
  // level 3 a roof on two posts covers the platform, and the bear shrinks from 54 to 46 to sit
  // beneath it. The bear is painted after the posts and therefore in front of them.
  return [
    standing(130),
    ...[-104, -54].map((x) => plank(x, -176, 14, 174, body[1], 7, 3)),
    ...[-34, -70, -106, -140].map((y) => plank(-104, y, 62, 12, body[0], 6, 3)),
    path('M-60 -160 C10 -150 30 -30 124 -14 L124 0 C10 -2 -10 -120 -60 -132Z', { fill: accent, filter: soft(6) }),
    path('M-60 -168 C14 -158 38 -42 124 -24', { stroke: lighten(accent, 0.4), strokeWidth: 8 }),
    level >= 3
      ? path('M-118 -226 L-74 -262 L-30 -226Z', {
          fill: '#FFC24D',
          stroke: '#FFC24D',
          strokeWidth: 12,
          filter: soft(5),
        })
      : '',
    level >= 3 ? [-110, -44].map((x) => plank(x, -226, 10, 60, body[0], 5, 2.6)).join('') : '',
    level >= 2 ? icon('teddy-bear', -76, -198, level >= 3 ? 46 : 54) : '',
    level >= 4 ? things(0, ['basketball', 20, 40]) + icon('elephant', 96, -46, 46) : '',
    level === 5 ? goldStar(-74, -282, 16) + sparkles([40, -150, 12], [120, -70, 9]) : '',
  ].join('');
};

export const drawingBoard: Furniture = (level) => {
  const { body, accent, knob } = finish(level, '#3FC6A4');
  // One finished picture for each level, in order; a new level needs a name here.
  const done = ['red-heart', 'rainbow', 'house-with-garden', 'sailboat', 'castle'][level - 1];
  // The picture grows by 7 with each level, from 53 to 81, and still fits the sheet of 120 by 104.
  // From level 4 the sheet is dark instead of cream. The crayon and the palette stand at -88, the
  // top of the tray, so they must move with it.
  return [
    standing(66),
    path('M-18 -186 L-58 0 M18 -186 L58 0', { stroke: body[1], strokeWidth: 13, filter: softLine(3.4) }),
    rect(-70, -206, 140, 124, 12, { fill: level === 1 ? body[0] : accent, filter: soft(5) }),
    rect(-60, -196, 120, 104, 8, level >= 4 ? '#3F6F66' : '#FFFDF6'),
    icon(done, 0, -146, 46 + level * 7, { flat: true }),
    plank(-74, -88, 148, 14, body[0], 7, 3),
    level >= 2 ? things(-88, ['crayon', -40, 34]) : '',
    level >= 3 ? things(-88, ['artist-palette', 34, 42]) : '',
    level >= 4
      ? circle(-62, -210, 9, { fill: knob, filter: soft(2.4) }) + circle(62, -210, 9, { fill: knob, filter: soft(2.4) })
      : '',
    level === 5 ? fairyLights(-68, -214, 136, 6) + goldStar(0, -228, 14) : '',
  ].join('');
};

export const playKitchen: Furniture = (level) => {
  // The whole object is kept as well as its parts, because drawer takes the finish as one
  // argument.
  const look = finish(level, '#FF9FB4');
  const { body, accent, knob } = look;
  // The shelf, its posts and the first food arrive together at level 3, and the pot of level 4
  // stands at the same height, -240. It must not appear earlier than the shelf, or it would float.
  return [
    standing(98),
    plank(-90, -118, 180, 114, body[1], 14, 6),
    drawer(-78, -100, 74, 84, look),
    rect(8, -100, 70, 84, 10, { fill: body[0], filter: soft(3) }),
    rect(18, -84, 50, 46, 8, '#5A4560'),
    level >= 3 ? glow(43, -60, 26, 22, '#FFB347') : '',
    plank(-98, -130, 196, 22, body[0], 11, 4),
    ellipse(-42, -128, 30, 7, '#5A4560'),
    things(-128, ['cooking', -42, 54]),
    level >= 2 ? things(-130, ['teapot', 44, 50]) : '',
    level >= 3
      ? [-84, 70].map((x) => plank(x, -232, 12, 104, body[1], 6, 3)).join('') +
        plank(-94, -240, 188, 16, accent, 8, 4) +
        things(-240, ['bread', -50, 46], ['red-apple', 0, 40])
      : '',
    level >= 4 ? things(-240, ['pot-of-food', 52, 50]) + stripes(-94, -226, 188, 18, '#FFFDF8', 24) : '',
    level === 5
      ? goldStar(0, -292, 14) + circle(-41, -56, 7, { fill: knob, filter: soft(2) }) + sparkles([92, -180, 11])
      : '',
  ].join('');
};

export const aquarium: Furniture = (level) => {
  const look = finish(level, '#5FB3FA');
  const { body } = look;
  // The tank widens by 14 with each level, from 126 to 182. Walls, sand, weeds and lid are all
  // measured from half, so they follow along.
  const width = 112 + level * 14;
  const half = width / 2;
  // Name, x, y and size, in order of arrival: level 3 shows the first three. The positions do not
  // stretch with the tank, so an early entry must fit the narrow one; the octopus at x 42 comes at
  // level 4, when half is 84.
  const fish: [string, number, number, number][] = [
    ['tropical-fish', -24, -124, 36],
    ['fish', 26, -112, 32],
    ['blowfish', -34, -104, 30],
    ['octopus', 42, -134, 34],
    ['turtle', 8, -140, 36],
  ];
  // Water, sand and weeds come before the fish, and the bubbles and the streak of light on the
  // glass after them. The three bubbles rise by 14 each, swing 8 to the right and back, and shrink
  // from 4 to 2.8. The lid is painted later still and covers the top edge of the water.
  return [
    standing(half + 12),
    plank(-half, -74, width, 70, body[1], 14, 6),
    drawer(-half + 12, -60, width - 24, 44, look),
    rect(-half + 4, -164, width - 8, 92, 14, { fill: '#9FDBFF', opacity: 0.9, filter: soft(5) }),
    path(`M${-half + 8} -84 Q${-half / 2} -96 0 -86 Q${half / 2} -98 ${half - 8} -84 V-78 H${-half + 8}Z`, '#F6D9A8'),
    path(`M${-half + 22} -84 q-8 -18 2 -34 M${half - 22} -84 q8 -20 -2 -38`, { stroke: '#4FB07A', strokeWidth: 7 }),
    ...fish.slice(0, level).map(([name, x, y, size]) => icon(name, x, y, size, { flat: true })),
    ...[0, 1, 2].map((i) =>
      circle(half - 34 + (i % 2) * 8, -108 - i * 14, 4 - i * 0.6, { stroke: '#fff', strokeWidth: 2 }),
    ),
    path(`M${-half + 14} -94 V-148`, { stroke: '#fff', strokeWidth: 6, opacity: 0.6 }),
    plank(-half, -174, width, 16, level === 5 ? GOLD : body[0], 8, 4),
    level >= 4 ? glow(0, -150, half, 18, '#FFF6CE') : '',
    level >= 3 ? things(-174, ['spiral-shell', -half + 30, 34]) : '',
    level === 5 ? goldStar(half - 26, -190, 12) : '',
  ].join('');
};

export const catTree: Furniture = (level) => {
  const fur = ['#E9D8BF', '#F6D3AC', '#FFC9B0', '#BFE3D6', '#C9B9F2'][level - 1];
  const rope = '#E0B47C';
  // Here x is the middle and y the upper surface, so something lying on a landing uses the same y,
  // as the yarn does with -112.
  const landing = (x: number, y: number, half: number) => plank(x - half, y, half * 2, 20, fur, 10, 5);
  // Each post is painted before the landing it carries, which hides its upper end: the main post
  // begins at -150, inside the landing from -164 to -144. Its foot reaches 4 below the surface it
  // stands on. The post of level 3 stands on the middle landing, so these heights have to change
  // together.
  return [
    standing(82),
    landing(0, -22, 78),
    plank(-8, -150, 22, 132, rope, 8, 4),
    landing(-10, -164, 56),
    level >= 2 ? plank(34, -100, 18, 82, rope, 7, 3) + landing(44, -112, 40) : '',
    level >= 3 ? plank(-30, -234, 18, 74, rope, 7, 3) + landing(-22, -246, 44) : '',
    level >= 4
      ? rect(-66, -96, 62, 74, 18, { fill: fur, filter: soft(5) }) +
        circle(-35, -56, 20, '#6B4358') +
        icon('paw-prints', -35, -86, 18, { flat: true })
      : '',
    path('M-52 -148 v34', { stroke: '#C98F62', strokeWidth: 3 }),
    circle(-52, -108, 9, { fill: '#F7666F', filter: soft(2.4) }),
    level >= 2 ? things(-112, ['yarn', 52, 32]) : '',
    level === 5 ? icon('crown', -22, -268, 44) + sparkles([60, -190, 11], [-84, -210, 9]) : '',
  ].join('');
};

export const beanBag: Furniture = (level) => {
  const accent = ['#DCCBB6', '#9CC8F2', '#5FB3FA', '#8FD36B', '#9170F2'][level - 1];
  // Serves as body and as clip for the dots, as in the tent.
  const outline = 'M-92 -10 C-108 -70 -60 -150 0 -150 C64 -150 108 -70 92 -10 Q0 14 -92 -10Z';
  // The dent lies outside the filtered group, so it darkens the finished bag without being shaded
  // itself. The two ears of level 5 come after the body and overlap its upper edge.
  return [
    standing(100),
    group(
      [
        path(outline, accent),
        group(level >= 3 ? dots(-110, -150, 220, 150, '#FFFFFF', 44) : '', { clip: inside(path(outline)) }),
      ],
      { filter: soft(9) },
    ),
    ellipse(0, -62, 58, 30, { fill: darken(accent, 0.1), opacity: 0.6 }),
    level >= 2 ? cushion(-40, -104, 80, 44, lighten(accent, 0.45)) : '',
    level >= 4 ? things(-44, ['open-book', 20, 50]) : '',
    level === 5
      ? [-1, 1].map((side) => circle(side * 54, -142, 24, { fill: accent, filter: soft(5) })).join('') +
        goldStar(0, -132, 14) +
        sparkles([102, -110, 11])
      : '',
  ].join('');
};

/** Replaces the plain rug under the boy. */
export const carpet: Furniture = (level) => {
  // Three colours for each level, handed to rug as they are; as const keeps each row a fixed
  // triple instead of a loose array.
  const colours = [
    ['#8FC3EE', '#F3FAFF', '#CFE6FA'],
    ['#6FB3EE', '#F3FAFF', '#FFD98A'],
    ['#F7866F', '#FFF6EC', '#FFD98A'],
    ['#3F6FB8', '#FFFDF6', '#FFC24D'],
    ['#5B4FA8', '#FFFBF0', '#C9B9FF'],
  ] as const;
  // Rings the carpet with twelve icons and repeats the names in turn. Lists of one, two or three
  // names divide twelve evenly, so the pattern closes without a break; five names would put the
  // first two side by side at the seam with the second round cut short.
  const around = (w: number, h: number, names: string[]) =>
    Array.from({ length: 12 }, (_, i) => {
      const angle = ((i + 0.5) / 12) * 2 * Math.PI;
      return icon(names[i % names.length], Math.cos(angle) * w * 0.74, Math.sin(angle) * h * 0.72 - 4, 36, {
        flat: true,
      });
    }).join('');
  // Added to both measures of the carpet and of its ring of icons, which keeps the icons on the
  // rim: 309 by 93 at level 1, 329 by 113 at level 5.
  const grown = level * 5;
  return [
    level === 5 ? ellipse(0, 8, 346, 106, '#D9902A') + ellipse(0, 0, 346, 104, { fill: GOLD, filter: soft(5) }) : '',
    rug(0, 0, 304 + grown, 88 + grown, colours[level - 1]),
    level >= 3
      ? around(
          304 + grown,
          88 + grown,
          level === 3 ? ['star'] : level === 4 ? ['rocket', 'star'] : ['ringed-planet', 'star', 'rocket'],
        )
      : '',
  ].join('');
};

/** How tall he is, and how tall he was. */
export const ruler: Furniture = (level) => {
  const { body, accent } = finish(level, '#FFC24D');
  const height = 236 + level * 14;
  // A mark every 18 from the top down, and rounding down keeps the last one at -34 or higher,
  // clear of the foot. Level 1 is 250 high and gets 216 / 18 = 12 marks, level 5 is 306 high and
  // gets 15. Every fifth, beginning with the first, is long; long and short marks both end at x
  // 17.
  const marks = Array.from({ length: Math.floor((height - 34) / 18) }, (_, i) =>
    rect(i % 5 ? 4 : -6, -height + 18 + i * 18, i % 5 ? 13 : 23, 4, 2, { fill: darken(accent, 0.5), opacity: 0.65 }),
  );
  // The animals and paw prints sit at fractions of the height, so they keep their proportion as
  // the ruler grows: the paw prints are at -94.52 when it is 278 high.
  return [
    rect(-25, -height, 50, height, 17, { fill: level === 1 ? body[0] : lighten(accent, 0.25), filter: soft(5) }),
    ...marks,
    level >= 2 ? icon('giraffe', 0, -height - 18, 78) : '',
    level >= 3 ? icon('paw-prints', -9, -height * 0.34, 24, { flat: true }) : '',
    level >= 4 ? icon('monkey', -26, -height * 0.62, 46) + place(22, -height * 0.24, icon('frog', 0, 0, 40)) : '',
    level === 5 ? goldStar(-32, -height + 6, 12) + sparkles([38, -height * 0.8, 10], [-40, -height * 0.44, 9]) : '',
  ].join('');
};
