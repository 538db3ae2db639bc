import { BaseModel } from '#app/base/BaseModel';
import type { PetItem } from '#protocol/routes/actHandler';

export class PetModel extends BaseModel {
  private items: Record<string, PetItem> = {};

  setItems(items: Record<string, PetItem>): void {
    this.items = items;
  }

  getItem(id: number): PetItem | undefined {
    return this.items[id];
  }

  /** The cat isn't out for a walk. */
  getIsInHome(): boolean {
    return true;
  }
}
