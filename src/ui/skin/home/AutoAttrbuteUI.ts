/*
 * Lays out a card with two lists of the same attributes, one with full rows and one with just
 * icons and levels, and a picture at its lower edge. Both lists start at y 18 and would overlap if
 * shown together.
 */
import type { AttrDisplay } from '#app/common/AttrDisplayTable';
import { image, list, widget } from '#engine';
import { HomeAttrItem } from '#game/module/home/runtime/HomeAttrItem';
import { HomeAttrLevel } from '#game/module/home/runtime/HomeAttrLevel';
import { surface } from '#ui/kit';

/** The attributes on a card that folds up to their levels. */
export const AutoAttrbuteUI = widget(
  'AutoAttrbute',
  { w: 319, h: 215, tap: true },
  {
    imgBg: surface('card', { w: 319, h: 215 }),
    listAttr: list<AttrDisplay, HomeAttrItem>({
      // Five rows of 31 and four gaps of 5 make exactly 175.
      cell: () => HomeAttrItem,
      gapY: 5,
      scrolls: false,
      x: 20,
      y: 18,
      w: 280,
      h: 175,
    }),
    listLevel: list<AttrDisplay, HomeAttrLevel>({
      // Three cells of 95 and two gaps of 6 make 297.
      cell: () => HomeAttrLevel,
      columns: 3,
      gapX: 6,
      gapY: 5,
      scrolls: false,
      x: 13,
      y: 18,
      w: 297,
    }),
    btnChange: image({ skin: 'home/growing.png', x: 160, y: 195, anchor: [0.5, 0.5] }),
  },
);
