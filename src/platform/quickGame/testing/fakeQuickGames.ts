import { FakeHost } from '../../miniGame/testing/FakeHost';

const COMMON = [
  'getSystemInfoSync',
  'getLaunchOptionsSync',
  'onShow',
  'onHide',
  'onAudioInterruptionBegin',
  'onAudioInterruptionEnd',
  'createRewardedVideoAd',
  'createBannerAd',
  'showModal',
  'showToast',
  'setClipboardData',
];

const NEWEST = { platformVersionCode: 1076, safeArea: { height: 700 } };

export function fakeOppo(system: object = NEWEST): FakeHost {
  const ads = ['createInterstitialAd', 'createNativeAd', 'createGamePortalAd', 'navigateToMiniGame'];
  const player = ['login', 'reportMonitor', 'setLoadingProgress', 'loadingComplete', 'authorize', 'subscribeAppMsg'];
  return new FakeHost([...COMMON, ...ads, ...player], {
    getSystemInfoSync: system,
    login: { uid: 'anna', nickName: '安娜', avatar: 'anna.png', sex: '女' },
  });
}

export function fakeVivo(): FakeHost {
  const own = ['request', 'share', 'showDialog', 'hasShortcutInstalled'];
  const user = { openId: 'anna', nickName: '安娜', smallAvatar: 'anna.png', gender: 2 };
  const host = new FakeHost([...COMMON, ...own], {
    getSystemInfoSync: NEWEST,
    request: { data: { data: { data: user } } },
    hasShortcutInstalled: false,
  });
  host.api.createShortcutButton = () => ({ show() {}, hide() {}, destroy() {}, onTap() {} });
  // The only question of this host that a promise answers.
  host.api.login = async () => {
    if (host.refused.has('login')) throw new Error('no');
    return { data: { token: 'a&b' } };
  };
  return host;
}

export function fakeHuawei(): FakeHost {
  const consent = ['setUnderAgeOfPromise', 'requestConsentUpdate', 'setConsentStatus', 'setNonPersonalizedAd'];
  return new FakeHost([...COMMON, ...consent, 'gameLoginWithReal', 'exitApplication', 'showLoading', 'hideLoading'], {
    getSystemInfoSync: NEWEST,
    requestConsentUpdate: { consentStatus: 2 },
    gameLoginWithReal: { playerId: 'anna', displayName: '安娜' },
    showModal: { confirm: true },
  });
}
