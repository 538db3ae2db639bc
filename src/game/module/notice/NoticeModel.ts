/*
 * Keeps the letters, the number of cheers for each and the gifts already taken. The letters come
 * from the config and are sorted once, while cheers and gifts come from the server and are
 * announced by events, on which the rows and views draw themselves again. Which letter was seen
 * last is kept in local storage, under a key for each character.
 */
import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import type { Tables } from '#content/table';
import { ownPlayer } from '#session/ownPlayer';

/** The family's letters: which the player has read, what he took out of them, and who cheered. */
export class NoticeModel extends BaseModel {
  private noticeCfg?: readonly Tables['notice'][];
  private readonly noticeTimesData = new Map<number, number>();
  private noticeRewards = new Set<number>();

  override reset(): void {
    this.noticeTimesData.clear();
  }

  /** The newest first. */
  getNoticeCfg(): readonly Tables['notice'][] {
    const rows = () => ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.NOTICE) ?? [];
    // The copy is needed because sort works in place and would reorder the config's own array. Ids
    // 1, 2, 3 become 3, 2, 1, and getCurSign relies on the first being the newest.
    this.noticeCfg ??= [...rows()].sort((a, b) => b.id - a.id);
    return this.noticeCfg;
  }

  getCurSign(): number {
    return this.getNoticeCfg()[0]?.id ?? 0;
  }

  private get signKey(): string {
    return StorageKey.NOTICE_SIGN + ownPlayer().getCharacterId();
  }

  /** The newest letter isn't the one that the player saw last. */
  getNeedShowNotice(): boolean {
    const seen = LocalStorageManager.getInstance().getData(this.signKey);
    // Nothing stored counts as unread. A stored 7 with 8 as the newest id gives true.
    return !seen || Number.parseInt(seen, 10) !== this.getCurSign();
  }

  setNoticeSign(): void {
    LocalStorageManager.getInstance().setData(this.signKey, String(this.getCurSign()));
  }

  // ---- cheers ----

  initData(counts: Record<string, { num: number }> | undefined): void {
    // An answer without counts leaves the old ones standing and fires no event.
    if (!counts) return;
    this.noticeTimesData.clear();
    // Object keys are strings, but the lookup is by number. Zeros can be left out, since a missing
    // id reads as 0.
    for (const [id, { num }] of Object.entries(counts)) if (num) this.noticeTimesData.set(Number(id), num);
    EventCenter.event(EventName.RefreshNoticeTimes);
  }

  getNoticeTimesById(id: number): number {
    return this.noticeTimesData.get(id) ?? 0;
  }

  // ---- what was enclosed ----

  initNoticeReward(rewards: Record<string, { nid: number }>): void {
    this.noticeRewards = new Set(Object.values(rewards).map(({ nid }) => nid));
    EventCenter.event(EventName.UPDATE_REWARD_GET_INFO);
  }

  addNoticeReward(id: number): void {
    // A gift reported twice fires no second event.
    if (this.noticeRewards.has(id)) return;
    this.noticeRewards.add(id);
    EventCenter.event(EventName.UPDATE_REWARD_GET_INFO);
  }

  checkRewardIsGet(id: number): boolean {
    return this.noticeRewards.has(id);
  }
}
