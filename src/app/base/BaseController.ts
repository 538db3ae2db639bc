import type { Body, Route } from '#protocol/routes';
import type { BaseModel } from './BaseModel';
import { type Packet, PacketManager, type PacketReceiver } from './PacketManager';
import { Singleton } from './Singleton';

/** Base of the module controllers: sends the module's requests, receives replies and pushes, owns the model. */
export class BaseController extends Singleton implements PacketReceiver {
  /** Set by the model's constructor. */
  model!: BaseModel;

  init(): void {
    PacketManager.getInstance().controllerArr.push(this);
    this.model.reset();
  }

  PacketHandler(..._packet: Packet): void {}

  sendPackFun<R extends Route>(route: R, body: Body<R>, handler: PacketReceiver = this): void {
    PacketManager.getInstance().sendPacket(route, body, handler);
  }
}
