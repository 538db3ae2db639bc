import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism, totalmem } from 'node:os';
import { fileURLToPath } from 'node:url';
import { type Piece, piecesIn } from '#art/kit/piece';
import { definitionsFor } from '#art/kit/svg';
import type { Plan } from './draw';

/** Settings that count only when a process starts. */
const drawingEnvironment: NodeJS.ProcessEnv = {
  // It draws one thing after the other.
  UV_THREADPOOL_SIZE: '1',
  RAYON_NUM_THREADS: '1',
  // Every filter needs large buffers. The C library keeps them for the next one instead of returning them each time.
  MALLOC_ARENA_MAX: '1',
  MALLOC_MMAP_THRESHOLD_: '33554432',
  MALLOC_TRIM_THRESHOLD_: '1073741824',
  MALLOC_TOP_PAD_: '67108864',
};

/** Pictures for one process, with the pieces in them: it doesn't know what the files under `art` have made. */
export interface Order {
  plans: readonly Plan[];
  pieces: [name: string, piece: Piece][];
}

export interface Answer {
  faults: string[];
}

/** Large pictures need half a gigabyte; as much again is left to everybody else. */
const MEMORY_EACH = 2 ** 30;
const memory = Math.min(totalmem(), process.constrainedMemory() || Number.POSITIVE_INFINITY);
const MOST = Math.max(1, Math.min(availableParallelism(), Math.floor(memory / MEMORY_EACH)));

/**
 * Draws in processes of their own, one for each core. In one process the threads would wait for each other's memory,
 * which takes more than twice as long.
 */
export class Drawers {
  private all: Drawer[] = [];

  /** Draws the pictures in one process, one after the other; rejects with what is wrong with them. */
  async draw(plans: readonly Plan[]): Promise<void> {
    const { faults } = await this.idlest().draw({ plans, pieces: plans.flatMap(({ svg }) => wholePieces(svg)) });
    if (faults.length > 0) throw new Error(faults.join('\n'));
  }

  end(): void {
    for (const drawer of this.all) drawer.end();
  }

  private idlest(): Drawer {
    this.all = this.all.filter((drawer) => drawer.isThere).sort((one, other) => one.orders - other.orders);
    const isOneFree = this.all[0]?.orders === 0;
    if (!isOneFree && this.all.length < MOST) this.all.unshift(new Drawer());
    return this.all[0];
  }
}

/** The pieces of a picture with all that they refer to. */
const wholePieces = (svg: string): Order['pieces'] =>
  [...piecesIn(svg)].map(([name, piece]) => [name, { ...piece, svg: definitionsFor(piece.svg) + piece.svg }]);

class Drawer {
  private readonly process: ChildProcess;
  /** What is under way, in its order. */
  private readonly open: { order: Order; done: (answer: Answer) => void }[] = [];

  constructor() {
    this.process = fork(fileURLToPath(new URL('drawer.ts', import.meta.url)), {
      execArgv: ['--import', 'tsx'],
      env: { ...process.env, ...drawingEnvironment },
    });
    this.process.on('message', (answer: Answer) => this.open.shift()!.done(answer));
    this.process.on('error', ({ message }) => this.giveUp(message));
    this.process.on('exit', (code, signal) => this.giveUp(`the process ended with ${signal ?? code}`));
  }

  get isThere(): boolean {
    return this.process.connected;
  }

  get orders(): number {
    return this.open.length;
  }

  draw(order: Order): Promise<Answer> {
    return new Promise((done) => {
      this.open.push({ order, done });
      this.process.send(order);
    });
  }

  end(): void {
    if (this.isThere) this.process.disconnect();
  }

  private giveUp(reason: string): void {
    for (const { order, done } of this.open.splice(0)) {
      done({ faults: order.plans.map(({ path, file }) => `${path} (${file}) can't be drawn: ${reason}`) });
    }
  }
}
