import type { Tables } from '#content/table';

/** What is exchanged at an age. Who has outgrown all offers keeps the last ones. */
export function exchangeOffers(
  rows: readonly Tables['weekend_exchange'][],
  stage: number,
): Tables['weekend_exchange'][] {
  const last = Math.max(...rows.filter((row) => row.stage_id <= stage).map((row) => row.stage_id));
  return rows.filter((row) => row.stage_id === last);
}
