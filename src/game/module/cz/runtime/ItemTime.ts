import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { TextId } from '#app/language/TextId';
import { MallController } from '#game/module/mall/MallController';
import { paintButton } from '#game/module/mall/runtime/paintButton';
import { hoursText, takeReward } from '#game/module/mall/runtime/takeReward';
import { ShopReceiveState } from '#protocol/enums/ShopReceiveState';
import { ShopType } from '#protocol/enums/ShopType';
import { ItemTimeUI } from '#ui/skin/cz/ItemTimeUI';

/** A free parcel at noon and one in the evening. */
export class ItemTime extends ItemTimeUI.Base {
  constructor() {
    super();
    this.txtName.text = MallController.getInstance().getModel().rowsOf(ShopType.Time)[0]?.shop_name ?? '';
    this.dic1.text = GameUtil.getDictionaryByKey(TextId.timedGiftContentsInOneLine);
    this.dic2.text = hoursText();
    this.btn.onTap(() => takeReward(ShopType.Time));
    this.show();
    listenWhileThere(this, (type: ShopType) => type === ShopType.Time && this.show(), EventName.UPDATE_SHOP_STATE);
  }

  private show(): void {
    const record = MallController.getInstance().getModel().getShopDataByType(ShopType.Time);
    const { imgAction, labTime, redTips } = this.btn;
    const canReceive = record?.receiveState === ShopReceiveState.CanReceive;
    const isWaiting = record?.receiveState === ShopReceiveState.CdTime;
    imgAction.visible = !isWaiting;
    labTime.visible = isWaiting;
    redTips.visible = canReceive;
    paintButton(this.btn, canReceive ? 'mint' : 'grey', imgAction, labTime);
    if (isWaiting) labTime.showEffect('', record.cd_time);
    else labTime.stopEffect();
  }
}
