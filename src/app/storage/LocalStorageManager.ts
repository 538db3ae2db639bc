import { Singleton } from '#app/base/Singleton';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock, stage } from '#engine';
import { deviceStorage } from './deviceStorage';

/** What the game keeps on the device: texts by key, some of them for one day only. */
export class LocalStorageManager extends Singleton {
  /** The server's time in ms, which the session tells once it knows it; until then the device's clock counts. */
  serverTime: () => number | undefined = () => undefined;

  constructor() {
    super();
    EventCenter.getInstance().on(EventName.SHOT_SCENE, this, this.onSaveShot);
  }

  setData(key: string, value: string): void {
    deviceStorage.write(key, value);
  }

  getData(key: string): string | null {
    return deviceStorage.read(key);
  }

  removeData(key: string): void {
    deviceStorage.remove(key);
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
    const today = new Date(this.serverTime() || clock.now);
    return [today.getFullYear(), today.getMonth() + 1, today.getDate()].join('_');
  }

  /** Takes a picture of a part of the stage and offers to save it. */
  onSaveShot(width: number, height: number, x = 0, y = 0): void {
    UIManager.getInstance().open(ScreenId.ShotSave, null, stage.picture({ x, y, width, height }));
  }
}
