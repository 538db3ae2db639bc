import { colours, type ToneName, tones } from '#art/kit/tones';
import type { LabelOptions } from '#engine';

type Look = Pick<LabelOptions, 'size' | 'color' | 'bold' | 'outline' | 'spacing' | 'lineHeight'>;

/** The looks that texts have. Use as `label({ ...letters.name, text: '小床', x: 20, y: 30 })`. */
export const letters = {
  /** Title of a screen that stands on a picture. */
  screenTitle: { size: 42, color: '#FFFFFF', bold: true, outline: [colours.screenTitle, 8] },
  /** Name of a thing, in dialogs and lists. */
  name: { size: 32, color: colours.ink, bold: true },
  text: { size: 30, color: colours.ink, lineHeight: 48 },
  /** Effects and details. */
  detail: { size: 25, color: colours.ink2 },
  /** The smallest that may be read. */
  small: { size: 20, color: colours.ink2, bold: true },
  /** Under an icon, on the picture of a room. */
  caption: { size: 23, color: '#FFFFFF', bold: true, outline: [colours.caption, 6.4] },
  /** What one wins. */
  reward: { size: 62, color: '#FFE27A', bold: true, outline: [tones.honey.outline, 13], spacing: 4 },
  /** Why something can't be had. */
  lacking: { size: 24, color: tones.coral.text, bold: true },
} as const satisfies Record<string, Look>;

/** Letters on a coloured face: white with an outline, on milk brown without one. */
export function lettersOn(tone: ToneName, size: number): Look {
  if (tone === 'milk') return { size, color: tones.milk.outline, bold: true };
  return { size, color: '#FFFFFF', bold: true, outline: [tones[tone].outline, Math.max(3.6, size * 0.17)] };
}

/** A value in the colour of its matter, on cream. */
export const valueIn = (tone: ToneName, size = 30): Look => ({ size, color: tones[tone].text, bold: true });
