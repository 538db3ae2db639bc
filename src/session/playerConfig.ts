import { configValue } from '#app/config/configValue';

/** Flowers for another name of the child. */
export const renamePrice = () => configValue(131);

/** So many shares a day bring a reward. */
export const rewardedShares = () => configValue(33, 'data1', 5);
