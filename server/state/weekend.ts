import type { WeekendGuest } from '#protocol/routes/inviteHandler';
import type { Context } from '../handler';
import { dayOf } from '../world/ServerClock';
import { eachDay } from './moments';
import { playerState } from './playerState';

/** What was exchanged today, by row. */
export const exchangeState = playerState('weekendExchanges', (): Record<string, number> => ({}));

/** Who has come for the first time through the player's invitations, since this Saturday. */
export const weekendState = playerState('weekend', () => ({ saturday: '', guests: [] as WeekendGuest[] }), {
  kept: true,
});

export const isWeekend = ({ now, dateAt }: Context): boolean => [0, 6].includes(dateAt(now).getDay());

/** A weekend's rewards can be fetched until the next one begins. */
eachDay((context) => {
  const { player } = context;
  exchangeState.set(player, {});
  const saturday = lastSaturday(context);
  const weekend = weekendState.of(player);
  if (weekend.saturday >= saturday) {
    // A clock that was weeks ahead must not hold up the next one.
    weekend.saturday = saturday;
    return;
  }
  weekendState.set(player, { saturday, guests: [] });
  player.record.week_invite = 0;
  player.record.week_chip = 0;
});

function lastSaturday({ now, dateAt }: Context): string {
  const date = dateAt(now);
  date.setDate(date.getDate() - ((date.getDay() + 1) % 7));
  return dayOf(date);
}

/** A new player counts for the weekend on which he comes. */
export function countWeekendGuest(host: Context, guest: WeekendGuest): void {
  if (!isWeekend(host)) return;
  weekendState.of(host.player).guests.push(guest);
  host.push('onInviteWeekData', guest);
}
