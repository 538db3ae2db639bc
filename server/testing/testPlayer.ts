import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { onTestFinished } from 'vitest';
import { tables } from '#content/tables';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { Body, Reply, Route } from '#protocol/routes';
import { AllPlayers } from '../player/AllPlayers';
import type { Player } from '../player/Player';
import { loadHandlers } from '../world/loadHandlers';
import { World } from '../world/World';

export interface TestPlayer {
  world: World;
  player: Player;
  /** Asks as this player's client would, without a connection. */
  ask<R extends Route>(route: R, body: Body<R>): { reply: Reply<R>; pushes: [route: string, body: object][] };
  passSeconds(seconds: number): void;
}

const handlers = loadHandlers();

/** A folder for the players of the running test, which goes with it. */
export function testFolder(): string {
  const folder = mkdtempSync(join(tmpdir(), 'players-'));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }));
  return folder;
}

/**
 * A player on a server of their own, for the tests of handlers. It is noon and the clock stands still until the test
 * moves it; chance falls the same way every time. The server allows the test panel unless told otherwise.
 */
export async function testPlayer(record: Partial<PlayerRecord> = {}, hasTestPanel = true): Promise<TestPlayer> {
  const world = new World(new AllPlayers(testFolder()), await handlers, tables, hasTestPanel);
  onTestFinished(() => world.players.allSaved());
  world.clock.set(new Date(2026, 5, 1, 12).getTime());
  world.clock.stop();
  world.dice.seed(1);
  const player = world.players.create('tester', Math.floor(world.clock.now() / 1000), record);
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
