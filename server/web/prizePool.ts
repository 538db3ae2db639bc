import { prizePoolState } from '../state/cash';
import { keeperOf } from '../state/flowerBoard';

export const PRIZE_POOL_PATH = '/fission/config';

/** What the service of the cash activity says, with amounts in yuan as texts. */
export const prizePool = (world: Parameters<typeof keeperOf>[0]): object => ({
  code: 1,
  data: {
    remain_prize_pool: (prizePoolState.of(keeperOf(world)) / 100).toFixed(2),
    init_prize_pool: '',
    withdraw_money: '0',
  },
});
