import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { onTestFinished } from 'vitest';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import { guided } from '#test/support/guided';
import { dayOf } from '../world/ServerClock';
import { type SoloPlayer, soloPlayer } from './soloPlayer';

export type TestPlayer = SoloPlayer;

/** A folder for the players of the running test, which goes with it. */
export function testFolder(): string {
  const folder = mkdtempSync(join(tmpdir(), 'players-'));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }));
  return folder;
}

/**
 * A player on a server of their own, for the tests of handlers. The beginners' guide is behind them. It is noon and the
 * clock stands still until the test moves it; chance falls the same way every time. The server allows the test panel
 * unless told otherwise.
 */
export async function testPlayer(record: Partial<PlayerRecord> = {}, hasTestPanel = true): Promise<TestPlayer> {
  const now = new Date(2026, 5, 1, 12).getTime();
  const settled = guided({ record });
  const solo = await soloPlayer({ folder: testFolder(), now, record: settled.record, hasTestPanel });
  // The day has begun: what the record says of it holds.
  Object.assign(solo.player.sections, { day: dayOf(now), ...settled.sections });
  solo.player.commit();
  onTestFinished(() => solo.world.players.allSaved());
  return solo;
}
