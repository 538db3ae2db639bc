/*
 * Stacks three panels in one place and shows one at a time: spContent starts visible, spList and
 * spRecommend start hidden. The timeline ani2 leads from the first to the second and does not
 * start by itself, so code has to play it. It runs once, 13 frames at 20 a second, about 0.65
 * seconds: the buttons fade until frame 5, then the panel drops while the list fades in. The
 * waiting panel has no part in this motion and must be shown separately.
 */
import { anchor, component, label, layout, list, timeline } from '#engine';
import { OutTimeItem } from '#game/module/out/runtime/OutTimeItem';
import { OutWaiting } from '#game/module/out/runtime/OutWaiting';
import { CommonRed } from '#game/uicustom/CommonRed';
import { jelly } from '#game/uicustom/JellySprite';
import { pointingFinger } from '#game/uicustom/PointingFinger';
import { closeCross, colours, mask, panel, toneButton } from '#ui/kit';
import { outdoors } from './outdoors';

/** What the screen loads beside the common pictures. */
export const outResources = ['out.json', 'out/park.png'];

/**
 * The common top edge of all three panels. The slide also starts from it and ends at -367 + 1300 =
 * 933, so moving the panels means changing this one number.
 */
const TOP = -367;
/**
 * Track key in ani2, also used as the prefix for its two buttons. It is made of node names, so
 * renaming MIDDLE_CENTER or spContent has to be repeated here.
 */
const CONTENT = 'MIDDLE_CENTER > spContent';
/**
 * Becomes visible at frame 6 while its alpha is still 0, so it does not flash up before the fade
 * that ends at frame 13.
 */
const LIST = 'MIDDLE_CENTER > spList';

/** First the wish to go out, then for how long; while the child is out, when it will be back. */
export const OutUI = layout(
  'Out',
  {
    bgMask: mask(),
    MIDDLE_CENTER: anchor({
      boxPanel: jelly(
        {},
        {
          spContent: panel(
            { x: -320, y: TOP, w: 640, h: 650, title: '出门走走' },
            {
              scenery: outdoors({ x: 62, y: 84, w: 516, h: 330 }),
              labWish: label({
                text: '外面的风刚刚好。\n走一走，心情会变好。',
                size: 28,
                color: colours.ink,
                lineHeight: 42,
                align: 'center',
                x: 320,
                y: 462,
                anchor: [0.5, 0.5],
              }),
              btnConfirm: toneButton({ x: 170, y: 512, w: 300, h: 92, text: '准备出发' }),
              btnCancel: closeCross({ x: 628, y: 14 }),
            },
          ),
          spList: panel(
            { x: -320, y: TOP, w: 640, h: 526, title: '去多久？', visible: false },
            {
              dic1: label({
                size: 26,
                color: colours.ink2,
                bold: true,
                x: 320,
                y: 104,
                anchor: [0.5, 0.5],
              }),
              listTime: list<number, OutTimeItem>({
                x: 62,
                y: 140,
                w: 516,
                h: 228,
                columns: 3,
                gapX: 12,
                clipRoom: 20,
                scrolls: false,
                // The arrow reads the imported class when it is called and not while this module
                // loads, which matters if the two modules ever import each other.
                cell: () => OutTimeItem,
              }),
              finger: pointingFinger({ y: 304, scale: 0.6, hand: 'up' }),
              btnPhoto: toneButton({
                x: 62,
                y: 400,
                w: 246,
                h: 80,
                tone: 'sky',
                icon: 'icon/framed-picture.png',
                textName: 'dic2',
                textSize: 26,
              }),
              btnBag: toneButton(
                { x: 332, y: 400, w: 246, h: 80, tone: 'mint', icon: 'icon/backpack.png', text: '外出道具' },
                { redTips: component(() => CommonRed, { x: 224, y: -8 }) },
              ),
              btnClose: closeCross({ x: 628, y: 14 }),
            },
          ),
          spRecommend: component(() => OutWaiting, { x: -320, y: TOP, visible: false }),
        },
      ),
    }),
  },
  {
    ani2: timeline({
      fps: 20,
      loop: false,
      auto: false,
      tracks: {
        [`${CONTENT} > btnConfirm`]: {
          alpha: [
            [0, 1],
            [5, 0],
          ],
        },
        [`${CONTENT} > btnCancel`]: {
          alpha: [
            [0, 1],
            [5, 0],
          ],
        },
        [CONTENT]: {
          y: [
            [0, TOP],
            [5, TOP],
            [13, TOP + 1300],
          ],
          visible: [
            [0, true],
            [13, false],
          ],
        },
        [LIST]: {
          alpha: [
            [0, 0],
            [6, 0],
            [13, 1],
          ],
          visible: [
            [0, false],
            [6, true],
          ],
        },
      },
    }),
  },
);
