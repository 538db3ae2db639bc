import { BaseModel } from '#app/base/BaseModel';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { RedDot } from '#app/event/RedDot';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { PlatformManager } from '#platform/PlatformManager';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import type { WorkSlot } from '#protocol/routes/workHandler';
import { ownPlayer } from '#session/ownPlayer';
import { WorkSlotState } from './WorkSlotState';
import { slotsOfStage, totalIncome, workLevel } from './workingRules';

type WorkRow = Tables['work_type'];

/** The next level of a slot, as its button offers it. */
export interface LevelOffer {
  isUnlocking: boolean;
  price: number;
  isForAdvert: boolean;
  /** Always for an advertisement. */
  isAffordable: boolean;
}

/** A work slot as the server last told it. Timers and screens hold the same object. */
export type WorkInfo = WorkSlot;

/** How the parents of this stage earn their coins. */
export class WorkingModel extends BaseModel {
  private workInfo: WorkInfo[] = [];
  private workCfgInfo: readonly WorkRow[] = [];
  private readonly workRed = new RedDot(EventName.WorkRed);
  /** Many screens ask for the income, which only a changed slot changes. */
  private perSecond?: number;

  setWorkInfo(data: Record<string, WorkSlot | number | undefined>): void {
    const user = ownPlayer();
    this.workCfgInfo = this.stageRows;
    this.workInfo = slotsOfStage(this.workCfgInfo, Object.values(data).filter(isSlot), user.getServerTimeMs());
    this.perSecond = undefined;
  }

  private get stageRows(): readonly WorkRow[] {
    const stage = ownPlayer().getStage();
    return ConfigManager.getInstance().getDataByType(ConfigTable.WORK_TYPE, 'stage_id', stage, false) ?? [];
  }

  updateWorkInfo({ work_id, lv, time, add }: WorkSlot): void {
    const slot = this.getWorkInfoById(work_id);
    if (!slot || (slot.lv === lv && slot.time === time && slot.add === add)) return;
    if (slot.add !== add) GameUtil.flyTipsByKey(TextId.workPaysMore);
    Object.assign(slot, { lv, time, add });
    this.perSecond = undefined;
    EventCenter.event(EventName.UpdateWorkInfo, [slot]);
  }

  /** Work goes on after a stop: every slot begins its period now, as on the server. */
  beginAnew(): void {
    const now = ownPlayer().getServerTimeMs();
    for (const slot of this.workInfo) slot.time = now;
  }

  getWorkInfo(): readonly WorkInfo[] {
    return this.workInfo;
  }

  getWorkInfoById(workId: number): WorkInfo | null {
    return this.workInfo.find((slot) => slot.work_id === workId) ?? null;
  }

  getWorkCfgInfo(): readonly WorkRow[] {
    return this.workCfgInfo;
  }

  getWorkCfgByIdAndLv(workId: number, lv: number): WorkRow | null {
    return workLevel(this.workCfgInfo, workId, lv) ?? null;
  }

  getWorkAdditionByStageAndWorkId(stage: number, workId: number): Tables['work_addition'][] {
    const rows = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.WORK_ADDITION) ?? [];
    return rows.filter((row) => row.stage_id === stage && row.work_id === workId);
  }

  /** Coins a second, never below 1: rewards all over the game are counted in seconds of it. */
  getPerSecondWorkMoney(): number {
    this.perSecond ??= totalIncome(this.stageRows, this.workInfo);
    return this.perSecond;
  }

  /** Where the host doesn't insist on advertisements, everything is sold for coins. */
  getPurchaseType(row: WorkRow): PurchaseType {
    return PlatformManager.getInstance().getSdk().isForceAd ? row.purchase_type : PurchaseType.Coin;
  }

  getSlotState({ work_id, lv }: WorkInfo): WorkSlotState {
    if (lv === 0) return WorkSlotState.Lock;
    return this.getWorkCfgByIdAndLv(work_id, lv + 1) ? WorkSlotState.CanUpLevel : WorkSlotState.MaxLevel;
  }

  /** None at the highest level. */
  getOffer({ work_id, lv }: WorkInfo): LevelOffer | undefined {
    const next = this.getWorkCfgByIdAndLv(work_id, lv + 1);
    if (!next) return undefined;
    const price = next.upgrade_cost;
    const isForAdvert = this.getPurchaseType(next) === PurchaseType.Ad;
    const isAffordable = isForAdvert || price <= ownPlayer().getMoney();
    return { isUnlocking: lv === 0, price, isForAdvert, isAffordable };
  }

  /** A slot can be unlocked or improved. */
  checkWorkingRed(): void {
    this.setWorkRed(this.workInfo.some((slot) => this.getOffer(slot)?.isAffordable));
  }

  getWorkRed(): boolean {
    return this.workRed.isOn;
  }

  setWorkRed(isOn: boolean): void {
    this.workRed.isOn = isOn;
  }
}

function isSlot(value: WorkSlot | number | undefined): value is WorkSlot {
  return typeof value === 'object' && value !== null && Boolean(value.work_id);
}
