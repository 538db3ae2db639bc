/** What unit tests need to play with controls in plain Node. */
import {
  type Container,
  EventBoundary,
  FederatedPointerEvent,
  TextureSource,
  updateRenderGroupTransforms,
} from 'pixi.js';
import type { Box } from './Box';
import { clock } from './Clock';
import { seedChance } from './chance';
import type { Downloader } from './downloads';
import { resetHooks } from './engineHooks';
import { pathOf } from './nodePath';
import { stage } from './Stage';
import { textures } from './textures';

const FRAME_MS = 1000 / 60;
type Point = readonly [x: number, y: number];

const boundaries = new WeakMap<Container, EventBoundary>();

/** Presses, moves or lifts a finger at a point of `root`; PixiJS finds out who gets it, as in the game. */
export function pointer(
  root: Container,
  type: 'pointerdown' | 'pointermove' | 'pointerup',
  [x, y]: Point,
  finger = 1,
): void {
  if (!root.isRenderGroup) root.enableRenderGroup();
  sort(root);
  updateRenderGroupTransforms(root.renderGroup, true);
  let boundary = boundaries.get(root);
  if (!boundary) {
    boundary = new EventBoundary(root);
    boundaries.set(root, boundary);
    if (root === stage.root) stage.listenTo(boundary);
  }
  const event = new FederatedPointerEvent(boundary);
  event.type = type;
  event.pointerId = finger;
  event.pointerType = 'touch';
  event.isPrimary = finger === 1;
  event.button = 0;
  event.global.set(x, y);
  event.client.set(x, y);
  event.screen.set(x, y);
  event.nativeEvent = { timeStamp: clock.now } as PointerEvent;
  boundary.mapEvent(event);
}

/** As before a drawing, so that whoever lies on top gets the tap. */
function sort(node: Container): void {
  if (node.sortableChildren) node.sortChildren();
  for (const child of node.children) sort(child);
}

export function tapAt(root: Container, x: number, y: number): void {
  pointer(root, 'pointerdown', [x, y]);
  pointer(root, 'pointerup', [x, y]);
}

/** Taps the middle of a control. Fails where a player could not: when it is hidden, covered or takes no taps. */
export function tap(box: Box): void {
  const root = rootOf(box);
  const { x, y } = box.localToStage(box.width / 2, box.height / 2);
  pointer(root, 'pointerdown', [x, y]);
  const hit = boundaries.get(root)?.hitTest(x, y);
  pointer(root, 'pointerup', [x, y]);
  if (hit !== box)
    throw new Error(`${pathOf(box)} can't be tapped: ${hit ? `${pathOf(hit)} gets it` : 'nothing there takes taps'}.`);
}

function rootOf(node: Container): Container {
  return node.parent ? rootOf(node.parent) : node;
}

/** Drags a finger from one point to another, a step a frame. */
export function drag(root: Container, from: Point, to: Point, steps = 10): void {
  pointer(root, 'pointerdown', from);
  for (let i = 1; i <= steps; i++) {
    clock.tick(FRAME_MS);
    const share = i / steps;
    pointer(root, 'pointermove', [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share]);
  }
  pointer(root, 'pointerup', to);
}

/** Lets time pass frame by frame; `clock.tick(ms)` does it in one leap. */
export function passTime(ms: number): void {
  for (let left = ms; left > 0; left -= FRAME_MS) clock.tick(Math.min(left, FRAME_MS));
}

/** Every picture is there at once, empty and 100 x 100 in size; other files are empty too. */
const emptyFiles: Downloader = {
  json: async () => ({ frames: {}, meta: { image: '', scale: '1' } }),
  bytes: async () => new Uint8Array(),
  picture: async () => new TextureSource({ width: 100, height: 100 }),
};

/** A clean start for a test: no nodes, timers, listeners or files, time 0 and known chances. */
export function resetEngine(): void {
  stage.reset();
  clock.reset();
  textures.reset(emptyFiles);
  seedChance(1);
  resetHooks();
}
