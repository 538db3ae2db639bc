import { clock } from '#engine';
import { HpBarSide } from '#protocol/enums/HpBarSide';
import { BattleHpBarUI } from '#ui/skin/battle/BattleHpBarUI';

const MAX_WIDTH = 367;
const MOVE_MS = 300;

/** The hit points of one side. */
export class BattleHpBar extends BattleHpBarUI.Base {
  private maxNum = 0;
  private curNum = 0;

  init(max: number, cur: number, side: HpBarSide): void {
    this.maxNum = max;
    this.curNum = cur;
    this.imgValue.width = MAX_WIDTH;
    this.setType(side);
    this.showValue();
  }

  setType(side: HpBarSide): void {
    const { imgValue } = this;
    const left = imgValue.x - imgValue.anchorX * MAX_WIDTH;
    imgValue.anchorX = side === HpBarSide.Left ? 0 : 1;
    imgValue.x = left + imgValue.anchorX * MAX_WIDTH;
  }

  /** Shows what is left, and what the blow has cost. */
  setValue(hp: number): void {
    const left = Math.max(0, hp);
    this.fontHurt.value = left - this.curNum;
    this.aniHurt.play();
    this.curNum = left;
    this.showValue();
    void clock.tween(this.imgValue, { width: (MAX_WIDTH * left) / this.maxNum }, { ms: MOVE_MS });
  }

  private showValue(): void {
    this.labValue.value = `${this.curNum}/${this.maxNum}`;
  }
}
