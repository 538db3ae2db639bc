import { image, label } from '#engine';
import { colours, sheet } from '#ui/kit';

/** A sheet over whose edge all eight look. `y` is the edge. */
export const yardWall = (title: string, y = -367) => ({
  row: image({ skin: 'NpcTool/yard-wall.png', y: y + 13, anchor: [0.5, 1] }),
  paper: sheet({ x: -375, y, w: 750, h: 1700, title }),
});

/** What the sheet is about, in two lines under its title. */
export const underTitle = () =>
  label({
    size: 24,
    color: colours.ink2,
    bold: true,
    lineHeight: 36,
    align: 'center',
    y: -264,
    anchor: [0.5, 0.5],
  });
