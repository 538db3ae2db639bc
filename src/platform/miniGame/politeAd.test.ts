/*
 * Runs every host's SDK against two kinds of broken advertisements, twelve cases in all. The fake
 * host is told its trouble, the SDK starts on its api, and the notes taken at the end show how the
 * wish for a reward came out. Starting has to succeed in both cases.
 */
import { expect, test } from 'vitest';
import { HuaweiSdk } from '../quickGame/HuaweiSdk';
import { OppoSdk } from '../quickGame/OppoSdk';
import { fakeHuawei, fakeOppo } from '../quickGame/testing/fakeQuickGames';
import { BiliSdk } from './BiliSdk';
import { hostSettings } from './hostSettings';
import { QQSdk } from './QQSdk';
import { TTSdk } from './TTSdk';
import { fakeBilibili, fakeQQ, fakeTT, fakeWeixin } from './testing/fakeHosts';
import { earn, openPage, startHost, takeNotes } from './testing/startHost';
import { WxSdk } from './WxSdk';

const UNITS = { adUnitId: 'video', bannerId: 'banner', interstitialId: 'page', insertId: 'page', appBoxId: 'box' };

const hosts = [
  { name: 'WeChat', fake: fakeWeixin, Sdk: WxSdk },
  { name: 'QQ', fake: fakeQQ, Sdk: QQSdk },
  { name: 'ByteDance', fake: fakeTT, Sdk: TTSdk },
  { name: 'Bilibili', fake: fakeBilibili, Sdk: BiliSdk },
  { name: 'Huawei', fake: fakeHuawei, Sdk: HuaweiSdk },
  { name: 'OPPO', fake: fakeOppo, Sdk: OppoSdk },
];

test.each(hosts.flatMap((host) => (['throws', 'says nothing'] as const).map((trouble) => ({ ...host, trouble }))))(
  'on $name an advertisement that $trouble keeps nobody out, and a wish for one ends',
  async ({ fake, Sdk, trouble }) => {
    openPage();
    Object.assign(hostSettings.weixin, { videoUnits: ['one'], gridUnit: 'grid' });
    const host = fake();
    // Set before the SDK exists, because a FakeHost looks at its trouble at the moment an
    // advertisement is made.
    host.trouble = trouble;
    // With the default "long" the video would never close by itself, and the wish would stay open.
    host.video = 'watched';
    host.answers.requestConsentUpdate = {};
    const sdk = new Sdk(host.api);
    expect(await startHost(sdk, { ...UNITS, shareOpen: 0 })).toBe(true);
    await earn(sdk);
    sdk.showBanner();
    sdk.hideBanner();
    expect(takeNotes()).toEqual(expect.arrayContaining([trouble === 'throws' ? 'failed' : 'earned']));
  },
);
