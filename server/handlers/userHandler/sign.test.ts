import { expect, test } from 'vitest';
import { workIncome } from '../../state/work';
import { testPlayer } from '../../testing/testPlayer';

const DAY = 24 * 3600;

test('every day brings its present once, seven days long', async () => {
  const { ask, passSeconds, player, world } = await testPlayer({ flower: 0, chip: 0 });
  let income = 0;
  for (let day = 1; day <= 7; day++) {
    world.run(player, 'income', (context) => {
      income = workIncome(context);
      return {};
    });
    const { reply, pushes } = ask('game.userHandler.reqSign', {});
    expect(reply).toMatchObject({ code: 200, sign_day: day, sign_time: `2026060${day}` });
    const present = {
      1: ['onUserAttr', { 10003: 50 }],
      2: ['onClothes', { clothes_id: 10008, own: 1, num: 0 }],
      3: ['onUserAttr', { 10006: 50 }],
      4: ['onUserAttr', { 10003: 100 }],
      5: ['onUserAttr', { 10001: Math.floor(900 * income) }],
      6: ['onUserAttr', { 10003: 200 }],
      7: ['onClothes', { clothes_id: 20009, own: 1, num: 0 }],
    }[day];
    expect(pushes).toContainEqual(present);
    expect(ask('game.userHandler.reqSign', {}).reply.code).not.toBe(200);
    passSeconds(DAY);
  }
  expect(ask('game.userHandler.reqSign', {}).reply.code).not.toBe(200);
  expect(player.record).toMatchObject({ flower: 350, chip: 50, sign_day: 7 });
});

test('a day can’t be had again by putting the clock back', async () => {
  const { ask, passSeconds } = await testPlayer();
  expect(ask('game.userHandler.reqSign', {}).reply.code).toBe(200);
  passSeconds(-DAY);
  expect(ask('game.userHandler.reqSign', {}).reply.code).not.toBe(200);
});
