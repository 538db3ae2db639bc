import { once } from 'node:events';
import { WebSocket } from 'ws';
import type { Body, Reply, Route } from '#protocol/routes';
import { MessageCodec } from '#protocol/wire/MessageCodec';
import { PackageCodec } from '#protocol/wire/PackageCodec';
import { strdecode } from '#protocol/wire/StringCodec';

/** A client without a screen: it speaks to a running server as the game does, one promise a request. */
export class TestClient {
  /** The server's answer to the handshake. */
  welcome: unknown;
  heartbeats = 0;
  isKicked = false;
  readonly pushes: [route: string | undefined, body: unknown][] = [];
  readonly closed: Promise<unknown>;
  private lastId = 0;
  private readonly waiting = new Map<number, (reply: never) => void>();
  private readonly packages = new PackageCodec();
  private readonly messages = new MessageCodec();

  private constructor(readonly socket: WebSocket) {
    socket.on('message', (data) => this.receive(new Uint8Array(data as Buffer)));
    socket.on('error', () => {});
    this.closed = once(socket, 'close');
  }

  static async connect(port: number, headers: Record<string, string> = {}): Promise<TestClient> {
    const client = new TestClient(new WebSocket(`ws://127.0.0.1:${port}`, { headers }));
    await once(client.socket, 'open');
    client.send(PackageCodec.TYPE_HANDSHAKE);
    return client;
  }

  static async login(port: number, account: string): Promise<TestClient> {
    const client = await TestClient.connect(port);
    await client.login(account);
    return client;
  }

  login(account: string): Promise<Reply<'connector.entryHandler.login'>> {
    return this.ask('connector.entryHandler.login', { account, inviting_uid: 0, channel: '', game_identify: '' });
  }

  /** Resolves with the reply; never, when the connection ends before. */
  ask<R extends Route>(route: R, body: Body<R>): Promise<Reply<R>> {
    const id = ++this.lastId;
    this.send(PackageCodec.TYPE_DATA, this.messages.encode(id, route, body));
    return new Promise((done) => this.waiting.set(id, done));
  }

  send(type: number, body?: Uint8Array): void {
    this.socket.send(this.packages.encode(type, body));
  }

  private receive(frame: Uint8Array): void {
    const { type, body } = this.packages.decode(frame) ?? {};
    if (type === PackageCodec.TYPE_KICK) this.isKicked = true;
    if (type === PackageCodec.TYPE_HEARTBEAT) this.heartbeats++;
    if (type === PackageCodec.TYPE_HANDSHAKE) this.welcome = JSON.parse(strdecode(body!));
    const message = type === PackageCodec.TYPE_DATA ? this.messages.decode(body!) : undefined;
    if (!message) return;
    if (message.id === 0) this.pushes.push([message.route, message.body]);
    const done = this.waiting.get(message.id);
    this.waiting.delete(message.id);
    done?.(message.body as never);
  }
}
