import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { type ResourceList, shopPictures } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import type { Tables } from '#content/table';
import { ownPlayer } from '#session/ownPlayer';
import { WorkingAdditionUI } from '#ui/skin/working/WorkingAdditionUI';
import { WorkingController } from './WorkingController';

/** How each way to earn can be made to pay more. */
export class WorkingAdditionView extends BaseView<typeof WorkingAdditionUI> {
  private works: readonly Tables['work_image'][] = [];

  constructor(layer: UILayer) {
    super(layer, WorkingAdditionUI);
  }

  /** The list goes down to the end of the screen, however tall it is. */
  override onResize(): void {
    super.onResize();
    const { listAdd } = this.ui.MIDDLE_CENTER;
    listAdd.height = ScreenAdapter.ins.uiScreenHeight / 2 - listAdd.y;
  }

  private get stage(): number {
    return ownPlayer().getStage();
  }

  override getResources(): ResourceList {
    return ['working/room.png', 'working/mother.png', ...shopPictures(this.stage)];
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, listTab } = this.ui.MIDDLE_CENTER;
    this.closeBy(btnClose);
    this.whileOpen(listTab.onSelect((index) => this.onSelectTab(index)));
    this.listen(EventName.UpdateMoney, () => this.showMoney());
  }

  override open(): void {
    this.works = ConfigManager.getInstance().getDataByType(ConfigTable.WORK_IMAGE, 'stage_id', this.stage, false) ?? [];
    this.ui.MIDDLE_CENTER.listTab.show(this.works.map((work) => work.name));
    this.onSelectTab(0);
    this.showMoney();
  }

  private showMoney(): void {
    this.ui.MIDDLE_CENTER.txtCoin.value = GameUtil.convertNum(ownPlayer().getMoney());
  }

  private onSelectTab(index: number): void {
    const { listTab, listAdd } = this.ui.MIDDLE_CENTER;
    const work = this.works[index];
    if (!work) return;
    listTab.selected = index;
    listAdd.items = WorkingController.getInstance().getModel().getWorkAdditionByStageAndWorkId(this.stage, work.id);
    listAdd.scroll = 0;
  }
}
