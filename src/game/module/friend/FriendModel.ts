import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { FriendCooldownType } from '#protocol/enums/FriendCooldownType';
import type { Collection } from '#protocol/routes';
import type {
  BoardMessage,
  Candidate,
  FriendDetail,
  FriendRecord,
  FriendRequest,
} from '#protocol/routes/friendHandler';
import { ownPlayer } from '#session/ownPlayer';
import { UserInfo } from '#session/UserInfo';
import { friendPlaces, giftRules } from './friendRules';

/** A friend; what a visit shows of him comes a little later. */
export interface FriendEntry extends FriendRecord {
  user?: UserInfo;
  room?: FriendDetail['room'];
  /** In the order in which they were written. */
  message?: BoardMessage[];
}

export enum FriendRedType {
  MESSAGE = 0,
  GET_GIFT = 1,
  SEND_GIFT = 2,
}

const redEvents: Readonly<Record<FriendRedType, EventName>> = {
  [FriendRedType.MESSAGE]: EventName.UPDATE_FRIEND_MESSAGE_RED,
  [FriendRedType.GET_GIFT]: EventName.UPDATE_FRIEND_GET_GIFT_RED,
  [FriendRedType.SEND_GIFT]: EventName.UPDATE_FRIEND_SEND_GIFT_RED,
};

const GIFT_ROW = 134;
/** For a type that no row names. */
const NEVER = 999;
/** For a bar that shows how long something takes that takes no time. */
const SHORT = 20;

const byTime = (one: { time: number }, other: { time: number }) => one.time - other.time;

/** What the player knows of his friends and of those who could become some. */
export class FriendModel extends BaseModel {
  private readonly friendData: FriendEntry[] = [];
  private readonly arr_Applys: FriendRequest[] = [];
  /** Whom the player has asked since he came. */
  private arr_ApplyId: number[] = [];
  private readonly arr_recommend: Candidate[] = [];
  private actCdData = new Map<FriendCooldownType, { cdTime: number; lastTime: number }>();
  private curControlFriend?: FriendEntry;
  private readonly red = new Map<FriendRedType, boolean>();

  // ---- friends ----

  /** All friends there are: a friendship may have ended while the player wasn't connected. */
  initFriendBaseData(friends: Collection<FriendRecord>): void {
    const records = Object.values(friends).filter((friend) => friend?.friend_id);
    const ids = new Set(records.map(({ friend_id }) => Number(friend_id)));
    for (const { friend_id } of [...this.friendData]) if (!ids.has(Number(friend_id))) this.delFriendInfo(friend_id);
    for (const friend of records) this.appendFriendBaseInfo(friend, false);
    this.checkRed();
  }

  appendFriendBaseInfo(record: FriendRecord, isChecked = true): void {
    const known = this.getFriendInfoByFriendId(record.friend_id);
    if (known) this.updateData(known, record);
    else this.friendData.push({ ...record });
    if (isChecked) this.checkRed();
  }

  updateData(entry: FriendEntry, { friend_id, get_gift, give_gift, see_message }: FriendRecord): void {
    Object.assign(entry, { friend_id, get_gift, give_gift, see_message });
  }

  setFriendDetailInfo(details: Collection<FriendDetail>): void {
    for (const detail of Object.values(details)) this.appendFriendDetailInfo(detail);
    EventCenter.event(EventName.GET_FRIEND_DETAIL_INFO);
  }

  appendFriendDetailInfo(detail: FriendDetail): void {
    const friend = detail?.user && this.getFriendInfoByFriendId(detail.user.id);
    if (!friend) return;
    friend.message = Object.values(detail.message).filter(Boolean).sort(byTime);
    friend.room = detail.room;
    friend.user = new UserInfo();
    friend.user.writeData(detail.user);
  }

  /** A friend has written. While his board is open the player reads along. */
  updateFriendMessage(message: BoardMessage): void {
    const friend = this.getFriendInfoByFriendId(message.uid);
    if (friend?.user) {
      const isRead = UIManager.getInstance().isShow(ScreenId.FriendMessage) && this.curControlFriend === friend;
      if (!isRead) friend.see_message = 1;
      this.appendMessage(friend, message);
      this.checkHaveMessageOrGiftRed(FriendRedType.MESSAGE);
    }
    EventCenter.event(EventName.FRIEND_MESSAGE_SUCCESS);
    EventCenter.event(EventName.FRIEND_MESSAGE_SEED);
  }

  appendMessage(friend: FriendEntry, message: BoardMessage): void {
    friend.message = [...(friend.message ?? []), message];
  }

  delFriendInfo(id: number): void {
    const place = this.friendData.findIndex(({ friend_id }) => Number(friend_id) === Number(id));
    if (place < 0) return;
    this.friendData.splice(place, 1);
    this.deleteApplyId(id);
  }

  getFriendInfoByFriendId(id: number): FriendEntry | null {
    return this.friendData.find(({ friend_id }) => Number(friend_id) === Number(id)) ?? null;
  }

  getFriendIsExist(id: number): boolean {
    return this.getFriendInfoByFriendId(id) !== null;
  }

  getFriendData(): readonly FriendEntry[] {
    return this.friendData;
  }

  getFriendNum(): number {
    return this.friendData.length;
  }

  /** The friend whose menu, board or home is open. */
  getCurControlFriend(): FriendEntry | undefined {
    return this.curControlFriend;
  }

  setCurControlFriend(friend: FriendEntry): void {
    this.curControlFriend = friend;
  }

  // ---- red dots ----

  checkRed(): void {
    for (const type of [FriendRedType.MESSAGE, FriendRedType.GET_GIFT, FriendRedType.SEND_GIFT]) {
      this.checkHaveMessageOrGiftRed(type);
    }
  }

  checkHaveMessageOrGiftRed(type: FriendRedType): void {
    const isNews = ({ see_message, get_gift, give_gift }: FriendEntry) => {
      if (type === FriendRedType.MESSAGE) return see_message > 0;
      return type === FriendRedType.GET_GIFT ? get_gift > 0 : give_gift === 0;
    };
    this.setMessageOrGiftRed(type, this.friendData.some(isNews));
  }

  setMessageOrGiftRed(type: FriendRedType, isOn: boolean): void {
    if (this.red.get(type) === isOn) return;
    this.red.set(type, isOn);
    EventCenter.event(redEvents[type]);
  }

  getMessageOrGiftRed(type: FriendRedType): boolean {
    return this.red.get(type) ?? false;
  }

  // ---- requests ----

  initApplays(requests: Collection<FriendRequest>): void {
    this.arr_Applys.length = 0;
    for (const request of Object.values(requests)) this.appendApplyInfo(request);
    this.sortApplys();
  }

  appendApplyInfo(request: FriendRequest): void {
    if (!this.checkIsOldApply(request)) this.arr_Applys.unshift(request);
  }

  sortApplys(): void {
    this.arr_Applys.sort(byTime);
  }

  checkIsOldApply({ friend_id }: FriendRequest): boolean {
    return this.arr_Applys.some((known) => Number(known.friend_id) === Number(friend_id));
  }

  getApplys(): readonly FriendRequest[] {
    return this.arr_Applys;
  }

  /** It is answered. */
  deleteApply(id: number): void {
    const place = this.arr_Applys.findIndex(({ friend_id }) => Number(friend_id) === Number(id));
    if (place >= 0) this.arr_Applys.splice(place, 1);
  }

  initCfg(): void {
    this.arr_ApplyId = [];
  }

  addApplyId(id: number): void {
    if (!this.checkIsOldApplyId(id)) this.arr_ApplyId.push(id);
  }

  deleteApplyId(id: number): void {
    this.arr_ApplyId = this.arr_ApplyId.filter((asked) => Number(asked) !== Number(id));
  }

  checkIsOldApplyId(id: number): boolean {
    return this.arr_ApplyId.some((asked) => Number(asked) === Number(id));
  }

  // ---- who lives near ----

  updateRecommend(players: readonly { id: number; face: string; name: string }[]): void {
    const strangers = players.filter(({ id }) => !this.getFriendIsExist(id));
    this.arr_recommend.length = 0;
    for (const { id, face, name } of strangers)
      this.arr_recommend.push({ friend_id: id, face, name, accept_friend: 1 });
  }

  getRecommend(): readonly Candidate[] {
    return this.arr_recommend;
  }

  // ---- what is done in a friend's home ----

  initActCdTime(): void {
    const rows = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.FRIENDSHIP_TYPE) ?? [];
    this.actCdData = new Map(rows.map(({ type, cd_time }) => [type, { cdTime: cd_time, lastTime: 0 }]));
  }

  /** Seconds until this can be done again. */
  getAcCanDoByType(type: FriendCooldownType): number {
    const act = this.actCdData.get(type);
    return act ? Math.max(0, act.lastTime + act.cdTime - ownPlayer().getServerTime()) : NEVER;
  }

  setActTimeByType(type: FriendCooldownType): void {
    const act = this.actCdData.get(type);
    if (act) act.lastTime = ownPlayer().getServerTime();
  }

  getAcCdTime(type: FriendCooldownType): number {
    return this.actCdData.get(type)?.cdTime || SHORT;
  }

  // ---- places and coins ----

  /** Without a stage, the child's own. */
  getMaxFriendByStage(stage = 0): number {
    const rooms = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.ROOM_TYPE) ?? [];
    return friendPlaces(rooms, stage || ownPlayer().getStage());
  }

  getIsMaxCount(): boolean {
    return this.getFriendNum() >= this.getMaxFriendByStage();
  }

  /** Friend coins that can be collected in a day, before a talent raises it. */
  getMaxFriendCoin(): number {
    return giftRules(ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CONFIG, GIFT_ROW)).most;
  }

  /** The same with the talent. */
  getCoinsADay(): number {
    return ownPlayer().limits.getFriendMax(this.getMaxFriendCoin());
  }

  /** A gift waits, and not for tomorrow. */
  canCollect(): boolean {
    return this.getMessageOrGiftRed(FriendRedType.GET_GIFT) && ownPlayer().getFriendCoinLimit() < this.getCoinsADay();
  }
}
