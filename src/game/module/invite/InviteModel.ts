import { BaseModel } from '#app/base/BaseModel';
import type { Collection } from '#protocol/routes';
import type { InvitedPlayer } from '#protocol/routes/inviteHandler';

export class InviteModel extends BaseModel {
  private invited: InvitedPlayer[] = [];

  setInvited(players: Collection<InvitedPlayer>): void {
    this.invited = Object.values(players);
  }

  getInvited(): InvitedPlayer[] {
    return this.invited;
  }

  /** A reward for an invitation waits. */
  getInviteRed(): boolean {
    return false;
  }
}
