import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { ownPlayer } from './ownPlayer';

/**
 * A list that outlasts the page, kept on the device for each player by himself. Where nothing can be stored it lasts as
 * long as the page.
 */
export class OwnList<Item> {
  /** What couldn't be stored. */
  private readonly lists = new Map<string, readonly Item[]>();

  constructor(private readonly name: string) {}

  get items(): readonly Item[] {
    return this.lists.get(this.key) ?? JSON.parse(LocalStorageManager.getInstance().getData(this.key) ?? '[]');
  }

  set items(items: readonly Item[]) {
    const device = LocalStorageManager.getInstance();
    const text = JSON.stringify(items);
    if (items.length > 0) device.setData(this.key, text);
    else device.removeData(this.key);
    const isStored = (device.getData(this.key) ?? '[]') === text;
    // What is stored counts: another page of this player may change it, too.
    if (isStored) this.lists.delete(this.key);
    else this.lists.set(this.key, items);
  }

  private get key(): string {
    return `${this.name}_${ownPlayer().getCharacterId()}`;
  }
}
