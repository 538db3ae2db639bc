import { BaseModel } from '#app/base/BaseModel';
import type { Collection } from '#protocol/routes';
import type { TrashFind } from '#protocol/routes/cleanHandler';

export class TrashModel extends BaseModel {
  private finds: TrashFind[] = [];

  setFinds(finds: Collection<TrashFind>): void {
    this.finds = Object.values(finds);
  }

  addFind(find: TrashFind): void {
    this.finds.push(find);
  }

  getFinds(): TrashFind[] {
    return this.finds;
  }
}
