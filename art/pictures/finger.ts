import { atlas, drawing } from '#art/atlas';
import { place } from '#art/kit/svg';
import { pointingHand } from '#art/people/pointingHand';

/** The game places them by the finger's tip: `PointingFinger` has the same numbers. */
export default atlas(
  'effect/finger',
  {
    'down.png': () => drawing(216, 242, place(187, 208, pointingHand(152))),
    'up.png': () => drawing(216, 242, place(15, 9, pointingHand(-28))),
  },
  { scale: 1.5 },
);
