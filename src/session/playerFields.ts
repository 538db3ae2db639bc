import type { PlayerRecord } from '#protocol/PlayerRecord';

/** The fields of the player record that hold a value just as the server sent it. */
export type PlayerFields = Omit<
  PlayerRecord,
  // kept under another name
  | 'id'
  | 'if_change'
  | 'onLineTime'
  // kept as lists
  | `garbage_${'de' | 'zhi' | 'ti' | 'mei' | 'lao'}`
  | `cat_${'de' | 'zhi' | 'ti' | 'mei' | 'lao'}`
  // kept in holders
  | 'cash'
  | 'cash_invite'
  | 'cash_sign'
> & { character_id: PlayerRecord['id']; change: PlayerRecord['if_change']; onlineTime: PlayerRecord['onLineTime'] };

interface Row {
  /** The server's name of the field, where it is another one. */
  from?: keyof PlayerRecord;
  get?: string;
  set?: string;
}

/**
 * Every field with the operations that only read it or only store it.
 * Where a change has a rule or must be announced, `UserInfo` has the setter.
 */
const playerFields = {
  account: { get: 'getAccount', set: 'setAccount' },
  character_id: { from: 'id', get: 'getCharacterId' },
  name: { get: 'getName', set: 'setName' },
  face: { set: 'setFace' },
  face_co: { get: 'getFaceCo', set: 'setFaceCo' },
  sex: { get: 'getSex', set: 'setSex' },
  authorization: { get: 'getAuthorization', set: 'setAuthorization' },
  bNewUser: { get: 'getNewUser' },
  register_time: { get: 'getRegisterTime' },
  login_time: { get: 'getLoginTime' },
  signature: { get: 'getSignature', set: 'setSignature' },
  accept_friend: { get: 'getAcceptFriend', set: 'setAcceptFriend' },
  accept_message: { get: 'getAcceptMessage' },
  canPlay: { get: 'getCanPlay', set: 'setCanPlay' },
  onlineTime: { from: 'onLineTime', get: 'getOnlineTime', set: 'setOnlineTime' },
  logout_time: {},
  channel: { get: 'getChannel', set: 'setChannel' },
  inviting_uid: {},
  chat_ban_time: {},

  exp: { get: 'getExp' },
  stage: { get: 'getStage', set: 'setStage' },
  change: { from: 'if_change', get: 'getChange' },
  add_time: { get: 'getAddTime', set: 'setAddTime' },
  son_name: {},
  school: { get: 'getSchool', set: 'setSchool' },
  school_note: { get: 'getSchoolNote', set: 'setSchoolNote' },
  age_buff_time: { get: 'getAgeBuffTime' },
  age_buff_num: { get: 'getAgeBuffNum', set: 'setAgeBuffNum' },
  age_count: { get: 'getAgeCount' },
  up_sign: {},

  morality: {},
  wisdom: {},
  physical: {},
  taste: {},
  labour: {},
  learn_id: { get: 'getLearnId', set: 'setLearnId' },
  learn_time: { get: 'getLearnTime', set: 'setLearnTime' },
  learn_exp: { get: 'getLearnExp' },
  learn_buff: { get: 'getLearnBuff', set: 'setLearnBuff' },
  learn_debuff: { get: 'getLearnDebuff', set: 'setLearnDebuff' },
  off_exp: { get: 'getOffAttrExp' },
  build_num: { get: 'getBuildNum', set: 'setBuildNum' },
  morality_buff: {},
  wisdom_buff: {},
  physical_buff: {},
  taste_buff: {},
  labour_buf: {},

  energy_num: { get: 'getEnergyNum' },
  energy_state: { get: 'getEnergyState', set: 'setEnergyState' },
  energy_time: { get: 'getEnergyTime', set: 'setEnergyTime' },
  mood_user: { get: 'getUserMood' },
  mood_user_time: { get: 'getUserMoodTime', set: 'setUserMoodTime' },
  mood_user_laji: { get: 'getUserMoodLajiTime', set: 'setUserMoodLajiTime' },
  mood: { get: 'getPetMood', set: 'updateMood' },
  close: { get: 'getPetClose', set: 'updateClose' },
  mod_num: { get: 'getNpcMood' },
  mod_ex: { get: 'getNpcMoodEx' },

  money: { get: 'getMoney' },
  flower: { get: 'getFlower' },
  chip: { get: 'getChip' },
  star: { get: 'getStar' },
  lsf_num: { get: 'getLsfNum' },
  red_rmb_num: { get: 'getRMBNum' },
  adv_jump: { get: 'getAdvJump' },
  friend_coin: { get: 'getFriendCoin' },
  friend_coin_limit: { get: 'getFriendCoinLimit' },
  share_num: { get: 'getShareRewarTimes' },
  show_red: { get: 'getShowRed' },
  adv_num: { get: 'getAdvNum', set: 'setAdvNum' },

  stop_work: { get: 'getStopWork', set: 'setStopWork' },
  last_stop_work: { get: 'getLastStopWork', set: 'setLastStopWork' },
  garbage_num: { get: 'getGarbageNum', set: 'setGarbageNum' },
  auto_clean: { get: 'getAutoCleanTime' },

  out_id: { get: 'getOutId', set: 'setOutId' },
  out_time: { get: 'getOutTime', set: 'setOutTime' },
  out_item: { get: 'getOutItem', set: 'setOutItem' },
  out_adv: { get: 'getOutAdv', set: 'setOutAdv' },
  out_count: { get: 'getOutCount' },
  out_cd: { get: 'getOutCdNum', set: 'setOutCdNum' },
  fight_num: { get: 'getFightTime' },
  fight_auto_num: { get: 'getAutoFightNum' },
  battle_reward: { get: 'getBattleReward' },
  guide: { get: 'getGuide', set: 'setGuide' },
  guide_func: { get: 'getGuideFun', set: 'setGuideFun' },
  daily_task: { get: 'getDailyTask', set: 'setDailyTask' },
  sign_day: { get: 'getSignDay', set: 'setSignDay' },
  sign_time: { get: 'getSignTime' },

  turn_num: { get: 'getTurnNum' },
  llk_num: { get: 'getLLKNum', set: 'setLLKNum' },
  qgr_num: { get: 'getCoinRainNum', set: 'setCoinRainNum' },
  dfw_num: { get: 'getDfwNum', set: 'setDfwNum' },
  dfw_step: { get: 'getDfwStep', set: 'setDfwStep' },
  dfw_free: { get: 'getDfwFree', set: 'setDfwFree' },
  dfw_adv: { get: 'getDfwAdv', set: 'setDfwAdv' },
  dfw_dice: { get: 'getDfwDice', set: 'setDfwDice' },
  piece_adv: { get: 'getPieceAdv', set: 'setPieceAdv' },
  week_invite: { get: 'getWeekInvite', set: 'setWeekInvite' },
  week_chip: { get: 'getWeekChip', set: 'setWeekChip' },
  turn_over: { get: 'getTurnOver', set: 'setTurnOver' },
  turn_rand_num: { get: 'getTurnRandNum', set: 'setTurnRandNum' },
  turn_last: { get: 'getTurnLast', set: 'setTurnLast' },

  clothes_id: {},
  clothes_sign: { get: 'getClothesSign' },
  clothes_over: { get: 'getClothesOverTime' },
  clothes_last: { get: 'getClothesLastTime' },
  clothes_rand_num: { get: 'getClothesRandNum' },
  clothes_info: { get: 'getSpecialId' },
  spe_num: { get: 'getSpeNum' },
  spe_learn_time: { get: 'getSpelearnTime', set: 'setSpelearnTime' },
  spe_learn_sub: { get: 'getSpelearnSub', set: 'setSpelearnSub' },
  spe_learn_b: { get: 'getSpeLearnB' },
  spe_learn_t: { get: 'getSpeLearnT', set: 'setSpeLearnT' },
  spe_add_time: { get: 'getSpeAddTime', set: 'setSpeAddTime' },
  spe_last_time: { set: 'setSpeLastTime' },
  gift_cd: { get: 'getTalentCdNum', set: 'setTalentCdNum' },
  bk_id: { get: 'getCramId', set: 'setCramId' },
  bk_begin: { get: 'getCramStartTime', set: 'setCramStartTime' },
  bk_left: { get: 'getCramRemainingTime' },
  bk_buff_begin: { get: 'getCramBuffTime', set: 'setCramBuffTime' },
  bk_buff_left: { get: 'getCramBuffRemainingTime', set: 'setCramBuffRemainingTime' },
  bk_debuff_begin: { get: 'getCramDebuffTime', set: 'setCramDebuffTime' },

  like_num: { get: 'getLikeNum' },
  adlike_num: { get: 'getAdLikeNum' },
  friend_give: { get: 'getFriendGive', set: 'setFriendGive' },
  friend_get: { get: 'getFriendGet', set: 'setFriendGet' },
  new_message: { get: 'getNewMessage', set: 'setNewMessage' },

  monthcard: { get: 'getMonthCard', set: 'setMonthCard' },
  monthcard_flag: { get: 'getMonthCardFlag', set: 'setMonthCardFlag' },
  monthcard_type: { get: 'getMonthCardType', set: 'setMonthCardType' },
  first_pay: { get: 'getFirstPay', set: 'setFirstPay' },
  pass_check: { get: 'getPassCheck', set: 'setPassCheck' },
  borrow_num: { get: 'getBrrorwNumber', set: 'updateBrrowNumber' },
  borrow_first: { get: 'getIsFirstBorrow', set: 'updateBrorrowFirst' },
} as const satisfies Record<keyof PlayerFields, Row>;

type Table = typeof playerFields;
type GetterName<K extends keyof Table> = Table[K] extends { get: infer Name extends string } ? Name : never;
type SetterName<K extends keyof Table> = Table[K] extends { set: infer Name extends string } ? Name : never;

/** `getExp(): number`, `setStage(value: number): void` and so on, for every row of the table. */
type PlayerAccessors = { [K in keyof Table as GetterName<K>]: () => PlayerFields[K] } & {
  [K in keyof Table as SetterName<K>]: (value: PlayerFields[K]) => void;
};

/** The fields, and on the prototype the operations of the table. */
export const PlayerFieldsBase = class {} as new () => PlayerFields & PlayerAccessors;

const rows = Object.entries<Row>(playerFields);

for (const [field, { get, set }] of rows) {
  const prototype: Record<string, unknown> = PlayerFieldsBase.prototype;
  if (get) {
    prototype[get] = function (this: Record<string, unknown>) {
      return this[field];
    };
  }
  if (set) {
    prototype[set] = function (this: Record<string, unknown>, value: unknown) {
      this[field] = value;
    };
  }
}

/** The fields of the table out of what the server sent; what it left out has no value. */
export function takeFields(sent: Partial<PlayerRecord>): PlayerFields {
  return Object.fromEntries(
    rows.map(([field, { from }]) => [field, sent[from ?? (field as keyof PlayerRecord)]]),
  ) as unknown as PlayerFields;
}
