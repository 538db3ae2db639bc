/*
 * Draws one entry of the exchange screen in one of four states: video or invitation packets, each
 * with some waiting or with none. The owner calls one of the four init methods; each runs show
 * first, which resets the shared parts, and then sets what is special to its state. A tap goes
 * through onButton, which the states replace, and ends in a packet's screen or in the host's share
 * dialog.
 */
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { ShareType } from '#protocol/enums/ShareType';
import type { RedPacket } from '#protocol/routes/redpackHandler';
import { ItemExchangeUI } from '#ui/skin/redPacket/ItemExchangeUI';
import { RedPacketController } from '../RedPacketController';

const VIDEO = 'redpacketExchange/hb_frame_03.png';
const INVITE = 'redpacketExchange/hb_frame_02.png';

/** Packets of one kind: those that wait, or how to come by the next one. */
export class ItemExchange extends ItemExchangeUI.Base {
  /**
   * The button gets one lasting tap handler, which calls whatever stands here at that moment;
   * states can swap the action without piling up handlers.
   */
  private onButton: () => void = () => {};
  private isWaitingForBirthday = false;

  constructor() {
    super();
    this.btn.onTap(() => this.onButton());
    // Experience can change the days left, so the text is made anew, but only in the waiting
    // state; otherwise it would overwrite the entry's present state.
    listenWhileThere(this, () => this.isWaitingForBirthday && this.initVideoNo(), EventName.UpdateExp);
  }

  private get model() {
    return RedPacketController.getInstance().getModel();
  }

  initVideoYes(): void {
    this.show(VIDEO, this.model.getRedPacketVideoNum());
    // The packet is looked up at the tap and not here, so the tap opens the one that is first by
    // then.
    this.onButton = () => openPacket(this.model.getVideoFirstData());
  }

  initVideoNo(): void {
    this.show(VIDEO, 0);
    this.btn.visible = false;
    // Has to follow show, which hides the clock and clears the flag.
    this.imgClock.visible = this.isWaitingForBirthday = true;
    const days = StringUtil.getInstance().colorHtml('#fffc00', this.model.getNextVideoRedPacketDay());
    this.imgClock.text.html = StringUtil.getInstance().getStringFormatByKey(TextId.packetComesInDays, days);
  }

  initInviteYes(): void {
    this.show(
      this.model.getInviteFirstData()?.face || INVITE,
      this.model.getRedPacketInviteNum(),
      TextId.friendSentEnvelopes,
    );
    this.onButton = () => openPacket(this.model.getInviteFirstData());
  }

  initInviteNo(): void {
    this.show(INVITE, 0, TextId.envelopesForEachInvitation);
    this.onButton = () => {
      const card = { title: GameUtil.getDictionaryByKey(TextId.inviteToShareCash), url: 'share/shareRed.jpg' };
      PlatformManager.getInstance().getSdk().share(ShareType.RedPacketShare, card);
    };
  }

  private show(picture: string, count: number, caption?: TextId): void {
    this.isWaitingForBirthday = false;
    this.imgType.skin = picture;
    this.fontNum.count = count;
    this.imgClock.visible = false;
    this.btn.visible = true;
    this.btn.imgOpen.visible = count > 0;
    this.btn.imgInvite.visible = count === 0;
    this.labText.visible = caption !== undefined;
    if (caption !== undefined) this.labText.text = GameUtil.getDictionaryByKey(caption);
    // A running animation is left alone, so a refresh does not make it jump back to its start.
    if (count === 0) this.ani1.stop(0);
    else if (!this.ani1.isPlaying) this.ani1.play();
  }
}

function openPacket(packet: RedPacket | null | undefined): void {
  if (packet) UIManager.getInstance().open(ScreenId.RedPacketOpen, null, packet);
}
