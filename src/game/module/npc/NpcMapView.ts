/*
 * Frames the town map with its buttons and fills it on opening. The map handles the picking
 * itself, but the bag button belongs to this view, so the flight into it is run here and ends by
 * freeing the map for the next pick. Closing sends HomeUIShow.
 */
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { NpcMapFunc } from '#protocol/enums/NpcMapFunc';
import { NpcMapUI, npcMapResources } from '#ui/skin/npc/NpcMapUI';
import { NpcController } from './NpcController';

/** The town after school: who is where, and what somebody has lost on the way. */
export class NpcMapView extends BaseView<typeof NpcMapUI> {
  override readonly fillsScreen = true;
  constructor(layer: UILayer) {
    super(layer, NpcMapUI);
    this.setResources(npcMapResources);
  }

  override initUI(): void {
    super.initUI();
    const { btnHome, btnRefresh, type1, type2, type3, type4 } = this.ui.BOTTOM_CENTER;
    this.closeBy(btnHome);
    this.whileOpen(btnRefresh.onTap(() => NpcController.getInstance().getMsg().freshPos()));
    type1.setItemType(NpcMapFunc.FAVOR);
    type2.setItemType(NpcMapFunc.Gift);
    type3.setItemType(NpcMapFunc.Lost);
    type4.setItemType(NpcMapFunc.rank);
    this.listen(EventName.NPC_PICK_EFFECT, () => void this.putAway());
  }

  override open(): void {
    const { pMap } = this.ui.MIDDLE_CENTER;
    pMap.showNpcPosition();
    pMap.showLostItems();
    // Runs after the icons are placed, since it sends NPC_REFRESH_EVENT once the waiting events
    // have been worked out.
    NpcController.getInstance().getModel().refreshCurEvent();
  }

  private async putAway(): Promise<void> {
    const { pMap } = this.ui.MIDDLE_CENTER;
    // The map is freed after the flight has ended. Without the wait a second item could be picked
    // while the first is still on its way.
    await this.ui.BOTTOM_CENTER.type3.flyIn();
    pMap.isPicking = false;
  }

  override close(): void {
    EventCenter.event(EventName.HomeUIShow);
  }
}
