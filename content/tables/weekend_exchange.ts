import { ExchangeCostType } from '#protocol/enums/ExchangeCostType';
import { ItemType } from '#protocol/enums/ItemType';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    weekend_exchange: WeekendExchangeRow;
  }
}

export interface WeekendExchangeRow {
  id: number;
  stage_id: number;
  cost_type: ExchangeCostType;
  cost: number;
  type: ItemType;
  item_id: number;
  /** Amount; coins count in seconds of income. */
  num: number;
  /** Exchanges a day. */
  exchange_max: number;
  /** Badge in the folder "weekend", without ".png". */
  tag: string;
}

const NEW = 'zmhd_icon_04';
const RARE = 'zmhd_icon_05';

export default table(
  'weekend_exchange',
  [
    ...stage(1, [stars(), coins(1), energy(), flowers()]),
    ...stage(2, [stars(), coins(1), energy(), flowers()]),
    ...stage(3, [stars(), coins(1), pieces(4), forCat(4, 21)]),
    ...stage(4, [stars(), coins(3), pieces(10), forCat(10, 11)]),
    ...stage(5, [stars(), coins(3), pieces(10), forCat(10, 17)]),
    ...stage(6, [stars(), coins(3), pieces(10), forCat(10, 27)]),
  ],
  { tag: 'weekend/' },
);

type Offer = Omit<WeekendExchangeRow, 'id' | 'stage_id'>;

function stage(stage_id: number, offers: Offer[]): WeekendExchangeRow[] {
  return offers.map((offer, index) => ({ id: stage_id * 4 - 3 + index, stage_id, ...offer }));
}

function stars(): Offer {
  return { ...offer(0, ItemType.STAR, 5, 10, NEW), cost_type: ExchangeCostType.Ad };
}

/** All of a day's coins together are not quite what a day of playing brings. */
function coins(cost: number): Offer {
  return offer(cost, ItemType.MONEY, 10_000, 10);
}

function energy(): Offer {
  return offer(2, ItemType.ENERGY, 50, 10);
}

function flowers(): Offer {
  return offer(1, ItemType.FLOWER, 1, 10, RARE);
}

function pieces(cost: number): Offer {
  return offer(cost, ItemType.ClothingChip, 10, 5);
}

function forCat(cost: number, item_id: number): Offer {
  return { ...offer(cost, ItemType.PetInterAction, 1, 8, RARE), item_id };
}

function offer(cost: number, type: ItemType, num: number, exchange_max: number, tag = ''): Offer {
  return { cost_type: ExchangeCostType.Star, cost, type, item_id: 0, num, exchange_max, tag };
}
