import { anchor, image, label, layout, rich } from '#engine';
import { colours, letters, mask, surface } from '#ui/kit';

/** Somebody says something at the foot of the screen. */
export const NormalStoryUI = layout('NormalStory', {
  bgMask: mask(),
  BOTTOM_CENTER: anchor({
    boxStory: surface(
      'card',
      { x: -351, y: -300, w: 702, h: 230, tap: true },
      {
        imgFrame: image({ skin: 'common/pk_frame_03.png', x: 20, y: 27, w: 176, h: 176 }),
        imgHead: image({ x: 30, y: 37, w: 156, h: 156, clip: 30 }),
        labName: label({ ...letters.name, size: 26, x: 220, y: 40, anchor: [0, 0.5] }),
        htmlContent: rich({ size: 22, leading: 8, bold: true, color: colours.ink, wrap: false, x: 220, y: 74 }),
        imgNext: image({ skin: 'common/jq_icon_00.png', x: 654, y: 190, anchor: [0.5, 0.5] }),
      },
    ),
  }),
});
