/*
 * Draws a four-picture walking cycle for each stage and packs it into one atlas per stage. The
 * stride swings from -22 through 0 to 22 and back, and a hop of 5 falls on the pictures where it
 * passes 0.
 */
import { atlas, drawing } from '#art/atlas';
import { boy, type Stage, stages } from '#art/figure/proportions';
import { standingBoy } from '#art/figure/standing';
import { things } from '#art/figure/things';
import { place } from '#art/kit/svg';

/** On his way while he is out, at each age; a baby rides in its pram. */
const walking = (stage: Stage, stride: number, hop: number) => () => {
  // The arms swing against each other: a stride of -22 gives -2 and 42, and 22 gives 42 and -2.
  const child = standingBoy(stage * 10_000 + 1, { mood: 'joy', arms: [20 + stride, 20 - stride], stride });
  const { pramHood = '', pram = '' } = things(stage);
  const shown = stage === 1 ? [pramHood, place(0, -70 - hop * 2, child, { scale: 0.9 }), pram] : child;
  const isBaby = stage === 1;
  return drawing(80, 104, place(40, isBaby ? 99 : 99 - hop, shown, { scale: isBaby ? 0.36 : 86 / boy[stage].height }));
};

export default stages.map((stage) =>
  atlas(`walker_${stage}`, {
    'zlu_01.png': walking(stage, -22, 0),
    'zlu_02.png': walking(stage, 0, 5),
    'zlu_03.png': walking(stage, 22, 0),
    'zlu_04.png': walking(stage, 0, 5),
  }),
);
