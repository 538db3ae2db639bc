import { setTimeout as wait } from 'node:timers/promises';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket as NodeSocket } from 'ws';
import { TextId } from '#app/language/TextId';
import { clock } from '#engine';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { AllPlayers } from '#server/player/AllPlayers';
import { ServerProcess } from '#server/testing/ServerProcess';
import { testFolder } from '#server/testing/testPlayer';
import { NetClient } from './NetClient';

/** The game's time runs so many times faster than the test's. */
const FASTER = 10;
const STEP_MS = 5;
/** A slow line falls silent, too, and isn't given up before. */
const SOON_MS = 25_000;
/** Servers start slowly on a busy machine. */
const PATIENCE_MS = 60_000;

/** Flowers of a new player. */
const START = 50;

const SERVER_CLOSED = TextId.connectionTimedOut;
const NETWORK_ERROR = TextId.networkFault;

let dataDir: string;
let server: ServerProcess;
let net: NetClient;
let alerts: number[];
/** The flowers as the last reply told them. */
let flowers: number;
let spent: number;
let pace: NodeJS.Timeout;

/** Plays as the game does: gate, login, and then a request twice a second. */
const game = {
  stopSession: () => clock.cancel(game),
  login: () =>
    net.Connect('127.0.0.1', server.port, () =>
      net.Request('gate.gateHandler.queryEntryConnector', { account: 'anna' }),
    ),
  forgetAsked() {},
  receive() {},
  answer(route: string, body: { code?: number; port?: number; flower?: number }) {
    if (route === 'gate.gateHandler.queryEntryConnector') {
      net.Disconnect();
      const login = { account: 'anna', inviting_uid: 0, channel: '', game_identify: '' };
      net.Connect('127.0.0.1', body.port!, () => net.Request('connector.entryHandler.login', login));
      return;
    }
    flowers = body.flower ?? flowers;
    if (route === 'connector.entryHandler.login') clock.every(500, spend, game);
  },
  alert: (text: number) => void alerts.push(text),
  showBusy: () => {},
  hideBusy: () => {},
  text: String,
};

const spend = () => {
  spent++;
  net.Request('game.userHandler.userFlower', { num: 1 });
};

/** The player as a server would find her that starts now. */
const stored = (): PlayerRecord => new AllPlayers(dataDir).byAccount('anna')!.record;

/** Waits by the game's time, which on a busy machine goes as slowly as everything else. */
async function passes(check: () => void): Promise<void> {
  const end = clock.now + 1.3 * SOON_MS;
  for (;;) {
    try {
      check();
      return;
    } catch (error) {
      if (clock.now > end) throw error;
      await wait(STEP_MS);
    }
  }
}

beforeEach(async () => {
  for (const method of ['log', 'warn', 'group'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  dataDir = testFolder();
  server = new ServerProcess(dataDir);
  net = new NetClient();
  net.game = game;
  net.openSocket = (url) => new NodeSocket(url) as unknown as WebSocket;
  alerts = [];
  flowers = START;
  spent = 0;
  pace = setInterval(() => clock.tick(STEP_MS * FASTER), STEP_MS);
});

afterEach(async () => {
  clearInterval(pace);
  game.stopSession();
  net.Disconnect();
  server.goOn();
  await server.kill();
  vi.restoreAllMocks();
});

test('a server that is away at the start is reported, and found when it comes', { timeout: PATIENCE_MS }, async () => {
  await server.start();
  await server.kill();
  game.login();
  await passes(() => expect(alerts).toEqual([NETWORK_ERROR]));
  await server.start();
  net.reLogin();
  await passes(() => expect(flowers).toBeLessThan(START));
});

test('whatever a killed server has confirmed is there when it is back, and nothing twice', {
  timeout: PATIENCE_MS,
}, async () => {
  await server.start();
  game.login();
  await passes(() => expect(flowers).toBeLessThan(45));
  await server.kill();
  const [confirmed, asked] = [flowers, spent];
  expect(stored().flower).toBeLessThanOrEqual(confirmed);
  expect(stored().flower).toBeGreaterThanOrEqual(START - asked);

  const before = stored().flower;
  await passes(() => expect(alerts).toHaveLength(1));
  game.stopSession();
  await server.start();
  expect(stored().flower).toBe(before);
  net.reLogin();
  await passes(() => expect(flowers).toBeLessThan(before));
});

test('a server that hangs is noticed, first by silence, then by a call that nobody answers', {
  timeout: PATIENCE_MS,
}, async () => {
  await server.start();
  game.login();
  await passes(() => expect(flowers).toBeLessThan(49));
  server.hang();
  const begun = clock.now;
  await passes(() => expect(alerts).toEqual([SERVER_CLOSED]));
  expect(clock.now - begun).toBeLessThan(SOON_MS);
});
