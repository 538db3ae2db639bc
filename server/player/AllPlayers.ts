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

  /** Resolves when these players are on disk as they are now. After a crash all of them are, or none. */
  save(...players: Player[]): Promise<void> {
    return this.store.write(
      players.flatMap((player) => {
        const text = player.commit();
        return text === undefined ? [] : [[player.id, text] as const];
      }),
    );
  }

  /** Resolves when everybody is on disk and nothing there is in use any more. */
  allSaved(): Promise<void> {
    return this.store.close();
  }
}
