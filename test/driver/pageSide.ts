import type { Container } from 'pixi.js';
import type { ScreenId } from '#app/screen/ScreenId';
import type { UIManager } from '#app/screen/UIManager';
import type { Clock, Stage, TextureStore } from '#engine';
import type { PlatformSdk } from '#platform/PlatformSdk';
import type { UserInfo } from '#session/UserInfo';

export type ScreenName = keyof typeof ScreenId;

/** What the page offers to a test when it is opened with `?driver`. */
export interface DriverDoor {
  stage: Stage;
  clock: Clock;
  textures: TextureStore;
  findNode(path: string): Container | undefined;
  /** The client's own idea of the player. */
  player: UserInfo;
  UIManager: UIManager;
  ScreenId: typeof ScreenId;
  platform: PlatformSdk;
  looseControls(): Promise<typeof import('#app/start/looseControls')>;
  state(): { screens: string[]; scene: string; busy: boolean; online: boolean };
}

declare global {
  interface Window {
    game: DriverDoor;
    /** While true, what the game draws reaches the screen. */
    isDrawn?: boolean;
    /** The last finger came down while nothing heard it. */
    wasUnheard?: boolean;
  }
}

export interface NodeReport {
  /** The middle in CSS pixels of the page. */
  x: number;
  y: number;
  width: number;
  height: number;
  isVisible: boolean;
  /** What a tap on the middle would reach, when it isn't the node itself or something in it. */
  covering: string | undefined;
  text: string;
}

/**
 * Runs in the page before the game: nothing is drawn on the screen until a picture is taken. Without a graphics card
 * that would be most of the work.
 */
export function drawOnDemand(): void {
  // The page's own loading mark would have the whole page drawn for each of its movements.
  const still = new CSSStyleSheet();
  still.replaceSync('* { animation: none !important }');
  document.adoptedStyleSheets.push(still);
  const gl = WebGL2RenderingContext.prototype;
  const { bindFramebuffer } = gl;
  let isOnScreen = true;
  gl.bindFramebuffer = function (target, buffer) {
    isOnScreen = !buffer;
    bindFramebuffer.call(this, target, buffer);
  };
  const skipUnseen = <Given extends unknown[]>(draw: (...given: Given) => void) =>
    function (this: WebGL2RenderingContext, ...given: Given) {
      if (window.isDrawn || !isOnScreen) draw.apply(this, given);
    };
  gl.clear = skipUnseen(gl.clear);
  gl.drawArrays = skipUnseen(gl.drawArrays);
  gl.drawArraysInstanced = skipUnseen(gl.drawArraysInstanced);
  gl.drawElements = skipUnseen(gl.drawElements);
  gl.drawElementsInstanced = skipUnseen(gl.drawElementsInstanced);
}

/**
 * Runs in the page before the game: between a look at a control and the tap on it, a request can bring the busy sign, and
 * a screen that goes can leave everything deaf for a moment.
 */
export function noteUnheardTaps(): void {
  const note = () => {
    window.wasUnheard = window.game?.stage.root?.children.some(({ label }) => /^(busyBlocker|unseenPane)$/.test(label));
  };
  addEventListener('pointerdown', note, true);
}

/** Runs in the page, where requests get a moment to leave. */
export function passTimeInPage(ms: number): Promise<unknown> {
  window.game.clock.tick(ms);
  return new Promise((done) => setTimeout(done));
}

/** Runs in the page: one sharp frame that stays, or coarse ones again. */
export function drawSharply(isSharp: boolean): void {
  const { stage } = window.game;
  const renderer = stage.renderer!;
  window.isDrawn = isSharp;
  renderer.resize(stage.width, stage.height, isSharp ? 1 : devicePixelRatio);
  renderer.render(stage.root);
  stage.isPaused = isSharp;
}

/** Runs in the page: where a node is, what it says and whether a finger would reach it. */
export function reportNode(path: string): NodeReport | undefined {
  const { stage, findNode } = window.game;
  const node = findNode(path);
  if (!node) return undefined;

  let isVisible = true;
  for (let at: Container | null = node; at; at = at.parent) isVisible &&= at.visible && at.alpha > 0.01;

  const width = Number(node.width);
  const height = Number(node.height);
  const middle = node.toGlobal({ x: width / 2, y: height / 2 });
  const canvas = stage.renderer!.canvas.getBoundingClientRect();
  const clientScale = canvas.width / stage.width;

  const boundary = stage.renderer!.events.rootBoundary;
  boundary.rootTarget = stage.root;
  const reached = boundary.hitTest(middle.x, middle.y) as Container | null;
  const family = (top: Container, below: Container | null) => {
    for (let at = below; at; at = at.parent) if (at === top) return true;
    return false;
  };
  const isOnScreen = middle.x >= 0 && middle.y >= 0 && middle.x <= stage.width && middle.y <= stage.height;
  // Of two pieces of litter that lie on each other, either will do.
  const isTwin = reached?.parent === node.parent && reached?.label === node.label;
  // What hears no taps itself is tapped with what it stands in. A button that still waits for its picture is not there.
  const isReached = !!reached && (isTwin || family(node, reached) || (!node.isInteractive() && family(reached, node)));
  const names: string[] = [];
  for (let at = reached; at?.parent; at = at.parent) names.unshift(at.label || at.constructor.name);

  const texts: string[] = [];
  const read = (at: Container) => {
    if (!at.visible) return;
    const said = at as { text?: unknown; html?: unknown; value?: unknown };
    const own = said.text ?? said.value ?? said.html;
    // A button without a caption of its own may have other texts on it.
    if ((typeof own === 'string' && own !== '') || typeof own === 'number') texts.push(String(own));
    else for (const child of at.children) read(child);
  };
  read(node);

  return {
    x: canvas.left + middle.x * clientScale,
    y: canvas.top + middle.y * clientScale,
    width: width * clientScale,
    height: height * clientScale,
    isVisible,
    covering: !isOnScreen ? 'the room beside the screen' : isReached ? undefined : names.join(' / ') || 'nothing',
    text: texts
      .join(' ')
      .replace(/<br\/?>/g, '\n')
      .replace(/<[^>]+>/g, '')
      .replaceAll('&nbsp;', ' ')
      .trim(),
  };
}
