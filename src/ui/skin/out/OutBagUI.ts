/*
 * Layers a park picture, the child, a sheet and a scrolling grid of items around the middle of the
 * screen. The fade and the counters hang on anchors of their own, so they keep to the screen's
 * edge and corner whatever its size.
 */
import type { Tables } from '#content/table';
import { anchor, component, image, layout, list } from '#engine';
import { BagItem } from '#game/module/out/runtime/BagItem';
import { CoinAndFlower } from '#game/uicustom/CoinAndFlower';
import { closeCross, fade, mask, sheet } from '#ui/kit';

/** All things that the child of this age can take along, on paper before the park. */
export const OutBagUI = layout('OutBag', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    park: image({ skin: 'out/park.png', x: -499, y: -827 }),
    imgRole: image({ x: 20, y: -650, scale: 1.2, anchor: [0.5, 0] }),
    paper: sheet({ x: -375, y: -367, w: 750, h: 1500, title: '外出道具' }),
    listItem: list<Tables['out_item'], BagItem>({
      x: -351,
      y: -301,
      w: 702,
      h: 968,
      columns: 3,
      gapX: 12,
      gapY: 14,
      clipRoom: 12,
      padEnd: 60,
      // Three cells of 226 and two gaps of 12 make exactly 702, so a wider BagItem needs another
      // gap or width here.
      cell: () => BagItem,
    }),
    btnClose: closeCross({ x: 308, y: -353 }),
  }),
  BOTTOM_CENTER: anchor({ fade: fade({ x: -375, y: -47 }) }),
  TOP_LEFT: anchor({ counters: component(() => CoinAndFlower, { x: 24, y: 24 }) }),
});
