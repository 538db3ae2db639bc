import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { ResultCode } from '#protocol/ResultCode';
import { cardState } from '../state/cards';
import { eventState } from '../state/events';
import { testPlayer } from '../testing/testPlayer';

/** A match about physique. */
const MATCH = tables.event_pk.get(101)!;
const TRICK = 1;

async function challenged() {
  const game = await testPlayer();
  const now = Math.floor(game.world.clock.now() / 1000);
  const open = { id: 1, event_id: 101, type: EmergencyType.Pk, stage: 1, completed: 0, completed_time: now + 60 };
  eventState.set(game.player, [open, { ...open, event_id: 1101, type: EmergencyType.Friends }]);
  const report = (event_id: number, double: number) =>
    game.ask('game.eventHandler.reqCompletedEvent', { event_id, double, type: 0 });
  return { ...game, report, record: game.player.record };
}

test('a match that was won counts once, however often its result is told', async () => {
  const { report, record } = await challenged();
  const first = report(101, 1);
  expect(first.reply).toMatchObject({ code: 200, cur_road_blocks: { event_id: 101, completed: 1 } });
  expect(report(101, 1)).toEqual(first);
  expect(record.physical).toBe(MATCH.physical_exp);
  expect(report(101, 2).reply.code).toBe(400);
  expect(record.physical).toBe(MATCH.physical_exp);
});

test('the cat is proud of a match that was won, and does every attribute some good', async () => {
  const { report, record } = await challenged();
  record.stage = 3;
  expect(report(101, 1).reply.obj).toMatchObject({ num: 1 });
  expect([record.physical, record.wisdom]).toEqual([MATCH.physical_exp + 1, MATCH.wisdom_exp + 1]);
});

test('a lost match is over and brings nothing, also when it is called a victory later', async () => {
  const { report, record } = await challenged();
  expect(report(101, 0).reply.code).toBe(200);
  expect(report(101, 1).reply.code).toBe(400);
  expect(record.physical).toBe(0);
});

test.each([
  { what: 'no such event', event: 102, double: 1, code: ResultCode.DataNotFind },
  { what: 'an event that is no match', event: 1101, double: 1, code: ResultCode.DataNotFind },
  { what: 'a hundred victories at once', event: 101, double: 100, code: 400 },
  { what: 'half a victory', event: 101, double: 0.5, code: 400 },
])('a result is refused for $what, and the match stays open', async ({ event, double, code }) => {
  const { report, record } = await challenged();
  expect(report(event, double).reply.code).toBe(code);
  expect(record.physical).toBe(0);
  expect(report(101, 1).reply.code).toBe(200);
});

test('a match may end a little after its time, but not the next day', async () => {
  const { report, passSeconds } = await challenged();
  passSeconds(86_400);
  expect(report(101, 1).reply.code).toBe(400);
});

test('a trick is used up by playing it; what isn’t in the hand can’t be played', async () => {
  const { ask, player } = await testPlayer();
  const use = (card_id: number) => ask('game.cardHandler.reqUseCard', { card_id }).reply;
  expect(use(TRICK).code).toBe(ResultCode.NumNotEnough);
  ask('game.itemHandler.reqAddItem', { type: 8899, id: TRICK, num: 1 });
  expect(use(TRICK)).toMatchObject({ code: 200, cur_road_blocks: { card_id: TRICK, num: 0 } });
  expect(use(TRICK).code).toBe(ResultCode.NumNotEnough);
  // Abilities stay.
  const [ability] = cardState.of(player);
  expect(use(ability!.card_id).code).toBe(ResultCode.NumNotEnough);
  expect(ability!.num).toBe(1);
});
