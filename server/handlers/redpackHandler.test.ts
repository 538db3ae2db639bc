import { expect, test } from 'vitest';
import { ItemType } from '#protocol/enums/ItemType';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import { ResultCode } from '#protocol/ResultCode';
import type { RedPacket } from '#protocol/routes/redpackHandler';
import { redPacketState, sendPacket } from '../state/redPackets';
import { testPlayer } from '../testing/testPlayer';

test.each([
  { from: 'a guest’s family', kind: RedPacketType.Invite, num: 100, kept: 9 },
  { from: 'the welcome', kind: RedPacketType.Login, num: 100, kept: 5 },
  { from: 'a visit', kind: RedPacketType.RedDay, num: 200, kept: 5 },
  { from: 'the family chat', kind: RedPacketType.Group, num: 200, kept: 5 },
])('of nine packets from $from $kept are kept, and each is opened once', async ({ kind, num, kept }) => {
  const { ask, player, world } = await testPlayer({ lsf_num: 0 });
  world.run(player, 'packets', (context) => {
    for (let i = 0; i < 9; i++) sendPacket(context, kind);
    return {};
  });
  const packets = [...redPacketState.of(player).packets[kind]!];
  expect(packets).toHaveLength(kept);
  const open = (id: number) => ask('game.redpackHandler.reqOpenPack', { id, type: kind, channel: 9 }).reply;
  expect(open(packets[0]!.id)).toEqual({ code: 200, type: ItemType.LSF, num });
  expect(open(packets[0]!.id).code).toBe(ResultCode.OPEN_PACKET_FAIL);
  expect(player.record.lsf_num).toBe(num);
  expect(open(packets[1]!.id).code).toBe(200);
});

test('a packet for the first month comes after it, asked for or not, and only once', async () => {
  const { ask, player } = await testPlayer({ exp: 29 });
  const claim = (type: number) => ask('game.redpackHandler.addPack', { type }).reply.code;
  expect([claim(RedPacketType.Day30), claim(RedPacketType.Group)]).toEqual([400, 400]);
  player.record.exp = 30;
  const { pushes } = ask('game.workHandler.reqGetMoney', {});
  expect(pushes).toContainEqual(['onRedPackData', expect.objectContaining({ type: RedPacketType.Day30 })]);
  expect([claim(RedPacketType.Day30), claim(RedPacketType.Day30)]).toEqual([200, 200]);
  expect(redPacketState.of(player).packets[RedPacketType.Day30]).toHaveLength(1);
});

test.each([
  { name: 'every fifty days', exp: 49, kinds: [RedPacketType.RedDay] },
  { name: 'on a birthday', exp: 364, kinds: [RedPacketType.Group] },
  { name: 'on no other day', exp: 50, kinds: [] },
])('the family sends packets $name', async ({ exp, kinds }) => {
  const { ask, player } = await testPlayer({ exp });
  const packets = () =>
    ask('game.workHandler.reqGetMoney', {}).pushes.flatMap(([route, body]) =>
      route === 'onRedPackData' ? (body as RedPacket).type : [],
    );
  expect(packets()).toEqual([]);
  player.record.exp++;
  expect([packets(), packets()]).toEqual([kinds, []]);
});

test('cash is paid out once, and the next on another day', async () => {
  const { ask, passSeconds, player } = await testPlayer({ red_rmb_num: 30 });
  const withdraw = () => ask('game.redpackHandler.reqRMB', {}).reply;
  expect(withdraw()).toEqual({ code: 200, red_rmb_num: 0 });
  expect(withdraw().code).toBe(ResultCode.CRASH_FAIL);
  player.record.red_rmb_num = 29;
  passSeconds(86_400);
  expect(withdraw().code).toBe(ResultCode.CRASH_FAIL);
  player.record.red_rmb_num = 30;
  expect(withdraw().code).toBe(200);
});
