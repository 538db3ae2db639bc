import { expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, type Digits, type List, nodeAt, stage } from '#engine';
import { tap, tapAt } from '#engine/testing';
import { PlatformManager } from '#platform/PlatformManager';
import { SubscribeType } from '#protocol/enums/SubscribeType';
import { puzzleState } from '#server/state/puzzles';
import { startBesideServer } from '#session/testing/besideServer';
import { ActivityController } from './ActivityController';
import type { ActivityHolidayItem } from './runtime/ActivityHolidayItem';
import type { FragmentCollect } from './runtime/FragmentCollect';

/** Beside a player on New Year's Eve, the first day of the holiday. */
async function begin() {
  const game = await startBesideServer();
  clock.reset(new Date(2021, 1, 11, 10).getTime());
  game.world.clock.set(clock.now);
  game.logIn();
  const activity = ActivityController.getInstance();
  activity.init();
  activity.reqActivityData();
  return { ...game, model: activity.getModel() };
}

test('where nobody can be asked, a film brings a piece, and the sixth of a day isn’t shown for nothing', async () => {
  const { model, open, node, play } = await begin();
  const sdk = PlatformManager.getInstance().getSdk();
  sdk.haveInvite = false;
  const films = vi.spyOn(sdk, 'splittingProcess').mockImplementation((_reason, watched) => watched?.());
  open(ScreenId.ActivityDetail, model.getPhotos()[0], model.getActivityInfoById(1));
  const piece = () => node<List<unknown, FragmentCollect>>('listCollect').cellAt(2)!;
  for (let film = 1; film <= 6; film++) {
    tap(piece().btnSendGet);
    expect(UIManager.getInstance().isShow(ScreenId.FragmentReward)).toBe(film <= 5);
    UIManager.getInstance().close(ScreenId.FragmentReward);
    play(1);
    expect(Number((piece().fontNum as Digits).value)).toBe(Math.min(film, 5));
  }
  expect(films).toHaveBeenCalledTimes(5);
  expect(GameUtil.flyTips).toHaveBeenLastCalledWith(GameUtil.getDictionaryByKey(TextId.noVideosLeftToday));
});

test.each([
  { reminderQuestion: undefined, asks: 0 },
  { reminderQuestion: 'afterwards', asks: 1 },
] as const)('who wants to be reminded of the next photo says so once, and is asked $reminderQuestion', async (row) => {
  const { reminderQuestion, asks } = row;
  const { open, node, player } = await begin();
  const host = Object.assign(PlatformManager.getInstance().getSdk(), { reminderQuestion });
  const ask = vi.spyOn(host, 'subScribeMessage').mockImplementation(() => {});
  open(ScreenId.ActivityHoliday);
  const { btnSubscribe } = node<List<unknown, ActivityHolidayItem>>('listActivity').cellAt(1)!;
  const { x, y } = btnSubscribe.localToStage(btnSubscribe.width / 2, btnSubscribe.height / 2);
  for (let taps = 0; taps < 2; taps++) tapAt(stage.root, x, y);
  expect(puzzleState.of(player).photos[2]?.sub).toBe(1);
  expect([btnSubscribe.labYes.visible, btnSubscribe.labNo.visible]).toEqual([true, false]);
  expect(ask.mock.calls.map(([, type]) => type)).toEqual(Array(asks).fill(SubscribeType.Holiday));
  expect(vi.mocked(GameUtil.flyTips).mock.calls).toEqual([[GameUtil.getDictionaryByKey(TextId.reminderSet)]]);
});

test('a gift whose answer is lost with the line is open after the next login', async () => {
  const { breakLineAt, isOpen, logIn, model, node, open, player, press } = await begin();
  const activity = ActivityController.getInstance();
  Object.assign(puzzleState.of(player).photos[1]!, { complete: 1 });
  activity.reqActivityData();
  open(ScreenId.ActivityDetail, model.getPhotos()[0], model.getActivityInfoById(1));
  press('ActivityDetail > btnGift');
  breakLineAt('game.activityHandler.reqReward', true);
  press('ActivityGift > bgMask');
  logIn();
  activity.reqActivityData();
  expect(nodeAt('ActivityGift > imgReward').visible).toBe(true);
  tap(nodeAt('ActivityGift > bgMask'));
  expect(GameUtil.flyTips).not.toHaveBeenCalled();
  expect([isOpen(ScreenId.ActivityGift), node('btnGift').gray]).toEqual([false, true]);
});
