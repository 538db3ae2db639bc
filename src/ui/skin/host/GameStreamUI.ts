import { image, label, widget } from '#engine';
import { letters, surface, toneButton } from '#ui/kit';

/** One of several other games, with arrows to its neighbours. */
export const GameStreamUI = widget(
  'GameStream',
  { w: 560, h: 380 },
  {
    frame: surface('card', { x: 60, w: 440, h: 290 }),
    title: label({ ...letters.name, size: 28, text: '更多好玩', x: 280, y: 34, anchor: [0.5, 0.5] }),
    imgAd: image({ x: 80, y: 62, w: 400, h: 204, clip: 16 }),
    btnLeft: toneButton({ x: 30, y: 160, w: 64, h: 64, tone: 'milk', text: '‹', anchor: [0.5, 0.5] }),
    btnRight: toneButton({ x: 530, y: 160, w: 64, h: 64, tone: 'milk', text: '›', anchor: [0.5, 0.5] }),
    btnGo: toneButton({ x: 280, y: 326, w: 184, h: 72, tone: 'mint', text: '去玩', anchor: [0.5, 0.5] }),
  },
);
