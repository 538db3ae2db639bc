import type { Tables } from '#content/table';
import { AttrType } from '#protocol/enums/AttrType';
import { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { TalentRecord } from '#protocol/routes/speHandler';

/** What every child has room for; talents raise it. */
export const ENERGY_MAX = 100;
export const MOOD_MAX = 100;

/** How strong one of the child's talents is; 0 while it isn't trained. */
export function talentEffect(
  levels: readonly Tables['specialty_train'][],
  talents: readonly TalentRecord[],
  id: SpecialtyId,
): number {
  const level = talents.find((talent) => talent.sid === id)?.lv;
  if (!level) return 0;
  return levels.find((row) => row.specialty_id === id && row.lv === level)?.train_data ?? 0;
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
