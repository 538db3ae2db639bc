import { existsSync, mkdirSync, readdirSync, renameSync, rmSync } from 'node:fs';
import { join } from 'node:path';
// The same as `node:sqlite`, which can take its place once Node 20 needn't be served any more.
import { DatabaseSync, type DatabaseSyncInstance } from '@photostructure/sqlite';
import { readableSaves, type Save, savesInFiles } from './findSaves';

export const STORE = 'players.db';
/** As the store was at the last start, for the day on which it can't be read. */
const COPY = 'players.copy.db';

/** SQLite's codes for a store with a fault in it, for one that fails the check below, and for what is no store at all. */
const FAULTS = [11, 19, 26];

/**
 * Fails when anything in the store has a fault. To read the result with a statement would be simpler, but the file stays
 * open until that is collected as garbage, and a damaged store has to make room for the next at once.
 */
const check = `
  CREATE TEMP TABLE health (result TEXT CHECK (result = 'ok'));
  INSERT INTO health SELECT quick_check FROM pragma_quick_check;
  DROP TABLE health`;

export function connect(folder: string): DatabaseSyncInstance {
  const store = new DatabaseSync(join(folder, STORE));
  try {
    // A commit goes to a log, which SQLite itself syncs only now and then. `Saves` does it after each commit, and
    // needn't keep the server waiting for the disk.
    store.exec('PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA checkpoint_fullfsync = ON');
    return store;
  } catch (error) {
    store.close();
    throw error;
  }
}

export function disconnect(store: DatabaseSyncInstance): void {
  try {
    // Leaves everything in the one file.
    store.exec('PRAGMA journal_mode = DELETE');
  } catch {
    // What stands in the log is found there by the next start.
  }
  store.close();
}

/**
 * Opens the players' store for a server that starts. A damaged one is set aside. A new one begins with all that can be
 * read of players elsewhere.
 */
export function openStore(folder: string): DatabaseSyncInstance {
  mkdirSync(folder, { recursive: true });
  let store = openSound(folder);
  if (!store) {
    const damaged = setAside(folder);
    console.error(`The players' store is damaged. What can be read of it is used; it is kept as ${damaged}.`);
    store = connect(folder);
  }
  if (!store.prepare('SELECT name FROM sqlite_schema').get()) fill(store, savesElsewhere(folder));
  return store;
}

/** Gives nothing when the store is damaged. */
function openSound(folder: string): DatabaseSyncInstance | undefined {
  let store: DatabaseSyncInstance | undefined;
  try {
    store = connect(folder);
    store.exec(check);
    return store;
  } catch (error) {
    store?.close();
    if (FAULTS.includes(kindOf(error))) return undefined;
    throw error;
  }
}

/** What SQLite adds to its code in the higher bits are details. */
export const kindOf = (error: unknown): number => ((error as { errcode?: number }).errcode ?? 0) & 0xff;

/** All or nothing: a start that is cut short begins anew. */
function fill(store: DatabaseSyncInstance, saves: Save[]): void {
  store.exec(`BEGIN IMMEDIATE;
    CREATE TABLE saves (player INTEGER, number INTEGER, text TEXT, PRIMARY KEY (player, number)) WITHOUT ROWID`);
  const add = store.prepare('INSERT OR REPLACE INTO saves (player, number, text) VALUES (?, ?, ?)');
  for (const { player, number, text } of saves) add.run(player, number, text);
  store.exec('COMMIT');
}

/**
 * From the files of older versions, from the store that was damaged last and from the copy. When the server ends before
 * it has put all this into a new store, the next start finds it again.
 */
function savesElsewhere(folder: string): Save[] {
  const damaged = join(folder, damagedStore(lastDamaged(folder)));
  return [savesInFiles(folder), readableSaves(damaged), savesInCopy(folder)].flat();
}

const damagedStore = (number: number): string => `players.damaged-${number}.db`;

function lastDamaged(folder: string): number {
  const numbers = readdirSync(folder).map((name) => Number(/^players\.damaged-(\d+)\.db$/.exec(name)?.[1] ?? 0));
  return Math.max(...numbers);
}

function setAside(folder: string): string {
  const path = join(folder, STORE);
  const damaged = join(folder, damagedStore(lastDamaged(folder) + 1));
  rmSync(`${path}-shm`, { force: true });
  for (const part of ['-wal', '']) if (existsSync(path + part)) renameSync(path + part, damaged + part);
  return damaged;
}

export const savesInCopy = (folder: string): Save[] => readableSaves(join(folder, COPY));

export function copyStore(store: DatabaseSyncInstance, folder: string): void {
  if (!store.prepare('SELECT 1 FROM saves').get()) return;
  const path = join(folder, COPY);
  const fresh = `${path}.new`;
  try {
    rmSync(fresh, { force: true });
    store.prepare('VACUUM INTO ?').run(fresh);
    renameSync(fresh, path);
  } catch (error) {
    rmSync(fresh, { force: true });
    console.error(`The players' store could not be copied: ${(error as Error).message}`);
  }
}
