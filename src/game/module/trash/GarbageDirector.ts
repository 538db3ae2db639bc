import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { chance, clock } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import type { RoomDirector } from '#game/module/home/room/RoomDirector';
import type { Point } from '#game/module/home/room/roomRules';
import { ownPlayer } from '#session/ownPlayer';
import { GarbageItem } from './GarbageItem';
import { drawKind } from './trashRules';

const AUTO_CLEAN_MS = 1000;

/** The garbage in the player's room: what lies there, when more comes, and the machine that sweeps by itself. */
export class GarbageDirector {
  private readonly items: GarbageItem[] = [];

  constructor(private readonly mainDirector: RoomDirector) {
    EventCenter.getInstance().on(EventName.RefreshAutoTrashState, this, this.checkAutoTrash);
  }

  /** Lays out what the player record says. */
  refresh(): void {
    this.clearAllGarbage();
    for (let i = ownPlayer().getGarbageNum(); i > 0; i--) this.createGarbage();
    clock.every(configValue(7, 'data2', 30) * 1000, this.checkForMore, this);
    this.checkAutoTrash();
  }

  /** The room is left, or the connection is lost. */
  clear(): void {
    this.clearAllGarbage();
    clock.cancel(this);
  }

  createGarbage(): void {
    const kinds = ConfigManager.getInstance().getDataByType(
      ConfigTable.CLEAN_TYPE,
      'stage_id',
      ownPlayer().getStage(),
      false,
    );
    const kind = drawKind(kinds ?? [], chance());
    const room = this.mainDirector.getRoom();
    if (!kind || !room) return;
    const isFree = (place: Point) => room.isFree(place);
    const item = new GarbageItem(kind, (swept) => this.remove(swept), isFree);
    this.items.push(item);
    room.addGarbage(item);
  }

  clearAllGarbage(): void {
    for (const item of this.items.splice(0)) item.destroy();
  }

  private remove(item: GarbageItem): void {
    this.items.splice(this.items.indexOf(item), 1);
    item.destroy();
  }

  private readonly checkForMore = (): void => {
    const isFull = ownPlayer().getGarbageNum() >= configValue(7, 'data1', 20);
    const isOldEnough = ownPlayer().getExp() >= configValue(14, 'data1', 10);
    if (!isFull && isOldEnough) HomeController.getInstance().reqAddGarbage();
  };

  private checkAutoTrash(): void {
    clock.cancel(this, this.cleanOne);
    if (this.isInAutoClean()) clock.every(AUTO_CLEAN_MS, this.cleanOne, this);
  }

  /** The newest piece first, and the next one only when it is gone. */
  private readonly cleanOne = (): void => {
    if (this.isInAutoClean()) this.items.at(-1)?.sweep(true);
    else clock.cancel(this, this.cleanOne);
  };

  private isInAutoClean(): boolean {
    return HomeController.getInstance().getModel().getIsInAutoClean();
  }
}
