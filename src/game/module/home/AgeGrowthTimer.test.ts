/*
 * Checks when AgeGrowthTimer asks the server for the next day. grow writes a player record, sets
 * the server time and starts the timer; secondsOfDay then moves the clock until the request shows
 * up among those asked. The session is started anew for each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from '#engine';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { newRecord } from '#server/player/newRecord';
import { type ScriptedServers, startSession } from '#session/testing/startSession';
import { UserController } from '#session/UserController';
import { AgeGrowthTimer } from './AgeGrowthTimer';

const NOW = 1_700_000_000;
let servers: ScriptedServers;

beforeEach(() => {
  servers = startSession();
});

function grow(record: Partial<PlayerRecord> = {}): void {
  const user = UserController.getInstance().getUserInfo();
  user.writeData({ ...newRecord(1, 'anna', NOW), ...record });
  // Record and server time must be in place before start, which works out the rest of the day from
  // them.
  user.setServerTime(NOW * 1000);
  AgeGrowthTimer.getInstance().start();
}

/** Seconds, to a tenth, until the next day is asked for, or nothing when that takes more than a minute. */
function secondsOfDay(): number | undefined {
  for (let ms = 10; ms <= 60_000; ms += 10) {
    clock.tick(10);
    if (servers.takeAsked().includes('game.userHandler.reqAddExp')) return Math.round(ms / 100) / 10;
  }
  return undefined;
}

// The request goes out on the tick after the count has reached zero, so 19 seconds mean 18 to
// count down, and ten seconds fewer leave 9. A day long over still waits for its first tick. With
// the robot the same 19 ticks take about 0.67 seconds each, together 12.7.
test.each([
  { name: 'a day that begins', record: {}, seconds: 19 },
  { name: 'a day that began ten seconds ago', record: { add_time: NOW - 10 }, seconds: 9 },
  { name: 'a day that was over long ago', record: { add_time: NOW - 1000 }, seconds: 1 },
  { name: 'a day with a time robot', record: { age_buff_time: NOW + 600 }, seconds: 12.7 },
  { name: 'a day that waits for the monthly bonus', record: { stop_work: 1 }, seconds: undefined },
])('$name ends after $seconds seconds', ({ record, seconds }) => {
  grow(record);
  expect(secondsOfDay()).toBe(seconds);
});

test('a day goes on while the device sleeps', () => {
  grow();
  // One leap instead of small steps: the tick due after a second comes 59 seconds late, beyond the
  // 2 seconds allowed, and so the rest of the day is worked out again.
  clock.tick(60_000);
  expect(servers.takeAsked()).toContain('game.userHandler.reqAddExp');
});
