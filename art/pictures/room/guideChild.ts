import { atlas, drawing } from '#art/atlas';
import { place } from '#art/kit/svg';
import { babyOverEdge, cradle } from '#art/room/cradle';

const baby = (mood: 'happy' | 'laugh', tilt: number) => () =>
  drawing(194, 204, place(97, 172, babyOverEdge(mood, tilt)));

/** The room of a new player: the cradle, and the baby in three pictures that are shown in turn. */
export default atlas(
  'guideWelcome/child',
  {
    'bed0.png': () => drawing(330, 274, place(165, 256, cradle(), { scale: 0.94 })),
    'dk1.png': baby('happy', -3),
    'dk2.png': baby('laugh', 0),
    'dk3.png': baby('happy', 3),
  },
  { folder: 'guideWelcome' },
);
