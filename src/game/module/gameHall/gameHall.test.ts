import { expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { household } from '#app/start/household';
import type { Digits } from '#engine';
import { tap } from '#engine/testing';
import { WorkingController } from '#game/module/working/WorkingController';
import { PlatformManager } from '#platform/PlatformManager';
import { MiniGameType } from '#protocol/enums/MiniGameType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { startBesideServer } from '#session/testing/besideServer';
import { GameHallController } from './GameHallController';
import { BabyGrid } from './runtime/BabyGrid';
import { BabyRole } from './runtime/BabyRole';

const isOpen = (screen: ScreenId) => UIManager.getInstance().isShow(screen);

async function enter(screen: ScreenId, record: Partial<PlayerRecord> = {}) {
  const game = await startBesideServer(record);
  GameHallController.getInstance().init();
  UIManager.getInstance().open(screen);
  game.play(1);
  return game;
}

test.each([
  { played: 0, films: 0, opens: true },
  { played: 2, films: 1, opens: true },
  { played: 99, films: 0, opens: false },
])('after $played link matches the next one costs $films films, if there is one: $opens', async (day) => {
  const { node, play } = await enter(ScreenId.Hall, { llk_num: day.played });
  const film = vi.spyOn(PlatformManager.getInstance().getSdk(), 'splittingProcess');
  film.mockImplementation((_reason, watched) => watched?.());
  tap(node('btnLianLianKan'));
  play(1);
  expect([film.mock.calls.length, isOpen(ScreenId.HallLLK)]).toEqual([day.films, day.opens]);
  expect(vi.mocked(GameUtil.flyTips).mock.calls).toEqual(
    day.opens ? [] : [[GameUtil.getDictionaryByKey(TextId.noRoundsLeftToday)]],
  );
});

test('the clock of a link match waits for who reads how it goes', async () => {
  const { node, play } = await enter(ScreenId.HallLLK);
  const left = () => Number(node<Digits>('fontTime').value);
  play(5);
  tap(node('btnHelp'));
  play(1);
  const before = left();
  play(10);
  expect(left()).toBe(before);
  tap(node('btnSure'));
  play(3);
  expect([isOpen(ScreenId.HallHelp), left() < before]).toEqual([false, true]);
});

test('the island is whole again for who comes back', async () => {
  const { node, play } = await enter(ScreenId.BabyRun);
  const cushions = () => node('imgGridBg').children.filter((child) => child instanceof BabyGrid).length;
  const before = cushions();
  tap(node('btnClose'));
  play(2);
  expect(isOpen(ScreenId.BabyRun)).toBe(false);
  UIManager.getInstance().open(ScreenId.BabyRun);
  play(1);
  expect([before > 10, cushions()]).toEqual([true, before]);
});

test('on the island he stands where he has got to, however late the answer comes', async () => {
  const { answerLate, node, play, player } = await enter(ScreenId.BabyRun, { dfw_dice: 4 });
  answerLate(() => {
    tap(node('btnStart'));
    play(20);
  });
  play(1);
  const things = node('imgGridBg').children;
  const cushion = things.find((thing) => thing instanceof BabyGrid && thing.cell === player.record.dfw_step)!;
  const { x, y } = things.find((thing) => thing instanceof BabyRole)!;
  expect({ x, y }).toEqual({ x: cushion.x, y: cushion.y });
  expect(player.record.dfw_step).toBe(5);
});

test('who has left a link match while its clock stood finds the next one running', async () => {
  const { node, play } = await enter(ScreenId.HallLLK);
  const time = () => Number(node<Digits>('fontTime').value);
  const whole = time();
  play(5);
  tap(node('btnHelp'));
  for (const screen of [ScreenId.HallLLK, ScreenId.HallHelp]) UIManager.getInstance().close(screen);
  play(1);
  UIManager.getInstance().open(ScreenId.HallLLK);
  play(1);
  expect(time()).toBe(whole);
  play(7);
  expect(time()).toBeLessThan(whole);
});

test.each([{ isHeard: false }, { isHeard: true }])(
  'a line that breaks at the end of a link match costs neither its flowers nor a play, heard: $isHeard',
  async ({ isHeard }) => {
    const { breakLineAt, logIn, play, player, node } = await enter(ScreenId.HallLLK, { flower: 0 });
    const games = GameHallController.getInstance();
    breakLineAt('game.userHandler.endGame', isHeard);
    games.endGame(MiniGameType.LinkLink, 25);
    play(5);
    logIn();
    games.resumeReport();
    games.resumeReport();
    play(3);
    expect(player.record).toMatchObject({ llk_num: 1, flower: 50 });
    // The player can go on.
    if (isHeard) expect(node('btnCancel').visible).toBe(true);
    else expect(isOpen(ScreenId.BattleResult)).toBe(true);
  },
);

test('in a new life the coins that rain are worth what work pays there, and are paid', async () => {
  const { ask } = await enter(ScreenId.CoinRain, { stage: 1 });
  const { model } = GameHallController.getInstance();
  const income = vi.spyOn(WorkingController.getInstance().getModel(), 'getPerSecondWorkMoney');
  income.mockReturnValue(10_000);
  model.getCoinRainCoinNum();
  income.mockRestore();
  household.forgetChild();
  const num = 20 * model.getCoinRainCoinNum().minCoin;
  expect(ask('game.userHandler.endGame', { type: MiniGameType.CoinRain, num, mul: 0 }).reply.code).toBe(200);
});
