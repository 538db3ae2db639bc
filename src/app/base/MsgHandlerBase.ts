import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ResultCode } from '#protocol/ResultCode';
import type { BaseController } from './BaseController';
import type { BaseModel } from './BaseModel';
import type { Packet, PacketReceiver } from './PacketManager';

/** Base of the reply handlers that some modules keep beside their controller: refusals go one way, the rest the other. */
export class MsgHandlerBase<Controller extends BaseController = BaseController, Model extends BaseModel = BaseModel>
  implements PacketReceiver
{
  constructor(
    protected readonly m_control: Controller,
    protected readonly m_model: Model,
  ) {}

  PacketHandler(...packet: Packet): void {
    const body = packet[1] as { code?: number };
    if (body.code && body.code !== ResultCode.Success) this.showErrorTips(body);
    else this.updateHandler(...packet);
  }

  protected updateHandler(..._packet: Packet): void {}

  protected showErrorTips(_body: { code?: number }): void {
    LoadingIndicator.getInstance().hideLoading();
  }
}
