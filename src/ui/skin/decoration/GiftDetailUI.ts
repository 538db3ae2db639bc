import { goodsDialog } from './goodsDialog';

/** Buying a gift. */
export const GiftDetailUI = goodsDialog('GiftDetail');
