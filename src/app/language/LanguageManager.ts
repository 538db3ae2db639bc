import { Singleton } from '#app/base/Singleton';
import { fetchJson } from '#app/resource/fetchFile';
import { formatAtlasUrl, formatUrl } from '#app/resource/formatPath';
import { RES_CONFIG } from '#app/resource/resourceLists';
import { fileAddress, type VersionMap } from '#app/resource/versionMap';
import { pageQuery } from '#app/start/pageQuery';
import { engineHooks } from '#engine';
import { chooseLanguage } from './chooseLanguage';
import { LanguageCode, LanguagePath } from './LanguagePath';
import { useServerTexts } from './serverTexts';
import { tr } from './tr';

/** What this edition says instead of simplified texts: those that stand in the code, and those that the server sends. */
interface OtherWordings {
  written: Readonly<Record<string, string>>;
  spoken: Readonly<Record<string, string>>;
}

/** Makes the running game use one language throughout. A change takes effect when the page is loaded anew. */
export class LanguageManager extends Singleton {
  init(): void {
    chooseLanguage(pageQuery().lan);
    engineHooks.path = formatAtlasUrl;
    engineHooks.url = fileAddress;
  }

  /** Layouts and code are written in simplified Chinese; the other editions replace these texts. */
  async loadCodeTexts(): Promise<void> {
    if (LanguagePath.lan === LanguageCode.lan_cn) return;
    const { written, spoken } = await fetchJson<OtherWordings>(fileAddress('cht/res/config/texts.json'));
    engineHooks.text = (text) => written[text] ?? text;
    useServerTexts(spoken);
    document.title = tr('慢慢长大');
  }

  /** A language may be known and yet have no texts: the game then speaks the default one. */
  useBuiltEdition({ files }: VersionMap): void {
    if (!RES_CONFIG.every((file) => formatUrl(file) in files)) LanguagePath.lan = LanguageCode.lan_cht;
  }
}
