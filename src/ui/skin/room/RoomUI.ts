import { box, image, scroller, widget } from '#engine';
import { fullScreenImage } from '#script/FullScreenImage';
import { closeCross } from '#ui/kit';

/** A room to look around in: the furniture, what can be tapped above it, and what lies on the floor. */
export const RoomUI = widget(
  'Room',
  { w: 750, h: 1334 },
  {
    // As large as the screen, so there is nothing to cut off.
    pnl: scroller(
      { w: 750, h: 1334, clip: undefined },
      {
        imgBg: image(
          {},
          {
            /** The picture goes on beyond its edges for the moment that a finger pulls it too far. */
            margins: box({}),
            items: box({}),
            floats: box({}),
            garbages: box({}),
          },
        ),
      },
    ),
    /** For motions that are seen from near. */
    roleMask: fullScreenImage(
      { skin: 'preLoading/mask.png', tap: true, visible: false },
      { btnClose: closeCross({ x: 683, y: 190, visible: false }) },
    ),
  },
);
