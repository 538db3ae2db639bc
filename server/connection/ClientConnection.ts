import { setTimeout as wait } from 'node:timers/promises';
import type { WebSocket } from 'ws';
import { type Message, MessageCodec } from '#protocol/wire/MessageCodec';
import { PackageCodec } from '#protocol/wire/PackageCodec';
import { strencode } from '#protocol/wire/StringCodec';
import type { Player } from '../player/Player';
import type { GameOffice } from './GameOffice';

/** A hidden page may sleep for a minute at a time. Who says nothing for much longer is gone. */
const SILENCE_LIMIT_MS = 150_000;
/** Whoever asks on and on without reading the answers is sent away. */
const UNREAD_LIMIT_BYTES = 16 * 1024 * 1024;

/** So much of one client is heard before it is the others' turn, and less when it takes longer than this. */
const HEARD_AT_ONCE = 20;
const TURN_MS = 5;

/** Where clients come in. */
export interface Gate {
  /** The address by which this client has called it. */
  host: string;
  port: number;
  isForTesters: boolean;
}

/** One client's websocket: handshake, heartbeats, and every request answered once and in its order. */
export class ClientConnection {
  player?: Player;
  private readonly packages = new PackageCodec();
  private readonly messages = new MessageCodec();
  /** What is to be said waits here until it is stored, and for what was to be said before. */
  private outbox: Promise<unknown> = Promise.resolve();
  private silence?: NodeJS.Timeout;
  /** What has arrived and waits for its turn. */
  private inbox: Uint8Array[] = [];
  private isFrozen = false;

  constructor(
    private readonly socket: WebSocket,
    private readonly office: GameOffice,
    readonly gate: Gate,
  ) {
    socket.on('message', (data) => this.receive(new Uint8Array(data as Buffer)));
    socket.on('close', () => {
      // Whoever buys something and leaves has bought it.
      this.hearFor(Number.POSITIVE_INFINITY);
      this.inbox = [];
      clearTimeout(this.silence);
      office.left(this);
    });
    // After an error the socket closes by itself.
    socket.on('error', () => {});
    this.listenOn();
  }

  /** Another connection plays on for this player. */
  kick(): void {
    this.player = undefined;
    this.send(PackageCodec.TYPE_KICK);
    this.socket.close();
  }

  /** Ends the connection as a broken line would: without a word. */
  async drop(): Promise<void> {
    if (this.socket.readyState === this.socket.CLOSED) return;
    const closed = new Promise((done) => this.socket.once('close', done));
    this.socket.terminate();
    await closed;
  }

  /** A frozen connection stays open and neither hears nor says anything. */
  freeze(): void {
    this.isFrozen = true;
    this.socket.pause();
  }

  thaw(): void {
    this.isFrozen = false;
    this.socket.resume();
  }

  push(route: string, body: object | number, saved: Promise<unknown>): void {
    this.say(saved, () => this.send(PackageCodec.TYPE_DATA, this.messages.encodePush(route, body)));
  }

  private receive(frame: Uint8Array): void {
    this.listenOn();
    this.inbox.push(frame);
    if (this.inbox.length === 1) setImmediate(() => this.hearOn());
    // Nothing more is read until all of this is heard.
    if (this.inbox.length > HEARD_AT_ONCE) this.socket.pause();
  }

  private hearOn(): void {
    this.hearFor(TURN_MS);
    if (this.inbox.length > 0) setImmediate(() => this.hearOn());
    else if (!this.isFrozen) this.socket.resume();
  }

  private hearFor(ms: number): void {
    const end = performance.now() + ms;
    let heard = 0;
    for (const frame of this.inbox.slice(0, HEARD_AT_ONCE)) {
      if (performance.now() >= end) break;
      this.hear(frame);
      heard++;
    }
    this.inbox = this.inbox.slice(heard);
  }

  private hear(frame: Uint8Array): void {
    const received = this.packages.decode(frame);
    if (!received?.body) return;
    switch (received.type) {
      case PackageCodec.TYPE_HANDSHAKE:
        this.send(PackageCodec.TYPE_HANDSHAKE, strencode(JSON.stringify(this.office.welcome)));
        break;
      // The client answers each heartbeat after a pause, so this keeps them going.
      case PackageCodec.TYPE_HANDSHAKE_ACK:
      case PackageCodec.TYPE_HEARTBEAT:
        this.send(PackageCodec.TYPE_HEARTBEAT);
        break;
      case PackageCodec.TYPE_DATA: {
        const message = this.messages.decode(received.body);
        if (message?.type === MessageCodec.TYPE_REQUEST) this.answer(message);
      }
    }
  }

  private answer({ id, route = '', body }: Message): void {
    const fault = this.office.takeFault(route);
    const outcome = fault?.code
      ? { early: [], reply: { code: fault.code }, pushes: [], saved: Promise.resolve() }
      : this.office.answer(this, route, body);
    if (!outcome) return;
    const { early, reply, pushes } = outcome;
    const saved = fault?.delayMs ? Promise.all([outcome.saved, wait(fault.delayMs)]) : outcome.saved;
    this.office.deliver(early, saved);
    this.say(saved, () => {
      if (!fault?.isLost) this.send(PackageCodec.TYPE_DATA, this.messages.encodeResponse(id, reply));
    });
    this.office.deliver(pushes, saved);
  }

  /**
   * Answers and pushes leave in the order in which the player has changed, whoever has changed him: an older total would
   * undo on the client what came after it.
   */
  private say(saved: Promise<unknown>, speak: () => void): void {
    this.outbox = Promise.all([this.outbox, saved]).then(speak);
    // What couldn't be stored is never told.
    this.outbox.catch(() => this.drop());
  }

  private send(type: number, body?: Uint8Array): void {
    if (this.socket.readyState !== this.socket.OPEN) return;
    this.socket.send(this.packages.encode(type, body));
    if (this.socket.bufferedAmount > UNREAD_LIMIT_BYTES) void this.drop();
  }

  private listenOn(): void {
    clearTimeout(this.silence);
    this.silence = setTimeout(() => this.drop(), SILENCE_LIMIT_MS);
  }
}
