import { expect, test, vi } from 'vitest';
import { RankType } from '#protocol/enums/RankType';
import type { RankEntry } from '#protocol/routes/matchHandler';
import { beginSession } from '../state/moments';
import { giveOutfit } from '../state/wardrobe';
import { testPlayer } from '../testing/testPlayer';

async function ranked() {
  const game = await testPlayer({ name: '小明家', wisdom: 500 });
  const list = (type: RankType) => {
    const { reply } = game.ask('match.matchHandler.reqMatchList', { type });
    return Object.values((reply.list ?? {}) as Record<string, RankEntry>);
  };
  const own = (type: RankType) => list(type).find(({ uid }) => uid === game.player.id);
  return { ...game, list, own };
}

test.each([RankType.World, RankType.Collect, RankType.Clothes])(
  'ranking %i holds the player and the families, and nobody’s account',
  async (type) => {
    const { world, list, own } = await ranked();
    world.run(world.players.create('nameless', 0), 'login', (context) => beginSession(context) ?? {});
    expect(list(type)).toHaveLength(25);
    const { point, card, out_card } = own(type)!;
    expect(point + card + out_card).toBeGreaterThan(4);
    expect(JSON.stringify(list(type))).not.toContain('tester');
  },
);

test('whoever is only looked at in a ranking is not stored again', async () => {
  const { world, list } = await ranked();
  const other = world.players.create('other', 0, { name: '小华家' });
  world.run(other, 'login', (context) => beginSession(context) ?? {});
  const storing = vi.spyOn(other, 'commit');
  expect(list(RankType.World).map(({ uid }) => uid)).toContain(other.id);
  expect(storing).not.toHaveBeenCalled();
});

test('a place is kept from the day on which it was reached', async () => {
  const { world, player, own, passSeconds } = await ranked();
  const first = own(RankType.Clothes)!;
  passSeconds(60);
  expect(own(RankType.Clothes)).toEqual(first);
  world.run(player, 'present', (context) => {
    giveOutfit(context, context.tables.clothes_type.find(({ purchase_type }) => purchase_type !== 0)!.id);
    return {};
  });
  expect(own(RankType.Clothes)).toMatchObject({ point: first.point + 1, time: first.time + 60 });
});

test.each([RankType.Friend, 9, -1, 1.5])('there is no ranking %f', async (type) => {
  const { ask } = await ranked();
  expect(ask('match.matchHandler.reqMatchList', { type }).reply.code).toBe(400);
});
