import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { RoomBuildItem } from './RoomBuildItem';

/** Something to learn with. */
export class RoomStudyItem extends RoomBuildItem {
  openStudy: ((buildId: number) => void) | undefined;

  constructor() {
    super();
    this.onTap(() => this.row && this.openStudy?.(this.row.build_id));
  }

  override clear(): void {
    super.clear();
    ObjectPool.give(PoolSign.RoomStudyItem, this);
  }
}
