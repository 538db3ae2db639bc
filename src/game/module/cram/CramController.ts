import { BaseController } from '#app/base/BaseController';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { CramDirector } from './CramDirector';
import { CramModel } from './CramModel';

/** Cram-school classes. Made on first use and never initialised: it gets replies, no pushes. */
export class CramController extends BaseController {
  override readonly model: CramModel = new CramModel(this);

  private readonly cramDirector = new CramDirector();

  constructor() {
    super();
    EventCenter.getInstance().on(EventName.CRAM_REMAINING_TIME_REFRESH, this, this.refreshRemainingTime);
  }

  getDirector(): CramDirector {
    return this.cramDirector;
  }

  getModel(): CramModel {
    return this.model;
  }

  /** The class's time left has changed: counts down anew. */
  refreshRemainingTime(): void {}
}
