import type { AttrDisplay } from '#app/common/AttrDisplayTable';
import { anchor, image, label, layout, list, timeline } from '#engine';
import { BattleResultItem } from '#game/module/battle/runtime/BattleResultItem';
import { jelly } from '#game/uicustom/JellySprite';
import { closeCross, letters, mask, panel, surface } from '#ui/kit';

/** The way out comes when everything has been counted up. */
const comeLater = {
  visible: [
    [0, false],
    [20, true],
  ],
  alpha: [
    [20, 0],
    [23, 1],
  ],
} as const;

/** What school has taught the child while the player was away. */
export const OffLineAttrUI = layout(
  'OffLineAttr',
  {
    bgMask: mask(),
    MIDDLE_CENTER: anchor({
      school: image({ skin: 'offlineAttr/school.png', x: 0, y: -200, anchor: [0.5, 1] }),
      boxPanel: jelly(
        {},
        {
          panel: panel(
            { x: -320, y: -227, w: 640, h: 482, title: '放学回家' },
            {
              // The toast with the coins of the time away rises here, and hides nothing that changes.
              caption: label({ ...letters.name, text: '今天书包里带回来的', x: 320, y: 104, anchor: [0.5, 0.5] }),
              well: surface('well', { x: 36, y: 150, w: 568, h: 268 }),
              listAttr: list<AttrDisplay, BattleResultItem>({
                cell: () => BattleResultItem,
                scrolls: false,
                gapY: 8,
                x: 46,
                y: 176,
                w: 600,
                h: 240,
                scale: 0.9,
              }),
            },
          ),
          btnClose: closeCross({ x: 308, y: -213, visible: false }),
        },
      ),
      imgClose: label({
        ...letters.caption,
        size: 26,
        text: '点击任意处继续',
        y: 304,
        anchor: [0.5, 0.5],
        visible: false,
      }),
    }),
  },
  { ani1: timeline({ fps: 12, loop: false, auto: false, tracks: { btnClose: comeLater, imgClose: comeLater } }) },
);
