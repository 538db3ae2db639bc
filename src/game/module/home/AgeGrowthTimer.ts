import { Singleton } from '#app/base/Singleton';
import { configValue } from '#app/config/configValue';
import { clock } from '#engine';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { secondsOfDay } from './homeConfig';
import { ageSpeed, canHireForAge, nextAgeSpeed } from './homeRules';

/** A tick that comes this late has slept with the device, and others are missing. */
const SLEPT_MS = 2000;

/** The growth clock: counts the seconds of the child's current day and then has the server begin the next one. */
export class AgeGrowthTimer extends Singleton {
  /** Seconds left of the day at normal speed. */
  private reduceIncreaseTime = 0;
  private nextTickAt = 0;

  start(): void {
    this.clear();
    // While the monthly bonus waits, the child doesn't grow; collecting it starts the clock again.
    if (ownPlayer().getStopWork()) return;
    this.resetTime();
    this.waitForTick();
  }

  clear(): void {
    clock.cancel(this);
  }

  getReduceIncreateTime(): number {
    return this.reduceIncreaseTime;
  }

  /** Milliseconds in which one second of the day passes. */
  getRateTime(): number {
    return Math.ceil(1000 / (this.getCurSpeedUp() / 100));
  }

  getCurSpeedUp(): number {
    return ageSpeed(this.helpLeft, this.getAddPercent(), this.getAddTime());
  }

  getNextSpeedUp(): number {
    return nextAgeSpeed(this.helpLeft, this.getAddPercent(), this.getAddTime());
  }

  getCanSpeedUp(): boolean {
    return canHireForAge(this.helpLeft, this.getAddTime());
  }

  getAddPercent(): number {
    return configValue(63, 'data1', 150) + SpecialtyController.getInstance().getModel().getAgeSpeedAdd();
  }

  getAddTime(): number {
    return configValue(63, 'data2', 600);
  }

  /** Seconds of hired help left, 0 or less without any. */
  private get helpLeft(): number {
    const user = ownPlayer();
    return user.getAgeBuffTime() - user.getServerTime();
  }

  private resetTime(): void {
    const user = ownPlayer();
    const day = secondsOfDay(user.getAge());
    // While a birthday is due the server begins no day, so a whole one is waited for.
    this.reduceIncreaseTime = user.getChange() ? day : user.getAddTime() + day - user.getServerTime();
  }

  private waitForTick(): void {
    const ms = this.getRateTime();
    this.nextTickAt = clock.now + ms;
    clock.after(ms, this.tick, this);
  }

  private readonly tick = (): void => {
    if (clock.now - this.nextTickAt > SLEPT_MS) this.resetTime();
    if (this.reduceIncreaseTime <= 0) {
      UserController.getInstance().reqAddExp();
      return;
    }
    this.reduceIncreaseTime--;
    this.waitForTick();
  };
}
