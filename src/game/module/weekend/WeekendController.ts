import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { WeekendModel } from './WeekendModel';

/** The weekend exchange. */
export class WeekendController extends BaseController {
  override readonly model: WeekendModel = new WeekendModel(this);

  getModel(): WeekendModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    onEventChipWeek: (chip) => this.model.addChip(chip),
  };
}
