import '#app/start/firstScreens';
import '#app/start/screens';
import { vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { Singleton } from '#app/base/Singleton';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { SceneManager } from '#app/layer/SceneManager';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { joinParts } from '#app/start/joinParts';
import { tables } from '#content/tables';
import { clock } from '#engine';
import { NetClient } from '#net/NetClient';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformSdk } from '#platform/PlatformSdk';
import { ResultCode } from '#protocol/ResultCode';
import type { Route } from '#protocol/routes';
import { UserController } from '../UserController';

export type Answer = Record<string, unknown>;

/** The smallest answers with which a login gets home; what isn't named here is answered with empty collections. */
const answers: Record<string, Answer> = {
  'gate.gateHandler.queryEntryConnector': { host: '127.0.0.1', port: 9006 },
  'connector.entryHandler.login': { server_time: 1_700_000_000_000, stage: 1, guide: 5, exp: 0, money: 0 },
  'game.roomHandler.sysVersion': { flag: 1 },
  'game.workHandler.reqGetMoney': { money: 0, cur_road_blocks: {} },
};
export const REFUSAL: Answer = { code: ResultCode.SeverErr };
const EMPTY = { data: {}, data2: {}, data3: {}, data4: {}, friend: {}, ask: {}, npc: {}, event: {}, item: {} };

/** Plays the servers: notes every request and answers it. */
export class ScriptedServers {
  readonly asked: Route[] = [];
  readonly calls: string[] = [];
  /** Special answers of a route, used up one after another. */
  readonly next: Partial<Record<Route, Answer[]>> = {};
  /** Nobody ever answers this one. */
  silent?: Route;
  private readonly waiting: Route[] = [];

  Request(route: Route): void {
    this.asked.push(route);
    this.waiting.push(route);
  }

  /** Answers one request after another, also those that the answers bring about. */
  answerAll(): void {
    for (let route = this.waiting.shift(); route; route = this.waiting.shift()) {
      if (route === this.silent) continue;
      const body = this.next[route]?.shift() ?? { code: ResultCode.Success, ...(answers[route] ?? EMPTY) };
      const dispatch = PacketManager.getInstance().dispatchPacket as (route: string, body: object) => void;
      dispatch.call(PacketManager.getInstance(), route, structuredClone(body));
    }
  }

  /** The connection breaks: what is still to be answered never will be. */
  loseAll(): void {
    this.waiting.length = 0;
  }

  /** What was asked since the last look. */
  takeAsked(): Route[] {
    return this.asked.splice(0);
  }
}

/** A fresh game whose connections lead to scripted servers. Nothing is shown, and everything loads at once. */
export function startSession(): ScriptedServers {
  vi.restoreAllMocks();
  Singleton.resetAll();
  clock.reset(1_700_000_000_000);
  PlatformManager.getInstance().setSdk(new PlatformSdk());
  const servers = new ScriptedServers();
  PacketManager.getInstance().connection = servers;
  const net = NetClient.getInstance();
  vi.spyOn(net, 'Disconnect').mockImplementation(() => {});
  vi.spyOn(net, 'Connect').mockImplementation((host, port, onConnected, receiver) => {
    servers.calls.push(`${host}:${port}`);
    onConnected.call(receiver);
  });
  vi.spyOn(ResourceLoader.getInstance(), 'load').mockImplementation((_list, onLoaded) => onLoaded?.());
  vi.spyOn(SceneManager.getInstance(), 'runScene').mockImplementation(() => {});
  vi.spyOn(PlatformManager.getInstance().getSdk(), 'setLoadingProgress').mockImplementation(() => {});
  vi.spyOn(GameUtil, 'flyTips').mockImplementation(() => {});
  for (const [name, rows] of Object.entries(tables)) ConfigManager.getInstance().addTable(name, rows);

  const user = UserController.getInstance();
  joinParts();
  user.init();
  user.getModel().setOpenid('test1');
  return servers;
}
