import type { Box } from '#engine';
import type { AttrType } from '#protocol/enums/AttrType';
import { AttrDirector } from './AttrDirector';

/** The child in the room. */
export interface RoleDirector {
  /** Chooses what the child does now; with a new outfit it is dressed again. */
  changeAction(hasNewClothes?: boolean): void;
  /** Shows a gain of the running study. */
  addAttr(type: AttrType, gain: number): void;
}

/** The garbage on the room's floor. */
export interface GarbageDirector {
  createGarbage(): void;
  clearAllGarbage(): void;
  clear(): void;
}

/** Owns the room and whoever acts in it. */
export class RoomDirector {
  private readonly attrDirector = new AttrDirector(this);

  enterRoom(_parent: Box): void {
    this.attrDirector.checkProcess();
  }

  /** Rebuilds the room after a new login or for a new stage of life. */
  refreshRoom(): void {
    this.attrDirector.checkProcess();
  }

  /** Leaves the room, so that the next entry builds another. */
  clear(): void {}

  getAttrDirector(): AttrDirector {
    return this.attrDirector;
  }

  /** None before the child is there. */
  getRoleDirector(): RoleDirector | undefined {
    return undefined;
  }

  getGarbageDirector(): GarbageDirector | undefined {
    return undefined;
  }
}
