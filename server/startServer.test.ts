import { once } from 'node:events';
import { cpSync, mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { open } from 'node:fs/promises';
import { get } from 'node:http';
import { connect as connectLine } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';
import { DatabaseSync } from '@photostructure/sqlite';
import { afterAll, beforeAll, describe, expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { SAVE_DAMAGED } from '#protocol/ResultCode';
import type { Route } from '#protocol/routes';
import { MessageCodec } from '#protocol/wire/MessageCodec';
import { PackageCodec } from '#protocol/wire/PackageCodec';
import { AllPlayers } from './player/AllPlayers';
import { newRecord } from './player/newRecord';
import { type RunningServer, type ServerOptions, startServer } from './startServer';
import { openTestDoor, type RemoteTestActions } from './testDoor/openTestDoor';
import { damageSaves } from './testing/damageSaves';
import { ServerProcess } from './testing/ServerProcess';
import { TestClient } from './testing/TestClient';
import { testFolder } from './testing/testPlayer';
import { networkAddresses } from './web/networkAddresses';

let folder: string;
let options: ServerOptions;
let server: RunningServer;
let door: RemoteTestActions;
/** Pictures that whoever draws was asked for. */
const wished: string[] = [];

beforeAll(async () => {
  folder = mkdtempSync(join(tmpdir(), 'server-'));
  const webRoot = join(folder, 'web');
  mkdirSync(join(webRoot, 'assets'), { recursive: true });
  writeFileSync(join(webRoot, 'index.html'), '<title>Home</title>');
  writeFileSync(join(webRoot, 'big.json'), JSON.stringify('long '.repeat(1000)));
  writeFileSync(join(webRoot, 'version.json'), JSON.stringify({ files: { 'big.json': '1a2b' } }));
  writeFileSync(join(webRoot, '..', 'secret.txt'), 'secret');
  const drawNext = (picture: string) => wished.push(picture) > 0 && picture !== 'never.webp';
  options = { port: 0, dataDir: join(folder, 'players'), webRoot, testDoor: true, drawNext };
  server = await startServer(options);
  door = openTestDoor(server.testUrl!);
});
afterAll(async () => {
  await server.close();
  rmSync(folder, { recursive: true });
});

describe('the way into the game', () => {
  test('the gate names the game server, the login sends the whole player', async () => {
    const gate = await TestClient.connect(server.port);
    const entry = await gate.ask('gate.gateHandler.queryEntryConnector', { account: 'anna' });
    expect(entry).toEqual({ code: 200, host: '127.0.0.1', port: server.port });
    expect(gate.welcome).toEqual({ code: 200, sys: { heartbeat: 5 } });

    const client = await TestClient.connect(server.port);
    const first = await client.login('anna');
    expect(first).toMatchObject({ code: 200, account: 'anna', bNewUser: 1, guide: 0 });
    expect(Object.keys(first).sort()).toEqual([...Object.keys(newRecord(1, '', 1)), 'code', 'server_time'].sort());
    expect(Math.abs(first.server_time! - Date.now())).toBeLessThan(5000);
    expect(await client.login('anna')).toMatchObject({ id: first.id, bNewUser: 0 });
  });

  test('whoever missed that he has another account now finds his child with the old one', async () => {
    const client = await TestClient.connect(server.port);
    const { id } = await client.login('guest');
    await client.ask('game.userHandler.changeAccount', { account: 'friend-of-the-host' });
    for (const account of ['guest', 'friend-of-the-host'])
      expect(await client.login(account)).toMatchObject({ id, account: 'friend-of-the-host', bNewUser: 0 });
    // The next guest on that device has a child of his own.
    expect(await client.login('guest')).toMatchObject({ bNewUser: 1 });
  });

  test('everything that the start of the home asks for is there', async () => {
    const client = await TestClient.login(server.port, 'anna');
    const routes: Route[] = [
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
      'game.workHandler.reqGetMoney',
      'game.cardHandler.reqCardData',
      'game.inviteHandler.reqInviteData',
      'game.itemHandler.reqOutItemData',
      'game.cleanHandler.reqCleanData',
      'game.friendHandler.reqFriendData',
      'game.friendHandler.reqFriendRoom',
      'game.actHandler.reqActData',
      'game.npcHandler.reqNpcData',
      'game.sumHandler.reqSumData',
      'game.shopHandler.reqShopData',
      'game.attrHandler.reqAttrData',
      'game.mtaskHandler.reqMtaskData',
      'game.redpackHandler.reqRedPackData',
      'game.activityHandler.reqActivityData',
    ];
    const replies = await Promise.all(routes.map((route) => client.ask(route, {} as never)));
    expect(replies.map((reply) => reply.code)).toEqual(routes.map(() => 200));
  });

  test('who logs in elsewhere takes the player along', async () => {
    const older = await TestClient.login(server.port, 'ben');
    const newer = await TestClient.login(server.port, 'ben');
    await older.closed;
    expect([older.isKicked, newer.isKicked]).toEqual([true, false]);
    expect((await newer.ask('game.workHandler.reqGetMoney', {})).code).toBe(200);
  });

  test('an answer and what somebody else has changed arrive in the order in which it happened', async () => {
    const client = await TestClient.login(server.port, 'bert');
    const heard: string[] = [];
    client.socket.on('message', (frame) => heard.push(...(String(frame).match(/"flower":49|onUserAttr/) ?? [])));
    await door.spoilNext('game.userHandler.userFlower', { delayMs: 60 });
    void client.ask('game.userHandler.userFlower', { num: 1 });
    await vi.waitFor(async () => expect((await door.readPlayer('bert')).record.flower).toBe(49));
    await door.push('bert', 'onUserAttr', { 10003: 5 });
    await vi.waitFor(() => expect(heard).toEqual(['"flower":49', 'onUserAttr']));
  });

  test('without a login nobody is touched, and an unknown wish is refused', async () => {
    const warning = vi.spyOn(console, 'warn').mockImplementation(() => {});
    const client = await TestClient.connect(server.port);
    const early = client.ask('game.userHandler.userFlower', { num: 1 });
    expect((await client.login('')).code).toBe(400);
    expect(await Promise.race([early, 'no answer'])).toBe('no answer');
    await client.login('carl');
    const unknown = 'game.userHandler.fly\u001b[2J\u009b2J' as Route;
    for (let i = 0; i < 2; i++) expect((await client.ask(unknown, {} as never)).code).toBe(400);
    expect(warning.mock.calls).toEqual([[expect.not.stringMatching(/\p{Cc}/u)]]);
    warning.mockRestore();
  });

  test('each heartbeat is answered by the next', async () => {
    const client = await TestClient.connect(server.port);
    client.send(PackageCodec.TYPE_HANDSHAKE_ACK);
    client.send(PackageCodec.TYPE_HEARTBEAT);
    await vi.waitFor(() => expect(client.heartbeats).toBe(2));
  });

  test('whoever asks without end keeps nobody waiting', async () => {
    const many = 2000;
    await door.createPlayer('wild', { record: { flower: many } });
    const [wild, calm] = [await TestClient.login(server.port, 'wild'), await TestClient.login(server.port, 'calm')];
    for (let i = 0; i < many; i++) void wild.ask('game.userHandler.userFlower', { num: 1 });
    await calm.ask('game.workHandler.reqGetMoney', {});
    expect((await door.readPlayer('wild')).record.flower).toBeGreaterThan(many / 2);
    await vi.waitFor(async () => expect((await door.readPlayer('wild')).record.flower).toBe(0), 10_000);
  });

  test('garbage and half frames leave the connection alone', async () => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    const client = await TestClient.login(server.port, 'dora');
    for (const hex of ['', '04', '040000100405', '0400000405FFFFFF', '09000000', '0400000400017B7D']) {
      client.socket.send(Buffer.from(hex, 'hex'));
    }
    client.send(PackageCodec.TYPE_DATA, new MessageCodec().encode(9, 'game.userHandler.userFlower', [1]));
    client.socket.send('text');
    expect((await client.ask('game.workHandler.reqGetMoney', {})).code).toBe(200);
    vi.restoreAllMocks();
  });
});

describe('other pages', () => {
  const connect = (headers: Record<string, string>, address = `127.0.0.1:${server.port}`) =>
    new Promise((done) => {
      const socket = new WebSocket(`ws://${address}`, { headers });
      socket.on('open', () => done('open')).on('error', (error) => done(error.message));
    });

  test.each([
    [{ origin: 'http://localhost:5173' }, 'open'],
    [{ origin: 'https://elsewhere.example' }, 'Unexpected server response: 403'],
    [{ origin: 'null' }, 'Unexpected server response: 403'],
    [{ host: 'elsewhere.example' }, 'Unexpected server response: 403'],
  ])('%j: %s', async (headers, outcome) => {
    expect(await connect(headers)).toBe(outcome);
  });

  const [ownNumber] = networkAddresses();
  test.skipIf(!ownNumber)('a phone gets in by the number of this machine, and only to play', async () => {
    const more = { dataDir: testFolder(), testPanel: true, phoneQuery: 'channel=web' };
    const server = await startServer({ ...options, ...more });
    onTestFinished(() => server.close());
    const address = `${ownNumber}:${server.port}`;
    const page = await fetch(`http://${address}`);
    expect([page.url, await page.text()]).toEqual([`http://${address}/?channel=web`, '<title>Home</title>']);
    expect(await (await fetch(`http://${address}/config/platform.json`)).json()).toEqual({ servers: [address] });
    expect(await connect({ origin: `http://${address}` }, address)).toBe('open');

    const elsewhere = `elsewhere.example:${server.port}`;
    const strangers: Record<string, string>[] = [
      { origin: `http://${ownNumber}:5173` },
      { origin: 'http://localhost:5173' },
      { host: elsewhere, origin: `http://${elsewhere}` },
      { host: `localhost:${server.port}` },
    ];
    for (const headers of strangers)
      expect(await connect(headers, address), JSON.stringify(headers)).toBe('Unexpected server response: 403');
    expect(await connect({}, `${ownNumber}:${server.testersPort}`)).toContain('ECONNREFUSED');
    const door = server.testUrl!.replace('127.0.0.1', ownNumber!);
    expect((await fetch(`${door}now`, { method: 'POST', body: '[]' })).status).toBe(404);
  });

  test('can not stop the server by hanging up on its refusal', async () => {
    for (let i = 0; i < 20; i++) {
      const line = connectLine(server.port, '127.0.0.1');
      await once(line, 'connect');
      line.write('GET / HTTP/1.1\r\nHost: elsewhere\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n');
      line.write(Buffer.alloc(i * 1000), () => line.resetAndDestroy());
      await once(line, 'close');
    }
    expect((await fetch(server.url)).status).toBe(200);
  });
});

describe('files', () => {
  // fetch would tidy the path up before sending it.
  const load = (path: string, headers: Record<string, string> = {}) =>
    new Promise<{ status?: number; headers: Record<string, unknown>; body: string }>((done, fail) => {
      get({ port: server.port, host: '127.0.0.1', path, headers }, async (answer) => {
        done({ status: answer.statusCode, headers: answer.headers, body: await text(answer) });
      }).on('error', fail);
    });

  test('the page is at the root', async () => {
    const { headers, body } = await load('/');
    expect(body).toBe('<title>Home</title>');
    expect(headers).toMatchObject({ 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-cache' });
    expect((await load('/', { 'if-none-match': String(headers.etag) })).status).toBe(304);
  });

  test('texts travel compressed, and an address with a version is kept for ever', async () => {
    const { headers } = await load('/big.json?v=1a2b', { 'accept-encoding': 'gzip, br' });
    expect(headers).toMatchObject({ 'content-encoding': 'br', 'cache-control': expect.stringContaining('immutable') });
    expect(Number(headers['content-length'])).toBeLessThan(500);
    // A page from before an update asks for the old version, which may come back.
    expect((await load('/big.json?v=0f9e')).headers['cache-control']).toBe('no-cache');
  });

  test('the answer waits for a picture that is still drawn', async () => {
    const late = load('/res/atlas/late.webp');
    expect((await load('/res/atlas/never.webp')).status).toBe(404);
    const pictures = join(options.webRoot, 'res/atlas');
    mkdirSync(pictures, { recursive: true });
    writeFileSync(join(pictures, 'late.webp'), 'drawn');
    expect((await late).body).toBe('drawn');
  });

  test('nobody draws for a caller who has hung up', async () => {
    const wishes = () => wished.filter((picture) => picture === 'unknown.webp').length;
    const call = get({ port: server.port, host: '127.0.0.1', path: '/res/atlas/unknown.webp' }).on('error', () => {});
    await vi.waitFor(() => expect(wishes()).toBeGreaterThan(0));
    call.destroy();
    const hasGoneQuiet = async () => {
      const before = wishes();
      await wait(250);
      expect(wishes()).toBe(before);
    };
    await vi.waitFor(hasGoneQuiet, { timeout: 5000 });
  });

  test.each([
    '/../secret.txt',
    '/%2e%2e/secret.txt',
    '/..%2fsecret.txt',
    '/assets',
    '/%zz',
    '/a%00b',
    '//etc/passwd',
    'http://[',
  ])('%s is not there', async (path) => {
    expect((await load(path)).status).toBe(404);
  });

  test('the page learns its gate', async () => {
    const gate = `127.0.0.1:${server.port}`;
    expect(JSON.parse((await load('/servers.json?0.5')).body).servers[0].url).toBe(gate);
    expect(JSON.parse((await load('/config/platform.json')).body)).toEqual({ servers: [gate] });
    expect(JSON.parse((await load('/qq/platform.json?0.5')).body)).toMatchObject({ servers: [gate], adOpen: 1 });
  });
});

test('the test panel works for testers, and for nobody who comes in as a player', async () => {
  const server = await startServer({ ...options, dataDir: testFolder(), testPanel: true });
  const fileOf = async (path: string) => (await fetch(server.url + path)).json();
  const players = (await fileOf('config/platform.json')).servers[0];
  const testers = (await fileOf('servers.json')).servers[0].url;
  const grownAt = async (gate: string) => {
    const entry = await TestClient.connect(Number(gate.split(':')[1]));
    const { port } = await entry.ask('gate.gateHandler.queryEntryConnector', { account: 'lena' });
    const client = await TestClient.login(port!, 'lena');
    return (await client.ask('game.userHandler.addExp', { num: 5 })).code;
  };
  expect([await grownAt(players), await grownAt(testers), await grownAt(players)]).toEqual([400, 200, 400]);
  await server.close();
});

test('the server ends at once, although somebody has called each of its gates and says nothing', async () => {
  const server = await startServer({ ...options, dataDir: testFolder(), testPanel: true });
  const testers = (await (await fetch(`${server.url}servers.json`)).json()).servers[0].url;
  for (const port of [server.port, Number(testers.split(':')[1])]) {
    await once(
      connectLine(port, '127.0.0.1').on('error', () => {}),
      'connect',
    );
  }
  await server.close();
});

test('a port in use is named', async () => {
  await expect(startServer({ ...options, port: server.port, dataDir: testFolder() })).rejects.toThrow(
    `Port ${server.port} is in use`,
  );
});

describe('players on disk', () => {
  test('come back after a restart, a damaged one as it was before', async () => {
    const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
    const dataDir = testFolder();
    const first = await startServer({ ...options, dataDir });
    const client = await TestClient.login(first.port, 'emil');
    await client.ask('game.userHandler.userFlower', { num: 1 });
    await client.ask('game.userHandler.userFlower', { num: 1 });
    await first.close();

    damageSaves(dataDir, (text) => text.slice(0, -20), { keepsPrevious: true });
    const second = await startServer({ ...options, dataDir });
    const again = await (await TestClient.connect(second.port)).login('emil');
    expect(again).toMatchObject({ bNewUser: 0, flower: 48 });
    expect(readdirSync(dataDir).some((name) => name.includes('damaged'))).toBe(true);
    expect(complaint).toHaveBeenCalledOnce();
    complaint.mockRestore();
    await second.close();
  });

  test('that can not be read any more are missed by their owner, who then begins anew', async () => {
    const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
    const dataDir = testFolder();
    writeFileSync(join(dataDir, '100001.json'), '{"record":{"account":"emil","id":100');
    const server = await startServer({ ...options, dataDir });
    const client = await TestClient.connect(server.port);
    expect(await client.login('anna')).toMatchObject({ code: 200, bNewUser: 1 });
    expect(await client.login('emil')).toEqual({ code: SAVE_DAMAGED });
    expect(await client.login('emil')).toMatchObject({ code: 200, bNewUser: 1 });
    complaint.mockRestore();
    await server.close();
  });

  test('are written again after a write has failed', async () => {
    const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
    const client = await TestClient.login(server.port, 'iris');
    const inTheWay = new DatabaseSync(join(options.dataDir, 'players.db'));
    inTheWay.exec('BEGIN IMMEDIATE');
    void client.ask('game.userHandler.userFlower', { num: 1 });
    await client.closed;
    inTheWay.close();
    const again = await TestClient.login(server.port, 'iris');
    expect(await again.ask('game.userHandler.userFlower', { num: 1 })).toEqual({ code: 200, flower: 48 });
    complaint.mockRestore();
  });

  test('are safe from a power cut at the very moment of an answer', async () => {
    const dataDir = testFolder();
    const disk = testFolder();
    let synced = '';
    // A disk that needs a while for what was written until now. What was never synced isn't on it after a power cut.
    const file = await open(options.webRoot);
    const slowDisk = vi.spyOn(Object.getPrototypeOf(file), 'datasync').mockImplementation(async () => {
      const copy = join(disk, String(slowDisk.mock.calls.length));
      cpSync(dataDir, copy, { recursive: true });
      await wait(5);
      synced = copy;
    });
    onTestFinished(() => slowDisk.mockRestore());
    await file.close();
    const server = await startServer({ ...options, dataDir });
    const client = await TestClient.login(server.port, 'karl');
    for (let flower = 49; flower > 40; flower--) {
      expect(await client.ask('game.userHandler.userFlower', { num: 1 })).toEqual({ code: 200, flower });
      const players = new AllPlayers(synced);
      expect(players.byAccount('karl')!.record.flower).toBe(flower);
      await players.allSaved();
    }
    await server.close();
  });

  test('are missed in words when they can not be saved in the end, and nothing confirmed is lost', async () => {
    const process = new ServerProcess(testFolder());
    await process.start();
    const client = await TestClient.login(process.port, 'jan');
    expect((await client.ask('game.userHandler.userFlower', { num: 1 })).flower).toBe(49);
    const inTheWay = new DatabaseSync(join(process.dataDir, 'players.db'));
    inTheWay.exec('BEGIN IMMEDIATE');
    void client.ask('game.userHandler.userFlower', { num: 1 });
    await client.closed;
    expect(await process.end()).toBe(1);
    expect(process.complaints).toMatch(
      /^(The players in .* can't be saved: database is locked.*\n)+The game has ended.*\n$/,
    );
    inTheWay.close();
    await process.start();
    const again = await (await TestClient.connect(process.port)).login('jan');
    expect(again).toMatchObject({ bNewUser: 0, flower: 49 });
    expect(await process.end()).toBe(0);
  });

  test('belong to one server at a time, until it ends or is killed', async () => {
    const dataDir = testFolder();
    const first = new ServerProcess(dataDir);
    await first.start();
    await expect(startServer({ ...options, dataDir })).rejects.toThrow('Another server works on the players');
    await first.kill();
    for (let i = 0; i < 2; i++) await (await startServer({ ...options, dataDir })).close();
  });

  test('need a folder that can be written, which is said at the start', async () => {
    const dataDir = join(options.webRoot, 'index.html', 'players');
    await expect(startServer({ ...options, dataDir })).rejects.toThrow("Nothing can be kept in the players' folder");
  });

  test('names and accounts never become paths', async () => {
    const client = await TestClient.login(server.port, '../../../../tmp/evil');
    await client.ask('game.workHandler.reqGetMoney', {});
    expect(readdirSync(options.dataDir).filter((name) => !/^(players\.|claim$)/.test(name))).toEqual([]);
  });
});

describe('the test door', () => {
  test('prepares players, moves time and pushes', async () => {
    await door.createPlayer('frida', {
      record: { money: 5, exp: 3 },
      sections: { outItems: [{ item_type: 1, item_num: 2 }] },
    });
    const client = await TestClient.login(server.port, 'frida');
    expect((await client.ask('game.itemHandler.reqOutItemData', {})).data).toEqual([{ item_type: 1, item_num: 2 }]);
    await door.push('frida', 'onUserAttr', { 10001: 7 });
    await door.passTime(3600_000);
    expect((await client.ask('game.userHandler.reqAddExp', {})).exp).toBe(4);
    expect(client.pushes).toEqual([['onUserAttr', { 10001: 7 }]]);
    await door.changePlayer('frida', { record: { flower: 9 } });
    expect((await door.readPlayer('frida')).record).toMatchObject({ money: 5, flower: 9 });
    await expect(door.createPlayer('frida')).rejects.toThrow('already');
  });

  test('spoils the next answer', async () => {
    const client = await TestClient.login(server.port, 'gina');
    const spend = () => client.ask('game.userHandler.userFlower', { num: 1 });
    await door.spoilNext('game.userHandler.userFlower', { code: 500 });
    expect(await spend()).toEqual({ code: 500 });
    await door.spoilNext('game.userHandler.userFlower', { isLost: true });
    const lost = spend();
    expect(await spend()).toEqual({ code: 200, flower: 48 });
    await door.spoilNext('game.userHandler.userFlower', { delayMs: 60 });
    const begun = Date.now();
    await spend();
    expect(Date.now() - begun).toBeGreaterThanOrEqual(55);
    expect(await Promise.race([lost, 'no answer'])).toBe('no answer');
  });

  test('freezes and cuts connections', async () => {
    const client = await TestClient.login(server.port, 'hugo');
    await door.freezeConnections();
    const money = client.ask('game.workHandler.reqGetMoney', {});
    expect(await Promise.race([money, door.now().then(() => 'nothing')])).toBe('nothing');
    await door.thawConnections();
    expect((await money).code).toBe(200);
    await door.dropConnections();
    await client.closed;
  });

  test('has no other handles', async () => {
    await expect((door as never as Record<string, () => Promise<unknown>>).constructor()).rejects.toThrow('has no');
    expect((await fetch(`${server.url}test/0000/now`, { method: 'POST' })).status).toBe(404);
  });
});
