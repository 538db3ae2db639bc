import { box, image, label, shape, widget } from '#engine';
import { letters, surface } from '#ui/kit';

/** A strip of tape over a corner. */
const tape = (rotation: number) => shape({ w: 96, h: 30, fill: '#FFD98A', alpha: 0.85, anchor: [0.5, 0.5], rotation });

/** A printed photo with a white rim that is broader below, held by two strips of tape. It is placed by its middle. */
export const CameraPhotoUI = widget(
  'CameraPhoto',
  { w: 300, h: 300, anchor: [0.5, 0.5] },
  {
    imgPhoto: surface(
      'card',
      { x: 150, y: 150, w: 300, h: 300, anchor: [0.5, 0.5] },
      {
        img: image({ anchor: [0.5, 0.5], clip: 6 }),
        labTime: label({ ...letters.detail, x: 36 }),
      },
    ),
    tapes: box({}, { left: tape(-38), right: tape(38) }),
  },
);
