import 'pixi.js/events';
import 'pixi.js/filters';
import {
  Container,
  type EventBoundary,
  EventEmitter,
  type FederatedPointerEvent,
  type ICanvas,
  type PointData,
  Rectangle,
  type Renderer,
  type Texture,
  TexturePool,
  Ticker,
  type WebGLRenderer,
} from 'pixi.js';
import type { PointerHandler } from './Box';
import { type Cancel, clock } from './Clock';
import { elapsedMs } from './elapsed';
import { guard } from './engineHooks';
import { redrawGrayOnes } from './gray';
import { openRenderer } from './openRenderer';
import { decodePictures } from './PictureSource';

const DESIGN_WIDTH = 750;
const DESIGN_HEIGHT = 1334;
/** Tablets are so wide, and the scenery with them. */
const WIDEST_FRAME = 3 / 4;
/** More device pixels across than this cost drawing time and show nothing new: the art has 1500 at most. */
const MAX_PIXELS_ACROSS = 1200;
/**
 * With so many device pixels in one of the page's, steps at slanted edges are too small to be seen. Smoothing them takes
 * seven times the screen's own memory, and as much again once a screen has faded in: 60 to 170 MB on a phone.
 */
const FINE_PIXELS = 2;
/** Screens that want a picture sooner, such as 120 a second, get every other one: more would only warm the phone. */
const SHORTEST_FRAME_MS = 9.5;
/** A tap may wander this far, in stage units. */
const TAP_RADIUS = 20;

export interface StageOptions {
  /** The element that the frame fills and is centred in; without it the page. */
  parent?: HTMLElement;
  background?: string;
}

/** A part of the stage. */
export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * What the player sees: at least 750 x 1334 units on every device, one of the two exactly. Where the page is wider than
 * an upright tablet, a portrait frame stands in its middle. Without `open` it is a display tree that tests can play with.
 */
export class Stage {
  readonly root = new Container({ label: 'stage' });
  renderer: Renderer | undefined;
  /** Halts the drawing; time goes on. */
  isPaused = false;
  /** Script time of the last frame in milliseconds, drawing included. */
  frameCost = 0;
  #width = DESIGN_WIDTH;
  #height = DESIGN_HEIGHT;
  #clientLeft = 0;
  #clientWidth = DESIGN_WIDTH;
  #pageWidth = 0;
  #background = '#ffffff';
  #parent: HTMLElement | undefined;
  #hasFocus = true;
  /** The drawing context is gone, or its pictures aren't back yet. */
  #isBlind = false;
  readonly #events = new EventEmitter();

  get width(): number {
    return this.#width;
  }

  get height(): number {
    return this.#height;
  }

  /** Where the frame begins, and its size, in the page's own pixels. */
  get clientLeft(): number {
    return this.#clientLeft;
  }

  get clientWidth(): number {
    return this.#clientWidth;
  }

  get clientHeight(): number {
    return this.#height * this.clientScale;
  }

  /** Pixels of the page a stage unit. */
  get clientScale(): number {
    return this.#clientWidth / this.#width;
  }

  get background(): string {
    return this.#background;
  }
  set background(color: string) {
    this.#background = color;
    if (this.renderer) this.renderer.background.color = color;
  }

  /** Makes the canvas and starts the frame loop. */
  async open({ parent = document.body, background = this.#background }: StageOptions = {}): Promise<void> {
    // PixiJS has a loop of its own for housekeeping, which an error would end for good: the frame loop runs it instead.
    Ticker.system.autoStart = false;
    const renderer = await openRenderer({
      // Without a graphics card's help PixiJS draws only a part of the game.
      preference: ['webgl', 'webgpu'],
      width: this.#width,
      height: this.#height,
      skipExtensionImports: true,
      antialias: devicePixelRatio < FINE_PIXELS,
      // What lies behind an open screen would be forgotten after one, and all be drawn anew in a single frame.
      gcMaxUnusedTime: 10 * 60_000,
      background,
      eventFeatures: { wheel: false },
    });
    Ticker.system.stop();
    // Texts that are no longer shown leave empty entries behind unless the collector is told of them.
    if ('canvasText' in renderer) renderer.gc.addCollection(renderer.canvasText, '_activeTextures', 'hash');
    this.renderer = renderer;
    this.#parent = parent;
    this.background = background;
    parent.append(renderer.canvas);
    this.listenTo(renderer.events.rootBoundary);
    // PixiJS doesn't hear that the system has taken the finger away, as for a call: for the game it comes up elsewhere.
    renderer.canvas.addEventListener('pointercancel', (event) => {
      window.dispatchEvent(new PointerEvent('pointerup', event as PointerEvent));
    });
    // Every touch has a number of its own, and under each PixiJS would hold on to the touched screen long after it closed.
    const { trackingData } = Reflect.get(renderer.events.rootBoundary, 'mappingState');
    renderer.canvas.addEventListener('pointerleave', (event) => {
      const { pointerId, pointerType } = event as PointerEvent;
      if (pointerType === 'touch') delete trackingData[pointerId];
    });
    this.#outliveContext(renderer);
    this.fit();
    new ResizeObserver(() => this.fit()).observe(parent);
    for (const event of ['focus', 'blur']) window.addEventListener(event, () => this.#noticeFocus());
    document.addEventListener('visibilitychange', () => {
      this.#noticeFocus();
      // Phones first end those pages in the background that hold most. PixiJS keeps what texts and fading screens were
      // drawn on, for the next ones.
      if (document.hidden) TexturePool.clear();
    });
    this.#startLoop();
  }

  /** Takes the size of the page's frame again. */
  fit(): void {
    const parent = this.#parent;
    if (!parent || !this.renderer) return;
    const { clientWidth, clientHeight } = parent;
    if (!clientWidth || !clientHeight) return;
    // A keyboard that opens takes from the height of the page, not from that of the game.
    const isTyping = document.activeElement?.matches('input, textarea') && clientWidth === this.#pageWidth;
    if (isTyping) return;
    this.#pageWidth = clientWidth;
    const widest = clientWidth > clientHeight ? DESIGN_WIDTH / DESIGN_HEIGHT : WIDEST_FRAME;
    const frameWidth = Math.min(clientWidth, clientHeight * widest);
    const clientScale = Math.min(frameWidth / DESIGN_WIDTH, clientHeight / DESIGN_HEIGHT);
    const pixelsAcross = Math.min(Math.round(frameWidth * devicePixelRatio), MAX_PIXELS_ACROSS);
    const { canvas } = this.renderer;
    this.#clientLeft = (clientWidth - frameWidth) / 2;
    canvas.style.cssText = `display:block;position:absolute;top:0;left:${this.#clientLeft}px;width:${frameWidth}px;height:${clientHeight}px;touch-action:none`;
    this.#clientWidth = frameWidth;
    const width = wholeUnits(frameWidth / clientScale);
    this.resize(width, wholeUnits(clientHeight / clientScale), pixelsAcross / width);
  }

  /** Moves the picture up by so many of the page's pixels, out of the way of a keyboard. */
  lift(pixels: number): void {
    const canvas = this.renderer?.canvas as HTMLCanvasElement | undefined;
    if (canvas) canvas.style.transform = `translateY(${-pixels}px)`;
    if (!pixels) this.fit();
  }

  /** Sets the size in stage units. */
  resize(width: number, height: number, resolution = 1): void {
    if (width === this.#width && height === this.#height && resolution === this.renderer?.resolution) return;
    this.#width = width;
    this.#height = height;
    this.renderer?.resize(width, height, resolution);
    this.#events.emit('resize');
  }

  onResize(fn: () => void): Cancel {
    return this.#on('resize', fn);
  }

  /** Hears the player come back to the page. */
  onFocus(fn: () => void): Cancel {
    return this.#on('focus', fn);
  }

  onBlur(fn: () => void): Cancel {
    return this.#on('blur', fn);
  }

  /** Hears every tap anywhere, before the control that takes it. */
  onTap(fn: PointerHandler): Cancel {
    return this.#on('tap', fn);
  }

  /** Hears every finger that goes down anywhere. */
  onPress(fn: PointerHandler): Cancel {
    return this.#on('press', fn);
  }

  /** What the player sees, or a part of it, as a texture. Whoever asks destroys it with `destroy(true)`. */
  picture(area?: Area): Texture {
    return this.#openRenderer().generateTexture({
      target: this.root,
      frame: this.#frame(area),
      clearColor: this.#background,
    });
  }

  /** What the player sees, on a canvas of its own. */
  canvas(): ICanvas {
    const { extract } = this.#openRenderer();
    return extract.canvas({ target: this.root, frame: this.#frame(), clearColor: this.#background });
  }

  /** Passes on what an event boundary of PixiJS hears, whoever takes it. */
  listenTo(boundary: EventBoundary): void {
    /** Where each finger went down. */
    const starts = new Map<number, PointData>();
    boundary.dispatch.on('pointerdown', (pointer: FederatedPointerEvent) => {
      starts.set(pointer.pointerId, pointer.global.clone());
      this.#events.emit('press', pointer);
    });
    boundary.dispatch.on('pointerup', (pointer: FederatedPointerEvent) => {
      const { x, y } = pointer.global;
      const start = starts.get(pointer.pointerId);
      starts.delete(pointer.pointerId);
      if (start && Math.hypot(x - start.x, y - start.y) < TAP_RADIUS) this.#events.emit('tap', pointer);
    });
  }

  /** Takes everything off and forgets all listeners: for tests. */
  reset(): void {
    for (const child of this.root.removeChildren()) child.destroy({ children: true });
    this.#events.removeAllListeners();
    this.#width = DESIGN_WIDTH;
    this.#height = DESIGN_HEIGHT;
  }

  #on<Arguments extends unknown[]>(event: string, fn: (...args: Arguments) => void): Cancel {
    const listener = (...args: Arguments) => guard(() => fn(...args));
    this.#events.on(event, listener);
    return () => this.#events.off(event, listener);
  }

  /** Phones take the drawing context from a page in the background, and all pictures go with it. */
  #outliveContext(renderer: Renderer): void {
    renderer.canvas.addEventListener('webglcontextlost', () => (this.#isBlind = true));
    renderer.canvas.addEventListener('webglcontextrestored', async () => {
      await decodePictures();
      // It may have been taken again meanwhile, and then comes back again.
      if ((renderer as WebGLRenderer).gl.isContextLost()) return;
      this.#isBlind = false;
      // PixiJS would draw with what is gone.
      renderer.resetState();
      redrawGrayOnes(renderer);
    });
  }

  #startLoop(): void {
    const draw = () => {
      Ticker.system.update();
      if (!this.isPaused && !this.#isBlind) this.renderer?.render(this.root);
    };
    let lastFrame = 0;
    // The next frame is asked for first, so that nothing that goes wrong in this one ends the loop.
    const frame = (time: number) => {
      requestAnimationFrame(frame);
      if (time - lastFrame < SHORTEST_FRAME_MS) return;
      lastFrame = time;
      const start = performance.now();
      clock.tick(elapsedMs());
      guard(draw);
      this.frameCost = performance.now() - start;
    };
    elapsedMs();
    requestAnimationFrame(frame);
    // A hidden page gets no frames, but its connection must stay alive. A worker keeps the beat, since browsers slow the
    // timers of a page that is hidden for long down to one a minute.
    const beat = new Blob(['setInterval(() => postMessage(0), 1000)'], { type: 'text/javascript' });
    new Worker(URL.createObjectURL(beat)).onmessage = () => {
      if (document.hidden) clock.tick(elapsedMs());
    };
  }

  #noticeFocus(): void {
    const hasFocus = !document.hidden && document.hasFocus();
    if (hasFocus === this.#hasFocus) return;
    this.#hasFocus = hasFocus;
    this.#events.emit(hasFocus ? 'focus' : 'blur');
  }

  #openRenderer(): Renderer {
    if (!this.renderer) throw new Error('The stage is not open: there is nothing to see yet.');
    return this.renderer;
  }

  #frame(area: Area = { x: 0, y: 0, width: this.#width, height: this.#height }): Rectangle {
    return new Rectangle(area.x, area.y, area.width, area.height);
  }
}

/** A part of a unit is left out: scenery that just fills a tablet would end before it. */
const wholeUnits = (length: number): number => Math.floor(length + 0.01);

export const stage = new Stage();
