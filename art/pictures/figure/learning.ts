import { atlas } from '#art/atlas';
import { stages } from '#art/figure/proportions';
import { thingsInUse } from '#art/room/thingsInUse';

/** What he learns with, seen in his hands: loaded when he begins. */
export default stages.map((stage) => atlas(`stage${stage}/learning`, thingsInUse(stage), { scale: 1.5 }));
