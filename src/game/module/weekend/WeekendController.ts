import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { WeekendModel } from './WeekendModel';
import { WeekendMsg } from './WeekendMsg';

/** What only Saturdays and Sundays have. */
export class WeekendController extends BaseController {
  override readonly model: WeekendModel = new WeekendModel(this);
  private readonly msg = new WeekendMsg(this, this.model);

  getModel(): WeekendModel {
    return this.model;
  }

  getMsg(): WeekendMsg {
    return this.msg;
  }

  protected override readonly replies: ReplyTable = this.msg.replies;
}
