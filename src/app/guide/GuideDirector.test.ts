import '#app/start/controllers';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { HomeController } from '#game/module/home/HomeController';
import { WorkingController } from '#game/module/working/WorkingController';
import type { WorkInfo } from '#game/module/working/WorkingModel';
import { NetClient } from '#net/NetClient';
import { GuideStep } from '#protocol/enums/GuideStep';
import type { Route } from '#protocol/routes';
import { REFUSAL, type ScriptedServers, startSession } from '#session/testing/startSession';
import { UserController } from '#session/UserController';
import { GuideActionId } from './GuideActionId';
import { GuideController } from './GuideController';
import { GuideDirector } from './GuideDirector';
import type { GuideItem } from './GuideItem';
import { GuideViewDispatcher } from './GuideViewDispatcher';
import { beginnersGuides, featureGuides } from './guides';

let servers: ScriptedServers;
/** What the guide shows at the moment, in place of its screens. */
let shown: GuideItem | undefined;
let requests: [Route, object][];

beforeEach(() => {
  servers = startSession();
  requests = [];
  const ask = servers.Request.bind(servers);
  servers.Request = (route: Route, body?: object) => {
    requests.push([route, body ?? {}]);
    ask(route);
  };
  shown = undefined;
  vi.spyOn(GuideViewDispatcher.getInstance(), 'showGuideView').mockImplementation((item) => {
    shown = item;
  });
  vi.spyOn(UserController.getInstance(), 'checkIsOnLine').mockReturnValue(true);
  HomeController.getInstance().init();
});

const now = () => shown;
const director = () => GuideDirector.getInstance();
const guide = () => GuideController.getInstance();

/** The player does what is asked, and the server confirms it. */
function finish(item: GuideItem): void {
  if (item.isDone) vi.spyOn(item, 'isDone').mockReturnValue(true);
  director().sendActionEvent(item);
  clock.tick(100);
}

/** Plays on from item to item until the guide ends or pauses, and tells their ids. */
function playOn(): number[] {
  const ids: number[] = [];
  for (let item = shown; item; item = shown) {
    ids.push(item.id);
    shown = undefined;
    finish(item);
  }
  return ids;
}

const saved = () =>
  requests.filter(([route]) => route.endsWith('Guide')).map(([, body]) => (body as { guide: number }).guide);

describe('the beginners’ guide', () => {
  test('plays its five steps without a break and saves each once', () => {
    const tracked: unknown[] = [];
    EventCenter.listen(EventName.TRACK, (...report: unknown[]) => tracked.push(report.join(' ')));
    guide().runNewGuideByStep(GuideStep.GuideBuyBed);
    const ids = playOn();
    expect([ids[0], ids.at(-1), ids.length]).toEqual([10001, 50003, 21]);
    expect(saved()).toEqual([1, 2, 3, 4, 5]);
    expect(director().isRunning).toBe(false);
    expect(tracked).toEqual(
      expect.arrayContaining(['novice_load 5 新手引导5', 'novice_guide 20006 2__6', 'novice_guide 50003 5__3']),
    );
  });

  test('waits until a purchase is confirmed, and points at the button again after a refusal', () => {
    guide().runNewGuideByStep(GuideStep.GuideBuyBed);
    while (shown!.id !== 10005) finish(shown!);
    const price = shown!;
    shown = undefined;
    const isDone = vi.spyOn(price, 'isDone').mockReturnValue(false);
    director().sendActionEvent(price);
    clock.tick(1900);
    expect([shown, saved()]).toEqual([undefined, []]);
    clock.tick(100);
    expect(shown).toBe(price);
    isDone.mockReturnValue(true);
    clock.tick(100);
    expect([now()?.id, saved()]).toEqual([10006, [1]]);
  });

  test('asks nobody to upgrade what his impatient taps have upgraded already', () => {
    guide().runNewGuideByStep(GuideStep.GuideWork);
    while (shown!.id !== 20007) finish(shown!);
    const work = { lv: 2 } as WorkInfo;
    vi.spyOn(WorkingController.getInstance().getModel(), 'getWorkInfoById').mockReturnValue(work);
    finish(shown!);
    expect(shown!.id).toBe(20009);
  });

  test('asks again for what an action brings', () => {
    const act = vi.fn();
    guide().runNewGuideByStep(GuideStep.GuideFreeStudyItem);
    while (shown!.id !== 30003) finish(shown!);
    director().rigisterActionInfo({ action_id: GuideActionId.GetFreeStudyItem, callback: act });
    const item = shown!;
    const isDone = vi.spyOn(item, 'isDone').mockReturnValue(false);
    director().sendActionEvent(item);
    for (let second = 0; second < 4; second++) clock.tick(1000);
    expect(act).toHaveBeenCalledTimes(3);
    isDone.mockReturnValue(true);
    clock.tick(100);
    expect(shown?.id).toBe(40001);
  });

  test.each([
    { onlineFor: 60, end: 'lets the player go when the server refuses for ever', isRunning: false },
    { onlineFor: 0, end: 'keeps waiting while a new login takes long', isRunning: true },
    // The server's heartbeats leave so much time.
    { onlineFor: 15, end: 'keeps waiting while the line is down, however late that is noticed', isRunning: true },
  ])('$end', ({ onlineFor, isRunning }) => {
    vi.spyOn(NetClient.getInstance(), 'isConnected').mockReturnValue(true);
    const lostAt = clock.now + 1000 * onlineFor;
    vi.mocked(UserController.getInstance().checkIsOnLine).mockImplementation(() => clock.now < lostAt);
    const over = vi.fn();
    EventCenter.listen(EventName.NewGuideEnd, over);
    guide().runNewGuideByStep(GuideStep.GuideFreeStudyItem);
    while (shown!.id !== 30003) finish(shown!);
    vi.spyOn(shown!, 'isDone').mockReturnValue(false);
    director().sendActionEvent(shown!);
    for (let second = 0; second < 30; second++) clock.tick(1000);
    expect(director().isRunning).toBe(isRunning);
    expect(over).toHaveBeenCalledTimes(isRunning ? 0 : 1);
    const last = requests.map(([route]) => route).slice(-2);
    if (!isRunning) expect(last).toEqual(['game.userHandler.reqGuide', 'game.userHandler.beginExp']);
  });
});

describe('a guide that runs', () => {
  test('isn’t touched by another start', () => {
    guide().runNewGuideByStep(GuideStep.GuideWork);
    guide().runNewGuideByStep(GuideStep.GuideBuyBed);
    expect(guide().runFuncGuideByStep(GuideStep.FuncGuidePk)).toBe(false);
    expect([director().guideStep, shown?.id]).toEqual([GuideStep.GuideWork, 20001]);
  });

  test('pauses at a stop until the screen that it waits for resumes it', () => {
    guide().runFuncGuideByStep(GuideStep.FuncGuidePk);
    expect(playOn().at(-1)).toBe(100008);
    expect(director().isRunning).toBe(true);
    director().continueActionGuideByActionId();
    director().continueActionGuideByActionId(GuideActionId.OutEnd);
    expect(shown).toBeUndefined();
    director().continueActionGuideByActionId(GuideActionId.PkEnd);
    expect(playOn()).toEqual([100009]);
    expect([saved(), director().isRunning]).toEqual([[GuideStep.FuncGuidePk], false]);
  });

  test('doesn’t pause for a screen that the player has left', () => {
    guide().runFuncGuideByStep(GuideStep.FuncGuidePk);
    playOn();
    const isHome = vi.spyOn(GameUtil, 'onlyHomeView').mockReturnValue(false);
    for (let second = 0; second < 60; second++) clock.tick(1000);
    expect(director().isRunning).toBe(true);
    isHome.mockReturnValue(true);
    for (let second = 0; second < 6; second++) clock.tick(1000);
    expect([director().isRunning, saved()]).toEqual([false, []]);
    director().continueActionGuideByActionId(GuideActionId.PkEnd);
    expect(shown).toBeUndefined();
  });

  test('is forgotten with the screens of an old login', () => {
    guide().runFuncGuideByStep(GuideStep.FuncGuidePk);
    playOn();
    director().reset();
    guide().runNewGuideByStep(GuideStep.GuideWork);
    expect(shown?.id).toBe(20001);
  });
});

describe('a feature', () => {
  test('is explained when it is there', () => {
    const flag = GuideStep.FuncGuideTurntable;
    const screens = UIManager.getInstance();
    const find = vi.spyOn(screens, 'getView').mockReturnValue(undefined);
    expect(guide().checkFuncGuideAndRun(flag)).toBe(false);
    expect(saved()).toEqual([]);
    find.mockImplementation((id) => (id === ScreenId.TurnTable ? ({} as never) : undefined));
    const popIn = vi.fn();
    director().rigisterActionInfo({ action_id: GuideActionId.ShowTurntable, callback: popIn });
    expect(guide().checkFuncGuideAndRun(flag)).toBe(true);
    expect([popIn.mock.calls.length, saved(), director().isRunning]).toEqual([1, [flag], false]);
  });

  test.each([
    { child: 'a child whom the present fits', fits: true, last: 400009 },
    { child: 'one who has outgrown it', fits: false, last: 400006 },
  ])('is shown to $child as far as it concerns him', ({ fits, last }) => {
    vi.spyOn(ClothesController.getInstance().getModel(), 'getClothesIsCurStage').mockReturnValue(fits);
    guide().runFuncGuideByStep(GuideStep.FunGuideClothes);
    expect(playOn().at(-1)).toBe(last);
    expect([saved(), director().isRunning]).toEqual([[GuideStep.FunGuideClothes], false]);
  });

  test('is marked as explained, also when the server refuses at first or the line breaks', () => {
    guide().init();
    const user = UserController.getInstance().getUserInfo();
    user.setGuideFun(0);
    const { FuncGuideTeacher, FuncGuideTranscript } = GuideStep;
    const both = FuncGuideTeacher | FuncGuideTranscript;
    const confirm = (marks: number) => ({ code: 200, guide: marks });
    servers.next['game.userHandler.reqFinishGuide'] = [REFUSAL, confirm(FuncGuideTeacher), confirm(both)];
    guide().reqFinishGuide(FuncGuideTeacher);
    servers.answerAll();
    expect([user.getGuideFun(), guide().checkFuncGuideAndRun(FuncGuideTeacher)]).toEqual([0, false]);
    clock.tick(2000);
    servers.answerAll();
    expect(user.getGuideFun()).toBe(FuncGuideTeacher);

    guide().reqFinishGuide(FuncGuideTranscript);
    servers.loseAll();
    EventCenter.event(EventName.Relogin);
    servers.answerAll();
    expect(user.getGuideFun()).toBe(both);
  });

  test('joins those that were explained before', () => {
    const user = UserController.getInstance().getUserInfo();
    user.setGuideFun(5);
    expect(guide().getModel().getGuideIsCompleteById(4)).toBe(true);
    expect(guide().getModel().getGuideIsCompleteById(6)).toBe(false);
    guide().reqFinishGuide(8);
    expect(saved()).toEqual([13]);
  });
});

test('every guide saves once, and every feature’s guide ends on a stop', () => {
  for (const items of [...featureGuides.values(), ...beginnersGuides.values()])
    expect(items.filter(({ save }) => save)).toHaveLength(1);
  for (const items of featureGuides.values()) expect(items.at(-1)?.stop).toBe(true);
});
