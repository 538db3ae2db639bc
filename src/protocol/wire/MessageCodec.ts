import { ByteReader } from './ByteReader';
import { ByteWriter } from './ByteWriter';
import { ProtobufCodec } from './ProtobufCodec';
import { RouteDictionary } from './RouteDictionary';
import { strdecode, strencode } from './StringCodec';

export interface Message {
  /** Joins a response to its request; 0 when nobody waits for an answer. */
  id: number;
  type: number;
  /** Missing in a response, and when the dictionary doesn't know the code. */
  route?: string;
  body: unknown;
}

/** The inner layer of the wire, in a data package: flags, the request's id, the route, the body. */
export class MessageCodec {
  static readonly MSG_ROUTE_LEN_MAX = 255;
  static readonly MSG_ROUTE_CODE_MAX = 65535;
  static readonly MSG_COMPRESS_ROUTE_MASK = 1;
  static readonly MSG_TYPE_MASK = 7;

  static readonly TYPE_REQUEST = 0;
  static readonly TYPE_NOTIFY = 1;
  static readonly TYPE_RESPONSE = 2;
  static readonly TYPE_PUSH = 3;

  readonly routes = new RouteDictionary();
  readonly bodies = new ProtobufCodec();

  /** A client's message: a request, or with id 0 a notice that nobody answers. */
  encode(id: number, route: string, body: object): Uint8Array {
    const writer = new ByteWriter();
    this.writeHead(writer, id === 0 ? MessageCodec.TYPE_NOTIFY : MessageCodec.TYPE_REQUEST, id, route);
    return writer.raw(this.bodies.encode(route, body, 'client') ?? json(body)).finish();
  }

  /** The server's answer; always JSON, since it carries no route that could have a description. */
  encodeResponse(id: number, body: object): Uint8Array {
    const writer = new ByteWriter();
    this.writeHead(writer, MessageCodec.TYPE_RESPONSE, id);
    return writer.raw(json(body)).finish();
  }

  encodePush(route: string, body: object | number): Uint8Array {
    const writer = new ByteWriter();
    this.writeHead(writer, MessageCodec.TYPE_PUSH, 0, route);
    const described = typeof body === 'object' ? this.bodies.encode(route, body, 'server') : undefined;
    return writer.raw(described ?? json(body)).finish();
  }

  /** Gives nothing for bytes that make no message. */
  decode(bytes: Uint8Array): Message | undefined {
    try {
      return this.read(new ByteReader(bytes));
    } catch {
      // The error would quote the message, which may hold a name or an account.
      console.log(`Unreadable message of ${bytes.length} bytes`);
      return undefined;
    }
  }

  private read(reader: ByteReader): Message {
    const flag = reader.byte();
    const type = (flag >> 1) & MessageCodec.MSG_TYPE_MASK;
    const id = hasId(type) ? reader.uint() : 0;
    let route: string | undefined;
    if (hasRoute(type)) {
      const isCode = (flag & MessageCodec.MSG_COMPRESS_ROUTE_MASK) !== 0;
      route = isCode ? this.routes.getName(reader.uint16()) : reader.text(reader.byte());
    }
    const rest = reader.slice(reader.left);
    const sender = type === MessageCodec.TYPE_PUSH ? 'server' : 'client';
    const body = (route !== undefined && this.bodies.decode(route, rest, sender)) || JSON.parse(strdecode(rest));
    return { id, type, route, body };
  }

  private writeHead(writer: ByteWriter, type: number, id: number, route?: string): void {
    const code = route === undefined ? 0 : this.codeOf(route);
    writer.byte((type << 1) | (code ? MessageCodec.MSG_COMPRESS_ROUTE_MASK : 0));
    if (hasId(type)) writer.uint(id);
    if (code) {
      writer.uint16(code);
    } else if (route !== undefined) {
      const name = strencode(route);
      if (name.length > MessageCodec.MSG_ROUTE_LEN_MAX) throw new RangeError(`The route ${route} is too long to send.`);
      writer.byte(name.length).raw(name);
    }
  }

  /** 0 stands for none: the route then goes as text. */
  private codeOf(route: string): number {
    const code = this.routes.getID(route) ?? 0;
    return code <= MessageCodec.MSG_ROUTE_CODE_MAX ? code : 0;
  }
}

const hasId = (type: number) => type === MessageCodec.TYPE_REQUEST || type === MessageCodec.TYPE_RESPONSE;
const hasRoute = (type: number) =>
  type === MessageCodec.TYPE_REQUEST || type === MessageCodec.TYPE_NOTIFY || type === MessageCodec.TYPE_PUSH;
const json = (body: object | number) => strencode(JSON.stringify(body));
