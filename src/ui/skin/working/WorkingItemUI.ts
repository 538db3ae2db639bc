import { blueprint, box, digits, image, label, timeline, widget } from '#engine';
import { LevelButton } from '#game/module/working/runtime/LevelButton';
import { autoChangeImage } from '#game/uicustom/AutoChangeImage';
import { badge, bar, colours, currencySkins, lettersOn, pictureWindow, surface, valueIn } from '#ui/kit';

/** One way to earn: what he does, what it pays and when, and the button that improves it. */
export const WorkingItemUI = widget(
  'WorkingItem',
  { w: 344, h: 270 },
  {
    ground: surface('cell', { w: 344, h: 270 }),
    plate: image({ skin: 'working/plate-rose.png', x: 11, y: 14 }),
    txtName: label({ ...valueIn('rose', 29), lineHeight: 36, x: 32, y: 90, anchor: [0.5, 0.5], align: 'center' }),
    window: pictureWindow({ x: 60, y: 14, w: 272, h: 118 }),
    imgIcon: autoChangeImage({ x: 60, y: 14, w: 272, h: 118 }),
    imgLock: pictureWindow(
      { x: 60, y: 14, w: 272, h: 150, pastel: 'grey' },
      { lock: image({ skin: 'icon-large/locked.png', x: 136, y: 52, w: 76, h: 76, anchor: [0.5, 0.5] }) },
    ),
    pill: image({ skin: 'working/pill.png', x: 328, h: 56, anchor: [1, 0.45] }),
    coin: image({ skin: currencySkins.coin, y: 83, w: 38, h: 38, anchor: [0.5, 0.5] }),
    boxLock: image({ skin: 'working/dots.png', x: 306, y: 133, anchor: [1, 0.5] }),
    fontPerCoin: digits({ ...valueIn('honey', 28), x: 306, y: 83, anchor: [1, 0.5] }),
    imgValue: bar({ x: 60, y: 140, w: 182, h: 24, tone: 'honey' }),
    txtTime: digits({ size: 20, color: colours.ink2, x: 332, y: 152, anchor: [1, 0.5] }),
    fontLv: badge({ x: 42, y: 8, tone: 'sky', size: 21 }),
    bgAdd: badge({ x: 298, y: 10, tone: 'coral', size: 23 }),
    btnUp: blueprint(() => new LevelButton({ x: 14, y: 186, w: 316, h: 70 })),
    spFly: box(
      { x: 262, y: 58, visible: false },
      {
        coin: image({ skin: currencySkins.coin, x: -46, w: 38, h: 38, anchor: [0.5, 0.5] }),
        txtFlyMoney: digits({ ...lettersOn('mint', 28), x: -24, anchor: [0, 0.5] }),
      },
    ),
  },
  {
    ani1: timeline({
      fps: 40,
      tracks: {
        spFly: {
          visible: [
            [0, true],
            [15, false],
          ],
          y: [
            [0, 58],
            [7, 38],
          ],
          scaleX: [
            [0, 0.8],
            [7, 1],
          ],
          scaleY: [
            [0, 0.8],
            [7, 1],
          ],
        },
      },
    }),
  },
);
