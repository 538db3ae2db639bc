import { matchGains } from '#game/module/battle/battleRules';
import { isMissed } from '#game/module/emergency/emergencyRules';
import { livesWithCat } from '#game/module/pet/petRules';
import { attributeNames } from '#protocol/attributeNames';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { ItemType } from '#protocol/enums/ItemType';
import { ResultCode } from '#protocol/ResultCode';
import type { ReplyFields } from '#protocol/routes';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import { addAttribute } from '../economy/goods';
import { type Context, isCount, NOT_GRANTED, type Refusal, refuse } from '../handler';
import { playerState } from './playerState';

/** Results: 0 lost or declined, 1 won, 2 won and shared. */
const SHARED = 2;

/** The match that was settled last: its result is told again and again until the answer arrives. */
const lastMatch = playerState('match', () => ({ event: 0, double: 0 }));

/**
 * Settles the match of an event. The client adds the gains of a win by itself, so there is no push. Refused is what has
 * no open match, and another result for one that is over.
 */
export function settleMatch(
  context: Context,
  event: EmergencyInfo | undefined,
  double: number,
): ReplyFields<'game.eventHandler.reqCompletedEvent'> | Refusal {
  const { player, seconds, tables } = context;
  const row = event?.type === EmergencyType.Pk && tables.event_condition.get(event.event_id);
  const match = row && tables.event_pk.get(row.event_type_id);
  if (!event || !match) return refuse(ResultCode.DataNotFind);
  if (!isCount(double, 0, SHARED)) return refuse(NOT_GRANTED);
  const last = lastMatch.of(player);
  // The cat has watched, and is a little proud of everything that he has shown.
  const pride = livesWithCat(player.record.stage) ? double : 0;
  const result = () => ({
    cur_road_blocks: { ...event },
    ...(pride > 0 && { obj: { type: ItemType.DE, id: 0, num: pride } }),
  });
  if (event.completed) return last.event === event.event_id && last.double === double ? result() : refuse(NOT_GRANTED);
  if (isMissed(event, seconds)) return refuse(NOT_GRANTED);

  for (const { attribute, points } of matchGains(match, double)) {
    addAttribute(context, attributeNames[attribute]!, points + pride);
  }
  Object.assign(event, { completed: 1, completed_time: seconds });
  lastMatch.set(player, { event: event.event_id, double });
  return result();
}
