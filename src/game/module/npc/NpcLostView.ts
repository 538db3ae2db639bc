/*
 * Shows the lost items he still carries, either to read about or to hand one over to a partner.
 * Handing over sends the item to the server and closes the view at once. The answer comes later as
 * NPC_BACK_LOST and is dealt with by a function outside the class, which tells the change in
 * favour and passes her reaction to the talk.
 */
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { showBanner } from '#platform/showBanner';
import { NpcChatState } from '#protocol/enums/NpcChatState';
import { NpcLostUI } from '#ui/skin/npc/NpcLostUI';
import type { LostItemRecord } from './LostItems';
import { NpcController } from './NpcController';
import { favourText } from './NpcMsg';

type Partner = Tables['partner_npc_type'];

/** What he has picked up in town. In a talk he can ask her whether something is hers. */
export class NpcLostView extends BaseView<typeof NpcLostUI> {
  /**
   * Lets one item through per opening, so a second tap can't send another while the view closes.
   */
  private isHandedOver = false;

  constructor(layer: UILayer) {
    super(layer, NpcLostUI);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.MIDDLE_CENTER.btnClose);
    this.whileOpen(showBanner());
  }

  override open(partner?: Partner, isHandingOver = false): void {
    this.isHandedOver = false;
    const { lstGoods, lstDesc, empty } = this.ui.MIDDLE_CENTER;
    const found = NpcController.getInstance().getModel().lostItems.getCurLostItem();
    // Both lists share the panel and one of them is hidden. Handing over needs a partner; without
    // one the descriptions are shown.
    const [shown, other] = isHandingOver && partner ? [lstGoods, lstDesc] : [lstDesc, lstGoods];
    empty.visible = found.length === 0;
    other.visible = false;
    lstDesc.render = (cell, { name, desc }) => {
      cell.lblName.text = name;
      cell.lbldesc.text = desc;
    };
    lstGoods.render = (cell, item) => cell.setItemInfo(item, () => partner && this.handOver(item, partner));
    shown.items = found;
  }

  private handOver(item: LostItemRecord, partner: Partner): void {
    if (this.isHandedOver) return;
    this.isHandedOver = true;
    // One who has been asked before without an answer is asked no more.
    EventCenter.getInstance().off(EventName.NPC_BACK_LOST, NpcLostView, tellOutcome);
    // Registered before the request goes out, so the answer finds its listener. The owner is the
    // class and not this instance, which lets a later view take off what an earlier one has put
    // on. Item and partner are passed ahead of the event's own isHers.
    EventCenter.getInstance().once(EventName.NPC_BACK_LOST, NpcLostView, tellOutcome, [item, partner] as const);
    NpcController.getInstance().getMsg().backLost(item.id, partner.id);
    UIManager.getInstance().closeView(this);
  }
}

function tellOutcome(item: LostItemRecord, { name }: Partner, isHers: boolean): void {
  // The table holds the loss as a positive number, so a reduce_likability of 5 is told as -5.
  GameUtil.flyTips(favourText(name, isHers ? item.add_likability : -item.reduce_likability));
  EventCenter.event(EventName.NPC_CHAT_STATE, isHers ? NpcChatState.LOSTTRUE : NpcChatState.LOSTFALSE);
}
