import { anchor, digits, label, layout } from '#engine';
import { mask } from '#ui/kit';

/** Over an advertisement: how long it has to be watched. */
export const IntertitialAdUI = layout('IntertitialAd', {
  bgMask: mask(),
  TOP_CENTER: anchor({
    labTime: label({
      size: 30,
      color: '#ffffff',
      bold: true,
      text: '观看     秒后关闭可获得奖励',
      y: 120,
      anchor: [0.5, 0.5],
    }),
    // In the gap after the second letter.
    labTime1: digits({ size: 30, color: '#ff5252', bold: true, x: -104, y: 120, anchor: [0.5, 0.5] }),
  }),
});
