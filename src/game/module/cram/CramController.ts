import { BaseController } from '#app/base/BaseController';
import { CramModel } from './CramModel';

/** Cram-school classes. Made on first use and never initialised: it gets replies, no pushes. */
export class CramController extends BaseController {
  override readonly model: CramModel = new CramModel(this);

  getModel(): CramModel {
    return this.model;
  }

  /** The class's time left has changed: counts down anew. */
  refreshRemainingTime(): void {}
}
