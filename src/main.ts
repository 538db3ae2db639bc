import { chooseLanguage } from '#app/language/chooseLanguage';
import { startNotice } from '#app/start/startNotice';
import { askForPatience, untilDone } from '#app/start/untilDone';
import { createHost } from '#platform/chooseHost';
import { pageQuery } from '#platform/pageQuery';

chooseLanguage(pageQuery().lan);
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
