import type { FansVoteInfo } from '#protocol/routes/matchHandler';
import type { Context } from '../handler';
import { keeperOf } from './flowerBoard';
import { playerState } from './playerState';

const votes = playerState('drawings', (): FansVoteInfo[] => [], { kept: true });

/** Drawings that the player has liked. */
export const likedDrawings = playerState('likedDrawings', (): number[] => [], { kept: true });

/** The votes of all players for a drawing of the contest that runs today; nothing for any other. */
export function votesFor(context: Context, id: number): FansVoteInfo | undefined {
  const { tables } = context;
  const row = tables.fan_works.get(id);
  const { data1: first = 0, data2: last = 0 } = tables.config.get(66) ?? {};
  const today = Number(context.today);
  if (!row || row.session !== tables.config.get(65)?.data1 || today < first || today > last) return undefined;
  const all = votes.of(keeperOf(context));
  const known = all.find((one) => one.id === id);
  if (known) return known;
  const entry = { id, name: row.player_name, num: 0, cur_time: 0 };
  all.push(entry);
  return entry;
}
