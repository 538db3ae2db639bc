import { tables } from '#content/tables';
import { daySeconds } from '#game/module/home/homeRules';
import { DAYS_PER_YEAR } from '#protocol/constants';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import type { HeadlessClient } from './HeadlessClient';
import type { Offer, Shop } from './Shop';

/** Better pay that comes too late to make up for its price, and outfits: bought on the way when they seem cheap. */
const TREAT = 3;
/** Flowers that are kept for the daily needs. */
const FLOWER_RESERVE = 40;

/**
 * What the player wants next: the cheapest thing, where what he needs or is asked to get looks cheaper than it is. He
 * saves up for it when he can't pay it yet. `payFactor` is that of his habits.
 */
export function nextWish(client: HeadlessClient, shop: Shop, payFactor: number): Offer | undefined {
  const { exp, stage } = client.record;
  const { max_exp } = tables.age_type.find((age) => age.stage_id === stage)!;
  const secondsLeft = (max_exp - exp) * daySeconds(tables.age_type, Math.floor(exp / DAYS_PER_YEAR));
  // Better pay should have made up for its price before the next stage is near.
  const worthwhile = 0.3 * secondsLeft * payFactor;
  const equipped = new Set<number>(shop.usableItems.map((item) => item.train_type));
  const { mainTask } = client;

  const feltPrice = ({ kind, id, price, payback, attribute }: Offer) => {
    const asked = mainTask?.type === kind && mainTask.tagk === id ? 0.5 : 1;
    if (kind === MainTaskType.WORK_LV) return price * asked * (payback! > worthwhile ? TREAT : 0.6);
    if (kind === MainTaskType.BUY_STUDY) return price * asked * (equipped.has(attribute!) ? 0.8 : 0.25);
    return price * asked * (kind === MainTaskType.CHANGE_CLOTHES ? TREAT : 1);
  };
  const wishes = shop.offers().map((offer) => ({ offer, felt: feltPrice(offer) }));
  return wishes.sort((a, b) => a.felt - b.felt)[0]?.offer;
}

/** Presents are the goal to save flowers for; those for coins wait until the room is complete. */
export function payableGift(client: HeadlessClient, shop: Shop): Offer | undefined {
  const { flower, money } = client.record;
  return shop
    .giftOffers()
    .find(({ currency, price }) =>
      currency === PurchaseType.Flower
        ? flower >= price + FLOWER_RESERVE
        : money >= price && shop.missingFurniture.length === 0,
    );
}
