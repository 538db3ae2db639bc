import type { Context } from '../handler';
import { givePhoto } from './events';

/** Value of `illustration_type` for the photos of the family's great days. */
const GREAT_DAYS = 100;

/** The whole family under the plane tree: a portrait for the first birthday, and others as he comes into some stages. */
export function takePortraits(context: Context): void {
  const { player, tables } = context;
  const weddings = tables.partner_npc_type.map((friend) => friend.ending_event_id);
  for (const { id, illustration_type, event_friends_id } of tables.illustration_type) {
    if (illustration_type !== GREAT_DAYS || weddings.includes(event_friends_id)) continue;
    const stage = tables.event_condition.get(event_friends_id)?.stage_id ?? 0;
    if (stage <= player.record.stage) givePhoto(context, id);
  }
}

export function takeWeddingPhoto(context: Context, wife: number): void {
  const { tables } = context;
  const event = tables.partner_npc_type.get(wife)?.ending_event_id;
  const photo = tables.illustration_type.find(({ event_friends_id }) => event_friends_id === event);
  if (photo) givePhoto(context, photo.id);
}
