/*
 * Builds the screen for furnishing the home: the room preview above, and below it paper with a
 * title, three tabs and the page that belongs to the chosen one. The order room, study, gift runs
 * through the texts, the icons, the red marks and `item0` to `item2`, so a change to one has to be
 * made in all of them. Fade and counters hang on the edge and corner of the screen, apart from the
 * paper.
 */
import { anchor, component, layout, pages } from '#engine';
import { DecorationGiftBox } from '#game/module/decoration/runtime/DecorationGiftBox';
import { DecorationRoomBox } from '#game/module/decoration/runtime/DecorationRoomBox';
import { DecorationStudyBox } from '#game/module/decoration/runtime/DecorationStudyBox';
import { RoomPreview } from '#game/module/decoration/runtime/RoomPreview';
import { CoinAndFlower } from '#game/uicustom/CoinAndFlower';
import { CommonRed } from '#game/uicustom/CommonRed';
import { jelly } from '#game/uicustom/JellySprite';
import { closeCross, fade, mask, ribbon, sheet, tabs } from '#ui/kit';

/**
 * A red mark for one tab, hidden at first and 6 above the top of the tabs. The three stand 238
 * apart, at -149, 89 and 327, so they must move along when the tabs do.
 */
const red = (x: number) => component(() => CommonRed, { x, y: -289, visible: false });

/** Paper with three pages under the child's room, in which everything stands that was bought so far. */
export const DecorationUI = layout('Decoration', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    preview: component(() => RoomPreview, { y: -367 }),
    spAni: jelly(
      {},
      {
        paper: sheet({ x: -375, y: -367, w: 750, h: 1500 }),
        title: ribbon({ x: 0, y: -401, text: '装扮小家' }),
        page: sheet({ x: -375, y: -213, w: 750, h: 1300 }),
        tabMain: tabs({
          x: -351,
          y: -283,
          texts: ['房间', '学习', '礼物'],
          icons: ['icon/couch-and-lamp.png', 'icon/books.png', 'icon/wrapped-gift.png'],
        }),
        roomRed: red(-149),
        studyRed: red(89),
        giftRed: red(327),
        vsMain: pages(
          { x: -351, y: -189 },
          {
            item0: component(() => DecorationRoomBox),
            item1: component(() => DecorationStudyBox),
            item2: component(() => DecorationGiftBox),
          },
        ),
        btnClose: closeCross({ x: 308, y: -353 }),
      },
    ),
  }),
  BOTTOM_CENTER: anchor({ fade: fade({ x: -375, y: -47 }) }),
  TOP_LEFT: anchor({ counters: component(() => CoinAndFlower, { x: 24, y: 24 }) }),
});
