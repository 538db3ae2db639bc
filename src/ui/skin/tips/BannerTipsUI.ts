import { image, label, widget } from '#engine';
import { colours, letters, panel } from '#ui/kit';

/** Good advice at the bottom of the screen, where others see an advertisement. */
export const BannerTipsUI = widget(
  'BannerTips',
  { w: 725, h: 245, anchor: [0.5, 0.5] },
  {
    bg: panel({ w: 725, h: 210, y: 20 }),
    imgLamp: image({ skin: 'icon/light-bulb.png', x: 118, y: 125, w: 120, h: 120, anchor: [0.5, 0.5] }),
    lblTips: label({
      ...letters.text,
      size: 24,
      lineHeight: 35,
      color: colours.ink,
      x: 220,
      y: 90,
      w: 424,
      h: 70,
      wrap: true,
      shrink: true,
      valign: 'middle',
    }),
  },
);
