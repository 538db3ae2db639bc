import type { Tables } from '#content/table';
import { anchor, box, image, layout, list, rich } from '#engine';
import { WorkingItem } from '#game/module/working/runtime/WorkingItem';
import { pointingFinger } from '#game/uicustom/PointingFinger';
import { fullScreenImage } from '#script/FullScreenImage';
import { closeCross, colours, counter, currencySkins, sheet, surface, toneButton } from '#ui/kit';

/** A sheet of paper in the living room; the panel with everything on it slides in from above. */
export const WorkingUI = layout('Working', {
  bgMask: fullScreenImage({ skin: 'working/wall.png', tap: true }),
  MIDDLE_CENTER: anchor({
    room: image({ skin: 'working/room.png', x: -499, y: -827, w: 1000, h: 600 }),
    spMc: box(
      {},
      {
        mother: image({ skin: 'working/mother.png', x: 231, y: -367, anchor: [0.5, 1] }),
        txtCoin: counter({ x: -351, y: -643, skin: currencySkins.coin }),
        tips: surface(
          'bubble',
          { x: -179, y: -501, w: 284, h: 66 },
          {
            tail: image({ skin: 'preLoading/bubble-tail.png', x: 254, y: 62, scale: [-1, 1] }),
            lblTips: rich({
              size: 24,
              color: colours.ink2,
              bold: true,
              align: 'center',
              valign: 'middle',
              w: 284,
              h: 64,
            }),
          },
        ),
        paper: sheet({ x: -375, y: -367, w: 750, h: 1500, title: '赚金币' }),
        listWorking: list<Tables['work_image'], WorkingItem>({
          x: -351,
          y: -301,
          w: 702,
          h: 834,
          columns: 2,
          gapX: 14,
          gapY: 12,
          scrolls: false,
          cell: () => WorkingItem,
        }),
        btnUp: toneButton({
          x: -160,
          y: 569,
          w: 320,
          h: 80,
          tone: 'milk',
          icon: 'icon/rocket.png',
          text: '收益加成',
          textSize: 32,
        }),
        btnClose: closeCross({ x: 308, y: -353 }),
        spDir: pointingFinger({ scale: 0.6, visible: false }),
      },
    ),
  }),
});
