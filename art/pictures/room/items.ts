import { type Atlas, atlas, type Draws, drawing } from '#art/atlas';
import { stages } from '#art/figure/proportions';
import { dustbinPlates } from '#art/room/furniture/hobbies';
import { levels } from '#art/room/furniture/joinery';
import { type RoomItem, roomItemsOf } from '#art/room/items';

const pictures = (items: readonly RoomItem[]): Record<string, Draws> =>
  Object.fromEntries(items.map(({ file, draw }) => [file, draw]));

/** Plates on the dustbin: the second one while the room is cleaned automatically, with room for the time. */
const plates: Record<string, Draws> = {
  'dustbin_part1.png': () => drawing(70, 36, dustbinPlates.idle),
  'dustbin_part2.png': () => drawing(70, 36, dustbinPlates.working),
};

/**
 * Furniture lies in an atlas for each level, since most pieces of a room are at about the same one; what he learns
 * with and what always stands there has its own.
 */
export default stages.flatMap((stage): Atlas[] => {
  const folder = `stage${stage}/bigIcon`;
  const items = roomItemsOf(stage);
  const hasLevels = ({ file }: RoomItem) => file.includes('_');
  return [
    atlas(
      `${folder}/things`,
      { ...pictures(items.filter((item) => !hasLevels(item))), ...(stage > 1 ? plates : {}) },
      { folder, scale: 1.5 },
    ),
    ...levels.map((level) =>
      atlas(`${folder}/level${level}`, pictures(items.filter((item) => hasLevels(item) && item.level === level)), {
        folder,
        scale: 1.5,
      }),
    ),
  ];
});
