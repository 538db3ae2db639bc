// Runs in the page before the game: what each host puts there, with a fake behind it.
import { strFromU8, unzipSync } from 'fflate';
import type { FakeHost } from '#platform/miniGame/testing/FakeHost';
import { FakeMaker } from '#platform/miniGame/testing/FakeMaker';
import { fakeBilibili, fakeQQ, fakeTT, fakeWanba, fakeWeixin } from '#platform/miniGame/testing/fakeHosts';
import { fakeHuawei, fakeOppo, fakeVivo } from '#platform/quickGame/testing/fakeQuickGames';
import { FakeShell } from '#platform/shell/testing/FakeShell';
import type { HostName } from './hosts';

export interface HostInPage {
  fake: FakeHost | FakeShell;
  /** The player leaves the game, or is back. */
  look(isAway: boolean): void;
}

declare global {
  interface Window {
    host: HostInPage;
    /** How many pieces of music are playing. */
    music: number;
  }
}

const miniGame = (fake: FakeHost, globals: object): HostInPage => {
  Object.assign(globalThis, globals);
  return { fake, look: (isAway) => fake.happens(isAway ? 'onHide' : 'onShow', {}) };
};

const withMaker = (name: string, fake: FakeHost) => () => miniGame(fake, { [name]: fake.api, sdk: new FakeMaker() });

function bilibili(): HostInPage {
  const files: Record<string, string> = {};
  const fake = fakeBilibili(files);
  /** Archives hold what the server has for them. */
  const download = async (url: string) => {
    const answer = await fetch(url);
    if (!answer.ok) throw new Error(`There is no ${url}.`);
    if (!url.includes('.zip')) return;
    for (const name of Object.keys(files)) delete files[name];
    const unpacked = unzipSync(new Uint8Array(await answer.arrayBuffer()));
    for (const [name, content] of Object.entries(unpacked)) files[name] = strFromU8(content);
  };
  type Request = { url: string; success(file: object): void; fail(error: unknown): void };
  fake.api.downloadFile = ({ url, success, fail }: Request) =>
    download(url).then(() => success({ tempFilePath: 'download' }), fail);
  return miniGame(fake, { bl: fake.api });
}

function wanba(): HostInPage {
  const { page, qq, bridge } = fakeWanba('SQ');
  Object.assign(globalThis, page);
  return { fake: qq, look: (hidden) => bridge.happens('qbrowserVisibilityChange', { hidden }) };
}

function quickGame(fake: FakeHost, globals = {}): HostInPage {
  return miniGame(fake, { qg: fake.api, ...globals });
}

const FOCUS_CHANGE = 100;

function app(): HostInPage {
  const fake = new FakeShell();
  Object.assign(globalThis, { AppExt: fake.api });
  return { fake, look: (isAway) => fake.say(FOCUS_CHANGE, isAway ? 0 : 1) };
}

const pages: Record<HostName, () => HostInPage> = {
  qq: withMaker('qq', fakeQQ()),
  weixin: withMaker('wx', fakeWeixin()),
  tt: withMaker('tt', fakeTT()),
  bilibili,
  wanba,
  oppo: () => quickGame(fakeOppo(), { OPPO: true }),
  vivo: () => quickGame(fakeVivo()),
  huawei: () => quickGame(fakeHuawei(), { hbs: true }),
  app_pellam: app,
  app_android: app,
  app_haiwai: app,
  app_oppo: app,
  app_dunst: app,
};

function listenToMusic(): void {
  const source = AudioBufferSourceNode.prototype;
  const { start, stop } = source;
  window.music = 0;
  source.start = function (...when) {
    if (this.loop) window.music++;
    start.apply(this, when);
  };
  source.stop = function (...when) {
    if (this.loop) window.music--;
    stop.apply(this, when);
  };
}

export function openIn(name: HostName): void {
  window.host = pages[name]();
  listenToMusic();
}
