/*
 * Lays out four faces for one button, stacked in the same place: only spNormal is visible at
 * first, and the other three wait hidden. Three of the faces have a looping timeline of their own,
 * while spCram has none. The icons of spSpecial and spSign's imgSignType are given no skin here.
 */
import { NormalTips } from '#app/tips/NormalTips';
import { box, component, image, type Key, timeline, widget } from '#engine';
import { timePill } from '#ui/kit';

/**
 * Goes to the second value and back, so the loop closes without a jump. The first value is also
 * the resting place: img1 is built without x or y, and there(16, 19) and there(20, 19) put it at
 * 16, 20.
 */
const there = (value: number, away: number): readonly Key[] => [
  [0, value],
  [10, away],
  [20, value],
];
/**
 * Swings once to each side and then holds still until rest, which must lie after step * 4. With 7,
 * 10 and 40 it is at 10 degrees in frame 7, at -10 in frame 21, upright in 28, and still for 12
 * more frames.
 */
const rocking = (step: number, degrees: number, rest: number): readonly Key[] => [
  [0, 0],
  [step, degrees],
  [step * 2, 0],
  [step * 3, -degrees],
  [step * 4, 0],
  [rest, 0],
];

/** What stands on the face of the daily button: the most pressing of its matters. */
export const HomeDailyUI = widget(
  'HomeDaily',
  { w: 82, h: 82 },
  {
    spNormal: box(
      { x: 9, y: 4, w: 82, h: 62, scale: 0.75 },
      {
        img1: image({ skin: 'home/zjmnew_icon_05_1.png' }),
        img2: image({ skin: 'home/zjmnew_icon_05_2.png' }),
        img3: image({ skin: 'home/zjmnew_icon_05_3.png' }),
        img4: image({ skin: 'home/zjmnew_icon_05_4.png', y: 62 }),
        img5: image({ skin: 'home/zjmnew_icon_05_5.png', y: 8 }),
      },
    ),
    spCram: box(
      { w: 82, h: 82, visible: false },
      {
        bag: image({ skin: 'common/sj_icon_05.png', x: 41, y: 27, w: 54, h: 54, anchor: [0.5, 0.5] }),
        // Above the face it would lie over the next button's name.
        timeNum: timePill({ x: 41, y: 56, tone: 'sky', size: 20 }),
        tips: component(() => NormalTips, { x: -284, y: -20 }),
      },
    ),
    spSpecial: box(
      { w: 82, h: 82, visible: false },
      { icon: image({ x: 41, y: 37, w: 62, h: 62, anchor: [0.5, 0.5] }) },
    ),
    spSign: box(
      { w: 82, h: 82, visible: false },
      {
        calendar: image({ skin: 'common/rw_icon_01.png', x: 38, y: 35, w: 58, h: 58, anchor: [0.5, 0.5] }),
        imgSignType: image({ x: 57, y: 52, w: 38, h: 38, anchor: [0.5, 0.5] }),
      },
    ),
  },
  {
    aniNormal: timeline({
      fps: 8,
      loop: true,
      tracks: {
        img1: { x: there(16, 19), y: there(20, 19) },
        img2: { x: there(71, 70), y: there(46, 45) },
        img3: { x: there(36, 39), y: there(0, -3) },
        img4: { x: there(0, 8) },
        img5: { x: there(62, 57) },
      },
    }),
    aniSpecial: timeline({ fps: 15, loop: true, tracks: { icon: { angle: rocking(7, 10, 40) } } }),
    aniSign: timeline({ fps: 10, loop: true, tracks: { imgSignType: { angle: rocking(5, 5, 30) } } }),
  },
);
