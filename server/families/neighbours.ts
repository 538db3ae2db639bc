import { answers, families, notes } from '#content/items/families';
import { GuideStep } from '#protocol/enums/GuideStep';
import type { Context } from '../handler';
import type { Player } from '../player/Player';
import { befriend } from '../state/befriend';
import { boardOf, friendOf, friendState, hasPlace, leaveGift, write } from '../state/friends';
import { later } from '../state/later';
import { eachDay } from '../state/moments';
import { playerState } from '../state/playerState';
import { isFamily } from './isFamily';

/*
 * What families do as friends. They answer when it suits them, once for whatever was written in a row, and come by now
 * and then. None of them asks twice, and nothing they give wants an answer.
 */

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/** Whoever has so many friends isn't alone. */
const COMPANY = 5;
const CALLERS_A_DAY = 2;

type Deed = (context: Context, family: Player) => void;

const deeds = {
  opensDoor(context, family) {
    const { player } = context;
    const isAsked = friendState.of(family).requests.some(({ friend_id }) => friend_id === player.id);
    if (!isAsked) return;
    if (hasPlace(context, player)) {
      befriend(context, player, family);
      doLater(context, family.id, 'introducesItself', 3 * MINUTE);
    } else {
      const state = friendState.of(family);
      state.requests = state.requests.filter(({ friend_id }) => friend_id !== player.id);
    }
  },
  introducesItself(context, family) {
    const { message } = families.find(({ home }) => home === family.id)!;
    if (boardOf(context.player, family.id).every(({ uid }) => uid !== family.id)) writeTo(context, family, message);
  },
  answers: (context, family) => writeTo(context, family, nextOf(answers, context, family)),
  leavesNote: (context, family) => writeTo(context, family, nextOf(notes, context, family)),
  leavesGift: (context, family) => void leaveGift(context, context.as(family).player, context.player),
  knocks(context, family) {
    const { player, seconds } = context;
    const { requests } = friendState.of(player);
    const { guide_func, accept_friend } = player.record;
    const isWelcome = accept_friend && guide_func & GuideStep.FuncGuideSocialIcon;
    const isPatient = !friendOf(player, family.id) && !requests.some(({ friend_id }) => isFamily(friend_id));
    if (!isWelcome || !isPatient) return;
    const { name, face } = family.record;
    const request = { friend_id: family.id, time: seconds, face, name };
    requests.push(request);
    context.pushTo(player, 'onFriendAsk', request);
  },
} satisfies Record<string, Deed>;

const happenLater = later(
  'families',
  (context, { home, deed }: { home: number; deed: keyof typeof deeds }) => {
    const family = context.players.byId(home);
    if (family) deeds[deed](context, family);
  },
  { kept: true },
);

/** No two of them take equally long. */
function doLater(context: Context, home: number, deed: keyof typeof deeds, seconds: number): void {
  happenLater(context, Math.round(seconds * (0.5 + ((home + context.seconds) % 100) / 100)), { home, deed });
}

function writeTo(context: Context, family: Player, text: string): void {
  const { player } = context;
  if (friendOf(player, family.id) && player.record.accept_message) write(context, family, player, text);
}

/** Each family begins somewhere else, and says nothing twice before it has said everything. */
function nextOf(lines: readonly string[], { player }: Context, { id }: Player): string {
  const said = boardOf(player, id).filter(({ uid }) => uid === id).length;
  return lines[(id * 5 + said) % lines.length]!;
}

// ---- what players begin ----

export function hearRequest(context: Context, asked: Player): void {
  if (isFamily(asked.id)) doLater(context, asked.id, 'opensDoor', MINUTE);
}

export function hearMessage(context: Context, reader: Player): void {
  if (!isFamily(reader.id)) return;
  const [before] = boardOf(reader, context.player.id).slice(-2, -1);
  const isFirst = before?.uid !== context.player.id || Math.abs(context.now - before.time) > HOUR * 1000;
  if (isFirst) doLater(context, reader.id, 'answers', 4 * MINUTE);
}

export function hearGift(context: Context, taker: Player): void {
  if (isFamily(taker.id)) doLater(context, taker.id, 'leavesGift', 20 * MINUTE);
}

// ---- what they do by themselves ----

const callerState = playerState('familiesMet', (): number[] => [], { kept: true });

eachDay((context) => {
  const { player, seconds } = context;
  if (isFamily(player.id)) return;
  const day = Math.floor(seconds / DAY);
  const { friends } = friendState.of(player);
  const callers = friends.filter(({ friend_id }) => isFamily(friend_id) && (friend_id + day) % 3 === 0);
  for (const { friend_id } of callers.slice(0, CALLERS_A_DAY)) {
    doLater(context, friend_id, (friend_id + day) % 2 ? 'leavesNote' : 'leavesGift', HOUR);
  }
  if (friends.length >= COMPANY) return;
  const met = callerState.of(player);
  const stranger = families.find(({ home }) => !met.includes(home) && !friendOf(player, home));
  if (!stranger) return;
  met.push(stranger.home);
  doLater(context, stranger.home, 'knocks', 10 * MINUTE);
});
