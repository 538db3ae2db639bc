/** Numbers that the client, the server and the modules' rules agree on. */

/** The child's `exp` counts days of life. */
export const DAYS_PER_YEAR = 365;
/** The last life stage; there is no stage-up from it. */
export const MAX_STAGE = 8;
/** The outfit granted once for following the game's account on a host. */
export const FOLLOW_REWARD_CLOTHES_ID = 10006;
export const SECONDS_PER_DAY = 86400;
/** Pieces of a weekend puzzle needed before its reward can be claimed. */
export const WEEKEND_PUZZLE_CHIPS = 9;
/** The smallest cash balance, in fen, that can be withdrawn. */
export const MIN_WITHDRAW_FEN = 30;
/** What every child has room for; talents raise it. */
export const ENERGY_MAX = 100;
export const MOOD_MAX = 100;
