import { goodsDialog } from '../decoration/goodsDialog';

/** Studying with something that the child owns. */
export const StudyUseUI = goodsDialog('StudyUse');
