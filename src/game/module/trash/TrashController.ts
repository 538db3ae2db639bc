import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { isSuccess } from '#protocol/isSuccess';
import { TrashModel } from './TrashModel';

/** Lost things that turn up while the room is swept. */
export class TrashController extends BaseController {
  override readonly model: TrashModel = new TrashModel(this);

  getModel(): TrashModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'game.cleanHandler.reqCleanData' && isSuccess(body)) this.model.setFinds(body.data);
    else if (route === 'onClean') this.model.addFind(body);
  }

  reqCleanData(): void {
    this.sendPackFun('game.cleanHandler.reqCleanData', {});
  }
}
