import { tables } from '#content/tables';
import type { Player } from '../player/Player';

/** Every family collects something, some more keenly than others: from a fifth to half of what its child could have. */
const zeal = (id: number): number => 0.2 + ((id * 7) % 31) / 100;

export function outfitsOfFamily({ id, record: { stage } }: Player): number {
  return Math.ceil(tables.clothes_type.filter(({ stage_id }) => stage_id <= stage).length * zeal(id));
}

export function photosOfFamily({ id, record: { stage } }: Player): number {
  const photos = tables.illustration_type.filter(({ illustration_type }) => illustration_type <= stage);
  return Math.floor(photos.length * zeal(id + 3));
}
