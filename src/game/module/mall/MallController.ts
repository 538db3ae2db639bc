import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { PlatformManager } from '#platform/PlatformManager';
import { isSuccess } from '#protocol/isSuccess';
import { MallModel } from './MallModel';

/** The free-reward shop. */
export class MallController extends BaseController {
  override readonly model: MallModel = new MallModel(this);

  getModel(): MallModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'game.shopHandler.reqShopData' && isSuccess(body)) {
      this.model.setFreeRewards(body.data);
      PlatformManager.getInstance().getSdk().shoInitSuccess();
    }
  }

  reqShopData(): void {
    this.sendPackFun('game.shopHandler.reqShopData', {});
  }
}
