import '#app/start/controllers';
import { expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { tap } from '#engine/testing';
import { startBesideServer } from '#game/module/working/testing/besideServer';
import { DailyTabType } from '#protocol/enums/DailyTabType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { dayOf } from '#server/world/ServerClock';
import { UserController } from '#session/UserController';
import { DailyController } from './DailyController';
import type { DailySignPanel } from './runtime/DailySignPanel';

async function openDaily(record: Partial<PlayerRecord> = {}, type?: DailyTabType, isSignedToday = false) {
  const game = await startBesideServer([6], record);
  if (isSignedToday) UserController.getInstance().getUserInfo().setSignTime(dayOf(clock.now));
  DailyController.getInstance();
  UIManager.getInstance().open(ScreenId.Daily, null, type);
  game.play(1);
  return { ...game, page: () => game.node<DailySignPanel>(`item${DailyTabType.Sign}`) };
}

const seen = ({ boxToday, boxTomorrow, btnSign }: DailySignPanel) => ({
  today: boxToday.fontDay.text,
  amount: boxToday.fontNum.value,
  tomorrow: boxTomorrow.visible && boxTomorrow.fontNumTo.value,
  button: btnSign.text,
});

test.each([
  { signed: 0, isToday: false, today: '第1天', amount: '50', tomorrow: '1', button: '签到' },
  { signed: 3, isToday: true, today: '第3天', amount: '50', tomorrow: '100', button: '已签到' },
  { signed: 6, isToday: false, today: '第7天', amount: '1', tomorrow: false, button: '签到' },
])('$signed days signed in, the last of them today: $isToday', async ({ signed, isToday, ...expected }) => {
  const { page } = await openDaily({ sign_day: signed }, undefined, isToday);
  expect(seen(page())).toEqual(expected);
});

test('the present of the day is taken once, and the red dot goes', async () => {
  const { page, node, player } = await openDaily({ flower: 10 });
  expect(node('redTips').visible).toBe(true);
  tap(page().btnSign);
  expect(player.record).toMatchObject({ flower: 60, sign_day: 1 });
  expect(seen(page())).toMatchObject({ today: '第1天', button: '已签到' });
  expect(node('redTips').visible).toBe(false);
  tap(page().btnSign);
  expect(player.record.flower).toBe(60);
  expect(vi.mocked(GameUtil.flyTips)).toHaveBeenLastCalledWith(GameUtil.getDictionaryByKey(857));
});

test('a refusal says so, and nothing flies', async () => {
  const { page, player } = await openDaily();
  const coins = vi.spyOn(GameUtil, 'showMoneyEffect');
  // Another device was quicker.
  player.record.sign_time = dayOf(clock.now);
  tap(page().btnSign);
  expect(vi.mocked(GameUtil.flyTips)).toHaveBeenLastCalledWith(GameUtil.getDictionaryByKey(208));
  expect(coins).not.toHaveBeenCalled();
  expect(page().btnSign.text).toBe('签到');
});

test('after the last day there is nothing to see but a word, and a tap closes it', async () => {
  const { node } = await openDaily({ sign_day: 7 }, DailyTabType.Sign);
  expect(node('labTips').visible).toBe(true);
  expect(node('vsMain').children).toEqual([]);
  tap(node('bgMask'));
  expect(UIManager.getInstance().isShow(ScreenId.Daily)).toBe(false);
});
