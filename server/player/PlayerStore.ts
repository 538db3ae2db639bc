import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync } from 'node:fs';
import { join } from 'node:path';
import { DocumentFile } from './DocumentFile';
import type { PlayerDocument } from './Player';
import { unsoundKey, wholeRecord } from './wholeRecord';

/** Keeps each player as one JSON file, named after the player's number: an account never becomes a part of a path. */
export class PlayerStore {
  private readonly files = new Map<number, DocumentFile>();
  /** Players of whom nothing can be read any more, with their account if at least that is left. */
  private readonly lost = new Map<number, string | undefined>();

  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true });
  }

  /** All numbers that files are named after, those of damaged files too: no new player may get one of them. */
  usedIds(): number[] {
    const numbered = readdirSync(this.folder).filter((name) => /^\d+\./.test(name));
    return [...new Set(numbered.map((name) => Number.parseInt(name, 10)))];
  }

  loadAll(): PlayerDocument[] {
    return this.usedIds().flatMap((id) => this.load(id) ?? []);
  }

  write(id: number, text: string): Promise<void> {
    return this.file(id).write(text);
  }

  /** Resolves when all that was given for this player is on disk. */
  written(id: number): Promise<void> {
    return this.file(id).written();
  }

  async allWritten(): Promise<void> {
    await Promise.all([...this.files.values()].map((file) => file.written()));
  }

  /**
   * Was this account's player lost? True only once: whoever was told begins anew. A save that doesn't even say whose it
   * was is taken for that of the first account that nobody knows.
   */
  tellLost(account: string): boolean {
    for (const [id, owner = account] of this.lost) {
      if (owner !== account) continue;
      this.lost.delete(id);
      const { path, previousPath } = this.file(id);
      for (const damaged of [path, previousPath]) if (existsSync(damaged)) setAside(damaged);
      return true;
    }
    return false;
  }

  /** The player's file, or the one before it when that is damaged or a crash came between two renames. */
  private load(id: number): PlayerDocument | undefined {
    const { path, previousPath } = this.file(id);
    const latest = readIfThere(path);
    const document = parseDocument(latest, id);
    if (document?.sections && !unsoundKey(document.record)) return document as PlayerDocument;

    const previous = readIfThere(previousPath);
    const older = parseDocument(previous, id);
    const best = document ?? older;
    if (best) {
      if (best === older && latest !== undefined) {
        console.error(`Player ${id}'s file was damaged. The one before it is used; it is kept as ${setAside(path)}.`);
      }
      const record = wholeRecord(best.record, older?.record, Math.floor(Date.now() / 1000));
      return { record, sections: best.sections ?? older?.sections ?? {} };
    }
    if (latest !== undefined || previous !== undefined) {
      console.error(`Player ${id}'s file and the one before it are damaged: ${path}, ${previousPath}`);
      this.lost.set(id, accountIn(latest) ?? accountIn(previous));
    }
    return undefined;
  }

  private file(id: number): DocumentFile {
    let file = this.files.get(id);
    if (!file) {
      const path = (state: string) => join(this.folder, `${id}.${state}`);
      file = new DocumentFile(path('json'), path('previous.json'), path('new'));
      this.files.set(id, file);
    }
    return file;
  }
}

function readIfThere(path: string): string | undefined {
  return existsSync(path) ? readFileSync(path, 'utf8') : undefined;
}

/** Keeps what can't be read for whoever wants to mend it. */
function setAside(path: string): string {
  const aside = path.replace(/json$/, `damaged-${Date.now()}`);
  renameSync(path, aside);
  return aside;
}

function parseDocument(
  text: string | undefined,
  id: number,
): (Pick<PlayerDocument, 'record'> & Partial<PlayerDocument>) | undefined {
  const { record, sections } = (parse(text) ?? {}) as Partial<PlayerDocument>;
  if (record?.id !== id || typeof record.account !== 'string') return undefined;
  return typeof sections === 'object' && sections ? { record, sections } : { record };
}

/** The account stands at the beginning, where a file that was cut off is still whole. */
function accountIn(text = ''): string | undefined {
  return parse(/^{"record":{"account":("(?:[^"\\]|\\.)*")/.exec(text)?.[1]) as string | undefined;
}

function parse(text = ''): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
