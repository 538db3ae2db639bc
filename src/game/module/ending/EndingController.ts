import { BaseController } from '#app/base/BaseController';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { ResourcePath } from '#app/resource/ResourcePath';
import type { Tables } from '#content/table';
import { photoOfPost } from '#game/module/out/tellPhoto';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import type { EndingRecord } from '#protocol/routes/finalHandler';
import { EndingModel } from './EndingModel';
import { EndingMsg } from './EndingMsg';
import { epilogueOf, type JobOffer, rankJobs } from './endingRules';

/** What somebody tells at the end, and the photo that goes with it. */
export interface LastScene {
  photo: string;
  story_id: number;
}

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

  /** The post with the photo that an event brings. */
  getCircleDataByEvent(event: number): Tables['circle_of_friends'] | null {
    const tables = ConfigManager.getInstance();
    const row = tables.getDataByIdFromObject(ConfigTable.EVENT_CONDITION, event);
    return row && tables.getDataByIdFromObject(ConfigTable.CIRCLE_OF_FRIENDS, row.event_type_id);
  }

  /** The wedding, where there is one, and then what he does from now on. */
  getLastScenes({ job, wife }: EndingRecord): LastScene[] {
    return [...this.weddingScene(wife), { photo: `ending/life_${job}.jpg`, story_id: epilogueOf(job) }];
  }

  private weddingScene(wife: number): LastScene[] {
    const event = this.model.getBride(wife)?.ending_event_id ?? 0;
    const post = event ? this.getCircleDataByEvent(event) : null;
    const photo = photoOfPost(event);
    const url = post && ResourcePath.getImgUrl(post.image, 'circleImg/');
    return photo && url ? [{ photo: url, story_id: photo.story_id }] : [];
  }
}
