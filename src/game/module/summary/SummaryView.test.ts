import { expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Digits, RichText } from '#engine';
import { tap } from '#engine/testing';
import { AgeGrowthTimer } from '#game/module/home/AgeGrowthTimer';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { SummaryController } from './SummaryController';

async function lookBack(record: Partial<PlayerRecord>) {
  const game = await startBesideServer(record);
  SummaryController.getInstance().init();
  SummaryController.getInstance().reqSumData();
  UIManager.getInstance().open(ScreenId.Summary);
  game.play(1);
  return game;
}

const isOpen = () => UIManager.getInstance().isShow(ScreenId.Summary);

test('the cross lets the child grow on; when its request fails, it can be tapped again', async () => {
  const { node, play, player } = await lookBack({ exp: 365, if_change: 1, wisdom: 500 });
  expect(node<Digits>('fontAge').value).toBe(0);
  const { connection } = PacketManager.getInstance();
  PacketManager.getInstance().connection = {
    Request: () => PacketManager.getInstance().dispatchPacket('game.userHandler.ageUp', { code: 500 }),
  };
  tap(node('btnClose'));
  play(1);
  expect([isOpen(), player.record.if_change]).toEqual([true, 1]);

  PacketManager.getInstance().connection = connection;
  const start = vi.spyOn(AgeGrowthTimer.getInstance(), 'start');
  tap(node('btnClose'));
  play(1);
  expect([isOpen(), player.record.if_change]).toEqual([false, 0]);
  expect(UserController.getInstance().getUserInfo().getChange()).toBe(0);
  expect(start).toHaveBeenCalledOnce();
});

test('the years can be leafed through, and one without a record says so', async () => {
  const { node, play } = await lookBack({ exp: 730, if_change: 0 });
  const tips = vi.mocked(GameUtil.flyTips);
  const page = () => [node('btnLeft').visible, node<Digits>('fontAge').value, node('btnRight').visible];
  expect(page()).toEqual([true, 1, false]);
  expect(node<RichText>('htmlSocial').html).toBe(GameUtil.getDictionaryByKey(TextId.noDataYet));
  expect(tips).toHaveBeenCalledWith(GameUtil.getDictionaryByKey(TextId.noDataYet));
  tap(node('btnLeft'));
  expect(page()).toEqual([false, 0, true]);
  expect(node<RichText>('htmlNotice').html).toContain('特长');
  // Nothing is due, so closing asks the server for nothing.
  PacketManager.getInstance().connection = undefined as never;
  tap(node('btnClose'));
  play(1);
  expect(isOpen()).toBe(false);
});

test.each([
  { name: 'the first one', record: { exp: 365, if_change: 1 }, unlock: />0</ },
  { name: 'the first one of a stage', record: { exp: 3 * 365, stage: 2, if_change: 1 }, unlock: /进入新的阶段.*幼儿/ },
])('what a year has brought: $name', async ({ record, unlock }) => {
  const { node } = await lookBack(record);
  expect(node<RichText>('htmlSummary').html).toMatch(/<span.*\d/);
  expect(node<RichText>('htmlLock').html).toMatch(unlock);
});
