import { giftOffers } from '#game/module/cz/czRules';
import { BuyType } from '#protocol/enums/BuyType';
import { ShopType } from '#protocol/enums/ShopType';
import type { LimitedOffer, PurchaseRecord, ShopClaims } from '#protocol/routes/shopHandler';
import type { Context } from '../handler';
import { eachDay, eachRequest } from './moments';
import { playerState } from './playerState';
import { countedBefore } from './playTime';

/** What a store has sold. Its goods are handed out once. */
export interface Order {
  id: string;
  isPaid: boolean;
}

export const shopState = playerState(
  'shop',
  () => ({
    /** Free rewards taken today, by ShopType. */
    claims: {} as Record<string, ShopClaims>,
    /** By BuyType and row. */
    purchases: {} as Record<string, Record<string, PurchaseRecord>>,
    /** How often each kind of goods was paid for with money. */
    paid: {} as Partial<Record<BuyType, number>>,
    /** By pack, those that are over too: as long as one stands here it isn't made again. */
    offers: {} as Record<string, LimitedOffer>,
    orders: [] as Order[],
  }),
  { kept: true },
);

/** What is counted for a day begins anew, and gift packs may be offered again. */
eachDay(({ player, seconds }) => {
  const shop = shopState.of(player);
  shop.claims = { [ShopType.Online]: { num: 0, time: 0, from: countedBefore(player.record) } };
  delete shop.purchases[BuyType.Gift];
  delete shop.purchases[BuyType.GasBag];
  for (const id of Object.values(giftOffers)) if ((shop.offers[id]?.time ?? seconds) < seconds) delete shop.offers[id];
});

// What was taken while the clock was ahead comes again no later than if it had been taken now.
eachRequest(({ player, seconds }) => {
  for (const claim of Object.values(shopState.of(player).claims)) claim.time = Math.min(claim.time, seconds);
});

/** Counts a purchase and tells how it stands. */
export function countPurchase({ player }: Context, type: BuyType, id: number): PurchaseRecord {
  const { purchases } = shopState.of(player);
  const record = { type, id, num: (purchases[type]?.[id]?.num ?? 0) + 1 };
  purchases[type] = { ...purchases[type], [id]: record };
  return record;
}
