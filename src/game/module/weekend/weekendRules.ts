import type { Tables } from '#content/table';
import { ItemType } from '#protocol/enums/ItemType';

/**
 * What is exchanged at an age. Who has outgrown all offers keeps the last ones, but for the toys: a cat plays only with
 * those of its age. Coins stay at home: one star would be worth three hours of work, and a room full after one picnic.
 */
export function exchangeOffers(
  rows: readonly Tables['weekend_exchange'][],
  stage: number,
): Tables['weekend_exchange'][] {
  const last = Math.max(...rows.filter((row) => row.stage_id <= stage).map((row) => row.stage_id));
  const useless = last === stage ? [ItemType.MONEY] : [ItemType.MONEY, ItemType.PetInterAction];
  return rows.filter((row) => row.stage_id === last && !useless.includes(row.type));
}
