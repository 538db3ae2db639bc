import { open, rename } from 'node:fs/promises';

/**
 * One document on disk. It is replaced as a whole, so a reader, or a server started after a crash, finds either the old
 * or the new one; the one before stays beside it.
 */
export class DocumentFile {
  private latest = '';
  private current: Promise<void> = Promise.resolve();
  private next?: Promise<void>;
  private hasFailed = false;

  constructor(
    readonly path: string,
    readonly previousPath: string,
    private readonly freshPath: string,
  ) {}

  /**
   * Resolves when this text, or a later one, is on disk. Texts that arrive during a write share the next one: only the
   * last of them is written.
   */
  write(text: string): Promise<void> {
    this.latest = text;
    const writeLatest = () => {
      this.next = undefined;
      this.current = this.replace(this.latest);
      return this.current;
    };
    this.next ??= this.current.then(writeLatest, writeLatest);
    return this.next;
  }

  /** Resolves when every text given so far is on disk. After a failure this is another try. */
  written(): Promise<void> {
    return this.next ?? (this.hasFailed ? this.write(this.latest) : this.current);
  }

  private async replace(text: string): Promise<void> {
    try {
      await this.replaceFile(text);
      this.hasFailed = false;
    } catch (error) {
      this.hasFailed = true;
      console.error(`${this.path} can't be written. The next request tries again.`, error);
      throw error;
    }
  }

  private async replaceFile(text: string): Promise<void> {
    const file = await open(this.freshPath, 'w');
    try {
      await file.writeFile(text);
      await file.datasync();
    } finally {
      await file.close();
    }
    await rename(this.path, this.previousPath).catch((error: NodeJS.ErrnoException) => {
      if (error.code !== 'ENOENT') throw error;
    });
    await rename(this.freshPath, this.path);
  }
}
