import { createMp3Encoder } from 'wasm-media-encoders';
import type { SoundFile } from '#art/sounds/sound';
import { SAMPLE_RATE } from '#art/sounds/synth/Mix';

/** A file for going round and round has its beginning once more at its end: see the player's `loopOf`. */
const LOOP_OVERLAP_SECONDS = 0.5;
const KILOBITS = { mono: 48, stereo: 64 } as const;

export async function encode({ isLoop, render }: SoundFile): Promise<Uint8Array> {
  const channels = render().map((channel) => (isLoop ? overlapped(channel) : channel));
  const isStereo = channels.length === 2;
  const encoder = await createMp3Encoder();
  encoder.configure({
    sampleRate: SAMPLE_RATE,
    channels: isStereo ? 2 : 1,
    bitrate: isStereo ? KILOBITS.stereo : KILOBITS.mono,
  });
  // What it returns lies in its own memory, which the next call writes over.
  const body = encoder.encode(channels).slice();
  return Buffer.concat([body, encoder.finalize()]);
}

function overlapped(channel: Float32Array): Float32Array {
  const overlap = Math.round(LOOP_OVERLAP_SECONDS * SAMPLE_RATE);
  const longer = new Float32Array(channel.length + overlap);
  longer.set(channel);
  longer.set(channel.subarray(0, overlap), channel.length);
  return longer;
}
