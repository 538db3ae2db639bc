import { expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { families } from '#content/items/families';
import { PlatformManager } from '#platform/PlatformManager';
import { RankType } from '#protocol/enums/RankType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { RankEntry } from '#protocol/routes/matchHandler';
import { startBesideServer } from '#session/testing/besideServer';
import { RankController } from './RankController';

async function ranked(record: Partial<PlayerRecord> = {}) {
  const game = await startBesideServer({ name: '小明家', ...record });
  const rank = RankController.getInstance();
  return { ...game, rank, model: rank.getModel(), host: PlatformManager.getInstance().getSdk() };
}

const entry = (uid: number, values: Partial<RankEntry>): RankEntry => ({
  ...{ uid, name: `${uid}`, son_name: '', face: '', point: 0, card: 0, out_card: 0, time: 0 },
  ...values,
});

test('of two with as many, the earlier stands first; what isn’t a player is left out', async () => {
  const { model } = await ranked();
  const list = {
    a: entry(1, { point: 5, time: 9 }),
    b: entry(2, { point: 5, time: 3 }),
    c: entry(3, { point: 8 }),
    last: entry(4, { point: 99 }),
    d: entry(0, { point: 99 }),
  };
  model.setRankDataByType(RankType.World, list);
  expect(model.getRankDataByType(RankType.World)!.map(({ uid, rank }) => [uid, rank])).toEqual([
    [3, 1],
    [2, 2],
    [1, 3],
  ]);
  model.setRankDataByType(RankType.Collect, [entry(1, { card: 3, out_card: 3 }), entry(2, { card: 5 })]);
  expect(model.getRankDataByType(RankType.Collect)![0]!.uid).toBe(1);
});

test('a hundred are shown; whoever stands behind them knows his place', async () => {
  const { model, player } = await ranked();
  const others = Array.from({ length: 149 }, (_, index) => entry(index + 1, { point: 1000 - index }));
  model.setRankDataByType(RankType.World, [...others, entry(player.id, { point: 1 })]);
  expect(model.getRankDataByType(RankType.World)).toHaveLength(100);
  expect(model.getSelfRankByType(RankType.World)).toMatchObject({ rank: 150, isSelf: true });
});

test.each([
  { stage: 1, from: 6000, to: 10000 },
  { stage: 2, from: 3000, to: 6000 },
  { stage: 7, from: 101, to: 1000 },
])('a player of stage $stage whom the server doesn’t name stands far behind', async ({ stage, from, to }) => {
  const { model } = await ranked({ stage });
  model.setRankDataByType(RankType.Clothes, undefined);
  const own = model.getSelfRankByType(RankType.Clothes)!;
  expect(own.rank).toBeGreaterThanOrEqual(from);
  expect(own.rank).toBeLessThanOrEqual(to);
  model.setRankDataByType(RankType.Clothes, undefined);
  expect(model.getSelfRankByType(RankType.Clothes)).toBe(own);
});

test('each ranking is asked for once', async () => {
  const { rank, play } = await ranked();
  const ask = vi.spyOn(rank, 'reqMatchList');
  for (let i = 0; i < 2; i++) {
    UIManager.getInstance().open(ScreenId.Rank);
    play(1);
    expect(rank.getModel().getRankDataByType(RankType.World)).toHaveLength(families.length + 1);
    UIManager.getInstance().close(ScreenId.Rank);
    play(1);
  }
  expect(ask).toHaveBeenCalledExactlyOnceWith(RankType.World);
});

test('where the host ranks friends, it is told whom, and to leave with the screen', async () => {
  const { host, play } = await ranked();
  const postMessage = vi.fn();
  // Nobody draws on it: the host's part stands in for a page's canvas.
  const canvas = { width: 0, height: 0 } as HTMLCanvasElement;
  Object.assign(host, { haveFriendRank: true, openid: 'anna' });
  vi.spyOn(host, 'getOpenDataContext').mockReturnValue({ canvas, postMessage });
  const types = () => postMessage.mock.calls.map(([{ type }]) => type).filter((type) => type !== 'changeMatrix');
  UIManager.getInstance().open(ScreenId.Rank);
  expect(postMessage).toHaveBeenCalledWith({ type: 'FriendRank', openid: 'anna' });
  play(1);
  UIManager.getInstance().close(ScreenId.Rank);
  play(1);
  expect(types()).toEqual(['FriendRank', 'Clear']);
});

test.each([
  { haveFriendGifts: false, value: '3', gifts: 0 },
  { haveFriendGifts: true, value: '3', gifts: 3 },
  { haveFriendGifts: true, value: undefined, gifts: 0 },
])('gifts of friends, kept on the host: $haveFriendGifts, $value', async ({ haveFriendGifts, value, gifts }) => {
  const { host, model } = await ranked();
  host.haveFriendGifts = haveFriendGifts;
  vi.spyOn(host, 'getUserInteractiveStorage').mockResolvedValue({ encryptedData: '', iv: '' });
  vi.spyOn(GameUtil, 'decrypt').mockResolvedValue({ kv_list: value ? [{ key: '1', value }] : [] });
  await model.updateUserInteractiveStorage();
  expect(model.getFriendGiftNum()).toBe(gifts);
});

test('gifts are only turned into flowers for somebody whom the host has logged in', async () => {
  const { host, rank } = await ranked();
  const tip = vi.spyOn(GameUtil, 'flyTipsByKey').mockImplementation(() => {});
  rank.getFriendReward(3);
  expect(tip).not.toHaveBeenCalled();
  host.loginUserInfo = { openid: 'anna', session_key: 'key' };
  rank.getFriendReward(3);
  expect(tip).toHaveBeenCalledWith(TextId.giftsNotReceived);
});
