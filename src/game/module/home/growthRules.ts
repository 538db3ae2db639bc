import type { Tables } from '#content/table';
import { DAYS_PER_YEAR } from '#protocol/constants';
import { GrowthChange } from '#protocol/enums/GrowthChange';
import { ageSpeed } from './homeRules';

type Year = Tables['age_type'];

/** The day of the child's life on which a stage ends, which is the first day of the next one. */
export function lastDayOfStage(years: readonly Year[], stage: number): number {
  return years.find((year) => year.stage_id === stage)?.max_exp ?? Number.POSITIVE_INFINITY;
}

/** What a day of the child's life brings. */
export function changeAt(years: readonly Year[], stage: number, day: number): GrowthChange {
  if (day >= lastDayOfStage(years, stage)) return GrowthChange.NextStage;
  return day > 0 && day % DAYS_PER_YEAR === 0 ? GrowthChange.Birthday : GrowthChange.None;
}

export interface HiredHelp {
  /** Second at which all hired help ends. */
  end: number;
  /** Speed with one hire, in percent. */
  percent: number;
  /** Seconds that one hire lasts. */
  seconds: number;
}

/** How many seconds the child has grown from one moment to another; hired help makes them pass faster. */
export function grownSeconds(from: number, to: number, help: HiredHelp): number {
  let grown = 0;
  let time = from;
  while (time < to) {
    const helpLeft = help.end - time;
    // The speed changes whenever one more hire is used up.
    const hiresAfterwards = Math.ceil(helpLeft / help.seconds) - 1;
    const change = helpLeft > 0 ? help.end - hiresAfterwards * help.seconds : to;
    const next = Math.min(to, change);
    grown += ((next - time) * ageSpeed(helpLeft, help.percent, help.seconds)) / 100;
    time = next;
  }
  return grown;
}

export interface RobotPrices {
  /** Flowers for the first. */
  base: number;
  /** Flowers that each one already paid for adds, once there are `from` of them. */
  more: number;
  from: number;
}

/** Flowers for the next time robot, when `paid` of them were paid for today. */
export function robotPrice(paid: number, { base, more, from }: RobotPrices): number {
  return paid >= from ? base + paid * more : base;
}
