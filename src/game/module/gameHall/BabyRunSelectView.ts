import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { ownPlayer } from '#session/ownPlayer';
import { BabyRunSelectUI } from '#ui/skin/hall/BabyRunSelectUI';

const GRID_POINT = [11, 12, 13, 14, 15, 16].map((picture) => `babyRun/pxr_frame_${picture}.png`);

/** For once the player says how far. */
export class BabyRunSelectView extends BaseView<typeof BabyRunSelectUI> {
  private selectIndex = 0;
  private onChosen: (points: number) => void = () => {};

  constructor(layer: UILayer) {
    super(layer, BabyRunSelectUI);
  }

  override initUI(): void {
    super.initUI();
    const { listSelect, btnConfirm, btnCancel } = this.ui.MIDDLE_CENTER.boxPanel;
    listSelect.render = (tile, skin, index) => {
      tile.imgPoint.skin = skin;
      tile.imgSelect.visible = index === this.selectIndex;
    };
    this.whileOpen(
      listSelect.onItemTap((_skin, index) => {
        this.selectIndex = index;
        listSelect.refresh();
      }),
    );
    this.whileOpen(btnConfirm.onTap(() => this.confirm()));
    this.listen(EventName.UpdateBabyRunRandomTimes, () => this.showLeft());
    this.closeBy(btnCancel);
  }

  override open(onChosen: (points: number) => void): void {
    this.onChosen = onChosen;
    this.selectIndex = 0;
    this.ui.MIDDLE_CENTER.boxPanel.listSelect.items = GRID_POINT;
    this.showLeft();
  }

  private showLeft(): void {
    this.ui.MIDDLE_CENTER.boxPanel.labSelectNum.text =
      ownPlayer().getDfwFree() + GameUtil.getDictionaryByKey(TextId.freeMovesSuffix);
  }

  private confirm(): void {
    if (ownPlayer().getDfwFree() <= 0) {
      GameUtil.flyTipsByKey(TextId.noFreeMoves);
      return;
    }
    this.onChosen(this.selectIndex + 1);
    UIManager.getInstance().closeView(this);
  }
}
