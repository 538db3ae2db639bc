import { FakeHost } from './FakeHost';

export const qqFunctions = [
  'getSystemInfoSync',
  'getLaunchOptionsSync',
  'getUpdateManager',
  'onShow',
  'onHide',
  'onAudioInterruptionBegin',
  'onAudioInterruptionEnd',
  'createRewardedVideoAd',
  'createBannerAd',
  'createAppBox',
  'showShareMenu',
  'updateShareMenu',
  'onShareAppMessage',
  'shareAppMessage',
  'showModal',
  'showLoading',
  'hideLoading',
  'showToast',
  'authorize',
  'openSetting',
  'createUserInfoButton',
  'setUserCloudStorage',
  'setClipboardData',
  'saveImageToPhotosAlbum',
  'previewImage',
  'navigateToMiniProgram',
  'exitMiniProgram',
  'subscribeAppMsg',
  'addColorSign',
];

export const fakeQQ = (query: Record<string, string> = {}) =>
  new FakeHost(qqFunctions, {
    getSystemInfoSync: { SDKVersion: '1.7.1', platform: 'android' },
    getLaunchOptionsSync: { query },
    showModal: { confirm: true },
    openSetting: { authSetting: { 'scope.appMsgSubscribed': 1 } },
  });
