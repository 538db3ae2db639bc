import type { CDPSession } from 'playwright-core';
import { FakeHost } from '#platform/miniGame/testing/FakeHost';
import { FakeMaker } from '#platform/miniGame/testing/FakeMaker';
import { fakeQQ } from '#platform/miniGame/testing/fakeHosts';
import { fakeHuawei } from '#platform/quickGame/testing/fakeQuickGames';

/** Makes the page believe that a host shows it, which it knows by some globals. The host's side is the global `host`. */
const openIn =
  ({ api, answers }: FakeHost, globals: string) =>
  async (devtools: CDPSession): Promise<void> => {
    const source = `
    globalThis.__name = (marked) => marked;
    globalThis.host = new (${FakeHost})(${JSON.stringify(Object.keys(api))}, ${JSON.stringify(answers)});
    Object.assign(globalThis, ${globals});
  `;
    await devtools.send('Page.enable');
    await devtools.send('Page.addScriptToEvaluateOnNewDocument', { source });
  };

export const openInQQ = openIn(fakeQQ(), `{ qq: host.api, sdk: new (${FakeMaker})() }`);
export const openInHuawei = openIn(fakeHuawei(), '{ hbs: true, qg: host.api }');
