/*
 * Takes one packet from its sealed state to its shown content. A tap starts the seal, at once for
 * free types and otherwise through the host's splittingProcess; the end of the first turn sends
 * the request. OPENED_RED_PACKET then stops the seal and shows the reward, while
 * OPEN_RED_PACKET_FAILED stops it and leaves the packet ready for another tap. The owner gives the
 * packet through init and follows the seal through onOpening and onRest.
 */
import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import type { ItemType } from '#protocol/enums/ItemType';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import type { RedPacket } from '#protocol/routes/redpackHandler';
import { ItemPacketUI } from '#ui/skin/redPacket/ItemPacketUI';
import { RedPacketController } from '../RedPacketController';

/**
 * These types skip the video, and the label on the seal is chosen by the same list, so text and
 * behaviour agree.
 */
const FREE: readonly RedPacketType[] = [RedPacketType.Invite, RedPacketType.Login];

/** A packet of red felt: its seal turns until the server has said what is in it. */
export class ItemPacket extends ItemPacketUI.Base {
  /** The seal begins to turn. */
  onOpening: () => void = () => {};
  /** The seal rests: something has come out, or the packet stays shut. */
  onRest: (isOpen: boolean) => void = () => {};
  private packetData?: RedPacket;
  /**
   * True from the request until rest, so that one opening sends one request however often the seal
   * goes round.
   */
  private isAsked = false;

  constructor() {
    super();
    AudioManager.getInstance().prepare([SoundName.FLOP_CARD, SoundName.RED_PACKET]);
    this.imgBefore.btnOpen.onTap(() => this.openRedPacket());
    this.ani1.onEnd(() => this.ask());
    listenWhileThere(
      this,
      (packet: RedPacket, type: ItemType, num: number) => {
        // Both id and type have to match: an answer for id 7 of another type is not for this
        // packet.
        if (packet.id !== this.packetData?.id || packet.type !== this.packetData.type) return;
        // The seal stops and the owner is told before the content appears, since fastOpen does not
        // touch ani1.
        this.rest(true);
        this.fastOpen(type, num);
      },
      EventName.OPENED_RED_PACKET,
    );
    listenWhileThere(this, () => this.rest(false), EventName.OPEN_RED_PACKET_FAILED);
  }

  init(packet?: RedPacket): void {
    // Without a packet the item stays as it was, including one given earlier.
    if (!packet) return;
    this.packetData = packet;
    this.ani.visible = false;
    this.imgSpring.visible = this.lbSpring.visible = packet.type === RedPacketType.Login;
    this.bg.skin = 'redpacketOpen/wxhb_frame_03.png';
    this.imgBefore.visible = true;
    this.imgAfter.visible = false;
    this.imgBefore.labType.text = GameUtil.getDictionaryByKey(
      FREE.includes(packet.type) ? TextId.takeFree : TextId.takeAfterVideo,
    );
  }

  private openRedPacket(): void {
    // A turning seal means an opening is under way, so further taps are dropped.
    if (!this.packetData || this.ani1.isPlaying) return;
    if (FREE.includes(this.packetData.type)) this.turn();
    else
      PlatformManager.getInstance()
        .getSdk()
        .splittingProcess(AdReason.OpenRedPacket, () => this.turn());
  }

  private turn(): void {
    // For a packet with a video this runs from the host's callback, which may come after the item
    // is gone or after another call has set the seal turning.
    if (this.destroyed || this.ani1.isPlaying) return;
    AudioManager.getInstance().playSound(SoundName.FLOP_CARD);
    this.ani1.play(true);
    this.onOpening();
  }

  /** After the first turn; the others are for waiting. */
  private ask(): void {
    if (!this.packetData || this.isAsked) return;
    this.isAsked = true;
    RedPacketController.getInstance().getMsg().reqOpenPack(this.packetData);
  }

  private rest(isOpen: boolean): void {
    // Cleared on failure too; otherwise the next try would turn the seal without ever asking.
    this.isAsked = false;
    this.ani1.stop(0);
    this.onRest(isOpen);
  }

  /** Shows what is the player's already. */
  fastOpen(type: ItemType, num: number): void {
    // Can also be called without a request, as it needs only the type and number and not
    // packetData.
    this.imgSpring.visible = this.lbSpring.visible = false;
    this.bg.skin = 'redpacketOpen/wxhb_frame_02.png';
    this.imgBefore.visible = false;
    this.imgAfter.visible = true;
    this.imgAfter.imgType.skin = GameUtil.getRewardSkinByType(type);
    this.imgAfter.num.value = num;
    this.imgAfter.word.text = GameUtil.getItemCHN(type) + tr('收好啦');
    AudioManager.getInstance().playSound(SoundName.RED_PACKET);
    this.ani.visible = true;
    this.ani.play();
    this.ani2.play();
  }
}
