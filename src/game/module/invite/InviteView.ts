import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { showBanner } from '#platform/showBanner';
import { dailyInviteResources } from '#ui/skin/daily/DailyInviteUI';
import { InviteUI } from '#ui/skin/invite/InviteUI';
import { showGuests } from './runtime/showGuests';

/** The invited friends without the other matters of the day. */
export class InviteView extends BaseView<typeof InviteUI> {
  constructor(layer: UILayer) {
    super(layer, InviteUI);
    this.setResources(dailyInviteResources);
  }

  override initUI(): void {
    super.initUI();
    const { MIDDLE_CENTER, TOP_CENTER, bgMask } = this.ui;
    const { btnClose, table } = MIDDLE_CENTER;
    TOP_CENTER.viewCoinAndFlower.setFlowerEffect(true);
    this.closeBy(bgMask, btnClose);
    this.whileOpen(showBanner());
    this.listen(EventName.RefreshInvite, () => table.listInvite.refresh());
    showGuests(table);
  }

  override open(): void {
    EventCenter.event(EventName.HomeUIHide);
  }

  override close(): void {
    EventCenter.event(EventName.HomeUIShow);
  }
}
