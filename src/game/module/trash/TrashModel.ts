import { BaseModel } from '#app/base/BaseModel';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Collection } from '#protocol/routes';
import type { TrashFind } from '#protocol/routes/cleanHandler';

/** The lost things that wait in the trash can, in the order in which they turned up. */
export class TrashModel extends BaseModel {
  private trashItemData: TrashFind[] = [];

  override reset(): void {
    super.reset();
    this.trashItemData = [];
  }

  getTrashItemData(): readonly TrashFind[] {
    return this.trashItemData;
  }

  setTrashItemData(finds: Collection<TrashFind>): void {
    this.change(Object.values(finds));
  }

  updateTrashItem(find: TrashFind): void {
    this.change([...this.trashItemData, find]);
  }

  removeTrashItem(id: number): void {
    const left = this.trashItemData.filter((find) => find.id !== id);
    if (left.length < this.trashItemData.length) this.change(left);
  }

  removeAllTrashItem(): void {
    this.change([]);
  }

  private change(finds: TrashFind[]): void {
    this.trashItemData = finds;
    EventCenter.event(EventName.RefreshTrashItem);
  }
}
