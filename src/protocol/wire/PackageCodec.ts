/**
 * The outer layer of the wire: one websocket frame holds one package, which is a type, the body's length in three bytes
 * (high byte first) and the body.
 */
export interface Package {
  type: number;
  length: number;
  /** Missing when the frame ended before the declared length. */
  body?: Uint8Array;
}

const HEADER_BYTES = 4;
const LONGEST_BODY = 0xffffff;

export class PackageCodec {
  /** Client: who am I? Server: may you come in, and how shall we talk? */
  static readonly TYPE_HANDSHAKE = 1;
  static readonly TYPE_HANDSHAKE_ACK = 2;
  static readonly TYPE_HEARTBEAT = 3;
  static readonly TYPE_DATA = 4;
  /** Somebody else has logged in with this account. */
  static readonly TYPE_KICK = 5;

  encode(type: number, body: Uint8Array = new Uint8Array()): Uint8Array {
    if (body.length > LONGEST_BODY) throw new RangeError(`A package of ${body.length} bytes is too long to send.`);
    const frame = new Uint8Array(HEADER_BYTES + body.length);
    frame.set([type, body.length >> 16, body.length >> 8, body.length]);
    frame.set(body, HEADER_BYTES);
    return frame;
  }

  /** Gives nothing for a frame that is shorter than a header. What stands behind the declared length isn't read. */
  decode(frame: Uint8Array): Package | undefined {
    if (frame.length < HEADER_BYTES) return undefined;
    const type = frame[0];
    const length = frame[1] * 65536 + frame[2] * 256 + frame[3];
    if (frame.length - HEADER_BYTES < length) {
      console.log('[Package] no enough length for current type:', type);
      return { type, length };
    }
    return { type, length, body: frame.subarray(HEADER_BYTES, HEADER_BYTES + length) };
  }
}
