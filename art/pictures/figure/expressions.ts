import { atlas, drawing } from '#art/atlas';
import { face } from '#art/figure/head';
import { headLook } from '#art/figure/parts';
import { stages } from '#art/figure/proportions';
import { place } from '#art/kit/svg';

const SIZE = 84;

/** His head at each age, pleased or not with how things go. */
export default atlas(
  'expression',
  Object.fromEntries(
    stages.flatMap((stage) => {
      const look = headLook(stage);
      const scale = (SIZE - 6) / (2.44 * Math.max(look.width, look.height));
      const head = (mood: 'joy' | 'sad') => () =>
        drawing(SIZE, SIZE, place(SIZE / 2, SIZE / 2 + look.height * 0.13 * scale, face(look, mood), { scale }));
      return [
        [`good_${stage}.png`, head('joy')],
        [`bad_${stage}.png`, head('sad')],
      ];
    }),
  ),
);
