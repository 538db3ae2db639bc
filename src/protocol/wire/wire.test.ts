/*
 * Holds the wire codecs to exact bytes: most cases pair a value with its frame or body in hex, so
 * a change in layout shows up as a differing string. Requests and described bodies are written and
 * then read back, while messages from the server are mostly read from given bytes. Damaged input
 * must end in undefined from the package and message codecs, but in a RangeError from the body
 * codec. Codecs that carry route or body tables are built where those tables are needed.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { MessageCodec } from './MessageCodec';
import { PackageCodec } from './PackageCodec';
import { type BodyTable, ProtobufCodec } from './ProtobufCodec';
import { strencode } from './StringCodec';

/**
 * Undefined passes through, so a missing body fails a comparison instead of throwing here.
 */
const toHex = (bytes?: Uint8Array) => bytes && Buffer.from(bytes).toString('hex').toUpperCase();
const fromHex = (hex: string) => new Uint8Array(Buffer.from(hex, 'hex'));

/**
 * One instance can serve all tests because it keeps no state between calls.
 */
const packages = new PackageCodec();

// Decoding a cut-off frame logs a line, which the cut-off and random inputs below would repeat
// many times.
beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

describe('packages', () => {
  test.each([
    ['a handshake without its text', PackageCodec.TYPE_HANDSHAKE, '', '01000000'],
    ['a heartbeat', PackageCodec.TYPE_HEARTBEAT, '', '03000000'],
    ['a type keeps its lowest byte', 260, '{}', '040000027B7D'],
  ])('%s', (_name, type, text, hex) => {
    // 260 is 0x104, and a byte array keeps only the low eight bits, so the frame starts with 04.
    expect(toHex(packages.encode(type, strencode(text)))).toBe(hex);
  });

  // 300 is 0x00012C and fills two length bytes; 70000 is 0x011170 and needs the third.
  test.each([
    [300, '0400012C'],
    [70000, '04011170'],
  ])('a body of %i bytes', (length, header) => {
    const frame = packages.encode(PackageCodec.TYPE_DATA, new Uint8Array(length).fill(97));
    expect(toHex(frame.subarray(0, 4))).toBe(header);
    expect(packages.decode(frame)?.body).toEqual(new Uint8Array(length).fill(97));
  });

  test('a body that no length can express is refused', () => {
    // This is one byte more than 0xFFFFFF; unchecked, the length would wrap to 000000 and declare
    // an empty body.
    expect(() => packages.encode(PackageCodec.TYPE_DATA, new Uint8Array(0x1000000))).toThrow('too long');
  });

  test('an empty body is a body, a cut-off one is none', () => {
    expect(packages.decode(fromHex('03000000'))).toEqual({ type: 3, length: 0, body: new Uint8Array() });
    // The header declares 16 bytes and two follow, so type and length are still reported, without
    // a body.
    expect(packages.decode(fromHex('040000100405'))).toEqual({ type: 4, length: 16 });
    expect(packages.decode(fromHex('0400'))).toBeUndefined();
    expect(packages.decode(fromHex(''))).toBeUndefined();
  });

  test('what stands behind the declared length belongs to nobody', () => {
    // The declared two bytes are 7B7D; the 03000000 after them would be a complete heartbeat, yet
    // it is dropped.
    expect(toHex(packages.decode(fromHex('040000027B7D03000000'))?.body)).toBe('7B7D');
  });
});

describe('requests', () => {
  const account = { account: 'test1' };
  const login = { account: 'test1', inviting_uid: 0, channel: '', game_identify: '' };
  // Behind the four header bytes come flags, id, route and JSON. By name, the first row reads 00,
  // 01, 24 (36 route bytes) and the text. With a code, flags become 01 and the route shrinks to
  // two bytes, 012C for 300. A code of 0 counts as no code, so that route is spelled out.
  test.each([
    [
      1,
      'gate.gateHandler.queryEntryConnector',
      account,
      {},
      '0400003A000124676174652E6761746548616E646C65722E7175657279456E747279436F6E6E6563746F727B226163636F756E74223A227465737431227D',
    ],
    [
      2,
      'connector.entryHandler.login',
      login,
      {},
      '0400006300021C636F6E6E6563746F722E656E74727948616E646C65722E6C6F67696E7B226163636F756E74223A227465737431222C22696E766974696E675F756964223A302C226368616E6E656C223A22222C2267616D655F6964656E74696679223A22227D',
    ],
    [
      5,
      'game.roomHandler.sysVersion',
      {},
      {},
      '0400002000051B67616D652E726F6F6D48616E646C65722E73797356657273696F6E7B7D',
    ],
    [
      127,
      'game.workHandler.reqGetMoney',
      {},
      {},
      '04000021007F1C67616D652E776F726B48616E646C65722E7265714765744D6F6E65797B7D',
    ],
    [
      6,
      'game.userHandler.addOnLineTime',
      { time: 60 },
      { 'game.userHandler.addOnLineTime': 300 },
      '0400000F0106012C7B2274696D65223A36307D',
    ],
    [6, 'a.b.c', {}, { 'a.b.c': 0 }, '0400000A000605612E622E637B7D'],
    [
      9,
      'chat.chatHandler.checkString',
      { data: 'a😀"\\' },
      {},
      '0400003300091C636861742E6368617448616E646C65722E636865636B537472696E677B2264617461223A2261F09F98805C225C5C227D',
    ],
  ])('request %i to %s', (id, route, body, dict: Record<string, number>, hex) => {
    // A new codec for each row keeps one row's route codes from shortening the routes of another.
    const codec = new MessageCodec();
    codec.routes.init(dict);
    const frame = packages.encode(PackageCodec.TYPE_DATA, codec.encode(id, route, body));
    expect(toHex(frame)).toBe(hex);
    expect(codec.decode(packages.decode(frame)!.body!)).toEqual({ id, type: MessageCodec.TYPE_REQUEST, route, body });
  });

  test('a notice has no id, and a route must fit its length byte', () => {
    const codec = new MessageCodec();
    // Flags 02 are followed directly by the route length 01, with no id byte between them.
    expect(toHex(codec.encode(0, 'a', {}))).toBe('0201617B7D');
    // Flags, id and length byte take three bytes, the route 255 and the JSON two, which makes 260.
    expect(codec.encode(1, 'r'.repeat(255), {})).toHaveLength(260);
    expect(() => codec.encode(1, 'r'.repeat(256), {})).toThrow('too long');
  });
});

describe('what the server sends', () => {
  const codec = new MessageCodec();
  codec.routes.init({ onUserAttr: 1 });

  // The type sits above the lowest flag bit: 04 is type 2, 06 is type 3, and 07 is type 3 with a
  // route code. F5 still reads as type 2 because its upper bits are ignored. The id AC02 is 44 + 2
  // * 128 = 300. An unknown code loses only the route, whereas broken JSON, an endless id or an
  // overlong route loses the whole message.
  test.each([
    ['a response', '04027B22636F6465223A3530307D', { id: 2, type: 2, body: { code: 500 } }],
    ['an id of two bytes', '04AC027B22636F6465223A3230307D', { id: 300, type: 2, body: { code: 200 } }],
    ['flags without a meaning', 'F5057B22636F6465223A3230307D', { id: 5, type: 2, body: { code: 200 } }],
    [
      'a push by name',
      '060A6F6E55736572417474727B223130303033223A352C223130303031223A3130307D',
      { id: 0, type: 3, route: 'onUserAttr', body: { 10003: 5, 10001: 100 } },
    ],
    [
      'a push by code',
      '0700017B223130303031223A3130307D',
      { id: 0, type: 3, route: 'onUserAttr', body: { 10001: 100 } },
    ],
    ['a push without a name', '06007B7D', { id: 0, type: 3, route: '', body: {} }],
    ['a push with an unknown code', '070FFF7B2261223A317D', { id: 0, type: 3, route: undefined, body: { a: 1 } }],
    ['no bytes', '', undefined],
    ['text that is no JSON', '04057B22636F6465223A3230', undefined],
    ['an id that never ends', '04FFFFFFFFFFFFFFFFFFFFFFFF', undefined],
    ['a route longer than the message', '06C86F6E5573657241747472', undefined],
  ])('%s', (_name, hex, message) => {
    expect(codec.decode(fromHex(hex))).toEqual(message);
  });

  test('both ends read each other', () => {
    expect(toHex(codec.encodeResponse(300, { code: 200 }))).toBe('04AC027B22636F6465223A3230307D');
    expect(toHex(codec.encodePush('onUserAttr', { 10001: 100 }))).toBe('0700017B223130303031223A3130307D');
    // This route has no code in the dictionary, so it goes out by name behind its length 05.
    expect(toHex(codec.encodePush('onAct', {}))).toBe('06056F6E4163747B7D');
  });

  test('an earlier code stays readable until it is given out anew', () => {
    const later = new MessageCodec();
    later.routes.init({ onUserAttr: 1, onCard: 2 });
    // The second call replaces all codes used for sending but overwrites only code 2 for reading.
    later.routes.init({ onClothes: 2 });
    expect([later.routes.getName(1), later.routes.getName(2)]).toEqual(['onUserAttr', 'onClothes']);
    expect(later.routes.getID('onUserAttr')).toBeUndefined();
  });
});

describe('described bodies', () => {
  const field = (type: string, tag: number, option: 'optional' | 'repeated' = 'optional') => ({ option, type, tag });
  // Derives the tag index from the fields themselves, so the two can't disagree; the decoder finds
  // names only through this index.
  const described = (fields: Record<string, ReturnType<typeof field>>) => ({
    ...fields,
    __tags: Object.fromEntries(Object.entries(fields).map(([name, { tag }]) => [tag, name])),
  });
  // Covers both places where a nested type is looked up: Pos stands inside the description, Item
  // and Mark in the table under "message ". Tag 16 is the first whose key, 16 * 8 = 128, needs two
  // bytes.
  const table: BodyTable = {
    sample: {
      ...described({
        n: field('uInt32', 1),
        s: field('string', 2),
        list: field('uInt32', 3, 'repeated'),
        names: field('string', 4, 'repeated'),
        i: field('int32', 5),
        z: field('sInt32', 6),
        f: field('float', 7),
        d: field('double', 8),
        pos: field('Pos', 9),
        items: field('Item', 10, 'repeated'),
        deltas: field('sInt32', 11, 'repeated'),
        ws: field('double', 12, 'repeated'),
        fs: field('float', 13, 'repeated'),
        long: field('uInt64', 14),
        far: field('uInt32', 16),
      }),
      __messages: { Pos: described({ x: field('int32', 1), y: field('int32', 2) }) },
    },
    'message Item': described({ id: field('uInt32', 1), name: field('string', 2), pos: field('Mark', 3) }),
    'message Mark': described({ v: field('int32', 1, 'repeated') }),
  };
  const codec = new ProtobufCodec();
  // Both sides get the same table because encoding defaults to the client's and decoding to the
  // server's.
  codec.init({ client: table, server: table });

  // A key is tag * 8 plus the wire type, so pos gives 9 * 8 + 2 = 74, or 4A. Signed numbers are
  // zigzagged first: -3 becomes 5, and -2147483648 becomes 4294967295, which passes 31 bits. The
  // number before packed values counts items, not bytes: deltas has 05 before six bytes. Fields
  // follow the record's order, so z comes before i.
  test.each([
    [{ n: 300 }, '08AC02'],
    [{ n: 4294967295 }, '08FFFFFFFF0F'],
    [{ s: 'abc' }, '1203616263'],
    [{ s: '小明' }, '1206E5B08FE6988E'],
    [{ list: [1, 2] }, '18020102'],
    [{ names: ['a', 'b'] }, '220161220162'],
    [{ i: -1 }, '2801'],
    [{ z: -2, i: 2 }, '30032804'],
    [{ i: -2147483648 }, '28FFFFFFFF0F'],
    [{ i: 2147483647 }, '28FEFFFFFF0F'],
    [{ f: 1 }, '3D0000803F'],
    [{ d: -2.5 }, '4100000000000004C0'],
    [{ deltas: [-1, 0, 1, -64, 64] }, '58050100027F8001'],
    [{ ws: [0.5, -1] }, '6102000000000000E03F000000000000F0BF'],
    [{ fs: [0.5, 1] }, '6D020000003F0000803F'],
    [{ far: 1 }, '800101'],
    [{ pos: { x: -3, y: 300 } }, '4A05080510D804'],
    [
      {
        items: [
          { id: 7, name: '床' },
          { id: 200, pos: { v: [-1, 2] } },
        ],
      },
      '520708071203E5BA8A520908C8011A0408020104',
    ],
    [{}, ''],
  ])('%j', (record, hex) => {
    expect(toHex(codec.encode('sample', record))).toBe(hex);
    expect(codec.decode('sample', fromHex(hex))).toEqual(record);
  });

  test('what has no description or no value is left out', () => {
    // Only n survives: foo and constructor have no description, s has no value, list is empty, and
    // uInt64 has no writer.
    const record = { foo: 9, n: 5, s: null, list: [], long: 7, constructor: 1 };
    expect(toHex(codec.encode('sample', record))).toBe('0805');
    expect(toHex(codec.encode('sample', { n: Number.POSITIVE_INFINITY }))).toBe('0800');
    // The route must be the table's own key, otherwise the inherited constructor would pass for a
    // description.
    expect(codec.encode('constructor', record)).toBeUndefined();
  });

  // In the second row n arrives as 1 and then 2, while list collects one value and then two more.
  // 78 is tag 15 with wire type 0, so one number is skipped.
  test.each([
    ['an empty message means none', '4A000802', { pos: false, n: 2 }],
    ['the later value wins, lists grow', '0801080218010118020203', { n: 2, list: [1, 2, 3] }],
    ['an unknown tag is passed over', '78070805', { n: 5 }],
  ])('%s', (_name, hex, record) => {
    expect(codec.decode('sample', fromHex(hex))).toEqual(record);
  });

  // Each row claims more than it holds: 64 announces 100 text bytes where two follow. The huge
  // count fails at its second value, because nothing is reserved for it beforehand.
  test.each([
    ['a text longer than the body', '12646162'],
    ['four thousand million values, one of them there', '18FFFFFFFF0F01'],
    ['a key cut in its middle', '80'],
    ['a message longer than the body', '4A7F0805'],
    ['half a float', '3D0000'],
  ])('refused at once: %s', (_name, hex) => {
    expect(() => codec.decode('sample', fromHex(hex))).toThrow(RangeError);
    const message = new MessageCodec();
    message.bodies.init({ server: { onSample: table.sample } });
    // The same bytes behind a push header, 06, 08 and the name onSample, give undefined here
    // instead of an error.
    expect(message.decode(fromHex(`06086F6E53616D706C65${hex}`))).toBeUndefined();
  });

  test('whole frames with a short route and a described body', () => {
    const message = new MessageCodec();
    // 513 is 0x0201, so exchanged code bytes would read as 258 and miss the route.
    message.routes.init({ sample: 2, onSample: 513 });
    message.bodies.init({ client: table, server: { ...table, onSample: table.sample } });
    const request = packages.encode(PackageCodec.TYPE_DATA, message.encode(10, 'sample', { n: 300, s: 'abc' }));
    expect(toHex(request)).toBe('0400000C010A000208AC021203616263');
    const push = packages.decode(fromHex('0400000D07020108AC0252050801120161'))!.body!;
    expect(message.decode(push)).toEqual({
      id: 0,
      type: 3,
      route: 'onSample',
      body: { n: 300, items: [{ id: 1, name: 'a' }] },
    });
    expect(toHex(message.encodePush('onSample', { n: 300, items: [{ id: 1, name: 'a' }] }))).toBe(toHex(push));
  });
});

test('no garbage makes the codecs throw or hang', () => {
  let seed = 1;
  const byte = () => {
    // A fixed seed gives the same bytes on every run, so a failure can be repeated. The product
    // stays below 2^53 and is therefore exact.
    seed = (seed * 48271) % 2147483647;
    return seed % 256;
  };
  const codec = new MessageCodec();
  for (let i = 0; i < 5000; i++) {
    const bytes = Uint8Array.from({ length: i % 40 }, byte);
    const body = packages.decode(bytes)?.body;
    if (body) codec.decode(body);
    // Random length bytes seldom fit a frame of at most 39 bytes, so the raw bytes also go
    // straight to the message codec.
    codec.decode(bytes);
  }
});
