import { ItemType } from '#protocol/enums/ItemType';
import { readRewards } from '#protocol/rewards';
import { give, pay } from '../economy/goods';
import { type Handler, refuse } from '../handler';
import { shopState } from '../state/shop';

export const reqShopData: Handler<'game.shopHandler.reqShopData'> = (_body, { player }) => {
  const { claims, purchases, offers } = shopState.of(player);
  return { data: claims, data2: purchases, data3: purchases, data4: offers };
};

export const buyFriendShop: Handler<'game.shopHandler.buyFriendShop'> = ({ shop_id }, context) => {
  const row = context.tables.friend_shop.get(shop_id);
  if (!row || !pay(context, ItemType.FRIEND_COIN, row.cost)) return refuse();
  give(context, readRewards(row.reward));
  return { friend_coin: context.player.record.friend_coin };
};
