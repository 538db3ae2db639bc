import { box, image, label, timeline, widget } from '#engine';

/** "+12" with a coin, which rises where coins were earned. */
export const FlyMoneyUI = widget(
  'FlyMoney',
  { w: 90, h: 32 },
  {
    sp: box(
      { x: 45, y: 16, w: 90, h: 32, anchor: [0.5, 0.5] },
      {
        imgCoin: image({ skin: 'home/zjm_icon_06.png', y: 1, w: 30, h: 30 }),
        txtFlyMoney: label({
          text: '+999',
          size: 20,
          color: '#FFFFFF',
          bold: true,
          outline: ['#12695A', 4],
          x: 34,
          h: 32,
          valign: 'middle',
        }),
      },
    ),
  },
  {
    ani1: timeline({
      fps: 24,
      tracks: {
        sp: {
          y: [
            [0, 16],
            [10, -4],
            [20, -4],
          ],
          scaleX: [
            [0, 0.8],
            [10, 1],
          ],
          scaleY: [
            [0, 0.8],
            [10, 1],
          ],
        },
      },
    }),
  },
);
