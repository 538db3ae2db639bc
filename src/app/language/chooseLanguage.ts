import { deviceStorage } from '#app/storage/deviceStorage';
import { StorageKey } from '#app/storage/StorageKey';
import { type Language, LanguageCode, LanguagePath } from './LanguagePath';

const languages: readonly string[] = Object.values(LanguageCode);

/** For the whole run: the player's own choice counts first, then the page's address. */
export function chooseLanguage(query: string | undefined): void {
  const wanted = deviceStorage.read(StorageKey.LANGUAGE_TYPE) || query || '';
  LanguagePath.lan = languages.includes(wanted) ? (wanted as Language) : LanguageCode.lan_cht;
  deviceStorage.write(StorageKey.LANGUAGE_TYPE, LanguagePath.lan);
}
