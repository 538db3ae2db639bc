import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { chance } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { SummaryIndexType } from '#protocol/enums/SummaryIndexType';
import { choose, reached, readTalent, SummaryCategory, type SummaryRecord } from './summaryRules';

/** All levels that there are. */
const MOST_LEVELS = 500;

/** The year of life that a record tells of, if it is the first one of a stage. */
export function newStageOf(age: number): Tables['age_type'] | undefined {
  const year = yearOf(age);
  return year?.change === 1 ? year : undefined;
}

export const yearOf = (age: number): Tables['age_type'] | null =>
  ConfigManager.getInstance().getDataByType(ConfigTable.AGE_TYPE, 'age', age);

/** What there is to say about one side of a year; every value stands out in red. */
export function sentenceOf(year: SummaryRecord, category: SummaryCategory): string {
  const newStage = newStageOf(year.age);
  if (newStage && category === SummaryCategory.Unlock) {
    const room = HomeController.getInstance().getModel().getRoomInfoByStage(newStage.stage_id);
    return fill(GameUtil.getDictionaryByKey(TextId.enteredNewStage), [room?.stage_name ?? '']);
  }
  const chosen = choose(year.index[category], chance());
  if (!chosen) return '';
  const values = valuesOf(year, chosen.row.type);
  return values ? fill(chosen.comment, values) : GameUtil.getDictionaryByKey(TextId.noTalentUnlocked);
}

function fill(text: string, values: readonly (string | number)[]): string {
  const texts = StringUtil.getInstance();
  return texts.getStringFormat(text, ...values.map((value) => texts.getRedHtml(value)));
}

/** What the sentence's places are filled with. Nothing when it would tell of a talent that isn't there. */
function valuesOf(year: SummaryRecord, type: SummaryIndexType): (string | number)[] | undefined {
  const value = reached(year, type);
  if (type === SummaryIndexType.Attr) return [value, Math.floor((value / MOST_LEVELS) * 100)];
  if (type === SummaryIndexType.Ill) return [value, photosOfStage(yearOf(year.age)?.stage_id) - value];
  if (type !== SummaryIndexType.Te) return [value];
  const { id, level } = readTalent(year.genius);
  const talent = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.SPECIALTY_TYPE, id);
  return talent ? [talent.name, level] : undefined;
}

function photosOfStage(stage = 0): number {
  const photos = ConfigManager.getInstance().getDataByType(
    ConfigTable.ILLUSTRATION_TYPE,
    'illustration_type',
    stage,
    false,
  );
  return photos?.length ?? 0;
}
