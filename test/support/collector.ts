import { tables } from '#content/tables';
import { CardKind } from '#protocol/enums/CardKind';
import { posted } from './events';
import { household } from './rooms';

/** Somebody who has half of everything. */
export function collector() {
  const player = household(4, { level: 2, record: { guide: 5, guide_func: 2 ** 14 - 1 } });
  const cards = tables.card_type
    .filter(({ id, unlock_type, type }) => type !== CardKind.Blank && (unlock_type === 0 || id % 3 > 0))
    .map(({ id, type, train }) => ({ card_id: id, num: 1 + (id % 2), type, train }));
  const photos = tables.illustration_type.filter(({ id }) => id % 3 > 0);
  const events = photos.map(({ event_friends_id }) => posted(event_friends_id));
  return { player: { ...player, sections: { ...player.sections, cards, events } } };
}
