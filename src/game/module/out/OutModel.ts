import { BaseModel } from '#app/base/BaseModel';
import type { Collection } from '#protocol/routes';
import type { OutItem } from '#protocol/routes/itemHandler';
import { UserController } from '#session/UserController';

export class OutModel extends BaseModel {
  private readonly items = new Map<number, OutItem>();

  setItems(items: Collection<OutItem>): void {
    this.items.clear();
    for (const item of Object.values(items)) this.updateItem(item);
  }

  updateItem(item: OutItem): void {
    this.items.set(item.item_type, item);
  }

  /** The running outing, 0 for none. */
  getIsInOut(): number {
    const user = UserController.getInstance().getUserInfo();
    return user.getOutTime() ? user.getOutId() || 0 : 0;
  }

  /** The child is back and waits to tell of its outing. */
  OutIsEnd(): boolean {
    const user = UserController.getInstance().getUserInfo();
    return this.getIsInOut() > 0 && user.getServerTime() >= user.getOutTime();
  }
}
