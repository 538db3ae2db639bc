import { chooseLanguage } from '#app/language/chooseLanguage';
import { firstFonts } from '#app/language/fontFiles';
import { pageQuery } from '#app/start/pageQuery';
import { startNotice } from '#app/start/startNotice';
import { askForPatience, untilDone } from '#app/start/untilDone';
import { createHost } from '#platform/chooseHost';

chooseLanguage(pageQuery().lan);
fetchAhead(firstFonts().map(({ url }) => url));

// The page shows its loading mark while the game itself, by far the larger part, is fetched.
try {
  const [sdk, { AppEntry }] = await Promise.all([createHost(), import('#app/start/AppEntry')]);
  if (sdk) new AppEntry(sdk).start();
  else startNotice.say('noHost');
} catch (error) {
  console.error(error);
  await askForPatience(2000);
  // A browser doesn't ask again for a script that has failed: the page is loaded anew, as soon as it can be.
  await untilDone(() => fetch(location.href, { method: 'HEAD' }));
  location.reload();
}

/** The letters are as large as the game's code: they travel side by side. */
function fetchAhead(fonts: string[]): void {
  for (const href of fonts) {
    const link = document.createElement('link');
    document.head.append(Object.assign(link, { rel: 'preload', as: 'font', crossOrigin: 'anonymous', href }));
  }
}
