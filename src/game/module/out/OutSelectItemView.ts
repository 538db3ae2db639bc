import { EventName } from '#app/event/EventName';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { surfaces } from '#art/kit/surfaces';
import type { View } from '#engine';
import type { OutItem } from '#protocol/routes/itemHandler';
import { ownPlayer } from '#session/ownPlayer';
import { type OutSelectCellUI, OutSelectItemUI } from '#ui/skin/out/OutSelectItemUI';
import { OutController } from './OutController';
import { isFree, remindOf } from './runtime/chooseLength';
import { itemPicture } from './runtime/itemPicture';

/** What the child takes along on an outing whose length is chosen. */
export class OutSelectItemView extends BaseView<typeof OutSelectItemUI> {
  /** Minutes. */
  private time = 0;
  /** 0 for empty hands. */
  private selectId = 0;
  private forgetReminder = () => {};

  constructor(layer: UILayer) {
    super(layer, OutSelectItemUI);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER.boxPanel.panel;
  }

  private get outing() {
    return OutController.getInstance().getModel();
  }

  override initUI(): void {
    super.initUI();
    const { listItem, btnBuy, btnConfirm, btnClose } = this.parts;
    listItem.render = (cell, item) => this.showItem(cell, item);
    this.whileOpen(listItem.onItemTap(({ item_type }) => this.choose(item_type)));
    this.whileOpen(btnBuy.onTap(() => UIManager.getInstance().open(ScreenId.OutBag)));
    this.whileOpen(btnConfirm.onTap(() => this.leave()));
    this.closeBy(btnClose, this.ui.bgMask);
    this.listen(EventName.RefreshOutItem, () => this.showItems());
    this.whileOpen(() => this.forgetReminder());
  }

  override open(minutes = 0): void {
    if (!minutes) return;
    this.time = minutes;
    this.forgetReminder();
    this.forgetReminder = remindOf(this.parts.btnConfirm, minutes);
    this.choose(0);
  }

  private choose(id: number): void {
    this.selectId = id === this.selectId ? 0 : id;
    this.parts.btnConfirm.text = this.selectId ? tr('带上出门') : tr('空手出门');
    this.showItems();
  }

  private showItems(): void {
    const items = this.outing.getItemInfoByState(ownPlayer().getStage());
    this.parts.imgNo.visible = items.length === 0;
    this.parts.listItem.items = items;
  }

  private showItem(cell: View<typeof OutSelectCellUI>, { item_type }: OutItem): void {
    const row = this.outing.getOutItemCfgById(item_type);
    if (!row) return;
    const isChosen = item_type === this.selectId;
    cell.imgFrame.art = isChosen ? surfaces.cellChosen : row.rare ? surfaces.cellSpecial : surfaces.cell;
    cell.imgSelect.visible = isChosen;
    cell.imgRare.visible = row.rare > 0;
    cell.imgIcon.skin = itemPicture(row);
    cell.labName.text = row.name;
  }

  private leave(): void {
    if (!isFree()) return;
    OutController.getInstance().reqOut(this.time, this.selectId);
    UIManager.getInstance().close(ScreenId.OutSelectItem);
  }
}
