/*
 * Builds hosts for the tests, each on a FakeHost with its own functions and prepared answers. A
 * test hands the api to an SDK, then reads calls, changes answers or sets off events through the
 * FakeHost. Recording, files and an app's bridge need more than fixed answers, so objects written
 * here take their part. Every call makes new state, so no notes pass from one test to the next.
 */
import { FakeHost } from './FakeHost';

type Query = Record<string, string>;

/**
 * The names matter: FakeHost makes an advertisement for "create…Ad", "create…Box" or
 * "create…Banner", and keeps a function given to "on…" as a listener.
 */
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
/**
 * Apart from COMMON because fakeTT has neither of them.
 */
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
  // The name "aldOnShareAppMessage" doesn't begin with "on", so its function is only noted: a test
  // gets it with last(), not through happens().
  const shares = ['updateShareMenu', 'aldOnShareAppMessage', 'aldShareAppMessage'];
  // "offTouchEnd" takes away only the very function that "onTouchEnd" was given.
  const reminders = ['onTouchEnd', 'offTouchEnd', 'requestSubscribeMessage', 'requestSubscribeSystemMessage'];
  const more = [...reminders, 'exitMiniProgram'];
  const host = new FakeHost([...COMMON, ...ALBUM, ...own, ...shares, ...more], answers('2.11.1', query));
  // Advertisements load by themselves on a timer, which leaves the game time to set its listeners
  // first. On fakeQQ they wait for load().
  host.loadsAdsItself = true;
  return host;
}

export function fakeTT(appName = 'Douyin'): FakeHost {
  const ads = ['createInterstitialAd', 'createMoreGamesBanner', 'setMoreGamesInfo', 'showMoreGamesModal'];
  const player = ['login', 'getUserInfo', 'openAwemeUserProfile', 'getClipboardData', 'getGameRecorderManager'];
  const shares = ['updateShareMenu', 'onShareAppMessage', 'shareAppMessage'];
  // Later keys win, so the getSystemInfoSync below replaces the one from answers().
  const host = new FakeHost([...COMMON, ...ads, ...player, ...shares], {
    ...answers('2.0.0', {}),
    getSystemInfoSync: { SDKVersion: '2.0.0', platform: 'android', appName },
    login: { isLogin: true },
    getUserInfo: { userInfo: { nickName: '安娜', avatarUrl: 'face.png', gender: 1 } },
    openAwemeUserProfile: { hasFollowed: true },
    getClipboardData: { data: 'WELCOME' },
    // A function, since recorder is declared only after the host it needs; naming it here directly
    // would throw.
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

/** Its files are the given ones, wherever they are downloaded from. */
export function fakeBilibili(files: Record<string, string> = {}): FakeHost {
  const player = [
    'login',
    'request',
    'getGameFollowingStatus',
    'onGameFollowedFromMenu',
    'reportEvent',
    'getSystemInfo',
  ];
  const shares = ['onShareAppMessage', 'shareAppMessage', 'downloadFile', 'subscribeAppMsg', 'addColorSign'];
  const host = new FakeHost([...COMMON, ...ALBUM, ...player, ...shares, 'exitMiniProgram'], {
    ...answers('1.0.0', {}),
    login: { code: 'c' },
    request: { data: { data: JSON.stringify({ openid: 'anna' }) } },
    getGameFollowingStatus: { follow: false },
    getSystemInfo: { windowWidth: 375, windowHeight: 667 },
    downloadFile: { tempFilePath: 'download' },
  });
  host.loadsAdsItself = true;
  type FileRequest = { filePath: string; success(answer: object): void };
  // Begins with a file from an earlier download, which readdir goes on listing unless rmdirSync
  // has emptied the folder before unzip.
  let unpacked: string[] = ['old.json'];
  const system = {
    rmdirSync: () => (unpacked = []),
    unzip: ({ success }: FileRequest) => {
      unpacked.push(...Object.keys(files));
      success({});
    },
    readdir: ({ success }: FileRequest) => success({ files: unpacked }),
    // The folder is cut off to find the file: "user/a.json" gives files["a.json"]. These answers
    // come at once, unlike those of FakeHost.
    readFile: ({ filePath, success }: FileRequest) => success({ data: files[filePath.replace('user/', '')] }),
  };
  // Added by hand because FakeHost makes nothing but functions, and env is a plain value. Calls of
  // getFileSystemManager aren't noted.
  Object.assign(host.api, { env: { USER_DATA_PATH: 'user' }, getFileSystemManager: () => system });
  return host;
}

/** A page in an app, with the app's bridge and the part of another host's object that there is. */
export function fakeWanba(app: string, platform = 1) {
  const qq = fakeQQ();
  const bridge = new FakeHost(['invoke', 'setClipboard', 'canIShow']);
  const shared: { how: string; card: Record<string, unknown> }[] = [];
  /** How the next share ends. */
  const result = { retCode: 0 };
  // Notes the card at once but answers later, twice if qq is careless. The result is handed over
  // as the same object, so a retCode changed before then still counts.
  const share = (how: string) => (card: Record<string, unknown>, answer: (result: object) => void) => {
    shared.push({ how, card });
    qq.answerLater(() => answer(result));
  };
  const page = {
    qq: qq.api,
    mqq: {
      ...bridge.api,
      callback: (fn: () => void) => fn,
      // Listeners are kept by the bridge, so a test sets off these events with bridge.happens(),
      // not qq.happens().
      addEventListener: (event: string, fn: () => void) => bridge.listen(event, fn),
      ui: { showShareMenu: share('menu'), shareArkMessage: share('chat') },
      data: bridge.api,
    },
    OPEN_DATA: {
      openid: 'anna',
      openkey: 'key',
      platform,
      appid: '1',
      pf: 'p',
      appurl: 'shareType=1&chaId=42',
      shareurl: 'https://app.test/?id=1',
      qua: { app },
    },
    getOpenKey: (onKey: () => void) => onKey(),
  };
  return { page, qq, bridge, shared, result };
}
