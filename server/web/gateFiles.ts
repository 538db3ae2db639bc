import { LOOPBACK } from './isOwnPage';

const EVERYTHING = {
  adOpen: 1,
  shareOpen: 1,
  adTime: 30,
  shareTime: 3,
  isForceAd: 1,
  fingerAllow: 1,
  consoleEnable: 1,
  adUnitId: 'video',
  bannerId: 'banner',
};

/**
 * Small files in which the page looks for its gate server. They are made when asked for, since only the running server
 * knows its ports, and players find their gate where they have found the page.
 */
export function gateFile(path: string, playersGate: string, testersPort: number): object | undefined {
  const gate = `${LOOPBACK}:${testersPort}`;
  switch (path) {
    // For testers, who choose a server by its name.
    case '/servers.json':
      return { servers: [{ server_name: '本地', url: gate }] };
    // For players.
    case '/config/platform.json':
      return { servers: [playersGate] };
  }
  // Where a host or an app shows the page it has a folder of its own. What it offers is tried out in all of them.
  const isOfHost = /^\/\w+\/platform\.json$/.test(path);
  return isOfHost ? { servers: [gate], ...EVERYTHING } : undefined;
}
