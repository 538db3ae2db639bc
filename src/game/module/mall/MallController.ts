import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { CzController } from '#game/module/cz/CzController';
import { TouchShopTrigger } from '#game/module/cz/TouchShopTrigger';
import { PlatformManager } from '#platform/PlatformManager';
import { ownPlayer } from '#session/ownPlayer';
import { MallModel } from './MallModel';

/** The free rewards of the shop. */
export class MallController extends BaseController {
  override readonly model: MallModel = new MallModel(this);

  getModel(): MallModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.shopHandler.reqShopData': ({ data, data2, data3, data4 }) => {
      this.model.initShopData(data);
      const purchases = CzController.getInstance().getModel();
      purchases.initRecord(data2);
      purchases.initPurchaseRecord(data3);
      purchases.initDiscountRecord(data4);
      EventCenter.event(EventName.UPDATE_CZ_GIFT);
      TouchShopTrigger.getInstance().init();
      PlatformManager.getInstance().getSdk().shoInitSuccess();
    },
    'game.shopHandler.getShop': ({ flower, data }) => {
      if (flower !== undefined) ownPlayer().setFlower(flower);
      this.model.updateShopData(data);
    },
  };

  reqShopData(): void {
    this.sendPackFun('game.shopHandler.reqShopData', {});
  }

  /** Takes a free reward, by its row. */
  reqGetShop(id: number): void {
    this.ask('game.shopHandler.getShop', { id });
  }
}
