import type { Player } from '../player/Player';
import { playerState } from './playerState';

/** The account that a player had before he took another, until he comes with that. Who missed the answer can't know it. */
export const formerAccount = playerState('formerAccount', () => '', { kept: true });

export function ownerBefore(players: Iterable<Player>, account: string): Player | undefined {
  for (const player of players) if (formerAccount.seen(player) === account) return player;
  return undefined;
}
