import { atlas, drawing } from '#art/atlas';
import { icon } from '#art/kit/icon';

/** What he brings home from school; the panel's upper edge hides its foot. */
export default atlas('offlineAttr', {
  'school.png': () =>
    drawing(380, 190, [
      icon('school', 190, 98, 176),
      icon('books', 66, 140, 96, { rotate: -6 }),
      icon('backpack', 316, 134, 104, { rotate: 6 }),
    ]),
});
