import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { ownPlayer } from './ownPlayer';

/**
 * A list that outlasts the page, kept on the device for each player by himself. Where nothing can be stored it lasts as
 * long as the page.
 */
export class OwnList<Item> {
  private readonly lists = new Map<string, readonly Item[]>();

  constructor(private readonly name: string) {}

  get items(): readonly Item[] {
    return this.lists.get(this.key) ?? JSON.parse(LocalStorageManager.getInstance().getData(this.key) ?? '[]');
  }

  set items(items: readonly Item[]) {
    this.lists.set(this.key, items);
    if (items.length > 0) LocalStorageManager.getInstance().setData(this.key, JSON.stringify(items));
    else LocalStorageManager.getInstance().removeData(this.key);
  }

  private get key(): string {
    return `${this.name}_${ownPlayer().getCharacterId()}`;
  }
}
