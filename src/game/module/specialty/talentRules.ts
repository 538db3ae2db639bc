import type { Tables } from '#content/table';
import type { SpecialtyId } from '#protocol/enums/SpecialtyId';
import type { TalentRecord } from '#protocol/routes/speHandler';

/** How strong one of the child's talents is; 0 while it isn't trained. */
export function talentEffect(
  levels: readonly Tables['specialty_train'][],
  talents: readonly TalentRecord[],
  id: SpecialtyId,
): number {
  const level = talents.find((talent) => talent.sid === id)?.lv;
  return levels.find((row) => row.specialty_id === id && row.lv === level)?.train_data ?? 0;
}
