import { type ButtonOptions, button, label, shape } from '#engine';
import { colours } from '#ui/kit';

/** The modest way out of a reward screen: an underlined text with room for a finger. 220 x 80. */
export const textLink = (options: ButtonOptions & { text: string }) =>
  button(
    { w: 220, h: 80, ...options },
    {
      caption: label({
        text: options.text,
        size: 28,
        bold: true,
        color: colours.ink2,
        x: 110,
        y: 32,
        anchor: [0.5, 0.5],
      }),
      line: shape({ x: 54, y: 52, w: 112, h: 4, rounded: 2, fill: '#B79DA3' }),
    },
  );
