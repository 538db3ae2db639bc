import { tables } from '#content/tables';
import { grownSeconds } from '#game/module/home/growthRules';
import { ageSpeed, daySeconds } from '#game/module/home/homeRules';
import { isMonthOver } from '#game/module/working/workingRules';
import { DAYS_PER_YEAR } from '#protocol/constants';
import type { HeadlessClient } from './HeadlessClient';

const { data1: PERCENT, data2: HIRE_SECONDS } = tables.config.get(63)!;
const { data1: MONTH_DAYS } = tables.config.get(122)!;

/** The growth clock, as the home screen counts it down. */
export class Growth {
  constructor(private readonly client: HeadlessClient) {}

  /** Millisecond at which the day is over, if the speed stays as it is. */
  get dueAt(): number {
    const { record, now } = this.client;
    if (record.if_change || record.stop_work) return Number.POSITIVE_INFINITY;
    const speed = ageSpeed(record.age_buff_time - now / 1000, PERCENT, HIRE_SECONDS) / 100;
    return now + Math.ceil((1000 * Math.max(0, this.secondsLeft)) / speed);
  }

  /** Asks for the next day when this one is over, and stops for the monthly bonus. False if the server saw it otherwise. */
  tend(): boolean {
    const { client } = this;
    const { exp } = client.record;
    if (this.dueAt > client.now) return true;
    client.ask('game.userHandler.reqAddExp', {});
    const { record } = client;
    if (isMonthOver(record.exp, record.last_stop_work, MONTH_DAYS))
      client.ask('game.userHandler.changeStopWork', { double: 0 });
    return record.exp > exp;
  }

  private get secondsLeft(): number {
    const { record, now } = this.client;
    const help = { end: record.age_buff_time, percent: PERCENT, seconds: HIRE_SECONDS };
    // The countdown shows its 0 for a second, too.
    const day = daySeconds(tables.age_type, Math.floor(record.exp / DAYS_PER_YEAR)) + 1;
    return day - grownSeconds(record.add_time, now / 1000, help);
  }
}
