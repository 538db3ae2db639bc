import { playerState } from './playerState';

/** What he has become, and whom he has married; 0 while it is open. */
export const endingState = playerState('ending', () => ({ job: 0, wife: 0 }));
