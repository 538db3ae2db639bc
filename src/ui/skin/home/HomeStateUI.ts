import { NormalTips } from '#app/tips/NormalTips';
import { component, digits, image, label, widget } from '#engine';
import { DebugBoxFast } from '#game/module/testPanel/DebugBoxFast';
import { ellipsis } from '#game/uicustom/EllipsisLabel';
import { letters, roundButton, surface, tones, valueIn } from '#ui/kit';

/** What the child studies, how fast and how long still. */
export const HomeStateUI = widget(
  'HomeState',
  { w: 310, h: 86, visible: false },
  {
    card: surface('cardSmall', { x: 1, w: 308, h: 86 }),
    imgIcon: image({ skin: 'icon/pencil.png', x: 28, y: 25, w: 34, h: 34, anchor: [0.5, 0.5] }),
    labState: ellipsis({ ...letters.name, size: 23, x: 48, y: 10 }),
    numRate: digits({ ...valueIn('mint', 23), x: 160, y: 10, w: 92, align: 'right' }),
    labRate: label({ ...letters.small, text: '速度', x: 256, y: 13 }),
    track: surface('track', { x: 5, y: 43, w: 300, h: 34 }),
    imgValue: image({ skin: 'home/zjmnew_frame_00.png', x: 8, y: 46, w: 294, h: 28 }),
    numTime: digits({
      size: 23,
      color: '#FFFFFF',
      outline: [tones.sky.outline, 5],
      x: 5,
      y: 43,
      w: 300,
      h: 34,
      align: 'center',
      valign: 'middle',
    }),
    btnTeacher: roundButton({ x: 321, y: -2, size: 78, icon: 'icon/graduation-cap.png', text: '提速', tint: 'mint' }),
    tips: component(() => NormalTips, { x: 10, y: -122 }),
    debugBox: component(() => DebugBoxFast, { x: 222, y: -54, scale: 0.6 }),
  },
);
