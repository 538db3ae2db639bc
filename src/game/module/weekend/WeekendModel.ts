import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import type { Tables } from '#content/table';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { WEEKEND_PUZZLE_CHIPS } from '#protocol/constants';
import { WeekendRewardState } from '#protocol/enums/WeekendRewardState';
import type { Collection } from '#protocol/routes';
import type { EventChip } from '#protocol/routes/eventHandler';
import type { WeekendGuest } from '#protocol/routes/inviteHandler';
import { ownPlayer } from '#session/ownPlayer';

/** What the player has done on this weekend: exchanges, invitations and pieces of its picture. */
export class WeekendModel extends BaseModel {
  private exchanges = new Map<number, number>();
  private invited: WeekendGuest[] = [];
  private pieces = new Map<number, number[]>();
  private inviteClothesState = WeekendRewardState.None;
  private puzzleState = WeekendRewardState.None;

  override reset(): void {
    this.exchanges.clear();
    this.invited = [];
    this.pieces.clear();
    this.inviteClothesState = this.puzzleState = WeekendRewardState.None;
  }

  // ---- exchange ----

  setExchangeTimesInfo(exchanges: Collection<{ id: number; num: number }> | undefined): void {
    if (!exchanges) return;
    this.exchanges = new Map(Object.values(exchanges).flatMap(({ id, num }) => (id ? [[id, num]] : [])));
    EventCenter.event(EventName.WEEKEND_EXCHANGE_UPDATE);
  }

  getExchangeTimesInfoById(id: number): number {
    return this.exchanges.get(id) ?? 0;
  }

  updateExchangeTimesInfoById(id: number): void {
    this.exchanges.set(id, this.getExchangeTimesInfoById(id) + 1);
    EventCenter.event(EventName.WEEKEND_EXCHANGE_UPDATE);
  }

  // ---- an outfit for invitations ----

  setWeekendClothesInfo(invited: Collection<WeekendGuest> | undefined): void {
    if (invited) this.invited = Object.values(invited).filter(({ vid }) => vid);
    this.checkInviteState();
  }

  updateInviteInfo(invited: WeekendGuest): void {
    if (!invited.vid) return;
    this.invited.push(invited);
    this.checkInviteState();
  }

  getWeekendInviteInfo(): readonly WeekendGuest[] {
    return this.invited;
  }

  getWeekendInviteState(): WeekendRewardState {
    return this.inviteClothesState;
  }

  private isOwned({ clothes_id }: Tables['weekend_clothes']): boolean {
    return ClothesController.getInstance().getModel().getClothesIsOwn(clothes_id);
  }

  /** First those that he can wear, now or when he is bigger; what he has outgrown only fills the wardrobe. */
  private get outfits(): Tables['weekend_clothes'][] {
    const tables = ConfigManager.getInstance();
    const stageOf = ({ clothes_id }: Tables['weekend_clothes']) =>
      tables.getDataByIdFromObject(ConfigTable.CLOTHES_TYPE, clothes_id)?.stage_id ?? 0;
    const rows = inOrder(tables.getDataByNameFromArray('weekend_clothes'));
    const isOutgrown = (row: Tables['weekend_clothes']) => stageOf(row) < ownPlayer().getStage();
    return [...rows.filter((row) => !isOutgrown(row)), ...rows.filter(isOutgrown)];
  }

  /** The first that he doesn't have. */
  getCurInviteClothes(): Tables['weekend_clothes'] | undefined {
    return firstOpen(this.outfits, (row) => this.isOwned(row));
  }

  /** The one to look at: what has just been won stays on show until the next weekend. */
  getShownClothes(): Tables['weekend_clothes'] | undefined {
    const won = this.outfits.findLast((row) => this.isOwned(row));
    return (this.inviteClothesState === WeekendRewardState.Received && won) || this.getCurInviteClothes();
  }

  checkInviteState(): void {
    const row = this.getCurInviteClothes();
    this.inviteClothesState = rewardState(Boolean(ownPlayer().getWeekInvite()), row, {
      isOwned: (outfit) => this.isOwned(outfit),
      isEarned: ({ num }) => this.invited.length >= num,
    });
    EventCenter.event(EventName.WEEKEND_INVITE_UPDATE);
  }

  // ---- a picture in pieces ----

  initWeekendPuzzleData(pieces: Record<string, Collection<EventChip>>): void {
    const ofEvent = (event: string, chips: Collection<EventChip>) =>
      Object.values(chips).flatMap(({ event_id, event_chip }) => (event_id === Number(event) ? [event_chip] : []));
    const entries = Object.entries(pieces).filter(([, chips]) => chips);
    this.pieces = new Map(entries.map(([event, chips]) => [Number(event), ofEvent(event, chips).sort(ascending)]));
    // At the login the pictures' table is still on its way.
    ConfigManager.getInstance().whenComplete(() => this.checkPuzzleState());
  }

  updatePuzzle({ event_id, event_chip }: EventChip): void {
    const held = new Set([...this.getWeekendPuzzleInfoById(event_id), event_chip]);
    this.pieces.set(event_id, [...held].sort(ascending));
    this.checkPuzzleState();
  }

  getWeekendPuzzleInfoById(event: number): readonly number[] {
    return this.pieces.get(event) ?? [];
  }

  private isSolved({ event_friends_id }: Tables['weekend_puzzle_activity']): boolean {
    const events = EmergencyController.getInstance().getModel();
    return Boolean(events.getEmergencyCompleteInfosById(event_friends_id));
  }

  private get puzzles(): Tables['weekend_puzzle_activity'][] {
    return inOrder(ConfigManager.getInstance().getDataByNameFromArray('weekend_puzzle_activity'));
  }

  getCurWeekendPuzzle(): Tables['weekend_puzzle_activity'] | undefined {
    return firstOpen(this.puzzles, (row) => this.isSolved(row));
  }

  getShownPuzzle(): Tables['weekend_puzzle_activity'] | undefined {
    const won = this.puzzles.findLast((row) => this.isSolved(row));
    return (this.puzzleState === WeekendRewardState.Received && won) || this.getCurWeekendPuzzle();
  }

  checkPuzzleState(): void {
    this.puzzleState = rewardState(Boolean(ownPlayer().getWeekChip()), this.getCurWeekendPuzzle(), {
      isOwned: (puzzle) => this.isSolved(puzzle),
      isEarned: ({ event_friends_id }) =>
        this.getWeekendPuzzleInfoById(event_friends_id).length >= WEEKEND_PUZZLE_CHIPS,
    });
    EventCenter.event(EventName.WEEKEND_PUZZLE_UPDATE);
  }

  getWeekendPuzzleState(): WeekendRewardState {
    return this.puzzleState;
  }

  // ---- news ----

  /** Something waits to be fetched. */
  getHaveReward(): boolean {
    return [this.inviteClothesState, this.puzzleState].includes(WeekendRewardState.CanReceive);
  }

  private get visitKey(): string {
    return ownPlayer().getCharacterId() + StorageKey.WEEKEND_SIGN;
  }

  /** The weekend hasn't been looked at today. */
  getIsTodayFirstRed(): boolean {
    return !LocalStorageManager.getInstance().getDateTodayIsSave(this.visitKey);
  }

  setTodayFirstRedComplete(): void {
    if (!this.getIsTodayFirstRed()) return;
    LocalStorageManager.getInstance().setDataByTime(this.visitKey);
    EventCenter.event(EventName.WEEKEND_FIRST_RED);
  }
}

const ascending = (a: number, b: number) => a - b;

const inOrder = <Row extends { id: number }>(rows: readonly Row[] = []): Row[] => [...rows].sort((a, b) => a.id - b.id);

/** The first row that is still to be won; after the last one that one. */
const firstOpen = <Row>(rows: readonly Row[], isOver: (row: Row) => boolean): Row | undefined =>
  rows.find((row) => !isOver(row)) ?? rows.at(-1);

function rewardState<Row>(
  isReceived: boolean,
  row: Row | undefined,
  { isOwned, isEarned }: { isOwned(row: Row): boolean; isEarned(row: Row): boolean },
): WeekendRewardState {
  if (isReceived) return WeekendRewardState.Received;
  if (!row) return WeekendRewardState.None;
  if (isOwned(row)) return WeekendRewardState.Limit;
  return isEarned(row) ? WeekendRewardState.CanReceive : WeekendRewardState.Process;
}
