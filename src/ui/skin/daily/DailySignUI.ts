/*
 * Lays out the daily present as a panel with two cards and one button. Both cards are built alike:
 * ground, picture window, glow, icon, number and a badge over the top edge. Today's stands on the
 * chosen ground in honey with a larger icon, tomorrow's on the plain one in sky. Icons, numbers
 * and the text of the button are left empty here, to be filled at run time.
 */
import { box, image, widget } from '#engine';
import { bigNumber } from '#game/uicustom/BigNumber';
import { badge, effect, panel, pictureWindow, surface, toneButton, valueIn } from '#ui/kit';

/**
 * Spread into each box and handed to its ground too, so that both keep one size. Boxes hang from
 * their top middle: today's at x 320 spans 200 to 440, the middle of the 640 wide panel.
 */
const CARD = { w: 240, h: 296 };

/** Today's present and tomorrow's, and the button for today's. */
export const DailySignUI = widget(
  'DailySign',
  { w: 640, h: 560 },
  {
    ground: panel({ w: 640, h: 560 }),
    boxToday: box(
      { x: 320, y: 70, anchor: [0.5, 0], ...CARD },
      {
        ground: surface('cellChosen', CARD),
        window: pictureWindow({ x: 18, y: 34, w: 204, h: 178, pastel: 'honey' }),
        aniToday: effect({ effect: 'glow', loop: true, x: 120, y: 123 }),
        imgIcon: image({ x: 120, y: 123, w: 144, h: 144, anchor: [0.5, 0.5] }),
        fontNum: bigNumber({ ...valueIn('honey', 42), x: 120, y: 252, anchor: [0.5, 0.5] }),
        fontDay: badge({ x: 120, y: 4, tone: 'coral', size: 26 }),
      },
    ),
    boxTomorrow: box(
      { x: 466, y: 70, anchor: [0.5, 0], ...CARD },
      {
        ground: surface('cell', CARD),
        window: pictureWindow({ x: 18, y: 34, w: 204, h: 178, pastel: 'sky' }),
        aniTomorrow: effect({ effect: 'coolGlow', loop: true, x: 120, y: 123 }),
        imgIconTo: image({ x: 120, y: 123, w: 128, h: 128, anchor: [0.5, 0.5] }),
        fontNumTo: bigNumber({ ...valueIn('sky', 38), x: 120, y: 252, anchor: [0.5, 0.5] }),
        caption: badge({ x: 120, y: 4, tone: 'sky', size: 26, text: '明天' }),
      },
    ),
    btnSign: toneButton({ x: 170, y: 410, w: 300, h: 92, textSize: 38 }),
  },
);
