import { baseOf } from '#engine';
import { LifeRowUI } from '#ui/skin/life/LifeRowUI';
import { type LifeRow, LifeRowType } from '../lifeRows';

/** How far he has come on the road: to this row, and where he stands himself. */
export interface Progress {
  row: LifeRow;
  isWalked: boolean;
  isHere: boolean;
}

/** A row of the road is one of three things. */
export class LifeRowCell extends baseOf(() => LifeRowUI) {
  show({ row, isWalked, isHere }: Progress): void {
    const { itemStage, itemReward, itemUpgrade } = this;
    itemReward.visible = row.type === LifeRowType.TASK;
    itemUpgrade.visible = row.type === LifeRowType.UPGRADE;
    itemStage.visible = !itemReward.visible && !itemUpgrade.visible;
    if (row.type === LifeRowType.TASK) itemReward.init(row.data, isWalked, isHere);
    else if (row.type === LifeRowType.UPGRADE) itemUpgrade.init(row.stage_id, isWalked);
    else itemStage.init(row, isWalked);
  }
}
