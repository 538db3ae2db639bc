import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { RoomBuildItem } from './RoomBuildItem';

/** Furniture. */
export class RoomNormalItem extends RoomBuildItem {
  override clear(): void {
    super.clear();
    ObjectPool.give(PoolSign.RoomNormalItem, this);
  }
}
