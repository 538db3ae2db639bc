import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { ownPlayer } from '#session/ownPlayer';
import type { CramModel } from './CramModel';

/** What the server is asked for when the clock says so. */
export interface ClassOffice {
  endBackLearn(): void;
  endBuffBackLearn(): void;
  debuffBackLearn(type: Debuff): void;
}

export enum Debuff {
  Wake = 0,
  Sleep = 1,
}

const TICK_MS = 1000;
/** For a course that doesn't say how long it takes. */
const DEFAULT_SECONDS = 10;

const closeHub = () => UIManager.getInstance().close(ScreenId.Daily);

/**
 * The clock of the class that the child is in. What he learns second by second is a preview: each answer of the server
 * puts its own numbers in place.
 */
export class CramDirector {
  /** Seconds. */
  private cramRemainingTime = 0;
  private buffTime = 0;
  /** Seconds awake, without juice, since the clock started or he last fought against sleep. */
  private sleepTime = 0;

  constructor(
    private readonly model: CramModel,
    private readonly office: ClassOffice,
  ) {}

  getCramRemainingTime(): number {
    return this.cramRemainingTime;
  }

  getBuffRemainingTime(): number {
    return this.buffTime;
  }

  // ---- coming and going ----

  /** Leads to the class room, where the bell rings before the course begins. */
  preStartCramSchool(course: number): void {
    this.initRemainingTime(course);
    UIManager.getInstance().open(ScreenId.CramSchool, closeHub, course, true);
  }

  /** Looks in on the running class. */
  returnCramSchool(): void {
    UIManager.getInstance().open(ScreenId.CramSchool, closeHub);
  }

  startCramSchool(): void {
    this.startDownTime();
    EventCenter.event(EventName.CRAM_STATE_START);
  }

  endCramSchool(): void {
    clock.cancel(this);
    this.cramRemainingTime = 0;
    UIManager.getInstance().close(ScreenId.CramSchool);
    EventCenter.event(EventName.CRAM_STATE_END);
  }

  /** After a login: goes on with the class that the server knows of. */
  logContinueCramSchool(): void {
    clock.cancel(this);
    if (!this.model.getIsInCram()) return;
    this.initRemainingTime(ownPlayer().getCramId());
    this.startDownTime();
    this.startBuffCountDown();
  }

  // ---- the class ----

  refreshRemainingTime(): void {
    this.cramRemainingTime = ownPlayer().getCramRemainingTime();
    clock.cancel(this, this.countDownTime);
    if (this.cramRemainingTime > 0) this.startDownTime();
    // He was woken by the bell.
    else if (this.model.getIsInCram()) this.office.endBackLearn();
  }

  private initRemainingTime(course: number): void {
    const whole = this.model.getCourse(course)?.course_time || DEFAULT_SECONDS;
    this.cramRemainingTime = this.model.getIsInCram() ? ownPlayer().getCramRemainingTime() : whole;
  }

  private startDownTime(): void {
    if (!this.model.getIsInCram() || this.cramRemainingTime <= 0) return;
    this.sleepTime = 0;
    clock.after(TICK_MS, this.countDownTime, this);
    EventCenter.event(EventName.CRAM_COUNT_DOWM);
  }

  private readonly countDownTime = (): void => {
    this.cramRemainingTime--;
    if (this.cramRemainingTime <= 0) {
      this.office.endBackLearn();
      return;
    }
    this.addSleepCheck();
    clock.after(TICK_MS, this.countDownTime, this);
    EventCenter.event(EventName.CRAM_COUNT_DOWM);
    const course = this.model.getCurCourse();
    if (course && !this.model.getIsInSleep()) this.addAttr(course.exp / course.course_time);
  };

  /** So many points in this second. */
  private addAttr(points: number): void {
    const type = this.model.getCurCourse()!.type;
    const shown = Math.floor(points * 100) / 100;
    ownPlayer().addAttr(type, shown);
    EventCenter.event(EventName.CRAM_ADD_ATTR_NUM, [type, shown]);
  }

  private addSleepCheck(): void {
    if (this.model.getIsInSleep() || this.model.getIsInAddSpeed()) return;
    this.sleepTime++;
    if (this.sleepTime < this.model.getSleepTime()) return;
    this.sleepTime = 0;
    if (this.model.checkCanSleep()) this.office.debuffBackLearn(Debuff.Sleep);
  }

  // ---- the juice ----

  startBuff(): void {
    this.startBuffCountDown();
    EventCenter.event(EventName.CRAM_BUFF_START);
  }

  private startBuffCountDown(): void {
    if (!this.model.getIsInCram()) return;
    this.buffTime = ownPlayer().getCramBuffRemainingTime();
    if (this.buffTime <= 0) return;
    clock.after(TICK_MS, this.buffCountDownTime, this);
    EventCenter.event(EventName.CRAM_BUFF_COUNT_TIME_DOWN);
  }

  private readonly buffCountDownTime = (): void => {
    this.buffTime--;
    if (this.buffTime <= 0) {
      this.office.endBuffBackLearn();
      return;
    }
    clock.after(TICK_MS, this.buffCountDownTime, this);
    EventCenter.event(EventName.CRAM_BUFF_COUNT_TIME_DOWN);
    const course = this.model.getCurCourse();
    const talents = SpecialtyController.getInstance().getModel();
    if (course) this.addAttr(talents.getCramAddValue(course.drink_exp) / course.drink_time);
  };
}
