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

export function fakeTT(appName = 'Douyin'): FakeHost {
  const ads = ['createInterstitialAd', 'createMoreGamesBanner', 'setMoreGamesInfo', 'showMoreGamesModal'];
  const player = ['login', 'getUserInfo', 'openAwemeUserProfile', 'getClipboardData', 'getGameRecorderManager'];
  const shares = ['updateShareMenu', 'onShareAppMessage', 'shareAppMessage'];
  const host = new FakeHost([...COMMON, ...ads, ...player, ...shares], {
    ...answers('2.0.0', {}),
    getSystemInfoSync: { SDKVersion: '2.0.0', platform: 'android', appName },
    login: { isLogin: true },
    getUserInfo: { userInfo: { nickName: '安娜', avatarUrl: 'face.png', gender: 1 } },
    openAwemeUserProfile: { hasFollowed: true },
    getClipboardData: { data: 'WELCOME' },
    getGameRecorderManager: () => recorder,
  });
  host.loadsAdsItself = true;
  // Starts and stops as soon as it is told to.
  const recorder = {
    start: () => host.happens('onStart'),
    stop: () => host.happens('onStop', { videoPath: 'video.mp4' }),
    onStart: (fn: () => void) => host.listen('onStart', fn),
    onStop: (fn: () => void) => host.listen('onStop', fn),
    onError: (fn: () => void) => host.listen('onError', fn),
  };
  return host;
}
