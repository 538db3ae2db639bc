/*
 * Lays out the age button with its years, days and speed, a red dot, and a thought bubble that
 * plays above it. The thought's ani1 shows its box at frame 0, brings in the small bubbles before
 * the large pictures, takes them away in reverse order and hides the box at frame 55, after 5.5
 * seconds. Its box is hidden until then, so nothing shows unless ani1 is played.
 */
import { box, digits, image, type Key, label, shape, timeline, widget } from '#engine';
import { colours, letters, redDot, toneButton, tones } from '#ui/kit';

const number = { size: 38, color: tones.mint.text } as const;
/**
 * Smaller than the numbers, hence the lower y of 22 against 13 for the digits.
 */
const unit = { ...letters.name, size: 23 };

/** Fades a bubble of the thought in and out, and keeps it between. */
const fading = (from: number, full: number, until: number, gone: number): readonly Key[] => [
  [0, 0],
  [from, 0],
  [full, 1],
  [until, 1],
  [gone, 0],
];

/** A thought of the life to come, rising from the age. */
const AgeTipsUI = widget(
  'AgeTips',
  { x: -20, y: -164, w: 250, h: 190 },
  {
    box: box(
      { visible: false },
      {
        t_1: image({ skin: 'home/t_1.png', x: 78, y: 164, alpha: 0 }),
        t_2: image({ skin: 'home/t_2.png', x: 86, y: 126, alpha: 0 }),
        t_3: image({ skin: 'home/t_3.png', x: 20, y: 0, alpha: 0 }),
        t_4: image({ skin: 'home/t_4.png', x: 50, y: 28, alpha: 0 }),
      },
    ),
  },
  {
    ani1: timeline({
      fps: 10,
      loop: false,
      tracks: {
        box: {
          visible: [
            [0, true],
            [55, false],
          ],
        },
        t_1: { alpha: fading(0, 4, 50, 55) },
        t_2: { alpha: fading(4, 8, 45, 50) },
        t_3: { alpha: fading(8, 12, 40, 45) },
        t_4: { alpha: fading(8, 12, 40, 45) },
      },
    }),
  },
);

/**
 * The speed and the sand shape share one rectangle, so the text stays centred in it; move both
 * together. The age, the days and their units get no x here, so this layout does not settle how
 * they line up.
 */
export const HomeAgeUI = widget(
  'HomeAge',
  { w: 189, h: 119 },
  {
    imgUpgrade: toneButton(
      { x: 3, y: 2, w: 182, h: 113, rim: 5, tone: 'milk', text: '' },
      {
        labAge: digits({ ...number, value: '9', y: 13, h: 44, valign: 'middle' }),
        imgAge: label({ ...unit, text: '岁', y: 22 }),
        labDay: digits({ ...number, value: '999', y: 13, h: 44, valign: 'middle' }),
        imgDay: label({ ...unit, text: '天', y: 22 }),
        frame: shape({ x: 12, y: 63, w: 158, h: 32, rounded: 16, fill: colours.sand }),
        labSpeed: digits({ ...letters.small, x: 12, y: 63, w: 158, h: 32, align: 'center', valign: 'middle' }),
        imgCake: image({ skin: 'icon-tile/birthday-cake.png', x: 91, y: 48, w: 96, h: 96, anchor: [0.5, 0.5] }),
      },
    ),
    btnUpgrade: redDot({ x: 178, y: 8, visible: false }),
    viewTips: AgeTipsUI,
  },
);
