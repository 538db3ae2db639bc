import { GuideStep } from '#protocol/enums/GuideStep';
import { BEAR_SUIT } from '#protocol/guideGoods';
import { type Handler, isCount, refuse } from '../../handler';
import '../../state/guide';
import { freeClothesState } from '../../state/wardrobe';

const LAST_STEP = 5;
const ALL_FEATURES = 2 ** 14 - 1;

/** Steps may arrive in any order; none is ever taken back. */
export const reqGuide: Handler<'game.userHandler.reqGuide'> = ({ guide }, { player }) => {
  if (!isCount(guide, 0, LAST_STEP)) return refuse();
  player.record.guide = Math.max(player.record.guide, guide);
  return { guide: player.record.guide };
};

/** Two features explained one after the other may each know only of themselves, so the marks are joined. */
export const reqFinishGuide: Handler<'game.userHandler.reqFinishGuide'> = ({ guide }, { player }) => {
  if (!isCount(guide, 0, ALL_FEATURES)) return refuse();
  if (guide & ~player.record.guide_func & GuideStep.FunGuideClothes) freeClothesState.of(player).push(BEAR_SUIT);
  player.record.guide_func |= guide;
  return { guide: player.record.guide_func };
};
