/*
 * Draws two pictures for each work place, one calm and one lively, and gathers them into one atlas
 * per stage. The work places choose the stage and the thing, and `scene` puts boy and thing into a
 * rounded window.
 */
import { type Atlas, atlas, type Draws, drawing } from '#art/atlas';
import { boy, type Stage, stages } from '#art/figure/proportions';
import { standingBoy } from '#art/figure/standing';
import { icon } from '#art/kit/icon';
import { group, inside, place, rect } from '#art/kit/svg';
import { workPlaces } from '#content/items/workPlaces';

const WIDTH = 272;
const HEIGHT = 118;
/**
 * The boy's drawing and the reckoning of his foot both use this, so that his head stays at the
 * same height at each age from stage 2 on.
 */
const SCALE = 0.48;

/** What he works with, in the order of the places. */
const things: Record<number, readonly string[]> = {
  1: ['two-hearts', 'baby-bottle', 'speech-balloon', 'teddy-bear', 'bathtub', 'running-shoe'],
  2: ['bubbles', 'soccer-ball', 'microphone', 'teddy-bear', 'yo-yo', 'sun-with-face'],
  3: ['fork-and-knife-with-plate', 'cherry-blossom', 'sponge', 'tropical-fish', 'open-book', 'pea-pod'],
  4: ['backpack', 'potted-plant', 't-shirt', 'dog', 'broom', 'glass-of-milk'],
  5: ['bowl-with-spoon', 'wastebasket', 'guide-dog', 'love-letter', 'wrench', 'books'],
  6: ['cooking', 'bicycle', 'tomato', 'camera', 'memo', 'roller-skate'],
  7: ['steaming-bowl', 'laptop', 'running-shoe', 'musical-score', 'clapper-board', 'triangular-ruler'],
  8: [
    'graduation-cap',
    'globe-showing-asia-australia',
    'movie-camera',
    'artist-palette',
    'desktop-computer',
    'shopping-bags',
  ],
};

/** He stands at the left, cut off by the window; the second picture is the livelier one. */
const scene = (stage: Stage, thing: string, isLively: boolean) => () => {
  const child = standingBoy(stage * 10_000 + 1, {
    mood: isLively ? 'joy' : 'happy',
    arms: isLively ? [26, 96] : [12, 74],
  });
  // From the toddler on only his feet are below the window: his hair never touches its edge.
  const foot = stage === 1 ? 111 : 15 + boy[stage].height * SCALE;
  // The lively picture lifts the boy by 3 and the thing by 6. The thing comes second, so it lies
  // over him where they meet.
  const content = [
    place(84, foot - (isLively ? 3 : 0), child, { scale: SCALE }),
    icon(thing, 178, isLively ? 32 : 38, 56, { rotate: isLively ? 10 : -4 }),
  ];
  // The window leaves 4 free on each side, so 264 by 110 of the drawing can be seen.
  return drawing(WIDTH, HEIGHT, group(content, { clip: inside(rect(4, 4, WIDTH - 8, HEIGHT - 8, 18)) }));
};

export default stages.map((stage): Atlas => {
  const pictures: Record<string, Draws> = {};
  // `index` picks from six names, so it has to lie between 0 and 5 within its stage.
  for (const { id, index } of workPlaces.filter((work) => work.stage === stage)) {
    pictures[`work_${id}_1.png`] = scene(stage, things[stage][index], false);
    pictures[`work_${id}_2.png`] = scene(stage, things[stage][index], true);
  }
  return atlas(`stage${stage}/work`, pictures, { scale: 1.5 });
});
