import { BaseModel } from '#app/base/BaseModel';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideDirector } from '#app/guide/GuideDirector';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { clock } from '#engine';
import { ActivityOpenState } from '#protocol/enums/ActivityOpenState';
import { FragmentGetType } from '#protocol/enums/FragmentGetType';
import { HolidayActivityId } from '#protocol/enums/HolidayActivityId';
import { PuzzleCompleteState } from '#protocol/enums/PuzzleCompleteState';
import type { HolidayPuzzles, PuzzlePiece, PuzzleRecord } from '#protocol/routes/activityHandler';
import { isShown, openState, PhotoState, photoState } from './activityRules';
import { dayThisTime, latestHoliday } from './feastRules';

/** A place of a holiday photo and its piece. */
export interface PuzzleFragment {
  /** 1 to 9, from the upper left on. */
  puzzPos: number;
  num: number;
  isPin: boolean;
}

export interface ActivityInfo extends PuzzleRecord {
  puzzleArr: PuzzleFragment[];
}

const COMPLETED_AFTER_MS = 900;
/** Seconds until a reminder whose time nobody knows. */
const SOMETIME = 20_000;

/** The photos of the holiday, and what the player has of each. */
export class ActivityModel extends BaseModel {
  private springActivity: ActivityInfo[] = [];
  private activitySubTime = 0;

  // ---- dates ----

  private get today(): number {
    return TimeFormatter.getInstance().getFormathByNowSecond();
  }

  /** The holiday that is on, or else the last one. */
  getCurActivity(): HolidayActivityId {
    const holidays = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.ACTIVITY_TIME) ?? [];
    return latestHoliday(holidays, this.today)?.id ?? HolidayActivityId.Spring;
  }

  private rowOf(id: number) {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.ACTIVITY_TIME, id);
  }

  getActivityIsOpenByType(id: number): ActivityOpenState {
    const row = this.rowOf(id);
    return row ? openState(row, this.today) : ActivityOpenState.NotOpen;
  }

  /** From the day before the holiday until it is over. */
  getActivityBtnNeedShow(id: number): boolean {
    const row = this.rowOf(id);
    return row !== null && isShown(row, this.today);
  }

  /** All photos of the holiday, in their order. */
  getPhotos(): readonly Tables['puzzle_activity'][] {
    const holiday = this.getCurActivity();
    const rows = ConfigManager.getInstance().getDataByType(ConfigTable.PUZZLE_ACTIVITY, 'activity_id', holiday, false);
    return rows ?? [];
  }

  getPhotoState(photo: Tables['puzzle_activity']): PhotoState {
    const holiday = this.rowOf(photo.activity_id);
    return holiday ? photoState(photo, this.getPhotos(), holiday, this.today) : PhotoState.Closed;
  }

  /** The day on which the photo opens this time. */
  getOpeningDay(photo: Tables['puzzle_activity']): number {
    const holiday = this.rowOf(photo.activity_id);
    return holiday ? dayThisTime(holiday, photo.start_time, this.today) : photo.start_time;
  }

  // ---- photos ----

  setActivityInfo({ newYear = {}, ...photos }: HolidayPuzzles): void {
    this.springActivity = (Object.values(photos) as PuzzleRecord[])
      .map((photo) => ({ ...photo, puzzleArr: Object.values(newYear[photo.pid] ?? {}).map(fragmentOf) }))
      .sort((a, b) => a.pid - b.pid);
    for (const { puzzleArr } of this.springActivity) puzzleArr.sort((a, b) => a.puzzPos - b.puzzPos);
    EventCenter.event(EventName.ActivityRefresh);
  }

  /** The server has told of the holiday's photos. */
  knowsPhotos(): boolean {
    return this.getPhotos().every(({ id }) => this.springActivity.some(({ pid }) => pid === id));
  }

  /** Before the server has told of a photo it is one of which there is nothing yet. */
  getActivityInfoById(pid: number): ActivityInfo {
    const known = this.springActivity.find((photo) => photo.pid === pid);
    return known ?? { pid, complete: PuzzleCompleteState.No, reward: 0, sub: 0, puzzleArr: [] };
  }

  getFragmentNumByIdAndPos(pid: number, position: number): number {
    return this.getActivityInfoById(pid).puzzleArr.find(({ puzzPos }) => puzzPos === position)?.num ?? 0;
  }

  /** The gift of a finished photo waits, and there is a way to it. */
  getHaveRewardCanReceive(): boolean {
    if (!this.getActivityBtnNeedShow(this.getCurActivity())) return false;
    return this.getPhotos().some(({ id }) => {
      const { complete, reward } = this.getActivityInfoById(id);
      return complete && !reward;
    });
  }

  // ---- pushes ----

  updateFragmentInfo(piece: PuzzlePiece & { pid: number }, type: FragmentGetType): void {
    const photo = this.springActivity.find(({ pid }) => pid === piece.pid);
    const place = photo?.puzzleArr.find(({ puzzPos }) => puzzPos === piece.fragment);
    if (place) {
      const { isPin } = place;
      Object.assign(place, fragmentOf(piece));
      if (place.isPin !== isPin) EventCenter.event(EventName.RefreshHolidayItem, [piece.pid]);
      EventCenter.event(EventName.FreshFragmentState, [photo]);
    }
    if (type === FragmentGetType.None || GuideDirector.getInstance().isRunning) return;
    UIManager.getInstance().open(ScreenId.FragmentReward, null, piece.pid, piece.fragment);
  }

  updateActivityInfo({ pid, complete, reward, sub }: PuzzleRecord): void {
    const photo = this.springActivity.find((known) => known.pid === pid);
    if (!photo) return;
    const before = { ...photo };
    Object.assign(photo, { complete, reward, sub });
    const celebrate = () => UIManager.getInstance().open(ScreenId.ActivityComplete, null, pid);
    if (complete !== before.complete) clock.after(COMPLETED_AFTER_MS, celebrate);
    if (reward !== before.reward) EventCenter.event(EventName.ActivityReward);
    if (sub !== before.sub) EventCenter.event(EventName.ActivitySub);
  }

  // ---- the reminder of the next photo ----

  getActivitySubTime(): number {
    return this.activitySubTime;
  }

  setActivitySubTime(seconds: number): void {
    this.activitySubTime = seconds > 0 ? seconds : SOMETIME;
  }
}

const fragmentOf = ({ fragment, num, compose }: PuzzlePiece): PuzzleFragment => ({
  puzzPos: fragment,
  num,
  isPin: Boolean(compose),
});

declare module '#app/event/EventArguments' {
  interface EventArguments {
    [EventName.FreshFragmentState]: [photo?: ActivityInfo];
  }
}
