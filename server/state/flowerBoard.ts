import { families } from '#content/items/families';
import type { NpcRankEntry } from '#protocol/routes/npcHandler';
import type { Context } from '../handler';
import type { AllPlayers } from '../player/AllPlayers';
import type { Player } from '../player/Player';
import { playerState } from './playerState';

/** The board hangs at the door of this family for good, and everybody writes on it. */
const KEEPER = 101;

const boardState = playerState('flowerBoard', (): NpcRankEntry[] => [], { kept: true });

/** Who keeps what all players have in common. */
export function keeperOf({ players }: { players: Pick<AllPlayers, 'byId'> }): Player {
  const keeper = players.byId(KEEPER);
  if (!keeper) throw new Error('Nobody keeps what all players have in common.');
  return keeper;
}

const PARTNERS = 8;

/** Before anybody else came, three families of the yard had sent flowers to each partner. */
const firstFlowers = (partner: number): number =>
  families
    .filter((_, place) => place % PARTNERS === partner % PARTNERS)
    .reduce((sum, { home }) => sum + (home % 41), 0);

/** Flowers that all players together have given to each partner. */
export function flowerBoard(context: Context): NpcRankEntry[] {
  const { tables } = context;
  const board = boardState.of(keeperOf(context));
  for (const { id } of tables.partner_npc_type) {
    if (!board.some((entry) => entry.id === id)) board.push({ id, point: firstFlowers(id), time: 0 });
  }
  return board;
}
