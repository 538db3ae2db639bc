// Runs in the page before the game: what each host puts there, with a fake behind it.
import { strFromU8, unzipSync } from 'fflate';
import type { HostAudio } from '#platform/miniGame/HostSpeaker';
import type { FakeHost } from '#platform/miniGame/testing/FakeHost';
import { FakeMaker } from '#platform/miniGame/testing/FakeMaker';
import { fakeBilibili, fakeQQ, fakeTT, fakeWanba, fakeWeixin } from '#platform/miniGame/testing/fakeHosts';
import { NativeEventId } from '#platform/NativeEventId';
import { fakeHuawei, fakeOppo, fakeVivo } from '#platform/quickGame/testing/fakeQuickGames';
import { FakeShell } from '#platform/shell/testing/FakeShell';
import { type Receipt, testSignature } from '#protocol/testReceipt';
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

/**
 * The globals go straight onto the page's global object, so they have to be there before the
 * game's own scripts look for them. `look` turns leaving and coming back into the host's `onHide`
 * and `onShow` events.
 */
const miniGame = (fake: FakeHost, globals: object): HostInPage => {
  Object.assign(globalThis, globals);
  return { fake, look: (isAway) => fake.happens(isAway ? 'onHide' : 'onShow', {}) };
};

const withMaker = (name: string, fake: FakeHost) => () => {
  const sdk = new FakeMaker();
  // `openIn` sets this only on the host's fake, so the maker's kit has to get it here.
  sdk.isCareless = true;
  return miniGame(fake, { [name]: fake.api, sdk });
};

function bilibili(): HostInPage {
  const files: Record<string, string> = {};
  // The fake holds on to this very object. That is why a download empties and refills `files`
  // below: a new object would never reach the fake.
  const fake = fakeBilibili(files);
  /** Archives hold what the server has for them. */
  const download = async (url: string) => {
    const answer = await fetch(url);
    if (!answer.ok) throw new Error(`There is no ${url}.`);
    // Any other file only has to exist on the server; its content is not kept, and the download
    // still counts as a success.
    if (!url.includes('.zip')) return;
    for (const name of Object.keys(files)) delete files[name];
    const unpacked = unzipSync(new Uint8Array(await answer.arrayBuffer()));
    for (const [name, content] of Object.entries(unpacked)) files[name] = strFromU8(content);
  };
  type Request = { url: string; success(file: object): void; fail(error: unknown): void };
  // `fail` is the second argument of `then`, so it hears of a failed download but not of an error
  // thrown inside `success`.
  fake.api.downloadFile = ({ url, success, fail }: Request) =>
    download(url).then(() => success({ tempFilePath: 'download' }), fail);
  fake.api.createInnerAudioContext = hostAudio;
  return miniGame(fake, { bl: fake.api });
}

function hostAudio(): HostAudio {
  let isMusic = false;
  // Adds only the change, so that repeated calls don't count twice: play with `loop` gives +1,
  // playing again +0, stop -1, and another stop 0.
  const hear = (isHeard: boolean) => {
    window.music += Number(isHeard) - Number(isMusic);
    isMusic = isHeard;
  };
  return {
    src: '',
    loop: false,
    volume: 1,
    play(this: HostAudio) {
      // Read at the moment of playing, from the object itself, because the game sets `loop` after
      // it has got the object. Sounds that don't loop leave the count alone.
      hear(this.loop);
    },
    stop: () => hear(false),
    onEnded() {},
    offEnded() {},
  };
}

function wanba(): HostInPage {
  const { page, qq, bridge } = fakeWanba('SQ');
  Object.assign(globalThis, page);
  // Here the news comes through the bridge and not through the `qq` fake; `hidden` is true when
  // the player is away.
  return { fake: qq, look: (hidden) => bridge.happens('qbrowserVisibilityChange', { hidden }) };
}

function quickGame(fake: FakeHost, globals = {}): HostInPage {
  return miniGame(fake, { qg: fake.api, ...globals });
}

/** Says that it has taken the card when the player is back from sending it. */
function vivo(): HostInPage {
  const fake = fakeVivo();
  fake.api.share = ({ success }: { success(nothing: object): void }) => fake.listen('onShow', () => success({}));
  return quickGame(fake);
}

function app(): HostInPage {
  const fake = new FakeShell();
  openStore(fake);
  Object.assign(globalThis, { AppExt: fake.api });
  return { fake, look: (isAway) => fake.say(NativeEventId.FOCUS_CHANGE, isAway ? 0 : 1) };
}

/** Sells everything and takes no money. */
function openStore(shell: FakeShell): void {
  // Shared by the two steps of a purchase: `transferPay` notes what is bought, and `consumeAsync`
  // writes the receipt for it.
  const order = { skuId: '', orderId: 'TEST.1' };
  // The answer comes only after the game's running script has finished, as from a real shell, and
  // not in the middle of its call.
  const sayLater = (event: NativeEventId, ext: unknown) => queueMicrotask(() => shell.say(event, 0, ext));
  Object.assign(shell.answers, {
    shoInitSuccess: () => sayLater(NativeEventId.MALL_INFO, { first: { skuId: 's1_goods_recharge_01', price: '$1' } }),
    transferPay(skuId: string) {
      order.skuId = skuId;
      sayLater(NativeEventId.PURCHASE_REP, 0);
      sayLater(NativeEventId.PURCHASE_SUCCESS, { code: 0, ...order });
    },
    consumeAsync() {
      const accountId = window.game.player.getCharacterId();
      const receipt = { orderId: order.orderId, productId: order.skuId, accountId, purchaseTime: 0, purchaseState: 0 };
      // The signature belongs to exactly this text, so the same string is signed and sent.
      const data = JSON.stringify(receipt satisfies Receipt);
      sayLater(NativeEventId.COMSUME_SUCCESS, { code: 0, data, sign: testSignature(data) });
    },
  });
}

/**
 * The fakes given to `withMaker` are made as soon as this table is, whichever host is opened; the
 * others are made when their entry is called.
 */
const pages: Record<HostName, () => HostInPage> = {
  qq: withMaker('qq', fakeQQ()),
  weixin: withMaker('wx', fakeWeixin()),
  tt: withMaker('tt', fakeTT()),
  bilibili,
  wanba,
  oppo: () => quickGame(fakeOppo(), { OPPO: true }),
  vivo,
  huawei: () => quickGame(fakeHuawei(), { hbs: true }),
  app_pellam: app,
  app_android: app,
  app_haiwai: app,
  app_oppo: app,
  app_dunst: app,
};

/**
 * Counts looping sources only: other sounds end by themselves, without a `stop` that would take
 * them off again.
 */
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
  window.host.fake.isCareless = true;
  listenToMusic();
}
