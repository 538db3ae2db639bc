import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { testPlayer } from '../testing/testPlayer';

test('whoever likes a drawing does so once, however many likes he has', async () => {
  const { ask, player, world } = await testPlayer({ like_num: 0 });
  world.clock.set(new Date(2020, 8, 20, 12).getTime());
  const [first, second] = tables.fan_works.filter(({ session }) => session === tables.config.get(65)!.data1);
  const like = (id: number) => ask('match.matchHandler.addDraw', { id }).reply;
  expect(like(first!.id).code).toBe(400);
  ask('game.userHandler.addLikeNum', {});
  expect(like(first!.id)).toMatchObject({ code: 200, like_num: 2, data: { num: 1 } });
  expect(like(first!.id).code).toBe(400);
  expect(like(second!.id)).toMatchObject({ code: 200, like_num: 1, data: { num: 1 } });
  expect(player.record.like_num).toBe(1);
});
