import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import type { Box } from '#engine';
import { GarbageDirector } from '#game/module/trash/GarbageDirector';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ownPlayer } from '#session/ownPlayer';
import { AttrDirector } from '../AttrDirector';
import { HomeRoomView } from './HomeRoomView';
import { RoleDirector } from './RoleDirector';
import { readPoint } from './roomRules';

/** Owns the room and whoever acts in it. */
export class RoomDirector {
  private readonly attrDirector = new AttrDirector(this);
  private readonly garbageDirector = new GarbageDirector(this);
  private roleDirector: RoleDirector | undefined;
  private room: HomeRoomView | undefined;
  private parent: Box | undefined;

  constructor() {
    const events = EventCenter.getInstance();
    events.on(EventName.PET_UPDATE_FIND, this, () => this.roleDirector?.addPetToRoom());
    events.on(EventName.CHANGE_ENERGY_STATE, this, () => this.roleDirector?.followEnergy());
    for (const event of [EventName.WearClothes, EventName.CRAM_STATE_START, EventName.CRAM_STATE_END])
      events.on(event, this, () => this.roleDirector?.changeAction(true));
  }

  /** Opens the room below the other controls of the parent. */
  enterRoom(parent: Box): void {
    this.parent = parent;
    this.refreshRoom();
  }

  /** Shows the room as it is now: when it is opened, after a new login, in a new stage of life. */
  refreshRoom(): void {
    if (this.room?.destroyed) this.clear(); // with the screen that it was on
    if (!this.parent || this.parent.destroyed) {
      this.attrDirector.checkProcess();
      return;
    }
    const isOpening = !this.room;
    this.room ??= new HomeRoomView();
    this.room.init();
    if (this.room.parent !== this.parent) this.parent.addChildAt(this.room, 0);
    this.attrDirector.checkProcess();
    this.showWhoLivesHere(this.room, isOpening);
    this.garbageDirector.refresh();
  }

  private showWhoLivesHere(room: HomeRoomView, isOpening: boolean): void {
    // Whoever has moved in stays, though the server may not have heard of it when the line breaks.
    if (!this.roleDirector && ownPlayer().getGuide() === GuideStep.GuideBuyNewPlayer) {
      room.showGuideChild();
      return;
    }
    if (this.roleDirector) this.roleDirector.init();
    else this.createRole();
    const motion = this.roleDirector?.getData();
    if (!isOpening || !motion) return;
    const { x, y } = readPoint(motion.coordinate);
    room.lookAt(x, y);
  }

  /** The child takes the place of the newborn in the cradle, at the latest when it has got its bed. */
  createRole(): void {
    if (!this.roleDirector) {
      this.roleDirector = new RoleDirector(this);
      this.roleDirector.init();
    }
    this.room?.removeGuideChild();
  }

  /** Leaves the room, so that the next entry builds another. */
  clear(): void {
    this.roleDirector?.clear();
    this.roleDirector = undefined;
    this.garbageDirector.clear();
    this.room?.destroy();
    this.room = undefined;
  }

  getRoom(): HomeRoomView | undefined {
    return this.room;
  }

  getAttrDirector(): AttrDirector {
    return this.attrDirector;
  }

  /** None before the child is there. */
  getRoleDirector(): RoleDirector | undefined {
    return this.roleDirector;
  }

  getGarbageDirector(): GarbageDirector {
    return this.garbageDirector;
  }
}
