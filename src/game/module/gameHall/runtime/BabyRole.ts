/*
 * Moves a figure along numbered cells, one cell after another. take draws him from the pool, init
 * puts him on a cell, and update hops the given number of cells by calling itself again at the end
 * of each hop. All of them share curStep, which picks both the place and the side shown. clear
 * stops the movement and gives him back, so init has to run again after the next take.
 */
import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import type { Tables } from '#content/table';
import { clock, ease } from '#engine';
import { BabyRoleUI } from '#ui/skin/hall/BabyRoleUI';
import { cellAfter } from '../babyRunRules';
import { middleOf } from './BabyGrid';

const STEP_MS = 600;
const HOP = 46;
const CELLS_A_SIDE = 5;

/** Hops round the island, cell by cell. */
export class BabyRole extends BabyRoleUI.Base {
  private readonly figures = [this.dir1, this.dir2, this.dir3, this.dir4];
  /** Where his feet are between two hops. */
  private readonly ground = this.dir1.y;
  private curStep = 1;
  /** Told the number of each cell on which he lands. */
  onLanded: (cell: number) => void = () => {};
  private gridCfg: readonly Tables['climb_map'][] = [];

  static take(): BabyRole {
    return ObjectPool.take(PoolSign.BabyRole, () => new BabyRole());
  }

  init(step: number, cells: readonly Tables['climb_map'][]): void {
    this.gridCfg = cells;
    // Somebody whose place is unknown begins at the start.
    this.curStep = cells.some(({ cell }) => cell === step) ? step : 1;
    // Cell numbers begin at 1 and the rows at 0, so the rows must lie in the order of their cells:
    // cell 7 is read from index 6.
    const { x, y } = middleOf(cells[this.curStep - 1]);
    this.position.set(x, y);
    this.look();
  }

  /** Shows the side on which he hops here. */
  private look(): void {
    // Cells 1 to 5 give side 1, cell 6 gives side 2 and cell 20 gives side 4. Beyond 20 none of
    // the four figures would match.
    const side = Math.ceil(this.curStep / CELLS_A_SIDE);
    this.figures.forEach((direction, i) => {
      direction.visible = i + 1 === side;
      if (direction.visible) direction.play();
      else direction.stop();
    });
  }

  update(steps: number, onArrival: () => void): void {
    if (steps <= 0) {
      onArrival();
      return;
    }
    // Moved on before the tween starts, so during a hop curStep already names the cell ahead.
    this.curStep = cellAfter(this.curStep, 1, this.gridCfg.length);
    const onEnd = () => {
      this.look();
      this.onLanded(this.curStep);
      this.update(steps - 1, onArrival);
    };
    void clock.tween<BabyRole>(this, middleOf(this.gridCfg[this.curStep - 1]), { ms: STEP_MS, onEnd });
    for (const figure of this.figures) {
      figure.y = this.ground;
      // Up in 300 ms and down in 300 ms, which together fill the 600 ms of the step.
      void clock.tween(figure, { y: this.ground - HOP }, { ms: STEP_MS / 2, ease: ease.quadOut, times: 2, yoyo: true });
    }
  }

  clear(): void {
    clock.cancel(this);
    // The hops are tweens of the figures, not of the role, and need a cancel of their own.
    for (const figure of this.figures) clock.cancel(figure);
    this.removeFromParent();
    ObjectPool.give(PoolSign.BabyRole, this);
  }
}
