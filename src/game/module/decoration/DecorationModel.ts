import { BaseModel } from '#app/base/BaseModel';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { RedDot } from '#app/event/RedDot';
import { TextId } from '#app/language/TextId';
import type { Tables } from '#content/table';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { WorkingController } from '#game/module/working/WorkingController';
import { PlatformManager } from '#platform/PlatformManager';
import { BuildType } from '#protocol/enums/BuildType';
import { DecorationPage } from '#protocol/enums/DecorationPage';
import { PurchaseType } from '#protocol/enums/PurchaseType';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';
import type { Collection } from '#protocol/routes';
import type { BuildRecord } from '#protocol/routes/roomHandler';
import { ownPlayer } from '#session/ownPlayer';
import {
  advertWorth,
  GIFT_OPEN_DAY,
  GiftState,
  giftState,
  isPrerequisiteMet,
  levelPayment,
  MAX_BUILD_LEVEL,
  roomOfStage,
  studyItemPrice,
  studyItemState,
} from './decorationRules';

type DecorateRow = Tables['decorate_type'];
/** What the player has made of one thing of the room; only the model changes it. */
export type BuildInfo = BuildRecord;

/** The things of the current stage's room: what the player owns of them and what can be bought. */
export class DecorationModel extends BaseModel {
  private builds: BuildInfo[] = [];
  private readonly stageRows = new Map<string, readonly object[]>();
  private levelRows?: Map<string, DecorateRow>;
  private readonly roomRed = new RedDot(EventName.RoomRed);
  private readonly studyRed = new RedDot(EventName.RoomRed);
  private readonly giftRed = new RedDot(EventName.RoomRed);
  private isRedDotWanted = false;
  private pageIndex = DecorationPage.Bedroom;
  private readonly pageValues = new Map<DecorationPage, number>();

  override reset(): void {
    super.reset();
    this.builds = [];
  }

  // ---- what the player owns ----

  setBuildInfo(data: Collection<BuildRecord>): void {
    const rows = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.DECORATE_TYPE) ?? [];
    const owned = Object.values(data).filter((build) => build.build_id);
    const stage = ownPlayer().getStage();
    if (this.builds.some((build) => build.stage !== stage)) this.forgetPages();
    this.builds = roomOfStage(stage, rows, owned);
  }

  getBuildInfo(): readonly BuildInfo[] {
    return this.builds;
  }

  getBuildInfoByBuildId(buildId: number): BuildInfo | null {
    return this.builds.find((build) => build.build_id === buildId) ?? null;
  }

  getBulidLv(buildId: number): number {
    const build = this.getBuildInfoByBuildId(buildId);
    if (!build) console.error(`build lv error ,build_id = ${buildId}`);
    return build?.lv ?? 0;
  }

  getRoomInfo(): BuildInfo[] {
    return this.buildsOfType(BuildType.Bedroom);
  }

  getStudyInfo(): BuildInfo[] {
    return this.buildsOfType(BuildType.Study);
  }

  getGiftInfo(): BuildInfo[] {
    return this.buildsOfType(BuildType.Gift);
  }

  private buildsOfType(type: BuildType): BuildInfo[] {
    return this.builds.filter((build) => build.type === type);
  }

  updateRoomBuildInfo({ build_id, lv }: BuildRecord): void {
    this.update(build_id, { lv }, EventName.UpdateRoomBuild);
  }

  updateStudyBuildInfo({ build_id, buy, used, lv, num }: BuildRecord): void {
    this.update(build_id, { buy, used, lv, num }, EventName.UpdateStudyBuild);
  }

  updateGiftBuildInfo({ build_id, buy, lv }: BuildRecord): void {
    this.update(build_id, { buy, lv }, EventName.UpdateGiftBuild);
  }

  private update(buildId: number, changes: Partial<BuildInfo>, event: EventName): void {
    const build = this.getBuildInfoByBuildId(buildId);
    if (!build) return;
    Object.assign(build, changes);
    EventCenter.event(event, [build]);
  }

  /** The room is as good as it gets; without that, nobody moves up to the next stage of life. */
  getUpgradeableDecorationIsAllMaxLevel(): boolean {
    return this.getRoomInfo().every((build) => build.lv >= MAX_BUILD_LEVEL);
  }

  // ---- what there is ----

  getUpgradeableDecorationByStage(stage: number): readonly DecorateRow[] {
    return this.rowsOfStage(ConfigTable.DECORATE_TYPE, stage).filter((row) => row.type === BuildType.Bedroom);
  }

  getDecorateTrainByState(stage: number): readonly Tables['decorate_train_type'][] {
    return this.rowsOfStage(ConfigTable.DECORATE_TRAIN_TYPE, stage);
  }

  getDecorateGiftByState(stage: number): readonly Tables['gift_type'][] {
    return this.rowsOfStage(ConfigTable.GIFT_TYPE, stage);
  }

  /** Kept, since the red dots look here every other second. */
  private rowsOfStage<Name extends 'decorate_type' | 'decorate_train_type' | 'gift_type'>(
    table: Name,
    stage: number,
  ): readonly Tables[Name][] {
    const key = `${table} ${stage}`;
    let rows = this.stageRows.get(key) as readonly Tables[Name][] | undefined;
    if (!rows) {
      rows = (ConfigManager.getInstance().getDataByNameFromArray(table) as readonly Tables[Name][] | undefined) ?? [];
      rows = rows.filter((row) => row.stage_id === stage);
      this.stageRows.set(key, rows);
    }
    return rows;
  }

  getUpgradeableDecorationByBuildIdAndLv(buildId: number, lv: number): DecorateRow | null {
    if (!this.levelRows) {
      const rows = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.DECORATE_TYPE) ?? [];
      // Of two rows for a level the first one counts.
      this.levelRows = new Map([...rows].reverse().map((row) => [`${row.build_id} ${row.lv}`, row]));
    }
    return this.levelRows.get(`${buildId} ${lv}`) ?? null;
  }

  /** How the next level of a piece of furniture is paid for on this host. */
  getPurchaseType(row: DecorateRow): PurchaseType {
    return levelPayment(row, PlatformManager.getInstance().getSdk().isForceAd);
  }

  /** The row with the price, the picture and the needs of something that has one level. */
  getDecorateRow(buildId: number): DecorateRow | undefined {
    return this.rowsOfStage(ConfigTable.DECORATE_TYPE, ownPlayer().getStage()).find((row) => row.build_id === buildId);
  }

  /** The thing that has to reach its level first, if it hasn't yet. */
  getMissingPrerequisite({ decorate_id }: DecorateRow): DecorateRow | null {
    const needed = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.DECORATE_TYPE, decorate_id);
    return needed && !isPrerequisiteMet(needed, (buildId) => this.getBulidLv(buildId)) ? needed : null;
  }

  // ---- study items and gifts ----

  /** Coins for the next copy of a study item, with the child's talents; none for what isn't sold in this stage. */
  getStudyCost(item: Tables['decorate_train_type']): number | undefined {
    const row = this.getDecorateRow(item.build_id);
    const build = this.getBuildInfoByBuildId(item.build_id);
    if (!row || !build) return undefined;
    const price = Math.ceil(studyItemPrice(row.cost, item, build.buy));
    return SpecialtyController.getInstance().getModel().getStudyMoney(item.train_type, price);
  }

  getStudyBuildIsHave(buildId: number): StudyBuildState {
    const isInUse = ownPlayer().getLearnExp() > 0 && ownPlayer().getLearnId() === buildId;
    return studyItemState(this.studyItem(buildId), this.getBuildInfoByBuildId(buildId), isInUse);
  }

  private studyItem(buildId: number): Tables['decorate_train_type'] | undefined {
    return this.getDecorateTrainByState(ownPlayer().getStage()).find((row) => row.build_id === buildId);
  }

  checkGiftIsOpen(): boolean {
    return ownPlayer().getExp() >= this.getGiftOpenDay();
  }

  /** The day of life from which gifts are sold. */
  getGiftOpenDay(): number {
    const row = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CONFIG, 109);
    return row ? row.data1 : GIFT_OPEN_DAY;
  }

  /** Up to this many missing coins, an advertisement pays for a study item: some minutes of work. */
  getStudyMoney(): number {
    return advertWorth(WorkingController.getInstance().getModel().getPerSecondWorkMoney(), configValue(128));
  }

  /** Runs `onEnough` when the player can pay a level, else tells what is missing. */
  checkCostEnough(row: DecorateRow, onEnough?: () => void, onTooFewCoins?: () => void): void {
    const type = this.getPurchaseType(row);
    if (type === PurchaseType.Coin) {
      if (row.cost <= ownPlayer().getMoney()) {
        onEnough?.();
      } else {
        GameUtil.flyTipsByKey(TextId.notEnoughCoinsNow);
        onTooFewCoins?.();
      }
    } else if (type === PurchaseType.Flower) {
      if (row.cost <= ownPlayer().getFlower()) onEnough?.();
      else GameUtil.flyTipsByKey(TextId.notEnoughFlowersNow);
    }
  }

  // ---- red dots ----

  checkRoomRed(): void {
    this.checkUpgradeRed();
    this.checkStudyRed();
    this.checkGiftRed();
  }

  /** A piece of furniture can be improved. Counts only coins that the server has confirmed. */
  private checkUpgradeRed(): void {
    this.setRoomRed(
      this.getRoomInfo().some((build) => {
        const next = this.getUpgradeableDecorationByBuildIdAndLv(build.build_id, build.lv + 1);
        if (!next) return false;
        const type = this.getPurchaseType(next);
        if (type === PurchaseType.Coin) return next.cost <= ownPlayer().getServerMoney();
        if (type === PurchaseType.Flower) return next.cost <= ownPlayer().getFlower();
        return type === PurchaseType.Ad;
      }),
    );
  }

  /** A study item can be bought. */
  private checkStudyRed(): void {
    this.setStudyRed(
      this.getStudyInfo().some((build) => {
        const item = this.studyItem(build.build_id);
        const row = this.getDecorateRow(build.build_id);
        if (!item || !row || this.getStudyBuildIsHave(build.build_id) !== StudyBuildState.CanBuy) return false;
        return ownPlayer().getMoney() >= studyItemPrice(row.cost, item, build.buy) && !this.getMissingPrerequisite(row);
      }),
    );
  }

  /** A gift can be bought. */
  checkGiftRed(): void {
    const gifts = this.checkGiftIsOpen() ? this.getDecorateGiftByState(ownPlayer().getStage()) : [];
    this.setGiftRed(gifts.some((gift) => this.canBuyGift(gift)));
  }

  getGiftState(gift: Tables['gift_type']): GiftState {
    return giftState(gift, this.getBuildInfoByBuildId(gift.build_id)?.buy ?? 0, ownPlayer().getExp());
  }

  /** It is sold, and the player has everything that it takes. */
  canBuyGift(gift: Tables['gift_type']): boolean {
    const row = this.getDecorateRow(gift.build_id);
    if (!row || this.getGiftState(gift) !== GiftState.ForSale) return false;
    return this.canPay(row) && ownPlayer().getFlower() >= gift.flower_num && !this.getMissingPrerequisite(row);
  }

  private canPay(row: DecorateRow): boolean {
    if (row.purchase_type === PurchaseType.Coin) return ownPlayer().getMoney() >= row.cost;
    return row.purchase_type !== PurchaseType.Flower || ownPlayer().getFlower() >= row.cost;
  }

  getRoomRed(): boolean {
    return this.roomRed.isOn;
  }

  getStudyRed(): boolean {
    return this.studyRed.isOn;
  }

  getGiftRed(): boolean {
    return this.giftRed.isOn;
  }

  setRoomRed(isOn: boolean): void {
    this.roomRed.isOn = isOn;
  }

  setStudyRed(isOn: boolean): void {
    this.studyRed.isOn = isOn;
  }

  setGiftRed(isOn: boolean): void {
    this.giftRed.isOn = isOn;
  }

  /** The gift page shows one red dot at most: the first gift that deserves it takes it. */
  canRedOne(): boolean {
    return this.isRedDotWanted;
  }

  resetNeedOneRed(): void {
    this.isRedDotWanted = true;
  }

  setNeedOneRed(): void {
    this.isRedDotWanted = false;
  }

  // ---- what the decoration screen shows next time ----

  getPageIndex(): DecorationPage {
    return this.pageIndex;
  }

  setPageIndex(page: DecorationPage): void {
    this.pageIndex = page;
  }

  getPageValue(page: DecorationPage): number {
    return this.pageValues.get(page) ?? 0;
  }

  setPageValue(page: DecorationPage, scroll: number): void {
    this.pageValues.set(page, scroll);
  }

  /** A new room is furnished from the first piece on, while the gifts that he bought last are still locked. */
  private forgetPages(): void {
    this.pageIndex = DecorationPage.Bedroom;
    this.pageValues.clear();
  }
}
