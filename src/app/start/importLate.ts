import { fetchInTime } from '#engine/fetchInTime';
import { reload } from './reload';
import { waitQuietly } from './untilDone';

/**
 * Imports a script that nobody waits for yet. When the line breaks meanwhile, some browsers give that script up for the
 * whole life of the page. Chromium asks for it again under another name, Safari under the same.
 */
export async function importLate(load: () => Promise<unknown>): Promise<void> {
  const failure = await attempt(load);
  if (!failure) return;
  // Only Chromium names the script that was asked for. Firefox names the lost one, on which that may merely build.
  const address = /fetch.*?(https?:\S+)/.exec(failure)?.[1];
  for (let times = 1; ; times++) {
    await waitQuietly();
    const name = address ? `${address}?again=${times}` : location.href;
    if (!(await isLoaded(name))) continue;
    // What is there and yet missing builds on another script that was given up, or has gone with an old build.
    if (await attempt(address ? () => import(/* @vite-ignore */ name) : load)) await reload();
    return;
  }
}

/** Says why a script didn't come. A mistake in one is none of the line's. */
async function attempt(load: () => Promise<unknown>): Promise<string | undefined> {
  try {
    await load();
    return undefined;
  } catch (error) {
    if (!isMissingScript(error)) throw error;
    console.warn('A later part of the game has to wait:', error);
    return String(error);
  }
}

/** As the browsers say it, each in its own words. */
export const isMissingScript = (error: unknown): boolean => /module/.test(String(error));

/** Downloads a file as a whole: the import then finds it in the browser's store. */
const isLoaded = (address: string): Promise<boolean> =>
  fetchInTime(address).then(
    ({ status }) => status < 500,
    () => false,
  );
