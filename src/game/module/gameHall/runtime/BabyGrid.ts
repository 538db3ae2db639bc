import { GameUtil } from '#app/common/GameUtil';
import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { Tables } from '#content/table';
import { clock, ease } from '#engine';
import { itemPicture } from '#game/module/out/runtime/itemPicture';
import { WorkingController } from '#game/module/working/WorkingController';
import { ItemType } from '#protocol/enums/ItemType';
import { BabyRunGridUI } from '#ui/skin/hall/BabyRunGridUI';
import { BabyCellType, holdsGoods } from '../babyRunRules';

type Row = Tables['climb_map'];

/** Picture, size and middle of what lies on a cell. */
type Look = readonly [skin: string, w: number, h: number, x: number, y: number];

const START: Look = ['babyRun/pxr_img_07.png', 134, 76, 134, 68];
const SIGNS: Partial<Record<number, Look>> = {
  [BabyCellType.GoForward]: ['babyRun/pxr_img_04.png', 126, 63, 134, 68],
  [BabyCellType.FreeMoves]: ['babyRun/pxr_img_05.png', 129, 66, 134, 68],
};

/** How far a cushion gives way, and the ms down and up. */
const SINK = { depth: 8, down: 80, up: 160 };
const LEAP = { height: 110, ms: 420 };

/** The middle of a cell on the island. */
export function middleOf({ site_cell }: Row): { x: number; y: number } {
  const [x, y] = site_cell.split(',').map(Number);
  return { x: x + 132.5, y: y + 68 };
}

/** A cushion of the round. */
export class BabyGrid extends BabyRunGridUI.Base {
  private row!: Row;

  static take(): BabyGrid {
    return ObjectPool.take(PoolSign.BabyGrid, () => new BabyGrid());
  }

  get cell(): number {
    return this.row.cell;
  }

  init(row: Row): void {
    this.row = row;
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
    this.imgShadow.visible = row.cell !== 1 && holdsGoods(row.type);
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

  /** Gives way under somebody who lands on it. */
  sink(): void {
    const y = middleOf(this.row).y;
    const rise = () => void clock.tween<BabyGrid>(this, { y }, { ms: SINK.up });
    void clock.tween<BabyGrid>(this, { y: y + SINK.depth }, { ms: SINK.down, onEnd: rise });
  }

  /** What lies here leaps up to him. A new one is there when he comes again. */
  handOver(): void {
    if (!this.imgShadow.visible) return;
    const { imgType } = this;
    const { y } = imgType;
    const putBack = () => Object.assign(imgType, { y, alpha: 1 });
    void clock.tween(imgType, { y: y - LEAP.height, alpha: 0 }, { ms: LEAP.ms, ease: ease.quadOut, onEnd: putBack });
  }

  clear(): void {
    clock.cancel(this);
    clock.cancel(this.imgType);
    this.imgType.alpha = 1;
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
