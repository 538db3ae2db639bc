import type { PlayerRecord } from '#protocol/PlayerRecord';

/** What is stored of a player: the record sent at login, and what each feature keeps beside it. */
export interface PlayerDocument {
  record: PlayerRecord;
  sections: Record<string, unknown>;
}

export class Player implements PlayerDocument {
  record: PlayerRecord;
  sections: Record<string, unknown>;

  constructor({ record, sections }: PlayerDocument) {
    this.record = record;
    this.sections = sections;
  }

  get id(): number {
    return this.record.id;
  }
}
