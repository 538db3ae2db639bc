import type { OutItem } from '#protocol/routes/itemHandler';
import { playerState } from './playerState';

/** What the child can take along on an outing. */
export const outItemState = playerState('outItems', (): OutItem[] => []);
