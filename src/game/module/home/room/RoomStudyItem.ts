import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { openStudy } from './openStudy';
import { RoomBuildItem } from './RoomBuildItem';

/** Something to learn with. */
export class RoomStudyItem extends RoomBuildItem {
  constructor() {
    super();
    this.onTap(() => this.row && openStudy(this.row.build_id));
  }

  override clear(): void {
    super.clear();
    ObjectPool.give(PoolSign.RoomStudyItem, this);
  }
}
