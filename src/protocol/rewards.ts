import { ItemType } from './enums/ItemType';

export interface Reward {
  type: ItemType;
  num: number;
  /** Which one, for kinds that have many: an outfit, a card. */
  id?: number;
}

/** Points of the child's own attributes. */
export const isAttribute = ({ type }: Pick<Reward, 'type'>): boolean => type >= ItemType.DE && type <= ItemType.LAO;

/**
 * Rewards as the tables write them: "8888:300_8891:50" is 300 coins and 50 flowers. Where a kind has many, the one that
 * is meant stands in the middle: "8905:10002:1".
 */
export function readRewards(text: string): Reward[] {
  return text.split('_').flatMap((part) => {
    const numbers = part.split(':').map(Number);
    const [type = 0, id = 0, num = 0] = numbers.length > 2 ? numbers : [numbers[0], 0, numbers[1]];
    return type ? [{ type, id, num }] : [];
  });
}
