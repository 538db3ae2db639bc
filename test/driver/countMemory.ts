import type { WebGLRenderer } from 'pixi.js';

declare global {
  interface Window {
    /** What the page holds beside its heap. */
    bytesBesideHeap(): number;
  }
}

type Held = ImageBitmap | AudioBuffer | HTMLCanvasElement | OffscreenCanvas;

/**
 * Runs in the page before the game. The heap is the smallest part of a phone's memory: more is taken by pictures and all
 * that is drawn on the graphics card, by decoded pictures and sounds, and by canvases.
 */
export function countMemory(): void {
  const BYTES = 4; // for a point as for a moment of sound
  const onCard = new Map<unknown, number>();
  const decoded = new Set<WeakRef<Held>>();

  /** Calls `note` after each call of a method. */
  function follow<Owner extends object>(
    owner: Owner,
    method: keyof Owner,
    note: (self: Owner, given: unknown[], result: unknown) => unknown,
  ): void {
    const call = owner[method] as (...given: unknown[]) => unknown;
    owner[method] = function (this: Owner, ...given: unknown[]) {
      const result = call.apply(this, given);
      note(this, given, result);
      return result;
    } as Owner[keyof Owner];
  }

  const gl = WebGL2RenderingContext.prototype;
  follow(gl, 'texImage2D', (card, given) => {
    const source = given.at(-1) as ImageBitmap;
    const [width, height] = given.length > 6 ? (given.slice(3, 5) as number[]) : [source.width, source.height];
    onCard.set(card.getParameter(card.TEXTURE_BINDING_2D), width * height * BYTES);
  });
  follow(gl, 'renderbufferStorage', (card, [, , width, height]) => {
    onCard.set(card.getParameter(card.RENDERBUFFER_BINDING), Number(width) * Number(height) * BYTES);
  });
  follow(gl, 'renderbufferStorageMultisample', (card, [, samples, , width, height]) => {
    const points = Number(width) * Number(height) * Number(samples);
    onCard.set(card.getParameter(card.RENDERBUFFER_BINDING), points * BYTES);
  });
  for (const method of ['deleteTexture', 'deleteRenderbuffer'] as const)
    follow(gl, method, (_, [gone]) => onCard.delete(gone));

  const keep = (held: Held) => decoded.add(new WeakRef(held));
  const keepLater = (_: unknown, __: unknown, result: unknown) => (result as Promise<Held>).then(keep, () => {});
  follow(window, 'createImageBitmap', keepLater);
  follow(BaseAudioContext.prototype, 'decodeAudioData', keepLater);
  for (const canvas of [HTMLCanvasElement.prototype, OffscreenCanvas.prototype])
    follow(canvas, 'getContext', (self, [kind]) => kind === '2d' && keep(self));

  window.bytesBesideHeap = () => {
    const { gl } = window.game.stage.renderer as WebGLRenderer;
    // The picture that shows, the next one and its stencil; both of these four times where edges are smoothed.
    const screens = gl.getContextAttributes()!.antialias ? 9 : 3;
    let bytes = gl.canvas.width * gl.canvas.height * screens * BYTES;
    for (const size of onCard.values()) bytes += size;
    // A canvas may have been asked for its context more than once.
    for (const held of new Set(Array.from(decoded, (each) => each.deref()))) {
      if (!held) continue;
      bytes += BYTES * ('numberOfChannels' in held ? held.length * held.numberOfChannels : held.width * held.height);
    }
    return bytes;
  };
}
