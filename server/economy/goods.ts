import { cutToHundredths } from '#protocol/cutToHundredths';
import { ItemType } from '#protocol/enums/ItemType';
import type { AttributeName } from '#protocol/PlayerRecord';
import { type Reward, readRewards } from '#protocol/rewards';
import type { ReceivedGoods } from '#protocol/routes/pushes';
import type { Context } from '../handler';
import { energyMaximum, recoverEnergy } from '../state/energy';
import { payWork, workIncome } from '../state/work';
import { countForYear } from '../state/years';

/** What is just a number in the record, and the key under which the client hears of a gain. */
const COUNTED = {
  [ItemType.MONEY]: { key: 'money', push: 10001 },
  [ItemType.FLOWER]: { key: 'flower', push: 10003 },
  [ItemType.ClothingChip]: { key: 'chip', push: 10006 },
  [ItemType.ENERGY]: { key: 'energy_num', push: 10007 },
  [ItemType.STAR]: { key: 'star', push: 10008 },
  [ItemType.SPE_NUM]: { key: 'spe_num', push: 10009 },
  [ItemType.OUT_SPEED_CARD]: { key: 'out_cd', push: 10010 },
  [ItemType.TALENT_CARD]: { key: 'gift_cd', push: 10011 },
  [ItemType.FRIEND_COIN]: { key: 'friend_coin', push: 10012 },
  [ItemType.ADV_JUMP]: { key: 'adv_jump', push: 10014 },
} as const;

const ATTRIBUTES: Partial<Record<ItemType, AttributeName>> = {
  [ItemType.DE]: 'morality',
  [ItemType.ZHI]: 'wisdom',
  [ItemType.TI]: 'physical',
  [ItemType.MEI]: 'taste',
  [ItemType.LAO]: 'labour',
};

export type CountedItem = keyof typeof COUNTED;

type Giver = (context: Context, id: number, num: number) => void;
const givers = new Map<ItemType, Giver>();

/** Names who hands out a kind of thing that has a list of its own. The giver also sends the push of that kind. */
export function givesItem(type: ItemType, giver: Giver): void {
  givers.set(type, giver);
}

/** Takes the price, or takes nothing and says no. The reply has to carry what is left. */
export function pay(context: Context, type: CountedItem, price: number): boolean {
  const { record } = context.player;
  const { key } = COUNTED[type];
  if (type === ItemType.ENERGY) recoverEnergy(context);
  // The coins that the player sees may have come in since the server last counted them.
  if (type === ItemType.MONEY) payWork(context);
  if (!(price >= 0 && record[key] >= price)) return false;
  record[key] -= price;
  return true;
}

/** Adds without a word, for a gain that the reply itself tells. */
export function add(context: Context, type: CountedItem, num: number): void {
  const { record } = context.player;
  const { key } = COUNTED[type];
  if (type === ItemType.ENERGY) recoverEnergy(context);
  record[key] += num;
  if (type === ItemType.FLOWER) countForYear(context.player, 'flower', num);
  if (type === ItemType.ENERGY) record.energy_num = Math.min(record.energy_num, energyMaximum(context));
}

/** Adds and tells the client by push, for everything that the reply doesn't carry. Sent both ways it would count twice. */
export function give(context: Context, rewards: readonly Reward[]): void {
  const received: ReceivedGoods = {};
  for (const { type, num, id = 0 } of rewards) {
    const attribute = ATTRIBUTES[type];
    if (isCounted(type)) {
      const { push } = COUNTED[type];
      add(context, type, num);
      received[push] = (received[push] ?? 0) + num;
    } else if (attribute) {
      addAttribute(context, attribute, num);
      received[10002] ??= {};
      received[10002][attribute] = (received[10002][attribute] ?? 0) + num;
    } else {
      const giver = givers.get(type);
      if (!giver) throw new Error(`Nobody hands out ${ItemType[type] ?? type}.`);
      giver(context, id, num);
    }
  }
  if (Object.keys(received).length > 0) context.push('onUserAttr', received);
}

/** Most tables write a reward of coins as seconds of work, or as another number of them. Here it becomes coins. */
export function withIncome(context: Context, rewards: readonly Reward[], secondsEach = 1): Reward[] {
  const coins = (num: number) => Math.floor(num * secondsEach * workIncome(context));
  return rewards.map((reward) => (reward.type === ItemType.MONEY ? { ...reward, num: coins(reward.num) } : reward));
}

/** A box is opened as it is handed over. */
givesItem(ItemType.BOX, (context, id, num) => {
  const box = context.tables.box.get(id);
  if (!box) throw new Error(`There is no box ${id}.`);
  give(
    context,
    readRewards(box.reward).map((reward) => ({ ...reward, num: reward.num * num })),
  );
});

export function addAttribute({ player: { record } }: Context, name: AttributeName, points: number): void {
  record[name] = cutToHundredths(record[name] + points);
}

/** Is there anybody who hands this out? */
export const canGive = (type: ItemType): boolean =>
  isCounted(type) || Object.hasOwn(ATTRIBUTES, type) || givers.has(type);

export const isCounted = (type: ItemType): type is CountedItem => Object.hasOwn(COUNTED, type);
