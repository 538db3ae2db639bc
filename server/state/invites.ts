import { CashTask } from '#protocol/enums/CashTask';
import { RedPacketType } from '#protocol/enums/RedPacketType';
import type { InviteInfo } from '#protocol/routes/inviteHandler';
import { isFamily } from '../families/isFamily';
import type { Context } from '../handler';
import { faceOf } from '../player/faceOf';
import type { Player } from '../player/Player';
import { isCashTime, tellCashStep } from './cash';
import { afterRequest, eachDay } from './moments';
import { playerState } from './playerState';
import { sendPacket } from './redPackets';
import { countWeekendGuest } from './weekend';

/** Who came through the player's invitations today, each in a place of their own. */
export const inviteState = playerState('invites', (): InviteInfo[] => [], { kept: true });

/** Has the player come through somebody's invitation today? */
const guestState = playerState('isGuest', () => false, { kept: true });

/** Growth days. */
const WEEK = 7;

/** Who has brought the player into the game, as long as he is a newcomer who may only be looking in. */
const inviterState = playerState('inviter', () => 0, { kept: true });

eachDay(({ player }) => {
  inviteState.set(player, []);
  guestState.set(player, false);
});

/**
 * Thanks the player whose link has brought this one here. The link may name anybody: nobody invites himself, and a guest
 * counts once a day, however often he comes and through whose links.
 */
export function arriveInvited(context: Context, inviterId: number, isNew: boolean): void {
  const { player } = context;
  const inviter = context.players.byId(inviterId);
  if (!inviter || inviter === player || isFamily(inviterId)) return;
  const host = context.as(inviter);
  if (isNew) {
    player.record.inviting_uid = inviterId;
    inviterState.set(player, inviterId);
  }
  if (!guestState.of(player)) takePlace(context, host);
}

// Anybody can make up accounts, but bringing up a child for a week takes minutes with each of them.
afterRequest((context) => {
  const { player } = context;
  const inviter = inviterState.of(player);
  if (!inviter || player.record.exp < WEEK) return;
  inviterState.set(player, 0);
  const host = context.players.byId(inviter);
  if (host) thankForNewcomer(context.as(host), player);
});

/** Whoever plays for the first time counts for the red bag and the weekend as well, and brings a packet. */
function thankForNewcomer(host: Context, { id, record }: Player): void {
  const face = faceOf(record);
  host.player.record.cash_invite++;
  host.push('onUserAttr', { 10013: 1 });
  if (isCashTime(host)) tellCashStep(host, CashTask.Invite);
  sendPacket(host, RedPacketType.Invite, face);
  countWeekendGuest(host, { vid: id, face });
}

/** Further guests than there are places come for company. */
function takePlace({ player }: Context, { player: inviter, push, tables }: Context): void {
  const guests = inviteState.of(inviter);
  const place = guests.length + 1;
  if (!tables.invite_task.get(place)) return;
  const { id, name } = player.record;
  const guest: InviteInfo = { id, grid_pos: place, name, flag: 0, face: faceOf(player.record) };
  guests.push(guest);
  guestState.set(player, true);
  push('onInviteData', guest);
}
