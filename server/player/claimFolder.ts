import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { DatabaseSync, type DatabaseSyncInstance } from '@photostructure/sqlite';
import { kindOf } from './openStore';

/** SQLite's code for a file that somebody else has locked. */
const BUSY = 5;

/** Of servers that start in the same moment one has to wait for the others to give way. */
const PATIENCE_MS = 500;

/**
 * Makes sure that players can be kept in this folder, and that no other server works on it: each would overwrite what
 * the other has saved. Gives the function that lets the next one in.
 *
 * The claim is a lock on a file of its own. The system lifts it with the process, however that ends.
 */
export function claimFolder(folder: string): () => void {
  let claim: DatabaseSyncInstance | undefined;
  try {
    mkdirSync(folder, { recursive: true });
    claim = new DatabaseSync(join(folder, 'claim'), { timeout: PATIENCE_MS });
    claim.exec('PRAGMA journal_mode = MEMORY; BEGIN EXCLUSIVE');
    return () => claim!.close();
  } catch (error) {
    claim?.close();
    if (kindOf(error) === BUSY)
      throw new Error(`Another server works on the players in ${folder}. Is the game running already?`);
    throw new Error(`Nothing can be kept in the players' folder ${folder}: ${(error as Error).message}`);
  }
}
