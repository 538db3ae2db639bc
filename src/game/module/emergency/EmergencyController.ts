import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { EmergencyModel } from './EmergencyModel';

/** Random events and the posts of the friends’ circle. */
export class EmergencyController extends BaseController {
  override readonly model: EmergencyModel = new EmergencyModel(this);

  getModel(): EmergencyModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    onEvent: (event) => this.model.updateEmergency(event),
  };
}
