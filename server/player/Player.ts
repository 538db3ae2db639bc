import type { PlayerRecord } from '#protocol/PlayerRecord';
import { unsoundKey } from './wholeRecord';

/** What is stored of a player: the record sent at login, and what each feature keeps beside it. */
export interface PlayerDocument {
  record: PlayerRecord;
  sections: Record<string, unknown>;
}

export class Player implements PlayerDocument {
  record: PlayerRecord;
  sections: Record<string, unknown>;
  /** The player as the last request has left it: what is written to disk, and what a failed request falls back to. */
  private text = '';

  constructor(document: PlayerDocument) {
    this.record = document.record;
    this.sections = document.sections;
  }

  get id(): number {
    return this.record.id;
  }

  /** Keeps what has been changed and gives it as text, or nothing if all is as before. */
  commit(): string | undefined {
    const text = JSON.stringify({ record: this.record, sections: this.sections });
    if (text === this.text) return undefined;
    this.text = text;
    return text;
  }

  /** Forgets every change since the last commit. */
  undo(): void {
    const { record, sections } = JSON.parse(this.text) as PlayerDocument;
    this.record = record;
    this.sections = sections;
  }

  /** A sum with a missing or misread number would spoil the player for good, so it is noticed here. */
  check(): void {
    const key = unsoundKey(this.record);
    if (key) throw new Error(`The record's ${key} became ${this.record[key]}, ${typeof this.record[key]}.`);
  }
}
