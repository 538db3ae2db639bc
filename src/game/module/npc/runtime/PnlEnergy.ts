import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { ownPlayer } from '#session/ownPlayer';
import { PnlEnergyUI } from '#ui/skin/npc/PnlEnergyUI';

/** The action points that are left for today, and in a talk how much she likes him. */
export class PnlEnergy extends PnlEnergyUI.Base {
  constructor() {
    super();
    this.updateEnergyInfo();
    listenWhileThere(this, () => this.updateEnergyInfo(), EventName.NPC_UPDATE_MOOD);
    this.btnAdd.onTap(() => UIManager.getInstance().open(ScreenId.NpcRestore));
  }

  updateEnergyInfo(): void {
    this.fontEnergy.value = ownPlayer().getNpcMood();
  }

  setHeartVal(favour: number): void {
    this.boxHeart.visible = true;
    this.boxHeart.fontHeart.value = favour;
  }
}
