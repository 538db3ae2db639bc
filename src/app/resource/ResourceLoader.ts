import { Singleton } from '#app/base/Singleton';
import { textures } from '#engine';
import { formatAtlasUrl } from './formatPath';
import type { ResourceList } from './resourceLists';
import { isBuilt } from './versionMap';

/** Loads and releases the pictures that screens name in their resource lists. What two screens use stays until the last has gone. */
export class ResourceLoader extends Singleton {
  /** `onProgress` gets the loaded fraction, from 0 to 1. */
  load(list: ResourceList | string, onComplete?: () => void, onProgress?: (fraction: number) => void): void {
    textures.acquire(addresses(list), onProgress).then(onComplete);
  }

  /** Fetches what will soon be shown: the store keeps it for a while. */
  fetchAhead(list: ResourceList, onComplete?: () => void): void {
    this.load(list, () => {
      this.clearRes(list);
      onComplete?.();
    });
  }

  clearRes(list: ResourceList | string): void {
    textures.release(addresses(list));
  }
}

/** A list may name an atlas whose pictures the build has put elsewhere; they come when they are shown. */
const addresses = (list: ResourceList | string) => [list].flat().map(formatAtlasUrl).filter(isBuilt);
