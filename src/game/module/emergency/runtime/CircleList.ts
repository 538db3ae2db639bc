import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import type { Cancel, Scroller } from '#engine';
import { CircleCell, CircleCellType, type CircleRow } from './CircleCell';

const MAX_CELL_SIZE = 10;
/** So far beyond the visible part a cell must be before it is used for another entry. */
const DISTANCE_OFFSETY = 100;
/** Height of the bar above the list, which goes down with a notch. */
const BAR_HEIGHT = 116;

/**
 * Hundreds of posts in ten cells, which always show entries that follow one another. How high a post is, is only known
 * once it is drawn.
 */
export class CircleList {
  private rows: readonly CircleRow[] = [];
  /** From top to bottom. */
  private cells: CircleCell[] = [];
  /** Entry of the topmost cell. */
  private topIndex = 0;
  private lastY = 0;
  private readonly stopListening: Cancel;

  constructor(private readonly panel: Scroller) {
    this.stopListening = panel.onScroll(() => this.recycle());
  }

  fill(rows: readonly CircleRow[]): void {
    this.rows = rows;
    this.topIndex = 0;
    for (const cell of this.cells) cell.destroy();
    this.cells = rows.slice(0, MAX_CELL_SIZE).map((_, index) => {
      const cell = new CircleCell();
      this.show(cell, index);
      return cell;
    });
    this.panel.inside.addChild(...this.cells);
    this.stack(0, this.top);
    this.panel.scrollY = 0;
  }

  get firstPost(): CircleCell | undefined {
    return this.cells.find((cell) => cell.postId !== undefined);
  }

  /** Draws a post again, if it is in sight; what stands below moves. */
  redraw(postId: number): void {
    const place = this.cells.findIndex((cell) => cell.postId === postId);
    const cell = this.cells[place];
    if (!cell) return;
    cell.initUI();
    this.stack(place, cell.y);
  }

  redrawAll(): void {
    for (const { postId } of this.cells) if (postId !== undefined) this.redraw(postId);
  }

  stop(): void {
    this.stopListening();
  }

  private get top(): number {
    return BAR_HEIGHT + ScreenAdapter.ins.uiOffsetY;
  }

  private show(cell: CircleCell, index: number): void {
    const row = this.rows[index]!;
    const hasPosts = this.rows.some(({ type }) => type === CircleCellType.Base);
    cell.init(row, row.type === CircleCellType.Empty && !hasPosts);
  }

  private stack(from: number, top: number): void {
    let y = top;
    for (const cell of this.cells.slice(from)) {
      cell.y = y;
      y += cell.height;
    }
  }

  /** A cell that is out of sight on the side that the reader leaves goes to the other one. */
  private recycle(): void {
    const { scrollY } = this.panel;
    const isGoingDown = scrollY > this.lastY;
    this.lastY = scrollY;
    while (isGoingDown ? this.goDown() : this.goUp());
  }

  /** The topmost cell shows what comes next below. */
  private goDown(): boolean {
    const [first] = this.cells;
    const last = this.cells.at(-1);
    const next = this.topIndex + this.cells.length;
    if (!first || !last || next >= this.rows.length) return false;
    if (first.y + first.height + DISTANCE_OFFSETY >= this.panel.scrollY) return false;
    this.cells = [...this.cells.slice(1), first];
    this.show(first, next);
    first.y = last.y + last.height;
    this.topIndex++;
    return true;
  }

  /** The lowest cell shows what stands above. */
  private goUp(): boolean {
    const [first] = this.cells;
    const last = this.cells.at(-1);
    if (!first || !last || this.topIndex === 0) return false;
    if (last.y - DISTANCE_OFFSETY < this.panel.scrollY + this.panel.height) return false;
    this.cells = [last, ...this.cells.slice(0, -1)];
    this.topIndex--;
    this.show(last, this.topIndex);
    last.y = first.y - last.height;
    // Above, posts may have grown since they were last in sight.
    const lost = this.top - last.y;
    if (this.topIndex === 0 && lost !== 0) {
      this.stack(0, this.top);
      this.panel.scrollY += lost;
    }
    return true;
  }
}
