import { beforeEach, describe, expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { clock } from '#engine';
import type { Route } from '#protocol/routes';
import type { ReceivedGoods } from '#protocol/routes/pushes';
import { identityFault } from './AntiAddictionView';
import { RewardType } from './RewardType';
import { REFUSAL, type ScriptedServers, startSession } from './testing/startSession';
import { UserController } from './UserController';

let servers: ScriptedServers;
let user: UserController;

beforeEach(() => {
  servers = startSession();
  user = UserController.getInstance();
  user.connectToGate();
  servers.answerAll();
  servers.takeAsked();
});

describe('goods that the server sends unasked', () => {
  const tipsOf = (goods: ReceivedGoods) => {
    const tips = vi.spyOn(GameUtil, 'flyTips').mockClear();
    user.onUserAttr(goods);
    return tips.mock.calls.map(([html]) => html.replace(/<[^>]*>|&nbsp;/g, ''));
  };

  test('are shown coins first, in whatever order they were written', () => {
    expect(tipsOf(JSON.parse('{"10003":5,"10001":100}'))).toEqual(['金币+100', '小红花+5']);
    expect(user.getUserInfo().getMoney()).toBe(100);
  });

  test('are introduced once after an outing', () => {
    user.setRewardType(RewardType.Outing);
    expect(tipsOf({})).toEqual([]);
    expect(tipsOf({ 10001: 1, 10003: 1 })).toHaveLength(3);
    expect(tipsOf({ 10001: 1 })).toHaveLength(1);
    // They got lost with the line.
    user.setRewardType(RewardType.Outing);
    user.relogin();
    expect(tipsOf({ 10001: 1 })).toHaveLength(1);
  });

  test('are left to the screen that shows them', () => {
    user.setRewardType(RewardType.Shown);
    expect(tipsOf({ 10001: 7 })).toEqual([]);
    expect(user.getUserInfo().getMoney()).toBeGreaterThanOrEqual(7);
    expect(tipsOf({ 10002: { wisdom: 2 } })).toHaveLength(1);
  });

  test('raise only the attributes that gain something', () => {
    expect(tipsOf({ 10002: { wisdom: 2, taste: 0 } })).toEqual(['【智】+2']);
  });
});

/** How often a route is asked in a time that passes second by second. */
function askedIn(seconds: number, route: Route): number {
  for (let i = 0; i < seconds; i++) {
    clock.tick(1000);
    servers.answerAll();
  }
  return servers.takeAsked().filter((asked) => asked === route).length;
}

test.each<{ route: Route; ask: (user: UserController) => void; times: number }>([
  { route: 'game.userHandler.reqAddExp', ask: (user) => user.reqAddExp(), times: 3 },
  { route: 'game.userHandler.restart', ask: (user) => user.reqRestart(), times: 3 },
])('$route is given up after three refusals', ({ route, ask, times }) => {
  servers.next[route] = Array(9).fill(REFUSAL);
  ask(user);
  expect(askedIn(20, route)).toBe(times);
});

test('the reward for sharing is asked for until there is an answer, whatever it is', () => {
  const route = 'game.userHandler.shareReward';
  servers.next[route] = [REFUSAL];
  user.shareReward(7);
  clock.tick(1500);
  clock.tick(1500);
  expect(servers.takeAsked().filter((asked) => asked === route)).toHaveLength(3);
  servers.answerAll();
  expect(askedIn(5, route)).toBe(0);
});

test.each([
  { name: 'counts already', counted: 1, times: 0 },
  { name: 'doesn’t count yet', counted: 0, times: 1 },
])('after the next login, a share that $name is told $times times', ({ counted, times }) => {
  const route = 'game.userHandler.shareReward';
  const player = user.getUserInfo();
  player.setShareRewardTimes(0);
  user.shareReward(7);
  servers.loseAll();
  servers.takeAsked();
  player.setShareRewardTimes(counted);
  expect(askedIn(5, route)).toBe(times);
});

test.each([false, true])('a bound account logs in from then on; the line has broken meanwhile: %s', (isBroken) => {
  EventCenter.event(EventName.LoadCommonRes);
  user.changeAccount('friend-of-the-host');
  if (isBroken) {
    servers.loseAll();
    PacketManager.getInstance().forgetAsked();
    user.connectToGate();
  }
  servers.answerAll();
  expect(user.getModel().getOpenid()).toBe('friend-of-the-host');
});

test.each([
  { name: '', card: '', text: TextId.enterRealName },
  { name: '李 明', card: '', text: TextId.realNameHasSpaces },
  { name: '李', card: '', text: TextId.realNameIsInvalid },
  { name: '李明', card: '', text: TextId.enterIdentityNumber },
  { name: '李明', card: '1'.repeat(17), text: TextId.identityNumberHasWrongLength },
  { name: '李明', card: '1'.repeat(18), text: undefined },
])('an identity of "$name" with a number of $card.length characters gives text $text', ({ name, card, text }) => {
  expect(identityFault(name, card)).toBe(text);
});
