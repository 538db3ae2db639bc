import type { SeenPlayer } from '../handler';
import { playerState } from './playerState';

/** The account that a player had before he took another, until he comes with that. Who missed the answer can't know it. */
export const formerAccount = playerState('formerAccount', () => '', { kept: true });

export function ownerBefore<P extends SeenPlayer>(players: Iterable<P>, account: string): P | undefined {
  for (const player of players) if (formerAccount.seen(player) === account) return player;
  return undefined;
}
