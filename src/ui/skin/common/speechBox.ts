import { image, label, widget } from '#engine';
import { speechText } from '#game/uicustom/SpeechText';
import { colours, letters, panel, surface } from '#ui/kit';
import { bobbing } from './bobbing';

const ARROW_Y = 178;

/** Somebody speaks at the foot of the screen: portrait, name, words, and a mark when it goes on. Made for BOTTOM_CENTER. */
export const speechBox = (portrait: string) =>
  widget(
    'speechBox',
    { x: -359, y: -236, w: 718, h: 220 },
    {
      ground: panel({ w: 718, h: 220 }),
      frame: surface('card', { x: 20, y: -48, w: 208, h: 244 }),
      imgHead: image({ skin: portrait, x: 28, y: -40, w: 192, h: 228, clip: 30 }),
      labName: label({ ...letters.name, size: 26, x: 252, y: 24 }),
      htmlContent: speechText({
        size: 26,
        color: colours.ink,
        bold: true,
        leading: 8,
        wrap: true,
        valign: 'middle',
        x: 252,
        y: 58,
        w: 430,
        h: 112,
      }),
      spContinue: image({ skin: 'common/jq_icon_00.png', x: 661, y: ARROW_Y, anchor: [0.5, 0.5], visible: false }),
    },
    { aniContinue: bobbing('spContinue', ARROW_Y) },
  );
