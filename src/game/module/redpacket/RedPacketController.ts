import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { RedPacketModel } from './RedPacketModel';
import { RedPacketMsg } from './RedPacketMsg';

/** Red packets and the cash balance. */
export class RedPacketController extends BaseController {
  override readonly model: RedPacketModel = new RedPacketModel(this);
  private readonly msg = new RedPacketMsg(this, this.model);

  getModel(): RedPacketModel {
    return this.model;
  }

  getMsg(): RedPacketMsg {
    return this.msg;
  }

  override PacketHandler(...packet: Packet): void {
    this.msg.PacketHandler(...packet);
  }
}
