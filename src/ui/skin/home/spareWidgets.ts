/*
 * Declares four widgets that share no state and can be changed one by one. Each gives a size and a
 * tree of named children, and only the invitation adds an animation. Pictures without a skin, the
 * empty container and the attribute list get their content from the owner. In HomeFunc the card is
 * 120 high in a widget of 75, so its arrow lies below the declared size.
 */
import type { AttrDisplay } from '#app/common/AttrDisplayTable';
import { box, image, list, timeline, widget } from '#engine';
import { HomeAttrLevel } from '#game/module/home/runtime/HomeAttrLevel';
import { scaleButton } from '#game/uicustom/ScaleButton';
import { redDot, surface } from '#ui/kit';

// Layouts of home widgets that no screen places at the moment.

export const HomeFuncUI = widget(
  'HomeFunc',
  { w: 90, h: 75 },
  {
    imgBg: surface(
      'card',
      { w: 90, h: 120, tap: true },
      {
        btnChange: image({ skin: 'preLoading/arrow-right.png', x: 45, y: 98, rotation: -90, anchor: [0.5, 0.5] }),
        redTips: redDot({ x: 80, y: 84 }),
      },
    ),
    funcContainer: box({ x: 10 }),
  },
);

/**
 * One second of squash and stretch: width 1.27 goes with height 0.83, then 0.88 with 1.12, so the
 * area stays nearly the same. Both tracks begin and end at 1, which leaves no jump at either end.
 */
export const HomeInviteUI = widget(
  'HomeInvite',
  { w: 49, h: 54 },
  {
    btnInvite: scaleButton({
      skin: 'icon/love-letter.png',
      x: 24.5,
      y: 27,
      w: 49,
      h: 49,
      anchor: [0.5, 0.5],
      touch: 16,
    }),
  },
  {
    ani1: timeline({
      fps: 15,
      tracks: {
        btnInvite: {
          scaleX: [
            [0, 1],
            [5, 1.27],
            [10, 0.88],
            [15, 1],
          ],
          scaleY: [
            [0, 1],
            [5, 0.83],
            [10, 1.12],
            [15, 1],
          ],
        },
      },
    }),
  },
);

export const HomeLvUI = widget(
  'HomeLv',
  { w: 600, h: 33, tap: true },
  {
    listAttr: list<AttrDisplay, HomeAttrLevel>({
      cell: () => HomeAttrLevel,
      w: 600,
      h: 33,
      direction: 'right',
      gapX: 24,
      scrolls: false,
    }),
  },
);

/**
 * The button is anchored at 56, 52, half of 112 by 104, so it fills the widget and scales about
 * its middle.
 */
export const HomeRoleUI = widget(
  'HomeRole',
  { w: 112, h: 104 },
  {
    btnRole: scaleButton(
      { x: 56, y: 52, w: 112, h: 104, anchor: [0.5, 0.5] },
      {
        frame: surface('cardSmall', { w: 112, h: 104 }),
        imgExpression: image({ x: 52, y: 48, w: 84, h: 84, anchor: [0.5, 0.5] }),
        imgCj: image({ x: 90, y: 82, w: 48, h: 48, anchor: [0.5, 0.5] }),
      },
    ),
  },
);
