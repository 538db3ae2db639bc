/*
 * Draws a card with a front and a back on the same spot and turns it by squeezing one side to no
 * width before the other widens. aniAppear goes from back to front in 10 frames at 15 fps, about
 * 0.67 s; aniDisappear goes the other way in 0.5 s. In both, the sides change over at frame 5,
 * where each has scaleX 0, so neither is seen through the other.
 */
import { box, digits, image, label, timeline, widget } from '#engine';

/**
 * Slightly more than the sides' 150, so their middle is at 75.5.
 */
const WIDTH = 151;
const HEIGHT = 203;
/** Both sides turn around the card's middle. */
const middle = { x: WIDTH / 2, y: HEIGHT / 2, w: 150, h: 201, anchor: [0.5, 0.5] } as const;

export const CardUI = widget(
  'Card',
  { w: WIDTH, h: HEIGHT },
  {
    imgFront: box(middle, {
      imgCardBg: image({ skin: 'card_common/bai.png', w: 150, h: 201 }),
      imgIcon: image({ x: 75, y: 72, w: 104, h: 104, anchor: [0.5, 0.5] }),
      imgFeature: image({ skin: 'card_common/gn.png', x: 126, y: 26, anchor: [0.5, 0.5], scale: 0.6 }),
      fontNum: digits({
        size: 34,
        color: '#FFFFFF',
        outline: ['#5A2F5E', 6],
        x: 8,
        y: 4,
      }),
      txtName: label({
        size: 20,
        color: '#FFFFFF',
        bold: true,
        outline: ['#5A2F5E', 4],
        align: 'center',
        valign: 'middle',
        wrap: true,
        shrink: true,
        x: 13,
        y: 138,
        w: 123,
        h: 50,
      }),
    }),
    imgBack: image({ ...middle, skin: 'card_common/pk_icon_08.png' }),
  },
  {
    aniAppear: timeline({
      fps: 15,
      tracks: {
        imgBack: {
          scaleX: [
            [0, 1],
            [5, 0],
          ],
        },
        imgFront: {
          scaleX: [
            [0, 0],
            [5, 0],
            [10, 1],
          ],
        },
      },
    }),
    aniDisappear: timeline({
      fps: 20,
      tracks: {
        imgFront: {
          scaleX: [
            [0, 1],
            [5, 0],
          ],
        },
        imgBack: {
          scaleX: [
            [0, 0],
            [5, 0],
            [10, 1],
          ],
        },
      },
    }),
  },
);
