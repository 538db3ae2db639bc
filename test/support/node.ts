/**
 * Set-up of every unit test: PixiJS gets a canvas that measures and draws nothing, so that display trees, texts and
 * taps work in plain Node. A Chinese character is as wide as the font is high, any other 0.55 of that.
 */
import type { ICanvas } from 'pixi.js';

class FakeContext {
  font = '10px sans-serif';

  measureText(text: string) {
    const size = Number(/([\d.]+)px/.exec(this.font)?.[1] ?? 10);
    let width = 0;
    for (const letter of text) width += letter > '\u2e7f' ? size : size * 0.55;
    return {
      width,
      actualBoundingBoxLeft: 0,
      actualBoundingBoxRight: width,
      actualBoundingBoxAscent: size * 0.9,
      actualBoundingBoxDescent: size * 0.25,
      fontBoundingBoxAscent: size * 0.9,
      fontBoundingBoxDescent: size * 0.25,
    };
  }
}

/** Everything that draws does nothing; a gradient takes its colours. */
const drawsNothing: ProxyHandler<FakeContext> = {
  get: (context, key) => (key in context ? Reflect.get(context, key) : () => ({ addColorStop() {} })),
};

class FakeCanvas {
  readonly #context = new Proxy(new FakeContext(), drawsNothing);

  constructor(
    public width: number,
    public height: number,
  ) {}

  getContext() {
    return this.#context;
  }
}

const browser: Record<string, unknown> = {
  navigator: { userAgent: 'node', platform: '', maxTouchPoints: 0 },
  CanvasRenderingContext2D: FakeContext,
  OffscreenCanvas: FakeCanvas,
};
for (const [name, value] of Object.entries(browser)) {
  if (!(name in globalThis)) Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
}

// PixiJS looks at the browser while it loads, so it comes after the stand-ins.
const { DOMAdapter } = await import('pixi.js');
DOMAdapter.set({
  ...DOMAdapter.get(),
  createCanvas: (width, height) => new FakeCanvas(width ?? 0, height ?? 0) as unknown as ICanvas,
});

// Files share a process: each begins with nothing of what the one before has left open, waiting, listening or switched.
const { vi } = await import('vitest');
const { resetEngine } = await import('#engine/testing');
const { Singleton } = await import('#app/base/Singleton');
const { GmConfig } = await import('#app/common/GmConfig');
const { LanguagePath } = await import('#app/language/LanguagePath');
const { forgetVersionMap } = await import('#app/resource/versionMap');
vi.useRealTimers();
vi.restoreAllMocks();
vi.unstubAllGlobals();
resetEngine();
Singleton.resetAll();
forgetVersionMap();
GmConfig.gmopen = false;
LanguagePath.lan = '';
