import { anchor, image, label, layout } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { colours, mask, panel } from '#ui/kit';

/** A card for father's day. */
export const FatherDayUI = layout('FatherDay', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -327, w: 640, h: 666, title: '父亲节快乐', tap: false },
          {
            picture: image({ skin: 'father/s1.png', x: 62, y: 84 }),
            words: label({
              size: 30,
              color: colours.ink,
              text: '爸爸，今天你也可以赖床。',
              x: 320,
              y: 592,
              anchor: [0.5, 0.5],
            }),
          },
        ),
      },
    ),
  }),
});
