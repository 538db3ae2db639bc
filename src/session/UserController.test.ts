import { beforeEach, describe, expect, type Mock, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { TextId } from '#app/language/TextId';
import { SceneId } from '#app/layer/SceneId';
import { SceneManager } from '#app/layer/SceneManager';
import { clock } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { NetClient } from '#net/NetClient';
import { SAVE_DAMAGED } from '#protocol/ResultCode';
import type { Route } from '#protocol/routes';
import { type Answer, REFUSAL, type ScriptedServers, startSession } from './testing/startSession';
import { UserController } from './UserController';

const CHAIN: Route[] = [
  'game.speHandler.reqSpeData',
  'game.roomHandler.reqRoomData',
  'game.workHandler.reqWorkData',
  'game.schoolHandler.reqSchoolData',
  'game.achievmentHandler.reqAchievmentData',
  'game.staskHandler.reqStaskData',
  'game.taskHandler.reqTaskData',
  'game.clothesHandler.reqClothesData',
  'game.eventHandler.reqEventData',
  'game.roomHandler.sysVersion',
];
const LOGIN: Route[] = ['gate.gateHandler.queryEntryConnector', 'connector.entryHandler.login'];

let servers: ScriptedServers;
let runScene: Mock<SceneManager['runScene']>;

beforeEach(() => {
  servers = startSession();
  runScene = vi.mocked(SceneManager.getInstance().runScene);
});

/** What the login has asked since the last look; at home the modules ask on their own. */
const askedAtLogin = () => servers.takeAsked().filter((route) => LOGIN.includes(route) || CHAIN.includes(route));

const logIn = () => {
  UserController.getInstance().connectToGate();
  servers.answerAll();
};
const user = () => UserController.getInstance();
const resourcesLoaded = () => EventCenter.event(EventName.LoadCommonRes);

test('the gate names the game server, which gives the data one after another', () => {
  logIn();
  expect(askedAtLogin()).toEqual([...LOGIN, ...CHAIN]);
});

test.each([
  { host: '10.0.0.7', address: '10.0.0.7:9006' },
  { host: '7.play.example', address: 'wss://7.play.example:9006' },
])('a game server called $host is reached at $address', ({ host, address }) => {
  servers.next['gate.gateHandler.queryEntryConnector'] = [{ code: 200, host, port: 9006 }];
  logIn();
  expect(servers.calls.at(-1)).toBe(address);
});

describe('home is entered', () => {
  test('when the resources come after the data', () => {
    logIn();
    expect(runScene).not.toHaveBeenCalled();
    resourcesLoaded();
    expect(runScene).toHaveBeenCalledExactlyOnceWith(SceneId.Home);
  });

  test('when the data come after the resources', () => {
    resourcesLoaded();
    expect(runScene).not.toHaveBeenCalled();
    logIn();
    expect(runScene).toHaveBeenCalledExactlyOnceWith(SceneId.Home);
  });

  test('only with a login that still holds when the resources come', () => {
    logIn();
    UserController.getInstance().relogin();
    resourcesLoaded();
    expect(runScene).not.toHaveBeenCalled();
    logIn();
    expect(runScene).toHaveBeenCalledExactlyOnceWith(SceneId.Home);
  });
});

test('the game is on line when it is home, not while the gate and the login are still at it', () => {
  vi.spyOn(NetClient.getInstance(), 'isConnected').mockReturnValue(true);
  const user = UserController.getInstance();
  resourcesLoaded();
  for (let logins = 0; logins < 2; logins++) {
    user.connectToGate();
    expect(user.checkIsOnLine()).toBe(false);
    servers.answerAll();
    expect(user.checkIsOnLine()).toBe(true);
  }
});

test('who plays past midnight has the turns of the new day, and so the day after', () => {
  const player = UserController.getInstance().getUserInfo();
  const shown = vi.fn();
  resourcesLoaded();
  logIn();
  EventCenter.listen(EventName.UpdateTurnNum, () => shown(player.getTurnNum()));
  for (let day = 0; day < 2; day++) {
    player.setTurnNum(10);
    const midnight = new Date(clock.now).setHours(24, 0, 0, 0);
    clock.tick(midnight - clock.now);
    expect(shown).toHaveBeenLastCalledWith(10);
    clock.tick(2000);
    expect(shown).toHaveBeenLastCalledWith(0);
  }
});

test('a day that begins before the home is there begins at home, too', () => {
  const player = UserController.getInstance().getUserInfo();
  logIn();
  player.setTurnNum(10);
  clock.tick(new Date(clock.now).setHours(24, 0, 5, 0) - clock.now);
  resourcesLoaded();
  clock.tick(20);
  expect(player.getTurnNum()).toBe(0);
});

test('whose clocks are changed while he plays logs in anew, or his next day would begin an hour off', () => {
  const reConnect = vi.spyOn(NetClient.getInstance(), 'reConnect').mockImplementation(() => {});
  resourcesLoaded();
  logIn();
  clock.tick(2000);
  expect(reConnect).not.toHaveBeenCalled();
  vi.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(new Date().getTimezoneOffset() - 60);
  clock.tick(2000);
  expect(reConnect).toHaveBeenCalledOnce();
});

test('refused data are asked for again, and what follows waits', () => {
  servers.next['game.schoolHandler.reqSchoolData'] = [REFUSAL];
  logIn();
  expect(askedAtLogin().at(-1)).toBe('game.schoolHandler.reqSchoolData');
  clock.tick(2000);
  servers.answerAll();
  expect(askedAtLogin()).toEqual(CHAIN.slice(3));
});

describe('a login that can not go on', () => {
  test.each<{ name: string; route: Route; refusals: Answer[]; text?: number }>([
    { name: 'the gate has no server', route: 'gate.gateHandler.queryEntryConnector', refusals: [{ code: 404 }] },
    { name: 'the game server refuses', route: 'connector.entryHandler.login', refusals: [REFUSAL] },
    { name: 'the save is lost', route: LOGIN[1], refusals: [{ code: SAVE_DAMAGED }], text: TextId.saveIsDamaged },
    { name: 'the work data fail four times', route: 'game.workHandler.reqWorkData', refusals: Array(4).fill(REFUSAL) },
  ])('is told, and the player can try again: $name', ({ route, refusals, text = TextId.networkFault }) => {
    const alert = vi.spyOn(GameUtil, 'showAlertByKey').mockImplementation(() => {});
    const tries = refusals.length;
    servers.next[route] = refusals;
    resourcesLoaded();
    logIn();
    for (let i = 1; i < tries; i++) {
      clock.tick(2000);
      servers.answerAll();
    }
    expect(alert).toHaveBeenCalledOnce();
    const [, told, tryAgain] = alert.mock.calls[0];
    expect(told).toBe(text);
    tryAgain?.();
    servers.answerAll();
    expect(runScene).toHaveBeenCalledExactlyOnceWith(SceneId.Home);
  });
});

test.each([...LOGIN, CHAIN[0], CHAIN[5], CHAIN.at(-1)])('a login without an answer to %s is told', (route) => {
  const alert = vi.spyOn(GameUtil, 'showAlertByKey').mockImplementation(() => {});
  servers.silent = route;
  resourcesLoaded();
  logIn();
  clock.tick(60_000);
  // By then the connection has noticed a dead line, and mends it.
  for (let i = 0; i < 15; i++) clock.tick(1000);
  expect(alert).not.toHaveBeenCalled();
  for (let i = 0; i < 5; i++) clock.tick(1000);
  expect(alert).toHaveBeenCalledOnce();
  servers.silent = undefined;
  alert.mock.calls[0][2]?.();
  servers.answerAll();
  expect(runScene).toHaveBeenCalledExactlyOnceWith(SceneId.Home);
  for (let i = 0; i < 20; i++) clock.tick(1000);
  expect(alert).toHaveBeenCalledOnce();
});

describe('a new login', () => {
  test('refreshes the room when the player is at home already', () => {
    const refresh = vi.spyOn(HomeController.getInstance(), 'refreshRoom');
    resourcesLoaded();
    logIn();
    askedAtLogin();
    UserController.getInstance().relogin();
    logIn();
    expect(askedAtLogin()).toEqual([...LOGIN, ...CHAIN]);
    expect(refresh).toHaveBeenCalledOnce();
    expect(runScene).toHaveBeenCalledOnce();
  });

  test('begins when the server says that the game is too old, without the old data counting', () => {
    servers.next['game.roomHandler.sysVersion'] = [{ code: 200, flag: 0 }];
    resourcesLoaded();
    logIn();
    expect(askedAtLogin()).toEqual([...LOGIN, ...CHAIN, ...LOGIN, ...CHAIN]);
    expect(runScene).toHaveBeenCalledOnce();
  });

  test('first asks again for the new life over which the connection was lost', () => {
    const user = UserController.getInstance();
    resourcesLoaded();
    logIn();
    user.reqRestart();
    servers.loseAll();
    user.relogin();
    servers.takeAsked();
    runScene.mockClear();
    logIn();
    const restart: Route = 'game.userHandler.restart';
    const asked = servers.takeAsked().filter((route) => [...LOGIN, ...CHAIN, restart].includes(route));
    expect(asked).toEqual([...LOGIN, restart, ...LOGIN, ...CHAIN]);
    expect(runScene.mock.calls).toEqual([[SceneId.Loading], [SceneId.Home]]);
  });

  test.each([
    { name: 'has come to another stage of life', before: { stage: 1 }, now: { stage: 2 } },
    { name: 'has been led further by the guide', before: { guide: 1 }, now: { guide: 3 } },
    { name: 'isn’t the one for whom a new life was wished', before: { exp: 900 }, now: { exp: 3 }, isRestarting: true },
  ])('enters the home anew when the child $name', ({ before, now, isRestarting }) => {
    const home = { code: 200, server_time: clock.now, stage: 1, guide: 5, exp: 0, money: 0 };
    servers.next['connector.entryHandler.login'] = [before, now, now].map((child) => ({ ...home, ...child }));
    resourcesLoaded();
    logIn();
    if (isRestarting) user().reqRestart();
    else vi.spyOn(user().household, 'isOpen').mockReturnValueOnce(true);
    servers.loseAll();
    user().relogin();
    servers.takeAsked();
    runScene.mockClear();
    logIn();
    expect(servers.takeAsked()).not.toContain('game.userHandler.restart');
    expect(runScene.mock.calls).toEqual([[SceneId.Loading], [SceneId.Home]]);
  });

  test('stays at home when this page itself has led the child on, and only the answer got lost', () => {
    const home = { code: 200, server_time: clock.now, stage: 1, exp: 0, money: 0 };
    servers.next['connector.entryHandler.login'] = [1, 2].map((guide) => ({ ...home, guide }));
    resourcesLoaded();
    logIn();
    vi.spyOn(user().household, 'isOpen').mockReturnValueOnce(true);
    GuideController.getInstance().reqGuide(2);
    servers.loseAll();
    user().relogin();
    runScene.mockClear();
    logIn();
    expect(runScene).not.toHaveBeenCalled();
  });

  test('forgets the retries of the one that was cut short', () => {
    servers.next['game.taskHandler.reqTaskData'] = [REFUSAL];
    logIn();
    logIn();
    askedAtLogin();
    clock.tick(2000);
    expect(askedAtLogin()).toEqual([]);
  });
});

describe('a step up in the child’s life', () => {
  const stepUp = () => {
    UserController.getInstance().setIsInUpgrade(true);
    UserController.getInstance().reqRoomData();
  };

  test('asks for the data of the stage only and then rebuilds the room', () => {
    const refresh = vi.spyOn(HomeController.getInstance(), 'refreshRoom');
    resourcesLoaded();
    logIn();
    askedAtLogin();
    stepUp();
    servers.answerAll();
    expect(askedAtLogin()).toEqual(CHAIN.slice(1, 8));
    expect(refresh).toHaveBeenCalledOnce();
    expect(UserController.getInstance().getIsInUpgrade()).toBe(false);
  });

  test('is completed by the login that follows a lost connection', () => {
    const completed = vi.fn();
    resourcesLoaded();
    logIn();
    EventCenter.listen(EventName.UpgradeAllComplete, completed);
    stepUp();
    UserController.getInstance().relogin();
    askedAtLogin();
    logIn();
    expect(askedAtLogin()).toContain('game.eventHandler.reqEventData');
    expect(completed).toHaveBeenCalledOnce();
  });
});
