import { chance } from '#engine';

export const RandomUtil = {
  randomArray<Item>(array: readonly Item[] | null | undefined): Item | null {
    if (!array?.length) {
      console.warn('arr is null');
      return null;
    }
    return array[Math.floor(chance() * array.length)] as Item;
  },

  /** A whole number between the two bounds, both included; the bounds come up half as often as what lies between. */
  getRandomNum(a: number, b: number): number {
    const low = Math.min(a, b);
    return Math.round(low + chance() * (Math.max(a, b) - low));
  },
};
