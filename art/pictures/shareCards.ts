import { picture } from '#art/atlas';
import { seedOf } from '#art/photos/air';
import { album } from '#art/photos/album/album';
import { compose } from '#art/photos/compose';

/** Photos from a childhood, in the order of what the shared cards say. */
const photos = [
  'fromThePram',
  'breakfastAtThree',
  'leafAndBaby',
  'helloLittleWang',
  'summit',
  'flour',
  'firstConcert',
  'hundredDays',
  'halfPastEleven',
] as const;

export default photos.map((name, index) =>
  picture(`share/share00${index + 1}.jpg`, () => compose(album[name], seedOf(name)), { scale: 1, opaque: true }),
);
