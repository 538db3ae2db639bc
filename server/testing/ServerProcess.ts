import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { createInterface } from 'node:readline';
import { fileURLToPath } from 'node:url';

const main = fileURLToPath(new URL('../main.ts', import.meta.url));

/** The server as players start it: a process of its own, which can be killed, stopped and started again. */
export class ServerProcess {
  port = 0;
  private process?: ChildProcess;

  constructor(private readonly dataDir: string) {}

  /** A second start takes the port of the first. */
  async start(): Promise<void> {
    const options = ['--port', String(this.port), '--players', this.dataDir];
    const server = spawn(process.execPath, ['--import', 'tsx', main, ...options], {
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    this.process = server;
    for await (const line of createInterface({ input: server.stdout! })) {
      this.port = Number(/:(\d+)\//.exec(line)?.[1] ?? 0);
      if (this.port) return;
    }
    throw new Error('The server has ended at its start.');
  }

  /** Without a chance to tidy up. */
  async kill(): Promise<void> {
    if (!this.process || this.process.exitCode !== null || this.process.signalCode) return;
    const gone = once(this.process, 'exit');
    this.process.kill('SIGKILL');
    await gone;
  }

  /** The process hangs: its connections stay open, and new ones are accepted but never served. */
  hang(): void {
    this.process?.kill('SIGSTOP');
  }

  goOn(): void {
    this.process?.kill('SIGCONT');
  }
}
