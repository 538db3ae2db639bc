import { beforeEach, expect, test, vi } from 'vitest';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { clock } from '#engine';
import { ResultCode } from '#protocol/ResultCode';
import { BaseController } from './BaseController';
import { BaseModel } from './BaseModel';
import { PacketManager } from './PacketManager';
import type { RefusalTable, ReplyTable } from './PacketTable';
import { Singleton } from './Singleton';

const sign = 'game.userHandler.reqSign';
const study = 'game.roomHandler.reqBeginLearn';
const refusal = { code: ResultCode.MoneyNotEnough };
let events: unknown[] = [];

class Asking extends BaseController {
  override readonly model = new BaseModel(this);
  protected override readonly replies: ReplyTable = { [sign]: ({ sign_day }) => events.push(sign_day) };
  protected override readonly refusals: RefusalTable = { [study]: () => events.push('no study') };
}

beforeEach(() => {
  Singleton.resetAll();
  events = [];
  PacketManager.getInstance().tellRefusal = (code) => events.push(code);
});

const answer = () => PacketManager.getInstance().dispatchPacket(sign, { code: 200, sign_day: 3, sign_time: '' });

test('the busy indicator stays until the last answer is there', () => {
  Asking.getInstance().ask(sign, {});
  Asking.getInstance().ask(study, { build_id: 1, learn_exp: 1 });
  answer();
  expect(LoadingIndicator.getInstance().isShow).toBe(true);
  PacketManager.getInstance().dispatchPacket(study, refusal);
  expect(LoadingIndicator.getInstance().isShow).toBe(false);
  expect(events).toEqual([3, 'no study']);
});

test('who taps again before a late answer asks once, and can ask anew after it or after a broken line', () => {
  const Request = vi.fn();
  PacketManager.getInstance().connection = { Request };
  const ask = () => Asking.getInstance().ask(sign, {});
  ask();
  clock.tick(8000);
  ask();
  expect([Request.mock.calls.length, LoadingIndicator.getInstance().isShow]).toEqual([1, true]);
  answer();
  expect([events, LoadingIndicator.getInstance().isShow]).toEqual([[3], false]);
  ask();
  PacketManager.getInstance().forgetAsked();
  ask();
  expect(Request).toHaveBeenCalledTimes(3);
});

test('whoever waits hears why he was refused, unless the module says it its own way', () => {
  Asking.getInstance().ask(sign, {});
  PacketManager.getInstance().dispatchPacket(sign, refusal);
  expect(events).toEqual([refusal.code]);

  Asking.getInstance().ask(study, { build_id: 1, learn_exp: 1 });
  PacketManager.getInstance().dispatchPacket(study, refusal);
  expect(events).toEqual([refusal.code, 'no study']);
});

test('the player hears nothing of requests that he does not know of', () => {
  Asking.getInstance().sendPackFun(sign, {});
  PacketManager.getInstance().dispatchPacket(sign, refusal);
  expect(events).toEqual([]);
});

test.each(['__proto__', 'constructor', 'toString'])('a push named %s is nothing that anybody knows', (route) => {
  Asking.getInstance().init();
  const dispatch = PacketManager.getInstance().dispatchPacket as (route: string, body: object) => void;
  expect(() => dispatch.call(PacketManager.getInstance(), route, {})).not.toThrow();
});
