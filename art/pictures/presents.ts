import { picture } from '#art/atlas';
import { standingIcon } from '#art/kit/icon';
import { gifts } from '#content/items/partners/gifts';

/** Presents for partners. Three are on the counter at a time, so each has a file of its own. */
export default [...new Set(Object.values(gifts).flatMap((ofStage) => ofStage.map(({ icon }) => icon)))].map((name) =>
  picture(`present/${name}.png`, standingIcon(name, 108), { scale: 1.5 }),
);
