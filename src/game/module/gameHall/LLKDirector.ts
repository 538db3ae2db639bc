import { ConfigManager } from '#app/config/ConfigManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { chance } from '#engine';

/** Cells in a row. The outermost ones stay empty, so that a line can go around the cards. */
export const MAX_LINE = 10;
const LAST = MAX_LINE - 1;
const KINDS = 8;
export const CARDS = (MAX_LINE - 2) ** 2;
const NONE = -1;

/** `x` is the row, `y` the column. */
export interface Point {
  readonly x: number;
  readonly y: number;
}

const DIRECTIONS = [
  { x: 0, y: -1 },
  { x: 0, y: 1 },
  { x: -1, y: 0 },
  { x: 1, y: 0 },
] as const;

/**
 * The rules of the link match. Two equal cards go when a line with at most two corners joins them through empty cells.
 * The screen draws what this board tells by events.
 */
export class LLKDirector {
  /** The kind of card in each cell, 0 where there is none. */
  private cells: number[] = [];
  private selectedItem1 = NONE;
  private selectedItem2 = NONE;
  private arrPath: Point[] = [];

  constructor(private readonly random: () => number = chance) {}

  start(): void {
    const cards = Array.from({ length: CARDS }, (_, i) => (Math.floor(i / 2) % KINDS) + 1);
    this.cells = Array.from({ length: MAX_LINE ** 2 }, () => 0);
    this.deal(innerCells, cards);
    this.forgetSelection();
    EventCenter.event(EventName.LLK_MAP_COMPLETE);
  }

  getMaps(): readonly number[] {
    return this.cells;
  }

  getNpcIconByType(type: number): string {
    const row = ConfigManager.getInstance().getDataByNameFromArray('lianliankan')?.[type - 1];
    return row ? `npc/${row.pic}` : '';
  }

  getPoint(index: number): Point {
    return { x: Math.floor(index / MAX_LINE), y: index % MAX_LINE };
  }

  /** From the first card to the second, with the corners between them. */
  getArrPath(): readonly Point[] {
    return this.arrPath;
  }

  /** A card was chosen, or let go again. */
  logSelectedPos(index: number, isSelected: boolean): void {
    if (isSelected) {
      if (this.selectedItem1 === NONE) this.selectedItem1 = index;
      else this.selectedItem2 = index;
    } else if (index === this.selectedItem1) {
      this.selectedItem1 = NONE;
    } else {
      this.selectedItem2 = NONE;
    }
    if (this.selectedItem1 !== NONE && this.selectedItem2 !== NONE) this.checkPair();
  }

  private checkPair(): void {
    const [first, second] = [this.selectedItem1, this.selectedItem2];
    this.forgetSelection();
    const isMatch = this.canLink(first, second);
    if (isMatch) this.arrPath = [this.getPoint(first), ...this.arrPath, this.getPoint(second)];
    // Whoever hears it still finds both cards on the board.
    EventCenter.event(EventName.LLK_CHECK_SUCCESS, [isMatch, first, second]);
    if (isMatch) this.cells[first] = this.cells[second] = 0;
  }

  private canLink(first: number, second: number): boolean {
    return this.cells[first] === this.cells[second] && this.checkIsLine(this.getPoint(first), this.getPoint(second));
  }

  /** Is the board empty? One on which nothing can be linked any more is dealt anew. */
  checkEndGame(): boolean {
    const taken = this.takenCells();
    if (taken.length > 0 && !this.findPair()) {
      this.deal(
        innerCells,
        taken.map((index) => this.cells[index]),
      );
      this.forgetSelection();
      EventCenter.event(EventName.LLK_GAME_REFRESH);
    }
    return taken.length === 0;
  }

  /** Two cards that can be linked. */
  findPair(): readonly [number, number] | undefined {
    const taken = this.takenCells();
    const path = this.arrPath;
    try {
      for (const [i, first] of taken.entries())
        for (const second of taken.slice(i + 1)) if (this.canLink(first, second)) return [first, second];
      return undefined;
    } finally {
      this.arrPath = path;
    }
  }

  /** Is there a way from one cell to the other? Its corners are kept. */
  checkIsLine(a: Point, b: Point): boolean {
    const corners = this.isStraight(a, b) ? [] : (this.oneCorner(a, b) ?? this.twoCorners(a, b));
    if (corners) this.arrPath = corners;
    return corners !== undefined;
  }

  private isStraight(a: Point, b: Point): boolean {
    if (a.x !== b.x && a.y !== b.y) return false;
    const step = { x: Math.sign(b.x - a.x), y: Math.sign(b.y - a.y) };
    for (let at = ahead(a, step); at.x !== b.x || at.y !== b.y; at = ahead(at, step)) {
      if (!this.isFree(at)) return false;
    }
    return true;
  }

  private oneCorner(a: Point, b: Point): Point[] | undefined {
    if (a.x === b.x || a.y === b.y) return undefined;
    const corners = [
      { x: a.x, y: b.y },
      { x: b.x, y: a.y },
    ];
    const corner = corners.find((at) => this.isFree(at) && this.isStraight(a, at) && this.isStraight(at, b));
    return corner && [corner];
  }

  private twoCorners(a: Point, b: Point): Point[] | undefined {
    for (const step of DIRECTIONS) {
      for (let at = ahead(a, step); this.isFree(at); at = ahead(at, step)) {
        const rest = this.oneCorner(at, b);
        if (rest) return [at, ...rest];
      }
    }
    return undefined;
  }

  private isFree({ x, y }: Point): boolean {
    return this.cells[x * MAX_LINE + y] === 0 && x >= 0 && y >= 0 && x <= LAST && y <= LAST;
  }

  private takenCells(): number[] {
    return innerCells.filter((index) => this.cells[index] !== 0);
  }

  private forgetSelection(): void {
    this.selectedItem1 = NONE;
    this.selectedItem2 = NONE;
  }

  /** Lays the cards on any of the cells, again and again until two of them can be linked. */
  private deal(places: readonly number[], cards: readonly number[]): void {
    do {
      const free = [...places];
      for (const place of places) this.cells[place] = 0;
      for (const card of cards) {
        const [place] = free.splice(Math.floor(this.random() * free.length), 1);
        this.cells[place] = card;
      }
    } while (!this.findPair());
  }
}

const innerCells: readonly number[] = Array.from({ length: MAX_LINE ** 2 }, (_, index) => index).filter((index) => {
  const [row, column] = [Math.floor(index / MAX_LINE), index % MAX_LINE];
  return row > 0 && row < LAST && column > 0 && column < LAST;
});

const ahead = ({ x, y }: Point, step: Point): Point => ({ x: x + step.x, y: y + step.y });
