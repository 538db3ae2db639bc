import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { MallController } from '#game/module/mall/MallController';
import { showMinutes } from '#game/module/mall/runtime/minuteRewards';
import { takeReward } from '#game/module/mall/runtime/takeReward';
import { ShopReceiveState } from '#protocol/enums/ShopReceiveState';
import { ShopType } from '#protocol/enums/ShopType';
import { ItemOnlineUI } from '#ui/skin/cz/ItemOnlineUI';

/** Free flowers for the minutes spent here today. */
export class ItemOnline extends ItemOnlineUI.Base {
  constructor() {
    super();
    this.txtName.text = MallController.getInstance().getModel().rowsOf(ShopType.Online)[0]?.shop_name ?? '';
    this.free.x = this.txtName.x + this.txtName.textWidth + 14 + this.free.width / 2;
    this.labTips.text = GameUtil.getDictionaryByKey(TextId.onlineTimeBringsGifts);
    this.btn.onTap(() => takeReward(ShopType.Online));
    this.show();
    listenWhileThere(this, (type: ShopType) => type === ShopType.Online && this.show(), EventName.UPDATE_SHOP_STATE);
  }

  private show(): void {
    const record = MallController.getInstance().getModel().getShopDataByType(ShopType.Online);
    const canReceive = record?.receiveState === ShopReceiveState.CanReceive;
    showMinutes(this);
    this.btn.redTips.visible = canReceive;
    this.btn.tone = canReceive ? 'mint' : 'grey';
  }
}
