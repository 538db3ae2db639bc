import { beforeEach, describe, expect, test, vi } from 'vitest';
import { TextId } from '#app/language/TextId';
import { clock } from '#engine';
import { MessageCodec } from '#protocol/wire/MessageCodec';
import { PackageCodec } from '#protocol/wire/PackageCodec';
import { strdecode, strencode } from '#protocol/wire/StringCodec';
import { NetClient } from './NetClient';

const packages = new PackageCodec();
const messages = new MessageCodec();

/** A connection whose other end is the test. */
class TestSocket extends EventTarget {
  readonly OPEN = 1;
  readyState = 0;
  sent: string[] = [];

  constructor(readonly url: string) {
    super();
    sockets.push(this);
  }

  send(frame: Uint8Array): void {
    const { type, body } = packages.decode(frame)!;
    this.sent.push(type === PackageCodec.TYPE_DATA ? messages.decode(body!)!.route! : `${type}`);
  }

  close(): void {
    this.readyState = 3;
  }

  open(): void {
    this.readyState = 1;
    this.dispatchEvent(new Event('open'));
  }

  lose(event: 'close' | 'error' = 'close'): void {
    this.readyState = 3;
    this.dispatchEvent(new Event(event));
  }

  receive(type: number, body?: Uint8Array): void {
    this.receiveFrame(packages.encode(type, body));
  }

  receiveFrame(frame: Uint8Array): void {
    this.dispatchEvent(new MessageEvent('message', { data: new Uint8Array(frame).buffer }));
  }

  welcome(sys?: object, code = 200): void {
    this.open();
    this.receive(PackageCodec.TYPE_HANDSHAKE, strencode(JSON.stringify({ code, sys })));
  }

  beat(): void {
    this.receive(PackageCodec.TYPE_HEARTBEAT);
  }
}

let sockets: TestSocket[];
let net: NetClient;
let log: ReturnType<typeof vi.spyOn>;
const connected = vi.fn();
const game = {
  receive: vi.fn(),
  answer: vi.fn(),
  forgetAsked: vi.fn(),
  stopSession: vi.fn(),
  login: vi.fn(() => net.Connect('127.0.0.1', 9006, connected)),
  showBusy: vi.fn(),
  hideBusy: vi.fn(),
  alert: vi.fn(),
  text: (id: number) => `text ${id}`,
};
const lastSocket = () => sockets.at(-1)!;
const pass = (ms: number) => {
  for (let passed = 0; passed < ms; passed += 50) clock.tick(50);
};

beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(console, 'group').mockImplementation(() => {});
  log = vi.spyOn(console, 'log').mockImplementation(() => {});
  sockets = [];
  net = new NetClient();
  net.game = game;
  net.openSocket = (url) => new TestSocket(url) as unknown as WebSocket;
  net.Connect('127.0.0.1', 9006, connected);
  return () => {
    net.Disconnect();
    vi.restoreAllMocks();
  };
});

describe('connecting', () => {
  test.each([
    ['127.0.0.1', 9006, 'ws://127.0.0.1:9006'],
    ['wss://play.example', 3010, 'wss://play.example:3010'],
  ])('%s, port %i', (host, port, url) => {
    net.Connect(host, port, connected);
    expect(lastSocket().url).toBe(url);
  });

  test('shakes hands, calls back once and sends requests', () => {
    net.Request('game.workHandler.reqGetMoney', {});
    expect(log).toHaveBeenCalledWith('text 119');
    lastSocket().welcome();
    lastSocket().receive(PackageCodec.TYPE_HANDSHAKE, strencode('{"code":200}'));
    expect(connected).toHaveBeenCalledOnce();
    net.Request('game.workHandler.reqGetMoney', {});
    expect(lastSocket().sent).toEqual(['1', '2', '2', 'game.workHandler.reqGetMoney']);
  });

  test('forgets what was asked before the login: no server answers that', () => {
    let asked: string[] = [];
    game.forgetAsked.mockImplementation(() => (asked = []));
    connected.mockImplementationOnce(() => asked.push('login'));
    lastSocket().open();
    asked.push('by a timer');
    lastSocket().receive(PackageCodec.TYPE_HANDSHAKE, strencode('{"code":200}'));
    expect(asked).toEqual(['login']);
  });

  test.each([
    ['refused', () => lastSocket().welcome({}, 501)],
    ['closed', () => lastSocket().lose()],
    ['no handshake but noise', () => lastSocket().receive(PackageCodec.TYPE_HANDSHAKE, strencode('{"co'))],
  ])('begins anew a second later when %s', (_name, fail) => {
    fail();
    expect(game.stopSession).toHaveBeenCalledOnce();
    pass(950);
    expect(game.login).not.toHaveBeenCalled();
    pass(50);
    expect(game.login).toHaveBeenCalledOnce();
  });
});

describe('replies and pushes', () => {
  const respond = (id: number, body: object) =>
    lastSocket().receive(PackageCodec.TYPE_DATA, messages.encodeResponse(id, body));

  beforeEach(() => lastSocket().welcome());

  test('find their route, each request once', () => {
    net.Request('game.userHandler.userFlower', { num: 3 });
    net.Request('game.roomHandler.sysVersion', {});
    respond(2, { code: 200, flag: 1 });
    respond(2, { code: 200, flag: 0 });
    respond(1, { code: 500 });
    const error = { code: 500, desc: 'text 120', key: 'INTERNAL_ERROR' };
    expect(game.answer.mock.calls).toEqual([
      ['game.roomHandler.sysVersion', { code: 200, flag: 1 }],
      ['game.userHandler.userFlower', { code: 500, error }],
    ]);
  });

  test('the 128th request has the first number again', () => {
    for (let i = 0; i < 127; i++) net.Request('game.workHandler.reqGetMoney', {});
    net.Request('game.roomHandler.sysVersion', {});
    respond(1, { code: 200 });
    expect(game.answer).toHaveBeenCalledWith('game.roomHandler.sysVersion', { code: 200 });
  });

  test.each([
    { route: 'onUserAttr', body: { 10001: 5 } },
    { route: 'onFriendDel', body: 100002 },
  ])('the push $route arrives under its own name', ({ route, body }) => {
    lastSocket().receive(PackageCodec.TYPE_DATA, messages.encodePush(route, body));
    expect(game.receive).toHaveBeenCalledWith(route, body);
  });

  test.each(['', '0400', '040000100405', '09000000', '02000000', '04000000', '0400000C04057B22636F6465223A3230'])(
    'the frame "%s" harms nobody',
    (hex) => {
      net.Request('game.roomHandler.sysVersion', {});
      lastSocket().receiveFrame(new Uint8Array(Buffer.from(hex, 'hex')));
      expect([...game.receive.mock.calls, ...game.answer.mock.calls]).toEqual([]);
      respond(1, { code: 200 });
      expect(game.answer).toHaveBeenCalledOnce();
    },
  );

  test('the log keeps secrets', () => {
    net.Request('gate.gateHandler.queryEntryConnector', { account: 'Secret1' });
    net.Request('game.userHandler.checkPlay', { id: 'Secret2', name: 'Secret3' });
    net.Request('match.matchHandler.exchange', { ex_key: 'Secret4' });
    net.Request('game.shopHandler.payOrder', { data: 'Secret7', sign: 'Secret8' });
    respond(1, { code: 200, users: [{ account: 'Secret5', son_name: 'Secret6', money: 7 }] });
    const written = JSON.stringify(log.mock.calls);
    expect(written).toContain('checkPlay');
    expect(written).toContain('"money":7');
    expect(written).not.toContain('Secret');
  });
});

describe('heartbeats', () => {
  beforeEach(() => lastSocket().welcome({ heartbeat: 2 }));

  test('answer the server and keep the connection', () => {
    for (let i = 0; i < 5; i++) {
      lastSocket().beat();
      pass(2000);
    }
    expect(lastSocket().sent.filter((type) => type === '3')).toHaveLength(5);
    expect(game.stopSession).not.toHaveBeenCalled();
  });

  test('a server that falls silent is given up after two more intervals', () => {
    lastSocket().beat();
    pass(5950);
    expect(game.stopSession).not.toHaveBeenCalled();
    pass(50);
    expect(game.stopSession).toHaveBeenCalledOnce();
  });

  test('a page that slept first reads what has come meanwhile', () => {
    lastSocket().beat();
    pass(2000);
    clock.tick(5500);
    expect(game.stopSession).not.toHaveBeenCalled();
    lastSocket().beat();
    pass(3900);
    expect(game.stopSession).not.toHaveBeenCalled();
  });
});

describe('losses', () => {
  test('three are mended silently, the fourth asks the player', () => {
    for (let loss = 1; loss <= 3; loss++) {
      lastSocket().lose('error');
      pass(1000);
      expect(sockets).toHaveLength(loss + 1);
    }
    expect(game.alert).not.toHaveBeenCalled();
    lastSocket().lose('error');
    expect(game.alert).toHaveBeenCalledWith(TextId.networkFault, net.reLogin);
    pass(5000);
    expect(sockets).toHaveLength(4);
    net.reLogin();
    lastSocket().lose();
    pass(1000);
    expect(game.alert).toHaveBeenCalledOnce();
    expect(sockets).toHaveLength(6);
  });

  test('while nobody looks, each is mended without a word', () => {
    vi.stubGlobal('document', { hidden: true });
    for (let loss = 1; loss <= 9; loss++) {
      lastSocket().lose();
      pass(1000);
      expect(sockets).toHaveLength(loss + 1);
    }
    vi.unstubAllGlobals();
    expect(game.alert).not.toHaveBeenCalled();
  });

  test('a request without a connection mends it', () => {
    net.Disconnect();
    net.Request('game.workHandler.reqGetMoney', {});
    net.Request('game.workHandler.reqGetMoney', {});
    pass(1000);
    expect(game.login).toHaveBeenCalledOnce();
  });

  test('whoever was kicked out decides when to come back', () => {
    const kicked = lastSocket();
    kicked.welcome({ heartbeat: 2 });
    kicked.receive(PackageCodec.TYPE_KICK);
    kicked.lose();
    pass(20_000);
    expect(game.alert.mock.calls).toEqual([[TextId.loggedInElsewhere, net.reLogin]]);
    expect(sockets).toHaveLength(1);
  });

  test('whoever plays on without an answer, since the question has gone, is asked again', () => {
    lastSocket().welcome();
    lastSocket().receive(PackageCodec.TYPE_KICK);
    net.Request('game.workHandler.reqGetMoney', {});
    expect(game.alert.mock.calls).toEqual(Array(2).fill([TextId.loggedInElsewhere, net.reLogin]));
    net.reLogin();
    lastSocket().lose();
    net.Request('game.workHandler.reqGetMoney', {});
    expect(game.alert).toHaveBeenCalledTimes(2);
  });

  test('what happens on an old connection leaves the new one alone', () => {
    const old = lastSocket();
    old.welcome({ heartbeat: 2 });
    old.beat();
    net.Connect('127.0.0.1', 9006, connected);
    lastSocket().welcome();
    old.lose();
    old.beat();
    pass(20_000);
    expect(game.stopSession).not.toHaveBeenCalled();
    lastSocket().lose();
    expect(game.stopSession).toHaveBeenCalledOnce();
  });

  test.each([
    ['never opens', () => {}],
    ['never shakes hands', () => lastSocket().open()],
    ['never says anything afterwards', () => lastSocket().welcome({ heartbeat: 2 })],
  ])('a server that %s is reported to the player at once', (_name, begin) => {
    begin();
    pass(6950);
    expect(game.alert).not.toHaveBeenCalled();
    pass(50);
    expect(game.alert).toHaveBeenCalledWith(TextId.connectionTimedOut, net.reLogin);
  });

  test('a page that slept while it logged in does so anew, without a word', () => {
    lastSocket().open();
    clock.tick(60_000);
    pass(1000);
    expect(sockets).toHaveLength(2);
    expect(game.alert).not.toHaveBeenCalled();
  });

  test('a server behind a slow line is waited for', () => {
    const socket = lastSocket();
    pass(4000);
    socket.open();
    pass(4000);
    socket.receive(PackageCodec.TYPE_HANDSHAKE, strencode('{"code":200,"sys":{"heartbeat":9}}'));
    pass(4000);
    socket.beat();
    pass(8000);
    expect(game.stopSession).not.toHaveBeenCalled();
  });
});

test('the client introduces itself', () => {
  let greeting = '';
  lastSocket().send = (frame) => {
    greeting = strdecode(frame.subarray(4));
  };
  lastSocket().open();
  expect(greeting).toBe('{"sys":{"type":"js-websocket","version":"0.0.5"},"user":null}');
});
