import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Tables } from '#content/table';
import { clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { ShopReceiveState } from '#protocol/enums/ShopReceiveState';
import { ShopType } from '#protocol/enums/ShopType';
import type { ShopClaims } from '#protocol/routes/shopHandler';
import { ownPlayer } from '#session/ownPlayer';
import { minutesToday, restAfter, stateAfterRest, stateOfHour, stateOfMinutes } from './mallRules';

/** A kind of free reward, as the player stands with it today. */
export interface ShopReceiveData extends ShopClaims {
  shop_id: ShopType;
  max_time: number;
  /** Seconds to rest after the last time; for the hours of the day the second in which the next one begins. */
  cd_time: number;
  receiveState?: ShopReceiveState;
  /** Which of the two hours it is. */
  receiveIndex: number;
}

const MINUTE_MS = 60_000;
/** Those that a shop with goods for money has, too. */
const EVERYWHERE: readonly ShopType[] = [ShopType.Time, ShopType.Online];
const HERE: readonly ShopType[] = [...EVERYWHERE, ShopType.Flower, ShopType.Free];

/** The free rewards of the shop. Each is looked at again when its time has come. */
export class MallModel extends BaseModel {
  private readonly records = new Map<ShopType, ShopReceiveData>();
  private shopRed = false;

  initShopData(claims: Record<string, ShopClaims>): void {
    for (const record of this.records.values()) clock.cancel(record);
    for (const type of [ShopType.Flower, ShopType.Genius, ShopType.Free, ShopType.Time, ShopType.Online]) {
      const max_time = this.rowsOf(type)[0]?.max ?? 0;
      const { num = 0, time = 0, from } = claims[type] ?? {};
      const record = { shop_id: type, num, time, from, max_time, cd_time: 0, receiveIndex: 0 };
      this.records.set(type, record);
      this.updateReceiveState(record);
    }
    this.checkRed();
  }

  updateShopData({ id, num, time }: ShopClaims & { id: ShopType }): void {
    const record = this.records.get(id);
    if (record) this.updateReceiveState(Object.assign(record, { num, time }));
  }

  getShopDataByType(type: ShopType): ShopReceiveData | undefined {
    return this.records.get(type);
  }

  /** Those for the child's stage, in the order of the table. */
  rowsOf(type: ShopType): Tables['shop_type'][] {
    const rows = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.SHOP_TYPE) ?? [];
    const stage = ownPlayer().getStage();
    return rows.filter((row) => row.shop_id === type && (!row.stage_id || row.stage_id === stage));
  }

  /** Minutes played today. */
  getMinutes(): number {
    return minutesToday(this.records.get(ShopType.Online) ?? { num: 0, time: 0 }, ownPlayer().getOnlineTime());
  }

  getShopRed(): boolean {
    return this.shopRed;
  }

  checkRed(): void {
    const shown = PlatformManager.getInstance().getSdk().haveCz ? EVERYWHERE : HERE;
    const canReceive = ({ shop_id, receiveState }: ShopReceiveData) =>
      shown.includes(shop_id) && receiveState === ShopReceiveState.CanReceive;
    this.shopRed = [...this.records.values()].some(canReceive);
    EventCenter.event(EventName.UPDATE_SHOP_RED);
  }

  /** Works out whether a reward can be taken, and plans when to look again. */
  private updateReceiveState(record: ShopReceiveData): void {
    clock.cancel(record);
    const { shop_id, receiveState } = record;
    const lookAgain = (ms: number) => clock.after(ms, () => this.updateReceiveState(record), record);
    if (shop_id === ShopType.Time) this.lookAtClock(record, lookAgain);
    else if (shop_id === ShopType.Online) this.lookAtMinutes(record, lookAgain);
    else this.lookAtRest(record, lookAgain);

    const isQuiet = shop_id === ShopType.Time || shop_id === ShopType.Genius;
    if (isQuiet && record.receiveState === receiveState) return;
    EventCenter.event(EventName.UPDATE_SHOP_STATE, shop_id);
    if (shop_id !== ShopType.Genius) this.checkRed();
  }

  private lookAtRest(record: ShopReceiveData, lookAgain: (ms: number) => void): void {
    const row = this.rowsOf(record.shop_id)[0];
    const now = ownPlayer().getServerTime();
    record.cd_time = row ? restAfter(row, record.num) : 0;
    record.receiveState = stateAfterRest(record, record.max_time, record.cd_time, now);
    if (record.receiveState === ShopReceiveState.CdTime) lookAgain((record.time + record.cd_time - now) * 1000);
  }

  private lookAtClock(record: ShopReceiveData, lookAgain: (ms: number) => void): void {
    const now = ownPlayer().getServerTimeMs();
    const { state, index, until } = stateOfHour(record, this.conditionsOf(ShopType.Time), now);
    record.receiveState = state;
    record.receiveIndex = index;
    if (until === undefined) return;
    if (state === ShopReceiveState.CdTime) record.cd_time = Math.ceil(until / 1000);
    lookAgain(until - now);
  }

  private lookAtMinutes(record: ShopReceiveData, lookAgain: (ms: number) => void): void {
    const steps = this.conditionsOf(ShopType.Online);
    const minutes = this.getMinutes();
    record.receiveState = stateOfMinutes(record, steps, minutes);
    if (record.num < steps.length && minutes < (steps.at(-1) ?? 0)) lookAgain(MINUTE_MS);
  }

  private conditionsOf(type: ShopType): number[] {
    return this.rowsOf(type).map(({ get_condition }) => get_condition);
  }
}
