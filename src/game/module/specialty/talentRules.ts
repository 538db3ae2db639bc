import type { Tables } from '#content/table';
import { AttrType } from '#protocol/enums/AttrType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { CourseSlotInfo, TalentRecord } from '#protocol/routes/speHandler';

export const SPEED_POINTS_MAX = 100;
/** Seconds that a friend saves, and how many more with each stage that he is older. */
const HELP = { first: 60, more: 20 };
export const MOST_HELPERS = 3;

type Level = Tables['specialty_train'];

/** The level that the child has reached in a talent. Who has never trained it has the lowest. */
export function levelOf(
  levels: readonly Level[],
  talents: readonly TalentRecord[],
  id: SpecialtyId | 0,
): Level | undefined {
  const reached = talents.find((talent) => talent.sid === id)?.lv ?? 0;
  return levels.find((row) => row.specialty_id === id && row.lv === reached);
}

/** How strong one of the child's talents is; 0 while it isn't trained. */
export function talentEffect(levels: readonly Level[], talents: readonly TalentRecord[], id: SpecialtyId): number {
  return levelOf(levels, talents, id)?.train_data ?? 0;
}

export interface SpeLvInfo {
  lv: number;
  /** Experience since the level began, and how much it takes to the next one. */
  curLvExp: number;
  maxLvExp: number;
  isMaxLv: boolean;
}

/** How far so much experience leads in a talent. */
export function levelAt(levels: readonly Level[], id: SpecialtyId, exp: number): SpeLvInfo | undefined {
  const rows = levels.filter((row) => row.specialty_id === id);
  if (rows.length === 0) return undefined;
  const current = rows.findLast((row) => row.exp <= exp) ?? { lv: 0, exp: 0 };
  const next = rows.find((row) => row.exp > exp);
  return {
    lv: current.lv,
    curLvExp: Math.floor(exp - current.exp),
    maxLvExp: next ? next.exp - current.exp : 0,
    isMaxLv: !next,
  };
}

/** The most experience that a child of this stage can have in a talent: one point less than he is too young for. */
export function mostExperience(levels: readonly Level[], id: SpecialtyId, stage: number): number {
  const rows = levels
    .filter((row) => row.specialty_id === id)
    .sort((a, b) => a.stage_limit - b.stage_limit || a.lv - b.lv);
  const tooHigh = rows.find((row) => row.stage_limit > stage);
  return tooHigh ? tooHigh.exp - 1 : (rows.at(-1)?.exp ?? 0);
}

// ---- the courses ----

export interface ArrangedCourse extends CourseSlotInfo {
  sid: SpecialtyId;
}

export const isArranged = (course: CourseSlotInfo): course is ArrangedCourse => course.sid !== 0;

/** Seconds that a friend of this stage saves. */
export const helpOf = (stage: number): number => HELP.first + HELP.more * (stage - 1);

/** The friends' ids in a place of the course table. */
export const readHelpers = (fid: string | null): number[] => (fid || '').split('_').filter(Boolean).map(Number);

/** Does this friend help in one of the courses already? */
export function isHelping(courses: readonly CourseSlotInfo[], friendId: number): boolean {
  return courses.some((course) => isArranged(course) && readHelpers(course.fid).includes(friendId));
}

/** Seconds that the arranged courses take, without those that friends save. */
export function trainingSeconds(
  levels: readonly Level[],
  talents: readonly TalentRecord[],
  courses: readonly CourseSlotInfo[],
): number {
  return courses.reduce((sum, { sid }) => sum + (levelOf(levels, talents, sid)?.train_time ?? 0), 0);
}

export const savedSeconds = (courses: readonly CourseSlotInfo[]): number =>
  courses.filter(isArranged).reduce((sum, { f_add }) => sum + f_add, 0);

export interface Gain {
  sid: SpecialtyId;
  oldExp: number;
  newExp: number;
}

/** What the arranged courses bring to each talent, in the order of the talents. */
export function gainsOf(
  levels: readonly Level[],
  talents: readonly TalentRecord[],
  courses: readonly CourseSlotInfo[],
  stage: number,
): Gain[] {
  const gains = new Map<SpecialtyId, Gain>();
  for (const { sid } of courses.filter(isArranged)) {
    const oldExp = talents.find((talent) => talent.sid === sid)?.exp ?? 0;
    const gain = gains.get(sid) ?? { sid, oldExp, newExp: oldExp };
    const learned = gain.newExp + (levelOf(levels, talents, sid)?.train_exp ?? 0);
    gain.newExp = Math.max(oldExp, Math.min(learned, mostExperience(levels, sid, stage)));
    gains.set(sid, gain);
  }
  return [...gains.values()].sort((a, b) => a.sid - b.sid);
}

/** The talents that make the study items of an attribute cheaper. */
export const studyPriceTalents: Readonly<Partial<Record<AttrType, SpecialtyId>>> = {
  [AttrType.Morality]: SpecialtyId.StudyMoralityMoney,
  [AttrType.Wisdom]: SpecialtyId.StudyWisdomMoney,
  [AttrType.Physical]: SpecialtyId.StudyPhysicalMoney,
  [AttrType.Taste]: SpecialtyId.StudyTasteMoney,
  [AttrType.Labour]: SpecialtyId.StudyLabourMoney,
};

/** The talents that shorten the studies for an attribute. */
export const studyTimeTalents: Readonly<Partial<Record<AttrType, SpecialtyId>>> = {
  [AttrType.Morality]: SpecialtyId.StudyMoralityTime,
  [AttrType.Wisdom]: SpecialtyId.StudyWisdomTime,
  [AttrType.Physical]: SpecialtyId.StudyPhysicalTime,
  [AttrType.Taste]: SpecialtyId.StudyTasteTime,
  [AttrType.Labour]: SpecialtyId.StudyLabourTime,
};

/** A price or a time that a talent makes smaller by some percent. The factor comes first: both ends round alike. */
export function reduced(value: number, percent: number): number {
  return Math.floor(value * (1 - percent / 100));
}

/** A reward that a talent makes larger by some percent. */
export function raised(amount: number, percent: number): number {
  return Math.floor(amount * (1 + percent / 100));
}
