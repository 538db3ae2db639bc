import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { chance } from '#engine';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { OutItemCostType } from '#protocol/enums/OutItemCostType';
import type { Collection } from '#protocol/routes';
import type { OutItem } from '#protocol/routes/itemHandler';
import { ownPlayer } from '#session/ownPlayer';
import { drawOuting, type ShorteningPrice, shorteningsLeft } from './outRules';
import { runningOuting } from './runningOuting';

type Outing = Tables['out_type'];

const MOST_OFFERS = 3;

/** Whether the child is out, where it can go, and what it can take along. */
export class OutModel extends BaseModel {
  /** Seconds that the outing shall take which the player is choosing. */
  private outTime = 0;
  /** In the order in which they came. */
  private outItemInfo: OutItem[] = [];
  /** Items that have come in while another was shown. */
  private readonly needShowId: number[] = [];
  private h_ConSume?: ShorteningPrice;

  // ---- the running outing ----

  /** The running outing, 0 for none. */
  getIsInOut(): number {
    return runningOuting(ownPlayer());
  }

  /** The child is back and waits to tell of its outing. */
  OutIsEnd(): boolean {
    return this.getIsInOut() > 0 && ownPlayer().getServerTime() >= ownPlayer().getOutTime();
  }

  private get running(): Outing | null {
    return this.getRow(this.getIsInOut());
  }

  /** Any outing, also one of another stage. */
  getRow(id: number): Outing | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.OUT_TYPE, id) ?? null;
  }

  /** How often the outing can still be made shorter. */
  getCurOutReduceNum(): number {
    return shorteningsLeft(this.running, ownPlayer().getOutAdv());
  }

  /** Minutes by which it gets shorter each time. */
  getCurOutReduceTime(): number {
    return this.running?.ad_reduce_time ?? 0;
  }

  getOutConSumeCfg(): ShorteningPrice {
    this.h_ConSume ??= {
      nBaseCount: configValue(105, 'data2'),
      nAddCount: configValue(130, 'data2'),
      nUseCount: configValue(130, 'data1'),
    };
    return this.h_ConSume;
  }

  // ---- where to go ----

  setOutTime(seconds: number): void {
    this.outTime = seconds;
  }

  getOutTime(): number {
    return this.outTime;
  }

  /** The outings of the stage. A baby goes where there are photos to be taken, as long as some are missing. */
  private get offers(): readonly Outing[] {
    const stage = ownPlayer().getStage();
    const ofStage = ConfigManager.getInstance().getDataByType(ConfigTable.OUT_TYPE, 'stage_id', stage, false) ?? [];
    if (stage > 1) return ofStage;
    const withNewPhoto = ofStage.filter((outing) => this.bringsNewPhoto(outing));
    return withNewPhoto.length > 0 ? withNewPhoto : ofStage;
  }

  private bringsNewPhoto({ illustration_id }: Outing): boolean {
    const photo = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.ILLUSTRATION_TYPE, illustration_id);
    const events = EmergencyController.getInstance().getModel();
    return photo ? !events.getEmergencyCompleteInfosById(photo.event_friends_id) : false;
  }

  /** Lengths to choose from, in minutes. */
  getThreeRandomTime(): number[] {
    const lengths = [...new Set(this.offers.map(({ time }) => time))].filter(Boolean);
    const shuffled: number[] = [];
    while (lengths.length > 0) shuffled.push(...lengths.splice(Math.floor(chance() * lengths.length), 1));
    return shuffled.slice(0, MOST_OFFERS);
  }

  /** An outing of so many minutes, 0 when there is none. */
  getRandomOutIdByTime(minutes: number): number {
    return this.draw(({ time }) => time === minutes);
  }

  /** The same among those on which the item is of use. */
  getRandomOutByTimeAndItemId(minutes: number, itemId: number): number {
    return this.draw(({ time, out_item_id }) => time === minutes && out_item_id === itemId);
  }

  private draw(isWanted: (outing: Outing) => boolean): number {
    return drawOuting(this.offers.filter(isWanted), chance())?.id ?? 0;
  }

  getOutCfgById(id: number): Outing | null {
    return this.offers.find((outing) => outing.id === id) ?? null;
  }

  // ---- what to take along ----

  getOutItemCfgById(id: number): Tables['out_item'] | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.OUT_ITEM, id) ?? null;
  }

  getOutItemsByState(stage: number): readonly Tables['out_item'][] | null {
    return ConfigManager.getInstance().getDataByType(ConfigTable.OUT_ITEM, 'stage_id', stage, false) ?? null;
  }

  initOutItemInfo(items: Collection<OutItem>): void {
    this.outItemInfo = Object.values(items);
  }

  /** What the player has of the things of a stage. */
  getItemInfoByState(stage: number): OutItem[] {
    return this.outItemInfo.filter(
      ({ item_type, item_num }) => item_num > 0 && this.getOutItemCfgById(item_type)?.stage_id === stage,
    );
  }

  getOutItemInfoById(id: number): OutItem {
    return this.outItemInfo.find(({ item_type }) => item_type === id) ?? { item_type: id, item_num: 0 };
  }

  updateOutItem({ item_type, item_num }: OutItem): void {
    const known = this.outItemInfo.find((item) => item.item_type === item_type);
    const isGain = !known || item_num > known.item_num;
    if (known) known.item_num = item_num;
    else this.outItemInfo.push({ item_type, item_num });
    if (isGain) this.toShowReward(item_type);
    EventCenter.event(EventName.RefreshOutItem);
  }

  /** Shows an item that has come in, now or after those before it. */
  toShowReward(id: number): void {
    const screens = UIManager.getInstance();
    if (screens.isShow(ScreenId.OutItemReward)) this.needShowId.push(id);
    else screens.open(ScreenId.OutItemReward, null, id);
  }

  showNextReward(): void {
    if (UIManager.getInstance().isShow(ScreenId.OutItemReward)) return;
    const id = this.needShowId.pop();
    if (id !== undefined) UIManager.getInstance().open(ScreenId.OutItemReward, null, id);
  }

  readonly getOutTypeCanAd = canBeGotBy(OutItemCostType.Ad);
  readonly getOutTypeCanMoney = canBeGotBy(OutItemCostType.Money);
  readonly getOutTypeCanTurntable = canBeGotBy(OutItemCostType.Turntable);
  readonly getOutTypeCanGarbag = canBeGotBy(OutItemCostType.Garbage);
  readonly getOutTypeCanInvite = canBeGotBy(OutItemCostType.Invite);
  readonly getOutTypeCanFriendSend = canBeGotBy(OutItemCostType.FriendSend);
  readonly getOutTypeCanFlower = canBeGotBy(OutItemCostType.Flower);
}

function canBeGotBy(way: OutItemCostType) {
  return (costType: number): boolean => (costType & way) !== 0;
}
