import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { testPlayer } from '../testing/testPlayer';
import { beginSession } from './moments';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

test('a day comes once, however often the clock steps over midnight and back', async () => {
  const { ask, player, world } = await testPlayer();
  const midnight = new Date(2026, 5, 2).getTime();
  const left = [1, -1, 1, -1, 1].map((minutes) => {
    player.record.turn_num = 3;
    world.clock.set(midnight + minutes * MINUTE);
    ask('game.workHandler.reqGetMoney', {});
    return player.record.turn_num;
  });
  expect(left).toEqual([0, 3, 3, 3, 3]);
});

test.each([
  { name: 'hours', ahead: 8 * 60 * MINUTE },
  { name: 'a day', ahead: DAY },
  { name: 'a year', ahead: 365 * DAY },
])('a clock that was $name ahead keeps nothing waiting once it is right', async ({ ahead }) => {
  const { ask, player, world } = await testPlayer({ stage: 5, exp: 4500, money: 1e9 });
  const course = tables.specialty_type.find(({ stage_id }) => stage_id <= 5)!;
  const trip = tables.out_type.find(({ stage_id, time }) => stage_id === 5 && time === 60)!;
  const logIn = () => world.run(player, 'login', (context) => beginSession(context) ?? {});

  world.clock.pass(ahead);
  logIn();
  ask('game.userHandler.reqAddExp', {});
  ask('game.speHandler.addSpeLearn', { pos: 1, sid: course.id, fid: '' });
  expect(ask('game.speHandler.beginSpeLearn', {}).reply.code).toBe(200);
  expect(ask('game.userHandler.reqOut', { id: trip.id, itemId: 0, isGuide: false }).reply.code).toBe(200);
  world.clock.pass(-ahead);
  logIn();

  const { exp } = player.record;
  const heard = new Set<string>();
  for (let minute = 0; minute < 60; minute++) {
    world.clock.pass(MINUTE);
    for (const [route] of ask('game.userHandler.reqAddExp', {}).pushes) heard.add(route);
  }
  expect(player.record.exp).toBeGreaterThan(exp);
  expect(heard).toContain('onEvent');
  expect(ask('game.userHandler.reqOutOver', {}).reply.code).toBe(200);
  expect(ask('game.speHandler.endSpeLearn', {}).reply.code).toBe(200);
  world.clock.pass(2 * DAY);
  expect(ask('game.userHandler.reqSign', {}).reply.code).toBe(200);
});
