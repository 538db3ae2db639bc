import { beforeEach, describe, expect, type MockInstance, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { Singleton } from '#app/base/Singleton';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { SceneId } from '#app/layer/SceneId';
import { SceneManager } from '#app/layer/SceneManager';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { tables } from '#content/tables';
import { clock } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { NetClient } from '#net/NetClient';
import { PlatformManager } from '#platform/PlatformManager';
import { ResultCode } from '#protocol/ResultCode';
import type { Route } from '#protocol/routes';
import { UserController } from './UserController';

type Answer = Record<string, unknown>;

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

/** The smallest answers with which a login gets home; what isn't named here is answered with empty collections. */
const answers: Record<string, Answer> = {
  'gate.gateHandler.queryEntryConnector': { host: '127.0.0.1', port: 9006 },
  'connector.entryHandler.login': { server_time: 1_700_000_000_000, stage: 1, guide: 5, exp: 0, money: 0 },
  'game.roomHandler.sysVersion': { flag: 1 },
  'game.workHandler.reqGetMoney': { money: 0, cur_road_blocks: {} },
};
const REFUSAL: Answer = { code: ResultCode.SeverErr };
const EMPTY = { data: {}, data2: {}, data3: {}, data4: {}, friend: {}, ask: {}, npc: {}, event: {}, item: {} };

/** Plays the servers: notes every request and answers it. */
class Servers {
  readonly asked: Route[] = [];
  readonly calls: string[] = [];
  /** Special answers of a route, used up one after another. */
  readonly next: Partial<Record<Route, Answer[]>> = {};
  private readonly waiting: Route[] = [];

  Request(route: Route): void {
    this.asked.push(route);
    this.waiting.push(route);
  }

  /** Answers one request after another, also those that the answers bring about. */
  answerAll(): void {
    for (let route = this.waiting.shift(); route; route = this.waiting.shift()) {
      const body = this.next[route]?.shift() ?? { code: ResultCode.Success, ...(answers[route] ?? EMPTY) };
      const dispatch = PacketManager.getInstance().dispatchPacket as (route: string, body: object) => void;
      dispatch.call(PacketManager.getInstance(), route, structuredClone(body));
    }
  }

  /** What was asked since the last look, without the requests that only start at home. */
  login(): Route[] {
    return this.asked.splice(0).filter((route) => LOGIN.includes(route) || CHAIN.includes(route));
  }
}

let servers: Servers;
let runScene: MockInstance<SceneManager['runScene']>;

beforeEach(() => {
  vi.restoreAllMocks();
  Singleton.resetAll();
  clock.reset(1_700_000_000_000);
  servers = new Servers();
  PacketManager.getInstance().connection = servers;
  const net = NetClient.getInstance();
  vi.spyOn(net, 'Disconnect').mockImplementation(() => {});
  vi.spyOn(net, 'Connect').mockImplementation((host, port, onConnected, receiver) => {
    servers.calls.push(`${host}:${port}`);
    onConnected.call(receiver);
  });
  vi.spyOn(ResourceLoader.getInstance(), 'load').mockImplementation((_list, onLoaded) => onLoaded?.());
  runScene = vi.spyOn(SceneManager.getInstance(), 'runScene').mockImplementation(() => {});
  for (const [name, rows] of Object.entries(tables)) ConfigManager.getInstance().addTable(name, rows);
  vi.spyOn(PlatformManager.getInstance().getSdk(), 'setLoadingProgress').mockImplementation(() => {});
  vi.spyOn(GameUtil, 'flyTips').mockImplementation(() => {});

  const user = UserController.getInstance();
  user.init();
  user.getModel().setOpenid('test1');
});

const logIn = () => {
  UserController.getInstance().connectToGate();
  servers.answerAll();
};
const resourcesLoaded = () => EventCenter.event(EventName.LoadCommonRes);

test('the gate names the game server, which gives the data one after another', () => {
  logIn();
  expect(servers.login()).toEqual([...LOGIN, ...CHAIN]);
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
});

test('refused data are asked for again, and what follows waits', () => {
  servers.next['game.schoolHandler.reqSchoolData'] = [REFUSAL];
  logIn();
  expect(servers.login().at(-1)).toBe('game.schoolHandler.reqSchoolData');
  clock.tick(2000);
  servers.answerAll();
  expect(servers.login()).toEqual(CHAIN.slice(3));
});

describe('a login that can not go on', () => {
  test.each<{ name: string; route: Route; refusals: Answer[] }>([
    { name: 'the gate has no server', route: 'gate.gateHandler.queryEntryConnector', refusals: [{ code: 404 }] },
    { name: 'the game server refuses', route: 'connector.entryHandler.login', refusals: [REFUSAL] },
    { name: 'the work data fail four times', route: 'game.workHandler.reqWorkData', refusals: Array(4).fill(REFUSAL) },
  ])('is told, and the player can try again: $name', ({ route, refusals }) => {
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
    const tryAgain = alert.mock.calls[0][2];
    tryAgain?.();
    servers.answerAll();
    expect(runScene).toHaveBeenCalledExactlyOnceWith(SceneId.Home);
  });
});

describe('a new login', () => {
  test('refreshes the room when the player is at home already', () => {
    const refresh = vi.spyOn(HomeController.getInstance(), 'refreshRoom');
    resourcesLoaded();
    logIn();
    servers.login();
    UserController.getInstance().relogin();
    logIn();
    expect(servers.login()).toEqual([...LOGIN, ...CHAIN]);
    expect(refresh).toHaveBeenCalledOnce();
    expect(runScene).toHaveBeenCalledOnce();
  });

  test('begins when the server says that the game is too old, without the old data counting', () => {
    servers.next['game.roomHandler.sysVersion'] = [{ code: 200, flag: 0 }];
    resourcesLoaded();
    logIn();
    expect(servers.login()).toEqual([...LOGIN, ...CHAIN, ...LOGIN, ...CHAIN]);
    expect(runScene).toHaveBeenCalledOnce();
  });

  test('forgets the retries of the one that was cut short', () => {
    servers.next['game.taskHandler.reqTaskData'] = [REFUSAL];
    logIn();
    logIn();
    servers.login();
    clock.tick(2000);
    expect(servers.login()).toEqual([]);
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
    servers.login();
    stepUp();
    servers.answerAll();
    expect(servers.login()).toEqual(CHAIN.slice(1, 8));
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
    servers.login();
    logIn();
    expect(servers.login()).toContain('game.eventHandler.reqEventData');
    expect(completed).toHaveBeenCalledOnce();
  });
});
