import { beforeEach, expect, test, vi } from 'vitest';
import { BiliSdk } from './miniGame/BiliSdk';
import { QQSdk } from './miniGame/QQSdk';
import { TTSdk } from './miniGame/TTSdk';
import { fakeBilibili, fakeQQ, fakeTT, fakeWanba, fakeWeixin } from './miniGame/testing/fakeHosts';
import { openPage } from './miniGame/testing/startHost';
import { type WanbaPage, WanbaSdk } from './miniGame/WanbaSdk';
import { WxSdk } from './miniGame/WxSdk';
import { PlatformSdk } from './PlatformSdk';
import { HuaweiSdk } from './quickGame/HuaweiSdk';
import { OppoSdk } from './quickGame/OppoSdk';
import { fakeHuawei, fakeOppo, fakeVivo } from './quickGame/testing/fakeQuickGames';
import { VivoSdk } from './quickGame/VivoSdk';
import { AppAndroidSdk } from './shell/AppAndroidSdk';
import { AppDunstSdk } from './shell/AppDunstSdk';
import { AppHaiwaiSdk } from './shell/AppHaiwaiSdk';
import { AppOppoSdk } from './shell/AppOppoSdk';
import { AppPellamSdk } from './shell/AppPellamSdk';
import { IosAppSdk } from './shell/IosAppSdk';
import { FakeIosApp } from './shell/testing/FakeIosApp';
import { TestSdk } from './TestSdk';
import { WebSdk } from './WebSdk';

const adapters = {
  test: () => new TestSdk(),
  web: () => new WebSdk(),
  weixin: () => new WxSdk(fakeWeixin().api),
  qq: () => new QQSdk(fakeQQ().api),
  tt: () => new TTSdk(fakeTT().api),
  bilibili: () => new BiliSdk(fakeBilibili().api),
  wanba: () => new WanbaSdk(fakeWanba('qq').page as unknown as WanbaPage),
  oppo: () => new OppoSdk(fakeOppo().api),
  vivo: () => new VivoSdk(fakeVivo().api as never),
  huawei: () => new HuaweiSdk(fakeHuawei().api),
  ios: () => new IosAppSdk(new FakeIosApp().page),
  app_android: () => new AppAndroidSdk(),
  app_pellam: () => new AppPellamSdk(),
  app_haiwai: () => new AppHaiwaiSdk(),
  app_oppo: () => new AppOppoSdk(),
  app_dunst: () => new AppDunstSdk(),
};
type Host = keyof typeof adapters;
const androidApps: Host[] = ['app_android', 'app_pellam', 'app_haiwai', 'app_oppo', 'app_dunst'];

beforeEach(() => {
  openPage();
  vi.stubGlobal('location', { search: '' });
});

/** The hosts that differ from the others, and how. */
test.each<[keyof PlatformSdk, Partial<Record<Host, unknown>>]>([
  ['isForTesters', { test: true }],
  ['asksForAccount', { test: true, web: true }],
  ['showsOwnFace', { tt: false }],
  ['havePlayerGroup', { qq: true }],
  ['canBindAccount', { ios: true, app_android: true, app_pellam: true, app_haiwai: true }],
  ['haveShare', { oppo: false, huawei: false, ios: false, ...all(androidApps, false) }],
  ['haveInvite', { tt: false, oppo: false, vivo: false, huawei: false, ios: false, ...all(androidApps, false) }],
  ['haveFriendRank', { weixin: true, qq: true, tt: true }],
  ['haveFriendGifts', { weixin: true }],
  ['advertIcon', { tt: 'common/tt_ad.png' }],
  ['asksBeforeUpgradeVideo', { tt: true }],
  ['plainWay', { tt: 'button', huawei: 'button', app_haiwai: 'button', oppo: 'linkAtOnce' }],
  ['haveCrossOnOffer', { tt: true }],
  ['haveBannerBelowIncome', { weixin: false }],
  ['haveNativeAds', { oppo: true }],
  ['canRecord', { tt: true }],
  ['canSavePictures', { oppo: false }],
  ['suggestsScreenshots', { oppo: false, ...all(androidApps, false) }],
  ['sharesPhotosAtOnce', { tt: false }],
  ['haveHomeCamera', { test: true, ...all(androidApps, true) }],
  ['haveCz', { test: true, app_haiwai: true }],
  ['haveRedPacketForAll', { weixin: false }],
  ['haveRedBag', { test: true, qq: true }],
  ['offerChannel', { weixin: 1 }],
  ['reminderQuestion', { weixin: 'atTouchEnd', qq: 'afterwards', test: 'never' }],
  ['moreGame', { weixin: true, qq: true, tt: true }],
  ['havePromotedGames', { weixin: true }],
  ['haveLeisureGames', { app_oppo: true }],
  ['unpacksTables', { bilibili: true }],
  ['showsOutingPicture', { bilibili: true }],
  ['showsRightsHolder', { huawei: true }],
  ['showsPlayAdvice', { app_haiwai: false }],
  ['reportsToMaker', { weixin: true }],
])('%s', (ability, different) => {
  const found = Object.entries(adapters).map(([host, adapter]) => [host, adapter()[ability]]);
  const usual = new PlatformSdk()[ability];
  expect(Object.fromEntries(found.filter(([, value]) => value !== usual))).toEqual(different);
});

function all(hosts: readonly Host[], value: unknown): Partial<Record<Host, unknown>> {
  return Object.fromEntries(hosts.map((host) => [host, value]));
}
