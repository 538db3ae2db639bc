import type { PetItem } from '#protocol/routes/actHandler';
import { playerState } from './playerState';

/** What the cat plays with and eats, by the id of the thing. */
export const petItemState = playerState('petItems', (): Record<string, PetItem> => ({}));
