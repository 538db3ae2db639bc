/** Draws one of several, each as likely as its weight among the others. `luck` runs from 0 up to, but not including, 1. */
export function drawByWeight<Item>(
  items: readonly Item[],
  weightOf: (item: Item) => number,
  luck: number,
): Item | undefined {
  let left = luck * items.reduce((sum, item) => sum + weightOf(item), 0);
  return items.find((item) => {
    left -= weightOf(item);
    return left < 0;
  });
}
