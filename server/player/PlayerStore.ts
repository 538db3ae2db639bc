import { mkdirSync, readdirSync, readFileSync, renameSync } from 'node:fs';
import { join } from 'node:path';
import { DocumentFile } from './DocumentFile';
import type { PlayerDocument } from './Player';

/** Keeps each player as one JSON file, named after the player's number: an account never becomes a part of a path. */
export class PlayerStore {
  private readonly files = new Map<number, DocumentFile>();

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

  /** The player's file, or the one before it when that is damaged or a crash came between two renames. */
  private load(id: number): PlayerDocument | undefined {
    const { path, previousPath } = this.file(id);
    return this.read(path, id) ?? this.read(previousPath, id);
  }

  private read(path: string, id: number): PlayerDocument | undefined {
    let text: string;
    try {
      text = readFileSync(path, 'utf8');
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code === 'ENOENT') return undefined;
      throw error;
    }
    const document = parseDocument(text, id);
    if (document) return document;
    const aside = join(this.folder, `${id}.damaged-${Date.now()}`);
    renameSync(path, aside);
    console.error(
      `Player ${id}'s file was damaged. It is kept as ${aside}; the last good copy is used if there is one.`,
    );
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

function parseDocument(text: string, id: number): PlayerDocument | undefined {
  try {
    const document = JSON.parse(text) as Partial<PlayerDocument> | null;
    const isWhole =
      document?.record?.id === id &&
      typeof document.record.account === 'string' &&
      typeof document.sections === 'object';
    return isWhole ? (document as PlayerDocument) : undefined;
  } catch {
    return undefined;
  }
}
