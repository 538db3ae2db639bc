import type { UserInfo } from '#session/UserInfo';

/** The outing that the child is on, 0 for none. It is also on while he waits to tell of it. */
export function runningOuting(user: UserInfo): number {
  return user.getOutTime() ? user.getOutId() || 0 : 0;
}
