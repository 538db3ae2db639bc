import { chooseLanguage } from '#app/language/chooseLanguage';
import { firstFonts } from '#app/language/fontFiles';
import { LanguageCode, LanguagePath } from '#app/language/LanguagePath';
import { isMissingScript } from '#app/start/importLate';
import { pageQuery } from '#app/start/pageQuery';
import { reload } from '#app/start/reload';
import { startNotice } from '#app/start/startNotice';
import { askForPatience, tapOrPause, untilDone } from '#app/start/untilDone';
import { fetchInTime } from '#engine/fetchInTime';
import { createHost } from '#platform/chooseHost';

chooseLanguage(pageQuery().lan);
// Some characters have another shape in each script.
document.documentElement.lang = LanguagePath.lan === LanguageCode.lan_cn ? 'zh-Hans' : 'zh-Hant';
fetchAhead(firstFonts().map(({ url }) => url));

// The page shows its loading mark while the game itself, by far the larger part, is fetched.
const [sdk, { AppEntry }] = await fetchGame().catch(beginAnew);

if (sdk) new AppEntry(sdk).start().catch(offerNewStart);
else startNotice.say('noHost');

async function fetchGame() {
  // Browsers learned this last of all that the older ones are taught.
  if (!('toSorted' in Array.prototype)) await import('#app/start/olderBrowsers');
  return Promise.all([createHost(), import('#app/start/AppEntry')]);
}

/** A browser doesn't ask again for a script that has failed: the page is loaded anew, as soon as it can be. */
async function beginAnew(error: unknown): Promise<never> {
  console.error(error);
  await askForPatience(2000);
  await untilDone(() => fetchInTime(location.href, { method: 'HEAD' }));
  return reload();
}

async function offerNewStart(error: unknown): Promise<void> {
  if (isMissingScript(error)) return beginAnew(error);
  console.error(error);
  startNotice.say(/No available renderer/.test(String(error)) ? 'noDrawing' : 'stopped');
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
