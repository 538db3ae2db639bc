import { timeline, widget } from '#engine';
import { breathing, counter, roundButton } from '#ui/kit';

// Layouts of widgets for a friend's home that no screen places at the moment.

export const ActiveBtnFloatUI = widget(
  'ActiveBtnFloat',
  { w: 82, h: 82, anchor: [0.5, 1] },
  {
    btnActive: roundButton({
      x: 41,
      y: 41,
      size: 72,
      anchor: [0.5, 0.5],
      icon: 'icon/wrapped-gift.png',
      tint: 'rose',
    }),
  },
  { ani1: timeline({ fps: 12, tracks: { btnActive: breathing } }) },
);

export const IconInspirationUI = widget(
  'IconInspiration',
  { w: 172, h: 48 },
  { fontNum: counter({ skin: 'home/tc_icon_09.png' }) },
);
