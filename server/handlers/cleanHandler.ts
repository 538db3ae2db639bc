import { ItemType } from '#protocol/enums/ItemType';
import { PaidWith } from '#protocol/enums/PaidWith';
import { pay } from '../economy/goods';
import { type Handler, refuse } from '../handler';
import { takeFinds, trashFindState } from '../state/trashFinds';

export const reqCleanData: Handler<'game.cleanHandler.reqCleanData'> = (_body, { player }) => ({
  data: trashFindState.of(player),
});

export const reqCleanReward: Handler<'game.cleanHandler.reqCleanReward'> = ({ id }, { player }) => {
  const finds = trashFindState.of(player);
  const index = finds.findIndex((find) => find.id === id);
  if (index < 0) return refuse();
  finds.splice(index, 1);
  return { id };
};

export const reqGetReward: Handler<'game.cleanHandler.reqGetReward'> = ({ type }, context) => {
  const finds = trashFindState.of(context.player);
  const price = context.tables.config.get(98)?.data2 ?? 0;
  if (type !== PaidWith.Flowers || finds.length === 0 || !pay(context, ItemType.FLOWER, price)) return refuse();
  takeFinds(context, [...finds]);
  return { flower: context.player.record.flower };
};
