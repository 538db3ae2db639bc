import {
  type AutoDetectOptions,
  autoDetectRenderer,
  DOMAdapter,
  getMaxFragmentPrecision,
  type ICanvas,
  type Renderer,
  WebGLRenderer,
} from 'pixi.js';

/**
 * Makes the renderer with a single drawing context. PixiJS would make two more before, only to ask what the browser
 * can, and a browser that has just been started takes half a second for them.
 */
export async function openRenderer(options: Partial<AutoDetectOptions>): Promise<Renderer> {
  const canvas = document.createElement('canvas');
  const context = canvas.getContext('webgl2', { alpha: false, antialias: options.antialias, stencil: true });
  // What older browsers have instead, PixiJS finds out.
  if (!context) return autoDetectRenderer(options);
  tellPrecision(context);
  const renderer = new WebGLRenderer();
  await renderer.init({ ...options, canvas, context });
  return renderer;
}

/** PixiJS asks a context of its own how exactly shaders reckon, and remembers the answer. */
function tellPrecision(context: WebGL2RenderingContext): void {
  const { FRAGMENT_SHADER, HIGH_FLOAT } = context;
  const answering = {
    FRAGMENT_SHADER,
    HIGH_FLOAT,
    getShaderPrecisionFormat: (shader: number, number: number) => context.getShaderPrecisionFormat(shader, number),
    // So that further questions aren't asked here.
    isContextLost: () => true,
  };
  const browser = DOMAdapter.get();
  DOMAdapter.set({ ...browser, createCanvas: () => ({ getContext: () => answering }) as unknown as ICanvas });
  getMaxFragmentPrecision();
  DOMAdapter.set(browser);
}
