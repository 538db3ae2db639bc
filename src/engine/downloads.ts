import type { SpritesheetData, TextureSource } from 'pixi.js';
import { clock } from './Clock';
import { fetchInTime } from './fetchInTime';
import { PictureSource } from './PictureSource';

/** Where the store gets its files from. Tests put their own in its place. */
export interface Downloader {
  json(url: string): Promise<unknown>;
  bytes(url: string): Promise<Uint8Array>;
  /** `scale` is the number of its pixels a design pixel. */
  picture(url: string, scale: number): Promise<TextureSource>;
}

export type AtlasData = SpritesheetData;

/** The file may well exist, but there was no way to get it. */
export class BrokenLine extends Error {}

/** What a broken line has kept back is asked for again after this time, as long as somebody wants it. */
export const ASK_AGAIN_MS = 5000;

/** Waits before a download that broke off is tried again. */
const RETRY_DELAYS_MS = [500, 2000];

export const webDownloader: Downloader = {
  json: async (url) => (await download(url)).json(),
  bytes: async (url) => new Uint8Array(await (await download(url)).arrayBuffer()),
  async picture(url, scale) {
    const file = await (await download(url)).blob();
    return new PictureSource(file, await createImageBitmap(file), scale);
  },
};

async function download(url: string): Promise<Response> {
  for (let attempt = 0; ; attempt++) {
    const response = await fetchInTime(url).catch((error: unknown) => error as Error);
    if (response instanceof Response && response.ok) return response;
    const reason = response instanceof Response ? `the server answered ${response.status}` : response.message;
    const problem = `${url} can't be loaded: ${reason}`;
    if (response instanceof Response && response.status < 500) throw new Error(problem);
    if (attempt >= RETRY_DELAYS_MS.length) throw new BrokenLine(problem);
    await new Promise<void>((resolve) => clock.after(RETRY_DELAYS_MS[attempt], resolve));
  }
}
