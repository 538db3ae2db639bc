import { BaseModel } from '#app/base/BaseModel';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import type { Collection } from '#protocol/routes';
import type { RedPacket } from '#protocol/routes/redpackHandler';

export class RedPacketModel extends BaseModel {
  private packets: RedPacket[] = [];

  setPackets(packets: Record<string, Collection<RedPacket>>): void {
    this.packets = Object.values(packets).flatMap((ofKind) => Object.values(ofKind));
  }

  /** Packets for logging in that aren't opened yet. */
  getLoginPacketData(): RedPacket[] {
    return this.packets.filter((packet) => packet.type === RedPacketType.Login && packet.time > 0);
  }
}
