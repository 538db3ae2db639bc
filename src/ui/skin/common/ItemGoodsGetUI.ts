/*
 * Shows a prize in one of two forms that lie on the same spot: goods with an amount, or trick with
 * a card and its text. trick starts hidden, so showing it calls for hiding goods.
 */
import { box, component, image, label, widget } from '#engine';
import { Card } from '#game/module/card/runtime/Card';
import { badge, letters, surface, valueIn } from '#ui/kit';

/**
 * Shared by both forms; goods lowers it to y 58. Each box has its own lblName, so look it up
 * inside the right box.
 */
const name = { ...letters.name, size: 32, x: 172, y: 42, anchor: [0, 0.5] } as const;

/** One thing that was won: how much of it, or a card and what it does. */
export const ItemGoodsGetUI = widget(
  'ItemGoodsGet',
  { w: 390, h: 180 },
  {
    goods: box(
      {},
      {
        ground: surface('cell', { y: 12, w: 150, h: 150 }),
        imgIcon: image({ x: 75, y: 85, w: 96, h: 96, anchor: [0.5, 0.5] }),
        lblName: label({ ...name, y: 58 }),
        lblNum: label({ ...valueIn('honey', 48), x: name.x, y: 112, anchor: [0, 0.5] }),
      },
    ),
    trick: box(
      { visible: false },
      {
        itemIcon: component(() => Card, { x: 5, y: -4, scale: 0.9 }),
        lblName: label(name),
        lblDesc: label({ ...letters.detail, wrap: true, shrink: true, x: name.x, y: 72, w: 212, h: 110 }),
      },
    ),
    spAdd: badge({ x: 196, y: 16, tone: 'honey', size: 26, visible: false }),
  },
);
