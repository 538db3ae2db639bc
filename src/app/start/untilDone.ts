import { startNotice } from './startNotice';

const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 15_000;

/**
 * Does what the game can't go on without. When it fails, the player is told, and it is tried again: by itself after a
 * pause that grows, at once when he taps or when the network is back. Another way to `wait` may leave him in peace.
 */
export async function untilDone<T>(attempt: () => Promise<T>, wait = askForPatience): Promise<T> {
  for (let pause = FIRST_PAUSE_MS; ; pause = Math.min(pause * 2, LONGEST_PAUSE_MS)) {
    try {
      return await attempt();
    } catch (error) {
      console.warn('A part of the game has to wait:', error);
      await wait(pause);
    }
  }
}

export async function askForPatience(ms: number): Promise<void> {
  const { isShown } = startNotice;
  startNotice.say('offline');
  await tapOrPause(ms);
  // The first screen may be there, or have come meanwhile: before it, the mark would stay for ever and take all taps.
  if (isShown && startNotice.isShown) startNotice.show();
  else startNotice.hide();
}

/** For what comes while there is something to play with: the player isn't told. */
export const waitQuietly = (): Promise<void> => tapOrPause(FIRST_PAUSE_MS);

/** Resolves at a tap, when the network comes back, or after the given time. */
export function tapOrPause(ms?: number): Promise<void> {
  return new Promise((resolve) => {
    const events = ['pointerdown', 'online'];
    const goOn = () => {
      clearTimeout(timer);
      for (const event of events) globalThis.removeEventListener?.(event, goOn);
      resolve();
    };
    // Not the game's clock: this may have to wait before there is a stage that moves it.
    const timer = ms === undefined ? undefined : setTimeout(goOn, ms);
    for (const event of events) globalThis.addEventListener?.(event, goOn);
  });
}
