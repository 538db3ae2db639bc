import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Tables } from '#content/table';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { WeekendRewardState } from '#protocol/enums/WeekendRewardState';
import type { Collection } from '#protocol/routes';
import type { EventChip } from '#protocol/routes/eventHandler';
import { ownPlayer } from '#session/ownPlayer';

export const PIECES = 9;

/** What the player has done on this weekend: exchanges, invitations and pieces of its picture. */
export class WeekendModel extends BaseModel {
  private exchanges = new Map<number, number>();
  private invited: { vid: number }[] = [];
  private pieces = new Map<number, number[]>();
  private inviteClothesState = WeekendRewardState.None;
  private puzzleState = WeekendRewardState.None;

  override reset(): void {
    this.exchanges.clear();
    this.invited = [];
    this.pieces.clear();
  }

  // ---- exchange ----

  setExchangeTimesInfo(exchanges: Collection<{ id: number; num: number }> | undefined): void {
    if (!exchanges) return;
    this.exchanges = new Map(Object.values(exchanges).flatMap(({ id, num }) => (id ? [[id, num]] : [])));
  }

  getExchangeTimesInfoById(id: number): number {
    return this.exchanges.get(id) ?? 0;
  }

  updateExchangeTimesInfoById(id: number): void {
    this.exchanges.set(id, this.getExchangeTimesInfoById(id) + 1);
    EventCenter.event(EventName.WEEKEND_EXCHANGE_UPDATE);
  }

  // ---- an outfit for invitations ----

  setWeekendClothesInfo(invited: Collection<{ vid: number }> | undefined): void {
    if (invited) this.invited = Object.values(invited).filter(({ vid }) => vid);
    this.checkInviteState();
  }

  updateInviteInfo(invited: { vid: number }): void {
    if (!invited.vid) return;
    this.invited.push(invited);
    this.checkInviteState();
  }

  getWeekendInviteInfo(): readonly { vid: number }[] {
    return this.invited;
  }

  getWeekendInviteState(): WeekendRewardState {
    return this.inviteClothesState;
  }

  private isOwned({ clothes_id }: Tables['weekend_clothes']): boolean {
    return ClothesController.getInstance().getModel().getClothesIsOwn(clothes_id);
  }

  /** The first that he doesn't have. */
  getCurInviteClothes(): Tables['weekend_clothes'] | undefined {
    return firstOpen(ConfigManager.getInstance().getDataByNameFromArray('weekend_clothes'), (row) => this.isOwned(row));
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

  getCurWeekendPuzzle(): Tables['weekend_puzzle_activity'] | undefined {
    const rows = ConfigManager.getInstance().getDataByNameFromArray('weekend_puzzle_activity');
    return firstOpen(rows, (row) => this.isSolved(row));
  }

  checkPuzzleState(): void {
    this.puzzleState = rewardState(Boolean(ownPlayer().getWeekChip()), this.getCurWeekendPuzzle(), {
      isOwned: (puzzle) => this.isSolved(puzzle),
      isEarned: ({ event_friends_id }) => this.getWeekendPuzzleInfoById(event_friends_id).length >= PIECES,
    });
    EventCenter.event(EventName.WEEKEND_PUZZLE_UPDATE);
  }

  getWeekendPuzzleState(): WeekendRewardState {
    return this.puzzleState;
  }
}

const ascending = (a: number, b: number) => a - b;

/** The first row that is still to be won; after the last one that one. */
function firstOpen<Row extends { id: number }>(rows: readonly Row[] = [], isOver: (row: Row) => boolean) {
  const sorted = [...rows].sort((a, b) => a.id - b.id);
  return sorted.find((row) => !isOver(row)) ?? sorted.at(-1);
}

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
