import { GameUtil } from '#app/common/GameUtil';
import type { Tables } from '#content/table';
import { baseOf, clock } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { DecorationPage } from '#protocol/enums/DecorationPage';
import { ownPlayer } from '#session/ownPlayer';
import { DecorationRoomBoxUI } from '#ui/skin/decoration/DecorationRoomBoxUI';
import { DecorationController } from '../DecorationController';
import { MAX_BUILD_LEVEL } from '../decorationRules';
import type { DecorationRoomBoxItem } from './DecorationRoomBoxItem';

type LevelRow = Tables['decorate_type'];

/** The furniture of the stage, level by level. */
export class DecorationRoomBox extends baseOf(() => DecorationRoomBoxUI) {
  /** With a build, the page shows it first and a finger points at its button. */
  init(buildId = 0): void {
    const model = DecorationController.getInstance().getModel();
    const groups = furnitureOf(model.getUpgradeableDecorationByStage(ownPlayer().getStage()));
    if (groups.length === 0) console.error('data error: DecorationRoomBox');
    this.listData.items = groups;
    clock.nextFrame(() => {
      this.listData.scroll = model.getPageValue(DecorationPage.Bedroom);
      if (buildId) this.showDir(buildId);
    }, this);
  }

  showDir(buildId: number): void {
    const { listData } = this;
    const index = (listData.items as LevelRow[][]).findIndex(([row]) => row.build_id === buildId);
    if (index < 0) return;
    listData.scrollTo(index);
    const row = listData.cellAt(index) as DecorationRoomBoxItem | undefined;
    if (!row?.next || !PlatformManager.getInstance().getSdk().fingerAllow) return;
    row.order = listData.items.length; // the hand reaches into the next row
    GameUtil.addFingerGuide(row.btnUp, row.btnUp);
  }

  override destroy(): void {
    if (this.destroyed) return;
    if (this.listData.items.length)
      DecorationController.getInstance().getModel().setPageValue(DecorationPage.Bedroom, this.listData.scroll);
    super.destroy();
  }
}

/** The table holds the levels of each piece in one row after another. */
function furnitureOf(rows: readonly LevelRow[]): LevelRow[][] {
  const groups: LevelRow[][] = [];
  for (let at = 0; at + MAX_BUILD_LEVEL <= rows.length; at += MAX_BUILD_LEVEL) {
    groups.push(rows.slice(at, at + MAX_BUILD_LEVEL));
  }
  return groups;
}
