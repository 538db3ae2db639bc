import { clock } from './Clock';
import { ASK_AGAIN_MS, BrokenLine, webDownloader } from './downloads';
import { engineHooks } from './engineHooks';

/** A sound that was started. */
export interface PlayingSound {
  stop(): void;
}

export interface SoundOptions {
  loop?: boolean;
  /** From 0 to 1. */
  volume?: number;
  /** 2 plays twice as fast, and so an octave higher. */
  pace?: number;
  /** Called when it has ended by itself. */
  onEnd?: () => void;
}

interface Playing extends PlayingSound {
  path: string;
}

/** Compressed files begin with a little silence that no loop may come back to. */
const LOOP_START_SECONDS = 0.2;
/** What is quieter is silence; and no more of it than this is left out. */
const SILENCE = 0.002;
const MOST_SILENCE_SECONDS = 0.1;
/** A sound that has to be downloaded first may come too late to belong to what is seen. */
const LATEST_SECONDS = 0.4;

/**
 * Plays one looping piece of music and any number of effects. Browsers keep silent until the first tap: music asked for
 * before starts then, effects are dropped. A hidden page is silent.
 */
export class SoundPlayer {
  #output: { context: AudioContext; all: GainNode; music: GainNode } | undefined;
  readonly #buffers = new Map<string, Promise<AudioBuffer>>();
  readonly #effects = new Set<Playing>();
  #music: Playing | undefined;
  #muted = false;
  #musicMuted = false;
  #musicVolume = 1;

  /** Silences everything. */
  get muted(): boolean {
    return this.#muted;
  }
  set muted(muted: boolean) {
    this.#muted = muted;
    this.#setVolumes();
  }

  /** Silences the music alone. */
  get musicMuted(): boolean {
    return this.#musicMuted;
  }
  set musicMuted(muted: boolean) {
    this.#musicMuted = muted;
    this.#setVolumes();
  }

  get musicVolume(): number {
    return this.#musicVolume;
  }
  set musicVolume(volume: number) {
    this.#musicVolume = volume;
    this.#setVolumes();
  }

  /** Plays a file round and round in place of the music before; the one that plays already goes on. */
  playMusic(path: string): void {
    if (this.#music?.path === path) return;
    this.stopMusic();
    const output = this.#open();
    if (output) this.#music = this.#start(path, output.music, { loop: true });
  }

  stopMusic(): void {
    const music = this.#music;
    if (!music) return;
    this.#music = undefined;
    music.stop();
    // Decoded music takes ten megabytes a minute.
    this.release(music.path);
  }

  /** Plays an effect; undefined when nothing can be heard now. */
  play(path: string, options: SoundOptions = {}): PlayingSound | undefined {
    const output = this.#open();
    if (output?.context.state !== 'running') return undefined;
    const effect = this.#start(path, output.all, {
      ...options,
      onEnd: () => {
        this.#effects.delete(effect);
        options.onEnd?.();
      },
    });
    this.#effects.add(effect);
    return effect;
  }

  /** Fetches effects before they are needed. */
  prepare(paths: readonly string[]): void {
    const output = this.#open();
    if (!output) return;
    for (const path of paths) this.#buffer(path, output.context).catch(engineHooks.report);
  }

  /** Stops every effect of that file. */
  stop(path: string): void {
    for (const effect of this.#effects) if (effect.path === path) effect.stop();
  }

  stopAll(): void {
    for (const effect of this.#effects) effect.stop();
  }

  /** Drops the decoded file. */
  release(path: string): void {
    this.#buffers.delete(path);
  }

  #start(path: string, output: GainNode, { loop = false, volume = 1, pace = 1, onEnd }: SoundOptions): Playing {
    let source: AudioBufferSourceNode | undefined;
    let isStopped = false;
    const { context } = output;
    const latest = context.currentTime + LATEST_SECONDS;
    const begin = (buffer: AudioBuffer) => {
      if (isStopped) return;
      if (!loop && context.currentTime > latest) {
        onEnd?.();
        return;
      }
      const gain = new GainNode(context, { gain: volume });
      source = new AudioBufferSourceNode(context, { buffer, loop, playbackRate: pace });
      if (loop) [source.loopStart, source.loopEnd] = loopOf(buffer);
      source.connect(gain).connect(output);
      source.onended = () => {
        gain.disconnect();
        if (!isStopped) onEnd?.();
      };
      source.start(0, beginningOf(buffer));
    };
    const fail = (error: unknown) => {
      engineHooks.report(error);
      if (loop && error instanceof BrokenLine) clock.after(ASK_AGAIN_MS, load);
      else if (!isStopped) onEnd?.();
    };
    const load = () => {
      if (!isStopped) this.#buffer(path, context).then(begin, fail);
    };
    load();
    const playing: Playing = {
      path,
      stop: () => {
        isStopped = true;
        source?.stop();
        this.#effects.delete(playing);
      },
    };
    return playing;
  }

  #buffer(path: string, context: BaseAudioContext): Promise<AudioBuffer> {
    let buffer = this.#buffers.get(path);
    if (!buffer) {
      buffer = webDownloader
        .bytes(engineHooks.url(path))
        .then((bytes) => context.decodeAudioData(bytes.buffer as ArrayBuffer));
      this.#buffers.set(path, buffer);
      buffer.catch(() => this.#buffers.delete(path));
    }
    return buffer;
  }

  /** Opens the way to the loudspeaker at the first sound; undefined where there is none. */
  #open() {
    if (this.#output || typeof AudioContext === 'undefined') return this.#output;
    const context = new AudioContext();
    const all = new GainNode(context);
    const music = new GainNode(context);
    music.connect(all).connect(context.destination);
    this.#output = { context, all, music };
    this.#setVolumes();

    const resume = () => {
      if (!document.hidden && context.state !== 'running') void context.resume();
    };
    for (const event of ['pointerup', 'touchend', 'keydown']) addEventListener(event, resume, true);
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) void context.suspend();
      else resume();
    });
    resume();
    return this.#output;
  }

  #setVolumes(): void {
    if (!this.#output) return;
    this.#output.all.gain.value = this.#muted ? 0 : 1;
    this.#output.music.gain.value = this.#musicMuted ? 0 : this.#musicVolume;
  }
}

/** Where the sound itself begins, in seconds: the format puts some silence before it, which differs by browser. */
function beginningOf(buffer: AudioBuffer): number {
  const most = Math.floor(MOST_SILENCE_SECONDS * buffer.sampleRate);
  const first = buffer.getChannelData(0).findIndex((sample, i) => i === most || Math.abs(sample) > SILENCE);
  return Math.max(0, first) / buffer.sampleRate;
}

/**
 * Where a loop turns back, in seconds. Its music lasts whole seconds, and the file goes on into the next round for a
 * while: so both ends sound alike, however much silence the format has put before them.
 */
function loopOf({ duration }: AudioBuffer): [start: number, end: number] {
  const length = Math.floor(duration - LOOP_START_SECONDS);
  return length > 0 ? [LOOP_START_SECONDS, LOOP_START_SECONDS + length] : [0, duration];
}

export const sound = new SoundPlayer();

/** What plays the sounds; some hosts do it themselves. */
export type Speaker = Pick<SoundPlayer, keyof SoundPlayer>;
