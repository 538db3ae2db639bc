import { box, button, image, label, widget } from '#engine';
import { bigNumber } from '#game/uicustom/BigNumber';
import { colours, letters, surface } from '#ui/kit';

/** A drawing on its sheet, who has drawn it, and its likes. */
export const FansItemUI = widget(
  'FansItem',
  { w: 330, h: 340 },
  {
    ground: surface('cell', { w: 330, h: 340 }),
    spK: box({ x: 20, y: 18, w: 290, h: 230, tap: true }, { paper: surface('well', { w: 290, h: 230 }) }),
    imgPhoto: image({ x: 165, y: 133, anchor: [0.5, 0.5] }),
    labName: label({ ...letters.name, size: 26, text: '玩家名字', x: 24, y: 294, anchor: [0, 0.5] }),
    fontNum: bigNumber({
      size: 26,
      color: colours.ink,
      align: 'right',
      valign: 'middle',
      x: 172,
      y: 270,
      w: 76,
      h: 48,
    }),
    btnVote: button({ skin: 'fans/tr_icon_00.png', x: 284, y: 293, w: 60, h: 60, anchor: [0.5, 0.5] }),
  },
);
