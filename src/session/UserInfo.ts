import { textOf } from '#app/common/textOf';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { EventData } from '#app/event/EventArguments';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { clock } from '#engine';
import { ATTRIBUTES, attributeNames } from '#protocol/attributeNames';
import { DAYS_PER_YEAR, ENERGY_MAX, MOOD_MAX } from '#protocol/constants';
import { cutToHundredths } from '#protocol/cutToHundredths';
import { dayCounters } from '#protocol/dayCounters';
import { defaultClothes } from '#protocol/defaultClothes';
import type { AttrType } from '#protocol/enums/AttrType';
import type { AttributeName, PlayerRecord } from '#protocol/PlayerRecord';
import { CashValue } from './CashValue';
import { type PlayerFields, PlayerFieldsBase, takeFields } from './playerFields';

const DEFAULT_FACE = 'npc/mom_smile.jpg';
/** Texts that name the life stages, from the baby on; the last one also stands for every later stage. */
const STAGE_NAMES: readonly TextId[] = [
  TextId.newborn,
  TextId.toddler,
  TextId.kindergarten,
  TextId.lowerGrades,
  TextId.upperGrades,
  TextId.middleSchool,
  TextId.highSchool,
];

const SATURDAY = 6;

/** What begins anew each day. */
const SHOWN_FOR_A_DAY = [
  ...[EventName.UpdateToday, EventName.SIGN, EventName.UpdateTurnNum, EventName.RefreshPkTimes],
  ...[EventName.UPDATE_AGE_SPEED_COUNT, EventName.UPDATE_OUT_FLOWER_COUNT],
];
/** What the home and open screens show of the record, beside the attributes. */
const SHOWN = [
  ...SHOWN_FOR_A_DAY,
  ...[EventName.UpdateMoney, EventName.UpdateFlower, EventName.UpdateExp, EventName.UpgradeChange],
  ...[EventName.CHANGE_ENERGY_STATE, EventName.UpdateEnergy, EventName.REFRESH_USER_MOOD],
  ...[EventName.AGE_BUFF_TIME_UPDATE, EventName.OutStateChange, EventName.StudySpeedUp],
  ...[EventName.UpdateChildName, EventName.UpdateSignature],
  ...[EventName.UpdateChip, EventName.UpdateStar, EventName.UPDATE_SPE_NUM, EventName.UPDATE_FRIEND_COIN],
  ...[EventName.UPDATE_ADV_JUMP, EventName.UpdateBabyRunRandomTimes, EventName.RefreshAutoTrashState],
  ...[EventName.UPDATE_LSF_NUM, EventName.UPDATE_RMB_NUM, EventName.UPDATE_CASH_EVENT],
  ...[EventName.RECOVER_SPE_ADD_NUM, EventName.UPDATE_CZ_PASS_CHECK],
];

/** How much of it there is room for. */
interface PlayerLimits {
  getEnergyMaxValue(): number;
  getMoodMax(): number;
  /** Friend coins that can be collected in a day. */
  getFriendMax(usual: number): number;
}

type NumberField = { [K in keyof PlayerFields]: PlayerFields[K] extends number ? K : never }[keyof PlayerFields];

/**
 * One player as the server knows them, kept current by replies and pushes.
 *
 * The session has one record for its player and rewrites it at every login, so it can be kept; its values can't.
 * Friends have records of their own, without a clock. Operations that only read or store a field stand in the table of
 * `playerFields`; the ones below have a rule or tell the screens of the change.
 */
export class UserInfo extends PlayerFieldsBase {
  /** What cleaning has already brought, for the five attributes in the order of `AttrType`. */
  garbage_reward: number[] = [];
  /** The same for the cat. */
  cat_reward: number[] = [];
  cash!: CashValue;
  cash_invite!: CashValue;
  cash_sign!: CashValue;
  /** What is left in the prize pool of the cash red bag, in hundredths. Its own service tells it, and no login. */
  readonly cash_over = new CashValue(0);

  /** The talents put theirs here. */
  limits: PlayerLimits = {
    getEnergyMaxValue: () => ENERGY_MAX,
    getMoodMax: () => MOOD_MAX,
    getFriendMax: (usual) => usual,
  };

  private stage_name = '';
  private serverMoney?: number;
  private server_time = 0;
  private clientTime = 0;
  private serverDate?: Date;

  /** Takes over what the server sent. Tells nobody: where something is shown already, `tellAll` follows. */
  writeData(user: Partial<PlayerRecord>): void {
    const sent = user as PlayerRecord;
    Object.assign(this, takeFields(sent));
    this.clothes_last = Math.max(sent.clothes_over, sent.clothes_last);
    this.garbage_reward = [sent.garbage_de, sent.garbage_zhi, sent.garbage_ti, sent.garbage_mei, sent.garbage_lao];
    this.cat_reward = [sent.cat_de, sent.cat_zhi, sent.cat_ti, sent.cat_mei, sent.cat_lao];
    this.cash = new CashValue(sent.cash);
    this.cash_invite = new CashValue(sent.cash_invite);
    this.cash_sign = new CashValue(sent.cash_sign);
    this.updateName(sent.stage);
  }

  /** Has everything that shows the record read it anew. */
  tellAll(): void {
    for (const type of ATTRIBUTES) EventCenter.event(EventName.UpdateAttr, [type]);
    for (const event of SHOWN) EventCenter.event(event);
  }

  /** Midnight has come while somebody plays. */
  beginDay(): void {
    for (const counter of dayCounters) this[counter] = 0;
    this.cash_sign.setData(0);
    if (this.getServerDate().getDay() === SATURDAY) this.week_invite = this.week_chip = 0;
    for (const event of SHOWN_FOR_A_DAY) EventCenter.event(event);
  }

  /** Stores a value and tells whether it is a new one. */
  private store(field: NumberField, value: number): boolean {
    const isNew = this[field] !== value;
    this[field] = value;
    return isNew;
  }

  private storeAndTell(field: NumberField, value: number, event: EventName): void {
    if (this.store(field, value)) EventCenter.event(event);
  }

  private add<Event extends EventName>(
    field: NumberField,
    amount: number,
    event?: Event,
    data?: EventData<Event>,
  ): void {
    if (!amount) return;
    this.store(field, this[field] + amount);
    if (event !== undefined) EventCenter.event(event, data);
  }

  // ---- the child ----

  getAge(): number {
    return Math.floor(this.exp / DAYS_PER_YEAR);
  }

  getDay(): number {
    return this.exp % DAYS_PER_YEAR;
  }

  setExp(days: number): void {
    if (this.store('exp', days) && days % DAYS_PER_YEAR === 0) EventCenter.event(EventName.UPGRADE_AGE);
  }

  setChange(value: number): void {
    this.storeAndTell('change', value, EventName.UpgradeChange);
  }

  setAgeBuffTime(seconds: number): void {
    this.age_buff_time = seconds;
    EventCenter.event(EventName.AGE_BUFF_TIME_UPDATE);
  }

  updateAgeCount(count: number | undefined): void {
    if (count !== undefined) this.storeAndTell('age_count', count, EventName.UPDATE_AGE_SPEED_COUNT);
  }

  getStageName(): string {
    return this.stage_name;
  }

  updateName(stage: number): void {
    this.stage_name = textOf(STAGE_NAMES[stage - 1] ?? STAGE_NAMES.at(-1)!);
  }

  getSonName(): string {
    return this.son_name || '';
  }

  haveSonName(): boolean {
    return Boolean(this.son_name);
  }

  setSonName(name: string): void {
    if (!name) return;
    this.son_name = name;
    EventCenter.event(EventName.UpdateChildName);
  }

  // ---- attributes and study ----

  getAttr(type: AttrType): number {
    const field = attributeNames[type];
    return field ? this[field] : 0;
  }

  setAttr(type: AttrType, value: number): void {
    const field = attributeNames[type];
    if (field) this[field] = value;
    EventCenter.event(EventName.UpdateAttr, [type]);
  }

  /** Takes over all five from a reply. */
  setAttributes(values: Record<AttributeName, number>): void {
    for (const type of ATTRIBUTES) this.setAttr(type, values[attributeNames[type] as AttributeName]);
  }

  addAttr(type: AttrType, amount: number): void {
    this.setAttr(type, cutToHundredths(this.getAttr(type) + amount));
  }

  setLearnExp(points: number): void {
    this.learn_exp = Math.max(0, points);
  }

  getIsAttrExp(): boolean {
    return Object.keys(this.off_exp ?? {}).length > 0;
  }

  clearOffExp(): void {
    this.off_exp = {};
  }

  // ---- energy and mood ----

  setEnergyNum(value: number): void {
    const max = this.limits.getEnergyMaxValue();
    const before = this.energy_num;
    if (!this.store('energy_num', Math.min(Math.max(value, 0), max))) return;
    if (before === max) {
      // Energy comes back from the moment it is no longer full.
      this.energy_time = this.getServerTime();
      EventCenter.event(EventName.CHANGE_ENERGY_STATE);
    }
    EventCenter.event(EventName.UpdateEnergy);
  }

  isFullOfEnergy(): boolean {
    return this.energy_num >= this.limits.getEnergyMaxValue();
  }

  changeEnergyNum(amount: number): void {
    if (amount) this.setEnergyNum(this.energy_num + amount);
  }

  setUserMood(value: number): void {
    if (value === this.mood_user) return;
    const max = this.limits.getMoodMax();
    this.mood_user = Math.min(Math.max(value, 0), max);
    EventCenter.event(EventName.REFRESH_USER_MOOD);
  }

  // ---- money and other counters ----

  setMoney(value: number): void {
    this.storeAndTell('money', value, EventName.UpdateMoney);
  }

  changeMoney(amount: number, flag = false): void {
    this.add('money', amount, EventName.UpdateMoney, [flag]);
  }

  /** The coins of the last sync with the server. */
  getServerMoney(): number {
    return this.serverMoney ?? this.money;
  }

  setServerMoney(value: number): void {
    this.serverMoney = value;
  }

  setFlower(value: number): void {
    const gain = value - this.flower;
    if (!this.store('flower', value)) return;
    const direction = textOf(gain > 0 ? TextId.increased : TextId.decreased);
    EventCenter.event(EventName.TRACK, ['flower_change', direction, '', Math.abs(gain)]);
    EventCenter.event(EventName.UpdateFlower);
  }

  changeFlower(amount: number): void {
    if (!amount) return;
    this.add('flower', amount, EventName.UpdateFlower);
  }

  setStar(value: number): void {
    const gain = value - this.star;
    if (this.store('star', value)) EventCenter.event(EventName.UpdateStar, [gain]);
  }

  changeStar(amount: number): void {
    this.add('star', amount, EventName.UpdateStar, [amount]);
  }

  setChip(value: number): void {
    this.storeAndTell('chip', value, EventName.UpdateChip);
  }

  changeChip(amount: number): void {
    this.add('chip', amount, EventName.UpdateChip);
  }

  setAdvJump(value: number): void {
    this.adv_jump = value;
    EventCenter.event(EventName.UPDATE_ADV_JUMP);
  }

  addAdvJump(amount: number): void {
    this.add('adv_jump', amount, EventName.UPDATE_ADV_JUMP);
  }

  setLsfNum(value: number): void {
    this.storeAndTell('lsf_num', value, EventName.UPDATE_LSF_NUM);
  }

  addLsfNum(amount: number | undefined): void {
    this.add('lsf_num', amount ?? 0, EventName.UPDATE_LSF_NUM);
  }

  setRMBNum(value: number): void {
    this.storeAndTell('red_rmb_num', value, EventName.UPDATE_RMB_NUM);
  }

  setShowRed(value: number): void {
    this.show_red = value;
    if (value) EventCenter.event(EventName.SHOW_RED_BAG);
  }

  setFriendCoin(value: number): void {
    this.friend_coin = value;
    EventCenter.event(EventName.UPDATE_FRIEND_COIN);
  }

  changeFriendCoin(amount: number): void {
    this.add('friend_coin', amount, EventName.UPDATE_FRIEND_COIN);
  }

  setFriendCoinLimit(value: number): void {
    this.friend_coin_limit = value;
  }

  changeOutCdNum(amount: number): void {
    this.add('out_cd', amount);
  }

  changeTalentCdNum(amount: number): void {
    this.add('gift_cd', amount);
  }

  // ---- games, fights, outings, tasks ----

  setBattleReward(value: number): void {
    this.storeAndTell('battle_reward', value, EventName.UPDATE_CHALLENGE_REWARD_NUM);
  }

  setAutoFightNum(value: number): void {
    this.storeAndTell('fight_auto_num', value, EventName.RefreshAutoBattleTimes);
  }

  setFightTime(value: number): void {
    this.storeAndTell('fight_num', value, EventName.RefreshPkTimes);
  }

  setTurnNum(value: number): void {
    this.storeAndTell('turn_num', value, EventName.UpdateTurnNum);
  }

  updateOutCount(count: number | undefined): void {
    if (count !== undefined) this.storeAndTell('out_count', count, EventName.UPDATE_OUT_FLOWER_COUNT);
  }

  setSignTime(day: string): void {
    this.sign_time = day;
    EventCenter.event(EventName.SIGN);
  }

  setShareRewardTimes(value: number): void {
    this.storeAndTell('share_num', value, EventName.UpdateShareRewardTimes);
  }

  // ---- friends and fans ----

  getFace(): string {
    return this.face || DEFAULT_FACE;
  }

  setAcceptMessage(value: number): void {
    this.storeAndTell('accept_message', value, EventName.UpdateAcceptMessage);
  }

  setLikeNum(value: number): void {
    this.storeAndTell('like_num', value, EventName.FANS_NUM_REFRESH);
  }

  setAdLikeNum(value: number): void {
    this.storeAndTell('adlike_num', value, EventName.FANS_AD_NUM_REFRESH);
  }

  // ---- talents and cram school ----

  changeSpeNum(amount: number): void {
    this.add('spe_num', amount, EventName.UPDATE_SPE_NUM, [amount]);
  }

  setSpeLearnB(value: number): void {
    this.storeAndTell('spe_learn_b', value, EventName.UPDATE_SPE_COURSE_NUM);
  }

  addSplearnT(amount: number): void {
    this.spe_learn_t = Math.max(0, this.spe_learn_t + amount);
  }

  addSpelearnSub(amount: number): void {
    this.spe_learn_sub += amount;
  }

  setCranRemainingTime(seconds: number): void {
    this.bk_left = seconds;
    EventCenter.event(EventName.CRAM_REMAINING_TIME_REFRESH);
  }

  // ---- room, clothes, cat, partners ----

  setAutoCleanTime(seconds: number): void {
    this.storeAndTell('auto_clean', seconds, EventName.RefreshAutoTrashState);
  }

  getGarbageReward(): number[] {
    return this.garbage_reward;
  }

  setGarbageReward(...amounts: [number, number, number, number, number]): void {
    this.garbage_reward = amounts;
    EventCenter.event(EventName.GARBAGE_REWARD_REFRESH);
  }

  getCatReward(): number[] {
    return this.cat_reward;
  }

  setCatReward(...amounts: [number, number, number, number, number]): void {
    this.cat_reward = amounts;
    EventCenter.event(EventName.CAT_REWARD_REFRESH);
  }

  /** The outfit worn: the stage's own one until the player chooses another. */
  getClothesId(): number {
    const outfits = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.CLOTHES_TYPE) ?? [];
    this.clothes_id ||= defaultClothes(outfits, this.stage || 1);
    return this.clothes_id;
  }

  setClothesId(id: number): void {
    if (this.store('clothes_id', id)) EventCenter.event(EventName.WearClothes, [id]);
  }

  setClothesSign(value: number): void {
    this.clothes_sign = value;
  }

  setClothesTime(times: Pick<PlayerRecord, 'clothes_over' | 'clothes_last' | 'clothes_rand_num'>): void {
    this.clothes_over = times.clothes_over;
    this.clothes_last = times.clothes_last;
    this.clothes_rand_num = times.clothes_rand_num;
  }

  setSpecialId(id: number): void {
    if (id) this.clothes_info = id;
  }

  setClose(value: number): void {
    if (value) this.close = value;
  }

  setMood(value: number | null | undefined): void {
    if (isAmount(value)) this.mood = value;
  }

  setNpcMood(value: number | null | undefined): void {
    if (isAmount(value)) this.mod_num = value;
  }

  setNpcMoodExp(value: number | null | undefined): void {
    if (isAmount(value)) this.mod_ex = value;
  }

  // ---- the server's clock ----

  /** Sets the clock by a time just received, in milliseconds. */
  setServerTime(ms: number): void {
    this.server_time = ms;
    this.clientTime = clock.now;
  }

  getServerTimeMs(): number {
    return this.server_time + (clock.now - this.clientTime);
  }

  /** Whole seconds, the unit of the record's times. */
  getServerTime(): number {
    return Math.floor(this.getServerTimeMs() / 1000);
  }

  /** Always the same object: read it before the next call changes it. */
  getServerDate(): Date {
    this.serverDate ??= new Date();
    this.serverDate.setTime(this.getServerTimeMs());
    return this.serverDate;
  }

  /** The day as a number, such as 20260131. */
  getYYMMDD(): number {
    const date = this.getServerDate();
    return date.getFullYear() * 10000 + (date.getMonth() + 1) * 100 + date.getDate();
  }
}

function isAmount(value: number | null | undefined): value is number {
  return value !== null && value !== undefined && value >= 0;
}
