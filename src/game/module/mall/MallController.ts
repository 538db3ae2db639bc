import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { PlatformManager } from '#platform/PlatformManager';
import { MallModel } from './MallModel';

/** The free-reward shop. */
export class MallController extends BaseController {
  override readonly model: MallModel = new MallModel(this);

  getModel(): MallModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.shopHandler.reqShopData': ({ data }) => {
      this.model.setFreeRewards(data);
      PlatformManager.getInstance().getSdk().shoInitSuccess();
    },
  };

  reqShopData(): void {
    this.sendPackFun('game.shopHandler.reqShopData', {});
  }
}
