import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { isSuccess } from '#protocol/isSuccess';
import { MainTaskModel } from './MainTaskModel';

/** The chain of main tasks. */
export class MainTaskController extends BaseController {
  override readonly model: MainTaskModel = new MainTaskModel(this);

  getModel(): MainTaskModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'game.mtaskHandler.reqMtaskData' && isSuccess(body)) this.model.setTasks(body.data);
    else if (route === 'onMtaskData') this.model.updateTask(body);
  }

  reqMainTaskData(): void {
    this.sendPackFun('game.mtaskHandler.reqMtaskData', {});
  }
}
