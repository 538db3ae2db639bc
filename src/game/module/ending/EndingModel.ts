import { BaseModel } from '#app/base/BaseModel';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { Tables } from '#content/table';
import { jobText } from './endingRules';

const JOBS = 21;

/** How his childhood ends with a wedding, line by line. */
const WEDDING: readonly TextId[] = [
  TextId.endingChosenJob,
  TextId.endingValentinesDay,
  TextId.endingConfession,
  TextId.endingCouple,
  TextId.endingThreeYearsLater,
  TextId.endingNextStep,
  TextId.endingWeddingDay,
  TextId.endingFriendsCome,
  TextId.endingWeddingGuests,
];

/** What becomes of him, in words and pictures. */
export class EndingModel extends BaseModel {
  private jobs?: readonly string[];

  /** By its place in the list of jobs, which begins with 0. */
  getSpeName(index: number): string {
    this.jobs ??= Array.from({ length: JOBS }, (_, job) => GameUtil.getDictionaryByKey(jobText(job + 1)));
    return this.jobs[index] ?? '';
  }

  /** How his childhood ends, line by line: with a wedding, or with everybody at his parents' table. */
  getDesc(hasWedding = true): string[] {
    if (hasWedding) return WEDDING.map((line) => GameUtil.getDictionaryByKey(line));
    return [
      GameUtil.getDictionaryByKey(TextId.endingChosenJob),
      tr('上班第一天，他起得比闹钟早，'),
      tr('出门前，把灯一盏一盏关好。'),
      tr('那个周末，他回了梧桐院。'),
      tr('爸爸煮了九个人的面，'),
      tr('楼上楼下，刚好都路过。'),
      tr('童年的小伙伴们，也从全国各地赶来，'),
      tr('都说是顺路。'),
    ];
  }

  getBride(wife: number): Tables['partner_npc_type'] | null {
    return wife ? ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.PARTNER_TYPE, wife) : null;
  }
}
