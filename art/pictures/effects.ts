import { atlas, drawing } from '#art/atlas';
import { starShape } from '#art/kit/controls';
import { blur, soft } from '#art/kit/light';
import { circle, down, ellipse, group, path, radial, rect } from '#art/kit/svg';
import { colours, tones } from '#art/kit/tones';

const glow = () =>
  drawing(
    160,
    160,
    circle(
      80,
      80,
      80,
      radial(
        [
          ['#FFFFFF', 0, 1],
          ['#FFFFFF', 0.4, 0.5],
          ['#FFFFFF', 1, 0],
        ],
        0.5,
        0.5,
        0.5,
      ),
    ),
  );

const puff = () =>
  drawing(
    96,
    88,
    group(
      [
        ellipse(34, 50, 26, 24, colours.white),
        ellipse(60, 48, 28, 28, colours.white),
        ellipse(46, 32, 24, 22, colours.white),
      ],
      { filter: soft(5, { light: 0.5, shade: 0.4 }) },
    ),
  );

/** A glint of light with four points. */
const sparkle = () =>
  drawing(56, 56, [
    circle(28, 28, 12, { fill: '#FFF7CF', opacity: 0.8, filter: blur(5) }),
    path('M28 2 Q30 26 54 28 Q30 30 28 54 Q26 30 2 28 Q26 26 28 2Z', '#FFFFFF'),
  ]);

/**
 * What effects are put together from: the game moves, turns and tints these few pictures. White ones take the colour
 * that an effect gives them.
 */
export default atlas(
  'effect',
  {
    'glow.png': glow,
    'puff.png': puff,
    'sparkle.png': sparkle,
    'star.png': () =>
      drawing(
        52,
        52,
        path(starShape(26, 28, 21), {
          fill: down('#FFE98A', tones.honey.main),
          stroke: tones.honey.main,
          strokeWidth: 4,
          filter: soft(4),
        }),
      ),
    'ring.png': () => drawing(160, 160, circle(80, 80, 72, { stroke: '#FFFFFF', strokeWidth: 10, opacity: 0.9 })),
    'confetti.png': () => drawing(16, 24, rect(1, 1, 14, 22, 5, '#FFFFFF')),
    'smell.png': () =>
      drawing(26, 64, path('M13 60 Q2 48 13 36 Q24 24 13 4', { stroke: '#9CB36A', strokeWidth: 6, opacity: 0.75 })),
  },
  { scale: 1.5 },
);
