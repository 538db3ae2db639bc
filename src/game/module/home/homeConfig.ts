import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { daySeconds } from './homeRules';

/** Seconds that a day of the child's life takes at that age. */
export const secondsOfDay = (age: number) =>
  daySeconds(ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.AGE_TYPE) ?? [], age);
