import type { PlayerRecord } from '#protocol/PlayerRecord';
import { newRecord } from './newRecord';
import { Player } from './Player';
import { PlayerStore } from './PlayerStore';

const FIRST_ID = 100001;

/** Every player of a server, in memory and on disk. */
export class AllPlayers {
  private readonly byIds = new Map<number, Player>();
  private readonly store: PlayerStore;
  private nextId: number;

  constructor(folder: string) {
    this.store = new PlayerStore(folder);
    this.nextId = Math.max(FIRST_ID, ...this.store.usedIds().map((id) => id + 1));
    for (const document of this.store.loadAll()) {
      const player = new Player(document);
      player.commit();
      this.byIds.set(player.id, player);
    }
  }

  byId(id: number): Player | undefined {
    return this.byIds.get(id);
  }

  byAccount(account: string): Player | undefined {
    for (const player of this.byIds.values()) if (player.record.account === account) return player;
    return undefined;
  }

  all(): Iterable<Player> {
    return this.byIds.values();
  }

  /** Was this account's player lost? Says so only once. */
  tellLost(account: string): boolean {
    return this.store.tellLost(account);
  }

  create(account: string, seconds: number, record: Partial<PlayerRecord> = {}): Player {
    const id = this.nextId++;
    const player = new Player({ record: { ...newRecord(id, account, seconds), ...record, id, account }, sections: {} });
    this.byIds.set(id, player);
    // Whoever waits for the next save of this player waits for this one.
    void this.save(player);
    return player;
  }

  /** Somebody of the server's own: he has no account and is only written down when something happens to him. */
  settle(id: number): Player {
    const player = new Player({ record: newRecord(id, '', 0), sections: {} });
    player.commit();
    this.byIds.set(id, player);
    return player;
  }

  /** Resolves when the player is on disk as it is now. */
  save(player: Player): Promise<void> {
    const text = player.commit();
    return text === undefined ? this.store.written(player.id) : this.store.write(player.id, text);
  }

  allSaved(): Promise<void> {
    return this.store.allWritten();
  }
}
