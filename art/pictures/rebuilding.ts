import { atlas, type Draws, drawing } from '#art/atlas';
import { soft } from '#art/kit/light';
import { down, group, path, place, rect, type Svg } from '#art/kit/svg';
import { type ToneName, tones } from '#art/kit/tones';
import type { Reach } from '#art/photos/bentLimbs';
import { figure } from '#art/photos/figures';
import type { Pose } from '#art/photos/poses';
import { held } from '#art/photos/props';

/* His parents at work before the new room. */

const PARENT = { width: 460, height: 580, feet: 550 };

const hardHat = (tone: ToneName): Svg => {
  const { light, main, lip } = tones[tone];
  return group(
    [
      path('M-66 -26 C-70 -106 70 -106 66 -26Z', down(light, main)),
      path('M-12 -84 C-10 -92 10 -92 12 -84 L14 -30 H-14Z', { fill: light, opacity: 0.8 }),
      rect(-80, -36, 160, 17, 8, lip),
    ],
    { filter: soft(5) },
  );
};

const roller = (colour: string): Svg =>
  group(
    [
      rect(-7, -22, 14, 54, 7, '#A5583A'),
      path('M0 -18 V-44 H46 V-70 H38', { stroke: '#B9AEB4', strokeWidth: 6 }),
      rect(-42, -88, 82, 36, 12, colour),
    ],
    { filter: soft(3.5) },
  );

const parent = (who: 'father' | 'mother', arm: Reach, lean: number, tool: Svg): Draws => {
  const pose: Pose = { arms: [[7, 0.62], arm], lean };
  const onHead = hardHat(who === 'father' ? 'honey' : 'mint');
  return () =>
    drawing(
      PARENT.width,
      PARENT.height,
      place(PARENT.width / 2, PARENT.feet, figure({ who, pose, mood: 'joy', onHead, right: tool })),
    );
};

const paint = place(0, 0, roller(tones.rose.main), { rotate: 16 });

export default atlas(
  'rebuilding',
  {
    'father_0.png': parent('father', [146, 0.9], -3, held('hammer', 112, 16, -34, 8)),
    'father_1.png': parent('father', [104, 0.8], 3, held('hammer', 112, 34, -20, 52)),
    'mother_0.png': parent('mother', [152, 0.94], -2, paint),
    'mother_1.png': parent('mother', [112, 0.86], 2, paint),
  },
  { scale: 0.75 },
);
