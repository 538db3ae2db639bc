import { beforeEach, expect, test } from 'vitest';
import { Box, clock } from '#engine';
import { passTime, resetEngine, tap } from '#engine/testing';
import { HomeController } from '#game/module/home/HomeController';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { ResultCode } from '#protocol/ResultCode';
import { type ScriptedServers, startSession } from '#session/testing/startSession';
import { UserController } from '#session/UserController';
import type { GarbageItem } from './GarbageItem';

const ADD = 'game.userHandler.reqAddGarbage';
const CLEAN = 'game.userHandler.reqCleanGarbage';

let servers: ScriptedServers;
let screen: Box;

beforeEach(() => {
  resetEngine();
  servers = startSession();
  screen = new Box({ w: 750, h: 1334 });
});

/** Enters a room with so much garbage on its floor. */
async function enterRoom(record: Partial<PlayerRecord>): Promise<void> {
  UserController.getInstance()
    .getUserInfo()
    .writeData({ stage: 1, guide: 5, exp: 20, energy_state: 0, ...record });
  HomeController.getInstance().getRoomDirector().enterRoom(screen);
  passTime(600);
  await Promise.resolve();
  servers.takeAsked();
}

const pieces = () => (screen.findByName('garbages')?.children ?? []) as GarbageItem[];
const asked = (route: string) => servers.takeAsked().filter((one) => one === route).length;

test('two taps on a piece sweep it once, and it goes', async () => {
  await enterRoom({ garbage_num: 3 });
  const [piece] = pieces();
  tap(piece!);
  tap(piece!);
  expect(asked(CLEAN)).toBe(1);
  passTime(2000);
  expect(pieces()).toHaveLength(2);
});

test.each([
  { name: 'once a minute', record: {}, requests: 3 },
  { name: 'not before the child is old enough', record: { exp: 9 }, requests: 0 },
  { name: 'not on a full floor', record: { garbage_num: 20 }, requests: 0 },
])('new garbage is asked for $name', async ({ record, requests }) => {
  await enterRoom(record);
  // However often the room is entered.
  await enterRoom(record);
  for (let i = 0; i < 3; i++) clock.tick(60_000);
  expect(asked(ADD)).toBe(requests);
});

test('a new count brings one piece, the old one none', async () => {
  await enterRoom({ garbage_num: 1 });
  servers.next[ADD] = [3, 3].map((garbage_num) => ({ code: 200, garbage_num, mood_user_laji: 0 }));
  for (const expected of [2, 2]) {
    clock.tick(60_000);
    servers.answerAll();
    expect(pieces()).toHaveLength(expected);
  }
});

test('a floor that the server knows to be empty is emptied', async () => {
  await enterRoom({ garbage_num: 3 });
  servers.next[CLEAN] = [{ code: ResultCode.GarbageNotFound }];
  tap(pieces()[0]!);
  servers.answerAll();
  expect(pieces()).toHaveLength(0);
  expect(UserController.getInstance().getUserInfo().getGarbageNum()).toBe(0);
});

test('the machine sweeps one piece after the other until its time is over', async () => {
  const now = 1_700_000_000;
  UserController.getInstance()
    .getUserInfo()
    .setServerTime(now * 1000);
  await enterRoom({ garbage_num: 9, auto_clean: now + 5 });
  for (let i = 0; i < 10; i++) passTime(1000);
  const swept = asked(CLEAN);
  expect(swept).toBeGreaterThanOrEqual(3);
  expect(swept).toBeLessThanOrEqual(5);
  expect(pieces()).toHaveLength(9 - swept);
});
