import { atlas, type Draws, drawing } from '#art/atlas';
import { type Stage, stages } from '#art/figure/proportions';
import { standingBoy } from '#art/figure/standing';
import { starShape } from '#art/kit/controls';
import { blur } from '#art/kit/light';
import { circle, define, down, ellipse, group, path, place, radial, rect, type Svg } from '#art/kit/svg';
import { tones } from '#art/kit/tones';

/*
 * How the boy grows into the next stage of life: he himself at each age, plain and as a silhouette of light, and the
 * light around him frame by frame. He stands in the middle at the foot of every picture.
 */

// --- the boy

const BOY = { width: 900, height: 1320, feet: 1290 };
/** The younger he is, the nearer he is seen. */
const nearness: Record<Stage, number> = { 1: 3.3, 2: 3.4, 3: 3.3, 4: 3.15, 5: 3.05, 6: 2.95, 7: 2.9, 8: 2.9 };

/** Nothing but white where something is, without the faint shadow on the floor. */
const alight = () =>
  define(
    '<filter x="-5%" y="-5%" width="110%" height="110%" color-interpolation-filters="sRGB">' +
      '<feColorMatrix type="matrix" values="0 0 0 0 1 0 0 0 0 .98 0 0 0 0 .9 0 0 0 1.6 -.5"/></filter>',
  );

const boy = (stage: Stage): Svg =>
  place(BOY.width / 2, BOY.feet, standingBoy(stage * 10_000 + 1, { mood: 'joy' }), { scale: nearness[stage] });

const boys = stages.flatMap((stage): [string, Draws][] => [
  [`normal_${stage}.png`, () => drawing(BOY.width, BOY.height, boy(stage))],
  [`white_${stage}.png`, () => drawing(BOY.width, BOY.height, group(boy(stage), { filter: alight() }))],
]);

// --- the light

const LIGHT = { width: 640, height: 800, feet: 730 };
const MIDDLE = LIGHT.width / 2;
const GOLD = ['#FFF7CF', '#FFE27A', '#FFC9DB', '#BFEBFF'] as const;

const spark = (x: number, y: number, size: number, i: number, opacity = 1): Svg =>
  group(
    [
      circle(x, y, size * 1.5, { fill: GOLD[i % GOLD.length], opacity: 0.45, filter: blur(size * 0.5) }),
      i % 3 ? circle(x, y, size * 0.6, '#FFFDF2') : path(starShape(x, y, size), '#FFF7CF'),
    ],
    { opacity },
  );

/** So many pictures of an effect, each drawn for its share of the time. */
function film(name: string, last: number, draw: (share: number, frame: number) => Svg | Svg[]) {
  const pictures: Record<string, Draws> = {};
  for (let frame = 0; frame <= last; frame++)
    pictures[`${String(frame).padStart(2, '0')}.png`] = () =>
      drawing(LIGHT.width, LIGHT.height, draw(frame / last, frame));
  return atlas(`effect/${name}`, pictures, { scale: 0.5 });
}

/** Sparks come from all sides and gather in him. */
const gathering = film('upgrade_2', 18, (share) =>
  Array.from({ length: 16 }, (_, i) => {
    const angle = (i / 16 + share * 0.55) * 2 * Math.PI;
    const far = (i % 2 ? 300 : 220) * (1 - share) + 16;
    const opacity = Math.min(1, share * 5) * (1 - share * 0.4);
    return spark(MIDDLE + Math.cos(angle) * far, 430 + Math.sin(angle) * far * 1.15, 10 + (i % 4) * 3, i, opacity);
  }),
);

/** Light that comes from below. */
const beam = (colour: string, opacity: number) =>
  down([colour, 0, 0], [colour, 0.4, opacity * 0.5], [colour, 1, opacity]);

/** The floor begins to shine, and light rises behind him. */
const rising = film('upgrade_3', 21, (share) => {
  const glow = radial(
    [
      ['#FFF7CF', 0, 0.95],
      ['#FFD98A', 0.5, 0.5],
      ['#FFB86B', 1, 0],
    ],
    0.5,
    0.5,
    0.5,
  );
  const top = LIGHT.feet - 690 * Math.min(1, share * 1.6);
  const width = 130 + share * 90;
  const rings = [0, 1, 2].map((i) => {
    const way = (share * 2 + i / 3) % 1;
    return ellipse(MIDDLE, LIGHT.feet - way * 520, width * 0.95, 34, {
      stroke: '#FFF3B8',
      strokeWidth: 7,
      opacity: Math.min(share * 3, 1) * (1 - way) * 0.8,
    });
  });
  return [
    rect(MIDDLE - width, top, width * 2, LIGHT.feet - top, 90, { fill: beam('#FFE9A8', 0.5), filter: blur(30) }),
    rect(MIDDLE - width * 0.5, top, width, LIGHT.feet - top, 60, { fill: beam('#FFFBE6', 0.6), filter: blur(30) }),
    ellipse(MIDDLE, LIGHT.feet, 120 + share * 180, 26 + share * 34, glow),
    ...rings,
  ];
});

const LAST_TURN = 19;

/** Sparks wind up around him; at the end they fly apart as stars. */
const winding = film('upgrade_1', 28, (_share, frame) => {
  if (frame <= LAST_TURN) {
    const share = frame / LAST_TURN;
    return Array.from({ length: 30 }, (_, i) => {
      const way = (i / 30 + share * 1.4) % 1;
      const angle = way * 5 * Math.PI + (i % 2) * Math.PI;
      // What is behind him isn't seen.
      if (Math.sin(angle) < -0.1) return '';
      const opacity = Math.min(1, share * 4, (1 - way) * 4);
      return spark(
        MIDDLE + Math.cos(angle) * 190,
        LIGHT.feet - 20 - way * 620 + Math.sin(angle) * 30,
        9 + (i % 3) * 4,
        i,
        opacity,
      );
    });
  }
  const share = (frame - LAST_TURN) / (28 - LAST_TURN);
  const far = 80 + 230 * Math.sqrt(share);
  return Array.from({ length: 18 }, (_, i) => {
    const angle = (i / 18) * 2 * Math.PI;
    const x = MIDDLE + Math.cos(angle) * far;
    const y = 400 + Math.sin(angle) * far * 1.15;
    const fill = [tones.honey.light, tones.rose.light, tones.mint.light, tones.sky.light][i % 4];
    return path(starShape(x, y, 20 - share * 6), { fill, opacity: 1 - share * 0.85 });
  });
});

export default [atlas('upgrade', Object.fromEntries(boys), { scale: 0.75 }), gathering, rising, winding];
