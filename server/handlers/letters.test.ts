import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { testPlayer } from '../testing/testPlayer';

const enclosed = tables.notice.find(({ reward }) => reward)!;
const awaited = tables.notice.find(({ type }) => type === 1)!;

test('what lies in a letter is taken once', async () => {
  const { ask, player } = await testPlayer({ flower: 0, chip: 0 });
  const take = (nid: number) => ask('game.sumHandler.getNoticeReward', { nid }).reply.code;
  expect([take(enclosed.id), take(enclosed.id), take(awaited.id), take(99)]).toEqual([200, 400, 400, 400]);
  // A text that looks like the letter's number isn't another letter.
  expect(take(`${enclosed.id}` as never)).toBe(400);
  expect(player.record).toMatchObject({ flower: 20, chip: 5 });
  expect(ask('game.sumHandler.reqSumData', {}).reply.data2).toEqual({ [enclosed.id]: { nid: enclosed.id } });
});

test('a cheer costs flowers and is counted for everybody', async () => {
  const { ask } = await testPlayer({ flower: 30 });
  const cheer = () => ask('match.matchHandler.addNotice', { id: awaited.id }).reply;
  expect(cheer()).toMatchObject({ code: 200, flower: 10, data: { [awaited.id]: { num: 1 } } });
  expect(cheer().code).not.toBe(200);
  expect(ask('match.matchHandler.reqNoticeData', {}).reply.data).toEqual({ [awaited.id]: { num: 1 } });
});
