/*
 * Builds the screen on which tasks and achievements share one paper, each on a page of its own
 * behind a tab. The order of the tab texts matches that of the pages: the first belongs to item0
 * with DailyTaskBox, the second to item1 with AchievementBox. The pages start 24 inside the sheet,
 * which leaves 750 - 2 × 24 = 702, the width of both boxes. With auto off, ani1 waits to be
 * started; it carries newCard to the album button and then squashes that button as if it had been
 * hit.
 */
import { anchor, box, component, image, layout, pages, timeline } from '#engine';
import { AchievementBox } from '#game/module/achievement/runtime/AchievementBox';
import { DailyTaskBox } from '#game/module/achievement/runtime/DailyTaskBox';
import { Card } from '#game/module/card/runtime/Card';
import { CoinAndFlower } from '#game/uicustom/CoinAndFlower';
import { CommonRed } from '#game/uicustom/CommonRed';
import { jelly } from '#game/uicustom/JellySprite';
import { fullScreenImage } from '#script/FullScreenImage';
import { closeCross, fade, ribbon, roundButton, sheet, tabs } from '#ui/kit';

/**
 * Builds a red mark for a tab, hidden until something shows it. The fixed y of -289 is 6 above the
 * top of the tabs at -283, so the marks have to move along with tabMain.
 */
const red = (x: number) => component(() => CommonRed, { x, y: -289, visible: false });

/** Where the album's button stands, to which a new card flies. */
const ALBUM = { x: 300, y: -478 };
/**
 * ALBUM is the button's middle because of its anchor, so another size leaves the card's target
 * where it is and only shifts the red mark, now at 80 - 10 = 70. In ani1 the card rests at (0,
 * -102) until frame 9 and reaches ALBUM at frame 17, about 0.94 s at 18 fps, where it vanishes.
 * The button's squash starts from frame 15, so that the two overlap. No track touches the button's
 * visibility, which starts as false.
 */
const ALBUM_SIZE = 80;

/** Paper with today's tasks and what there is to reach, under a shelf with the child's cups. */
export const AchievementUI = layout(
  'Achievement',
  {
    bgMask: fullScreenImage({ skin: 'achievement/wall.png', tap: true }),
    MIDDLE_CENTER: anchor({
      room: image({ skin: 'achievement/room.png', x: -499, y: -827, w: 1000, h: 600 }),
      father: image({ skin: 'achievement/father.png', x: 90, y: -367, anchor: [0.5, 1] }),
      boxPanel: jelly(
        {},
        {
          paper: sheet({ x: -375, y: -367, w: 750, h: 1500 }),
          title: ribbon({ x: 0, y: -401, text: '任务成就' }),
          page: sheet({ x: -375, y: -213, w: 750, h: 1300 }),
          tabMain: tabs({
            x: -351,
            y: -283,
            texts: ['每日任务', '成就'],
            icons: ['icon/clipboard.png', 'icon/trophy.png'],
          }),
          taskRed: red(-30),
          achiRed: red(327),
          vsMain: pages(
            { x: -351, y: -189 },
            { item0: component(() => DailyTaskBox), item1: component(() => AchievementBox) },
          ),
          btnIllustration: roundButton(
            {
              ...ALBUM,
              size: ALBUM_SIZE,
              anchor: [0.5, 0.5],
              icon: 'icon/joker.png',
              text: '卡牌',
              tint: 'violet',
              visible: false,
            },
            { illustrationRed: component(() => CommonRed, { x: ALBUM_SIZE - 10, y: 8, visible: false }) },
          ),
          // A card calls itself what it strikes with, so that the animation couldn't find it.
          newCard: box({ visible: false }, { viewCard: component(() => Card, { anchor: [0.5, 0.5] }) }),
          btnClose: closeCross({ x: 308, y: -353 }),
        },
      ),
    }),
    BOTTOM_CENTER: anchor({ fade: fade({ x: -375, y: -47 }) }),
    TOP_LEFT: anchor({ viewCoinAndFlower: component(() => CoinAndFlower, { x: 24, y: 24 }) }),
  },
  {
    ani1: timeline({
      fps: 18,
      auto: false,
      loop: false,
      tracks: {
        'MIDDLE_CENTER > newCard': {
          visible: [
            [0, true],
            [17, false],
          ],
          x: [
            [0, 0],
            [9, 0],
            [17, ALBUM.x],
          ],
          y: [
            [0, -102],
            [9, -102],
            [17, ALBUM.y],
          ],
          scaleX: [
            [0, 1.4],
            [5, 0.4],
            [7, 0.35],
            [9, 0.4],
            [17, 0.2],
          ],
          scaleY: [
            [0, 1.4],
            [5, 0.4],
            [7, 0.45],
            [9, 0.4],
            [17, 0.2],
          ],
        },
        'MIDDLE_CENTER > btnIllustration': {
          scaleX: [
            [0, 1],
            [15, 1],
            [18, 1.07],
            [21, 0.98],
            [24, 1.07],
            [27, 1],
          ],
          scaleY: [
            [0, 1],
            [15, 1],
            [18, 0.93],
            [21, 1.02],
            [24, 0.93],
            [27, 1],
          ],
        },
      },
    }),
  },
);
