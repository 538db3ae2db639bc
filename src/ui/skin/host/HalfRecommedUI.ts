/*
 * Shows a grid of games on a paper above a mask, with one timeline for the way in and one for the
 * way out. Both move the x of the same paper, found by its path of names, so renaming the anchor
 * or the paper means changing the tracks too.
 */
import { anchor, layout, list, timeline } from '#engine';
import { SingleRecommed } from '#game/module/home/runtime/SingleRecommed';
import type { RecommendedGame } from '#platform/PlatformSdk';
import { closeCross, mask, panel, surface } from '#ui/kit';

/**
 * Half the paper's 600, so that it rests centred on its anchor.
 */
const AT = -300;
/**
 * Where ani1 starts and ani2 ends: -906.
 */
const AWAY = AT - 606;

/** Other games on paper that slides in from the left. */
export const HalfRecommedUI = layout(
  'HalfRecommed',
  {
    bgMask: mask(),
    MIDDLE_CENTER: anchor({
      paper: panel(
        { x: AT, y: -300, w: 600, h: 560, title: '更多好玩' },
        {
          well: surface('well', { x: 40, y: 56, w: 520, h: 464 }),
          listGame: list<RecommendedGame, SingleRecommed>({
            x: 56,
            y: 72,
            w: 488,
            h: 432,
            columns: 4,
            gapY: 15,
            // Four times 122, the width that SingleRecommendUI declares, is 488: the columns need
            // no gapX.
            cell: () => SingleRecommed,
          }),
          btnClose: closeCross({ x: 588, y: 14 }),
        },
      ),
    }),
  },
  {
    ani1: timeline({
      fps: 24,
      tracks: {
        'MIDDLE_CENTER > paper': {
          x: [
            [0, AWAY],
            [10, AT],
            [12, AT + 10],
            [14, AT],
          ],
        },
      },
    }),
    ani2: timeline({
      fps: 24,
      tracks: {
        'MIDDLE_CENTER > paper': {
          x: [
            [0, AT],
            [10, AWAY],
          ],
        },
      },
    }),
  },
);
