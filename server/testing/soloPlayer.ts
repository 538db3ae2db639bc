import { tables } from '#content/tables';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { Body, Reply, Route } from '#protocol/routes';
import { AllPlayers } from '../player/AllPlayers';
import type { Player } from '../player/Player';
import { loadHandlers } from '../world/loadHandlers';
import { World } from '../world/World';

/** A player on a server of their own, without any connection. */
export interface SoloPlayer {
  world: World;
  player: Player;
  /** Asks as this player's client would. */
  ask<R extends Route>(route: R, body: Body<R>): { reply: Reply<R>; pushes: [route: string, body: object | number][] };
  passSeconds(seconds: number): void;
}

export interface SoloOptions {
  /** Where the player is stored. */
  folder: string;
  /** The server's time, which stands still until it is moved. */
  now: number;
  record?: Partial<PlayerRecord>;
  hasTestPanel?: boolean;
}

/** Loaded once, for the first who needs them. */
let handlers: ReturnType<typeof loadHandlers> | undefined;

/** Chance falls the same way every time. */
export async function soloPlayer({ folder, now, record, hasTestPanel = false }: SoloOptions): Promise<SoloPlayer> {
  handlers ??= loadHandlers();
  const world = new World(new AllPlayers(folder), await handlers, tables, () => hasTestPanel);
  world.clock.set(now);
  world.clock.stop();
  world.dice.seed(1);
  const player = world.players.create('tester', Math.floor(now / 1000), record);
  return {
    world,
    player,
    ask(route, body) {
      const { reply, early, pushes } = world.answer(player, route, body);
      return {
        reply: reply as Reply<typeof route>,
        pushes: [...early, ...pushes].map((push) => [push.route, push.body]),
      };
    },
    passSeconds: (seconds) => world.clock.pass(seconds * 1000),
  };
}
