import type { WebSocket } from 'ws';
import { SAVE_DAMAGED } from '#protocol/ResultCode';
import type { Body, Route } from '#protocol/routes';
import { letFamiliesGrow } from '../families/growth';
import { NOT_GRANTED } from '../handler';
import { isAccount } from '../player/isAccount';
import type { Player } from '../player/Player';
import { setZone } from '../state/calendar';
import { formerAccount, ownerBefore } from '../state/formerAccount';
import { arriveInvited } from '../state/invites';
import { beginSession } from '../state/moments';
import type { Outcome, Push, World } from '../world/World';
import { ClientConnection, type Gate } from './ClientConnection';
import type { Fault } from './Fault';

/**
 * Gate and game server in one: says where to play, lets players in, and joins each player to the one connection that
 * plays for them.
 */
export class GameOffice {
  readonly connections = new Set<ClientConnection>();
  readonly faults = new Map<string, Fault>();
  /** The server's part of the handshake. */
  readonly welcome: object;
  /** While true, connections stay open and nothing is heard or said on them. */
  private isFrozen = false;

  constructor(
    private readonly world: World,
    heartbeatSeconds: number,
  ) {
    this.welcome = { code: 200, sys: { heartbeat: heartbeatSeconds } };
  }

  /** Each gate has a port of its own, and whoever comes through one plays there. */
  enter(socket: WebSocket, gate: Gate): void {
    const connection = new ClientConnection(socket, this, gate);
    this.connections.add(connection);
    if (this.isFrozen) connection.freeze();
  }

  left(connection: ClientConnection): void {
    this.connections.delete(connection);
    const { player } = connection;
    if (!player) return;
    const { saved } = this.world.run(player, 'logout', ({ seconds }) => {
      player.record.logout_time = seconds;
      return {};
    });
    saved.catch(() => {});
  }

  /** Gives nothing when no answer is due. */
  answer(connection: ClientConnection, route: string, body: unknown): Outcome | undefined {
    if (typeof body !== 'object' || body === null || Array.isArray(body)) return reply(NOT_GRANTED);
    if (route === ('gate.gateHandler.queryEntryConnector' satisfies Route)) {
      // The client takes an address of digits for a plain websocket, and any name for an encrypted one.
      return reply(isAccount((body as { account?: unknown }).account) ? 200 : NOT_GRANTED, {
        host: connection.gate.host,
        port: connection.gate.port,
      });
    }
    if (route === ('connector.entryHandler.login' satisfies Route)) return this.login(connection, body);
    // A client's timers outlive its login. What they ask again and again until it is answered has to wait for the next
    // one; a refusal would end it for good.
    return connection.player && this.world.answer(connection.player, route, body);
  }

  /** To whoever is connected now. Who comes later is told everything at the login. */
  deliver(pushes: readonly Push[], saved: Promise<unknown> = Promise.resolve()): void {
    for (const { to, route, body } of pushes) this.connectionOf(to)?.push(route, body, saved);
  }

  takeFault(route: string): Fault | undefined {
    const fault = this.faults.get(route);
    this.faults.delete(route);
    return fault;
  }

  freeze(isFrozen: boolean): void {
    this.isFrozen = isFrozen;
    for (const connection of this.connections) {
      if (isFrozen) connection.freeze();
      else connection.thaw();
    }
  }

  /** Ends every connection. */
  async close(): Promise<void> {
    await Promise.all(Array.from(this.connections, (connection) => connection.drop()));
  }

  private login(connection: ClientConnection, body: Partial<Body<'connector.entryHandler.login'>>): Outcome {
    const { account, inviting_uid = 0, channel, utc_offset } = body;
    if (!isAccount(account)) return reply(NOT_GRANTED);
    const { players, clock } = this.world;
    const known = players.byAccount(account) ?? ownerBefore(players.all(), account);
    if (!known && players.tellLost(account)) return reply(SAVE_DAMAGED);
    const player = known ?? players.create(account, Math.floor(clock.now() / 1000));
    letFamiliesGrow(players, clock.now());

    const older = this.connectionOf(player);
    if (older !== connection) older?.kick();
    connection.player = player;

    setZone(player, utc_offset);
    const outcome = this.world.run(player, 'login', (context) => {
      const { record } = player;
      // He knows his new account: whoever comes with the old one from now on is somebody else.
      if (account === record.account) formerAccount.set(player, '');
      if (typeof channel === 'string') record.channel = channel;
      record.login_time = context.seconds;
      beginSession(context);
      arriveInvited(context, inviting_uid, !known);
      return { ...record, bNewUser: known ? 0 : 1, server_time: context.now };
    });
    // What the player has got since the last time is in the record already, and would count twice.
    return { ...outcome, early: [], pushes: outcome.pushes.filter(({ to }) => to !== player) };
  }

  isTester(player: Player): boolean {
    return this.connectionOf(player)?.gate.isForTesters ?? false;
  }

  private connectionOf(player: Player): ClientConnection | undefined {
    for (const connection of this.connections) if (connection.player === player) return connection;
    return undefined;
  }
}

function reply(code: number, fields: object = {}): Outcome {
  return { early: [], reply: { code, ...fields }, pushes: [], saved: Promise.resolve() };
}
