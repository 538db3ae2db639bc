/*
 * Lays out a column of buttons that slides in and out at the left edge, with a tab that stays in
 * reach. Three timelines move the same parts: aniShow brings the column out with a small bounce,
 * aniHide takes it back, and aniOpen has a single frame that sets the folded state at once. The
 * tab stands at x 117 in the group, so HIDDEN_X of -117 leaves it exactly at the edge; change the
 * two together.
 */
import { box, button, component, type Key, timeline, widget } from '#engine';
import { HomeIllustration } from '#game/module/home/runtime/HomeIllustration';
import { HomeRank } from '#game/module/home/runtime/HomeRank';
import { HomeSetting } from '#game/module/home/runtime/HomeSetting';
import { HomeNotice } from '#game/module/notice/runtime/HomeNotice';
import { autoSort } from '#script/AutoSortScript';
import { redDot, Seam, surface } from '#ui/kit';

/** So far the column stands outside the screen when it is folded in. */
const HIDDEN_X = -117;
/**
 * Also the tab's first skin, so the button matches the folded state before a timeline has run.
 */
const CLOSED = 'common_s/zjm_btn_00.png';
/**
 * Set at frame 8 of aniShow, when the group first reaches x 0, and kept by aniHide until frame 9,
 * when the group is back outside.
 */
const OPEN = 'common_s/zjm_btn_01.png';

/**
 * Every timeline sets position, visibility and tab skin together, so none of them leaves a part in
 * the state of another. The keys are paths of child names, so renaming group, img or btn means
 * changing them here too.
 */
const moves = (x: readonly Key[], isShown: readonly Key[], tab: readonly Key[]) => ({
  group: { x },
  'group / img': { visible: isShown },
  'group / btn': { skin: tab },
});

/** A column of buttons that comes out of the left edge. */
export const HomeCollectUI = widget(
  'HomeCollect',
  { w: 163, h: 446 },
  {
    group: box(
      {},
      {
        img: surface(
          'card',
          { x: -40, w: 163, h: 449 },
          {
            seam: component(() => Seam, { x: 10, y: 16, w: 137, h: 417 }),
            column: autoSort(
              { x: 63, direction: 'up2down', distance: 106, defalut_pos: 23 },
              {
                viewRank: component(() => HomeRank),
                viewIllustration: component(() => HomeIllustration),
                viewNotice: component(() => HomeNotice),
                viewSetting: component(() => HomeSetting),
              },
            ),
          },
        ),
        btn: button({ skin: CLOSED, x: 117, y: 330, touch: 17 }),
        redTips: redDot({ x: 153, y: 328, scale: 0.8, visible: false }),
      },
    ),
  },
  {
    aniShow: timeline({
      fps: 24,
      loop: false,
      tracks: moves(
        [
          [0, HIDDEN_X],
          [8, 0],
          [10, 5],
          [12, 0],
          [14, -2],
          [15, 0],
        ],
        [
          [0, false],
          [1, true],
        ],
        [
          [0, CLOSED],
          [8, OPEN],
        ],
      ),
    }),
    aniHide: timeline({
      fps: 24,
      loop: false,
      tracks: moves(
        [
          [0, 0],
          [9, HIDDEN_X],
        ],
        [
          [0, true],
          [9, false],
        ],
        [
          [0, OPEN],
          [9, CLOSED],
        ],
      ),
    }),
    aniOpen: timeline({ fps: 24, loop: false, tracks: moves([[0, HIDDEN_X]], [[0, false]], [[0, CLOSED]]) }),
  },
);
