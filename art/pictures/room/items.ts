import { type Atlas, atlas, type Draws } from '#art/atlas';
import { stages } from '#art/figure/proportions';
import { levels } from '#art/room/furniture/joinery';
import { type RoomItem, roomItemsOf } from '#art/room/items';

const pictures = (items: readonly RoomItem[]): Record<string, Draws> =>
  Object.fromEntries(items.map(({ file, draw }) => [file, draw]));

/**
 * Furniture lies in an atlas for each level, since most pieces of a room are at about the same one; what he learns
 * with and what always stands there has its own.
 */
export default stages.flatMap((stage): Atlas[] => {
  const folder = `stage${stage}/bigIcon`;
  const items = roomItemsOf(stage);
  const hasLevels = ({ file }: RoomItem) => file.includes('_');
  return [
    atlas(`${folder}/things`, pictures(items.filter((item) => !hasLevels(item))), { folder, scale: 1.5 }),
    ...levels.map((level) =>
      atlas(`${folder}/level${level}`, pictures(items.filter((item) => hasLevels(item) && item.level === level)), {
        folder,
        scale: 1.5,
      }),
    ),
  ];
});
