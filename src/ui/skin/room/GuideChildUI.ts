import { image, timeline, widget } from '#engine';

/** The newborn in the cradle, before there is a bed. */
export const GuideChildUI = widget(
  'guildChid',
  { w: 330, h: 350 },
  {
    imgBed: image({ skin: 'guideWelcome/bed0.png', x: 0, y: 76 }),
    imgChild: image({ skin: 'guideWelcome/dk1.png', x: 68, y: 3 }),
  },
  {
    ani2: timeline({
      fps: 6,
      loop: true,
      tracks: {
        imgChild: {
          skin: [
            [0, 'guideWelcome/dk1.png'],
            [1, 'guideWelcome/dk2.png'],
            [2, 'guideWelcome/dk3.png'],
            [3, 'guideWelcome/dk1.png'],
          ],
        },
      },
    }),
  },
);
