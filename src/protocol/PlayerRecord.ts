import type { ItemType } from './enums/ItemType';

/** The five attributes by the names they have in the player's record. */
export type AttributeName = 'morality' | 'wisdom' | 'physical' | 'taste' | 'labour';

/**
 * One player as the server keeps and sends it: the login reply holds every key. Times are whole seconds of the server's
 * clock, flags are 0 or 1. What a feature stores beyond these keys lives in its own section on the server.
 */
export interface PlayerRecord extends Record<AttributeName, number> {
  // Who plays
  account: string;
  id: number;
  name: string;
  /** A picture's path or address; empty for the standard one. */
  face: string;
  face_co: number;
  /** 1 male, anything else female. */
  sex: number;
  /** 1 once name and picture were chosen. */
  authorization: number;
  /** 1 only in the login that created the player. */
  bNewUser: number;
  register_time: number;
  login_time: number;
  logout_time: number;
  signature: string;
  accept_friend: number;
  accept_message: number;
  /** 0 real name unknown, 1 minor, 2 adult. */
  canPlay: number;
  /** Seconds played, as far as play-time limits count them. */
  onLineTime: number;
  channel: string;
  /** The player whose link brought this one in. */
  inviting_uid: number;
  chat_ban_time: number;

  // The child
  son_name: string;
  /** Days lived; 365 make a year. */
  exp: number;
  /** Stage of life, 1 to 8. */
  stage: number;
  /** 0 growing, 1 a birthday is due, 2 the next stage is due. */
  if_change: number;
  /** When the current day of life began. */
  add_time: number;
  school: number;
  /** 1 once the player muted the notice of a closed enrolment. */
  school_note: number;
  /** End of the hired time robot's help. */
  age_buff_time: number;
  /** Time robots hired today. */
  age_buff_num: number;
  /** Time robots paid for so far; sets the next price. */
  age_count: number;
  up_sign: number;

  // Study
  learn_id: number;
  /** Milliseconds since 1970 up to which the points are counted. */
  learn_time: number;
  /** Points of the running study that are still to be learned. */
  learn_exp: number;
  learn_buff: number;
  learn_debuff: number;
  /** What school has brought of each attribute, by its item, while the player was away. Shown once. */
  off_exp: Partial<Record<ItemType, number>>;
  build_num: number;
  morality_buff: number;
  wisdom_buff: number;
  physical_buff: number;
  taste_buff: number;
  labour_buf: number;

  // Energy and moods
  energy_num: number;
  /** 0 awake, 1 resting, 2 recovering quickly. */
  energy_state: number;
  energy_time: number;
  mood_user: number;
  /** Since when the mood recovers on an outing. */
  mood_user_time: number;
  /** When the mood was last checked against the garbage. */
  mood_user_laji: number;
  /** The cat's mood. */
  mood: number;
  /** How close the cat and the child are. */
  close: number;
  /** What the player can still do with partners today. */
  mod_num: number;
  mod_ex: number;

  // Currencies and counters
  money: number;
  flower: number;
  /** Pieces for outfits. */
  chip: number;
  star: number;
  /** Lucky envelopes. */
  lsf_num: number;
  /** Cash in hundredths. */
  red_rmb_num: number;
  adv_jump: number;
  friend_coin: number;
  /** Friend coins already earned today. */
  friend_coin_limit: number;
  /** Share rewards taken today. */
  share_num: number;
  cash: number;
  cash_invite: number;
  cash_sign: number;
  show_red: number;
  adv_num: number;

  // Work and garbage
  stop_work: number;
  /** The day of life on which work last stopped. */
  last_stop_work: number;
  garbage_num: number;
  auto_clean: number;
  garbage_de: number;
  garbage_zhi: number;
  garbage_ti: number;
  garbage_mei: number;
  garbage_lao: number;
  cat_de: number;
  cat_zhi: number;
  cat_ti: number;
  cat_mei: number;
  cat_lao: number;

  // Outings, battles, guide and days
  out_id: number;
  out_time: number;
  out_item: number;
  out_adv: number;
  out_count: number;
  out_cd: number;
  fight_num: number;
  fight_auto_num: number;
  battle_reward: number;
  /** The last step of the beginners' guide that is done; 5 is its end. */
  guide: number;
  /** Bit mask of the explained features. */
  guide_func: number;
  daily_task: number;
  sign_day: number;
  /** Day of the last sign-in as YYYYMMDD. */
  sign_time: string;

  // Mini-games: the lucky wheel (turn), the link match (llk), the coin rain (qgr) and the run over the island (dfw)
  turn_num: number;
  llk_num: number;
  qgr_num: number;
  dfw_num: number;
  dfw_step: number;
  dfw_free: number;
  dfw_adv: number;
  /** What the die will show next. */
  dfw_dice: number;
  /** Pieces of holiday photos that films have brought today. */
  piece_adv: number;
  week_invite: number;
  week_chip: number;
  turn_over: number;
  turn_rand_num: number;
  turn_last: number;

  // Clothes, talents (spe) and cram school (bk)
  /** The outfit worn; 0 is the stage's own. */
  clothes_id: number;
  clothes_sign: number;
  clothes_over: number;
  clothes_last: number;
  clothes_rand_num: number;
  clothes_info: number;
  spe_num: number;
  spe_learn_time: number;
  spe_learn_sub: number;
  spe_learn_b: number;
  spe_learn_t: number;
  spe_add_time: number;
  spe_last_time: number;
  gift_cd: number;
  bk_id: number;
  bk_begin: number;
  bk_left: number;
  bk_buff_begin: number;
  bk_buff_left: number;
  bk_debuff_begin: number;

  // Friends and fans
  like_num: number;
  adlike_num: number;
  friend_give: number;
  friend_get: number;
  new_message: number;

  // Shop
  monthcard: number;
  monthcard_flag: number;
  monthcard_type: number;
  /** Bit (kind - 1) is set for each kind of first pack bought. */
  first_pay: number;
  pass_check: number;
  borrow_num: number;
  borrow_first: number;
}
