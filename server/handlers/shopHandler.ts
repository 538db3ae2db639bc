import type { Handler } from '../handler';
import { shopState } from '../state/shop';

export const reqShopData: Handler<'game.shopHandler.reqShopData'> = (_body, { player }) => {
  const { claims, purchases, offers } = shopState.of(player);
  return { data: claims, data2: purchases, data3: purchases, data4: offers };
};
