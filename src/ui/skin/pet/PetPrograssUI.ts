import { image, widget } from '#engine';
import { bar } from '#ui/kit';

/** How close the cat is, or how it feels. */
export const PetPrograssUI = widget(
  'PetPrograss',
  { w: 250, h: 44 },
  {
    bar: bar({ x: 30, y: 7, w: 220, h: 30, tone: 'honey' }),
    imgPrint: image({ x: 24, y: 22, w: 44, h: 44, anchor: [0.5, 0.5] }),
  },
);
