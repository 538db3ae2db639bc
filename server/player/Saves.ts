import { fstatSync, statSync } from 'node:fs';
import { type FileHandle, open } from 'node:fs/promises';
import { join } from 'node:path';
import type { DatabaseSyncInstance, StatementSyncInstance } from '@photostructure/sqlite';
import type { Save } from './findSaves';
import { connect, copyStore, disconnect, openStore, STORE, savesInCopy } from './openStore';

const LOG = `${STORE}-wal`;

const ADD = 'INSERT INTO saves SELECT ?1, ifnull(max(number), 0) + 1, ?2 FROM saves WHERE player = ?1';
/** Keeps the last two. */
const FORGET = 'DELETE FROM saves WHERE player = ?1 AND number < (SELECT max(number) FROM saves WHERE player = ?1) - 1';

/**
 * The last two texts of each player, in one store. What is added together is there together after a crash, or not at
 * all.
 */
export class Saves {
  private store?: DatabaseSyncInstance;
  /** What each commit uses, ready for the store that is open. */
  private statements?: { add: StatementSyncInstance; forget: StatementSyncInstance };
  /** Stays open: to open it for each commit takes time, and fails when connections use up the files that may be open. */
  private log?: FileHandle;
  /** The number that the system gives to the store's file (its inode): a copy in its place has another one. */
  private file?: number;
  private fresh = new Map<number, string>();
  /** Read only when something is missing. */
  private copies?: Save[];
  private current: Promise<void> = Promise.resolve();
  private next?: Promise<void>;

  constructor(private readonly folder: string) {
    try {
      this.store = openStore(folder);
    } catch (error) {
      throw new Error(`The players in ${folder} can't be opened: ${(error as Error).message}`, { cause: error });
    }
  }

  players(): number[] {
    const rows = this.opened().prepare('SELECT DISTINCT player FROM saves').all();
    return rows.map(({ player }: Save) => player);
  }

  /** The newest first. */
  of(player: number): Save[] {
    return this.opened().prepare('SELECT * FROM saves WHERE player = ? ORDER BY number DESC').all(player);
  }

  /** The same as they were when the copy was made. */
  copied(player: number): Save[] {
    this.copies ??= savesInCopy(this.folder).sort((one, other) => other.number - one.number);
    return this.copies.filter((save) => save.player === player);
  }

  /** Once everybody is loaded nobody needs the copied texts any more. */
  forgetCopied(): void {
    this.copies = undefined;
  }

  /** Makes a new copy in place of the old one, for the day on which something can't be read. */
  copy(): void {
    copyStore(this.opened(), this.folder);
  }

  remove({ player, number }: Save): void {
    this.opened().prepare('DELETE FROM saves WHERE player = ? AND number = ?').run(player, number);
  }

  /**
   * Resolves when these texts, or later ones, are safe on disk. Those that arrive while the disk is busy share the next
   * commit.
   */
  add(texts: Iterable<readonly [player: number, text: string]>): Promise<void> {
    for (const [player, text] of texts) this.fresh.set(player, text);
    return this.written();
  }

  /** Resolves when all that was added so far is safe on disk. After a failure this is another try. */
  written(): Promise<void> {
    if (this.fresh.size === 0) return this.current;
    const commit = () => {
      this.next = undefined;
      this.current = this.commit();
      return this.current;
    };
    this.next ??= this.current.then(commit, commit);
    return this.next;
  }

  /** Writes what is left and, even if that fails, lets go of the files. Whatever is added later opens them again. */
  async close(): Promise<void> {
    try {
      await this.written();
    } finally {
      const { log } = this;
      // Disconnecting deletes the log by its name. In a folder that was replaced, that is another store's log.
      if (this.store && this.isInPlace()) disconnect(this.store);
      else this.store?.close();
      this.store = undefined;
      this.statements = undefined;
      this.log = undefined;
      this.file = undefined;
      await log?.close();
    }
  }

  private async commit(): Promise<void> {
    const texts = this.fresh;
    this.fresh = new Map();
    try {
      this.write(texts);
      this.log ??= await open(join(this.folder, LOG), 'r+');
      // Files that are moved or deleted can still be written to, but the next start doesn't find them.
      if (!this.isInPlace()) throw new Error('somebody has moved or deleted them');
      await this.log.datasync();
    } catch (error) {
      this.fresh = new Map([...texts, ...this.fresh]);
      const { message } = error as Error;
      console.error(`The players in ${this.folder} can't be saved: ${message}. Nobody is answered until they can.`);
      throw error;
    }
  }

  private write(texts: Map<number, string>): void {
    const store = this.opened();
    this.statements ??= { add: store.prepare(ADD), forget: store.prepare(FORGET) };
    const { add, forget } = this.statements;
    store.exec('BEGIN IMMEDIATE');
    try {
      for (const [player, text] of texts) {
        add.run(player, text);
        forget.run(player);
      }
      store.exec('COMMIT');
    } catch (error) {
      // A full disk has ended it already.
      if (store.isTransaction) store.exec('ROLLBACK');
      throw error;
    }
  }

  private opened(): DatabaseSyncInstance {
    this.store ??= connect(this.folder);
    this.file ??= this.fileNamed(STORE);
    return this.store;
  }

  /** Are the files in use still those that have their names in the folder? */
  private isInPlace(): boolean {
    const log = this.log && fstatSync(this.log.fd).ino;
    return this.file === this.fileNamed(STORE) && (!log || log === this.fileNamed(LOG));
  }

  private fileNamed(name: string): number | undefined {
    return statSync(join(this.folder, name), { throwIfNoEntry: false })?.ino;
  }
}
