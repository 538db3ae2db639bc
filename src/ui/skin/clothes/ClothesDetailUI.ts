/*
 * Shows an outfit in a window with its text, and under it the conditions, the invited friends and
 * the buttons. The panel is 640 wide, so 320 is the middle for the ribbon and the picture, and
 * buttons of 300 start at 170. The picture is anchored at its foot, 18 above the window's lower
 * edge at 494, so that tall and short outfits stand on the same line. btnBuy and btnGet have the
 * same x and width and can take each other's place.
 */
import { anchor, component, image, layout, list } from '#engine';
import { ClothesInviteItem } from '#game/module/clothes/runtime/ClothesInviteItem';
import { CommonRed } from '#game/uicustom/CommonRed';
import { jelly } from '#game/uicustom/JellySprite';
import { badge, closeCross, mask, panel, pictureWindow, ribbon, surface, toneButton } from '#ui/kit';
import { descriptionLabel } from '#ui/skin/common/descriptionLabel';

/** An outfit that the child doesn't own yet. What is below the text moves up and down with the conditions. */
export const ClothesDetailUI = layout('ClothesDetail', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -491, w: 640, h: 854 },
          {
            txtName: ribbon({ x: 320, y: -34 }),
            window: pictureWindow({ x: 62, y: 84, w: 516, h: 410, pastel: 'leaf' }),
            imgRole: image({ x: 320, y: 476, anchor: [0.5, 1] }),
            tipsBuy: badge({ x: 511, y: 118, text: '试穿中', size: 25 }),
            txtDesc: descriptionLabel(514),
            boxCondition: surface('well', { x: 62, y: 612, w: 516, h: 76 }),
            imgInvite: surface(
              'well',
              { x: 62, w: 516, h: 116 },
              {
                listInvite: list<string | undefined, ClothesInviteItem>({
                  x: 10,
                  y: 10,
                  w: 496,
                  h: 96,
                  gapX: 6,
                  direction: 'right',
                  // An entry may be undefined, so the cell has to cope with a place that has no
                  // string.
                  cell: () => ClothesInviteItem,
                }),
              },
            ),
            btnBuy: toneButton({ x: 170, w: 300, h: 92, textSize: 38, textName: 'fontCoin' }),
            btnGet: toneButton(
              { x: 170, w: 300, h: 92, textName: 'labDesc' },
              { redTips: component(() => CommonRed, { x: 280, y: -8 }) },
            ),
          },
        ),
      },
    ),
    btnClose: closeCross({ x: 308, y: -477 }),
  }),
});
