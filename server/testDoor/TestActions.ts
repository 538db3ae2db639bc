import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { PushBody, PushRoute, Route } from '#protocol/routes';
import type { Fault } from '../connection/Fault';
import type { GameOffice } from '../connection/GameOffice';
import type { Player, PlayerDocument } from '../player/Player';
import type { World } from '../world/World';

export interface PlayerChange {
  record?: Partial<PlayerRecord>;
  sections?: Record<string, unknown>;
}

/** What a test can do to a running server. Each method is also a request of the test door. */
export class TestActions {
  constructor(
    private readonly world: World,
    private readonly office: GameOffice,
  ) {}

  /** The server's clock in milliseconds. */
  now(): number {
    return this.world.clock.now();
  }

  setTime(now: number): void {
    this.world.clock.set(now);
  }

  passTime(ms: number): void {
    this.world.clock.pass(ms);
  }

  /** From here on the server's time only passes by `passTime` and `setTime`. */
  stopTime(): void {
    this.world.clock.stop();
  }

  /** From here on chance falls the same way every time. */
  seedDice(seed: number): void {
    this.world.dice.seed(seed);
  }

  /** A player who never logged in before, with everything that isn't named as for any new one. */
  async createPlayer(account: string, { record, sections }: PlayerChange = {}): Promise<PlayerDocument> {
    if (this.world.players.byAccount(account)) throw new Error(`There is a player ${account} already.`);
    const player = this.world.players.create(account, Math.floor(this.now() / 1000), record);
    return this.changePlayer(account, { sections: { ...player.sections, ...sections } });
  }

  readPlayer(account: string): PlayerDocument {
    const { record, sections } = this.find(account);
    return { record, sections };
  }

  /**
   * Replaces the named keys of the record and the named sections. A connected client doesn't hear of it: push the
   * change too, or drop the connections, so that the client logs in anew.
   */
  async changePlayer(account: string, { record, sections }: PlayerChange): Promise<PlayerDocument> {
    const player = this.find(account);
    Object.assign(player.record, record);
    Object.assign(player.sections, sections);
    player.check();
    await this.world.players.save(player);
    return this.readPlayer(account);
  }

  push<P extends PushRoute>(account: string, route: P, body: PushBody<P>): void {
    this.office.deliver([{ to: this.find(account), route, body }]);
  }

  /** Makes the next answer to this route go wrong. */
  spoilNext(route: Route, fault: Fault): void {
    this.office.faults.set(route, fault);
  }

  /** Cuts every connection, as a broken line would. New ones are let in. */
  dropConnections(): void {
    for (const connection of this.office.connections) connection.drop();
  }

  /** From now on the server hangs: connections, new ones too, stay open and nothing happens on them. */
  freezeConnections(): void {
    this.office.freeze(true);
  }

  thawConnections(): void {
    this.office.freeze(false);
  }

  private find(account: string): Player {
    const player = this.world.players.byAccount(account);
    if (!player) throw new Error(`There is no player ${account}.`);
    return player;
  }
}
