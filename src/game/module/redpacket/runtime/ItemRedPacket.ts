/*
 * Offers one row of the redpacket table: an amount of money for a cost in envelopes. init fills
 * the labels, and the button's tone follows the exchange limit, checked again on each
 * RED_PACKET_RECORD. A tap either explains what is lacking or sends the row's id as a request.
 */
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { ownPlayer } from '#session/ownPlayer';
import { ItemRedPacketUI } from '#ui/skin/redPacket/ItemRedPacketUI';
import { RedPacketController } from '../RedPacketController';

/** So many envelopes for so much cash. */
export class ItemRedPacket extends ItemRedPacketUI.Base {
  private row?: Tables['redpacket'];

  constructor() {
    super();
    this.btnExchange.onTap(() => this.exchange());
    listenWhileThere(this, () => this.checkBtn(), EventName.RED_PACKET_RECORD);
  }

  /**
   * Before init there is no row, and the model is asked about id 0.
   */
  private get isUsedUp(): boolean {
    return RedPacketController.getInstance()
      .getModel()
      .checkExchangeLimitById(this.row?.id ?? 0);
  }

  init(row: Tables['redpacket']): void {
    this.row = row;
    this.labNum.text = StringUtil.getInstance().getStringFormatByKey(TextId.amountOfMoney, row.rmb_num);
    this.btnExchange.text = GameUtil.convertNum(row.redpacket_cost);
    this.checkBtn();
  }

  private checkBtn(): void {
    // Grey is only a colour: the tap still arrives, and exchange answers it with a tip.
    this.btnExchange.tone = this.isUsedUp ? 'grey' : 'mint';
  }

  private exchange(): void {
    // The limit comes before the balance, so a used-up row never sends the player off to collect
    // envelopes. At a cost of 100, a balance of 99 opens the play tips and exactly 100 goes
    // through.
    if (!this.row || this.isUsedUp) {
      GameUtil.flyTipsByKey(TextId.packetIsUsedUp);
    } else if (ownPlayer().getLsfNum() < this.row.redpacket_cost) {
      GameUtil.flyTipsByKey(TextId.notEnoughEnvelopes);
      UIManager.getInstance().open(ScreenId.RedPacketPlayTips);
    } else {
      RedPacketController.getInstance().getMsg().reqRedRMB(this.row.id);
    }
  }
}
