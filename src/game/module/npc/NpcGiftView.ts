/*
 * Offers up to three gifts drawn for the player's current stage and lets one of them be bought for
 * a partner. Buying tells the player, sends her reaction to the talk, closes the view and reports
 * the gift to the server, in this order. The list of gifts doubles as the guard against a second
 * purchase.
 */
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { NpcActType } from '#protocol/enums/NpcActType';
import { ownPlayer } from '#session/ownPlayer';
import { NpcGiftUI } from '#ui/skin/npc/NpcGiftUI';
import { NpcController } from './NpcController';
import { tasteOf } from './npcRules';
import { canPay } from './runtime/canPay';
import { getNpcGift } from './runtime/draws';

/** Three presents, one of which she may have wished for. */
export class NpcGiftView extends BaseView<typeof NpcGiftUI> {
  private partner = 0;
  /** Empty once one of them is hers. */
  private gifts: Tables['partner_gift'][] = [];

  constructor(layer: UILayer) {
    super(layer, NpcGiftUI);
  }

  /**
   * The order matters: a cell's place here is also the index of its gift, both when showing and
   * when buying.
   */
  private get cells() {
    const { gift1, gift2, gift3 } = this.ui.BOTTOM_CENTER;
    return [gift1, gift2, gift3];
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.BOTTOM_CENTER.btnClose);
    for (const [index, { btnBuy }] of this.cells.entries()) this.whileOpen(btnBuy.onTap(() => this.buy(index)));
  }

  override open(partner?: Tables['partner_npc_type']): void {
    if (!partner) return;
    this.partner = partner.id;
    this.gifts = getNpcGift(ownPlayer().getStage());
    for (const [index, cell] of this.cells.entries()) {
      const gift = this.gifts[index];
      // A draw of two gifts leaves the third cell hidden, also when it was visible on an earlier
      // visit.
      cell.visible = gift !== undefined;
      if (gift) cell.show(gift);
    }
  }

  private buy(index: number): void {
    const gift = this.gifts[index];
    // With the list emptied there is no gift at the index, so further taps end here before canPay
    // is asked. If he can't pay, all gifts stay on offer.
    if (!gift || !canPay(gift.cost)) return;
    this.gifts = [];
    GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(TextId.friendshipItemBought, gift.name));
    // The reaction is worked out here from the gift's likes and dislikes and doesn't wait for the
    // server's answer.
    EventCenter.event(EventName.NPC_CHAT_STATE, tasteOf(this.partner, gift.like, gift.dislike));
    UIManager.getInstance().closeView(this);
    NpcController.getInstance().getMsg().npcAct(NpcActType.LIWU, gift.id, this.partner);
  }
}
