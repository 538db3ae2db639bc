import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Tables } from '#content/table';
import { chance } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { defaultClothes } from '#protocol/defaultClothes';
import { ClothesPurchaseType } from '#protocol/enums/ClothesPurchaseType';
import type { ClothesInvite, ClothesRecord, Wardrobe } from '#protocol/routes/clothesHandler';
import { ownPlayer } from '#session/ownPlayer';
import { canGetClothes, drawSpecialOffer, type OfferRules, wardrobeList } from './clothesRules';

type ClothesRow = Tables['clothes_type'];

/** An outfit that the player owns or has made steps towards. */
export interface ClothesInfo {
  clothes_id: number;
  own: number;
  num: number;
  /** It has just become the player's. */
  new: boolean;
}

type Invites = Record<string, ClothesInvite>;

/** The player's outfits as the server reports them, and the special one on offer. */
export class ClothesModel extends BaseModel {
  private clothesInfo = new Map<number, ClothesInfo>();
  /** Friends who helped, by outfit and friend. */
  private clothesInviteInfo: Record<string, Invites> = {};
  private special: ClothesRow | null = null;

  override reset(): void {
    super.reset();
    this.clothesInfo.clear();
    this.clothesInviteInfo = {};
  }

  // ---- what the server reports ----

  setClothesData(data: Wardrobe): void {
    const { friend, ...outfits } = data;
    if (friend) this.clothesInviteInfo = { ...friend };
    for (const outfit of Object.values(outfits)) if (isOutfit(outfit)) this.merge(outfit, false);
    EventCenter.event(EventName.RefreshClothes);
  }

  /** Takes one outfit that has just changed. */
  updateClothesData(outfit: { clothes_id: number; own: number; num: number }): void {
    this.merge(outfit, true);
    EventCenter.event(EventName.RefreshClothes);
  }

  private merge({ clothes_id, own, num }: { clothes_id: number; own: number; num: number }, isPush: boolean): void {
    const known = this.clothesInfo.get(clothes_id);
    const isNew = isPush && known?.own !== own;
    this.clothesInfo.set(clothes_id, { clothes_id, own, num, new: isNew });
  }

  updateClothesInviteInfo(invite: ClothesInvite): void {
    const { clothes_id, friend_id } = invite;
    this.clothesInviteInfo[clothes_id] = { ...this.clothesInviteInfo[clothes_id], [friend_id]: invite };
    EventCenter.event(EventName.RefreshClothes);
  }

  /** The player has seen what is new. */
  setOldState(): void {
    for (const outfit of this.clothesInfo.values()) outfit.new = false;
  }

  // ---- one outfit ----

  getClothesInfoByClotheId(id: number): ClothesInfo | undefined {
    return this.clothesInfo.get(id);
  }

  getClothesInviteInfoByClothesId(id: number): Invites | undefined {
    return this.clothesInviteInfo[id];
  }

  getClothesIsOwn(id: number): boolean {
    return this.clothesInfo.get(id)?.own === 1;
  }

  getClothesIsCanGet(id: number): boolean {
    const user = ownPlayer();
    const steps = this.clothesInfo.get(id)?.num ?? 0;
    return canGetClothes(this.row(id), { chips: user.getChip(), coins: user.getMoney(), steps });
  }

  getClothesIsCurStage(id: number): boolean {
    return this.row(id)?.stage_id === ownPlayer().getStage();
  }

  /** One step a day, whatever the outfit. */
  getIsCanClothesSign(): boolean {
    return ownPlayer().getClothesSign() !== 1;
  }

  getDefaultClothesByStageId(stage: number): number {
    return defaultClothes(this.rows, stage);
  }

  /** What the wardrobe lists for a stage, with the special offer first. */
  getWardrobe(stage: number, offer: ClothesRow | null): ClothesRow[] {
    return wardrobeList(this.rows, stage, (id) => this.isOwned(id), offer);
  }

  getOwnClothesNum(): number {
    return [...this.clothesInfo.values()].filter((outfit) => outfit.own).length;
  }

  // ---- special offers ----

  /** Draws the outfit that is offered next among those of the stage that the player doesn't own. */
  randSpecialClothes(stage: number): void {
    const candidates = this.rows.filter(
      (row) => row.stage_id === stage && row.purchase_type === ClothesPurchaseType.Special && !this.isOwned(row.id),
    );
    this.special = drawSpecialOffer(candidates, chance()) ?? this.special;
  }

  setSpecialClothes(id: number): void {
    this.special = this.isOwned(id) ? null : this.row(id);
  }

  initSpecialClothes(): void {
    this.special = null;
  }

  getSpecialClothes(): ClothesRow | null {
    return this.special;
  }

  /** `data1`: the day of life from which special outfits are offered. */
  clothesShowInfo(): Tables['config'] | null {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CONFIG, 119);
  }

  /** Seconds between the end of an offer and the next one. */
  getCdTime(): number {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CONFIG, 120)?.data2 ?? 0;
  }

  /** Offers a day. */
  getshowCount(): number {
    return ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.CONFIG, 121)?.data1 ?? 0;
  }

  getOfferRules(): OfferRules {
    return {
      day: this.clothesShowInfo()?.data1 ?? Number.POSITIVE_INFINITY,
      restSeconds: this.getCdTime(),
      perDay: this.getshowCount(),
    };
  }

  private isOwned(id: number): boolean {
    return Boolean(this.clothesInfo.get(id)?.own);
  }

  /** Where nobody can be invited, signing in takes the place of inviting. */
  private get rows(): readonly ClothesRow[] {
    const rows = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.CLOTHES_TYPE) ?? [];
    if (PlatformManager.getInstance().getSdk().haveInvite) return rows;
    const { ByInvite, BySign } = ClothesPurchaseType;
    return rows.map((row) => (row.purchase_type === ByInvite ? { ...row, purchase_type: BySign } : row));
  }

  private row(id: number): ClothesRow | null {
    return this.rows.find((row) => row.id === id) ?? null;
  }
}

function isOutfit(value: Wardrobe[string]): value is ClothesRecord {
  return value !== undefined && 'clothes_id' in value && Boolean(value.clothes_id) && Boolean(value.uid);
}
