import { expect, test } from 'vitest';
import { plans, ROOM_HEIGHT, STANDS_AT } from '#art/room/shell';
import * as rooms from '#content/items/rooms';
import type { Tables } from '#content/table';
import { tables } from '#content/tables';
import { withPlaces } from './places';

test('the rooms are as large as they are drawn', () => {
  expect(rooms.ROOM_HEIGHT).toBe(ROOM_HEIGHT);
  expect(rooms.STANDS_AT).toBe(STANDS_AT);
  for (const [stage, { width, middle }] of Object.entries(plans)) {
    expect(rooms.roomWidth(Number(stage)), `stage ${stage}`).toBe(width);
    expect(rooms.roomMiddle(Number(stage)), `stage ${stage}`).toBe(middle);
  }
});

test('the newborn lies in front of the bed and the mat', () => {
  const placed = withPlaces(tables);
  const things = placed.decorate_type as Tables['decorate_type'][];
  const [idle] = (placed.motion_type as Tables['motion_type'][]).filter((row) => row.id === 111);
  const orderOf = (id: number) => things.find((row) => row.id === id)!.hierarchy;
  expect(things.find((row) => row.build_id === 10001)?.img).toBe('10001_1.png');
  expect(orderOf(idle!.above_decorate_id)).toBeGreaterThanOrEqual(Math.max(orderOf(100011), orderOf(100031)));
});
