import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { inTwoLines } from '#game/uicustom/inTwoLines';
import { ClothesDescUI } from '#ui/skin/clothes/ClothesDescUI';
import { ClothesController } from './ClothesController';
import { showOutfit } from './showOutfit';

/** Presents the special outfit that has just been offered, and leads to the wardrobe. */
export class ClothesDescView extends BaseView<typeof ClothesDescUI> {
  private row?: Tables['clothes_type'];

  constructor(layer: UILayer) {
    super(layer, ClothesDescUI);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.boxPanel.panel;
  }

  override initUI(): void {
    super.initUI();
    const close = () => UIManager.getInstance().close(ScreenId.ClothesDesc);
    this.closeBy(this.ui.MIDDLE_CENTER.btnClose);
    this.whileOpen(this.parts.btnGet.onTap(() => this.openWardrobe()));
    this.listen(EventName.SPECIAL_TIME, (time: string) => this.showTime(time));
    this.listen(EventName.SPECIAL_END, close);
    this.listen(EventName.RefreshClothes, () => this.showSteps());
    this.parts.btnGet.text = GameUtil.getDictionaryByKey(TextId.takeNow);
  }

  override open(row: Tables['clothes_type']): void {
    const { lblName, lblDesc, imgIcon } = this.parts;
    lblName.text = row.name;
    lblDesc.text = inTwoLines(row.desc);
    showOutfit(imgIcon, row);
    this.row = row;
    this.showSteps();
    ClothesController.getInstance().updateShow();
  }

  override close(): void {
    ClothesController.getInstance().updateShow();
  }

  /** How many videos the outfit asks for, and how many he has seen. */
  private showSteps(): void {
    if (!this.row) return;
    const { id, condition } = this.row;
    const seen = ClothesController.getInstance().getModel().getClothesInfoByClotheId(id)?.num ?? 0;
    this.parts.lblCound.visible = seen < condition;
    this.parts.lblCound.text = `${tr('看视频免费领取')} (${seen}/${condition})`;
  }

  private showTime(time: string): void {
    this.parts.lblTime.value = time;
  }

  /** The wardrobe opens above and takes the place of this screen and of the home's controls. */
  private openWardrobe(): void {
    const screens = UIManager.getInstance();
    screens.open(ScreenId.Clothes, () => {
      screens.close(ScreenId.ClothesDesc);
      EventCenter.event(EventName.HomeUIHide);
    });
  }
}
