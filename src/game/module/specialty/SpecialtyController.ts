import { BaseController } from '#app/base/BaseController';
import type { ReplyTable } from '#app/base/PacketTable';
import { SpecialtyModel } from './SpecialtyModel';

/** Talents and their courses. */
export class SpecialtyController extends BaseController {
  override readonly model: SpecialtyModel = new SpecialtyModel(this);

  getModel(): SpecialtyModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    onSpeData: (talent) => this.model.updateTalent(talent),
  };

  /** Waits for the end of a running course. */
  checkEndTime(): void {}
}
