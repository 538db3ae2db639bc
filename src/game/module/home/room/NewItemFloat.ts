import { GameUtil } from '#app/common/GameUtil';
import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { GuideDirector } from '#app/guide/GuideDirector';
import { NewItemUI } from '#ui/skin/room/NewItemUI';
import { studyOf } from './openStudy';
import type { RoomBuildItem } from './RoomBuildItem';

/** Says of something to learn with which attribute it raises. */
export class NewItemFloat extends NewItemUI.Base {
  build = 0;
  private openStudy: ((buildId: number) => void) | undefined;

  constructor() {
    super();
    this.scale.set(0.5);
    this.onTap(() => this.openStudy?.(this.build));
    // A guide points at the thing itself, which lies partly behind this.
    this.takesTapAt = () => !GuideDirector.getInstance().isRunning;
  }

  /** Hangs over the middle of a thing; at the room's right edge it turns round. */
  init(item: RoomBuildItem, roomWidth: number, openStudy: (buildId: number) => void): void {
    this.openStudy = openStudy;
    this.build = item.row?.build_id ?? 0;
    const mostRight = roomWidth - this.width;
    this.position.set(Math.min(item.x, mostRight), item.y);
    this.imgBg.scaleX = item.x >= mostRight ? -1 : 1;
    this.imgIcon.skin = GameUtil.getAttrSkinByType(studyOf(this.build)?.train_type ?? 0);
    this.ani1.play(true);
  }

  clear(): void {
    this.ani1.stop();
    this.visible = true;
    this.removeFromParent();
    ObjectPool.give(PoolSign.ItemFloat, this);
  }
}
