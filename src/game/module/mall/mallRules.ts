import type { Tables } from '#content/table';
import { ShopReceiveState } from '#protocol/enums/ShopReceiveState';
import { ShopType } from '#protocol/enums/ShopType';
import type { ShopClaims } from '#protocol/routes/shopHandler';

type Row = Tables['shop_type'];

const { CanReceive, CdTime, MaxLimit, TimeOut } = ShopReceiveState;
/** A parcel at noon and one in the evening. */
const PARCELS = 2;
const HOUR_MS = 3_600_000;

/** Seconds to wait after the last of so many times. */
export function restAfter({ shop_id, cd_time }: Pick<Row, 'shop_id' | 'cd_time'>, times: number): number {
  const rests = cd_time.split('_');
  return Number.parseInt((shop_id === ShopType.Free ? rests[times - 1] : rests[0]) ?? '', 10) || 0;
}

/** For what can be taken so many times a day, with a rest in between. */
export function stateAfterRest({ num, time }: ShopClaims, most: number, rest: number, seconds: number) {
  if (num >= most) return MaxLimit;
  return time + rest <= seconds ? CanReceive : CdTime;
}

export interface HourState {
  state: ShopReceiveState;
  /** Which of the two hours it is. */
  index: number;
  /** The moment in ms at which it changes by itself. */
  until?: number;
}

/**
 * For what is there during two hours of the day, which begin at `hours`. Each brings it once. `date` is what the player's
 * clock shows at that moment.
 */
export function stateOfHour(
  { num, time }: ShopClaims,
  [first = 0, second = 0]: number[],
  now: number,
  date = new Date(now),
): HourState {
  const hour = date.getHours();
  const start = (of: number) => now - date.getTime() + new Date(date).setHours(of, 0, 0, 0);
  const isTaken = time * 1000 >= start(hour) && time * 1000 < start(hour) + HOUR_MS;
  if (num >= PARCELS || hour > second) return { state: MaxLimit, index: 0 };
  if (hour === first) return { state: isTaken ? TimeOut : CanReceive, index: 0, until: start(first + 1) };
  if (hour < second) return { state: CdTime, index: 0, until: start(hour < first ? first : second) };
  return isTaken ? { state: TimeOut, index: 1 } : { state: CanReceive, index: 1, until: start(second + 1) };
}

/** For what minutes spent here bring, one after another. */
export function stateOfMinutes({ num }: ShopClaims, steps: number[], minutes: number): ShopReceiveState {
  if (num >= steps.length) return MaxLimit;
  return steps.filter((step) => step <= minutes).length > num ? CanReceive : CdTime;
}

/** Minutes played today, of all the seconds ever counted. */
export function minutesToday({ from = 0 }: ShopClaims, secondsPlayed: number): number {
  return Math.max(0, Math.floor((secondsPlayed - from) / 60));
}

const FIRST_STEP = 33;
const STEP = 121;

/** How long the bar of the minutes is: each step has its own length. */
export function barLength(minutes: number, steps: readonly number[]): number {
  let length = 0;
  let from = 0;
  for (const [index, to] of steps.entries()) {
    const room = index === 0 ? FIRST_STEP : STEP;
    if (minutes < to) return length + Math.floor(((minutes - from) / (to - from)) * room);
    length += room;
    from = to;
  }
  return length;
}
