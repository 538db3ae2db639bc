import { join } from 'node:path';
import { DatabaseSync } from '@photostructure/sqlite';

/** Spoils what is stored of every player, as a fault of the disk would. No server may work on the folder. */
export function damageSaves(folder: string, change: (text: string) => string, { keepsPrevious = false } = {}): void {
  const store = new DatabaseSync(join(folder, 'players.db'));
  const newest = store.prepare('SELECT player, max(number) AS number FROM saves GROUP BY player').all();
  const put = store.prepare('UPDATE saves SET text = ? WHERE player = ? AND number = ?');
  for (const { player, number, text } of store.prepare('SELECT * FROM saves').all()) {
    const isNewest = newest.some((save) => save.player === player && save.number === number);
    if (isNewest || !keepsPrevious) put.run(change(text), player, number);
  }
  store.close();
}
