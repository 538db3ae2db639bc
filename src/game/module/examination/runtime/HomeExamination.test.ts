import { expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { RichText } from '#engine';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { schoolState } from '#server/state/schools';
import { startBesideServer } from '#session/testing/besideServer';
import { UserController } from '#session/UserController';
import { ExaminationController } from '../ExaminationController';
import { HomeExamination } from './HomeExamination';

const MUSHROOMS = 1;
const isNoticeOpen = () => UIManager.getInstance().isShow(ScreenId.ExaminationEnd);

/** The button at home of a toddler on some day of his life. */
async function buttonOn(exp: number, record: Partial<PlayerRecord> = {}, passed: number[] = []) {
  const game = await startBesideServer({ stage: 2, exp, ...record });
  schoolState.set(
    game.player,
    passed.map((school_id) => ({ school_id, num: 1, pass: 1 })),
  );
  ExaminationController.getInstance();
  UserController.getInstance().reqSchoolWorkInfo();
  vi.spyOn(GameUtil, 'onlyHomeView').mockReturnValue(true);
  const button = new HomeExamination();
  const growTo = (day: number) => {
    UserController.getInstance().getUserInfo().setExp(day);
    EventCenter.event(EventName.UpdateExp);
    game.play(1);
  };
  return { ...game, button, growTo };
}

test.each([
  { name: 'a window is open', exp: 820, shows: '08:03' },
  { name: 'the last day of a window', exp: 840, shows: '00:23' },
  { name: 'no window is open', exp: 845, shows: undefined },
  { name: 'the school has admitted him', exp: 820, passed: [MUSHROOMS], shows: undefined },
  { name: 'the last day of the stage', exp: 1460, shows: '最后一天' },
])('$name: the button says $shows', async ({ exp, passed, shows }) => {
  const { button } = await buttonOn(exp, {}, passed);
  const { labTime, spOverTime } = button;
  expect(button.visible && (spOverTime.visible ? spOverTime.text : labTime.value)).toBe(shows ?? false);
});

test('when the gate shuts, the player hears when it opens again', async () => {
  const { button, growTo, node } = await buttonOn(840);
  growTo(841);
  expect([button.visible, isNoticeOpen()]).toEqual([false, true]);
  expect(node<RichText>('htmlContent').html).toMatch(/蘑菇屋幼儿园.*2.*岁.*360.*天/);
});

test.each([
  { name: 'he has asked to be spared', record: { school_note: 1 }, day: 841 },
  { name: 'the child doesn’t grow', record: {}, day: 840 },
])('no such news while $name', async ({ record, day }) => {
  const { growTo, play } = await buttonOn(840, record);
  play(60);
  growTo(day);
  expect(isNoticeOpen()).toBe(false);
});
