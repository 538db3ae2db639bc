import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { MiniGameType } from '#protocol/enums/MiniGameType';
import { testPlayer } from '../testing/testPlayer';
import { hasPost } from './events';

const DAY = 86_400_000;
const SATURDAY = new Date(2027, 0, 2, 10).getTime();

test('nine cleared link matches make a photo of a holiday, lost ones bring nothing', async () => {
  const { ask, player, world } = await testPlayer();
  const play = (num: number, mul = 0) => {
    player.record.llk_num = 0;
    world.clock.pass(5000);
    return ask('game.userHandler.endGame', { type: MiniGameType.LinkLink, num, mul }).pushes;
  };
  const pieces = Array.from({ length: 9 }, () => play(40).find(([route]) => route === 'onEventChip')?.[1]);
  const { event_id } = pieces[0] as { event_id: number };
  const places = pieces.map((piece) => (piece as { event_chip: number }).event_chip);
  expect(places.sort()).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9]);
  expect(hasPost(player, event_id)).toBe(false);
  world.clock.pass(60_000);
  expect(play(61, 0.5).map(([route]) => route)).not.toContain('onEventChip');
  expect(hasPost(player, event_id)).toBe(true);
});

test.each([
  { day: 'a Friday', time: SATURDAY - DAY, pieces: 0 },
  { day: 'a Saturday', time: SATURDAY, pieces: 1 },
])('on $day an outing brings $pieces pieces', async ({ time, pieces }) => {
  const { ask, player, world } = await testPlayer({ stage: 2 });
  world.clock.set(time);
  const { id } = tables.out_type.find(({ stage_id }) => stage_id === 2)!;
  Object.assign(player.record, { out_id: id, out_time: time / 1000 - 1 });
  const { pushes } = ask('game.userHandler.reqOutOver', {});
  expect(pushes.filter(([route]) => route === 'onEventChipWeek')).toHaveLength(pieces);
});
