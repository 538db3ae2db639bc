/** What the guides lead a new player to, as numbers of the tables. The last two are presents. */

export const COT = 10001;
export const TOY_PHONE = 20003;
export const FIRST_OUTING = 1;
export const BEAR_SUIT = 10002;
