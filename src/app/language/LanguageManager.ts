import { Singleton } from '#app/base/Singleton';
import { formatAtlasUrl } from '#app/resource/formatPath';
import { fileAddress } from '#app/resource/versionMap';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { engineHooks } from '#engine';
import { type Language, LanguageCode, LanguagePath } from './LanguagePath';

const languages: readonly string[] = Object.values(LanguageCode);

/** Chooses the language for the whole run; a change takes effect when the page is loaded anew. */
export class LanguageManager extends Singleton {
  init(): void {
    const storage = LocalStorageManager.getInstance();
    const query = new URLSearchParams(globalThis.location?.search).get('lan');
    const wanted = storage.getData(StorageKey.LANGUAGE_TYPE) || query || '';
    LanguagePath.lan = languages.includes(wanted) ? (wanted as Language) : LanguageCode.lan_cht;
    storage.setData(StorageKey.LANGUAGE_TYPE, LanguagePath.lan);
    engineHooks.path = formatAtlasUrl;
    engineHooks.url = fileAddress;
  }
}
