import { goodsDialog } from '#ui/skin/decoration/goodsDialog';

/** Buying something to take along. Both its buttons can stand side by side. */
export const OutItemDetailUI = goodsDialog('OutItemDetail', 252);
