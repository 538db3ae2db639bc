import type { Player } from '../player/Player';
import { playerState } from './playerState';

/** The account that a player had before he took another. Whoever missed the answer still comes with this one. */
export const formerAccount = playerState('formerAccount', () => '', { kept: true });

export function ownerBefore(players: Iterable<Player>, account: string): Player | undefined {
  for (const player of players) if (formerAccount.seen(player) === account) return player;
  return undefined;
}
