/*
 * Checks which level pictures `picturesOf` gives for a thing, and in what order. `seen` makes up a
 * thing and its rows from the first decoration row and returns the levels left over, which the
 * table of cases compares. A separate test covers a row that has nothing to draw.
 */
import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { BuildType } from '#protocol/enums/BuildType';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';
import { picturesOf } from './roomRules';

const { CanBuy, AlreadyOwned, MaxLimit } = StudyBuildState;

/** Levels whose pictures are seen; `gone` says at which level of the thing each one goes. */
function seen(type: BuildType, lv: number, gone: number[] = [0], study = CanBuy): number[] {
  // `gone[0]` belongs to level 1. A level beyond the end of the array has no row and gives null.
  const rowOf = (level: number) =>
    gone[level - 1] === undefined
      ? null
      : { ...tables.decorate_type[0]!, type, lv: level, img: 'a.png', img_displayed: gone[level - 1]! };
  const build = { build_id: 1, stage: 1, type, lv, buy: 0, used: 0, num: 0 };
  return picturesOf(build, study, rowOf).map((row) => row.lv);
}

// With level 3 and [2, 0, 0], level 1 goes because 3 is not below 2, while 0 keeps the other two;
// the highest comes first.
test.each([
  { name: 'furniture nobody bought', levels: seen(BuildType.Bedroom, 0), expected: [] },
  { name: 'a first level that the second replaces', levels: seen(BuildType.Bedroom, 3, [2, 0, 0]), expected: [3, 2] },
  { name: 'each level in place of the last', levels: seen(BuildType.Bedroom, 3, [2, 3, 4, 5, 0]), expected: [3] },
  { name: 'a thing to learn with that was never bought', levels: seen(BuildType.Study, 0), expected: [] },
  { name: 'one that can be used', levels: seen(BuildType.Study, 1, [0], AlreadyOwned), expected: [1] },
  { name: 'one that is used up for good', levels: seen(BuildType.Study, 1, [0], MaxLimit), expected: [1] },
  { name: 'the trash can', levels: seen(BuildType.Trash, 1), expected: [1] },
  { name: 'a gift', levels: seen(BuildType.Gift, 1), expected: [] },
])('the room shows $name', ({ levels, expected }) => {
  expect(levels).toEqual(expected);
});

test('a thing without picture and place stays out of the room', () => {
  // Both texts have to be empty, since a row with either of them is kept.
  const row = { ...tables.decorate_type[0]!, img: '', coordinate: '' };
  const build = { build_id: 1, stage: 1, type: BuildType.Bedroom, lv: 1, buy: 0, used: 0, num: 0 };
  expect(picturesOf(build, CanBuy, () => row)).toEqual([]);
});
