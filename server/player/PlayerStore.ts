import { readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Save } from './findSaves';
import type { PlayerDocument } from './Player';
import { Saves } from './Saves';
import { unsoundKey, wholeRecord } from './wholeRecord';

/** Keeps each player as a JSON text, and finds out what can be had when one is damaged. */
export class PlayerStore {
  private readonly saves: Saves;
  /** Players of whom nothing can be read any more, with their account if at least that is left. */
  private readonly lost = new Map<number, string | undefined>();
  /** Somebody was found only in the copy, and has to stay there until he is in the store again. */
  private needsOldCopy = false;

  constructor(private readonly folder: string) {
    this.saves = new Saves(folder);
  }

  /** All numbers that were ever given, those of damaged players too: no new player may get one of them. */
  usedIds(): number[] {
    const files = readdirSync(this.folder).filter((name) => /^\d+\./.test(name));
    return [...this.saves.players(), ...files.map((name) => Number.parseInt(name, 10))];
  }

  loadAll(): PlayerDocument[] {
    const documents = this.saves.players().flatMap((id) => this.load(id) ?? []);
    this.saves.forgetCopied();
    if (!this.needsOldCopy) this.saves.copy();
    return documents;
  }

  /** Resolves when all these texts are on disk. After a crash all of them are, or none. */
  write(texts: Iterable<readonly [id: number, text: string]>): Promise<void> {
    return this.saves.add(texts);
  }

  close(): Promise<void> {
    return this.saves.close();
  }

  /**
   * Was this account's player lost? True only once: whoever was told begins anew. A save that doesn't even say whose it
   * was is taken for that of the first account that nobody knows.
   */
  tellLost(account: string): boolean {
    for (const [id, owner = account] of this.lost) {
      if (owner !== account) continue;
      this.lost.delete(id);
      for (const damaged of this.saves.of(id)) this.setAside(damaged);
      return true;
    }
    return false;
  }

  /** The player as he was saved last, or as he was before when that is damaged. */
  private load(id: number): PlayerDocument | undefined {
    const [latest, previous] = this.saves.of(id);
    const document = parseDocument(latest?.text, id);
    if (document?.sections && !unsoundKey(document.record)) return document as PlayerDocument;

    const older = parseDocument(previous?.text, id);
    const best = document ?? older;
    if (best) {
      if (best === older && latest) {
        console.error(
          `Player ${id}'s save is damaged. The one before it is used; it is kept as ${this.setAside(latest)}.`,
        );
      }
      const record = wholeRecord(best.record, older?.record, Math.floor(Date.now() / 1000));
      return { record, sections: best.sections ?? older?.sections ?? {} };
    }
    console.error(`Player ${id}'s save and the one before it are damaged.`);
    const copied = this.loadCopy(id);
    if (!copied) this.lost.set(id, accountIn(latest?.text) ?? accountIn(previous?.text));
    return copied;
  }

  /** The player as he was when the server started last. */
  private loadCopy(id: number): PlayerDocument | undefined {
    const [copied] = this.saves.copied(id).flatMap(({ text }) => parseDocument(text, id) ?? []);
    if (!copied) return undefined;
    console.error(`Player ${id} goes on as at the last start.`);
    this.needsOldCopy = true;
    // Without a number in the store nobody would look for him in the copy.
    for (const damaged of this.saves.of(id)) this.setAside(damaged, true);
    const record = wholeRecord(copied.record, undefined, Math.floor(Date.now() / 1000));
    const document = { record, sections: copied.sections ?? {} };
    // When this fails, the next start finds him in the copy again.
    this.write([[id, JSON.stringify(document)]]).catch(() => {});
    return document;
  }

  /** Keeps what can't be read for whoever wants to mend it, and says where. */
  private setAside(save: Save, staysInStore = false): string {
    const file = join(this.folder, `${save.player}.damaged-${save.number}`);
    try {
      writeFileSync(file, save.text);
      if (!staysInStore) this.saves.remove(save);
      return file;
    } catch (error) {
      // Nobody else has to wait for room on the disk.
      return `number ${save.number} in the store: ${(error as Error).message}`;
    }
  }
}

function parseDocument(
  text: string | undefined,
  id: number,
): (Pick<PlayerDocument, 'record'> & Partial<PlayerDocument>) | undefined {
  const { record, sections } = (parse(text) ?? {}) as Partial<PlayerDocument>;
  if (record?.id !== id || typeof record.account !== 'string') return undefined;
  return typeof sections === 'object' && sections ? { record, sections } : { record };
}

/** The account stands at the beginning, where a text that was cut off is still whole. */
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
