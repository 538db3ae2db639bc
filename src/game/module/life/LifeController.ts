import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { CramController } from '#game/module/cram/CramController';
import { LifeModel } from './LifeModel';

/** The life route and its tasks. */
export class LifeController extends BaseController {
  override readonly model: LifeModel = new LifeModel(this);

  getModel(): LifeModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.attrHandler.reqAttrData': (reply) => CramController.getInstance().getModel().initAttr(reply),
    onStaskData: (task) => this.model.updateLifeTask(task),
  };

  reqLifeData(): void {
    this.sendPackFun('game.attrHandler.reqAttrData', {});
  }
}
