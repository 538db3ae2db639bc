import type { AllTables } from '#content/tables';
import { ItemType } from '#protocol/enums/ItemType';
import { textIn } from '../archive';
import { place } from './references';

/** Columns with rewards: item kind and amount, or item kind, item and amount; several are joined by "_". */
const rewardColumns: Partial<Record<keyof AllTables, readonly string[]>> = {
  box: ['reward'],
  clean_type: ['reward', 'special_reward'],
  clothes_type: ['train_award'],
  daily_task_type: ['reward'],
  friend_shop: ['reward'],
  gift_package_type: ['gift_package'],
  grow_task: ['reward'],
  invite_task: ['reward'],
  lianliankan_reward: ['reward', 'reward2'],
  mainline_task: ['reward'],
  notice: ['reward'],
  out_type: ['reward2'],
  pay_first: ['reward'],
  pay_gasbag: ['reward'],
  pay_gift: ['reward'],
  shop_type: ['reward'],
};

/** The table that the item of a reward is looked up in. */
const itemTables: Partial<Record<ItemType, keyof AllTables>> = {
  [ItemType.BOX]: 'box',
  [ItemType.CLOTHES]: 'clothes_type',
  [ItemType.OUT_ITEM]: 'out_item',
  [ItemType.PetInterAction]: 'cat_inter',
};

export function rewardsIn(tables: AllTables): { reward: string; at: string }[] {
  return Object.entries(rewardColumns).flatMap(([name, columns]) =>
    tables[name as keyof AllTables].flatMap((row) =>
      columns.flatMap((column) => {
        const rewards = textIn(row, column).split('_').filter(Boolean);
        return rewards.map((reward) => ({ reward, at: place(name, row, column) }));
      }),
    ),
  );
}

export const brokenRewards = (tables: AllTables): string[] =>
  rewardsIn(tables).flatMap(({ reward, at }) => mistakeIn(reward, tables).map((text) => `${at}: ${text}`));

/** Every kind of goods that the game promises. */
export const promisedKinds = (tables: AllTables): ItemType[] => [
  ...new Set(rewardsIn(tables).map(({ reward }) => Number.parseInt(reward, 10))),
];

function mistakeIn(reward: string, tables: AllTables): string[] {
  const [type = 0, ...rest] = reward.split(':').map(Number);
  if (!ItemType[type] || rest.length === 0 || rest.some(Number.isNaN)) return [`"${reward}" is no reward.`];
  const table = itemTables[type as ItemType];
  const [item] = rest;
  if (!table || rest.length < 2 || item === undefined || tables[table].get(item)) return [];
  return [`there is no ${table} ${item}.`];
}
