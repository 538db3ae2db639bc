import type { InvitedPlayer } from '#protocol/routes/inviteHandler';
import { playerState } from './playerState';

/** Players who came through an invitation. */
export const inviteState = playerState('invites', (): InvitedPlayer[] => [], { kept: true });
