import type { PlayerRecord } from './PlayerRecord';

/** What the record counts for one day only. Both ends begin anew at midnight: the server tells it at the login alone. */
export const dayCounters = [
  'age_buff_num',
  'age_count',
  'battle_reward',
  'borrow_num',
  'clothes_rand_num',
  'clothes_sign',
  'daily_task',
  'dfw_adv',
  'fight_auto_num',
  'fight_num',
  'friend_coin_limit',
  'llk_num',
  'mod_ex',
  'monthcard_flag',
  'out_count',
  'piece_adv',
  'qgr_num',
  'share_num',
  'turn_num',
] as const satisfies (keyof PlayerRecord)[];
