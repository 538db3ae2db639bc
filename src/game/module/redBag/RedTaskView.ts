import { GameUtil } from '#app/common/GameUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import type { CashTask } from '#protocol/enums/CashTask';
import type { CashTaskEntry } from '#protocol/routes/cashHandler';
import { ownPlayer } from '#session/ownPlayer';
import { RedTaskUI } from '#ui/skin/redBag/RedTaskUI';
import { RedBagController } from './RedBagController';

/** What fills the red bag, what is in it, and what is left for everybody. */
export class RedTaskView extends BaseView<typeof RedTaskUI> {
  constructor(layer: UILayer) {
    super(layer, RedTaskUI);
    this.setResources(['redbag.json', 'redbag/father.png']);
  }

  private get redBag() {
    return RedBagController.getInstance();
  }

  override initUI(): void {
    super.initUI();
    const { labTime, lstTask, btnClose, btnPickUp } = this.ui.MIDDLE_CENTER;
    labTime.text = GameUtil.getDictionaryByKey(TextId.eventTimePrefix) + this.redBag.getModel().getFormatOpenTime();
    lstTask.render = (row, entries, index) => row.onUpdateTask(entries, index);
    this.closeBy(btnClose);
    this.whileOpen(btnPickUp.onTap(() => this.redBag.getMsg().reqGetCash()));
    this.listen(EventName.UPDATE_CASH_INVITE, (kind) => this.showKind(kind));
    this.listen(EventName.UPDATE_REDTASK_EVENT, (entry: CashTaskEntry) => this.showKind(entry.event));
    this.listen(EventName.UPDATE_CASH_EVENT, () => this.showMoney());
  }

  override open(): void {
    this.ui.MIDDLE_CENTER.lstTask.items = this.redBag.getModel().getTasks();
    this.showMoney();
  }

  private showKind(kind: CashTask): void {
    const { lstTask } = this.ui.MIDDLE_CENTER;
    lstTask.cellAt(kind - 1)?.onUpdateTask(this.redBag.getModel().getTaksByEvent(kind), kind - 1);
  }

  private showMoney(): void {
    const { pool, own } = this.ui.MIDDLE_CENTER;
    pool.vTotal.updateMoney(ownPlayer().cash_over.getData());
    own.vBalance.updateMoney(ownPlayer().cash.getData());
  }
}
