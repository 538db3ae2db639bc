import { atlas, type Draws, drawing } from '#art/atlas';
import { stages } from '#art/figure/proportions';
import { standingIcon } from '#art/kit/icon';
import { place } from '#art/kit/svg';
import { type RoomItem, roomItemsOf } from '#art/room/items';
import { allGifts } from '#content/items/gifts';

const SIZE = 96;

/** The thing from the room, made to fit. */
const small =
  ({ draw }: RoomItem): Draws =>
  () => {
    const { width, height, svg } = draw();
    const scale = SIZE / Math.max(width, height);
    const thing = place((SIZE - width * scale) / 2, (SIZE - height * scale) / 2, svg, { scale });
    return drawing(SIZE, SIZE, thing, { fills: true });
  };

/**
 * What the room's shop shows: furniture in every level, study items, gifts. The home itself shows none of it, so it has
 * a file of its own that doesn't travel with the room's.
 */
export default stages.map((stage) =>
  atlas(
    `smallIcon/shop_${stage}`,
    {
      ...Object.fromEntries(roomItemsOf(stage).map((item) => [item.file, small(item)])),
      ...Object.fromEntries(
        allGifts
          .filter((gift) => gift.stage === stage)
          .map(({ build, icon }) => [`${build}.png`, standingIcon(icon, SIZE)]),
      ),
    },
    { folder: `smallIcon/smallIcon_${stage}`, scale: 1.5 },
  ),
);
