import { ItemType } from '#protocol/enums/ItemType';
import type { OutItem } from '#protocol/routes/itemHandler';
import { givesItem } from '../economy/goods';
import type { Context } from '../handler';
import { playerState } from './playerState';

/** What the child can take along on an outing. */
export const outItemState = playerState('outItems', (): OutItem[] => []);

givesItem(ItemType.OUT_ITEM, ({ player, push }, item_type, num) => {
  const items = outItemState.of(player);
  let item = items.find((one) => one.item_type === item_type);
  if (!item) {
    item = { item_type, item_num: 0 };
    items.push(item);
  }
  item.item_num += num;
  push('onItemOut', item);
});

/** Takes one of an item out of the bag, or says that there is none. */
export function useOutItem({ player, push }: Context, id: number): boolean {
  const item = outItemState.of(player).find(({ item_type, item_num }) => item_type === id && item_num > 0);
  if (!item) return false;
  item.item_num--;
  push('onItemOut', item);
  return true;
}
