import { image, widget } from '#engine';
import { scaleButton } from '#game/uicustom/ScaleButton';

/** Where one calls for the cat that ran away. */
export const PetCallBtnFloatUI = widget(
  'PetCallBtnFloat',
  { w: 120, h: 110 },
  {
    imgPaws: image({ skin: 'icon/paw-prints.png', x: 60, y: 96, w: 44, h: 44, anchor: [0.5, 0.5] }),
    btnCall: scaleButton({ skin: 'icon/loudspeaker.png', x: 60, y: 42, anchor: [0.5, 0.5], touch: 20 }),
  },
);
