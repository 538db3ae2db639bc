import { beforeEach, describe, expect, test, vi } from 'vitest';
import { type Packet, PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { clock } from '#engine';
import type { Route } from '#protocol/routes';
import type { WorkSlot } from '#protocol/routes/workHandler';
import { workState } from '#server/state/work';
import { type TestPlayer, testPlayer } from '#server/testing/testPlayer';
import { startSession } from '#session/testing/startSession';
import { UserController } from '#session/UserController';
import { MonthMoneyController } from './MonthMoneyController';
import { WorkIncomeTimerManager } from './WorkIncomeTimerManager';
import { WorkingController } from './WorkingController';

// The client's coins beside those of a real server, with both clocks moved together.

const FRAME_MS = 16;
let server: TestPlayer;

const user = () => UserController.getInstance().getUserInfo();
const model = () => WorkingController.getInstance().getModel();

/** Logs in with slots of these levels, which were paid at different moments. */
async function logIn(levels: number[], record = {}): Promise<void> {
  server = await testPlayer({ money: 1000, ...record });
  server.world.clock.set(clock.now);
  server.ask('game.workHandler.reqWorkData', {});
  const { slots } = workState.of(server.player);
  for (const [i, lv] of levels.entries()) Object.assign(slots[i]!, { lv, time: clock.now - 130 * (i + 1) });
  PacketManager.getInstance().connection = {
    Request(route: Route, body: object) {
      const packet = [route, server.ask(route, body as never).reply] as Packet;
      PacketManager.getInstance().dispatchPacket(...packet);
    },
  };
  UserController.getInstance()
    .getModel()
    .setUserinfo({ ...server.player.record, server_time: clock.now });
  enterHome();
}

function enterHome(): void {
  UserController.getInstance().relogin();
  model().setWorkInfo(server.ask('game.workHandler.reqWorkData', {}).reply.data!);
  user().setMoney(server.player.record.money);
  UserController.getInstance().loopSyncMoney();
  WorkIncomeTimerManager.getInstance().start();
}

function play(seconds: number): void {
  for (let ms = 0; ms < seconds * 1000; ms += FRAME_MS) {
    server.passSeconds(FRAME_MS / 1000);
    clock.tick(FRAME_MS);
  }
}

const serverCoins = () => server.ask('game.workHandler.reqGetMoney', {}).reply.money;

beforeEach(() => {
  startSession();
  MonthMoneyController.getInstance().init();
});

describe('the coins that are shown', () => {
  test('are those of the server at any moment, and an answer changes nothing', async () => {
    await logIn([12, 7, 3, 1]);
    const redrawn = vi.fn();
    play(2);
    EventCenter.listen(EventName.UpdateWorkInfo, redrawn);
    for (let i = 0; i < 40; i++) {
      play(0.7);
      expect(user().getMoney()).toBe(serverCoins());
    }
    expect(redrawn).not.toHaveBeenCalled();
  });

  test('are made up for after the page has slept', async () => {
    await logIn([12, 7, 3]);
    server.passSeconds(50);
    clock.tick(50_000);
    play(2.1);
    expect(user().getMoney()).toBe(serverCoins());
  });

  test('are neither lost nor doubled by a new login', async () => {
    await logIn([12, 7, 3]);
    play(10.5);
    UserController.getInstance().relogin();
    server.passSeconds(40);
    clock.tick(40_000);
    enterHome();
    play(2);
    enterHome();
    play(9.5);
    expect(user().getMoney()).toBe(serverCoins());
    // 62 seconds: 16 coins a second, 42 in three, 62 in six; what has begun before a login counts with the rest.
    expect(serverCoins()).toBe(1000 + 62 * 16 + 20 * 42 + 10 * 62);
  });

  test('are enough for a level as soon as they seem to be', async () => {
    await logIn([2], { money: 0 });
    const slot = model().getWorkInfoById(1)!;
    while (!model().getOffer(slot)?.isAffordable) play(0.1);
    WorkingController.getInstance().reqAddWorkLv(1);
    expect(slot.lv).toBe(3);
    expect(user().getMoney()).toBe(serverCoins());
  });
});

test('a payout that is long overdue is made once, then a whole period passes', async () => {
  await logIn([0, 1]);
  UserController.getInstance().relogin();
  const slot = model().getWorkInfoById(2) as WorkSlot;
  slot.time = clock.now - 100_000;
  const money = user().getMoney();
  WorkIncomeTimerManager.getInstance().start();
  expect(user().getMoney()).toBe(money + 18);
  play(2.9);
  expect(user().getMoney()).toBe(money + 18);
  play(0.2);
  expect(user().getMoney()).toBe(money + 36);
});

describe('the monthly bonus', () => {
  const newDay = (exp: number) => {
    server.player.record.exp = exp;
    user().setExp(exp);
    EventCenter.event(EventName.UpdateExp);
  };

  test('stops the coins when it is due, and starts them again once it is paid', async () => {
    await logIn([1, 1]);
    newDay(29);
    expect(user().getStopWork()).toBe(0);
    newDay(30);
    expect([user().getStopWork(), user().getLastStopWork()]).toEqual([1, 30]);
    const { money } = server.player.record;
    play(20);
    expect(user().getMoney()).toBe(money);

    const tip = vi.mocked(GameUtil.flyTips);
    tip.mockClear();
    MonthMoneyController.getInstance().changeStopWork(180);
    expect(tip.mock.calls[0]?.[0]).toContain('1980');
    expect(user().getMoney()).toBe(money + 1980);
    play(5.5);
    expect(user().getMoney()).toBe(serverCoins());
    expect(serverCoins()).toBe(money + 1980 + 25 + 18);
  });

  test('is not offered while its payout is on the way', async () => {
    await logIn([1]);
    newDay(30);
    const month = MonthMoneyController.getInstance();
    expect(month.isWaiting()).toBe(true);
    PacketManager.getInstance().connection = { Request: () => {} };
    month.changeStopWork(60);
    expect(month.isWaiting()).toBe(false);
  });
});
