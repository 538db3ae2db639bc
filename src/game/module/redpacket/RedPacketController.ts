import { BaseController } from '#app/base/BaseController';
import { RedPacketModel } from './RedPacketModel';
import { RedPacketMsg } from './RedPacketMsg';

/** Red packets and the cash balance. */
export class RedPacketController extends BaseController {
  override readonly model: RedPacketModel = new RedPacketModel(this);
  private readonly msg = new RedPacketMsg(this, this.model);
  protected override readonly replies = this.msg.replies;
  protected override readonly refusals = this.msg.refusals;

  getModel(): RedPacketModel {
    return this.model;
  }

  getMsg(): RedPacketMsg {
    return this.msg;
  }
}
