import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { WeekendModel } from './WeekendModel';

/** The weekend exchange. */
export class WeekendController extends BaseController {
  override readonly model: WeekendModel = new WeekendModel(this);

  getModel(): WeekendModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'onEventChipWeek') this.model.addChip(body);
  }
}
