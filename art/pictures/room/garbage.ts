import { atlas, drawing } from '#art/atlas';
import { place } from '#art/kit/svg';
import { garbage } from '#art/room/garbage';

const WIDTH = 84;
const HEIGHT = 68;

export default Object.entries(garbage).map(([stage, pieces]) =>
  atlas(
    `smallIcon/garbage_${stage}`,
    Object.fromEntries(
      pieces.map((svg, i) => [`garbage_${i + 1}.png`, drawing(WIDTH, HEIGHT, place(WIDTH / 2, HEIGHT - 12, svg))]),
    ),
  ),
);
