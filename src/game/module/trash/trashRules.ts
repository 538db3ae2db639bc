import type { Tables } from '#content/table';
import { drawByWeight } from '#protocol/drawByWeight';

type GarbageKind = Tables['clean_type'];

/** The can holds so many finds. */
export const MOST_FINDS = 3;

/** From so many pieces on the child minds the garbage. */
export const MUCH_GARBAGE = 20;

/** Which garbage falls next. `chance` runs from 0 up to 1; each kind is as likely as its weight among the others. */
export function drawKind(kinds: readonly GarbageKind[], chance: number): GarbageKind | undefined {
  return drawByWeight(kinds, (kind) => kind.chance, chance);
}

/** What a kind may bring when it is swept. */
export interface SweepReward {
  /** ItemType. */
  type: number;
  /** Which one, for kinds that have many. */
  id: number;
  num: number;
}

/** Reads a table's "kind:which one:amount"; nothing from an empty column. */
export function readSweepReward(text: string): SweepReward | undefined {
  const [type, id, num] = text.split(':').map(Number);
  return type && num ? { type, id, num } : undefined;
}

/** How much falls in a time, and from when on the next piece counts. All in seconds. */
export function fallenGarbage(
  since: number,
  now: number,
  interval: number,
  most: number,
): { pieces: number; since: number } {
  const pieces = Math.max(0, Math.floor((now - since) / interval));
  return { pieces: Math.min(pieces, most), since: since + pieces * interval };
}
