import { expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { List } from '#engine';
import { tap } from '#engine/testing';
import { FriendController } from '#game/module/friend/FriendController';
import { TurntableController } from '#game/module/turntable/TurntableController';
import { CashTask } from '#protocol/enums/CashTask';
import type { CashTaskEntry } from '#protocol/routes/cashHandler';
import { startBesideServer } from '#session/testing/besideServer';
import { RedBagController } from './RedBagController';
import { poolLeft, shownSignStep } from './redBagRules';
import type { ItemRedBagTask } from './runtime/ItemRedBagTask';

test.each([
  {
    name: 'no rest is named yet',
    pool: { remain_prize_pool: ' ', init_prize_pool: '5', withdraw_money: '1.25' },
    left: 375,
  },
  { name: 'more has gone than there was', pool: { remain_prize_pool: '1', withdraw_money: '2' }, left: 0 },
  { name: 'nothing is known', pool: {}, left: 0 },
  { name: 'it is no number', pool: { remain_prize_pool: 'soon' }, left: 0 },
])('of the prize pool $left fen are left where $name', ({ pool, left }) => {
  expect(poolLeft(pool)).toBe(left);
});

test.each([
  { received: [2, 1, 0], hasSigned: true, shown: 1 },
  { received: [2, 1, 0], hasSigned: false, shown: 2 },
  { received: [2, 2, 2], hasSigned: true, shown: 2 },
  { received: [2, 2, 2], hasSigned: false, shown: 2 },
])('of the days $received the one at $shown is shown', ({ received, hasSigned, shown }) => {
  const steps = received.map((state, id) => ({ id, received: state }) as CashTaskEntry);
  expect(shownSignStep(steps, hasSigned)?.id).toBe(shown);
});

test.each([
  { kind: CashTask.Wheel, screen: ScreenId.TurnTable, known: false },
  { kind: CashTask.Wheel, screen: ScreenId.TurnTable, known: true },
  { kind: CashTask.Gift, screen: ScreenId.FriendIndexLayer, known: true },
])('task $kind leads to where it is done, if the player knows the place: $known', async ({ kind, screen, known }) => {
  const { node, play } = await startBesideServer({ guide_func: known ? 2 ** 14 - 1 : 0 });
  TurntableController.getInstance();
  FriendController.getInstance();
  const screens = UIManager.getInstance();
  RedBagController.getInstance().getCashData();
  screens.open(ScreenId.redTask);
  play(1);
  tap(node<List<unknown, ItemRedBagTask>>('lstTask').cellAt(kind - 1)!.btnGet);
  expect([screens.isShow(screen), screens.isShow(ScreenId.redTask)]).toEqual([known, !known]);
  expect(vi.mocked(GameUtil.flyTips).mock.calls).toHaveLength(known ? 0 : 1);
});
