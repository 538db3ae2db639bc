import { GameUtil } from '#app/common/GameUtil';
import { PoolSign } from '#app/common/PoolSign';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import type { RedPacket } from '#protocol/routes/redpackHandler';
import { EmergencyRow } from './EmergencyRow';

/** There is a red packet to be had. */
export abstract class RedPacketItem extends EmergencyRow {
  protected abstract readonly word: TextId;
  protected abstract readonly screen: ScreenId.RedPacketGroup | ScreenId.RedPacketVisit | ScreenId.RedPacketOpen;
  packet!: RedPacket;

  get id(): number {
    return this.packet.id;
  }

  init(packet: RedPacket): void {
    this.packet = packet;
    this.show({ icon: 'home/wxhb_icon_00.png', disc: 'rose', text: GameUtil.getDictionaryByKey(this.word) });
  }

  protected override onClick(): void {
    EventCenter.event(EventName.RemoveEventProcessing, [this.kind, this.id]);
    UIManager.getInstance().open(this.screen, null, this.packet);
  }
}

/** In the family's chat. */
export class EmergencyGroupItem extends RedPacketItem {
  override readonly kind = ProcessingEventType.RedPacketGroup;
  protected override readonly sign = PoolSign.EmergencyGroupItem;
  protected override readonly word = TextId.familyChatHasNews;
  protected override readonly screen = ScreenId.RedPacketGroup;
}

/** At the relatives', who want to be visited. */
export class EmergencyYearItem extends RedPacketItem {
  override readonly kind = ProcessingEventType.RedPacketDay;
  protected override readonly sign = PoolSign.EmergencyYearItem;
  protected override readonly word = TextId.visitRelatives;
  protected override readonly screen = ScreenId.RedPacketVisit;
}

/** For the child's first month. */
export class EmergencyDay30Item extends RedPacketItem {
  override readonly kind = ProcessingEventType.RedPacketDay30;
  protected override readonly word = TextId.firstMonthPacketIsHere;
  protected override readonly screen = ScreenId.RedPacketOpen;
}
