import { expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Digits, List } from '#engine';
import { tap } from '#engine/testing';
import { FriendController } from '#game/module/friend/FriendController';
import { TurntableController } from '#game/module/turntable/TurntableController';
import { CashTask } from '#protocol/enums/CashTask';
import { ownPlayer } from '#session/ownPlayer';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { RedBagController } from './RedBagController';
import type { ItemRedBagTask } from './runtime/ItemRedBagTask';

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

test('whoever has signed in and plays past midnight can sign in again', async () => {
  const game = await startBesideServer();
  game.world.clock.set(new Date(2021, 1, 12, 10).getTime());
  const redBag = RedBagController.getInstance();
  redBag.init();
  vi.spyOn(redBag, 'getActivityCondition').mockReturnValue(true);
  redBag.getCashData();
  game.open(ScreenId.redTask);
  const visit = game.node<List<unknown, ItemRedBagTask>>('lstTask').cellAt(0)!;
  const shown = () => [visit.lbTitle.text, visit.btnGet.text];
  tap(visit.btnGet);
  expect(shown()).toEqual(['累计签到1天(1/1)', '领取']);
  game.passSeconds(86_400);
  UserController.getInstance().beginDay();
  expect(shown()).toEqual(['累计签到2天(1/2)', '签到']);
});

test('whoever was disconnected before the open red bag can still withdraw, and sees when it is done', async () => {
  const { breakLineAt, logIn, node, open, player } = await startBesideServer({ cash: 50 });
  RedBagController.getInstance();
  ownPlayer().cash_over.setData(500);
  logIn();
  open(ScreenId.redTask);
  breakLineAt('game.cashHandler.reqGetCash', true);
  tap(node('btnPickUp'));
  expect(player.record.cash).toBe(0);
  const balance = () => String((node('vBalance').findByName('nMin') as Digits).value);
  expect(balance()).toBe('50');
  logIn();
  expect(balance()).toBe('00');
});
