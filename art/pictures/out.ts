import { atlas, drawing, picture } from '#art/atlas';
import { icon } from '#art/kit/icon';
import { cloud, groundShadow, hill, sky, sun, tree } from '#art/kit/landscape';
import { soft } from '#art/kit/light';
import { piece } from '#art/kit/piece';
import { circle, path, place, rect, type Svg } from '#art/kit/svg';
import { colours, type PastelName, pastels, type ToneName, tones } from '#art/kit/tones';

/** `side` is what only wide screens show. */
const PARK = { width: 1000, height: 600, side: 125 };

/** The park at the end of the street. Dialogs show its middle, the bag's paper covers its lower part. */
function park(): Svg {
  const { width, height, side } = PARK;
  const middle = [
    sun(628, 232, 34, 150),
    piece(60, 150, 220, 110, cloud(150, 214, 0.8)),
    piece(380, 120, 200, 100, cloud(470, 180, 0.6)),
    hill('M-125 420 Q150 290 380 384 T875 340 V600 H-125Z', '#BFE6A0', '#A6DB94'),
    icon('ferris-wheel', 592, 338, 150),
    icon('kite', 322, 252, 72),
    hill('M-125 470 Q180 384 470 430 T875 420 V600 H-125Z', '#98D889', '#74C66A'),
    path('M330 600 Q372 520 470 486 T640 424 L668 424 Q610 500 540 528 T486 600Z', '#FBE3B4'),
    ...[
      [58, 462, 1.7],
      [150, 446, 1.15],
      [702, 470, 1.5],
      [-70, 476, 1.3],
      [812, 452, 1.1],
    ].map(([x, y, scale]) => piece(x! - 70, y! - 170, 140, 190, tree(x!, y!, scale!))),
    groundShadow(236, 474, 110),
    icon('playground-slide', 236, 430, 104),
    icon('tulip', 92, 540, 42),
    icon('tulip', 620, 556, 46),
    icon('butterfly', 566, 470, 34),
  ];
  return sky(width, height) + place(side, 0, middle.join(''));
}

const DIAL = 120;
const MIDDLE = DIAL / 2;

/** A clock without hands, on which so many hours are painted. */
const dial = (tone: ToneName & PastelName, hours: number): Svg => {
  const end = (hours * Math.PI) / 6;
  const [x, y] = [MIDDLE + Math.sin(end) * 41, MIDDLE - Math.cos(end) * 41];
  const marks = Array.from({ length: 12 }, (_, hour) => {
    const isQuarter = hour % 3 === 0;
    const mark = rect(-2.5, -39, 5, isQuarter ? 11 : 6, 2.5, isQuarter ? tones[tone].lip : colours.ink2);
    return place(MIDDLE, MIDDLE, mark, { rotate: hour * 30 });
  });
  return [
    circle(MIDDLE, MIDDLE, 54, { fill: tones[tone].main, filter: soft(5) }),
    circle(MIDDLE, MIDDLE, 43, colours.white),
    path(`M${MIDDLE} ${MIDDLE} V${MIDDLE - 41} A41 41 0 0 1 ${x} ${y}Z`, pastels[tone][1]),
    ...marks,
  ].join('');
};

/** One for each length of a trip: a player finds his again wherever it stands. */
const dials = (['mint', 'sky', 'honey', 'coral'] as const).map((tone, place) => [
  `dial-${tone}.png`,
  () => drawing(DIAL, DIAL, dial(tone, place + 1)),
]);

export default [
  picture('out/park.png', () => drawing(PARK.width, PARK.height, park()), { scale: 1.5, opaque: true }),
  atlas('out', Object.fromEntries(dials)),
];
