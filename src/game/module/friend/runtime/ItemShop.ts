import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { AlertMode } from '#app/dialog/AlertMode';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { ownPlayer } from '#session/ownPlayer';
import { ShopItemUI } from '#ui/skin/friend/ShopItemUI';
import { FriendController } from '../FriendController';

/** Something that can be had for friend coins. */
export class ItemShop extends ShopItemUI.Base {
  private row?: Tables['friend_shop'];

  constructor() {
    super();
    this.btnExchange.onTap(() => this.exchange());
  }

  initShop(row: Tables['friend_shop']): void {
    this.row = row;
    this.imgIcon.skin = `common/${row.icon}`;
    this.labName.text = row.name;
    this.labDesc.text = row.desc;
    this.btnExchange.fontNum.value = row.cost;
  }

  private exchange(): void {
    const { row } = this;
    if (!row) return;
    if (ownPlayer().getFriendCoin() < row.cost) {
      GameUtil.flyTipsByKey(TextId.notEnoughFriendship);
      return;
    }
    const strings = StringUtil.getInstance();
    const price = strings.getRedHtml(strings.getStringFormatByKey(TextId.amountOfFriendship, row.cost));
    const question = strings.getStringFormatByKey(TextId.exchangeFriendshipFor, price, strings.getRedHtml(row.name));
    GameUtil.showAlertByContent(AlertMode.CANCEL, question, () =>
      FriendController.getInstance().reqBuyFriendShop(row.id),
    );
  }
}
