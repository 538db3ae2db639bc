import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { testPlayer } from '../../testing/testPlayer';

const TRICK = 1;
/** He has to learn it. */
const ABILITY = 142;

test('a shared recording brings a trick, once however often it is told, and only so often a day', async () => {
  const { ask, passSeconds, player } = await testPlayer();
  const share = (id: number) => ask('game.userHandler.shareReward', { id });
  expect(share(ABILITY).reply.code).toBe(400);
  expect(share(TRICK).pushes).toEqual([['onCard', expect.objectContaining({ card_id: TRICK, num: 1 })]]);
  expect(share(TRICK).pushes).toEqual([]);
  const limit = tables.config.get(33)!.data1;
  for (let i = 0; i < limit; i++) {
    passSeconds(60);
    share(TRICK);
  }
  expect([share(TRICK).reply.share_num, player.record.share_num]).toEqual([undefined, limit]);
});
