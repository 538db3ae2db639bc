import type { Box } from '#engine';

/** The child in the room. */
export interface RoleDirector {
  /** Chooses what the child does now; with a new outfit it is dressed again. */
  changeAction(hasNewClothes?: boolean): void;
}

/** The garbage on the room's floor. */
export interface GarbageDirector {
  clear(): void;
}

/** Owns the room and whoever acts in it. */
export class RoomDirector {
  enterRoom(_parent: Box): void {}

  /** Rebuilds the room after a new login or for a new stage of life. */
  refreshRoom(): void {}

  /** Leaves the room, so that the next entry builds another. */
  clear(): void {}

  /** None before the child is there. */
  getRoleDirector(): RoleDirector | undefined {
    return undefined;
  }

  getGarbageDirector(): GarbageDirector | undefined {
    return undefined;
  }
}
