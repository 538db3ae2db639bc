import { CardKind } from '#protocol/enums/CardKind';
import type { Collection } from '#protocol/routes';
import type { CardInfo } from '#protocol/routes/cardHandler';
import type { Opponent } from '#protocol/routes/matchHandler';

type Seen = Pick<Opponent, 'id' | 'name' | 'face'> & Partial<Opponent>;

/** A child to be compared with, as it was when its family was last seen. Of a challenger only three things are known. */
export class PkPlayerInfo {
  readonly id: number;
  readonly name: string;
  readonly face: string;
  readonly account?: string;
  readonly son_name?: string;
  /** Growth day. */
  exp?: number;
  readonly flower?: number;
  /** Who speaks for it. */
  sex?: number;
  cards: CardInfo[] = [];

  constructor({ id, name, face, account, son_name, exp, flower, sex }: Seen) {
    Object.assign(this, { account, son_name, exp, flower, sex });
    this.id = id;
    this.name = name;
    this.face = face;
  }

  /** Only what the child can do: tricks are played by those who are there. */
  addCards(cards: Collection<CardInfo>): void {
    this.cards = Object.values(cards).filter(({ type }) => type === CardKind.Normal);
  }
}
