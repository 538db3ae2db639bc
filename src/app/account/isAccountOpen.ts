import { PlatformManager } from '#platform/PlatformManager';

/**
 * Whether the game may show what an account is called. Alone, the account is enough to log in, so only testers see it,
 * and players whose game runs on their own machine, where nobody else gets to the server.
 */
export function isAccountOpen(page = globalThis.location?.hostname ?? 'localhost'): boolean {
  return PlatformManager.getInstance().getSdk().isForTesters || /^(localhost|127\.0\.0\.1|\[::1\])$/.test(page);
}
