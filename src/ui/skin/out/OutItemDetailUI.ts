import { goodsDialog } from '#ui/skin/decoration/goodsDialog';

/** Buying something to take along. */
export const OutItemDetailUI = goodsDialog('OutItemDetail');
