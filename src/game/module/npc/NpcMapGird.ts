/*
 * Puts icons for partners and lost items on the town map and keeps both in step with the model.
 * Partners are drawn anew whenever the map is refreshed, while lost items are drawn by
 * showLostItems and afterwards just removed once the model counts them as picked. Picking one up
 * shows it, reports it to the server and blocks further picking until the map view clears
 * isPicking.
 */
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ownPlayer } from '#session/ownPlayer';
import { NpcMapGirdUI } from '#ui/skin/npc/NpcMapGirdUI';
import { NpcController } from './NpcController';
import { drawLostItems, pointOf } from './runtime/draws';
import { IconLost } from './runtime/IconLost';
import { IconNpc } from './runtime/IconNpc';

/** The town with those who are there, and with what they have lost. */
export class NpcMapGird extends NpcMapGirdUI.Base {
  /** Something is on its way from the road into his bag. */
  isPicking = false;
  private friends: IconNpc[] = [];
  private lost: IconLost[] = [];

  constructor() {
    super();
    listenWhileThere(this, () => this.showNpcPosition(), EventName.NPC_REFRESH_MAP);
    listenWhileThere(this, () => this.takeAwayFound(), EventName.NPC_ADD_LOST, EventName.NPC_REFRESH_MAP);
  }

  showNpcPosition(): void {
    // Emptying the list while destroying its icons keeps a destroyed icon from being met again,
    // and lets the count used below start at 0.
    for (const friend of this.friends.splice(0)) friend.destroy();
    const model = NpcController.getInstance().getModel();
    const stage = ownPlayer().getStage();
    for (const { npc_id, pos } of model.getNpcPosition()) {
      const partner = model.getNpcById(npc_id);
      const place = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.MAP_TYPE, pos);
      // Skips partners without a row, and places that are missing or belong to another stage than
      // the player's.
      if (!partner || place?.stage_id !== stage) continue;
      const icon = new IconNpc();
      const { x, y } = pointOf(place);
      // Whoever stands further down the map is nearer.
      icon.place({ x, y, order: y });
      // The length is read before the push, so the first icon gets 0 and the next one 1. Skipped
      // partners leave no gap.
      icon.setItemInfo(partner, place, this.friends.length);
      this.friends.push(this.addChild(icon));
    }
  }

  showLostItems(): void {
    for (const icon of this.lost.splice(0)) icon.destroy();
    for (const { row, x, y } of drawLostItems()) {
      const icon = new IconLost(row);
      icon.place({ x, y, order: y });
      icon.onTap(() => this.pickUp(icon));
      this.lost.push(this.addChild(icon));
    }
  }

  private pickUp({ item }: IconLost): void {
    // NpcMapView sets the flag back after the item has flown into the bag. Until then taps on
    // other items do nothing.
    if (this.isPicking) return;
    this.isPicking = true;
    UIManager.getInstance().open(ScreenId.NpcRewardTips, null, item, true);
    NpcController.getInstance().getMsg().addLost(item.id);
  }

  private takeAwayFound(): void {
    const { lostItems } = NpcController.getInstance().getModel();
    // Icons go when the model knows the pick, not when they are tapped. The list is filtered
    // afterwards, so that a later call doesn't destroy them twice.
    for (const icon of this.lost) if (lostItems.wasPicked(icon.item.id)) icon.destroy();
    this.lost = this.lost.filter(({ destroyed }) => !destroyed);
  }
}
