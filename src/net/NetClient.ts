import { Singleton } from '#app/base/Singleton';
import { TextId } from '#app/language/TextId';
import { clock } from '#engine';
import { ResultCode } from '#protocol/ResultCode';
import type { Body, Route } from '#protocol/routes';
import { type Message, MessageCodec } from '#protocol/wire/MessageCodec';
import { PackageCodec } from '#protocol/wire/PackageCodec';
import type { BodyTables } from '#protocol/wire/ProtobufCodec';
import { strdecode, strencode } from '#protocol/wire/StringCodec';
import { LossReason, lossTexts } from './LossReason';
import type { NetSurroundings } from './NetSurroundings';
import { logPacket } from './packetLog';

/** The server's answer to the handshake. */
interface Welcome {
  code: number;
  sys?: {
    /** Seconds between two signs of life; none without it. */
    heartbeat?: number;
    /** Short codes for routes. */
    dict?: Record<string, number>;
    /** Routes whose bodies aren't JSON. */
    protos?: BodyTables;
  };
}

const HANDSHAKE = { sys: { type: 'js-websocket', version: '0.0.5' }, user: null };
const LAST_REQUEST_ID = 127;
/** A timeout that comes this much too early, by a clock that was set back, waits on. */
const GAP_THRESHOLD_MS = 5000;
const RELOGIN_DELAY_MS = 1000;
/** So many losses in a row are mended without a word. */
const SILENT_RELOGINS = 3;
/** From one sign of life to the next until the server has begun to talk. Nobody would wait longer without a word. */
const OPENING_LIMIT_MS = 7000;
/** A timeout that comes this much too late has slept with the page. */
const NAP_MS = 1000;

/**
 * The game's one connection, first to the gate and then to the game server: handshake, heartbeats, requests and their
 * replies. Every loss leads to a new login from the gate on; nothing of the old connection is resumed.
 */
export class NetClient extends Singleton {
  static DEBUG = true;
  /** Routes that are too frequent to be logged. */
  static readonly FILTER_CONSOLE: string[] = [];

  game?: NetSurroundings;
  /** A test puts its own here. */
  openSocket = (url: string): WebSocket => new WebSocket(url);

  private socket?: WebSocket;
  private isConnecting = false;
  private isInReconnect = false;
  /** What the player is asked before a new login, until he agrees. */
  private question?: TextId;
  /** Losses mended since the player was last asked. */
  private reLoginNum = 0;
  private reqId = 0;
  /** Requests that still wait for their response. */
  private readonly routeMap = new Map<number, string>();
  private readonly messages = new MessageCodec();
  private readonly packages = new PackageCodec();

  private heartbeatInterval = 0;
  private nextHeartbeatTimeout = 0;
  private isHeartbeatDue = false;
  private openingEnd = 0;
  private initCallback?: () => void;

  /** Opens a connection in place of the old one; `host` may be a whole address. Calls back when the server agreed. */
  Connect(host: string, port: number, onConnected: () => void, receiver?: object): void {
    this.leaveSocket();
    this.initCallback = () => onConnected.call(receiver);
    this.isInReconnect = false;
    this.question = undefined;
    this.isConnecting = true;
    this.routeMap.clear();
    this.limitOpening();
    try {
      this.listenTo(this.openSocket(`${/^wss?:/.test(host) ? host : `ws://${host}`}:${port}`));
    } catch (error) {
      // An address that makes no sense, or one that the page's own protocol forbids.
      console.warn('[Net] no connection', error);
      this.reConnect(LossReason.SocketError);
    }
  }

  isConnected(): boolean {
    return this.socket !== undefined && this.socket.readyState === this.socket.OPEN;
  }

  /** Ends the connection on purpose. */
  Disconnect(): void {
    console.warn('[Net] client disconnect ...');
    this.leaveSocket();
  }

  Request<R extends Route>(route: R, body: Body<R>): void {
    if (this.isConnecting) {
      console.log(this.game?.text(TextId.logNotSentOffline));
      return;
    }
    this.reqId = (this.reqId % LAST_REQUEST_ID) + 1;
    this.log('REQUEST:', route, { Route: route, Id: this.reqId, Param: body });
    if (!this.isConnected()) {
      this.reConnect(LossReason.Disconnected);
      return;
    }
    this.routeMap.set(this.reqId, route);
    this.send(PackageCodec.TYPE_DATA, this.messages.encode(this.reqId, route, body));
  }

  /** Mends a lost connection by a new login: by itself at first, then with the player's consent. */
  reConnect(reason: LossReason): void {
    if (this.isInReconnect) {
      // The question may have gone with the scene in which it was asked.
      this.askPlayer();
      return;
    }
    const { log, alert } = lossTexts[reason];
    this.game?.stopSession();
    this.game?.showBusy();
    console.log(this.game?.text(log));
    this.leaveSocket();
    this.isInReconnect = true;

    // A phone in a pocket changes networks, and a page behind others plays on: nobody is there to be asked.
    if (globalThis.document?.hidden) this.reLoginNum = 0;
    if (reason !== LossReason.Kicked && this.reLoginNum < SILENT_RELOGINS) {
      this.reLoginNum++;
      clock.after(RELOGIN_DELAY_MS, this.reLogin, this);
      return;
    }
    if (reason !== LossReason.Kicked) this.reLoginNum = 0;
    this.question = alert;
    this.askPlayer();
  }

  private askPlayer(): void {
    if (this.question === undefined) return;
    this.game?.hideBusy();
    this.game?.alert(this.question, this.reLogin);
  }

  readonly reLogin = (): void => {
    this.isInReconnect = false;
    this.game?.showBusy();
    this.game?.login();
  };

  /** Whatever still happens on this socket or was planned for it concerns nobody any more. */
  private leaveSocket(): void {
    clock.cancel(this);
    this.isConnecting = false;
    this.isHeartbeatDue = false;
    const { socket } = this;
    this.socket = undefined;
    socket?.close();
  }

  private listenTo(socket: WebSocket): void {
    this.socket = socket;
    socket.binaryType = 'arraybuffer';
    const whileOurs = (react: (event: Event) => void) => (event: Event) => {
      if (this.socket === socket) react(event);
    };
    socket.addEventListener('open', whileOurs(this.OnConnect));
    socket.addEventListener(
      'error',
      whileOurs(() => this.reConnect(LossReason.SocketError)),
    );
    socket.addEventListener(
      'close',
      whileOurs(() => this.reConnect(LossReason.Closed)),
    );
    socket.addEventListener(
      'message',
      whileOurs((event) => this.OnMessage((event as MessageEvent).data)),
    );
  }

  private readonly OnConnect = (): void => {
    this.isConnecting = false;
    this.limitOpening();
    this.send(PackageCodec.TYPE_HANDSHAKE, strencode(JSON.stringify(HANDSHAKE)));
  };

  private OnMessage(data: unknown): void {
    if (!(data instanceof ArrayBuffer)) return;
    const received = this.packages.decode(new Uint8Array(data));
    if (!received?.body) return;
    if (received.type === PackageCodec.TYPE_HANDSHAKE) {
      this.Handshake(received.body);
      return;
    }
    clock.cancel(this, this.giveUpOpening);
    if (received.type === PackageCodec.TYPE_HEARTBEAT) this.Heartbeat();
    else if (received.type === PackageCodec.TYPE_DATA) this.OnData(received.body);
    else if (received.type === PackageCodec.TYPE_KICK) this.reConnect(LossReason.Kicked);
  }

  private Handshake(body: Uint8Array): void {
    const { code, sys } = parseWelcome(body);
    if (code !== ResultCode.Success) {
      this.reConnect(LossReason.Closed);
      return;
    }
    if (sys) {
      this.messages.routes.init(sys.dict ?? {});
      this.messages.bodies.init(sys.protos ?? {});
    }
    this.heartbeatInterval = (sys?.heartbeat ?? 0) * 1000;
    // Without heartbeats nothing more has to come by itself.
    if (this.heartbeatInterval) this.limitOpening();
    else clock.cancel(this, this.giveUpOpening);
    this.send(PackageCodec.TYPE_HANDSHAKE_ACK);
    const callback = this.initCallback;
    if (!callback) return;
    this.initCallback = undefined;
    this.game?.forgetAsked();
    callback();
  }

  /** The server begins; each of its heartbeats is answered after a pause, and the next one must come in time. */
  private Heartbeat(): void {
    if (!this.heartbeatInterval) return;
    clock.cancel(this, this.checkHeartbeat);
    if (this.isHeartbeatDue) return;
    this.isHeartbeatDue = true;
    clock.after(this.heartbeatInterval, this.sendHeartbeat, this);
  }

  private readonly sendHeartbeat = (): void => {
    this.isHeartbeatDue = false;
    this.send(PackageCodec.TYPE_HEARTBEAT);
    this.expectHeartbeat(2 * this.heartbeatInterval);
  };

  private expectHeartbeat(ms: number): void {
    this.nextHeartbeatTimeout = clock.now + ms;
    clock.after(ms, this.checkHeartbeat, this);
  }

  private readonly checkHeartbeat = (): void => {
    const gap = this.nextHeartbeatTimeout - clock.now;
    if (gap > GAP_THRESHOLD_MS) {
      clock.after(gap, this.checkHeartbeat, this);
    } else if (-gap > NAP_MS) {
      // The page itself has slept. What came meanwhile is still waiting to be read.
      this.expectHeartbeat(this.heartbeatInterval);
    } else {
      console.log('server heartbeat timeout');
      this.reConnect(LossReason.Closed);
    }
  };

  private limitOpening(): void {
    this.openingEnd = clock.now + OPENING_LIMIT_MS;
    clock.after(OPENING_LIMIT_MS, this.giveUpOpening, this);
  }

  /** Whoever accepts a call and then says nothing won't do better a second later, so the player is asked at once. */
  private readonly giveUpOpening = (): void => {
    if (clock.now - this.openingEnd < NAP_MS) this.reLoginNum = SILENT_RELOGINS;
    this.reConnect(LossReason.Closed);
  };

  private OnData(bytes: Uint8Array): void {
    const message = this.messages.decode(bytes);
    if (!message) return;
    const { id, route, body } = message;
    // A push may be no more than a number.
    if (!id && route && typeof body === 'number') this.game?.receive(route, body);
    else if (isRecord(body)) this.ProcessMessage(message, body);
  }

  private ProcessMessage({ id, route }: Message, body: Record<string, unknown>): void {
    if (!id) {
      this.log('EVENT:', route ?? '', { Route: route, Msg: body });
      if (route) this.game?.receive(route, body);
      return;
    }
    const asked = this.routeMap.get(id);
    if (!asked) return;
    this.routeMap.delete(id);
    this.log('RESPONSE:', asked, { Id: id, Msg: body });
    if (body.code === ResultCode.SeverErr) {
      body.error = { code: ResultCode.SeverErr, desc: this.game?.text(TextId.serverFault), key: 'INTERNAL_ERROR' };
    }
    this.game?.answer(asked, body);
  }

  private send(type: number, body?: Uint8Array): void {
    if (this.isConnected()) this.socket?.send(this.packages.encode(type, body) as Uint8Array<ArrayBuffer>);
  }

  private log(title: string, route: string, lines: Record<string, unknown>): void {
    if (NetClient.DEBUG && !NetClient.FILTER_CONSOLE.includes(route)) logPacket(title, route, lines);
  }
}

function parseWelcome(body: Uint8Array): Partial<Welcome> {
  try {
    const welcome: unknown = JSON.parse(strdecode(body));
    return isRecord(welcome) ? welcome : {};
  } catch {
    return {};
  }
}

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
