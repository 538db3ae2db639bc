import { readdirSync } from 'node:fs';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Game } from '../driver/Game';
import { closeBrowser, startGame } from '../driver/startGame';

/** As the player's `loopOf`: music begins again at this second. */
const LOOP_START = 0.2;

interface Heard {
  seconds: number;
  peak: number;
  /** Decibels below full scale, on average over the whole. */
  level: number;
  /** How much of its power lies above 4000 Hz, where phones hurt. */
  sharpness: number;
  /** Difference between the two ends of a loop beside the sound itself. */
  seam: number;
}

const files = readdirSync('build/web/music');
const music = files.filter((file) => /^(room|pk\.|game_match)/.test(file));
const heard: Record<string, Heard> = {};
let game: Game;

beforeAll(async () => {
  game = await startGame({ staysOutside: true });
  for (const file of files) heard[file] = await game.page.evaluate(listen, [file, LOOP_START] as const);
}, 120_000);
afterAll(async () => {
  await game.close();
  await closeBrowser();
});

test('every sound can be played and stays below the end of the scale', () => {
  for (const [file, { peak, seconds }] of Object.entries(heard)) {
    expect(peak, file).toBeGreaterThan(0.03);
    expect(peak, file).toBeLessThan(1);
    expect(seconds, file).toBeGreaterThan(0.1);
  }
});

test('no sound is shrill', () => {
  expect(files.filter((file) => heard[file].sharpness > 0.15)).toEqual([]);
});

test('music runs for a minute, is as loud everywhere, and turns back without a gap', () => {
  const levels = music.map((file) => heard[file].level);
  expect(Math.max(...levels) - Math.min(...levels)).toBeLessThan(4);
  for (const file of music) {
    expect(heard[file].seconds, file).toBeGreaterThan(60);
    expect(heard[file].seam, file).toBeLessThan(0.1);
  }
});

test('the room has music, and falls silent while nobody looks', async () => {
  const player = await startGame({ staysOutside: true });
  await player.page.evaluate(() => {
    const Original = AudioContext;
    const heard: { context?: AudioContext; loops: number } = { loops: 0 };
    const start = AudioBufferSourceNode.prototype.start;
    AudioBufferSourceNode.prototype.start = function (...when) {
      if (this.loop) heard.loops++;
      start.apply(this, when);
    };
    class Watched extends Original {
      constructor() {
        super();
        heard.context = this;
      }
    }
    Object.assign(window, { AudioContext: Watched, heard });
  });
  await player.enter();
  const heardNow = () =>
    player.page.evaluate(() => {
      const { context, loops } = (window as unknown as { heard: { context?: AudioContext; loops: number } }).heard;
      return `${context?.state} ${loops}`;
    });
  const look = (isHidden: boolean) =>
    player.page.evaluate((hidden) => {
      Object.defineProperty(document, 'hidden', { value: hidden, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, isHidden);

  await player.until('the music plays', async () => (await heardNow()) === 'running 1');
  await look(true);
  await player.until('it is silent', async () => (await heardNow()).startsWith('suspended'));
  await look(false);
  await player.until('it plays on', async () => (await heardNow()).startsWith('running'));
  expect(player.errors).toEqual([]);
  await player.close();
});

/** Runs in the page. */
async function listen([file, loopStart]: readonly [string, number]): Promise<Heard> {
  const rate = 48_000;
  const bytes = await (await fetch(`music/${file}`)).arrayBuffer();
  const sound = await new OfflineAudioContext(1, 1, rate).decodeAudioData(bytes);
  const samples = sound.getChannelData(0);
  const power = (part: Float32Array) => part.reduce((sum, sample) => sum + sample * sample, 0) / part.length;

  const context = new OfflineAudioContext(1, samples.length, rate);
  const source = new AudioBufferSourceNode(context, { buffer: sound });
  const highs = new BiquadFilterNode(context, { type: 'highpass', frequency: 4000 });
  source.connect(highs).connect(context.destination);
  source.start();
  const high = (await context.startRendering()).getChannelData(0);

  const begin = loopStart * rate;
  const length = Math.floor(sound.duration - loopStart) * rate;
  const first = samples.slice(begin, begin + 0.1 * rate);
  const again = samples.slice(begin + length, begin + length + 0.1 * rate);
  return {
    seconds: sound.duration,
    peak: samples.reduce((peak, sample) => Math.max(peak, Math.abs(sample)), 0),
    level: 10 * Math.log10(power(samples)),
    sharpness: power(high) / power(samples),
    seam: power(first.map((sample, i) => sample - again[i])) / power(first),
  };
}
