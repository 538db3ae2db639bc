import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { CramController } from '#game/module/cram/CramController';
import { isSuccess } from '#protocol/isSuccess';
import { LifeModel } from './LifeModel';

/** The life route and its tasks. */
export class LifeController extends BaseController {
  override readonly model: LifeModel = new LifeModel(this);

  getModel(): LifeModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'game.attrHandler.reqAttrData' && isSuccess(body))
      CramController.getInstance().getModel().initAttr(body);
    else if (route === 'onStaskData') this.model.updateLifeTask(body);
  }

  reqLifeData(): void {
    this.sendPackFun('game.attrHandler.reqAttrData', {});
  }
}
