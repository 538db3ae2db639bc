import { SAMPLE_RATE } from './Mix';

export type Channels = readonly Float32Array[];

/** Parts of this length are judged, and each begins a quarter of it after the one before. */
const BLOCK_SECONDS = 0.4;
/** Quieter parts are pauses and don't count, first by themselves, then beside the rest. */
const SILENCE = -70;
const PAUSE = -10;

/** How loud people find a sound, in LUFS: highs count more than lows, and pauses don't count. */
export function loudnessOf(channels: Channels): number {
  const weighted = channels.map((channel) => highPass(highShelf(channel)));
  const block = Math.min(weighted[0].length, Math.round(BLOCK_SECONDS * SAMPLE_RATE));
  const powers: number[] = [];
  for (let start = 0; start + block <= weighted[0].length; start += Math.ceil(block / 4)) {
    let power = 0;
    for (const channel of weighted) for (let i = start; i < start + block; i++) power += channel[i] ** 2;
    powers.push(power / block);
  }
  const heard = powers.filter((power) => level(power) > SILENCE);
  return level(mean(heard.filter((power) => level(power) > level(mean(heard)) + PAUSE)));
}

const level = (power: number) => -0.691 + 10 * Math.log10(power);
const mean = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** The head makes highs louder. */
const highShelf = (channel: Float32Array) => {
  const turn = Math.tan((Math.PI * 1681.97) / SAMPLE_RATE);
  const gain = 10 ** (3.99984 / 20);
  const bandGain = gain ** 0.4996667741545416;
  const q = 0.7071752369554196;
  const scale = 1 + turn / q + turn * turn;
  return filter(
    channel,
    [
      (gain + (bandGain * turn) / q + turn * turn) / scale,
      (2 * (turn * turn - gain)) / scale,
      (gain - (bandGain * turn) / q + turn * turn) / scale,
    ],
    [(2 * (turn * turn - 1)) / scale, (1 - turn / q + turn * turn) / scale],
  );
};

/** The ear makes lows quieter. */
const highPass = (channel: Float32Array) => {
  const turn = Math.tan((Math.PI * 38.13547) / SAMPLE_RATE);
  const q = 0.5003270373238773;
  const scale = 1 + turn / q + turn * turn;
  return filter(channel, [1, -2, 1], [(2 * (turn * turn - 1)) / scale, (1 - turn / q + turn * turn) / scale]);
};

type Triple = readonly [number, number, number];

function filter(input: Float32Array, [b0, b1, b2]: Triple, [a1, a2]: readonly [number, number]): Float32Array {
  const output = new Float32Array(input.length);
  let [x1, x2, y1, y2] = [0, 0, 0, 0];
  for (let i = 0; i < input.length; i++) {
    const x = input[i];
    const y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
    [x2, x1, y2, y1] = [x1, x, y1, y];
    output[i] = y;
  }
  return output;
}
