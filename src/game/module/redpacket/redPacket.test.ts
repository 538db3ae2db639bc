import { expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Box } from '#engine';
import { tap } from '#engine/testing';
import { PlatformManager } from '#platform/PlatformManager';
import { ItemType } from '#protocol/enums/ItemType';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import { ResultCode } from '#protocol/ResultCode';
import { ownPlayer } from '#session/ownPlayer';
import { type GameBesideServer, startBesideServer } from '#session/testing/besideServer';
import { RedPacketController } from './RedPacketController';

let game: GameBesideServer;
let packets: RedPacketController;
let tips: number[];
/** What the game asked the server for. */
let asked: string[];

async function start(record: Parameters<typeof startBesideServer>[0], haveRedPacketForAll = true): Promise<void> {
  game = await startBesideServer(record);
  packets = new RedPacketController();
  packets.init();
  Object.assign(PlatformManager.getInstance().getSdk(), { haveRedPacket: true, haveRedPacketForAll });
  const send = packets.sendPackFun.bind(packets);
  asked = [];
  tips = [];
  vi.spyOn(GameUtil, 'flyTipsByKey').mockImplementation((id) => tips.push(id));
  vi.spyOn(packets, 'sendPackFun').mockImplementation((route, body, ...handler) => {
    asked.push(route);
    send(route, body, ...handler);
  });
}

const claims = () => asked.filter((route) => route.endsWith('addPack')).length;

test('everybody gets a packet for coming, and one for the first month, once', async () => {
  await start({ exp: 29, lsf_num: 0 });
  packets.getMsg().reqRedPackData();
  const [welcome] = packets.getModel().getLoginPacketData();
  expect(claims()).toBe(1);
  packets.getMsg().addPack(RedPacketType.Day30);
  expect(claims()).toBe(1);

  packets.getMsg().reqOpenPack(welcome!);
  expect(ownPlayer().getLsfNum()).toBe(game.player.record.lsf_num);
  expect(ownPlayer().getLsfNum()).toBeGreaterThan(0);
  packets.getMsg().reqOpenPack(welcome!);
  expect(tips).toEqual([TextId.packetDoesNotExist]);

  packets.getMsg().reqRedPackData();
  expect(packets.getModel().getRedPacketVideoNum()).toBe(0);
  expect(claims()).toBe(1);

  ownPlayer().setExp(30);
  game.player.record.exp = 30;
  packets.getMsg().addPack(RedPacketType.Day30);
  packets.getMsg().addPack(RedPacketType.Day30);
  expect(packets.getModel().getDay30PacketData()).toHaveLength(1);
  expect(claims()).toBe(2);
});

test.each([
  { name: 'never arrived', isHeard: false },
  { name: 'was granted without an answer', isHeard: true },
])('a packet whose request $name is open after the next login, and shows what was in it', async ({ isHeard }) => {
  await start({ exp: 29, lsf_num: 0 });
  const msg = packets.getMsg();
  const model = packets.getModel();
  const shown = vi.fn();
  EventCenter.listen(EventName.OPENED_RED_PACKET, shown);
  msg.reqRedPackData();
  const [packet] = model.getLoginPacketData();
  game.breakLineAt('game.redpackHandler.reqOpenPack', isHeard);
  msg.reqOpenPack(packet!);
  expect(shown).not.toHaveBeenCalled();
  game.logIn();
  msg.reqRedPackData();
  msg.reqRedPackData();
  const { lsf_num } = game.player.record;
  expect(shown).toHaveBeenCalledExactlyOnceWith(packet, ItemType.LSF, lsf_num);
  expect(model.getLoginPacketData()).toEqual([]);
  expect(ownPlayer().getLsfNum()).toBe(lsf_num);
});

test('one host hands its packets out itself', async () => {
  await start({ exp: 30 }, false);
  packets.getMsg().reqRedPackData();
  packets.getMsg().addPack(RedPacketType.Day30);
  expect(asked).toEqual(['game.redpackHandler.reqRedPackData']);
});

test('a birthday brings a packet of the family, which is told of', async () => {
  await start({ exp: 364 });
  packets.getMsg().reqRedPackData();
  const news: unknown[] = [];
  EventCenter.listen(EventName.RedPacketEvent, (kind) => news.push(kind));
  game.player.record.exp = 365;
  packets.getMsg().reqRedPackData();
  expect(news).toEqual([ProcessingEventType.RedPacketGroup]);
  expect(packets.getModel().getVideoFirstData()?.type).toBe(RedPacketType.Login);
});

test('envelopes become cash, each offer once, and cash from thirty fen on is paid out once a day', async () => {
  await start({ lsf_num: 6100, red_rmb_num: 0 });
  packets.getMsg().reqRedPackData();
  packets.getMsg().reqRMB();
  expect(tips).toEqual([TextId.packetNotWithdrawn]);
  expect(packets.getModel().checkExchangeLimitById(1)).toBe(false);
  packets.getMsg().reqRedRMB(1);
  expect(packets.getModel().checkExchangeLimitById(1)).toBe(true);
  packets.getMsg().reqRedRMB(1);
  packets.getMsg().reqRedRMB(2);
  expect([ownPlayer().getLsfNum(), ownPlayer().getRMBNum()]).toEqual([3100, 30]);
  expect([game.player.record.lsf_num, game.player.record.red_rmb_num]).toEqual([3100, 30]);

  packets.getMsg().reqRMB();
  expect(ownPlayer().getRMBNum()).toBe(0);
  game.player.record.red_rmb_num = 50;
  packets.getMsg().reqRMB();
  expect(tips.slice(-2)).toEqual([TextId.withdrawnToWallet, TextId.noWithdrawalsLeftToday]);
  UIManager.getInstance().open(ScreenId.WithdrawalDetail);
  const { list } = UIManager.getInstance().getView(ScreenId.WithdrawalDetail)!.ui.MIDDLE_CENTER.panel;
  const amounts = [0, 1].map((place) => list.cellAt(place)?.labValue.text);
  expect([list.items.length, ...amounts.sort()]).toEqual([2, '￥ +0.30', '￥ -0.30']);
});

test.each([
  { day: 30, days: 20 },
  { day: 100, days: 50 },
  { day: 340, days: 10 },
  { day: 360, days: 5 },
])('on day $day the next packet comes in $days days', async ({ day, days }) => {
  await start({ exp: day });
  expect(packets.getModel().getNextVideoRedPacketDay()).toBe(days);
});

test('a packet over which the server stumbles can be left, and opened with the next tap', async () => {
  await start({ lsf_num: 0 });
  const controller = RedPacketController.getInstance();
  controller.getMsg().reqRedPackData();
  UIManager.getInstance().open(ScreenId.RedPacketOpen, null, controller.getModel().getLoginPacketData()[0]);
  game.play(1);
  const line = PacketManager.getInstance().connection!;
  const { Request } = line;
  line.Request = (route) =>
    PacketManager.getInstance().dispatchPacket(route as never, { code: ResultCode.SeverErr } as never);
  const [seal, cross] = [game.node('btnOpen'), game.node('btnClose')];
  tap(seal);
  expect(cross.visible).toBe(false);
  game.play(3);
  expect([cross.visible, game.player.record.lsf_num]).toEqual([true, 0]);
  line.Request = Request;
  tap(seal);
  game.play(3);
  expect(game.player.record.lsf_num).toBeGreaterThan(0);
  tap(cross);
  expect(UIManager.getInstance().isShow(ScreenId.RedPacketOpen)).toBe(false);
});

test('a packet hangs at the wall until it is opened, and then the days to the next one', async () => {
  await start({ exp: 30, lsf_num: 0 });
  const controller = RedPacketController.getInstance();
  controller.getMsg().reqRedPackData();
  UIManager.getInstance().open(ScreenId.RedPacketExchange);
  game.play(1);
  const wall = game.node('viewVideo').findByName('btn')!;
  for (let left = controller.getModel().getRedPacketVideoNum(); left > 0; left--) {
    tap(wall as Box);
    game.play(1);
    expect(UIManager.getInstance().isShow(ScreenId.RedPacketOpen)).toBe(true);
    controller.getMsg().reqOpenPack(controller.getModel().getVideoFirstData()!);
    UIManager.getInstance().close(ScreenId.RedPacketOpen);
    game.play(1);
  }
  expect([wall.visible, game.node('viewVideo').findByName('imgClock')!.visible]).toEqual([false, true]);
});

test('the newest line of the family is in sight', async () => {
  await start({});
  game.open(ScreenId.RedPacketGroup, { id: 1, type: RedPacketType.Group, time: 1, face: '' });
  game.play(5);
  EventCenter.event(EventName.GROUP_REDPACKET_SUCCESS_CLOSE);
  game.play(8);
  const { pnl } = UIManager.getInstance().getView(ScreenId.RedPacketGroup)!.ui.MIDDLE_CENTER;
  const newest = pnl.inside.children.at(-1) as Box;
  expect(newest.localToStage(0, newest.height).y).toBeCloseTo(pnl.localToStage(0, pnl.height).y - 20);
});

test('what the family has sent is counted above its chat at once', async () => {
  await start({ lsf_num: 400 });
  game.open(ScreenId.RedPacketGroup, { id: 1, type: RedPacketType.Group, time: 1, face: '' });
  ownPlayer().addLsfNum(1200);
  expect(UIManager.getInstance().getView(ScreenId.RedPacketGroup)!.ui.TOP_LEFT.fontValue.value).toBe(1600);
});

test('envelopes that were exchanged while the line broke are gone from the screen, too', async () => {
  await start({ lsf_num: 3000, red_rmb_num: 0 });
  const controller = RedPacketController.getInstance();
  game.open(ScreenId.RedPacket);
  const { TOP_LEFT, MIDDLE_CENTER } = UIManager.getInstance().getView(ScreenId.RedPacket)!.ui;
  const { nMax, nMin } = MIDDLE_CENTER.balance;
  game.breakLineAt('game.redpackHandler.reqRedRMB', true);
  tap(MIDDLE_CENTER.list.cellAt(0)!.btnExchange);
  game.logIn();
  controller.getMsg().reqRedPackData();
  expect([TOP_LEFT.fontValue.value, nMax.value, nMin.value]).toEqual([0, '0', '30']);
  expect(MIDDLE_CENTER.list.cellAt(0)!.btnExchange.tone).toBe('grey');
});
