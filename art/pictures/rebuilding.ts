import { atlas, type Draws, drawing } from '#art/atlas';
import { type Stage, stages } from '#art/figure/proportions';
import { soft } from '#art/kit/light';
import { down, group, inside, path, place, rect, type Svg } from '#art/kit/svg';
import { type ToneName, tones } from '#art/kit/tones';
import type { Reach } from '#art/photos/bentLimbs';
import { figure } from '#art/photos/figures';
import type { Pose } from '#art/photos/poses';
import { held } from '#art/photos/props';
import { buildings } from '#art/room/buildings';
import { type RoomItem, roomItemsOf } from '#art/room/items';
import { emptyRoom, plans } from '#art/room/shell';

/* Each room while it is built: its bare walls, what comes into it in three loads, and the parents at work before it. */

// --- the room

/** The part of the room that is seen, around its middle. */
const SEEN = { width: 960, height: 900, top: 470 };

const leftOf = (stage: Stage) => plans[stage].middle - SEEN.width / 2;

const seen = (stage: Stage, room: Svg | readonly Svg[]) =>
  drawing(
    SEEN.width,
    SEEN.height,
    group(place(-leftOf(stage), -SEEN.top, room), { clip: inside(rect(0, 0, SEEN.width, SEEN.height, 54)) }),
  );

/** What stands and hangs in the part that is seen, in its first good shape, from back to front. */
function thingsOf(stage: Stage): RoomItem[] {
  const left = leftOf(stage);
  return roomItemsOf(stage)
    .filter(({ level, until }) => level === 2 || (level === 1 && !until))
    .filter(({ x, width }) => x > left - width / 3 && x + width * 0.67 < left + SEEN.width)
    .sort((a, b) => a.order - b.order);
}

/** A dustbin comes with the toys. */
const SMALL = 130;

/** The furniture comes first, half by half, then the small things. */
function loadsOf(stage: Stage): RoomItem[][] {
  const things = thingsOf(stage);
  const furniture = things.filter(({ build, width }) => build in buildings && width > SMALL);
  const half = Math.ceil(furniture.length / 2);
  return [furniture.slice(0, half), furniture.slice(half), things.filter((thing) => !furniture.includes(thing))];
}

const load = (stage: Stage, number: number) =>
  seen(
    stage,
    loadsOf(stage)[number].map(({ x, y, draw }) => place(x, y, draw().svg)),
  );

const rooms = stages.map((stage) =>
  atlas(
    `rebuilding_${stage}`,
    {
      'room.png': () => seen(stage, emptyRoom(stage)),
      'load_0.png': () => load(stage, 0),
      'load_1.png': () => load(stage, 1),
      'load_2.png': () => load(stage, 2),
    },
    { scale: 0.5 },
  ),
);

// --- his parents

const PARENT = { width: 460, height: 580, feet: 550 };

const hardHat = (tone: ToneName): Svg => {
  const { light, main, lip } = tones[tone];
  return group(
    [
      path('M-66 -26 C-70 -106 70 -106 66 -26Z', down(light, main)),
      path('M-12 -84 C-10 -92 10 -92 12 -84 L14 -30 H-14Z', { fill: light, opacity: 0.8 }),
      rect(-80, -36, 160, 17, 8, lip),
    ],
    { filter: soft(5) },
  );
};

const roller = (colour: string): Svg =>
  group(
    [
      rect(-7, -22, 14, 54, 7, '#A5583A'),
      path('M0 -18 V-44 H46 V-70 H38', { stroke: '#B9AEB4', strokeWidth: 6 }),
      rect(-42, -88, 82, 36, 12, colour),
    ],
    { filter: soft(3.5) },
  );

const parent = (who: 'father' | 'mother', arm: Reach, lean: number, tool: Svg): Draws => {
  const pose: Pose = { arms: [[7, 0.62], arm], lean };
  const onHead = hardHat(who === 'father' ? 'honey' : 'mint');
  return () =>
    drawing(
      PARENT.width,
      PARENT.height,
      place(PARENT.width / 2, PARENT.feet, figure({ who, pose, mood: 'joy', onHead, right: tool })),
    );
};

const paint = place(0, 0, roller(tones.rose.main), { rotate: 16 });

const parents = atlas(
  'rebuilding',
  {
    'father_0.png': parent('father', [146, 0.9], -3, held('hammer', 112, 16, -34, 8)),
    'father_1.png': parent('father', [104, 0.8], 3, held('hammer', 112, 34, -20, 52)),
    'mother_0.png': parent('mother', [152, 0.94], -2, paint),
    'mother_1.png': parent('mother', [112, 0.86], 2, paint),
  },
  { scale: 0.75 },
);

export default [...rooms, parents];
