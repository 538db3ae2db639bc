import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { ownPlayer } from './ownPlayer';

/** A list that outlasts the page, kept on the device for each player by himself. */
export class OwnList<Item> {
  constructor(private readonly name: string) {}

  get items(): readonly Item[] {
    return JSON.parse(LocalStorageManager.getInstance().getData(this.key) ?? '[]');
  }

  set items(items: readonly Item[]) {
    const device = LocalStorageManager.getInstance();
    if (items.length > 0) device.setData(this.key, JSON.stringify(items));
    else device.removeData(this.key);
  }

  private get key(): string {
    return `${this.name}_${ownPlayer().getCharacterId()}`;
  }
}
