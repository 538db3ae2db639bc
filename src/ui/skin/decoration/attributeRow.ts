/*
 * Builds the rows of the study and gift pages from one pattern: the attribute with its value on
 * the left, the goods that raise it on the right. Both exports differ only in their name.
 */
import { image, label, list, widget } from '#engine';
import { GoodsTile } from '#game/module/decoration/runtime/GoodsTile';
import { pictureWindow, surface, valueIn } from '#ui/kit';

/** The things that raise one attribute, four beside each other. */
const attributeRow = (name: string) =>
  widget(
    name,
    { w: 702, h: 206 },
    {
      ground: surface('cell', { w: 702, h: 206 }),
      imgAttr: pictureWindow(
        { x: 10, y: 10, w: 86, h: 186, rays: false },
        {
          icon: image({ x: 43, y: 70, w: 64, h: 64, anchor: [0.5, 0.5] }),
          labAttr: label({ ...valueIn('grey', 32), x: 43, y: 122, anchor: [0.5, 0.5] }),
        },
      ),
      listIcon: list<unknown, GoodsTile>({
        x: 104,
        y: 12,
        w: 584,
        h: 182,
        gapX: 8,
        direction: 'right',
        scrolls: false,
        // Four tiles fill the width exactly: 4 × 140 and 3 gaps of 8 make 584.
        cell: () => GoodsTile,
      }),
    },
  );

export const DecorationStudyItemUI = attributeRow('DecorationStudyItem');
export const DecorationGiftItemUI = attributeRow('DecorationGiftItem');
