import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { format } from 'node:util';
import { type RunningServer, startServer } from '#server/startServer';
import { openTestDoor, type RemoteTestActions } from '#server/testDoor/openTestDoor';
import type { Game } from './Game';

/** A server for one test, with players of its own. It can go away and come back at the same address. */
export class GameServer {
  url = '';
  door!: RemoteTestActions;
  /** Who plays here. The last one to leave takes the server along. */
  readonly games = new Set<Game>();
  private running?: RunningServer;
  private ports: { port: number; testersPort?: number } = { port: 0 };
  /** Its time when it was stopped: it goes on from there. */
  private stoppedAt = 0;
  private readonly dataDir = mkdtempSync(join(tmpdir(), 'son-'));

  constructor(private readonly testPanel: boolean) {}

  async start(): Promise<void> {
    const { ports, dataDir, testPanel } = this;
    const report = (...problem: unknown[]) => {
      for (const { errors } of this.games) errors.push(`On the server: ${format(...problem)}`);
    };
    this.running = await startServer({ ...ports, dataDir, webRoot: 'build/web', testDoor: true, testPanel, report });
    const { port, testersPort } = this.running;
    this.ports = { port, testersPort };
    this.url = this.running.url;
    this.door = openTestDoor(this.running.testUrl!);
    if (this.stoppedAt) await this.door.setTime(this.stoppedAt);
  }

  async stop(): Promise<void> {
    if (this.running) this.stoppedAt = await this.door.now();
    await this.running?.close();
    this.running = undefined;
  }

  async remove(): Promise<void> {
    await this.stop();
    rmSync(this.dataDir, { recursive: true, force: true });
  }
}
