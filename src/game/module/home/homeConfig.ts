import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { daySeconds } from './homeRules';

/** Flowers for another name of the child. */
export const renamePrice = () => configValue(131);

/** Seconds that a day of the child's life takes at that age. */
export const secondsOfDay = (age: number) =>
  daySeconds(ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.AGE_TYPE) ?? [], age);

/** So many shares a day bring a reward. */
export const rewardedShares = () => configValue(33, 'data1', 5);
