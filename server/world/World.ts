import { inspect } from 'node:util';
import type { AllTables } from '#content/tables';
import { ResultCode } from '#protocol/ResultCode';
import { letFamiliesGrow } from '../families/growth';
import { type Context, NOT_GRANTED, Refusal } from '../handler';
import type { AllPlayers } from '../player/AllPlayers';
import type { Player } from '../player/Player';
import { dateOf } from '../state/calendar';
import { beginDay, beginRequest, endRequest } from '../state/moments';
import { Dice } from './Dice';
import type { Handlers } from './loadHandlers';
import { dayOf, ServerClock } from './ServerClock';

export interface Push {
  to: Player;
  route: string;
  body: object | number;
}

/** What a request has led to. Nothing of it may leave before it is `saved`. */
export interface Outcome {
  early: Push[];
  reply: object;
  pushes: Push[];
  saved: Promise<unknown>;
}

/** So many unknown routes are named in the log. Whoever makes up more has no client of ours. */
const MOST_NAMED = 100;

/** The game as the server knows it: players, rules, time and chance, without any connection. */
export class World {
  readonly clock = new ServerClock();
  readonly dice = new Dice();
  /** Hears of requests that have failed by a fault of the server. */
  report: (...problem: unknown[]) => void = console.error;
  private readonly unknownRoutes = new Set<string>();

  constructor(
    readonly players: AllPlayers,
    private readonly handlers: Handlers,
    private readonly tables: AllTables,
    /** Does the player use the test panel, whose wishes are granted then? */
    private readonly isTester: (player: Player) => boolean,
  ) {
    letFamiliesGrow(players, this.clock.now());
  }

  answer(player: Player, route: string, body: object): Outcome {
    const handler = this.handlers.get(route);
    if (!handler && !this.unknownRoutes.has(route) && this.unknownRoutes.size < MOST_NAMED) {
      // Quoted, since a stranger's text may hold signs that rule a terminal.
      console.warn(`No handler answers ${inspect(route)}.`);
      this.unknownRoutes.add(route);
    }
    const isGranted = handler && Object.values(body).every(isPlain);
    return this.run(player, route, (context) => (isGranted ? handler(body, context) : new Refusal(NOT_GRANTED)));
  }

  /** Does something for a player. Either all that it changes is kept, or nothing. */
  run(player: Player, name: string, work: (context: Context) => object): Outcome {
    const touched = new Set([player]);
    const early: Push[] = [];
    const pushes: Push[] = [];
    try {
      const context = this.context(player, touched, early, pushes);
      beginRequest(context);
      const result = work(context);
      endRequest(context);
      const reply = result instanceof Refusal ? { code: result.code } : { code: ResultCode.Success, ...result };
      for (const one of touched) one.check();
      return { early, reply: asItIsNow(reply), pushes, saved: this.players.save(...touched) };
    } catch (error) {
      this.report(`${name} failed and has changed nothing.`, error);
      for (const one of touched) one.undo();
      return { early: [], reply: { code: ResultCode.SeverErr }, pushes: [], saved: this.players.save(...touched) };
    }
  }

  private context(player: Player, touched: Set<Player>, early: Push[], pushes: Push[]): Context {
    const { players, tables } = this;
    const now = this.clock.now();
    const touch = (found?: Player) => {
      if (found) touched.add(found);
      return found;
    };
    return {
      player,
      now,
      seconds: Math.floor(now / 1000),
      today: dayOf(dateOf(player, now)),
      dateAt: (ms) => dateOf(player, ms),
      chance: this.dice.roll,
      push: (route, body) => void pushes.push({ to: player, route, body: asItIsNow(body) }),
      pushFirst: (route, body) => void early.push({ to: player, route, body: asItIsNow(body) }),
      pushTo: (to, route, body) => void pushes.push({ to, route, body: asItIsNow(body) }),
      players: {
        byId: (id) => touch(players.byId(id)),
        byAccount: (account) => touch(players.byAccount(account)),
        all: () => players.all(),
      },
      as: (other) => {
        touched.add(other);
        const context = this.context(other, touched, early, pushes);
        beginDay(context);
        return context;
      },
      tables,
      isTesting: this.isTester(player),
    };
  }
}

/**
 * A body holds numbers, texts and flags. A list or an object in the place of one would get past comparisons and searches
 * that are meant for them.
 */
const isPlain = (value: unknown): boolean =>
  typeof value === 'string' || typeof value === 'boolean' || Number.isFinite(value);

/** While a message waits for the disk, the next request may already change what it speaks of. */
const asItIsNow = <Body extends object | number>(body: Body): Body => structuredClone(body);
