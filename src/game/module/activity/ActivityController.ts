import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { ActivityModel } from './ActivityModel';

/** The holiday puzzle activity. */
export class ActivityController extends BaseController {
  override readonly model: ActivityModel = new ActivityModel(this);

  getModel(): ActivityModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'game.activityHandler.reqActivityData': ({ data }) => this.model.setPuzzles(data),
  };

  reqActivityData(): void {
    this.sendPackFun('game.activityHandler.reqActivityData', {});
  }
}
