import 'pixi.js/events';
import { Container, type FederatedPointerEvent, Graphics, type PointData } from 'pixi.js';
import { type Cancel, clock } from './Clock';
import { guard } from './engineHooks';

/** Where and how a control stands in its parent. Sizes and places are design pixels. */
export interface At {
  x?: number;
  y?: number;
  w?: number;
  h?: number;
  /** The point of the control that stands at x, y, in shares of its size: [0.5, 0.5] is its middle. */
  anchor?: readonly [number, number];
  scale?: number | readonly [number, number];
  /** In degrees. */
  rotation?: number;
  alpha?: number;
  visible?: boolean;
  /** Draw order among its siblings; equal ones keep the order of the layout. */
  order?: number;
  /** Takes taps within its size. What lies below it gets none then. */
  tap?: boolean;
  /** Widens the area that takes taps by so many pixels on each side. */
  touch?: number;
  /** Cuts the content off at the control's size: straight, with round corners of a radius, or to a circle. */
  clip?: true | number | 'circle';
  /** What is clipped straight may stand out so far: room for the shadows of a list's cells. */
  clipRoom?: number;
  /** Without colours, with all that is in it. */
  gray?: boolean;
  /** Node name, where the layout doesn't give one. */
  name?: string;
}

/** For PixiJS: shown, wanted and not outside of the picture. */
const DRAWN = 0b111;

/** A press, move or release. `global` is the place on the stage. */
export type Pointer = FederatedPointerEvent;
export type PointerHandler = (pointer: Pointer) => void;

/**
 * The node that everything is made of. Its width and height are its own and never scale what is in it.
 * `label` is the node's name.
 */
export class Box extends Container {
  /** Widens the area that takes taps. */
  touch = 0;
  /** Narrows the area that takes taps further: gets a point in the box's own coordinates. */
  takesTapAt: ((x: number, y: number) => boolean) | undefined;
  #width: number | undefined;
  #height: number | undefined;
  #naturalWidth = 0;
  #naturalHeight = 0;
  #anchorX = 0;
  #anchorY = 0;
  /** A box without an anchor leaves its pivot to whoever sets it. */
  #isAnchored = false;
  #gray = false;
  #clip: Graphics | undefined;
  #clipShape: At['clip'];
  #clipRoom = 0;
  #clipSize = '';

  constructor(at: At = {}) {
    super();
    this.#width = at.w;
    this.#height = at.h;
    this.#gray = at.gray ?? false;
    this.place(at, false);
  }

  /** Applies what `at` names and leaves the rest. */
  place(at: At, arrange = true): void {
    if (at.name !== undefined) this.label = at.name;
    if (at.x !== undefined) this.x = at.x;
    if (at.y !== undefined) this.y = at.y;
    if (at.w !== undefined) this.#width = at.w;
    if (at.h !== undefined) this.#height = at.h;
    if (at.anchor) {
      [this.#anchorX, this.#anchorY] = at.anchor;
      this.#isAnchored = true;
    }
    if (typeof at.scale === 'number') this.scale.set(at.scale);
    else if (at.scale) this.scale.set(at.scale[0], at.scale[1]);
    if (at.rotation !== undefined) this.angle = at.rotation;
    if (at.alpha !== undefined) this.alpha = at.alpha;
    if (at.visible !== undefined) this.visible = at.visible;
    if (at.order !== undefined) this.order = at.order;
    if (at.tap !== undefined) this.tappable = at.tap;
    if (at.touch !== undefined) this.touch = at.touch;
    if (at.clip !== undefined) this.#clipShape = at.clip;
    if (at.clipRoom !== undefined) this.#clipRoom = at.clipRoom;
    this.#fit();
    if (!arrange) return;
    this.arrange();
    if (at.gray !== undefined) this.gray = at.gray;
  }

  override get width(): number {
    return this.#width ?? this.#naturalWidth;
  }
  override set width(width: number) {
    this.resize(width, this.#height);
  }

  override get height(): number {
    return this.#height ?? this.#naturalHeight;
  }
  override set height(height: number) {
    this.resize(this.#width, height);
  }

  /** Sets both sizes at once; undefined gives one back to the content. */
  resize(width: number | undefined, height: number | undefined): void {
    if (width === this.#width && height === this.#height) return;
    this.#width = width;
    this.#height = height;
    this.#fit();
    this.arrange();
  }

  override getSize(out = { width: 0, height: 0 }): { width: number; height: number } {
    out.width = this.width;
    out.height = this.height;
    return out;
  }

  override setSize(size: number | { width: number; height?: number }, height?: number): void {
    if (typeof size === 'number') this.resize(size, height ?? size);
    else this.resize(size.width, size.height ?? size.width);
  }

  get anchorX(): number {
    return this.#anchorX;
  }
  set anchorX(share: number) {
    this.#anchorX = share;
    this.#isAnchored = true;
    this.#fit();
  }

  get anchorY(): number {
    return this.#anchorY;
  }
  set anchorY(share: number) {
    this.#anchorY = share;
    this.#isAnchored = true;
    this.#fit();
  }

  /** Scale as plain numbers, for tweens and timelines. */
  get scaleX(): number {
    return this.scale.x;
  }
  set scaleX(scale: number) {
    this.scale.x = scale;
  }

  get scaleY(): number {
    return this.scale.y;
  }
  set scaleY(scale: number) {
    this.scale.y = scale;
  }

  /** Was it drawn in the last frame, or is it or something above it hidden? */
  get isDrawn(): boolean {
    return this.visible && this.globalDisplayStatus === DRAWN;
  }

  /** Draw order among the siblings. */
  get order(): number {
    return this.zIndex;
  }
  set order(order: number) {
    this.zIndex = order;
  }

  /** Without colours, with all that is in it now. It takes taps as before. */
  get gray(): boolean {
    return this.#gray;
  }
  set gray(gray: boolean) {
    for (const child of this.children) if (child instanceof Box) child.gray = gray;
    if (gray === this.#gray) return;
    this.#gray = gray;
    this.recolor();
  }

  get tappable(): boolean {
    return this.isInteractive();
  }
  set tappable(tappable: boolean) {
    this.eventMode = tappable ? 'static' : 'passive';
  }

  /** Hears taps on this box, not those that a control inside it takes. Makes it tappable. */
  onTap(fn: PointerHandler): Cancel {
    let isPressed = false;
    const undoPress = this.#listen('pointerdown', (pointer) => {
      isPressed = pointer.target === this;
    });
    const undoTap = this.#listen('pointertap', (pointer) => {
      // A finger that went down on another control and came up here has tapped neither.
      if (pointer.target === this && isPressed && pointer.button <= 0) fn(pointer);
      isPressed = false;
    });
    return () => {
      undoPress();
      undoTap();
    };
  }

  /** Hears a finger go down on this box or on anything in it. */
  onPress(fn: PointerHandler): Cancel {
    return this.#listen('pointerdown', fn);
  }

  /** Hears the finger that went down here last move, wherever it goes, and come up again. */
  onDrag(fn: PointerHandler, onEnd?: PointerHandler): Cancel {
    let finger: number | undefined;
    const undo = [
      this.#listen('pointerdown', (pointer) => {
        finger = pointer.pointerId;
      }),
      this.#listen('globalpointermove', (pointer) => {
        if (pointer.pointerId === finger) fn(pointer);
      }),
      this.onRelease((pointer) => {
        if (pointer.pointerId !== finger) return;
        finger = undefined;
        onEnd?.(pointer);
      }),
    ];
    return () => {
      for (const cancel of undo) cancel();
    };
  }

  /** Hears each finger that went down here come up again, here or elsewhere. */
  onRelease(fn: PointerHandler): Cancel {
    const undoUp = this.#listen('pointerup', fn);
    const undoOutside = this.#listen('pointerupoutside', fn);
    return () => {
      undoUp();
      undoOutside();
    };
  }

  /** Where children belong: in a control that scrolls, the part that moves. */
  get inside(): Box {
    return this;
  }

  /** The first node of that name below this one, depth first. */
  findByName(name: string): Box | undefined {
    return findByName(this, name);
  }

  /** A point of this box in the coordinates of the stage. */
  localToStage(x: number, y: number): PointData {
    return this.toGlobal({ x, y });
  }

  /** PixiJS asks this to find out who gets a tap. */
  containsPoint(point: PointData): boolean {
    const { touch } = this;
    return (
      this.tappable &&
      point.x >= -touch &&
      point.y >= -touch &&
      point.x <= this.width + touch &&
      point.y <= this.height + touch &&
      (this.takesTapAt?.(point.x, point.y) ?? true)
    );
  }

  /** Frees the box with all that is in it, its timers and its tweens. */
  override destroy(): void {
    if (this.destroyed) return;
    clock.cancel(this);
    super.destroy({ children: true, context: true });
  }

  /** Puts the content into place; called after every change of size. */
  protected arrange(): void {}

  /** Draws the content anew after a change of `gray`. */
  protected recolor(): void {
    this.arrange();
  }

  /** The size where none is given: that of the content. */
  protected setNaturalSize(width: number, height: number): void {
    this.#naturalWidth = width;
    this.#naturalHeight = height;
    this.#fit();
  }

  protected get givenWidth(): number | undefined {
    return this.#width;
  }

  protected get givenHeight(): number | undefined {
    return this.#height;
  }

  #listen(
    type: 'pointerdown' | 'pointerup' | 'pointerupoutside' | 'pointertap' | 'globalpointermove',
    fn: PointerHandler,
  ) {
    const listener = (pointer: Pointer) => guard(() => fn(pointer));
    this.tappable = true;
    this.on(type, listener);
    return () => {
      if (!this.destroyed) this.off(type, listener);
    };
  }

  #fit(): void {
    if (this.#isAnchored) this.pivot.set(this.width * this.#anchorX, this.height * this.#anchorY);
    if (this.#clipShape !== undefined) this.#drawClip(this.#clipShape);
  }

  #drawClip(shape: true | number | 'circle'): void {
    const { width, height } = this;
    const room = this.#clipRoom;
    const size = `${width} ${height} ${shape} ${room}`;
    if (size === this.#clipSize) return;
    this.#clipSize = size;
    if (!this.#clip) {
      this.#clip = new Graphics({ eventMode: 'none' });
      this.addChild(this.#clip);
      this.mask = this.#clip;
    }
    this.#clip.clear();
    if (shape === 'circle') this.#clip.ellipse(width / 2, height / 2, width / 2, height / 2);
    else if (shape === true) this.#clip.rect(-room, -room, width + room * 2, height + room * 2);
    else this.#clip.roundRect(0, 0, width, height, shape);
    this.#clip.fill(0xffffff);
  }
}

export function findByName(node: Container, name: string): Box | undefined {
  for (const child of node.children) {
    if (child.label === name && child instanceof Box) return child;
    const found = findByName(child, name);
    if (found) return found;
  }
  return undefined;
}
