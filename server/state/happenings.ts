import type { Tables } from '#content/table';
import { isMissed } from '#game/module/emergency/emergencyRules';
import { drawByWeight } from '#protocol/drawByWeight';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { GuideStep } from '#protocol/enums/GuideStep';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import type { Context } from '../handler';
import type { Player } from '../player/Player';
import { addPost, eventOf, eventState } from './events';
import { currentTaskKind } from './mainTasks';
import { afterRequest, eachLogin } from './moments';
import { playerState } from './playerState';

/*
 * What happens by chance while somebody plays: matches, coins and posts, a few an hour and one after another. Each has
 * its growth day. Where a stage is long, matches and coins come again, those first that lie longest ago.
 */

const MINUTE = 60;
/** Between one event and the next, and as much again by chance. */
const PAUSE = 10 * MINUTE;
/** Whoever comes back looks around at home first. */
const ARRIVAL = 2 * MINUTE;
/** After which it is looked again whether the last event is over, or the child old enough for the first. */
const BREATH = 2 * MINUTE;
/** So long an event waits for the player. */
const OPEN = 30 * MINUTE;
const AGAIN = 120 * MINUTE;

/** The second from which on something may happen; 0 before the first login. */
const nextState = playerState('nextEvent', () => ({ at: 0 }), { kept: true });

eachLogin(({ player, seconds }) => waitUntil(player, seconds + ARRIVAL));

/** Whoever is asked to like or to comment on something finds something in the friends’ circle. */
afterRequest((context) => {
  const { player } = context;
  if (eventState.of(player).some(isPost) || player.record.guide < GuideStep.GuideEnd) return;
  const kind = currentTaskKind(context);
  if (kind !== MainTaskType.CIRCLE_LIKE && kind !== MainTaskType.CIRCLE_COMMENT) return;
  const post = possibleEvents(context).find(isPost);
  if (post) context.push('onEvent', begin(context, post));
});

const isPost = ({ type }: { type: EmergencyType }) => type === EmergencyType.Friends;

afterRequest((context) => {
  const { player, seconds, chance } = context;
  const next = nextState.of(player);
  // A clock that was ahead must not keep the next event waiting until it is as late again.
  next.at = Math.min(next.at, seconds + 2 * PAUSE);
  if (!next.at || seconds < next.at || player.record.guide < GuideStep.GuideEnd) return;
  forgetMissed(context);
  if (eventState.of(player).some((event) => !event.completed)) {
    waitUntil(player, seconds + BREATH);
    return;
  }
  const row = drawByWeight(possibleEvents(context), (event) => event.chance, chance());
  const pause = PAUSE + Math.floor(PAUSE * chance());
  waitUntil(player, seconds + (row ? pause : BREATH));
  if (row) context.push('onEvent', begin(context, row));
});

function waitUntil(player: Player, second: number): void {
  const next = nextState.of(player);
  next.at = Math.max(next.at, second);
}

function possibleEvents({ player, seconds, tables }: Context): Tables['event_condition'][] {
  const { stage, exp } = player.record;
  const due = tables.event_condition.filter((row) => row.stage_id === stage && row.exp <= exp && row.chance > 0);
  const fresh = due.filter((row) => !eventOf(player, row.id));
  if (fresh.length > 0) return fresh;
  const lastTime = ({ id }: { id: number }) => eventOf(player, id)!.completed_time;
  const known = due
    .filter((row) => row.type !== EmergencyType.Friends)
    .filter((row) => lastTime(row) + AGAIN <= seconds || lastTime(row) > seconds)
    .sort((a, b) => lastTime(a) - lastTime(b));
  return known.slice(0, Math.ceil(known.length / 3));
}

function begin(context: Context, { id, type }: Tables['event_condition']): EmergencyInfo {
  const { player, seconds } = context;
  if (type === EmergencyType.Friends) return addPost(context, id)!;
  const { stage } = player.record;
  const event = { id, event_id: id, type, stage, completed: 0, completed_time: seconds + OPEN };
  const others = eventState.of(player).filter((known) => known.event_id !== id);
  eventState.set(player, [...others, event]);
  return event;
}

/** What nobody came for hasn't happened, nor has what would be open for longer than any event is. */
function forgetMissed({ player, seconds }: Context): void {
  const isOpen = (event: EmergencyInfo) => !isMissed(event, seconds) && event.completed_time <= seconds + OPEN;
  const events = eventState.of(player).filter((event) => event.completed || isOpen(event));
  eventState.set(player, events);
}
