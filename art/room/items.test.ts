import { expect, test } from 'vitest';
import { type Stage, stages } from '#art/figure/proportions';
import { tables } from '#content/tables';
import { BuildType } from '#protocol/enums/BuildType';
import { levels } from './furniture/joinery';
import { type RoomItem, roomItems, roomItemsOf } from './items';
import { plans, ROOM_HEIGHT, STANDS_AT } from './shell';

test('everything that can stand in a room has a picture there', () => {
  const drawn = new Set(roomItems.map(({ stage, build, level }) => `${stage} ${build} ${level}`));
  const missing = tables.decorate_type
    .filter(({ type }) => type !== BuildType.Gift)
    .filter(({ stage_id, build_id, lv }) => !drawn.has(`${stage_id} ${build_id} ${lv}`));
  expect(missing.map(({ name }) => name)).toEqual([]);
});

test('a level gives way to the next one, and the last one stays', () => {
  const cot = roomItems.filter(({ build }) => build === 10001);
  expect(cot.map(({ level, until }) => [level, until])).toEqual(
    levels.map((level) => [level, level === 5 ? 0 : level + 1]),
  );
});

/** The boy's outline at home, with his arms hanging. */
const body = (stage: Stage) => ({
  left: plans[stage].middle - 70,
  right: plans[stage].middle + 70,
  top: STANDS_AT - 160,
});

test.each(stages)('in room %i everything lies inside, and nothing stands in front of the boy', (stage) => {
  const { width } = plans[stage];
  const outside = ({ x, y, width: w, height: h }: RoomItem) =>
    x < -40 || y < 0 || x + w > width + 40 || y + h > ROOM_HEIGHT;
  const { left, right, top } = body(stage);
  const inFront = ({ x, y, width: w, order }: RoomItem) =>
    order > STANDS_AT / 10 && x < right && x + w > left && y < STANDS_AT - 20 && y > top;
  expect(
    roomItemsOf(stage)
      .filter(outside)
      .map(({ file }) => file),
  ).toEqual([]);
  expect(
    roomItemsOf(stage)
      .filter(inFront)
      .map(({ file }) => file),
  ).toEqual([]);
});
