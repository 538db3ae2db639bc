import { donePlate, redDot, toneButton } from '#ui/kit';

/** The button that brings a reward, and the stamp that takes its place. */
export const claim = (x: number, y: number) => ({
  btnGet: toneButton({ x, y, w: 168, h: 78, tone: 'mint', text: '领取' }, { red: redDot({ x: 160, y: 6 }) }),
  imgCompleted: donePlate({ x, y: y + 7, w: 168, h: 64, text: '已领取', size: 26 }),
});
