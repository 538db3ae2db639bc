import { expect, test } from 'vitest';
import { testPlayer } from '../testing/testPlayer';

const SATURDAY = new Date(2027, 0, 2, 10).getTime();
const STARS_FOR_AN_ADVERT = 1;
const COINS_FOR_A_STAR = 2;

test('stars buy coins, on weekends and so often a day', async () => {
  const { ask, player, world } = await testPlayer({ stage: 1, star: 0, money: 0 });
  world.clock.set(SATURDAY);
  const exchange = (id: number) => ask('game.inviteHandler.reqExchange', { id }).reply;
  expect(exchange(COINS_FOR_A_STAR).code).not.toBe(200);
  expect(exchange(STARS_FOR_AN_ADVERT)).toMatchObject({ code: 200, star: 5 });
  expect(exchange(COINS_FOR_A_STAR)).toMatchObject({ code: 200, star: 4 });
  for (let i = 1; i < 10; i++) exchange(STARS_FOR_AN_ADVERT);
  expect(exchange(STARS_FOR_AN_ADVERT).code).not.toBe(200);
  expect(player.record.star).toBe(49);
  world.clock.set(SATURDAY + 2 * 86_400_000);
  expect(exchange(STARS_FOR_AN_ADVERT).code).not.toBe(200);
});
