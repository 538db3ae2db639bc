import { FakeHost } from './FakeHost';

type Query = Record<string, string>;

const COMMON = [
  'getSystemInfoSync',
  'getLaunchOptionsSync',
  'getUpdateManager',
  'onShow',
  'onHide',
  'onAudioInterruptionBegin',
  'onAudioInterruptionEnd',
  'createRewardedVideoAd',
  'createBannerAd',
  'showShareMenu',
  'showModal',
  'showLoading',
  'hideLoading',
  'showToast',
  'authorize',
  'openSetting',
  'setUserCloudStorage',
  'setClipboardData',
  'navigateToMiniProgram',
];
const ALBUM = ['saveImageToPhotosAlbum', 'previewImage'];

const answers = (version: string, query: Query) => ({
  getSystemInfoSync: { SDKVersion: version, platform: 'ios' },
  getLaunchOptionsSync: { query },
  showModal: { confirm: true },
});

export function fakeQQ(query: Query = {}): FakeHost {
  const own = ['createAppBox', 'updateShareMenu', 'onShareAppMessage', 'shareAppMessage', 'createUserInfoButton'];
  const more = ['exitMiniProgram', 'subscribeAppMsg', 'addColorSign'];
  return new FakeHost([...COMMON, ...ALBUM, ...own, ...more], answers('1.7.1', query));
}

export function fakeWeixin(query: Query = {}): FakeHost {
  const own = ['createInterstitialAd', 'createCustomAd', 'createGameClubButton', 'createUserInfoButton'];
  const shares = ['updateShareMenu', 'aldOnShareAppMessage', 'aldShareAppMessage'];
  const more = ['exitMiniProgram', 'requestSubscribeMessage', 'requestSubscribeSystemMessage'];
  const host = new FakeHost([...COMMON, ...ALBUM, ...own, ...shares, ...more], answers('2.11.1', query));
  host.loadsAdsItself = true;
  return host;
}
