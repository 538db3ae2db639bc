/*
 * Lays a row of recommended games on a card, enlarging the whole list and not each cell.
 */
import { list, widget } from '#engine';
import { SingleRecommed } from '#game/module/home/runtime/SingleRecommed';
import type { RecommendedGame } from '#platform/PlatformSdk';
import { surface } from '#ui/kit';

/**
 * Widths inside the list are divided by this: 702 / 1.3 = 540, drawn as 702, which leaves 24 at
 * either side of the 750.
 */
const SCALE = 1.3;

/** Other games in a row at the foot of the screen. */
export const BannerRecommendUI = widget(
  'BannerRecommend',
  { w: 750, h: 200 },
  {
    bg: surface('card', { w: 750, h: 200 }),
    listGame: list<RecommendedGame, SingleRecommed>({
      x: 24,
      y: 14,
      w: 702 / SCALE,
      h: 131,
      scale: SCALE,
      gapX: 12,
      direction: 'right',
      cell: () => SingleRecommed,
    }),
  },
);
