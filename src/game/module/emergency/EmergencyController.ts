import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { EmergencyModel } from './EmergencyModel';

/** Random events and the posts of the friends’ circle. */
export class EmergencyController extends BaseController {
  override readonly model: EmergencyModel = new EmergencyModel(this);

  getModel(): EmergencyModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'onEvent') this.model.updateEmergency(body);
  }
}
