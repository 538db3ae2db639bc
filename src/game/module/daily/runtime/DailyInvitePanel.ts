import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { baseOf } from '#engine';
import { showGuests } from '#game/module/invite/runtime/showGuests';
import { DailyInviteUI } from '#ui/skin/daily/DailyInviteUI';

/** The invitations' page of the daily screen. */
export class DailyInvitePanel extends baseOf(() => DailyInviteUI) {
  constructor() {
    super();
    listenWhileThere(this, () => this.listInvite.refresh(), EventName.RefreshInvite);
  }

  init(): void {
    showGuests(this);
  }
}
