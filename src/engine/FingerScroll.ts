import type { Box, Pointer } from './Box';
import { type Cancel, clock } from './Clock';
import { ease } from './ease';

/** A finger that moves less than this taps. */
const TAP_RADIUS = 20;
/** Beyond its edge the content follows the finger by this share, and at most so far. */
const ELASTIC_SHARE = 0.4;
const ELASTIC_DISTANCE = 200;
const RETURN_MS = 200;
/** The speed at the end of a drag is that of its last moments. */
const SPEED_WINDOW_MS = 100;
/** A fling loses two thirds of its speed in this time. */
const FLING_MS = 325;
const SLOWEST_FLING = 0.03;

export type Axis = 'x' | 'y';

/** Position on one axis, from 0 to `max`. */
class ScrollAxis {
  position = 0;
  max = 0;
  speed = 0;
  #start = 0;
  #samples: { time: number; finger: number }[] = [];

  grab(finger: number, time: number): void {
    this.speed = 0;
    this.#start = this.position + finger;
    this.#samples = [{ time, finger }];
  }

  follow(finger: number, time: number): void {
    this.#samples.push({ time, finger });
    while (time - this.#samples[0].time > SPEED_WINDOW_MS) this.#samples.shift();
    const wanted = this.#start - finger;
    const edge = this.edgeOf(wanted);
    const beyond = (wanted - edge) * ELASTIC_SHARE;
    this.position = edge + Math.max(-ELASTIC_DISTANCE, Math.min(ELASTIC_DISTANCE, beyond));
  }

  letGo(time: number): void {
    const first = this.#samples.find((sample) => time - sample.time <= SPEED_WINDOW_MS);
    const last = this.#samples[this.#samples.length - 1];
    this.speed = first && last.time > first.time ? (first.finger - last.finger) / (last.time - first.time) : 0;
  }

  /** Goes on by itself; false when it has come to rest. */
  fling(ms: number): boolean {
    if (Math.abs(this.speed) < SLOWEST_FLING || this.position !== this.edgeOf(this.position)) return false;
    this.position += this.speed * ms;
    this.speed *= Math.exp(-ms / FLING_MS);
    return true;
  }

  edgeOf(position: number): number {
    return Math.max(0, Math.min(this.max, position));
  }
}

export interface Scrollable {
  readonly axes: readonly Axis[];
  /** How far the content can go on an axis. */
  max(axis: Axis): number;
  /** Puts the content where the positions say. */
  moved(): void;
}

/**
 * Moves the content of a window with the finger: drag, fling and elastic edges. Once a drag has begun, neither the
 * window nor anything in it takes the finger for a tap.
 */
export class FingerScroll {
  readonly x = new ScrollAxis();
  readonly y = new ScrollAxis();
  isEnabled = true;
  /** True from the first movement of a drag until the next finger. */
  #hasDragged = false;
  readonly #window: Box;
  readonly #content: Scrollable;
  #grabbedAt: { x: number; y: number } | undefined;
  #isDragging = false;
  #stopFling: Cancel | undefined;

  constructor(window: Box, content: Scrollable) {
    this.#window = window;
    this.#content = content;
    window.onPress((pointer) => this.#grab(pointer));
    window.onDrag(
      (pointer) => this.#drag(pointer),
      (pointer) => this.#release(pointer),
    );
    // Before anybody else who listens for taps on the window itself.
    window.on('pointertap', (pointer) => {
      if (this.#hasDragged) pointer.stopImmediatePropagation();
    });
  }

  /** Goes to a position at once or within `ms`. */
  moveTo(goal: { x?: number; y?: number }, ms = 0): void {
    this.stop();
    this.#measure();
    for (const axis of this.#content.axes) {
      const position = goal[axis];
      if (position === undefined) continue;
      const to = this[axis].edgeOf(position);
      if (ms) clock.tween(this[axis], { position: to }, this.#tweenOptions(ms));
      else this[axis].position = to;
    }
    if (!ms) this.#content.moved();
  }

  /** Ends every movement where it is. */
  stop(): void {
    this.#stopFling?.();
    this.#stopFling = undefined;
    for (const axis of this.#content.axes) {
      this[axis].speed = 0;
      clock.cancel(this[axis]);
    }
  }

  /** A list may grow while it is being moved. */
  #measure(): void {
    for (const axis of this.#content.axes) this[axis].max = Math.max(0, this.#content.max(axis));
  }

  #grab(pointer: Pointer): void {
    this.#hasDragged = this.#isDragging;
    if (!this.isEnabled) return;
    this.stop();
    this.#measure();
    const at = this.#window.toLocal(pointer.global);
    this.#grabbedAt = { x: at.x, y: at.y };
    // The other thumb takes over where the first one has brought the content.
    if (this.#isDragging) for (const axis of this.#content.axes) this[axis].grab(at[axis], timeOf(pointer));
  }

  #drag(pointer: Pointer): void {
    if (!this.#grabbedAt) return;
    const at = this.#window.toLocal(pointer.global);
    const time = timeOf(pointer);
    if (!this.#isDragging) {
      const way = { x: Math.abs(at.x - this.#grabbedAt.x), y: Math.abs(at.y - this.#grabbedAt.y) };
      if (Math.max(way.x, way.y) < TAP_RADIUS) return;
      // A finger that moves across leaves this window alone: it may scroll another one around or inside it.
      if (!this.#content.axes.includes(way.x > way.y ? 'x' : 'y')) {
        this.#grabbedAt = undefined;
        return;
      }
      this.#isDragging = true;
      this.#hasDragged = true;
      this.#window.interactiveChildren = false;
      for (const axis of this.#content.axes) this[axis].grab(at[axis], time);
    }
    this.#measure();
    for (const axis of this.#content.axes) this[axis].follow(at[axis], time);
    this.#content.moved();
  }

  #release(pointer: Pointer): void {
    this.#grabbedAt = undefined;
    if (this.#isDragging) {
      this.#isDragging = false;
      this.#window.interactiveChildren = true;
      for (const axis of this.#content.axes) this[axis].letGo(timeOf(pointer));
    }
    this.#startFling();
  }

  #startFling(): void {
    this.#stopFling?.();
    let last = clock.now;
    this.#stopFling = clock.everyFrame(() => {
      const ms = clock.now - last;
      last = clock.now;
      this.#measure();
      const isMoving = this.#content.axes.filter((axis) => this[axis].fling(ms)).length > 0;
      if (!isMoving) this.#settle();
      this.#content.moved();
    }, this.#window);
  }

  /** What stands beyond an edge returns to it. */
  #settle(): void {
    this.stop();
    for (const name of this.#content.axes) {
      const axis = this[name];
      const edge = axis.edgeOf(axis.position);
      if (edge !== axis.position) clock.tween(axis, { position: edge }, this.#tweenOptions(RETURN_MS));
    }
  }

  #tweenOptions(ms: number) {
    const onUpdate = () => {
      if (!this.#window.destroyed) this.#content.moved();
    };
    return { ms, ease: ease.quadOut, onUpdate };
  }
}

/** The browser's own time of the event: several can come in one frame. */
const timeOf = (pointer: Pointer) => (pointer.nativeEvent as Event).timeStamp;
