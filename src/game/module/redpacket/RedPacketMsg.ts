import { MsgHandlerBase } from '#app/base/MsgHandlerBase';
import type { ReplyTable } from '#app/base/PacketTable';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformName } from '#platform/PlatformName';
import type { RedPacketType } from '#protocol/enums/RedPacketType';
import type { RedPacketController } from './RedPacketController';
import type { RedPacketModel } from './RedPacketModel';

/** Asks for red packets, on hosts that have them, and takes the answers. */
export class RedPacketMsg extends MsgHandlerBase<RedPacketController, RedPacketModel> {
  reqRedPackData(): void {
    if (this.hasRedPackets) this.m_control.sendPackFun('game.redpackHandler.reqRedPackData', {});
  }

  /** Asks for the packet of a kind that each player gets once. */
  addPack(type: RedPacketType): void {
    if (!this.hasRedPackets || PlatformManager.getInstance().sdkName === PlatformName.WEIXIN) return;
    this.m_control.sendPackFun('game.redpackHandler.addPack', { type });
  }

  override readonly replies: ReplyTable = {
    'game.redpackHandler.reqRedPackData': ({ data }) => this.m_model.setPackets(data ?? {}),
  };

  private get hasRedPackets(): boolean {
    return PlatformManager.getInstance().getSdk().haveRedPacket;
  }
}
