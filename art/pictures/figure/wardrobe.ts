import { atlas, type Draws, drawing, picture } from '#art/atlas';
import type { MoodName } from '#art/figure/expressions';
import { hangingOutfit } from '#art/figure/hanging';
import { outfits } from '#art/figure/outfits';
import { boy, stages } from '#art/figure/proportions';
import { standingBoy } from '#art/figure/standing';
import { things } from '#art/figure/things';
import { place } from '#art/kit/svg';

/** He tries it on; hats, ears and capes need room around him. */
const fitting =
  (id: string): Draws =>
  () => {
    const { stage, hat } = outfits[Number(id)];
    const { height: tall, headHeight } = boy[stage];
    const height = Math.ceil(tall + (hat ? headHeight * 0.9 : 16) + 20);
    return drawing(240, height, place(120, height - 16, standingBoy(Number(id))), {
      anchor: { x: 0.5, y: (height - 16) / height },
    });
  };

const ids = Object.keys(outfits);

/** The outfit that followers are given, shown on the button that asks for it: the ball in his arms, then in the air. */
const ballGame = (file: string, mood: MoodName, ballY: number) =>
  picture(
    `stage1/action/${file}_10006.png`,
    () => drawing(220, 300, [place(110, 284, standingBoy(10006, { mood })), place(110, 284 + ballY, things(1).toy)]),
    { scale: 1.5 },
  );

export default [
  ballGame('playball1', 'happy', -44),
  ballGame('playball2', 'joy', -252),
  // Each stage has a wardrobe of its own, and who opens one doesn't wait for the others.
  ...stages.map((stage) =>
    atlas(
      `clothesIcon/stage${stage}`,
      Object.fromEntries(
        ids
          .filter((id) => outfits[Number(id)].stage === stage)
          .map((id) => [`${id}.png`, () => hangingOutfit(Number(id), 140, 124)]),
      ),
      { folder: 'clothesIcon' },
    ),
  ),
  ...ids.map((id) => picture(`stage${outfits[Number(id)].stage}/action/try_${id}.png`, fitting(id), { scale: 2 })),
];
