import { chooseLanguage } from '#app/language/chooseLanguage';
import { firstFonts } from '#app/language/fontFiles';
import { LanguageCode, LanguagePath } from '#app/language/LanguagePath';
import { pageQuery } from '#app/start/pageQuery';
import { reload } from '#app/start/reload';
import { startNotice } from '#app/start/startNotice';
import { askForPatience, tapOrPause, untilDone } from '#app/start/untilDone';
import { createHost } from '#platform/chooseHost';

chooseLanguage(pageQuery().lan);
// Some characters have another shape in each script.
document.documentElement.lang = LanguagePath.lan === LanguageCode.lan_cn ? 'zh-Hans' : 'zh-Hant';
fetchAhead(firstFonts().map(({ url }) => url));

// The page shows its loading mark while the game itself, by far the larger part, is fetched.
const [sdk, { AppEntry }] = await Promise.all([createHost(), import('#app/start/AppEntry')]).catch(async (error) => {
  console.error(error);
  await askForPatience(2000);
  // A browser doesn't ask again for a script that has failed: the page is loaded anew, as soon as it can be.
  await untilDone(() => fetch(location.href, { method: 'HEAD' }));
  return reload();
});

if (sdk) new AppEntry(sdk).start().catch(offerNewStart);
else startNotice.say('noHost');

async function offerNewStart(error: unknown): Promise<void> {
  console.error(error);
  startNotice.say('stopped');
  await tapOrPause();
  await reload();
}

/** The letters are as large as the game's code: they travel side by side. */
function fetchAhead(fonts: string[]): void {
  for (const href of fonts) {
    const link = document.createElement('link');
    document.head.append(Object.assign(link, { rel: 'preload', as: 'font', crossOrigin: 'anonymous', href }));
  }
}
