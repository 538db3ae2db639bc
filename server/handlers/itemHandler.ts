import { canGive, give } from '../economy/goods';
import { type Handler, isCount, refuse } from '../handler';
import { outItemState } from '../state/outItems';

export const reqOutItemData: Handler<'game.itemHandler.reqOutItemData'> = (_body, { player }) => ({
  data: outItemState.of(player),
});

/** Test panel: anything that can be given, or taken away with a negative number. */
export const reqAddItem: Handler<'game.itemHandler.reqAddItem'> = ({ type, id, num }, context) => {
  const isNumber = isCount(num, Number.MIN_SAFE_INTEGER) && num !== 0;
  if (!context.isTesting || !isNumber || !canGive(type)) return refuse();
  give(context, [{ type, id, num }]);
  return {};
};
