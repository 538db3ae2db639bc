import { button, component, image, label, widget } from '#engine';
import { CommonRed } from '#game/uicustom/CommonRed';
import { badge, colours, pictureWindow } from '#ui/kit';

/** Room for the shadow around the body's picture. */
const LEFT = 12;
const TOP = 8;

/** Something on sale: picture and price, for gifts also how many are left. The whole tile is the button. */
export const GoodsTileUI = widget(
  'GoodsTile',
  { w: 140, h: 182 },
  {
    btnGoods: button(
      { skin: 'decoration/tile.png', x: -LEFT, y: -TOP, w: 164, h: 212 },
      {
        imgIcon: pictureWindow({ x: LEFT + 7, y: TOP + 7, w: 126, h: 112 }),
        txtRemaining: label({
          size: 21,
          color: colours.ink2,
          bold: true,
          x: LEFT + 70,
          y: TOP + 113,
          anchor: [0.5, 0.5],
        }),
        imgPurchase: image({ y: TOP + 149, w: 32, h: 32, anchor: [0, 0.5] }),
        fontCoin: label({ size: 27, color: colours.ink, bold: true, y: TOP + 149, anchor: [0, 0.5] }),
        imgNo: badge({ x: LEFT + 70 }),
        imgLock: image({ skin: 'icon/locked.png', x: LEFT + 70, y: TOP + 54, w: 50, h: 50, anchor: [0.5, 0.5] }),
        spRed: component(() => CommonRed, { x: LEFT + 120, y: TOP - 6 }),
      },
    ),
  },
);
