import {
  ExtensionType,
  extensions,
  type GLTextureUploader,
  glUploadImageResource,
  gpuUploadImageResource,
  ImageSource,
} from 'pixi.js';
import { engineHooks } from './engineHooks';

const pictures = new Set<PictureSource>();

/**
 * A picture that is in memory only once: decoded until the graphics card has it, and there from then on. When the card
 * has lost all pictures, it is decoded again from its file, which is small.
 */
export class PictureSource extends ImageSource {
  readonly #file: Blob;
  #decoding: Promise<void> | undefined;

  constructor(file: Blob, bitmap: ImageBitmap, resolution: number) {
    super({ resource: bitmap, alphaMode: 'premultiply-alpha-on-upload', resolution });
    this.#file = file;
    this.uploadMethodId = METHOD;
    // Taken off the card while nobody looks, it would have to be decoded again, and take as much memory.
    this.autoGarbageCollect = false;
    pictures.add(this);
    this.once('destroy', () => pictures.delete(this));
  }

  get isDecoding(): boolean {
    return this.#decoding !== undefined;
  }

  /** Gets it ready for the graphics card. */
  decode(): Promise<void> {
    if (this.destroyed || this.resource) return Promise.resolve();
    this.#decoding ??= createImageBitmap(this.#file)
      .then((bitmap) => this.#take(bitmap), engineHooks.report)
      .finally(() => (this.#decoding = undefined));
    return this.#decoding;
  }

  /** The graphics card has it. */
  forget(): void {
    (this.resource as ImageBitmap).close();
    Reflect.set(this, 'resource', null);
  }

  #take(bitmap: ImageBitmap): void {
    if (this.destroyed) {
      bitmap.close();
      return;
    }
    this.resource = bitmap;
    this.update();
  }
}

/** Gets all pictures ready for a graphics card that has lost them. */
export async function decodePictures(): Promise<void> {
  await Promise.all(Array.from(pictures, (picture) => picture.decode()));
}

export const isDecoding = (): boolean => [...pictures].some((picture) => picture.isDecoding);

/** What PixiJS calls this way of sending a picture to the graphics card. */
const METHOD = 'picture';

const uploader: GLTextureUploader = {
  ...glUploadImageResource,
  upload(source: PictureSource, texture, gl, ...rest) {
    if (source.resource) {
      glUploadImageResource.upload(source, texture, gl, ...rest);
      source.forget();
    } else {
      // Nothing is seen of it until it is ready; without room of its own it would be black.
      const { target, internalFormat, format, type } = texture;
      gl.texImage2D(target, 0, internalFormat, source.pixelWidth, source.pixelHeight, 0, format, type, null);
      void source.decode();
    }
  },
};

extensions.add(
  { type: ExtensionType.TextureUploaderWebGL, name: METHOD, ref: uploader },
  // The few who have no WebGL hold it twice.
  { type: ExtensionType.TextureUploaderWebGPU, name: METHOD, ref: gpuUploadImageResource },
);
