import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { DatabaseSync } from '@photostructure/sqlite';

/** One text of a player. The higher its number, the newer it is. */
export interface Save {
  player: number;
  number: number;
  text: string;
}

/** The players whom older versions kept in files of their own. The files stay as they are. */
export function savesInFiles(folder: string): Save[] {
  return readdirSync(folder).flatMap((name) => {
    const [, player, previous] = /^(\d+)(\.previous)?\.json$/.exec(name) ?? [];
    return player ? { player: Number(player), number: previous ? 1 : 2, text: textOf(join(folder, name)) } : [];
  });
}

function textOf(file: string): string {
  try {
    return readFileSync(file, 'utf8');
  } catch (error) {
    console.error(`A player's file can't be read: ${(error as Error).message}`);
    return '';
  }
}

/** All that can be had of a store, damaged or not. */
export function readableSaves(path: string): Save[] {
  if (!existsSync(path)) return [];
  const saves = new Map<string, Save>();
  attempt(() => {
    const store = new DatabaseSync(path, { defensive: false });
    // With this SQLite also reads a file that was cut off.
    store.exec('PRAGMA writable_schema = ON');
    const read = store.prepare('SELECT player, number, text FROM saves WHERE player = ? AND number = ?');
    // From both ends, since nothing may be readable in the middle.
    for (const order of ['ASC', 'DESC']) {
      const keys = store.prepare(`SELECT player, number FROM saves ORDER BY player ${order}, number ${order}`);
      attempt(() => {
        for (const { player, number } of keys.iterate()) {
          attempt(() => {
            const save: Save | undefined = read.get(player, number);
            // A row whose number was damaged belongs to nobody.
            if (save?.text?.includes(`"id":${player},`)) saves.set(`${player} ${number}`, save);
          });
        }
      });
    }
    store.close();
  });
  return [...saves.values()];
}

function attempt(read: () => void): void {
  try {
    read();
  } catch {
    // What comes next may be sound.
  }
}
