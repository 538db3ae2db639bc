import { configValue } from '#app/config/configValue';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import type { StorageKey } from '#app/storage/StorageKey';
import { chance } from '#engine';

/**
 * Whether a screen offers flowers beside an advertisement. The chance is `data1` of a `config` row, in percent. What was
 * drawn is kept under its key until the player has taken an offer.
 */
export function drawOffer(key: (typeof StorageKey)[keyof typeof StorageKey], config: number): 'flower' | 'ad' {
  const storage = LocalStorageManager.getInstance();
  const drawn = storage.getData(key);
  if (drawn === 'flower' || drawn === 'ad') return drawn;
  const offer = 100 * chance() <= configValue(config) ? 'flower' : 'ad';
  storage.setData(key, offer);
  return offer;
}
