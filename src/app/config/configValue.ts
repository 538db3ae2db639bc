import { ConfigManager } from './ConfigManager';
import { ConfigTable } from './ConfigTable';

/** A tuning number of the `config` table. The fallback stands in where the row is missing or holds 0. */
export function configValue(id: number, column: 'data1' | 'data2' = 'data1', fallback = 0): number {
  return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CONFIG, id)?.[column] || fallback;
}
