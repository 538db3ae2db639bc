import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { isSuccess } from '#protocol/isSuccess';
import { ActivityModel } from './ActivityModel';

/** The holiday puzzle activity. */
export class ActivityController extends BaseController {
  override readonly model: ActivityModel = new ActivityModel(this);

  getModel(): ActivityModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'game.activityHandler.reqActivityData' && isSuccess(body)) this.model.setPuzzles(body.data);
  }

  reqActivityData(): void {
    this.sendPackFun('game.activityHandler.reqActivityData', {});
  }
}
