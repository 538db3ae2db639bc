import { atlas } from '#art/atlas';
import { outfits } from '#art/figure/outfits';
import { headParts, outfitParts, thingParts } from '#art/figure/parts';
import { stages } from '#art/figure/proportions';
import { things } from '#art/figure/things';

const folderOf = (stage: number) => `stage${stage}/action`;

/** One atlas a stage for what all outfits share, and a small one for each outfit, loaded when it is worn or tried on. */
export default [
  ...stages.map((stage) => atlas(folderOf(stage), { ...headParts(stage), ...thingParts(things(stage)) })),
  ...Object.entries(outfits).map(([id, { stage }]) =>
    atlas(`${folderOf(stage)}/${id}`, outfitParts(Number(id)), { folder: folderOf(stage) }),
  ),
];
