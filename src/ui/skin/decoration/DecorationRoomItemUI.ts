/*
 * Draws one row of the furniture page, and the small level picture that its list repeats. The
 * price button and the plate for a finished piece share x 504, so only one of them can be shown at
 * a time.
 */
import { component, label, list, widget } from '#engine';
import { CommonRed } from '#game/uicustom/CommonRed';
import { donePlate, letters, locked, ownedMark, pictureWindow, priceButton, surface } from '#ui/kit';

/** One level of a piece of furniture. */
export const DecorationLevelUI = widget(
  'DecorationLevel',
  { w: 88, h: 88 },
  {
    imgIcon: pictureWindow({ w: 88, h: 88, fill: 0.86 }),
    imgLock: locked({ x: 4, y: 4, w: 80, h: 80, lock: 38 }),
    imgOwnerShip: ownedMark({ x: 75, y: 76 }),
  },
);

/** A piece of furniture: its five levels, and the price of the next one. */
export const DecorationRoomItemUI = widget(
  'DecorationRoomItem',
  { w: 702, h: 166 },
  {
    ground: surface('cell', { w: 702, h: 166 }),
    labName: label({ ...letters.name, size: 30, x: 18, y: 33, anchor: [0, 0.5] }),
    listIcon: list({
      x: 14,
      y: 62,
      w: 470,
      h: 92,
      gapX: 5,
      direction: 'right',
      scrolls: false,
      // Five levels just fit: 5 × 88 and 4 gaps of 5 make 460 of the 470. The list does not
      // scroll, so a sixth needs smaller cells.
      cell: () => DecorationLevelUI,
    }),
    btnUp: priceButton({ x: 504, y: 46, textName: 'fontMoney' }),
    imgComplete: donePlate({ x: 504, y: 53, text: '已完成' }),
    spRed: component(() => CommonRed, { x: 670, y: 35 }),
  },
);
