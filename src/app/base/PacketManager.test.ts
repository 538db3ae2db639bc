import { beforeEach, expect, test, vi } from 'vitest';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { BaseController } from './BaseController';
import { BaseModel } from './BaseModel';
import { type Packet, PacketManager } from './PacketManager';
import { Singleton } from './Singleton';

const request = 'game.workHandler.reqGetMoney';
const reply = { code: 200 };
const sent: string[] = [];

class Listening extends BaseController {
  override readonly model = new BaseModel(this);
  readonly heard: unknown[] = [];

  override PacketHandler(...[route, body]: Packet): void {
    this.heard.push(route, body);
  }
}
class First extends Listening {}
class Second extends Listening {}
class NeverInitialised extends Listening {}

beforeEach(() => {
  Singleton.resetAll();
  sent.length = 0;
  PacketManager.getInstance().connection = { Request: (route) => sent.push(route) };
  First.getInstance().init();
  Second.getInstance().init();
});

test('a reply goes to whoever asked, once; what nobody waits for goes to all', () => {
  First.getInstance().sendPackFun(request, {});
  expect(sent).toEqual([request]);

  PacketManager.getInstance().dispatchPacket(request, reply);
  expect(First.getInstance().heard).toEqual([request, reply]);
  expect(Second.getInstance().heard).toEqual([]);

  PacketManager.getInstance().dispatchPacket(request, reply);
  expect(First.getInstance().heard).toHaveLength(4);
  expect(Second.getInstance().heard).toEqual([request, reply]);
});

test('of two who ask the same, each gets his own reply, unless a new connection has opened meanwhile', () => {
  const packets = PacketManager.getInstance();
  const askBoth = () => {
    First.getInstance().sendPackFun(request, {});
    NeverInitialised.getInstance().sendPackFun(request, {});
  };
  askBoth();
  packets.dispatchPacket(request, reply);
  expect([First.getInstance().heard, NeverInitialised.getInstance().heard]).toEqual([[request, reply], []]);
  packets.dispatchPacket(request, reply);
  expect(NeverInitialised.getInstance().heard).toEqual([request, reply]);

  askBoth();
  packets.forgetAsked();
  Second.getInstance().sendPackFun(request, {});
  packets.dispatchPacket(request, reply);
  expect(Second.getInstance().heard).toEqual([request, reply]);
});

test('who asks again while he reads a reply gets the next one, too', () => {
  const asker = NeverInitialised.getInstance();
  vi.spyOn(asker, 'PacketHandler').mockImplementationOnce(() => asker.sendPackFun(request, {}));
  asker.sendPackFun(request, {});
  for (let i = 0; i < 2; i++) PacketManager.getInstance().dispatchPacket(request, reply);
  expect(asker.heard).toEqual([request, reply]);
});

test('a push reaches the controllers in the order of their start, and none that has not started', () => {
  const order: unknown[] = [];
  for (const controller of [NeverInitialised, Second, First])
    vi.spyOn(controller.getInstance(), 'PacketHandler').mockImplementation(() => order.push(controller));
  PacketManager.getInstance().dispatchPacket('onUserAttr', {});
  expect(order).toEqual([First, Second]);
});

test('a handler that fails does not keep the next reply', () => {
  First.getInstance().sendPackFun(request, {});
  vi.spyOn(First.getInstance(), 'PacketHandler').mockImplementationOnce(() => {
    throw new Error('broken');
  });
  expect(() => PacketManager.getInstance().dispatchPacket(request, reply)).toThrow('broken');
  PacketManager.getInstance().dispatchPacket(request, reply);
  expect(Second.getInstance().heard).toEqual([request, reply]);
});

test('whom the player waited for when the line broke keeps no taps back after the next login', () => {
  const indicator = LoadingIndicator.getInstance();
  First.getInstance().ask(request, {});
  expect(indicator.isShow).toBe(true);
  PacketManager.getInstance().forgetAsked();
  expect(indicator.isShow).toBe(false);
});
