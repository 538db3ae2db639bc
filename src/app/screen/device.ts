/** What the page can tell about the device it runs on. */

/** Screens at least twice as long as wide have a notch or a camera at the top. */
const NOTCHED_RATIO = 2;

/** Goes by the game's frame, not by the window: on a computer and a tablet the frame is too short for a notch. */
export function hasNotch(width: number, height: number): boolean {
  return Math.max(width, height) / Math.min(width, height) >= NOTCHED_RATIO;
}

export function deviceType(): 'IOS' | 'ANDROID' | 'PC' {
  const agent = globalThis.navigator?.userAgent ?? '';
  if (/iPhone|iPad/i.test(agent)) return 'IOS';
  return /Android/i.test(agent) ? 'ANDROID' : 'PC';
}
