import { expect, test } from 'vitest';
import { longestWait, type Wait } from '#content/economy/pace';
import type { Route } from '#protocol/routes';
import { soloPlayer } from '#server/testing/soloPlayer';
import { testFolder } from '#server/testing/testPlayer';
import { habits } from './habits';
import { SimulatedPlayer } from './SimulatedPlayer';
import { StageDiary } from './StageDiary';

test.each(Object.keys(longestWait) as Wait[])('waiting too long (%s) is complained of', (wait) => {
  const complaints: string[] = [];
  const diary = new StageDiary(
    (grievance, details) => complaints.push(`${grievance}: ${details}`),
    () => 'a rattle',
  );
  const waitsFor = { idle: false, goal: false, purchase: false, nextStage: false, [wait]: true };
  diary.spend(longestWait[wait] * 60, waitsFor);
  expect(complaints).toEqual([]);
  diary.spend(1, waitsFor);
  expect(complaints).toEqual([expect.stringMatching(new RegExp(`for ${longestWait[wait]} minutes: a rattle`))]);
});

test('a room that is complete at once is complained of', () => {
  const complaints: string[] = [];
  const diary = new StageDiary(
    (grievance) => complaints.push(grievance),
    () => '',
  );
  const nothing = { idle: false, goal: false, purchase: false, nextStage: false };
  diary.spend(100, nothing);
  diary.noteBought(true);
  diary.spend(900, nothing);
  expect([diary.roomDone, complaints]).toEqual([0.1, ['everything was bought at once']]);
});

test.each<{ route: Route; reply: object; grievance: string }>([
  {
    route: 'game.roomHandler.reqBuyLearn',
    reply: { code: 3005 },
    grievance: 'game.roomHandler.reqBuyLearn was refused with 3005',
  },
  {
    route: 'game.userHandler.reqAddExp',
    reply: { code: 200 },
    grievance: 'the countdown was over before the day was',
  },
])('a server that answers $route wrongly is complained of', async ({ route, reply, grievance }) => {
  const midnight = new Date(2026, 5, 1).getTime();
  const seat = await soloPlayer({ folder: testFolder(), now: midnight });
  const ask: typeof seat.ask = (asked, body) =>
    asked === route ? { reply: reply as never, pushes: [] } : seat.ask(asked, body);
  const player = new SimulatedPlayer({ ...seat, ask }, habits.casual);
  player.playDay(0, midnight);
  await seat.world.players.allSaved();
  expect(player.complaints).toContainEqual(expect.objectContaining({ stage: 1, grievance }));
});
