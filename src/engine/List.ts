import { type At, Box } from './Box';
import type { Cancel } from './Clock';
import type { Blueprint } from './layout';

export interface ListOptions<Cell extends Box = Box> extends At {
  /** The class or layout of a cell, looked up when the list is built. */
  cell: () => (new () => Cell) | Blueprint<Cell>;
  /** Cells beside each other, or above each other in a list that goes right. */
  columns?: number;
  gapX?: number;
  gapY?: number;
  direction?: 'down' | 'right';
  /** False for a list that stands still. */
  scrolls?: boolean;
}

/** A long row or grid of cells, of which only the visible ones exist. Cells are named item0, item1... by place. */
export class List<Item = unknown, Cell extends Box = Box> extends Box {
  #items: readonly Item[] = [];

  constructor(readonly options: ListOptions<Cell>) {
    super(options);
  }

  get items(): readonly Item[] {
    return this.#items;
  }
  set items(items: readonly Item[]) {
    this.#items = items;
  }

  /** Fills a cell with an item. A cell with a method `show(item, index)` needs none. */
  render?(cell: Cell, item: Item, index: number): void;

  /** Fills the cell of one item again, or all cells. */
  refresh(_index?: number): void {}

  get scroll(): number {
    return 0;
  }
  set scroll(_position: number) {}

  get maxScroll(): number {
    return 0;
  }

  /** Moves an item to the top, within `ms` where given. */
  scrollTo(_index: number, _ms?: number): void {}

  /** The cell that shows an item now. */
  cellAt(_index: number): Cell | undefined {
    return undefined;
  }

  /** Hears taps on cells that no control in the cell takes. */
  onItemTap(_fn: (item: Item, index: number, cell: Cell) => void): Cancel {
    return () => {};
  }

  onScroll(_fn: (position: number) => void): Cancel {
    return () => {};
  }
}

export function list<Item = unknown, Cell extends Box = Box>(options: ListOptions<Cell>): Blueprint<List<Item, Cell>> {
  return { make: () => new List<Item, Cell>(options) };
}
