const START = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476, 0xc3d2e1f0];
const CONSTANTS = [0x5a827999, 0x6ed9eba1, 0x8f1bbcdc, 0xca62c1d6];

const turn = (word: number, by: number) => (word << by) | (word >>> (32 - by));

/** The SHA-1 hash of a text in 40 lower-case digits, also where the browser's own isn't at hand. */
export function sha1(text: string): string {
  const state = [...START];
  const blocks = paddedBlocks(new TextEncoder().encode(text));
  for (let at = 0; at < blocks.byteLength; at += 64) {
    const words = Array.from({ length: 16 }, (_, i) => blocks.getInt32(at + i * 4));
    let [a, b, c, d, e] = state;
    for (let i = 0; i < 80; i++) {
      if (i >= 16) words[i] = turn(words[i - 3] ^ words[i - 8] ^ words[i - 14] ^ words[i - 16], 1);
      const round = Math.floor(i / 20);
      const mixed = round === 0 ? (b & c) | (~b & d) : round === 2 ? (b & c) | (b & d) | (c & d) : b ^ c ^ d;
      const next = (turn(a, 5) + mixed + e + CONSTANTS[round] + words[i]) | 0;
      [a, b, c, d, e] = [next, a, turn(b, 30), c, d];
    }
    for (const [i, word] of [a, b, c, d, e].entries()) state[i] = (state[i] + word) | 0;
  }
  return state.map((word) => (word >>> 0).toString(16).padStart(8, '0')).join('');
}

/** The bytes, a mark after them and their number of bits, in whole blocks. */
function paddedBlocks(bytes: Uint8Array): DataView {
  const padded = new Uint8Array((((bytes.length + 8) >> 6) + 1) * 64);
  padded.set(bytes);
  padded[bytes.length] = 0x80;
  const view = new DataView(padded.buffer);
  view.setUint32(padded.length - 4, bytes.length * 8);
  return view;
}
