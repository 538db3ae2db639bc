import { loadFirstFonts } from '#app/language/fonts';
import { LanguageManager } from '#app/language/LanguageManager';
import { RES_PRELOAD, type ResourceList } from '#app/resource/resourceLists';
import { textures } from '#engine';

/** What even the first screen needs: letters, the texts that stand in the code, and the common controls. */
export async function loadFirstLook(): Promise<void> {
  await Promise.all([loadFirstFonts(), LanguageManager.getInstance().loadCodeTexts(), loadOrThrow(RES_PRELOAD)]);
  // Until the build's own list has come, the store knows only by this where these pictures are.
  textures.pictures = Object.fromEntries(
    RES_PRELOAD.flatMap((atlas) => textures.picturesOf(atlas).map((picture) => [picture, atlas])),
  );
}

/** Keeps the files for the whole run. */
export async function loadOrThrow(list: ResourceList): Promise<void> {
  if (await textures.acquire(list)) return;
  textures.release(list);
  throw new Error(`Missing: ${list.join(', ')}`);
}
