import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { isSuccess } from '#protocol/isSuccess';
import { OutModel } from './OutModel';

/** Outings, their items and photos. */
export class OutController extends BaseController {
  override readonly model: OutModel = new OutModel(this);

  getModel(): OutModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'game.itemHandler.reqOutItemData') {
      LoadingIndicator.getInstance().hideLoading();
      if (isSuccess(body)) this.model.setItems(body.data);
    } else if (route === 'onItemOut') {
      this.model.updateItem(body);
    }
  }

  /** The first outing, which a guide explains. */
  reqGuideOut(): void {
    this.sendPackFun('game.userHandler.reqOut', { id: 1, itemId: 0, isGuide: true });
  }

  reqOutItem(): void {
    LoadingIndicator.getInstance().showLoading();
    this.sendPackFun('game.itemHandler.reqOutItemData', {});
  }
}
