import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { ownPlayer } from '#session/ownPlayer';

/**
 * Who has bought what on this device. Its store sells to everybody who plays here, tells of a purchase until it is
 * closed, and names nobody: another player who closed it would get nothing, and neither would the buyer.
 */
export class Buyers {
  noteWish(skuId: string): void {
    this.note(skuId, ownPlayer().getCharacterId());
  }

  /** Is this order the present player's? So is one that nobody here is known to have asked for. */
  isOwn(skuId: string, orderId: string): boolean {
    const me = ownPlayer().getCharacterId();
    const buyer = this.buyers[orderId] ?? this.buyers[skuId] ?? me;
    this.note(orderId, buyer);
    return buyer === me;
  }

  /** By order; until the store has told of it, by product. */
  private get buyers(): Partial<Record<string, number>> {
    return JSON.parse(LocalStorageManager.getInstance().getData(StorageKey.BUYERS) ?? '{}');
  }

  private note(what: string, buyer: number): void {
    LocalStorageManager.getInstance().setData(StorageKey.BUYERS, JSON.stringify({ ...this.buyers, [what]: buyer }));
  }
}
