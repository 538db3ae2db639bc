import { createServer, type Server } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { WebSocketServer } from 'ws';
import { tables } from '#content/tables';
import type { Gate } from './connection/ClientConnection';
import { GameOffice } from './connection/GameOffice';
import { AllPlayers } from './player/AllPlayers';
import { claimFolder } from './player/claimFolder';
import { TestActions } from './testDoor/TestActions';
import { TestDoor } from './testDoor/TestDoor';
import { gateFile } from './web/gateFiles';
import { isFromNetwork, isOwnPage, LOOPBACK } from './web/isOwnPage';
import { PRIZE_POOL_PATH, prizePool } from './web/prizePool';
import { StaticFiles } from './web/StaticFiles';
import { loadHandlers } from './world/loadHandlers';
import { World } from './world/World';

export interface ServerOptions {
  /** 0 takes any free port. */
  port: number;
  /** Where players are kept. */
  dataDir: string;
  /** The built page. */
  webRoot: string;
  /** Lets tests move the clock, change players and break connections. Nobody else gets its key. */
  testDoor?: boolean;
  /**
   * Allows what the game's own test panel asks for: goods, days of life, another stage. Testers have a gate of their own,
   * and rules hold for everybody else as without them.
   */
  testPanel?: boolean;
  /** Where that gate is; without it beside the players' port, if that can be had. */
  testersPort?: number;
  /** Hears of requests that have failed by a fault of the server; without it they are logged. */
  report?: (...problem: unknown[]) => void;
  /**
   * Lets in players from other devices of the network, too, whoever they are. It is the query of the players' page: on a
   * phone nobody has to type it.
   */
  phoneQuery?: string;
  /** Seconds between two signs of life on a connection. */
  heartbeatSeconds?: number;
  /** Asks whoever still draws pictures for this one; false when nobody does. */
  drawNext?: (picture: string) => boolean;
}

export interface RunningServer {
  port: number;
  testersPort: number;
  /** Where to play. */
  url: string;
  /** The address of the test door, key included; only with the option. */
  testUrl?: string;
  /** Ends all connections; resolves when every player is on disk and the port is free. */
  close(): Promise<void>;
}

/**
 * With this the client keeps a line that is silent for 10 seconds, as mobile ones are in a tunnel or while pictures come,
 * and notices a server that hangs after 15 at the latest.
 */
const HEARTBEAT_SECONDS = 5;
/** Of this machine, in every network that it is in. */
const ANY_ADDRESS = '0.0.0.0';
/** No request of the game comes near it. */
const LONGEST_REQUEST_BYTES = 32 * 1024;

/**
 * Page, gate and game server on one port that only this machine can reach, unless the options say otherwise: the
 * account's name alone lets a player in. Rejects with a clear message when the port or the folder of the players can't be
 * had.
 */
export async function startServer(options: ServerOptions): Promise<RunningServer> {
  const { heartbeatSeconds = HEARTBEAT_SECONDS, testPanel = false, phoneQuery } = options;
  const handlers = await loadHandlers();
  const release = claimFolder(options.dataDir);
  const http = createServer();
  const testers = createServer((_, response) => response.writeHead(404).end());
  const giveUp = (error: unknown): never => {
    http.close();
    testers.close();
    release();
    throw error;
  };
  const { testersPort: wanted = options.port && options.port + 1 } = options;
  const openForTesters = () => listen(testers, wanted).catch(() => listen(testers, 0));
  const ownPort = testPanel ? await openForTesters().catch(giveUp) : undefined;
  const port = await listen(http, options.port, phoneQuery ? ANY_ADDRESS : undefined).catch(giveUp);

  // From here to the first listener nothing may wait: whoever calls meanwhile would never be answered.
  const testersPort = ownPort ?? port;
  let players: AllPlayers;
  try {
    players = new AllPlayers(options.dataDir);
  } catch (error) {
    return giveUp(error);
  }
  const world: World = new World(players, handlers, tables, (player) => office.isTester(player));
  if (options.report) world.report = options.report;
  const office = new GameOffice(world, heartbeatSeconds);
  const files = new StaticFiles(options.webRoot, options.drawNext);
  const door = options.testDoor ? new TestDoor(new TestActions(world, office)) : undefined;

  http.on('request', (request, response) => {
    const [path = '/', query = ''] = (request.url ?? '/').split('?');
    const playersGate = `${request.socket.localAddress}:${port}`;
    const answer = path === PRIZE_POOL_PATH ? prizePool(world) : gateFile(path, playersGate, testersPort);
    if (!isOwnPage(request)) {
      response.writeHead(403).end();
    } else if (isFromNetwork(request) && path === '/' && !query.includes('channel=')) {
      // This would be the testers' page.
      response.writeHead(302, { Location: `/?${phoneQuery}` }).end();
    } else if (door?.owns(path) && !isFromNetwork(request)) {
      void door.answer(request, response);
    } else if (answer) {
      response.writeHead(200, { 'Content-Type': 'application/json', 'Cache-Control': 'no-store' });
      response.end(JSON.stringify(answer));
    } else {
      void files.answer(request, response);
    }
  });

  const sockets = new WebSocketServer({ noServer: true, maxPayload: LONGEST_REQUEST_BYTES });
  const openGate = (at: Server, gate: Omit<Gate, 'host'>) =>
    at.on('upgrade', (request, socket: Socket, head) => {
      if (isOwnPage(request)) {
        const host = socket.localAddress ?? LOOPBACK;
        sockets.handleUpgrade(request, socket, head, (client) => office.enter(client, { host, ...gate }));
        return;
      }
      // From here on nobody else looks after this line, and an error that nobody hears ends the server.
      socket.on('error', () => {});
      socket.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n');
    });
  openGate(http, { port, isForTesters: false });
  openGate(testers, { port: testersPort, isForTesters: true });

  const url = `http://${LOOPBACK}:${port}/`;
  return {
    port,
    testersPort,
    url,
    testUrl: door && `${url}${door.path}`,
    async close() {
      const gates = [http, testers];
      const closed = gates.map((gate) => new Promise((done) => gate.close(done)));
      await office.close();
      for (const gate of gates) gate.closeAllConnections();
      await Promise.all(closed);
      await players.allSaved().finally(release);
    },
  };
}

function listen(http: Server, port: number, address = LOOPBACK): Promise<number> {
  return new Promise((done, fail) => {
    http.once('error', (error: NodeJS.ErrnoException) => {
      if (error.code !== 'EADDRINUSE') return fail(error);
      const advice = `Is the game running already? If not, take another one: npm start -- --port ${port + 10}`;
      fail(new Error(`Port ${port} is in use. ${advice}`, { cause: error }));
    });
    http.listen(port, address, () => done((http.address() as AddressInfo).port));
  });
}
