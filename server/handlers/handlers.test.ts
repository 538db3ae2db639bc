import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { ItemType } from '#protocol/enums/ItemType';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import { ResultCode } from '#protocol/ResultCode';
import { sendPacket } from '../state/redPackets';
import { roomOf } from '../state/room';
import { workState } from '../state/work';
import { testPlayer } from '../testing/testPlayer';
import { loadHandlers } from '../world/loadHandlers';

test('a newborn has the cot and what comes with the room', async () => {
  const { ask } = await testPlayer();
  const builds = Object.values(ask('game.roomHandler.reqRoomData', {}).reply.data!);
  expect(builds.map((build) => build.build_id)).toEqual([10001, 10002, 40001]);
  expect(builds.every((build) => build.lv === 1)).toBe(true);
});

test('an answer says how things were when it was given', async () => {
  const { ask, player } = await testPlayer();
  const { data } = ask('game.roomHandler.reqRoomData', {}).reply;
  roomOf(player)[0]!.lv = 5;
  expect(Object.values(data!)[0]).toMatchObject({ build_id: 10001, lv: 1 });
});

test.each([
  { name: 'as they are', double: 1, type: 0, money: 100, flower: 50 },
  { name: 'after an advertisement', double: 5, type: 0, money: 500, flower: 50 },
  { name: 'for flowers', double: 3, type: 1, money: 300, flower: 40 },
])('coins earned while away are collected once, $name', async ({ double, type, money, flower }) => {
  const { ask, player } = await testPlayer({ money: 7 });
  const collect = (double: number) => ask('game.workHandler.reqGetOutMoney', { double, type }).reply;
  expect(collect(double).code).toBe(400);
  workState.of(player).coinsWaiting = 100;
  expect(collect(1000).code).toBe(400);
  expect(collect(double)).toEqual({ code: 200, money, flower });
  expect(collect(double).code).toBe(400);
  expect(player.record.money).toBe(7 + money);
});

test('the test panel works only where it is allowed', async () => {
  const { ask, player, world } = await testPlayer({ garbage_de: 40 });
  expect(ask('game.itemHandler.reqAddItem', { type: 8888, id: 0, num: 50 }).pushes).toEqual([
    ['onUserAttr', { 10001: 50 }],
  ]);
  expect(ask('game.itemHandler.reqAddItem', { type: 8895, id: 0, num: 2 }).pushes).toEqual([
    ['onUserAttr', { 10002: { taste: 2 } }],
  ]);
  expect(ask('game.roomHandler.stageChange', { stage: 3 }).reply.code).toBe(200);
  expect(player.record).toMatchObject({ stage: 3, exp: 1460, taste: 2, garbage_de: 0 });
  expect(ask('game.userHandler.addExp', { num: 1e6 }).reply.exp).toBe(2554);
  Object.assign(world, { isTester: () => false });
  expect(ask('game.itemHandler.reqAddItem', { type: 8888, id: 0, num: 50 }).reply.code).toBe(400);
  expect(ask('game.roomHandler.stageChange', { stage: 1 }).reply.code).toBe(400);
});

test.each([
  ['小明', false],
  ['你这个 笨-蛋', true],
  ['你這個混蛋', true],
  ['SHIT', true],
])('%s: forbidden %s', async (data, is_dir) => {
  const { ask } = await testPlayer();
  expect(ask('chat.chatHandler.checkString', { data }).reply).toEqual({ code: 200, is_dir });
});

test.each([
  ['match.matchHandler.exchange', { ex_key: ['SUNFLOWER'] }],
  ['game.clothesHandler.reqGetClothes', { clothes_id: [6] }],
  ['game.clothesHandler.reqGetClothes', { clothes_id: { valueOf: 6 } }],
  ['game.itemHandler.reqAddItem', { type: ItemType.FEATURE_CARD, id: 0, num: 1e12 }],
  ['game.itemHandler.reqAddItem', { type: 'constructor', id: 0, num: 1 }],
  ['game.userHandler.subEnergy', { num: null }],
  ['game.userHandler.subEnergy', JSON.parse('{"num":1e999}')],
] as const)('%s refuses %j', async (route, body) => {
  const { ask, player } = await testPlayer({ chip: 1e6, money: 1e6 });
  const before = structuredClone(player.record);
  expect(ask(route, body as never).reply).toEqual({ code: 400 });
  expect(player.record).toEqual(before);
});

test.each([-1, 0.5, 1e300, '', '1', 'constructor', '__proto__', true])(
  'whatever is asked for with %j everywhere, no handler fails',
  async (value) => {
    const { world, player } = await testPlayer({ money: 1e9, flower: 1e6 });
    const faults: unknown[] = [];
    world.report = (...problem) => faults.push(problem);
    const body = new Proxy({}, { get: () => value });
    for (const route of (await loadHandlers()).keys()) world.answer(player, route, body);
    expect(faults).toEqual([]);
  },
);

test('every request that a client can send has its handler', async () => {
  const folder = 'src/protocol/routes';
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.ts'));
  const sources = files.map((file) => readFileSync(join(folder, file), 'utf8')).join('\n');
  const routes = [...sources.matchAll(/^ +'(\w+\.\w+\.\w+)':/gm)].map(([, route]) => route!);
  expect(routes.length).toBeGreaterThan(100);
  const handlers = await loadHandlers();
  // These two come before there is a player.
  expect(routes.filter((route) => !handlers.has(route)).sort()).toEqual([
    'connector.entryHandler.login',
    'gate.gateHandler.queryEntryConnector',
  ]);
});

test('a red packet is opened as what it is, whatever the client calls its kind', async () => {
  const { ask, player, world } = await testPlayer();
  world.run(player, 'year', (context) => sendPacket(context, RedPacketType.Group) ?? {});
  const open = (type: RedPacketType) => ask('game.redpackHandler.reqOpenPack', { id: 1, type, channel: 0 }).reply;
  for (const name of [`${RedPacketType.Group}`, 'constructor']) {
    expect(open(name as never).code).toBe(ResultCode.OPEN_PACKET_FAIL);
  }
  expect(open(RedPacketType.Group)).toEqual({ code: 200, type: ItemType.LSF, num: 200 });
});
