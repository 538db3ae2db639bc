/*
 * Shows eight story pictures one after another over a full background. Each starts transparent,
 * and ani1 alone sets when it appears: the first four fade in with pauses between, the last four
 * also slide and follow without a pause. At 11 frames a second the 82 frames take about 7.5
 * seconds. The title dic1 has no track, so ani1 leaves it transparent.
 */
import { anchor, image, type Key, label, layout, timeline } from '#engine';
import { notDeformedScreenImage } from '#script/NotDeformedScreenImage';
import { letters } from '#ui/kit';

/** A panel of the story: where its middle stands, how it is turned, and in which frames it appears. */
const panel = (name: string, x: number, y: number, rotation: number) =>
  image({ skin: `guideWelcome/${name}.png`, x: x - 375, y: y - 667, anchor: [0.5, 0.5], rotation, alpha: 0 });

/**
 * Starts at 0 to match the alpha the pictures are built with.
 */
const fade = (from: number, to: number): readonly Key[] => [
  [from, 0],
  [to, 1],
];
/**
 * The end must equal the place that panel works out, or the picture comes to rest elsewhere: new8
 * has y 852 - 667 = 185, and its slide runs from 233 to 185.
 */
const slide = (from: number, to: number, start: number, end: number): readonly Key[] => [
  [from, start],
  [to, end],
];

/** How the family began, told in eight pictures without a word. */
export const GuideWelcomeUI = layout(
  'GuideWelcome',
  {
    bgMask: notDeformedScreenImage({ skin: 'guideWelcome/xsyd_bg_00.png', anchor: [0.5, 0.5], tap: true, alpha: 0 }),
    MIDDLE_CENTER: anchor({
      new1: panel('new_1', 199, 182, -1.2),
      new2: panel('new_2', 551, 182, 1.2),
      new3: panel('new_3', 199, 476, 1),
      new4: panel('new_4', 551, 476, -1),
      new8: panel('new_8', 375, 852, 0),
      new7: panel('new_7', 140, 1168, -6),
      new6: panel('new_6', 375, 1184, 2),
      new5: panel('new_5', 610, 1168, 6),
      dic1: label({ ...letters.screenTitle, text: '你的宝宝出生了！', y: -27, anchor: [0.5, 0.5], alpha: 0 }),
    }),
  },
  {
    ani1: timeline({
      fps: 11,
      tracks: {
        bgMask: { alpha: fade(0, 10) },
        new1: { alpha: fade(10, 14) },
        new2: { alpha: fade(20, 24) },
        new3: { alpha: fade(30, 34) },
        new4: { alpha: fade(40, 44) },
        new8: { alpha: fade(50, 58), y: slide(50, 58, 233, 185) },
        new7: { alpha: fade(58, 66), x: slide(58, 66, -415, -235) },
        new6: { alpha: fade(66, 74), y: slide(66, 74, 697, 517) },
        new5: { alpha: fade(74, 82), x: slide(74, 82, 415, 235) },
      },
    }),
  },
);
