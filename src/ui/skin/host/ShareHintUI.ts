import { image, label, widget } from '#engine';
import { surface, tones } from '#ui/kit';

/** Points at the host's own menu, where the game can be shared. */
export const ShareHintUI = widget(
  'ShareHint',
  { w: 300, h: 80 },
  {
    ground: surface('toast', { w: 300, h: 80 }),
    icon: image({ skin: 'common/yqhy_icon_00.png', x: 44, y: 40, w: 44, h: 44, anchor: [0.5, 0.5] }),
    word: label({
      size: 24,
      color: tones.coral.light,
      bold: true,
      text: '点击分享到微信',
      x: 150,
      y: 40,
      anchor: [0.5, 0.5],
    }),
    arrow: image({ skin: 'common/jlz_01.png', x: 262, y: 40, scale: 0.8, rotation: -90, anchor: [0.5, 0.5] }),
  },
);
