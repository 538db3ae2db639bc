import type { Context } from '../handler';
import { keeperOf } from './flowerBoard';
import { playerState } from './playerState';

/** Letters of the family out of which the player took what was enclosed. */
export const takenState = playerState('letters', (): number[] => [], { kept: true });

const cheerState = playerState('cheers', (): Record<string, { num: number }> => ({}), { kept: true });

/** Cheers of all players together, by letter. */
export const cheersOf = (context: Context) => cheerState.of(keeperOf(context));
