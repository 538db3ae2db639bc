import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { clock } from '#engine';
import { SpecialtySelectCourseUI } from '#ui/skin/specialty/SpecialtySelectCourseUI';
import { specialtyResources } from '#ui/skin/specialty/SpecialtyUI';
import { type CourseOrder, courseOrders, inOrder } from './courseOrders';
import { SpecialtyController } from './SpecialtyController';

/** All talents to choose from, in the order that the player likes. */
export class SpecialtySelectCourseView extends BaseView<typeof SpecialtySelectCourseUI> {
  override readonly fillsScreen = true;
  private order: CourseOrder = courseOrders[0]!;
  /** Where the list stood when it was closed. */
  private scroll = 0;

  constructor(layer: UILayer) {
    super(layer, SpecialtySelectCourseUI);
    this.setResources(specialtyResources);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER;
  }

  override initUI(): void {
    super.initUI();
    const { list, btnSort, btnClose, imgSort } = this.parts;
    list.render = (cell, talent) => cell.init(talent);
    imgSort.listRange.render = (cell, order) => {
      cell.txt.text = order.name();
      cell.bg.chosen = order === this.order;
    };
    this.closeBy(btnClose);
    this.whileOpen(btnSort.onTap(() => this.showOrders(true)));
    this.whileOpen(imgSort.img0.onTap(() => this.showOrders(false)));
    this.whileOpen(imgSort.listRange.onItemTap((order) => this.choose(order)));
  }

  override open(): void {
    const kept = LocalStorageManager.getInstance().getData(StorageKey.COURSE_SELECT_LIST_RANGE_TYPE);
    this.order = courseOrders.find(({ type }) => type === kept) ?? this.order;
    this.showTalents();
    clock.endOfFrame(() => {
      this.parts.list.scroll = this.scroll;
    }, this);
  }

  override close(): void {
    this.scroll = this.parts.list.scroll;
    LocalStorageManager.getInstance().setData(StorageKey.COURSE_SELECT_LIST_RANGE_TYPE, this.order.type);
  }

  private showTalents(): void {
    const { list, curTxt, imgSort } = this.parts;
    const talents = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.SPECIALTY_TYPE) ?? [];
    curTxt.text = imgSort.img0.txt.text = this.order.name();
    imgSort.listRange.items = courseOrders;
    list.items = inOrder(talents, this.order, SpecialtyController.getInstance().getModel());
  }

  private showOrders(isOpen: boolean): void {
    this.parts.imgSort.visible = isOpen;
    this.parts.btnSort.visible = !isOpen;
  }

  private choose(order: CourseOrder): void {
    if (order !== this.order) {
      this.order = order;
      this.showTalents();
    }
    this.showOrders(false);
  }
}
