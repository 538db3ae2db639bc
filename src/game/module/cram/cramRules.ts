import type { Tables } from '#content/table';
import { shortAttributeNames } from '#protocol/attributeNames';
import { AttrType } from '#protocol/enums/AttrType';
import type { StageAttributes } from '#protocol/routes/attrHandler';

type Course = Tables['cram_school_course'];

/** Younger children have no classes. */
export const FIRST_STAGE_WITH_CLASSES = 2;
const SCHOOL_DAYS = [5, 6, 0];

export const isSchoolDay = (date: Date): boolean => SCHOOL_DAYS.includes(date.getDay());

/** Where the day stands with a course. */
export enum CramOpenState {
  NOT_TIME = 1,
  IN_TIME = 2,
  OUT_TIME = 3,
}

/** Both ends of the hour belong to it. */
export function courseState({ bg_time, ed_time }: Pick<Course, 'bg_time' | 'ed_time'>, date: Date): CramOpenState {
  const now = date.getHours() * 3600 + date.getMinutes() * 60 + date.getSeconds();
  if (now > secondsOf(ed_time)) return CramOpenState.OUT_TIME;
  return now >= secondsOf(bg_time) ? CramOpenState.IN_TIME : CramOpenState.NOT_TIME;
}

/** "9:00:00" as seconds of the day. */
function secondsOf(time: string): number {
  const [hours = 0, minutes = 0, seconds = 0] = time.split(':').map(Number);
  return hours * 3600 + minutes * 60 + seconds;
}

const limits = {
  [AttrType.Morality]: 'morality_lv',
  [AttrType.Wisdom]: 'wisdom_lv',
  [AttrType.Physical]: 'physical_lv',
  [AttrType.Taste]: 'taste_lv',
  [AttrType.Labour]: 'labour_lv',
} as const satisfies Partial<Record<AttrType, keyof Tables['age_exp']>>;

/**
 * How many points classes may still bring to an attribute in this stage: what he knew when it began and what classes have
 * brought since may come to one level above the best title of the stage before. 0 or less when that is reached.
 */
export function pointsOpen(
  type: AttrType,
  before: StageAttributes | undefined,
  limit: Tables['age_exp'] | undefined,
  levels: readonly Tables['train_type'][],
): number {
  const name = shortAttributeNames[type];
  if (!name || !before || !limit || !(type in limits)) return 0;
  const highest = limit[limits[type as keyof typeof limits]];
  const level = levels.find((row) => row.type === type && row.lv === highest);
  return level ? level.exp - before[name] - before[`${name}_b`] : 0;
}
