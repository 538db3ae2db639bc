import { expect, onTestFinished, test, vi } from 'vitest';
import { ItemType } from '#protocol/enums/ItemType';
import { give, pay } from '../economy/goods';
import { type Context, refuse } from '../handler';
import { AllPlayers } from '../player/AllPlayers';
import { later } from '../state/later';
import { states } from '../state/playerState';
import { soloPlayer } from '../testing/soloPlayer';
import { testFolder } from '../testing/testPlayer';

const NOON = new Date(2026, 5, 1, 12).getTime();

async function twoPlayers() {
  const folder = testFolder();
  const solo = await soloPlayer({ folder, now: NOON, record: { flower: 10 } });
  const friend = solo.world.players.create('friend', NOON / 1000, { flower: 3 });
  await solo.world.players.allSaved();
  onTestFinished(() => solo.world.players.allSaved());
  return { ...solo, folder, friend };
}

const giveFlowers = (friendId: number, num: number) => (context: Context) => {
  const friend = context.players.byId(friendId);
  if (!friend || !pay(context, ItemType.FLOWER, num)) return refuse();
  give(context.as(friend), [{ type: ItemType.FLOWER, num }]);
  if (num === 7) throw new Error('in the middle of it');
  return {};
};

test('a present reaches a friend who is away, and both know of it after a restart', async () => {
  const { world, player, friend, folder } = await twoPlayers();
  const { pushes, saved } = world.run(player, 'present', giveFlowers(friend.id, 4));
  expect(pushes).toEqual([{ to: friend, route: 'onUserAttr', body: { 10003: 4 } }]);
  await saved;
  const after = new AllPlayers(folder);
  expect([player, friend].map(({ id }) => after.byId(id)!.record.flower)).toEqual([6, 7]);
});

test('what fails half-way has changed neither of them', async () => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { world, player, friend } = await twoPlayers();
  expect(world.run(player, 'present', giveFlowers(friend.id, 7))).toMatchObject({ reply: { code: 500 }, pushes: [] });
  expect([player.record.flower, friend.record.flower]).toEqual([10, 3]);
  complaint.mockRestore();
});

test('what is done to a friend on a new day counts for that day', async () => {
  const { world, player, friend } = await twoPlayers();
  friend.record.friend_coin_limit = 20;
  world.clock.pass(24 * 3600_000);
  const count = (context: Context) => {
    context.as(friend).player.record.friend_coin_limit += 5;
    return {};
  };
  world.run(player, 'visit', count);
  world.run(friend, 'look', () => ({}));
  expect(friend.record.friend_coin_limit).toBe(5);
});

test('what is planned happens once, in its order, when its time has come', async () => {
  const heard: string[] = [];
  const callLater = later('testCalls', ({ player }, words: string) => void heard.push(`${player.id} ${words}`));
  onTestFinished(() => void states.delete('testCalls'));
  const { world, player, friend, passSeconds } = await twoPlayers();
  const request = () => world.run(friend, 'look', () => ({}));
  world.run(player, 'plan', (context) => {
    callLater(context.as(friend), 60, 'second');
    callLater(context.as(friend), 30, 'first');
    callLater(context.as(friend), 90, 'third');
    callLater(context.as(friend), 40, 'first');
    return {};
  });
  request();
  expect(heard).toEqual([]);
  passSeconds(60);
  for (let i = 0; i < 2; i++) request();
  expect(heard).toEqual([`${friend.id} first`, `${friend.id} second`]);
});
