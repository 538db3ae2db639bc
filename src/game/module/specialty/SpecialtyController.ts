import { BaseController } from '#app/base/BaseController';
import type { Packet } from '#app/base/PacketManager';
import { SpecialtyModel } from './SpecialtyModel';

/** Talents and their courses. */
export class SpecialtyController extends BaseController {
  override readonly model: SpecialtyModel = new SpecialtyModel(this);

  getModel(): SpecialtyModel {
    return this.model;
  }

  override PacketHandler(...[route, body]: Packet): void {
    if (route === 'onSpeData') this.model.updateTalent(body);
  }

  /** Waits for the end of a running course. */
  checkEndTime(): void {}
}
