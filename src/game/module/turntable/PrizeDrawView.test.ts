import { expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Digits } from '#engine';
import { tap } from '#engine/testing';
import { startBesideServer } from '#session/testing/besideServer';
import { TurntableController } from './TurntableController';

test.each([
  { name: 'the wheel', screen: ScreenId.TurnTable },
  { name: 'the treasure', screen: ScreenId.NewTurnTable },
])('a turn of $name brings one prize, whatever is tapped meanwhile', async ({ screen }) => {
  const { node, play, player } = await startBesideServer({ turn_num: 0 });
  const draws = TurntableController.getInstance();
  const paid = vi.spyOn(draws, 'reqEndTurn');
  const isOpen = () => UIManager.getInstance().isShow(screen);
  UIManager.getInstance().open(screen);
  play(1);
  const left = () => Number((node('fontCur') as Digits).value);
  const before = left();
  for (let taps = 0; taps < 2; taps++) tap(node('btnStart'));
  tap(node('btnClose'));
  expect([player.record.turn_num, isOpen(), paid.mock.calls.length]).toEqual([1, true, 0]);
  expect(vi.mocked(GameUtil.flyTips)).toHaveBeenLastCalledWith(GameUtil.getDictionaryByKey(TextId.wheelIsTurning));
  play(5);
  expect([paid.mock.calls.length, left()]).toEqual([1, before - 1]);
  tap(node('btnStart'));
  expect(player.record.turn_num).toBe(2);
  play(5);
  tap(node('btnClose'));
  expect(isOpen()).toBe(false);
});

test.each([
  { turned: 9, card: false, left: 1, isOffered: true },
  { turned: 10, card: false, left: 0, isOffered: false },
  { turned: 10, card: true, left: 3, isOffered: true },
])('after $turned turns, with a month card: $card, the home offers the wheel: $isOffered', async (day) => {
  await startBesideServer({
    turn_num: day.turned,
    monthcard: day.card ? 9e9 : 0,
    monthcard_type: 1,
    guide_func: 2 ** 14 - 1,
  });
  const wheel = TurntableController.getInstance().getModel();
  expect([wheel.left, wheel.checkTurnIsNeedShow()]).toEqual([day.left, day.isOffered]);
});
