import { Singleton } from '#app/base/Singleton';
import { TextId } from '#app/language/TextId';
import { clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { ownPlayer } from '#session/ownPlayer';
import { StringUtil } from './StringUtil';
import { textOf } from './textOf';

export enum TimeFormatType {
  NONE = 0,
  HH_MM_SS = 1,
  Y_M_D_H_M_S = 2,
  MM_SS = 3,
  D_H_M_BEFORE = 4,
}

type TimeFormat = (value: number) => string | number;

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/**
 * Writes durations and moments in the forms that the screens ask for by number. Durations are not negative; dates and
 * hours are those of the device's time zone.
 */
export class TimeFormatter extends Singleton {
  /** The form with that number, from 1 to 17; any other number gives an empty text. */
  getFormatBySecond(value: number, format: 10): number;
  getFormatBySecond(value: number, format?: number): string;
  getFormatBySecond(value: number, format: number = TimeFormatType.HH_MM_SS): string | number {
    const write = this[`getFormatBySecond${format}` as 'getFormatBySecond1'] as TimeFormat | undefined;
    return write?.call(this, value) ?? '';
  }

  /** Seconds as 01:02:05; a day more adds 24 to the hours. */
  getFormatBySecond1(seconds: number): string {
    return clockText(Math.floor(seconds / HOUR), minutesOf(seconds), secondsOf(seconds));
  }

  /** A moment in ms as 2020-4-03 14:03:09. */
  getFormatBySecond2(ms: number): string {
    const date = new Date(ms);
    const day = `${date.getFullYear()}-${date.getMonth() + 1}-${pad(date.getDate())}`;
    return `${day} ${clockText(date.getHours(), date.getMinutes(), date.getSeconds())}`;
  }

  /** Seconds as 02:05, without the hours. */
  getFormatBySecond3(seconds: number): string {
    return clockText(minutesOf(seconds), secondsOf(seconds));
  }

  /** How long ago: days from the 25th hour on, hours, minutes, "just now". */
  getFormatBySecond4(seconds: number): string {
    const hours = Math.floor(seconds / HOUR);
    if (hours > 24) return word(TextId.daysAgo, Math.floor(hours / 24));
    if (hours > 0) return word(TextId.hoursAgo, hours);
    if (seconds >= MINUTE) return word(TextId.minutesAgo, minutesOf(seconds));
    return textOf(TextId.justNow);
  }

  /** The two largest units; the second has two digits and is left out when it is 0. */
  getFormatBySecond5(seconds: number): string {
    if (seconds <= 0) return '';
    const days = Math.floor(seconds / DAY);
    const hours = hoursOf(seconds);
    const minutes = minutesOf(seconds);
    if (days > 0) return word(TextId.days, days) + paddedWord(TextId.hours, TextId.paddedHours, hours);
    if (hours > 0) return word(TextId.hours, hours) + paddedWord(TextId.minutes, TextId.paddedMinutes, minutes);
    const rest = paddedWord(TextId.seconds, TextId.paddedSeconds, secondsOf(seconds));
    return minutes > 0 ? word(TextId.minutes, minutes) + rest : rest;
  }

  /** Every unit that isn't 0, and always the seconds. */
  getFormatBySecond6(seconds: number): string {
    return this.getFormatBySecond7(seconds) + word(TextId.seconds, secondsOf(seconds));
  }

  /** Days, hours and minutes, as far as they aren't 0. */
  getFormatBySecond7(seconds: number): string {
    const units = [
      [TextId.days, Math.floor(seconds / DAY)],
      [TextId.hours, hoursOf(seconds)],
      [TextId.minutes, minutesOf(seconds)],
    ] as const;
    return units.map(([textId, count]) => (count > 0 ? word(textId, count) : '')).join('');
  }

  /** A moment in ms as 2020040314: year, month, day and hour. */
  getFormatBySecond8(ms: number): string {
    return `${this.getFormathBySecond(ms)}${pad(new Date(ms).getHours())}`;
  }

  /** A duration in ms as rich text: 01:02:05, without what is 0 at the front. */
  getFormatBySecond9(ms: number): string {
    const seconds = Math.floor(ms / 1000);
    const hours = Math.floor(seconds / HOUR);
    const minutes = minutesOf(seconds);
    const piece = (text: string | number) => `<span style='color:#192426;fontSize:30'>${text}</span>`;
    const shownHours = hours > 0 ? piece(pad(hours)) + piece(':') : '';
    const shownMinutes = minutes > 0 || hours > 0 ? piece(pad(minutes)) + piece(':') : '';
    return shownHours + shownMinutes + piece(pad(secondsOf(seconds)));
  }

  /** A moment in ms as the number 20200403. */
  getFormatBySecond10(ms: number): number {
    return this.getFormathBySecond(ms);
  }

  /** A countdown in ms as rich text, with all parts: days″hours:minutes:seconds. */
  getFormatBySecond11(ms: number): string {
    const seconds = Math.floor(ms / 1000);
    const number = (text: string | number) => `<span style='color:#000000;font:35px SimHei;'>${text}</span>`;
    const colon = "<span style='color:#000000;font:20px SimHei;'>:</span>";
    const mark = "<span style='color:#000000;font:15px SimHei;valign:top;'>″</span>";
    const clock = [hoursOf(seconds), minutesOf(seconds), secondsOf(seconds)].map((part) => number(pad(part)));
    return number(Math.floor(seconds / DAY)) + mark + clock.join(colon);
  }

  /** Seconds in words, 02 minutes 05 seconds, without the hours. */
  getFormatBySecond12(seconds: number): string {
    return word(TextId.minutesAndSeconds, pad(minutesOf(seconds)), pad(secondsOf(seconds)));
  }

  /** A moment in ms as month and day in words. */
  getFormatBySecond13(ms: number): string {
    const date = new Date(ms);
    return word(TextId.monthAndDay, date.getMonth() + 1, pad(date.getDate()));
  }

  /** Seconds as 01:02: hours and minutes. */
  getFormatBySecond14(seconds: number): string {
    return clockText(Math.floor(seconds / HOUR), minutesOf(seconds));
  }

  /** A moment in seconds as year, month and day in words. */
  getFormatBySecond15(seconds: number): string {
    const date = new Date(seconds * 1000);
    return word(TextId.fullDate, date.getFullYear(), pad(date.getMonth() + 1), pad(date.getDate()));
  }

  /** Seconds as 01:02:05, or 02:05 when it is less than an hour. */
  getFormatBySecond16(seconds: number): string {
    return seconds >= HOUR ? this.getFormatBySecond1(seconds) : this.getFormatBySecond3(seconds);
  }

  /** Seconds as 62:05: all minutes and the seconds. */
  getFormatBySecond17(seconds: number): string {
    return clockText(Math.floor(seconds / MINUTE), secondsOf(seconds));
  }

  /** Today by the server's clock, as the number 20200403. */
  getFormathByNowSecond(): number {
    return this.getFormathBySecond(serverNow());
  }

  getFormathBySecond(ms: number): number {
    const date = new Date(ms);
    return date.getFullYear() * 10000 + (date.getMonth() + 1) * 100 + date.getDate();
  }

  /** Seconds from now, by the device's clock, until the day 20200403 begins; negative once it has begun. */
  getDisSecondByNextDate(date: number): number {
    const start = new Date(Math.floor(date / 10000), (Math.floor(date / 100) % 100) - 1, date % 100);
    return Math.floor(start.getTime() / 1000) - Math.floor(clock.now / 1000);
  }

  /** Saturday or Sunday. On the test host it is always weekend, so that testers needn't wait for it. */
  getIsWeekendBySecond(ms = 0): boolean {
    return isOneOfDays(ms, [6, 0]);
  }

  /** Friday, Saturday or Sunday. */
  getIsWeekend567BySecond(ms = 0): boolean {
    return isOneOfDays(ms, [5, 6, 0]);
  }

  /** Today's moment, in seconds, of a clock time such as "9:00:00". */
  compTime(text: string): number {
    if (!text.includes(':')) {
      console.log('格式不正确');
      return 0;
    }
    const [hours = 0, minutes = 0, seconds = 0] = text.split(':').map((part) => Number.parseInt(part, 10) || 0);
    const midnight = new Date(serverNow()).setHours(0, 0, 0, 0);
    return midnight / 1000 + hours * HOUR + minutes * MINUTE + seconds;
  }

  /** "20200403" as 04.03. */
  formatDateString(date: string): string {
    return `${date.slice(4, 6)}.${date.slice(6, 8)}`;
  }

  add0(value: number): string | number {
    return pad(value);
  }
}

function pad(value: number): string | number {
  return value < 10 ? `0${value}` : value;
}

function clockText(...parts: readonly number[]): string {
  return parts.map(pad).join(':');
}

function hoursOf(seconds: number): number {
  return Math.floor((seconds % DAY) / HOUR);
}

function minutesOf(seconds: number): number {
  return Math.floor((seconds % HOUR) / MINUTE);
}

function secondsOf(seconds: number): number {
  return Math.floor(seconds % MINUTE);
}

function word(textId: TextId, ...values: readonly (string | number)[]): string {
  return StringUtil.getInstance().getStringFormatByKey(textId, ...values);
}

function paddedWord(textId: TextId, paddedTextId: TextId, count: number): string {
  if (count === 0) return '';
  return word(count < 10 ? paddedTextId : textId, count);
}

function serverNow(): number {
  return ownPlayer().getServerTimeMs();
}

function isOneOfDays(ms: number, days: readonly number[]): boolean {
  if (PlatformManager.getInstance().getSdk().isForTesters) return true;
  return days.includes(new Date(ms || serverNow()).getDay());
}
