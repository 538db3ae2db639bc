import type { PurchaseRecord } from '#protocol/routes/shopHandler';
import { playerState } from './playerState';

/** Free goods taken today by ShopType, purchases by BuyType and id, and limited offers by pack. */
export const shopState = playerState(
  'shop',
  () => ({
    claims: {} as Record<string, { num: number; time: number }>,
    purchases: {} as Record<string, Record<string, PurchaseRecord>>,
    offers: {} as Record<string, { id: number; time: number }>,
  }),
  { kept: true },
);
