import { box, digits, frames, image, widget } from '#engine';
import { roundButton, surface, tones } from '#ui/kit';

/** How long the child is still out: he walks on the bar between home and school. */
export const HomeOutStateUI = widget(
  'HomeOutState',
  { w: 310, h: 86, visible: false },
  {
    card: surface('cardSmall', { x: 1, w: 308, h: 86 }),
    track: surface('track', { x: 5, y: 39, w: 300, h: 38 }),
    bar: box(
      { x: 8, y: 42, w: 294, h: 32, clip: 16 },
      { imgMask: image({ skin: 'home/zjmnew_frame_00.png', w: 294, h: 32 }) },
    ),
    home: image({ skin: 'icon/house-with-garden.png', x: 30, y: 24, w: 44, h: 44, anchor: [0.5, 0.5] }),
    school: image({ skin: 'icon/school.png', x: 280, y: 22, w: 46, h: 46, anchor: [0.5, 0.5] }),
    labTime: digits({
      value: '00:00:00',
      size: 22,
      color: '#FFFFFF',
      outline: [tones.sky.outline, 5],
      x: 5,
      y: 39,
      w: 300,
      h: 38,
      align: 'center',
      valign: 'middle',
    }),
    /** As old as he is: the pictures are named when he goes. */
    spOut: frames({ x: 150, y: 42, anchor: [0.5, 0.95], fps: 6, loop: true }),
    btnSpeedUp: roundButton({ x: 321, y: -2, size: 78, icon: 'icon/stopwatch.png', text: '加速', tint: 'sky' }),
  },
);
