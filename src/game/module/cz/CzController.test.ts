import { beforeEach, expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import type { Route } from '#protocol/routes';
import { ownPlayer } from '#session/ownPlayer';
import { type ScriptedServers, startSession } from '#session/testing/startSession';
import { UserController } from '#session/UserController';
import { CzController } from './CzController';

const SPEND: Route = 'game.userHandler.userAdvJump';
let servers: ScriptedServers;

beforeEach(() => {
  servers = startSession();
  ownPlayer().setAdvJump(3);
});

/** The line breaks, and the new login tells how many cards there are. */
function comeBack(adv_jump: number): void {
  servers.loseAll();
  PacketManager.getInstance().forgetAsked();
  UserController.getInstance().relogin();
  ownPlayer().setAdvJump(adv_jump);
  servers.takeAsked();
  CzController.getInstance().resumeAdvJump();
}

test.each([
  { name: 'was spent when the line broke', left: 2, asksAgain: false },
  { name: 'had not been spent when the line broke', left: 3, asksAgain: true },
])('a card that $name brings its reward once', ({ left, asksAgain }) => {
  const reward = vi.fn();
  CzController.getInstance().userAdvJump(reward);
  comeBack(left);
  expect(servers.takeAsked().includes(SPEND)).toBe(asksAgain);
  servers.next[SPEND] = [{ code: 200, adv_jump: 2 }];
  servers.answerAll();
  comeBack(2);
  expect(reward).toHaveBeenCalledOnce();
  expect(servers.takeAsked()).toEqual([]);
  expect(ownPlayer().getAdvJump()).toBe(2);
});

test('a refused card brings nothing, not even after the next login', () => {
  const reward = vi.fn();
  CzController.getInstance().userAdvJump(reward);
  servers.next[SPEND] = [{ code: 400 }];
  servers.answerAll();
  comeBack(2);
  expect(reward).not.toHaveBeenCalled();
});

test("a month card whose goods of the day are refused doesn't keep back guides and bonuses until tomorrow", () => {
  const cards = CzController.getInstance();
  ownPlayer().setMonthCard(ownPlayer().getServerTime() + 86_400);
  ownPlayer().setMonthCardFlag(0);
  servers.next['game.shopHandler.getMonthCard'] = [{ code: 400 }];
  cards.getMonthCard();
  servers.answerAll();
  expect(cards.getModel().getTodayCangetMonthCardReward()).toBe(false);
});
