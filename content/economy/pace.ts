/**
 * How long a player may be kept waiting, in minutes online. The simulated players complain when it takes longer; then a
 * curve beside this file is wrong, not the limit.
 */
export const longestWait = {
  /** With nothing to study and nothing to buy. */
  idle: 10,
  /** With nothing left that is worth saving for. */
  goal: 15,
  /** For the next thing he can afford, while he studies and rests. Nobody's longest visit shall end without any. */
  purchase: 45,
  /** For the next stage, after its last day. */
  nextStage: 5,
} as const;

export type Wait = keyof typeof longestWait;

/** Part of a stage before which its room can't be complete: otherwise everything is bought at once. */
export const EARLIEST_FULL_ROOM = 0.2;

/** Whoever needs so many times the planned hours for a stage is stuck. */
export const LONGEST_STAGE = 2;

/** Flowers with which a stage may end, some days of them. More would mean that they have nothing to go to. */
export const MOST_FLOWERS_LEFT = 1500;
