import { expect, test } from 'vitest';
import { ShopReceiveState } from '#protocol/enums/ShopReceiveState';
import { ShopType } from '#protocol/enums/ShopType';
import { barLength, restAfter, stateOfHour } from './mallRules';

const { CanReceive, CdTime, MaxLimit, TimeOut } = ShopReceiveState;
const at = (hour: number, minute = 0, day = 2) => new Date(2026, 5, day, hour, minute).getTime();

test.each([
  { name: 'before noon', now: at(11, 59), state: CdTime, until: at(12) },
  { name: 'at noon', now: at(12), state: CanReceive, until: at(13) },
  { name: 'when it was taken today', now: at(12, 30), taken: at(12, 10), state: TimeOut, until: at(13) },
  {
    name: 'when it was taken yesterday at that time',
    now: at(12, 30),
    taken: at(12, 10, 1),
    state: CanReceive,
    until: at(13),
  },
  { name: 'in the afternoon', now: at(13), taken: at(12, 10), state: CdTime, until: at(18) },
  { name: 'in the evening', now: at(18), taken: at(12, 10), state: CanReceive, until: at(19), index: 1 },
  { name: 'when both were taken', now: at(18, 5), num: 2, state: MaxLimit },
  { name: 'at night', now: at(19), state: MaxLimit },
])('the parcel $name', ({ now, taken = 0, num = taken ? 1 : 0, index = 0, state, until }) => {
  expect(stateOfHour({ num, time: taken / 1000 }, [12, 18], now)).toEqual({ state, index, until });
});

test('each surprise has a rest of its own', () => {
  const rests = (shop_id: ShopType) => [0, 1, 2, 3].map((times) => restAfter({ shop_id, cd_time: '30_60' }, times));
  expect(rests(ShopType.Free)).toEqual([0, 30, 60, 0]);
  expect(rests(ShopType.Flower)).toEqual([30, 30, 30, 30]);
});

test.each([
  [0, 0],
  [3, 19],
  [5, 33],
  [10, 93],
  [20, 194],
  [45, 335],
  [60, 396],
  [75, 396],
])('after %i minutes the bar is %i long', (minutes, length) => {
  expect(barLength(minutes, [5, 15, 30, 60])).toBe(length);
});
