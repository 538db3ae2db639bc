import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { TextId } from '#app/language/TextId';

/** A text of the dictionary in the player's language; empty when there is none of that number. */
export function textOf(id: TextId): string {
  const text = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.DICTIONARY, id)?.value;
  if (!text) console.warn(`dictionary id = ${id} can't find`);
  return text || '';
}
