import { Singleton } from '#app/base/Singleton';

/** What the game keeps on the device: texts by key, some of them for one day only. */
export class LocalStorageManager extends Singleton {
  /** The server's time in ms, which the session tells once it knows it; until then the device's clock counts. */
  serverTime: () => number | undefined = () => undefined;
  private isNativeIos = false;

  setData(key: string, value: string): void {
    try {
      storage()?.setItem(key, value);
    } catch (error) {
      // A full or locked storage costs a mark or a setting, not the game.
      console.warn(`${key} could not be stored`, error);
    }
  }

  getData(key: string): string | null {
    return storage()?.getItem(key) ?? null;
  }

  removeData(key: string): void {
    storage()?.removeItem(key);
  }

  /** A number that starts at 0 each day. */
  getDataByTimes(key: string): number {
    return Number.parseInt(this.getData(key + this.getTimeString()) ?? '', 10) || 0;
  }

  setDataByTimes(key: string, count: number): void {
    this.setData(key + this.getTimeString(), String(count));
  }

  /** Marks that something has happened today. */
  setDataByTime(key: string): void {
    this.setData(key, this.getTimeString());
  }

  getDateTodayIsSave(key: string): boolean {
    return this.getData(key) === this.getTimeString();
  }

  /** A text that holds for today. */
  getTimesData(key: string): string {
    return this.getData(`${key}_${this.getTimeString()}`) ?? '';
  }

  setTimesData(key: string, value: string): void {
    this.setData(`${key}_${this.getTimeString()}`, value);
  }

  /** Today as in 2024_3_7: the device's calendar, read off the server's clock. */
  getTimeString(): string {
    const today = new Date(this.serverTime() || Date.now());
    return [today.getFullYear(), today.getMonth() + 1, today.getDate()].join('_');
  }

  getIsNativeIos(): boolean {
    return this.isNativeIos;
  }

  setIsNativeIos(isNativeIos: boolean): void {
    this.isNativeIos = isNativeIos;
  }
}

/** Missing where the page may not store anything, and outside of browsers. */
function storage(): Storage | undefined {
  try {
    return globalThis.localStorage;
  } catch {
    return undefined;
  }
}
