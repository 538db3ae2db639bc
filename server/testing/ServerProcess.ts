import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { createInterface } from 'node:readline';
import { fileURLToPath } from 'node:url';

const main = fileURLToPath(new URL('../main.ts', import.meta.url));

/** The server as players start it: a process of its own, which can be killed, stopped and started again. */
export class ServerProcess {
  port = 0;
  /** What it has complained of. */
  complaints = '';
  private process?: ChildProcess;

  constructor(readonly dataDir: string) {}

  /** A second start takes the port of the first. */
  async start(): Promise<void> {
    const options = ['--port', String(this.port), '--players', this.dataDir];
    const server = spawn(process.execPath, ['--import', 'tsx', main, ...options], {
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    this.process = server;
    server.stderr!.on('data', (text) => (this.complaints += text));
    for await (const line of createInterface({ input: server.stdout! })) {
      this.port = Number(/:(\d+)\//.exec(line)?.[1] ?? 0);
      if (this.port) return;
    }
    throw new Error(`The server has ended at its start. ${this.complaints}`);
  }

  /** Without a chance to tidy up. */
  async kill(): Promise<void> {
    await this.end('SIGKILL');
  }

  /** Gives the exit code. */
  async end(signal: NodeJS.Signals = 'SIGTERM'): Promise<number | null | undefined> {
    if (!this.process || this.process.exitCode !== null || this.process.signalCode) return this.process?.exitCode;
    const gone = once(this.process, 'close');
    this.process.kill(signal);
    const [code] = await gone;
    return code;
  }

  /** The process hangs: its connections stay open, and new ones are accepted but never served. */
  hang(): void {
    this.process?.kill('SIGSTOP');
  }

  goOn(): void {
    this.process?.kill('SIGCONT');
  }
}
