import { box, component, digits, image, rich, widget } from '#engine';
import { CommonRed } from '#game/uicustom/CommonRed';
import { badge, donePlate, pictureWindow, surface, toneButton, valueIn } from '#ui/kit';

/** An outfit on its hanger, what it does for the child, and the button that gets it or puts it on. */
export const ClothesItemUI = widget(
  'ClothesItem',
  { w: 184, h: 240 },
  {
    imgBg: surface('cell', { w: 184, h: 240 }),
    window: pictureWindow({ x: 10, y: 10, w: 164, h: 126 }),
    imgIcon: image({ x: 92, y: 73, w: 140, h: 124, anchor: [0.5, 0.5] }),
    htmlValue: rich({ x: 12, y: 140, w: 160, h: 34, align: 'center', valign: 'middle' }),
    boxTime: box(
      { x: 0, y: 157 },
      {
        clock: image({ skin: 'icon/alarm-clock.png', x: 44, w: 30, h: 30, anchor: [0.5, 0.5] }),
        lbTime: digits({ ...valueIn('violet', 23), value: '00:00', x: 64, anchor: [0, 0.5] }),
      },
    ),
    btnUse: toneButton({ x: 10, y: 173, w: 164, h: 58 }),
    plateWorn: donePlate({ x: 10, y: 175, w: 164, h: 54, size: 24 }),
    spFlag: badge({ x: 44, y: 12, size: 21 }),
    redTips: component(() => CommonRed, { x: 158, y: 166 }),
  },
);
