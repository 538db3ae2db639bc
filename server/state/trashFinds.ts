import type { TrashFind } from '#protocol/routes/cleanHandler';
import { playerState } from './playerState';

/** Lost things that turned up while sweeping. */
export const trashFindState = playerState('trashFinds', (): TrashFind[] => []);
