import { BaseModel } from '#app/base/BaseModel';
import { ActivityOpenState } from '#protocol/enums/ActivityOpenState';
import type { HolidayPuzzles } from '#protocol/routes/activityHandler';

export class ActivityModel extends BaseModel {
  private puzzles: HolidayPuzzles = {};

  setPuzzles(puzzles: HolidayPuzzles): void {
    this.puzzles = puzzles;
  }

  getPuzzles(): HolidayPuzzles {
    return this.puzzles;
  }

  /** The holiday activity of these days, 0 for none. */
  getCurActivity(): number {
    return 0;
  }

  getActivityIsOpenByType(_activity: number): ActivityOpenState {
    return ActivityOpenState.NotOpen;
  }

  getActivityBtnNeedShow(_activity: number): boolean {
    return false;
  }

  /** A finished puzzle's reward waits. */
  getHaveRewardCanReceive(): boolean {
    return false;
  }
}
