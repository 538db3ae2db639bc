/** Seconds of work income that a coin event brings: at once, or after an advertisement. */
export const PLAIN_COINS = 60;
export const ADVERT_COINS = 300;
