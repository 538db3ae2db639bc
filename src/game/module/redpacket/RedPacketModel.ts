import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Tables } from '#content/table';
import { PlatformManager } from '#platform/PlatformManager';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import { RedRecordType } from '#protocol/enums/RedRecordType';
import type { Collection } from '#protocol/routes';
import type { RedPacket, RedPacketEntry } from '#protocol/routes/redpackHandler';
import { ownPlayer } from '#session/ownPlayer';
import { nextPacketIn } from './redPacketRules';

/** Opened by a video, those first that cost nothing. */
const VIDEO_KINDS = [RedPacketType.Login, RedPacketType.Group, RedPacketType.Day30, RedPacketType.RedDay];
const KINDS = [...VIDEO_KINDS, RedPacketType.Invite];

/** Kinds that everybody gets once: whoever has had his needn't ask again. */
const ONCE: readonly RedPacketType[] = [RedPacketType.Login, RedPacketType.Day30];

const NEWS: Partial<Record<RedPacketType, ProcessingEventType>> = {
  [RedPacketType.Group]: ProcessingEventType.RedPacketGroup,
  [RedPacketType.RedDay]: ProcessingEventType.RedPacketDay,
  [RedPacketType.Login]: ProcessingEventType.RedPacketLogin,
  [RedPacketType.Day30]: ProcessingEventType.RedPacketDay30,
};

/** Packets that wait to be opened, and what became of the envelopes. */
export class RedPacketModel extends BaseModel {
  /** The host's number in the table of offers. */
  get channel(): number {
    return PlatformManager.getInstance().getSdk().offerChannel;
  }

  private packets = new Map<RedPacketType, RedPacket[]>();
  private readonly known = new Set<RedPacketType>();
  private exchangeData: RedPacketEntry[] = [];

  override reset(): void {
    this.packets.clear();
    this.known.clear();
    this.exchangeData = [];
  }

  // ---- packets ----

  /** Kinds that the server doesn't name stay as they are. */
  setPackets(packets: Record<string, Collection<RedPacket>>): void {
    for (const kind of KINDS) {
      const ofKind = packets[kind];
      if (!ofKind) continue;
      const isOnce = ONCE.includes(kind);
      this.packets.set(
        kind,
        Object.values(ofKind).filter((packet) => !isOnce || packet?.time),
      );
      if (isOnce) this.known.add(kind);
    }
    EventCenter.event(EventName.UPDATE_REDPACK_DATA);
  }

  newRedPacket(packet: RedPacket): void {
    const kind = packet.type as RedPacketType;
    if (KINDS.includes(kind)) this.packets.set(kind, [...this.packetsOf(kind), packet]);
    this.known.add(kind);
    const news = NEWS[kind];
    if (news) EventCenter.event(EventName.RedPacketEvent, [news, packet]);
    EventCenter.event(EventName.UPDATE_REDPACK_DATA);
  }

  deleteRedPacket(type: RedPacketType, id: number): void {
    const left = [...this.packetsOf(type)];
    const index = left.findIndex((packet) => packet.id === id);
    if (index >= 0) left.splice(index, 1);
    this.packets.set(type, left);
    EventCenter.event(EventName.UPDATE_REDPACK_DATA);
  }

  private packetsOf(kind: RedPacketType): readonly RedPacket[] {
    return this.packets.get(kind) ?? [];
  }

  /** May the client ask for the packet of this kind? */
  canAskFor(kind: RedPacketType): boolean {
    return !this.known.has(kind);
  }

  getLoginPacketData(): readonly RedPacket[] {
    return this.packetsOf(RedPacketType.Login);
  }

  getDay30PacketData(): readonly RedPacket[] {
    return this.packetsOf(RedPacketType.Day30);
  }

  getVideoFirstData(): RedPacket | undefined {
    return VIDEO_KINDS.flatMap((kind) => this.packetsOf(kind))[0];
  }

  getInviteFirstData(): RedPacket | null {
    return this.packetsOf(RedPacketType.Invite)[0] ?? null;
  }

  getRedPacketVideoNum(): number {
    return VIDEO_KINDS.reduce((sum, kind) => sum + this.packetsOf(kind).length, 0);
  }

  getRedPacketInviteNum(): number {
    return this.packetsOf(RedPacketType.Invite).length;
  }

  getRedPacketTotalNum(): number {
    const { haveInvite } = PlatformManager.getInstance().getSdk();
    return this.getRedPacketVideoNum() + (haveInvite ? this.getRedPacketInviteNum() : 0);
  }

  /** Days until the family or a visit brings the next one. */
  getNextVideoRedPacketDay(): number {
    return nextPacketIn(ownPlayer().getExp(), configValue(144, 'data2', 365), configValue(144, 'data1', 50));
  }

  checkGroupCanOpen(id: number): boolean {
    return this.hasPacket({ type: RedPacketType.Group, id });
  }

  hasPacket({ type, id }: Pick<RedPacket, 'type' | 'id'>): boolean {
    return this.packetsOf(type).some((packet) => packet.id === id);
  }

  // ---- envelopes and cash ----

  initExchangeData(entries: Collection<RedPacketEntry>): void {
    this.exchangeData = Object.values(entries).filter(Boolean).sort(newestFirst);
    EventCenter.event(EventName.RED_PACKET_RECORD);
  }

  newRecordData(entry: RedPacketEntry | undefined): void {
    if (entry?.type !== undefined) this.exchangeData = [...this.exchangeData, entry].sort(newestFirst);
    EventCenter.event(EventName.RED_PACKET_RECORD);
  }

  getExchangeData(): readonly RedPacketEntry[] {
    return this.exchangeData;
  }

  getOffers(): Tables['redpacket'][] {
    return ConfigManager.getInstance().getDataByType(ConfigTable.REDPACKET, 'channel', this.channel, false) ?? [];
  }

  /** An offer that can't be taken again. */
  checkExchangeLimitById(id: number): boolean {
    const row = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.REDPACKET, id);
    return (
      !row ||
      this.exchangeData.filter(({ type, num }) => type === RedRecordType.Exchange && num === id).length >= row.limit
    );
  }
}

const newestFirst = (a: RedPacketEntry, b: RedPacketEntry) => b.time - a.time;
