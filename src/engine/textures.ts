import { Spritesheet, Texture, type TextureSource } from 'pixi.js';
import { type Cancel, clock } from './Clock';
import { ASK_AGAIN_MS, type AtlasData, BrokenLine, type Downloader, webDownloader } from './downloads';
import { engineHooks, guard } from './engineHooks';
import { isDecoding } from './PictureSource';
import { stage } from './Stage';

export type ResourceType = 'atlas' | 'image' | 'json' | 'bytes';
/** Without a type the ending tells it: .json is an atlas, .ani is JSON, pictures are images, all else is bytes. */
export type Resource = string | { readonly url: string; readonly type?: ResourceType };

/** What nobody uses any more stays this long: screens are often opened again soon. */
const KEEP_MS = 30_000;

interface Entry {
  readonly path: string;
  readonly type: ResourceType;
  users: number;
  /** What a broken line has kept back is asked for again, what is missing isn't. */
  state: 'loading' | 'ready' | 'keptBack' | 'missing';
  ready: Promise<void>;
  json?: unknown;
  bytes?: Uint8Array;
  sources: TextureSource[];
  /** Paths of the pictures in it, in the order of the atlas. */
  pictures: string[];
  cancelDrop?: Cancel;
  /** Told when it is there after all, or missing. */
  late: (() => void)[];
}

/**
 * The store of everything that is downloaded. It counts who uses a file, and drops it some time after the last one has
 * let go. A picture brings the atlas that holds it.
 */
export class TextureStore {
  #downloader: Downloader;
  readonly #entries = new Map<string, Entry>();
  readonly #textures = new Map<string, Texture>();
  readonly #atlases = new Map<string, string>();
  readonly #scales = new Map<string, number>();

  constructor(downloader: Downloader = webDownloader) {
    this.#downloader = downloader;
  }

  /** Is anything on its way? */
  get isLoading(): boolean {
    return isDecoding() || [...this.#entries.values()].some(({ state }) => state === 'loading');
  }

  /** Which atlas holds a picture: logical path of the picture to that of the atlas. */
  set pictures(atlases: Readonly<Record<string, string>>) {
    this.#atlases.clear();
    for (const picture in atlases) {
      this.#atlases.set(engineHooks.path(picture), engineHooks.path(atlases[picture]));
    }
  }

  /** Pixels a design pixel of pictures that stand alone, by logical path or, ending in "/", by folder; else 1. */
  set scales(scales: Readonly<Record<string, number>>) {
    this.#scales.clear();
    for (const picture in scales) this.#scales.set(engineHooks.path(picture), scales[picture]);
  }

  /**
   * Loads a list and keeps it until `release`. Resolves false when something isn't there, which is reported. Who is
   * patient waits for what a broken line keeps back.
   */
  async acquire(
    list: Resource | readonly Resource[],
    onProgress?: (share: number) => void,
    isPatient = false,
  ): Promise<boolean> {
    const entries = [list].flat().map((resource) => this.#hold(resource));
    let done = 0;
    await Promise.all(
      entries.map(async (entry) => {
        await entry.ready;
        const isComing = entry.state === 'keptBack' || entry.state === 'loading';
        if (isPatient && isComing) await new Promise<void>((resolve) => entry.late.push(resolve));
        onProgress?.(++done / entries.length);
      }),
    );
    if (!entries.length) onProgress?.(1);
    return entries.every((entry) => entry.state === 'ready');
  }

  release(list: Resource | readonly Resource[]): void {
    for (const resource of [list].flat()) {
      const entry = this.#entries.get(this.#fileOf(pathOf(resource)));
      if (!entry?.users || --entry.users) continue;
      entry.cancelDrop = clock.after(KEEP_MS, () => void entry.ready.then(() => this.#dropUnused(entry)));
    }
  }

  /** As `acquire` for one file; undefined when it is there already. */
  hold(path: string): Promise<void> | undefined {
    const entry = this.#hold(path);
    return entry.state === 'loading' ? entry.ready : undefined;
  }

  /** Is this one picture, in an atlas or with a file of its own? */
  isPicture(path: string): boolean {
    const finished = engineHooks.path(path);
    return this.#atlases.has(finished) || typeOf(finished) === 'image';
  }

  /** The picture, if it is loaded. */
  texture(path: string): Texture | undefined {
    return this.#textures.get(engineHooks.path(path));
  }

  /** Calls back when a picture that failed to load comes later. */
  whenLate(path: string, fn: () => void): void {
    this.#entries.get(this.#fileOf(engineHooks.path(path)))?.late.push(fn);
  }

  /** The content of a loaded JSON file. */
  json<T>(path: string): T | undefined {
    return this.#entries.get(engineHooks.path(path))?.json as T | undefined;
  }

  bytes(path: string): Uint8Array | undefined {
    return this.#entries.get(engineHooks.path(path))?.bytes;
  }

  /** The pictures of a loaded atlas, in its order. */
  picturesOf(atlas: string): readonly string[] {
    return this.#entries.get(engineHooks.path(atlas))?.pictures ?? [];
  }

  /** Forgets everything: for tests. */
  reset(downloader: Downloader): void {
    for (const entry of this.#entries.values()) this.#free(entry);
    this.#entries.clear();
    this.pictures = {};
    this.scales = {};
    this.#downloader = downloader;
  }

  #fileOf(path: string): string {
    return this.#atlases.get(path) ?? path;
  }

  #hold(resource: Resource): Entry {
    const path = this.#fileOf(pathOf(resource));
    let entry = this.#entries.get(path);
    if (!entry) {
      const type = (typeof resource === 'object' && resource.type) || typeOf(path);
      entry = { path, type, users: 0, state: 'loading', ready: Promise.resolve(), sources: [], pictures: [], late: [] };
      this.#entries.set(path, entry);
      entry.ready = this.#load(entry);
    } else if (entry.state === 'keptBack' || entry.state === 'missing') {
      entry.ready = this.#load(entry);
    }
    entry.users++;
    entry.cancelDrop?.();
    return entry;
  }

  async #load(entry: Entry): Promise<void> {
    entry.state = 'loading';
    const { path, type } = entry;
    const url = engineHooks.url(path);
    try {
      if (type === 'atlas') await this.#loadAtlas(entry, path);
      else if (type === 'image') await this.#loadPicture(entry, url);
      else if (type === 'json') entry.json = await this.#downloader.json(url);
      else entry.bytes = await this.#downloader.bytes(url);
      entry.state = 'ready';
    } catch (error) {
      entry.state = error instanceof BrokenLine ? 'keptBack' : 'missing';
      this.#free(entry);
      engineHooks.report(error);
      if (entry.state === 'keptBack') clock.after(ASK_AGAIN_MS, () => this.#askAgain(entry));
    }
    if (entry.state !== 'keptBack') for (const tell of entry.late.splice(0)) guard(tell);
  }

  #askAgain(entry: Entry): void {
    if (entry.users && entry.state === 'keptBack') entry.ready = this.#load(entry);
  }

  async #loadAtlas(entry: Entry, path: string): Promise<void> {
    const data = (await this.#downloader.json(engineHooks.url(path))) as AtlasData;
    const folder = path.slice(0, path.lastIndexOf('/') + 1);
    const source = await this.#downloader.picture(engineHooks.url(folder + data.meta.image), 1);
    entry.sources.push(source);
    const textures = new Spritesheet({ texture: source, data }).parseSync();
    for (const name in textures) this.#keep(entry, name, textures[name]);
    if (data.meta.related_multi_packs && path === entry.path) {
      for (const page of data.meta.related_multi_packs) await this.#loadAtlas(entry, folder + page);
    }
  }

  async #loadPicture(entry: Entry, url: string): Promise<void> {
    const folder = entry.path.slice(0, entry.path.lastIndexOf('/') + 1);
    const scale = this.#scales.get(entry.path) ?? this.#scales.get(folder) ?? 1;
    const source = await this.#downloader.picture(url, scale);
    entry.sources.push(source);
    this.#keep(entry, entry.path, new Texture({ source, label: entry.path }));
  }

  #keep(entry: Entry, picture: string, texture: Texture): void {
    entry.pictures.push(picture);
    this.#textures.set(engineHooks.path(picture), texture);
  }

  #dropUnused(entry: Entry): void {
    // What is being asked for again is dropped when it has come.
    if (entry.users || entry.state === 'loading' || this.#entries.get(entry.path) !== entry) return;
    this.#entries.delete(entry.path);
    this.#free(entry);
  }

  #free(entry: Entry): void {
    for (const picture of entry.pictures) {
      const path = engineHooks.path(picture);
      this.#textures.get(path)?.destroy();
      this.#textures.delete(path);
    }
    for (const source of entry.sources) {
      const picture = source.resource as { close?: () => void } | undefined;
      source.destroy();
      // A decoded picture is large, and the collector of the page comes late.
      picture?.close?.();
    }
    entry.pictures = [];
    entry.sources = [];
    // PixiJS goes on with its list of what to draw while pictures only take each other's place, and stumbles over a lost one.
    const { renderGroup } = stage.root;
    if (renderGroup) renderGroup.structureDidChange = true;
  }
}

function pathOf(resource: Resource): string {
  return engineHooks.path(typeof resource === 'string' ? resource : resource.url);
}

function typeOf(path: string): ResourceType {
  const ending = /\.(\w+)(?:[?#]|$)/.exec(path.slice(path.lastIndexOf('/') + 1))?.[1];
  if (ending === 'json') return 'atlas';
  if (ending === 'ani') return 'json';
  return ending === undefined || /^(png|jpe?g|webp|gif|avif|bmp)$/.test(ending) ? 'image' : 'bytes';
}

export const textures = new TextureStore();
