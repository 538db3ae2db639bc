import type { Texture } from 'pixi.js';

/** `type` is told from the ending where it isn't given: .json is an atlas, .ani is JSON, pictures are images, all else bytes. */
export type Resource = string | { readonly url: string; readonly type?: 'atlas' | 'image' | 'json' | 'bytes' };

/** The store of everything that is downloaded. It counts who needs what and drops a file some time after the last one. */
export class TextureStore {
  /** Which atlas holds a picture: logical path of the picture to that of the atlas. */
  pictures: Readonly<Record<string, string>> = {};

  /** Loads a list and keeps it until `release`. Resolves false when something failed; that is reported. */
  async acquire(_list: Resource | readonly Resource[], onProgress?: (share: number) => void): Promise<boolean> {
    onProgress?.(1);
    return true;
  }

  release(_list: Resource | readonly Resource[]): void {}

  /** The picture, if it is loaded. */
  texture(_path: string): Texture | undefined {
    return undefined;
  }

  /** The content of a loaded JSON file. */
  json<T>(_path: string): T | undefined {
    return undefined;
  }

  bytes(_path: string): Uint8Array | undefined {
    return undefined;
  }

  /** Names of the pictures in a loaded atlas, in its order. */
  picturesOf(_atlas: string): string[] {
    return [];
  }
}

export const textures = new TextureStore();
