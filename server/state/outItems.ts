import { ItemType } from '#protocol/enums/ItemType';
import type { OutItem } from '#protocol/routes/itemHandler';
import { givesItem } from '../economy/goods';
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
