import type { AllTables } from '#content/tables';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { Body, PushBody, PushRoute, ReplyFields, Route } from '#protocol/routes';
import type { Player } from './player/Player';

/** What a handler is given beside the request's body. */
export interface Context {
  /** Who asks. */
  player: Player;
  /** The server's clock in milliseconds, and in the whole seconds that the record is kept in. */
  now: number;
  seconds: number;
  /** The player's day as YYYYMMDD: it begins at his own midnight. */
  today: string;
  /** What his calendar and clock show at a moment, such as `now`: `getDay` and `getHours` give his weekday and hour. */
  dateAt(ms: number): Date;
  /** A number from 0 up to but not including 1. Every chance on the server is drawn here, so that tests can fix it. */
  chance(): number;
  /** Sends a message to the asking player, after the reply. */
  push<P extends PushRoute>(route: P, body: PushBody<P>): void;
  /** The same, but before the reply, for what the client must know when it reads the reply. */
  pushFirst<P extends PushRoute>(route: P, body: PushBody<P>): void;
  /** To another player, who misses it when not connected. */
  pushTo<P extends PushRoute>(player: Player, route: P, body: PushBody<P>): void;
  players: Players;
  /** The same request for another player: `give(context.as(friend), rewards)` gives to him and tells him. */
  as(player: Player): Context;
  tables: AllTables;
  /** True for players on the page of testers, where the requests of the game's test panel are allowed. */
  isTesting: boolean;
}

/** The other players, connected or not. */
export interface Players {
  /** What a handler changes in them is stored together with the asking player, or undone with him. */
  byId(id: number): Player | undefined;
  byAccount(account: string): Player | undefined;
  /** For looking only: a search, a ranking. Whoever shall change is asked for by number. */
  all(): Iterable<SeenPlayer>;
}

export interface SeenPlayer {
  readonly id: number;
  readonly record: Readonly<PlayerRecord>;
  readonly sections: Readonly<Record<string, unknown>>;
}

/** Bodies hold numbers, texts and flags. Everything else is refused before it reaches a handler. */
type PlainRoute = {
  [R in Route]: Body<R> extends { [Key in keyof Body<R>]: string | number | boolean | undefined } ? R : never;
}[Route];

/**
 * Answers one route: check, change, answer. It runs to its end without waiting, so no other request comes between.
 * When it throws, everything it has changed is undone and the client gets code 500.
 */
export type Handler<R extends PlainRoute> = (body: Body<R>, context: Context) => ReplyFields<R> | Refusal;

/** A request was understood but not granted. What the handler changed before stays changed. */
export class Refusal {
  constructor(readonly code: number) {}
}

/** For refusals that have no code of their own: the client changes nothing and shows what it shows for any failure. */
export const NOT_GRANTED = 400;

export function refuse(code: number = NOT_GRANTED): Refusal {
  return new Refusal(code);
}

/** Is this, which may be anything, a whole number from `least` to `most`? */
export function isCount(value: unknown, least = 1, most = Number.MAX_SAFE_INTEGER): value is number {
  return Number.isSafeInteger(value) && (value as number) >= least && (value as number) <= most;
}
