import { describe, expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { clock } from '#engine';
import { FlyMoneyEffect } from '#game/uicustom/FlyMoneyEffect';
import { UserController } from '#session/UserController';
import { MonthMoneyController } from './MonthMoneyController';
import { BtnWork } from './runtime/BtnWork';
import { startBesideServer } from './testing/besideServer';
import { WorkIncomeTimerManager } from './WorkIncomeTimerManager';
import { WorkingController } from './WorkingController';

const user = () => UserController.getInstance().getUserInfo();
const model = () => WorkingController.getInstance().getModel();

describe('the coins that are shown', () => {
  test('are those of the server at any moment, and an answer changes nothing', async () => {
    const { play, coins } = await startBesideServer([12, 7, 3, 1]);
    const redrawn = vi.fn();
    play(2);
    EventCenter.listen(EventName.UpdateWorkInfo, redrawn);
    for (let i = 0; i < 40; i++) {
      play(0.7);
      expect(user().getMoney()).toBe(coins());
    }
    expect(redrawn).not.toHaveBeenCalled();
  });

  test('fly up from the button as one sum at a time', async () => {
    const { play } = await startBesideServer([12, 7, 3, 1]);
    const button = new BtnWork();
    const before = user().getMoney();
    let flown = 0;
    let last: string | undefined;
    for (let i = 0; i < 60; i++) {
      play(0.1);
      const gains = button.children.filter((child) => child instanceof FlyMoneyEffect);
      expect(gains.length).toBeLessThanOrEqual(1);
      const text = gains[0]?.sp.txtFlyMoney.text;
      if (text && text !== last) flown += Number(text);
      last = text;
    }
    expect(flown).toBeGreaterThan(0);
    expect(flown).toBeLessThanOrEqual(user().getMoney() - before);
  });

  test('are made up for after the page has slept', async () => {
    const { play, coins, passSeconds } = await startBesideServer([12, 7, 3]);
    passSeconds(50);
    clock.tick(50_000);
    play(2.1);
    expect(user().getMoney()).toBe(coins());
  });

  test('are neither lost nor doubled by a new login', async () => {
    const { play, coins, passSeconds, enterHome } = await startBesideServer([12, 7, 3]);
    play(10.5);
    UserController.getInstance().relogin();
    passSeconds(40);
    clock.tick(40_000);
    enterHome();
    play(2);
    enterHome();
    play(9.5);
    expect(user().getMoney()).toBe(coins());
    // 62 seconds: 16 coins a second, 42 in three, 62 in six; what has begun before a login counts with the rest.
    expect(coins()).toBe(1000 + 62 * 16 + 20 * 42 + 10 * 62);
  });

  test('are enough for a level as soon as they seem to be', async () => {
    const { play, coins } = await startBesideServer([2], { money: 0 });
    const slot = model().getWorkInfoById(1)!;
    while (!model().getOffer(slot)?.isAffordable) play(0.1);
    WorkingController.getInstance().reqAddWorkLv(1);
    expect(slot.lv).toBe(3);
    expect(user().getMoney()).toBe(coins());
  });
});

test('a payout that is long overdue is made once, then a whole period passes', async () => {
  const { play } = await startBesideServer([0, 1]);
  UserController.getInstance().relogin();
  const slot = model().getWorkInfoById(2)!;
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
  async function start() {
    const game = await startBesideServer([1, 1]);
    const month = MonthMoneyController.getInstance();
    month.init();
    const live = (day: number) => {
      game.player.record.exp = day;
      user().setExp(day);
      EventCenter.event(EventName.UpdateExp);
    };
    return { ...game, month, live };
  }

  test('stops the coins when it is due, and starts them again once it is paid', async () => {
    const { play, coins, month, live, player } = await start();
    live(29);
    expect(user().getStopWork()).toBe(0);
    live(30);
    expect([user().getStopWork(), user().getLastStopWork()]).toEqual([1, 30]);
    const { money } = player.record;
    play(20);
    expect(user().getMoney()).toBe(money);

    const tip = vi.mocked(GameUtil.flyTips);
    tip.mockClear();
    month.changeStopWork(180);
    expect(tip.mock.calls[0]?.[0]).toContain('1980');
    expect(user().getMoney()).toBe(money + 1980);
    play(5.5);
    expect(user().getMoney()).toBe(money + 1980 + 25 + 18);
    expect(coins()).toBe(user().getMoney());
  });

  test('is not offered while its payout is on the way', async () => {
    const { month, live } = await start();
    live(30);
    expect(month.isWaiting()).toBe(true);
    PacketManager.getInstance().connection = { Request: () => {} };
    month.changeStopWork(60);
    // A reward that the broken line has held up is asked for while the new login goes on.
    EventCenter.event(EventName.Relogin);
    expect(month.isWaiting()).toBe(false);
    PacketManager.getInstance().forgetAsked();
    expect(month.isWaiting()).toBe(true);
  });
});
