import { describe, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import type { Box, Label } from '#engine';
import { tap } from '#engine/testing';
import { lastDayOfStage } from '#game/module/home/growthRules';
import { HomeController } from '#game/module/home/HomeController';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { TalentRecord } from '#protocol/routes/speHandler';
import { endingState } from '#server/state/ending';
import { talentState } from '#server/state/talents';
import { startBesideServer } from '#session/testing/besideServer';
import { EndingController } from './EndingController';
import { epilogueOf, rankJobs } from './endingRules';

const LAST_DAY = lastDayOfStage(tables.age_type, 8);
const isOpen = (screen: ScreenId) => UIManager.getInstance().isShow(screen);
const talent = (sid: number, lv: number): TalentRecord => ({ sid, lv, exp: 0 });

describe('jobs', () => {
  const rows = ['1:3_2:3', '7:4', '1:4', '1:2_10:2_11:2'].map((job_type, index) => ({
    ...tables.specialty_type[0]!,
    id: index + 1,
    job_type,
  }));

  test.each([
    {
      name: 'come in the order of his talents when they are equal',
      known: [talent(1, 2), talent(2, 1)],
      ranked: [
        [1, 6],
        [2, 6],
        [7, 4],
      ],
    },
    {
      name: 'add up over talents',
      known: [talent(3, 3), talent(4, 2)],
      ranked: [
        [1, 16],
        [10, 4],
        [11, 4],
      ],
    },
    { name: 'are there without a single level', known: [talent(2, 0)], ranked: [[7, 0]] },
  ])('$name', ({ known, ranked }) => {
    expect(rankJobs(known, rows).map(({ id, val }) => [id, val])).toEqual(ranked);
  });

  test('have a story each', () => {
    const jobs = Array.from({ length: 21 }, (_, index) => index + 1);
    const told = jobs.map((job) => tables.story_type.filter((line) => line.story_id === epilogueOf(job)).length);
    expect(Math.min(...told)).toBeGreaterThan(5);
  });
});

async function grownUp(record: Partial<PlayerRecord> = {}, talents = [talent(tables.specialty_type[0]!.id, 2)]) {
  const game = await startBesideServer({ stage: 8, exp: LAST_DAY, if_change: GrowthChange.NextStage, ...record });
  HomeController.getInstance().init();
  talentState.set(game.player, talents);
  SpecialtyController.getInstance().getModel().initData(talents);
  return { ...game, ending: EndingController.getInstance() };
}

test('the home asks and opens nothing; the end of the road opens the choice, and later what came of it', async () => {
  const { ending, play, node } = await grownUp();
  ending.getMsg().loadFinalData();
  play(1);
  expect(isOpen(ScreenId.Ending)).toBe(false);
  ending.getMsg().sendFinalData();
  play(1);
  expect(isOpen(ScreenId.Ending)).toBe(true);
  const job = node<Label>('labJob').text;
  tap(node('btnNext'));
  play(3);
  expect(isOpen(ScreenId.EndingDesc)).toBe(true);
  expect(node<Box>('boxLines').children.map((line) => (line as Label).text)[0]).toContain(job);
  expect(node('imgContinue').visible).toBe(false);
  play(20);
  expect(node('imgContinue').visible).toBe(true);
  UIManager.getInstance().close(ScreenId.Ending);
  UIManager.getInstance().close(ScreenId.EndingDesc);
  play(1);
  ending.getMsg().sendFinalData();
  play(1);
  expect([isOpen(ScreenId.Ending), isOpen(ScreenId.EndingDesc)]).toEqual([false, true]);
});

test.each([
  { name: 'has settled it', isHeard: true, opens: [ScreenId.Ending, ScreenId.EndingDesc] },
  { name: 'has heard of it', isHeard: false, opens: [ScreenId.Ending] },
])('a line that breaks before the server $name leaves the choice as it is', async ({ isHeard, opens }) => {
  const talents = tables.specialty_type.slice(0, 3).map(({ id }) => talent(id, 2));
  const { ending, play, node, player, breakLineAt, logIn } = await grownUp({}, talents);
  ending.getMsg().sendFinalData();
  play(1);
  tap(node('tab0'));
  breakLineAt('game.finalHandler.chooseJob', isHeard);
  tap(node('btnNext'));
  logIn();
  play(3);
  expect([ScreenId.Ending, ScreenId.EndingDesc].filter(isOpen)).toEqual(opens);
  if (!isHeard) tap(node('btnNext'));
  expect(endingState.of(player).job).toBe(ending.getChangeSpe()[0]!.id);
});

test('without a talent nobody offers him a job', async () => {
  const { ending, play, node } = await grownUp({}, []);
  ending.getMsg().sendFinalData();
  play(1);
  tap(node('btnNext'));
  expect(vi.mocked(GameUtil.flyTips).mock.calls.flat()).toEqual(['请先培养特长，才能继续毕业哦~~']);
  expect(isOpen(ScreenId.EndingDesc)).toBe(false);
});

test.each([
  { name: 'a whole life', record: {}, isSettled: true, keeps: '图鉴、服装' },
  { name: 'a last day without a job', record: {}, isSettled: false, keeps: '节日限定' },
  { name: 'half a life', record: { stage: 7, exp: LAST_DAY - 800 }, isSettled: false, keeps: '节日限定' },
])('before another life one hears what stays of $name', async ({ record, isSettled, keeps }) => {
  const { ending, play, node, ask } = await grownUp(record);
  const [offer] = ending.getChangeSpe();
  if (isSettled) expect(ask('game.finalHandler.chooseJob', { id: offer!.id }).reply.code).toBe(200);
  ending.getMsg().checkRestart();
  play(1);
  expect(node<Box & { html: string }>('htmlContent').html).toContain(keeps);
});
