import type { CDPSession } from 'playwright-core';
import { FakeHost } from '#platform/miniGame/testing/FakeHost';
import { FakeMaker } from '#platform/miniGame/testing/FakeMaker';
import { fakeQQ } from '#platform/miniGame/testing/fakeHosts';

const PLATFORM_FILE = { adUnitId: 'video', adOpen: 1, shareOpen: 1, adTime: 30, consoleEnable: 1 };

/** Makes the page believe that QQ shows it. The host's side is the page's global `host`. */
export async function openInQQ(devtools: CDPSession): Promise<void> {
  const { api, answers } = fakeQQ();
  const source = `
    globalThis.__name = (marked) => marked;
    globalThis.host = new (${FakeHost})(${JSON.stringify(Object.keys(api))}, ${JSON.stringify(answers)});
    globalThis.qq = host.api;
    globalThis.sdk = new (${FakeMaker})();
    const fetchFile = globalThis.fetch;
    globalThis.fetch = async (address, ...more) =>
      String(address).startsWith('qq/platform.json')
        ? Response.json({ ...${JSON.stringify(PLATFORM_FILE)}, servers: [location.host] })
        : fetchFile(address, ...more);
  `;
  await devtools.send('Page.enable');
  await devtools.send('Page.addScriptToEvaluateOnNewDocument', { source });
}
