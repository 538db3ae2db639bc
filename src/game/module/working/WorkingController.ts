import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { isSuccess } from '#protocol/isSuccess';
import { UserController } from '#session/UserController';
import { WorkingModel } from './WorkingModel';

/** Work slots and their income. */
export class WorkingController extends BaseController {
  override readonly model: WorkingModel = new WorkingModel(this);

  getModel(): WorkingModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route !== 'game.workHandler.reqAddWorkLv' || !isSuccess(body)) return;
    if (body.money) UserController.getInstance().getUserInfo().changeMoney(-body.money);
    this.model.updateWorkInfo(body.cur_road_blocks);
  }

  /** Unlocks or improves a slot; the server knows the price. */
  reqAddWorkLv(work_id: number): void {
    this.sendPackFun('game.workHandler.reqAddWorkLv', { work_id });
  }

  checkWorkingRed(): void {
    this.model.checkWorkingRed();
  }
}
