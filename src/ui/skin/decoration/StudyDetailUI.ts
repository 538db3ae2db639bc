import { goodsDialog } from './goodsDialog';

/** Buying a study item. */
export const StudyDetailUI = goodsDialog('Study');
