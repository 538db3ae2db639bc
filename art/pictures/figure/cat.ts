import { atlas } from '#art/atlas';
import { catParts, catThings } from '#art/figure/cat';
import { part, thingParts } from '#art/figure/parts';
import { things } from '#art/figure/things';

const { shadow, zzz } = things(3);

export default atlas('cat', {
  ...Object.fromEntries(
    Object.entries(catParts()).map(([name, svg]) => [`${name}.png`, part(svg, { left: 96, up: 104, down: 110 })]),
  ),
  ...thingParts({ ...catThings(), shadow, zzz }),
});
