import { type At, box, image } from '#engine';
import { surface } from '#ui/kit';

const EDGE = 7;
/** The middle of the park's picture, and the height at which one stands on its grass. */
const PARK = { left: 125, width: 750, ground: 560 };

/** A window into the park, with room for the child in his clothes. */
export function outdoors({ w, h, ...at }: At & { w: number; h: number }) {
  const scale = (w - 2 * EDGE) / PARK.width;
  const feet = h - 2 * EDGE - 14;
  return surface(
    'card',
    { ...at, w, h },
    {
      view: box(
        { x: EDGE, y: EDGE, w: w - 2 * EDGE, h: h - 2 * EDGE, clip: 20 },
        {
          park: image({ skin: 'out/park.png', x: -PARK.left * scale, y: feet - PARK.ground * scale, scale }),
          imgRole: image({ x: (w - 2 * EDGE) * 0.52, y: feet, anchor: [0.5, 1] }),
        },
      ),
    },
  );
}
