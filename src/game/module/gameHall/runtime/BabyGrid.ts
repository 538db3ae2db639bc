import { GameUtil } from '#app/common/GameUtil';
import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { Tables } from '#content/table';
import { itemPicture } from '#game/module/out/runtime/itemPicture';
import { WorkingController } from '#game/module/working/WorkingController';
import { ItemType } from '#protocol/enums/ItemType';
import { BabyRunGridUI } from '#ui/skin/hall/BabyRunGridUI';
import { BabyCellType } from '../babyRunRules';

type Row = Tables['climb_map'];

/** Picture, size and middle of what lies on a cell. */
type Look = readonly [skin: string, w: number, h: number, x: number, y: number];

const START: Look = ['babyRun/pxr_img_07.png', 134, 76, 134, 68];
const SIGNS: Partial<Record<number, Look>> = {
  [BabyCellType.GoForward]: ['babyRun/pxr_img_04.png', 126, 63, 134, 68],
  [BabyCellType.FreeMoves]: ['babyRun/pxr_img_05.png', 129, 66, 134, 68],
};

/** The middle of a cell on the island. */
export function middleOf({ site_cell }: Row): { x: number; y: number } {
  const [x, y] = site_cell.split(',').map(Number);
  return { x: x + 132.5, y: y + 68 };
}

/** A cushion of the round. */
export class BabyGrid extends BabyRunGridUI.Base {
  static take(): BabyGrid {
    return ObjectPool.take(PoolSign.BabyGrid, () => new BabyGrid());
  }

  init(row: Row): void {
    const { x, y } = middleOf(row);
    this.position.set(x, y);
    this.imgBg.skin = `babyRun/${row.img_cell}`;
    const look = row.cell === 1 ? START : (SIGNS[row.type] ?? goodsLook(row));
    this.imgType.visible = look !== undefined;
    if (look) {
      const [skin, w, h, left, top] = look;
      this.imgType.skin = skin;
      this.imgType.place({ x: left, y: top, w, h });
    }
    this.imgShadow.visible = row.type in ItemType && row.type !== ItemType.None;
    this.showAmount(row);
  }

  private showAmount({ cell, type, num }: Row): void {
    const perSecond = WorkingController.getInstance().getModel().getPerSecondWorkMoney();
    const amount = GameUtil.convertNum(type === ItemType.MONEY ? num * perSecond : num);
    const isForward = type === BabyCellType.GoForward;
    this.labNum.visible = cell !== 1 && type !== BabyCellType.Nothing;
    this.labNum.text = isForward ? amount : `+${amount}`;
    this.labNum.position.set(isForward ? 100 : 42, isForward ? 35 : 49);
  }

  clear(): void {
    this.removeFromParent();
    ObjectPool.give(PoolSign.BabyGrid, this);
  }
}

function goodsLook({ type, data }: Row): Look | undefined {
  const tables = ConfigManager.getInstance();
  if (type === ItemType.PetInterAction) {
    const row = tables.getDataByIdFromObject(ConfigTable.CAT_INTER, data);
    return row ? [`petIcon/${row.img_inter}.png`, 105, 105, 147, 55] : undefined;
  }
  if (type === ItemType.OUT_ITEM) {
    const row = tables.getDataByIdFromObject(ConfigTable.OUT_ITEM, data);
    return row ? [itemPicture(row), 105, 105, 147, 51] : undefined;
  }
  return type ? [GameUtil.getRewardSkinByType(type), 64, 64, 147, 55] : undefined;
}
