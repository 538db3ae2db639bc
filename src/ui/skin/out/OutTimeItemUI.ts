/*
 * Draws one tappable duration: a dial with two hands, a number and its unit, all inside one button
 * so that they belong to a single target.
 */
import { box, digits, image, label, shape, widget } from '#engine';
import { scaleButton } from '#game/uicustom/ScaleButton';
import { colours, letters, surface, tones, valueIn } from '#ui/kit';

/**
 * Three of these with gaps of 12 fill the 516 of listTime in OutUI.
 */
const SIZE = { w: 164, h: 228 };

/**
 * Held at the foot, so both hands start from the box at (82, 74), the dial's centre: 22 + 60 and
 * 14 + 60.
 */
const hand = (w: number, h: number, fill: string) => shape({ w, h, rounded: w / 2, fill, anchor: [0.5, 1] });

/** A length to choose, under a clock that runs. */
export const OutTimeItemUI = widget('OutTimeItem', SIZE, {
  btn: scaleButton(SIZE, {
    ground: surface('cell', SIZE),
    dial: image({ skin: 'out/dial-honey.png', x: 22, y: 14, w: 120, h: 120 }),
    hands: box({ x: 82, y: 74 }, { spHour: hand(7, 23, colours.ink), spSeconds: hand(5, 34, tones.coral.main) }),
    fontNum: digits({ ...valueIn('honey', 42), x: 82, y: 158, anchor: [0.5, 0.5] }),
    unit: label({ ...letters.detail, text: '分钟', x: 82, y: 196, anchor: [0.5, 0.5] }),
  }),
});
