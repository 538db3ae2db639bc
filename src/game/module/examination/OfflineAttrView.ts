import { type AttrDisplay, AttrDisplayTable } from '#app/common/AttrDisplayTable';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { BattleResultItem } from '#game/module/battle/runtime/BattleResultItem';
import { ItemType } from '#protocol/enums/ItemType';
import { ownPlayer } from '#session/ownPlayer';
import { OffLineAttrUI } from '#ui/skin/examination/OffLineAttrUI';

/** Counts up what the child has learned at school while the player was away. */
export class OfflineAttrView extends BaseView<typeof OffLineAttrUI> {
  constructor(layer: UILayer) {
    super(layer, OffLineAttrUI);
    this.setResources(['offlineAttr.json']);
  }

  override open(): void {
    const gains = ownPlayer().getOffAttrExp();
    const { panel } = this.ui.MIDDLE_CENTER.boxPanel;
    const { listAttr } = panel;
    // A tap on the list is one on the panel.
    panel.interactiveChildren = false;
    listAttr.render = (cell: BattleResultItem, attribute: AttrDisplay, row: number) =>
      cell.init(attribute, gains[(ItemType.DE + row) as ItemType] ?? 0);
    listAttr.items = [...AttrDisplayTable];
    this.whileOpen(this.ui.ani1.onEnd(() => this.letGo()));
    this.ui.ani1.play();
  }

  private letGo(): void {
    const { panel, btnClose } = this.ui.MIDDLE_CENTER.boxPanel;
    for (const control of [this.ui.bgMask, panel, btnClose]) this.whileOpen(control.onTap(() => this.onBtnClose()));
  }

  private onBtnClose(): void {
    ownPlayer().clearOffExp();
    UIManager.getInstance().close(ScreenId.OfflineAttr);
  }
}
