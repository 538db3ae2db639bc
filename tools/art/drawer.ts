/** A process that draws what `drawers.ts` sends it, one order after the other. */
import { constants, setPriority } from 'node:os';
import sharp from 'sharp';
import { pieces } from '#art/kit/piece';
import { draw } from './draw';
import type { Answer, Order } from './drawers';

// The game may be played already, and what it can't start without is built at the same time.
setPriority(constants.priority.PRIORITY_BELOW_NORMAL);
sharp.concurrency(1);
let last: Promise<void> = Promise.resolve();
process.on('message', (order: Order) => {
  last = last.then(() => fulfil(order)).then((answer) => void process.send!(answer));
});
process.on('disconnect', () => process.exit());

async function fulfil(order: Order): Promise<Answer> {
  for (const [name, piece] of order.pieces) pieces.set(name, piece);
  const faults: string[] = [];
  for (const plan of order.plans) await draw(plan).catch(({ message }: Error) => faults.push(message));
  return { faults };
}
