import { clock } from './Clock';
import { engineHooks } from './engineHooks';
import { stage } from './Stage';

/** Work that comes in pieces, each of which takes a moment at most. */
export type Pieces = Generator<void>;

const waiting: Pieces[] = [];
let hasPaused = false;

/** Spreads work that would hold up a frame over several, in the order in which it was asked for. */
export function doBitByBit(pieces: Pieces): void {
  // Nobody sees whether it takes long.
  if (!stage.renderer) {
    while (goesOn(pieces));
    return;
  }
  waiting.push(pieces);
  soon();
}

const soon = () => clock.endOfFrame(goOn, waiting);

function goOn(): void {
  // A frame that is long already is left alone, but not each of them.
  hasPaused = !hasPaused && !clock.hasTime;
  for (let isFirst = !hasPaused; waiting.length && (isFirst || clock.hasTime); isFirst = false)
    if (!goesOn(waiting[0])) waiting.shift();
  if (waiting.length) clock.nextFrame(soon, waiting);
}

function goesOn(pieces: Pieces): boolean {
  try {
    return !pieces.next().done;
  } catch (error) {
    engineHooks.report(error);
    return false;
  }
}
