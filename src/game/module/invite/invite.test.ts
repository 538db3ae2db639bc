import '#app/start/controllers';
import { expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { List } from '#engine';
import { tap } from '#engine/testing';
import { DailyController } from '#game/module/daily/DailyController';
import type { DailyInvitePanel } from '#game/module/daily/runtime/DailyInvitePanel';
import type { DailyTabItem } from '#game/module/daily/runtime/DailyTabItem';
import { startBesideServer } from '#game/module/working/testing/besideServer';
import { PlatformManager } from '#platform/PlatformManager';
import { DailyTabType } from '#protocol/enums/DailyTabType';
import { ShareType } from '#protocol/enums/ShareType';
import { InviteRefusal } from '#protocol/ResultCode';
import type { InviteInfo } from '#protocol/routes/inviteHandler';
import { inviteState } from '#server/state/invites';
import { InviteController } from './InviteController';
import type { InviteItem } from './runtime/InviteItem';

const guest = (grid_pos: number, flag = 0, face = ''): InviteInfo => ({
  id: 100100 + grid_pos,
  grid_pos,
  name: '小华家',
  flag,
  face,
});

async function openTable(...guests: InviteInfo[]) {
  const game = await startBesideServer([6], { flower: 10 });
  DailyController.getInstance();
  inviteState.set(game.player, guests);
  InviteController.getInstance().reqInviteData();
  UIManager.getInstance().open(ScreenId.Daily, null, DailyTabType.Invite);
  game.play(1);
  const { listInvite } = game.node<DailyInvitePanel>(`item${DailyTabType.Invite}`);
  const cell = (place: number) => listInvite.cellAt(place - 1)!;
  return { ...game, cell, model: InviteController.getInstance().getModel() };
}

const seen = ({ btnInvite, imgComplete, imgHead, imgYes }: InviteItem) => ({
  button: btnInvite.visible && (btnInvite.imgGet.visible ? 'take' : 'invite'),
  isTaken: imgComplete.visible,
  isThere: imgYes.visible,
  head: imgHead.skin.split('/').pop(),
});

test('each friend sits in a place of his own, whatever the order in which the server names them', async () => {
  const { cell, model } = await openTable(guest(3), guest(1, 1, 'npc/ba_normal.jpg'), { ...guest(2), id: 0 });
  expect(seen(cell(1))).toEqual({ button: false, isTaken: true, isThere: true, head: 'ba_normal.jpg' });
  expect(seen(cell(2))).toMatchObject({ button: 'invite', isTaken: false, isThere: false });
  expect(seen(cell(3))).toEqual({ button: 'take', isTaken: false, isThere: true, head: 'mom_normal.jpg' });
  expect([model.getInviteRed(), model.getFirstCanReceiveReward()]).toEqual([true, 1]);
});

test('who comes while the table is on the screen sits down at once, and his reward is taken once', async () => {
  const { cell, model, node, player } = await openTable();
  const hasRedTab = () => node<List<unknown, DailyTabItem>>('listTab').cellAt(1)!.redTips.visible;
  const share = vi.spyOn(PlatformManager.getInstance().getSdk(), 'share');
  tap(cell(1).btnInvite);
  expect(share).toHaveBeenCalledWith(ShareType.InviteShare);

  inviteState.of(player).push(guest(1));
  model.updateInviteInfo(guest(1));
  expect(seen(cell(1))).toMatchObject({ button: 'take', isThere: true });
  expect(hasRedTab()).toBe(true);
  tap(cell(1).btnInvite);
  expect(player.record.flower).toBe(20);
  expect(seen(cell(1))).toMatchObject({ button: false, isTaken: true });
  expect(hasRedTab()).toBe(false);
});

test('coins of a reward fly out of its button, flowers come without', async () => {
  const { cell, player } = await openTable(guest(1), guest(2));
  const coins = vi.spyOn(GameUtil, 'showMoneyEffect').mockImplementation(() => {});
  tap(cell(1).btnInvite);
  expect(coins).not.toHaveBeenCalled();
  const { money } = player.record;
  tap(cell(2).btnInvite);
  expect(coins).toHaveBeenCalledWith(cell(2).btnInvite, 20, 300);
  expect(player.record.money).toBeGreaterThan(money);
});

test('yesterday’s reward is refused with a word, and the place is free again', async () => {
  const { cell, player } = await openTable(guest(1));
  const tell = vi.fn();
  PacketManager.getInstance().tellRefusal = tell;
  inviteState.set(player, []);
  tap(cell(1).btnInvite);
  expect(tell).toHaveBeenCalledWith(InviteRefusal.NobodyCame);
  expect(player.record.flower).toBe(10);
  expect(seen(cell(1))).toMatchObject({ button: 'invite', isThere: false });
});
