import type { Handler } from '../handler';
import { inviteState } from '../state/invites';

export const reqInviteData: Handler<'game.inviteHandler.reqInviteData'> = (_body, { player }) => ({
  data: inviteState.of(player),
  data2: [],
  data3: [],
});
