import { ItemType } from '#protocol/enums/ItemType';
import { give } from '#server/economy/goods';
import type { Context } from '#server/handler';

/**
 * What the server can't do yet and how the simulated player gets by meanwhile. Once the request is answered, he should
 * send it and the entry goes.
 */
export const standIns = [
  {
    feature: 'Wheel and link match',
    request: 'game.userHandler.beginTurn',
    instead: 'their flowers come with the last visit of a day',
  },
] as const;

/** Flowers of a day for three or four turns of the wheel and for a won link match. */
const FLOWERS = { wheel: 20, linkMatch: 50 };

/** What a day brings: the wheel, perhaps a link match. */
export function receiveDailyGifts(context: Context, linkMatches: number): void {
  const flowers = FLOWERS.wheel + (context.chance() < linkMatches ? FLOWERS.linkMatch : 0);
  give(context, [{ type: ItemType.FLOWER, num: flowers }]);
}
