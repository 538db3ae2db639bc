import type { TrashFind } from '#protocol/routes/cleanHandler';
import { give } from '../economy/goods';
import type { Context } from '../handler';
import { playerState } from './playerState';

/** Lost things that turned up while sweeping and wait in the can. */
export const trashFindState = playerState('trashFinds', (): TrashFind[] => []);

/** Gives finds to the player, who hears of each by the push of its kind. */
export function takeFinds(context: Context, finds: readonly TrashFind[]): void {
  const left = trashFindState.of(context.player).filter((find) => !finds.includes(find));
  trashFindState.set(context.player, left);
  give(
    context,
    finds.map(({ c_type, c_id }) => ({ type: c_type, id: c_id, num: 1 })),
  );
}
