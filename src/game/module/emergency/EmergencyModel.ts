import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Tables } from '#content/table';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import { ProcessingEventType } from '#protocol/enums/ProcessingEventType';
import type { Collection } from '#protocol/routes';
import type { EmergencyInfo, EventChip } from '#protocol/routes/eventHandler';
import { ownPlayer } from '#session/ownPlayer';
import { CircleTalk } from './CircleTalk';

type Photo = Tables['illustration_type'];
type HolidayPieces = Record<string, EventChip>;

const { Emergency } = ProcessingEventType;

/** What waits for the player, what has happened, the posts and photos among it, and what is said about them. */
export class EmergencyModel extends BaseModel {
  /** Likes and comments of the friends' circle. */
  readonly talk = new CircleTalk();
  private emergencyProgressingInfos: EmergencyInfo[] = [];
  private emergencyCompletedInfos: EmergencyInfo[] = [];
  private curEmergencyId = 0;
  private friendCircleRed = false;
  private holidayImg: Record<string, HolidayPieces> = {};
  /** Holiday photos of which the player has found pieces. */
  private readonly bNewImg = new Set<number>();

  override reset(): void {
    this.friendCircleRed = false;
    this.curEmergencyId = 0;
  }

  private get now(): number {
    return ownPlayer().getServerTime();
  }

  // ---- what waits and what is done ----

  setEmergencyInfos(events: Collection<EmergencyInfo>): void {
    const known = Object.values(events).filter(({ id }) => id);
    this.emergencyCompletedInfos = known.filter(({ completed }) => completed);
    this.emergencyProgressingInfos = known.filter(
      ({ completed, completed_time }) => !completed && completed_time >= this.now,
    );
  }

  /** Something has happened. A post is done at once, and its photo taken. */
  updateEmergencyProcessingInfos(event: EmergencyInfo): void {
    const { event_id, stage, type } = event;
    if (type === EmergencyType.Friends) {
      this.changeFriendCircleRed(true);
      this.emergencyProgressingInfos.push(event);
      // The album marks it as new until it is looked at there.
      this.updateEmergencyCompleteInfos({ ...event, completed: 0 });
      EventCenter.event(EventName.NewEvent, [Emergency, event_id]);
      EventCenter.event(EventName.RefreshPhoto);
      EventCenter.event(EventName.TRACK, ['photo_get', stage, event_id, type]);
    } else if (!this.getgetEmergencyProcessingInfoById(event_id)) {
      this.emergencyProgressingInfos.push(event);
      EventCenter.event(EventName.NewEvent, [Emergency, event_id]);
    }
  }

  getEmergencyProcessingInfos(): readonly EmergencyInfo[] {
    return this.emergencyProgressingInfos;
  }

  getgetEmergencyProcessingInfoById(id: number): EmergencyInfo | undefined {
    return this.emergencyProgressingInfos.find(({ event_id }) => event_id === id);
  }

  removeEmergencyProcessingInfosById(id: number): void {
    const event = this.emergencyProgressingInfos.findLast(({ event_id }) => event_id === id);
    if (event) this.drop(event);
  }

  removeEmergencyProcessingInfosByType(kind: EmergencyType): void {
    for (const event of [...this.emergencyProgressingInfos].reverse()) if (event.type === kind) this.drop(event);
  }

  private drop(event: EmergencyInfo): void {
    EventCenter.event(EventName.RemoveEventProcessing, [Emergency, event.event_id]);
    const place = this.emergencyProgressingInfos.indexOf(event);
    if (place >= 0) this.emergencyProgressingInfos.splice(place, 1);
  }

  updateEmergencyCompleteInfos(event: EmergencyInfo): void {
    const known = this.getEmergencyCompleteInfosById(event.event_id);
    if (!known) this.emergencyCompletedInfos.push(event);
    else Object.assign(known, { completed: event.completed, completed_time: event.completed_time });
  }

  getEmergencyCompleteInfosById(id: number): EmergencyInfo | null {
    return this.emergencyCompletedInfos.find(({ event_id }) => event_id === id) ?? null;
  }

  getEmergencyCompleteInfosByType(kind: EmergencyType): EmergencyInfo[] {
    return this.emergencyCompletedInfos.filter(({ type }) => type === kind);
  }

  /** The event that the player is playing, 0 for none. */
  getCurEmergencyId(): number {
    return this.curEmergencyId;
  }

  setCurEmergencyId(id: number): void {
    this.curEmergencyId = id;
  }

  getEmergencyCfgById(id: number): Tables['event_condition'] | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.EVENT_CONDITION, id) ?? null;
  }

  // ---- the red dot of the friends' circle ----

  getFriendCircleRed(): boolean {
    return this.friendCircleRed;
  }

  changeFriendCircleRed(on: boolean): void {
    if (this.friendCircleRed === on) return;
    this.friendCircleRed = on;
    EventCenter.event(EventName.CircleFriendRed);
    if (!on) this.removeEmergencyProcessingInfosByType(EmergencyType.Friends);
  }

  // ---- the album ----

  /** Photos of a kind, which is a stage of life or one of the special albums. */
  getOutStoryByStage(kind: number): readonly Photo[] | null {
    const tables = ConfigManager.getInstance();
    return tables.getDataByType(ConfigTable.ILLUSTRATION_TYPE, 'illustration_type', kind, false) ?? null;
  }

  getOutStoryByCurStage(): readonly Photo[] {
    return this.getOutStoryByStage(ownPlayer().getStage()) ?? [];
  }

  /** How many photos the player has. */
  getIllCompleteNum(): number {
    const photos = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.ILLUSTRATION_TYPE) ?? [];
    const taken = new Set(this.emergencyCompletedInfos.map(({ event_id }) => event_id));
    return photos.filter(({ event_friends_id }) => taken.has(event_friends_id)).length;
  }

  // ---- holiday photos in nine pieces ----

  setHolidayInfos(holidays: Record<string, HolidayPieces> | undefined): void {
    this.holidayImg = holidays ?? {};
    for (const id of Object.keys(this.holidayImg)) this.bNewImg.add(Number(id));
  }

  appendHolidayInfos(piece: EventChip): void {
    this.holidayImg[piece.event_id] = { ...this.holidayImg[piece.event_id], [piece.event_chip]: piece };
    this.bNewImg.add(piece.event_id);
  }

  getHolidayInfos(id: number): HolidayPieces | undefined {
    return this.holidayImg[id];
  }

  getHolidayFlag(id: number): boolean {
    return this.bNewImg.has(id);
  }
}
