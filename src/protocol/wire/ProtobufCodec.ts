import { ByteReader } from './ByteReader';
import { ByteWriter } from './ByteWriter';

/** How one field of a body is written. */
interface FieldDescription {
  option: 'required' | 'optional' | 'repeated';
  type: string;
  tag: number;
}

/** A body's fields by name, their names by tag, and the messages that may stand inside. */
interface MessageDescription {
  [field: string]: FieldDescription | Record<string, string> | Record<string, MessageDescription> | undefined;
  __tags?: Record<string, string>;
  __messages?: Record<string, MessageDescription>;
}

/** Descriptions by route, and under "message " and a type's name those of shared messages. */
export type BodyTable = Record<string, MessageDescription>;

export interface BodyTables {
  client?: BodyTable;
  server?: BodyTable;
}

type Fields = Record<string, unknown>;

/** Wire types: 0 a whole number, 1 eight bytes, 2 bytes behind their count, 5 four bytes. */
const TYPES: Record<string, number> = { uInt32: 0, sInt32: 0, int32: 0, double: 1, string: 2, message: 2, float: 5 };
const SIMPLE_TYPES = new Set(['uInt32', 'sInt32', 'int32', 'uInt64', 'sInt64', 'float', 'double']);

/**
 * Bodies as tagged binary fields, for the routes that the server's handshake describes; all others are JSON.
 * Whole numbers are never shifted: they may pass 31 bits.
 */
export class ProtobufCodec {
  private _clients: BodyTable = {};
  private _servers: BodyTable = {};

  init(protos: BodyTables = {}): void {
    this._clients = protos.client ?? {};
    this._servers = protos.server ?? {};
  }

  /** The table for what the client sends, or for what the server pushes. */
  table(sender: 'client' | 'server'): BodyTable {
    return sender === 'client' ? this._clients : this._servers;
  }

  encode(route: string, record: object, sender: 'client' | 'server' = 'client'): Uint8Array | undefined {
    const table = this.table(sender);
    const description = own(table, route);
    return description && encodeProtos(description, record as Fields, table);
  }

  /** Gives nothing for a route without a description. Cut-off and senseless bytes throw a RangeError. */
  decode(route: string, bytes: Uint8Array, sender: 'client' | 'server' = 'server'): Fields | undefined {
    const table = this.table(sender);
    const description = own(table, route);
    return description && decodeProtos(description, new ByteReader(bytes), table);
  }
}

/** Fields go out in the record's order; what the description doesn't name, or has no value, is left out. */
function encodeProtos(description: MessageDescription, record: Fields, table: BodyTable): Uint8Array {
  const writer = new ByteWriter();
  for (const [name, value] of Object.entries(record)) {
    const field = fieldOf(description, name);
    if (!field || value === undefined || value === null) continue;
    const write = propWriter(field.type, description, table);
    if (!write) continue;
    const key = field.tag * 8 + wireType(field.type);
    if (field.option !== 'repeated') {
      write(writer.uint(key), value);
    } else if (Array.isArray(value) && value.length > 0) {
      // Simple values stand packed behind their number; each longer one gets the key again.
      if (SIMPLE_TYPES.has(field.type)) writer.uint(key).uint(value.length);
      for (const item of value) write(SIMPLE_TYPES.has(field.type) ? writer : writer.uint(key), item);
    }
  }
  return writer.finish();
}

function propWriter(
  type: string,
  description: MessageDescription,
  table: BodyTable,
): ((writer: ByteWriter, value: unknown) => void) | undefined {
  switch (type) {
    case 'uInt32':
      return (writer, value) => writer.uint(Number(value));
    case 'int32':
    case 'sInt32':
      return (writer, value) => writer.uint(zigzag(Math.trunc(Number(value))));
    case 'float':
      return (writer, value) => writer.float(Number(value));
    case 'double':
      return (writer, value) => writer.double(Number(value));
    case 'string':
      return (writer, value) => writer.text(String(value));
  }
  const nested = messageOf(type, description, table);
  return nested && ((writer, value) => writer.sized(encodeProtos(nested, value as Fields, table)));
}

function decodeProtos(description: MessageDescription, reader: ByteReader, table: BodyTable): Fields {
  const record: Fields = {};
  while (reader.left > 0) {
    const key = reader.uint();
    const name = own(description.__tags ?? {}, String(Math.floor(key / 8)));
    const field = name === undefined ? undefined : fieldOf(description, name);
    const read = field && propReader(field.type, description, table);
    if (name === undefined || !field || !read) {
      skip(reader, key % 8);
    } else if (field.option !== 'repeated') {
      record[name] = read(reader);
    } else {
      record[name] ??= [];
      const items = record[name] as unknown[];
      // The number is the sender's claim: each value is read before it takes any room.
      for (let count = SIMPLE_TYPES.has(field.type) ? reader.uint() : 1; count > 0; count--) items.push(read(reader));
    }
  }
  return record;
}

function propReader(
  type: string,
  description: MessageDescription,
  table: BodyTable,
): ((reader: ByteReader) => unknown) | undefined {
  switch (type) {
    case 'uInt32':
      return (reader) => reader.uint();
    case 'int32':
    case 'sInt32':
      return (reader) => unzigzag(reader.uint());
    case 'float':
      return (reader) => reader.float();
    case 'double':
      return (reader) => reader.double();
    case 'string':
      return (reader) => reader.text(reader.uint());
  }
  const nested = messageOf(type, description, table);
  return (
    nested &&
    ((reader) => {
      const length = reader.uint();
      // An empty message means "none" to those who read it.
      return length > 0 && decodeProtos(nested, new ByteReader(reader.slice(length)), table);
    })
  );
}

/** Passes over a field that the description doesn't know. */
function skip(reader: ByteReader, type: number): void {
  if (type === 0) reader.uint();
  else if (type === 1) reader.slice(8);
  else if (type === 2) reader.slice(reader.uint());
  else if (type === 5) reader.slice(4);
  else throw new RangeError(`No field has the wire type ${type}.`);
}

/** Small numbers of either sign stay short: 0, -1, 1, -2, 2 become 0, 1, 2, 3, 4. */
const zigzag = (value: number) => (value < 0 ? -2 * value - 1 : 2 * value);
const unzigzag = (value: number) => (value % 2 === 0 ? value / 2 : -(value + 1) / 2);

const wireType = (type: string) => TYPES[type] ?? 2;

function fieldOf(description: MessageDescription, name: string): FieldDescription | undefined {
  return name.startsWith('__') ? undefined : (own(description, name) as FieldDescription | undefined);
}

function messageOf(type: string, description: MessageDescription, table: BodyTable): MessageDescription | undefined {
  return own(description.__messages ?? {}, type) ?? own(table, `message ${type}`);
}

/** Names come from the network: "constructor" is no description. */
function own<Value>(map: Record<string, Value>, key: string): Value | undefined {
  return Object.hasOwn(map, key) ? map[key] : undefined;
}
