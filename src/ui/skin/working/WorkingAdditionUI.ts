import type { Tables } from '#content/table';
import { anchor, image, layout, list } from '#engine';
import { WorkingAddItem } from '#game/module/working/runtime/WorkingAddItem';
import { fullScreenImage } from '#script/FullScreenImage';
import { closeCross, counter, currencySkins, fade, sheet, tabs } from '#ui/kit';

/** Has the place of the work screen below it, so that only the paper seems to change. */
export const WorkingAdditionUI = layout('WorkingAddition', {
  bgMask: fullScreenImage({ skin: 'working/wall.png', tap: true }),
  MIDDLE_CENTER: anchor({
    room: image({ skin: 'working/room.png', x: -499, y: -827, w: 1000, h: 600 }),
    mother: image({ skin: 'working/mother.png', x: 231, y: -367, anchor: [0.5, 1] }),
    txtCoin: counter({ x: -351, y: -643, skin: currencySkins.coin }),
    paper: sheet({ x: -375, y: -367, w: 750, h: 1500, title: '收益加成' }),
    listTab: tabs({ x: -350, y: -301, pills: true }),
    listAdd: list<Tables['work_addition'], WorkingAddItem>({
      x: -351,
      y: -145,
      w: 702,
      h: 812,
      gapY: 10,
      padEnd: 60,
      cell: () => WorkingAddItem,
    }),
    btnClose: closeCross({ x: 308, y: -353 }),
  }),
  BOTTOM_CENTER: anchor({ fade: fade({ x: -375, y: -47 }) }),
});
