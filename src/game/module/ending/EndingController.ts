import { BaseController } from '#app/base/BaseController';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { EndingModel } from './EndingModel';
import { EndingMsg } from './EndingMsg';
import { type JobOffer, rankJobs } from './endingRules';

/** The end of a childhood and the choice of a job. */
export class EndingController extends BaseController {
  override readonly model: EndingModel = new EndingModel(this);
  private readonly msg = new EndingMsg(this, this.model);
  protected override readonly replies = this.msg.replies;

  getEndingModel(): EndingModel {
    return this.model;
  }

  getMsg(): EndingMsg {
    return this.msg;
  }

  /** What his talents make of him, the likeliest first. */
  getChangeSpe(): JobOffer[] {
    const talents = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.SPECIALTY_TYPE) ?? [];
    return rankJobs(SpecialtyController.getInstance().getModel().getSpeData(), talents);
  }
}
