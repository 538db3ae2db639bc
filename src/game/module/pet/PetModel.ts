import { BaseModel } from '#app/base/BaseModel';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import type { PetItem } from '#protocol/routes/actHandler';
import { ownPlayer } from '#session/ownPlayer';
import { hasCatGift, isCatHome } from './petRules';

/** What the cat adds to the reward of a battle that was won. */
export interface PetBonusRecord {
  type: number;
  id: number;
  num: number;
}

/** The cat, and what the player has for it. */
export class PetModel extends BaseModel {
  private cat: Tables['cat'] | undefined;
  private isInHome = false;
  private haveGift = false;
  private items: Record<string, PetItem> = {};
  private battleResult: PetBonusRecord | null = null;

  /** Takes the cat as the player's record has it now. */
  setPetInfo(): void {
    this.cat = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.CAT)?.[ownPlayer().getStage() - 1];
    if (!this.cat) return;
    this.isInHome = isCatHome(this.cat, this.getPetClose());
    this.haveGift = hasCatGift(this.cat, this.getPetMood());
  }

  getPetInfo(): Tables['cat'] | undefined {
    return this.cat;
  }

  getIsInHome(): boolean {
    return this.isInHome;
  }

  updatePetIsInHome(isInHome: boolean): void {
    this.isInHome = isInHome;
  }

  getHaveGift(): boolean {
    return this.haveGift;
  }

  updatePetGift(haveGift: boolean): void {
    this.haveGift = haveGift;
  }

  getPetClose(): number {
    return ownPlayer().getPetClose();
  }

  getPetMood(): number {
    return ownPlayer().getPetMood();
  }

  updatePetClose(closeness: number): void {
    ownPlayer().setClose(closeness);
  }

  updatePetMood(mood: number): void {
    ownPlayer().setMood(mood);
  }

  // ---- what one can do with it ----

  setActionData(items: Record<string, PetItem>): void {
    this.items = items;
  }

  /** Something was used or received; what is new is shown. */
  updateActionInfo(item: PetItem): void {
    const gained = item.act_num - (this.items[item.act_id]?.act_num ?? 0);
    this.items[item.act_id] = item;
    if (gained > 0) UIManager.getInstance().open(ScreenId.PetReward, null, gained, item.act_id);
  }

  getActionDataById(id: number): PetItem | undefined {
    return this.items[id];
  }

  getActionData(): Record<string, PetItem> {
    return this.items;
  }

  // ---- battles ----

  getBattleResult(): PetBonusRecord | null {
    return this.battleResult;
  }

  setBattleResult(bonus: PetBonusRecord | null | undefined): void {
    this.battleResult = bonus?.type && bonus.num ? bonus : null;
  }
}
