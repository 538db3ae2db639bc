import { drawing, picture } from '#art/atlas';
import { stages } from '#art/figure/proportions';
import { emptyRoom, plans, ROOM_HEIGHT } from '#art/room/shell';

export default stages.map((stage) =>
  picture(`stage${stage}/bigIcon/room_${stage}.png`, () => drawing(plans[stage].width, ROOM_HEIGHT, emptyRoom(stage)), {
    scale: 1.5,
    quality: 82,
    opaque: true,
  }),
);
