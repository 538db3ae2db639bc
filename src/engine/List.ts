import type { Container } from 'pixi.js';
import { type At, Box } from './Box';
import { doBitByBit, type Pieces } from './bitByBit';
import type { Cancel } from './Clock';
import { engineHooks, guard } from './engineHooks';
import { FingerScroll } from './FingerScroll';
import { getReady } from './firstDrawing';
import type { Blueprint } from './layout';

/** The class or layout of a cell. */
type CellSource<Cell extends Box> = (new () => Cell) | Blueprint<Cell>;
/** Written as a method, so that a handler may name the exact class of its cells. */
type Render<Item, Cell> = { render(cell: Cell, item: Item, index: number): void }['render'];
type ItemHandler<Item, Cell> = { tap(item: Item, index: number, cell: Cell): void }['tap'];

export interface ListOptions<Cell extends Box = Box> extends At {
  /** Looked up when the first cell is needed. */
  cell: () => CellSource<Cell>;
  /** Cells beside each other; in a list that goes right, above each other. */
  columns?: number;
  gapX?: number;
  gapY?: number;
  direction?: 'down' | 'right';
  /** False for a list that stands still. */
  scrolls?: boolean;
  /** Free room after the last item. */
  padEnd?: number;
  /** Rows beyond the edges that get ready: for cells so rich that they would come too late for a quick finger. */
  ahead?: number;
}

/**
 * A row or grid of equal cells, however long: only the visible ones exist, and they are filled anew for other items as
 * it scrolls. A cell is named after its item's place: item0, item1...
 */
export class List<Item = unknown, Cell extends Box = Box> extends Box {
  padEnd: number;
  readonly #options: ListOptions<Cell>;
  readonly #inside = new Box();
  readonly #finger: FingerScroll;
  readonly #shown = new Map<number, Cell>();
  readonly #free: Cell[] = [];
  readonly #scrollListeners = new Set<(position: number) => void>();
  #items: readonly Item[] = [];
  #render: Render<Item, Cell> | undefined;
  #cellWidth = 0;
  #cellHeight = 0;
  #isFilling = false;

  constructor(options: ListOptions<Cell>) {
    super({ clip: options.scrolls === false ? undefined : true, ...options });
    this.#options = options;
    this.padEnd = options.padEnd ?? 0;
    this.addChild(this.#inside);
    this.#finger = new FingerScroll(this, {
      axes: [this.#axis],
      max: () => this.maxScroll,
      moved: () => this.#move(),
    });
    this.#finger.isEnabled = options.scrolls ?? true;
  }

  override get inside(): Box {
    return this.#inside;
  }

  get items(): readonly Item[] {
    return this.#items;
  }
  /** Fills the cells anew and stays where it is, as far as there are enough items. */
  set items(items: readonly Item[]) {
    this.#items = items;
    if (items.length) this.#measureCell();
    this.setNaturalSize(...this.#contentSize());
    for (const index of [...this.#shown.keys()]) if (index >= items.length) this.#putAway(index);
    const position = Math.min(this.scroll, this.maxScroll);
    if (position !== this.scroll) this.scroll = position;
    this.refresh();
  }

  get render(): Render<Item, Cell> | undefined {
    return this.#render;
  }
  /** Fills a cell. Cells with a method `show(item, index)` need no such function. */
  set render(render: Render<Item, Cell> | undefined) {
    this.#render = render;
    this.refresh();
  }

  /** Fills the cell of one item again, or all cells. */
  refresh(index?: number): void {
    if (index === undefined) {
      for (const [shown, cell] of this.#shown) this.#fill(cell, shown);
      this.#showVisible();
    } else {
      const cell = this.#shown.get(index);
      if (cell) this.#fill(cell, index);
    }
  }

  /** How far it has been scrolled, in pixels. */
  get scroll(): number {
    return this.#finger[this.#axis].position;
  }
  set scroll(position: number) {
    this.#finger.moveTo({ [this.#axis]: position });
  }

  get maxScroll(): number {
    const [width, height] = this.#contentSize();
    return Math.max(0, (this.#isDown ? height - this.height : width - this.width) + this.padEnd);
  }

  /** Brings an item to the start of the window, at once or within `ms`. */
  scrollTo(index: number, ms = 0): void {
    this.#finger.moveTo({ [this.#axis]: Math.floor(index / this.#columns) * this.#pitch }, ms);
  }

  /** The cell of an item that can be seen now. */
  cellAt(index: number): Cell | undefined {
    const [first, end] = this.#items.length ? this.#rows() : [0, 0];
    return this.#shown.get(index) ?? (index >= first && index < end ? this.#bringOut(index) : undefined);
  }

  /** Hears taps on cells, other than those that a control in the cell takes. They sound like a button. */
  onItemTap(fn: ItemHandler<Item, Cell>): Cancel {
    return this.onTap((pointer) => {
      const at = this.#inside.toLocal(pointer.global);
      for (const [index, cell] of this.#shown) {
        const isHit =
          at.x >= cell.x && at.y >= cell.y && at.x < cell.x + this.#cellWidth && at.y < cell.y + this.#cellHeight;
        if (!isHit) continue;
        engineHooks.buttonSound(undefined);
        return fn(this.#items[index], index, cell);
      }
    });
  }

  onScroll(fn: (position: number) => void): Cancel {
    this.#scrollListeners.add(fn);
    return () => this.#scrollListeners.delete(fn);
  }

  override destroy(): void {
    if (this.destroyed) return;
    for (const cell of this.#free) cell.destroy();
    super.destroy();
  }

  protected override arrange(): void {
    this.#showVisible();
  }

  get #isDown(): boolean {
    return this.#options.direction !== 'right';
  }

  get #axis(): 'x' | 'y' {
    return this.#isDown ? 'y' : 'x';
  }

  get #columns(): number {
    return this.#options.columns ?? 1;
  }

  /** From one row of cells to the next. */
  get #pitch(): number {
    const { gapX = 0, gapY = 0 } = this.#options;
    return this.#isDown ? this.#cellHeight + gapY : this.#cellWidth + gapX;
  }

  #contentSize(): [width: number, height: number] {
    const { gapX = 0, gapY = 0 } = this.#options;
    const rows = Math.ceil(this.#items.length / this.#columns);
    const [across, down] = this.#isDown ? [this.#columns, rows] : [rows, this.#columns];
    const length = (count: number, size: number, gap: number) => Math.max(0, count * (size + gap) - gap);
    return [length(across, this.#cellWidth, gapX), length(down, this.#cellHeight, gapY)];
  }

  #measureCell(): void {
    if (this.#cellWidth && this.#cellHeight) return;
    const cell = this.#free[0] ?? this.#make();
    this.#cellWidth = cell.width * cell.scaleX;
    this.#cellHeight = cell.height * cell.scaleY;
    if (!this.#pitch) throw new Error('A cell of a list needs a width and a height.');
    if (!this.#free.length) this.#free.push(cell);
  }

  #make(): Cell {
    const source = this.#options.cell();
    return typeof source === 'function' ? new source() : source.make();
  }

  #move(): void {
    this.#inside[this.#axis] = -this.scroll;
    this.#showVisible(true);
    for (const fn of this.#scrollListeners) guard(() => fn(this.scroll));
  }

  #showVisible(isMoving = false): void {
    if (!this.#items.length) return;
    const [from, to] = this.#rows(this.#options.ahead);
    for (const index of this.#shown.keys()) if (index < from || index >= to) this.#putAway(index);
    if (isMoving) this.#closeGap();
    this.#getReady();
  }

  /** A row or two that a finger brings into sight are there at once: coming late, they would leave a hole there. */
  #closeGap(): void {
    const [first, end] = this.#rows();
    const missing = [];
    for (let index = first; index < end; index++) if (!this.#shown.has(index)) missing.push(index);
    if (missing.length <= 2 * this.#columns) for (const index of missing) this.#bringOut(index);
  }

  /** The items that can be seen, and of so many rows before and after them. */
  #rows(around = 0): [first: number, end: number] {
    const pitch = this.#pitch;
    const length = this.#isDown ? this.height : this.width;
    const first = Math.floor(this.scroll / pitch) - around;
    const end = Math.ceil((this.scroll + length) / pitch) + around;
    return [Math.max(0, first) * this.#columns, Math.min(this.#items.length, end * this.#columns)];
  }

  /** The first item without a cell: of those that can be seen, else of so many rows around them. */
  #nextMissing(around: number): number | undefined {
    for (const [first, end] of [this.#rows(), this.#rows(around)])
      for (let index = first; index < end; index++) if (!this.#shown.has(index)) return index;
    return undefined;
  }

  /** What can be seen comes first: only when all of it is there, the rows around it get ready, too. */
  #getReady(): void {
    const { ahead = 0 } = this.#options;
    const around = [0, ahead].find((rows) => this.#nextMissing(rows) !== undefined);
    if (around === undefined || this.#isFilling) return;
    this.#isFilling = true;
    doBitByBit(this.#bringOutMissing(around));
  }

  /** A cell at a time: on a weak phone a whole window of them would hold up everything else. */
  *#bringOutMissing(around: number, isLate = false): Pieces {
    // On a page that isn't open, it lets the screen itself go first.
    if (!isLate && isHidden(this)) return doBitByBit(this.#bringOutMissing(around, true));
    try {
      while (!this.destroyed) {
        const index = this.#nextMissing(around);
        if (index === undefined) break;
        const cell = this.#bringOut(index);
        cell.culled = true;
        yield;
        yield* getReady(cell);
      }
    } finally {
      this.#isFilling = false;
    }
    if (!this.destroyed) this.#getReady();
  }

  #bringOut(index: number): Cell {
    const cell = this.#free.pop() ?? this.#make();
    const { gapX = 0, gapY = 0 } = this.#options;
    const row = Math.floor(index / this.#columns);
    const [column, line] = this.#isDown ? [index % this.#columns, row] : [row, index % this.#columns];
    cell.position.set(
      column * (this.#cellWidth + gapX) + cell.pivot.x * cell.scaleX,
      line * (this.#cellHeight + gapY) + cell.pivot.y * cell.scaleY,
    );
    cell.order = index;
    cell.label = `item${index}`;
    this.#inside.addChild(cell);
    this.#inside.sortChildren();
    this.#shown.set(index, cell);
    this.#fill(cell, index);
    return cell;
  }

  #putAway(index: number): void {
    const cell = this.#shown.get(index);
    if (!cell) return;
    this.#shown.delete(index);
    cell.removeFromParent();
    this.#free.push(cell);
  }

  #fill(cell: Cell, index: number): void {
    const item = this.#items[index];
    const own = cell as Cell & { show?: (item: Item, index: number) => void };
    guard(() => (this.#render ? this.#render(cell, item, index) : own.show?.(item, index)));
  }
}

function isHidden(node: Container | null): boolean {
  return node !== null && (!node.visible || isHidden(node.parent));
}

export function list<Item = unknown, Cell extends Box = Box>(options: ListOptions<Cell>): Blueprint<List<Item, Cell>> {
  return { make: () => new List<Item, Cell>(options) };
}
