import { beforeEach, expect, test, vi } from 'vitest';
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

test('of two who ask the same, the later one gets the first reply', () => {
  First.getInstance().sendPackFun(request, {});
  NeverInitialised.getInstance().sendPackFun(request, {});
  PacketManager.getInstance().dispatchPacket(request, reply);
  expect(First.getInstance().heard).toEqual([]);
  expect(NeverInitialised.getInstance().heard).toEqual([request, reply]);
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
