import type { Tables } from '#content/table';
import { ItemType } from '#protocol/enums/ItemType';
import type { Reward } from '#protocol/rewards';

/** What `type` says in the calendar of presents. */
const OUTFIT = 2;

/** What a day of the calendar brings. */
export const presentOf = ({ type, data, num }: Tables['sign_in_type']): Reward =>
  type === OUTFIT ? { type: ItemType.CLOTHES, id: data, num } : { type: data, num };
