import type { PlayerRecord } from '#protocol/PlayerRecord';
import { newRecord } from './newRecord';

const shape: PlayerRecord = newRecord(0, '', 0);

/** The first key without a value of its kind. A number that makes no sense is `null` once it was stored. */
export function unsoundKey(record: PlayerRecord): keyof PlayerRecord | undefined {
  return (Object.keys(shape) as (keyof PlayerRecord)[]).find((key) => !isSound(key, record[key]));
}

/**
 * A stored record with every key of today's. What it lacks comes from the one before it, else from a new player: the
 * save may be older than the feature.
 */
export function wholeRecord(
  record: PlayerRecord,
  previous: Partial<PlayerRecord> | undefined,
  seconds: number,
): PlayerRecord {
  const soundOf = (part: Partial<PlayerRecord> = {}) =>
    Object.fromEntries(Object.entries(part).filter(([key, value]) => !(key in shape) || isSound(key, value)));
  return { ...newRecord(record.id, record.account, seconds), ...soundOf(previous), ...soundOf(record) };
}

function isSound(key: string, value: unknown): boolean {
  const isKind = value !== null && typeof value === typeof shape[key as keyof PlayerRecord];
  return isKind && (typeof value !== 'number' || Number.isFinite(value));
}
