import { clock } from '#engine';
import { HpBarSide } from '#protocol/enums/HpBarSide';
import { BattleHpBarUI } from '#ui/skin/battle/BattleHpBarUI';

const MAX_WIDTH = 367;
const MOVE_MS = 300;

/** The hit points of one side. */
export class BattleHpBar extends BattleHpBarUI.Base {
  private maxNum = 0;
  /** May be below 0, which is shown as 0: a blow counts in full, however little was left. */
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
    this.fontHurt.value = hp - this.curNum;
    this.aniHurt.play();
    this.curNum = hp;
    this.showValue();
    void clock.tween(this.imgValue, { width: (MAX_WIDTH * this.left) / this.maxNum }, { ms: MOVE_MS });
  }

  private get left(): number {
    return Math.max(0, this.curNum);
  }

  private showValue(): void {
    this.labValue.value = `${this.left}/${this.maxNum}`;
  }
}
