import { expect, test } from 'vitest';
import { nearestFree } from './captionPlace';

const between = (top: number, bottom: number) => ({ top, bottom });

test.each([
  { name: 'where it is wanted', taken: [between(0, 560), between(640, 1000)], place: 600 },
  { name: 'just above a text', taken: [between(590, 800)], place: 550 },
  { name: 'just below, when that is nearer', taken: [between(500, 610)], place: 650 },
  { name: 'past a gap that is too narrow', taken: [between(540, 620), between(660, 700)], place: 500 },
  { name: 'on the screen', taken: [between(50, 900)], place: 940 },
  { name: 'nowhere', taken: [between(50, 950)], place: undefined },
])('a caption stands $name', ({ taken, place }) => {
  expect(nearestFree(600, 80, taken, 1000)).toBe(place);
});
