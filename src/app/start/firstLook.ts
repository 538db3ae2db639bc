import { AudioManager } from '#app/audio/AudioManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { firstFonts, laterFonts, otherFonts } from '#app/language/fontFiles';
import { LanguageManager } from '#app/language/LanguageManager';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { RES_COMMON_LATER, RES_PRELOAD, type ResourceList } from '#app/resource/resourceLists';
import { ScreenId } from '#app/screen/ScreenId';
import { clock, type FontFile, loadFonts, offerFonts, prepareGray, stage, textures } from '#engine';

/** What even the first screen needs: letters, the texts that stand in the code, and the common controls. */
export async function loadFirstLook(): Promise<void> {
  await Promise.all([loadLetters(), LanguageManager.getInstance().loadCodeTexts(), loadOrThrow(RES_PRELOAD)]);
  // Until the build's own list has come, the store knows only by this where these pictures are.
  textures.pictures = Object.fromEntries(
    RES_PRELOAD.flatMap((atlas) => textures.picturesOf(atlas).map((picture) => [picture, atlas])),
  );
}

/** Letters that didn't come at the start. */
const absent: FontFile[] = [];

/**
 * Some browsers let no page bring letters of its own: it is then played in those of the device. When it was the line,
 * what is loaded beside them fails as well, and the start tries again.
 */
async function loadLetters(): Promise<void> {
  const fonts = firstFonts();
  try {
    await loadFonts(fonts).catch(() => loadFonts(fonts));
  } catch (error) {
    console.warn('The letters have to wait', error);
    absent.push(...fonts);
  }
}

/** Keeps the files for the whole run. */
export async function loadOrThrow(list: ResourceList): Promise<void> {
  if (await textures.acquire(list)) return;
  textures.release(list);
  throw new Error(`Missing: ${list.join(', ')}`);
}

const CHECK_MS = 200;

/**
 * What can wait until the player has something to see and the line is free: first the sounds of his taps, then the code
 * and the tables of the other screens, their pictures, and rare characters.
 */
export function loadTheRestAtHome(fetchLaterParts: () => Promise<void>): void {
  const stop = EventCenter.listen(EventName.OPENEND, (id: ScreenId) => {
    if (id !== ScreenId.Home && id !== ScreenId.GuideWelcome) return;
    stop();
    void whenFree()
      .then(() => AudioManager.getInstance().prepareCommon())
      .then(fetchLaterParts)
      .then(loadLaterLook);
  });
}

/** One after another: all at once would keep a screen that the player opens on a slow line waiting for a minute. */
async function loadLaterLook(): Promise<void> {
  prepareGray(stage.renderer);
  for (const file of RES_COMMON_LATER) {
    await whenFree();
    await new Promise<void>((done) => ResourceLoader.getInstance().load(file, done));
  }
  for (const font of [...absent, ...laterFonts()]) {
    await whenFree();
    await loadFonts([font]).catch((error) => console.warn('Rare characters are missing', error));
  }
  offerFonts(otherFonts());
}

/** Resolves when no picture is on its way. */
export function whenFree(): Promise<void> {
  return new Promise((resolve) => {
    const stopChecking = clock.every(CHECK_MS, () => {
      if (textures.isLoading) return;
      stopChecking();
      resolve();
    });
  });
}
