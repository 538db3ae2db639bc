import { splitMoney } from '#game/module/redpacket/redPacketRules';
import { ItemRedMoneyUI } from '#ui/skin/redBag/ItemRedMoneyUI';

/** An amount in fen, written as yuan. */
export class ItemRedMoney extends ItemRedMoneyUI.Base {
  updateMoney(fen: number): void {
    [this.nMax.value, this.nMin.value] = splitMoney(fen);
  }
}
