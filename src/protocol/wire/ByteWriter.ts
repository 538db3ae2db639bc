import { strencode } from './StringCodec';

/** Bytes written one after another into a buffer that grows. */
export class ByteWriter {
  private buffer = new Uint8Array(64);
  private length = 0;

  byte(value: number): this {
    this.room(1)[0] = value;
    return this;
  }

  uint16(value: number): this {
    return this.byte(value >> 8).byte(value);
  }

  /** See `ByteReader.uint`. What isn't a whole number from 0 up has no place in it and is written as the nearest. */
  uint(value: number): this {
    let rest = Number.isFinite(value) ? Math.max(0, Math.trunc(value)) : 0;
    while (rest >= 128) {
      this.byte((rest % 128) + 128);
      rest = Math.floor(rest / 128);
    }
    return this.byte(rest);
  }

  float(value: number): this {
    const room = this.room(4);
    new DataView(room.buffer, room.byteOffset).setFloat32(0, value, true);
    return this;
  }

  double(value: number): this {
    const room = this.room(8);
    new DataView(room.buffer, room.byteOffset).setFloat64(0, value, true);
    return this;
  }

  raw(bytes: Uint8Array): this {
    this.room(bytes.length).set(bytes);
    return this;
  }

  /** Bytes behind their own count. */
  sized(bytes: Uint8Array): this {
    return this.uint(bytes.length).raw(bytes);
  }

  text(text: string): this {
    return this.sized(strencode(text));
  }

  finish(): Uint8Array {
    return this.buffer.slice(0, this.length);
  }

  private room(size: number): Uint8Array {
    const start = this.length;
    this.length += size;
    if (this.length > this.buffer.length) {
      const larger = new Uint8Array(Math.max(this.length, this.buffer.length * 2));
      larger.set(this.buffer);
      this.buffer = larger;
    }
    return this.buffer.subarray(start, this.length);
  }
}
