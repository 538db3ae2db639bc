import { beforeEach, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { passTime } from '#engine/testing';
import { UserController } from '#session/UserController';
import { TTSdk } from './TTSdk';
import type { FakeHost } from './testing/FakeHost';
import type { FakeMaker } from './testing/FakeMaker';
import { fakeTT } from './testing/fakeHosts';
import { answered, earn, openPage, startHost, takeNotes } from './testing/startHost';

const UNITS = { adUnitId: 'video', interstitialId: 'page' };
let maker: FakeMaker;
let tt: FakeHost;
let sdk: TTSdk;

beforeEach(() => {
  maker = openPage();
  tt = fakeTT();
  sdk = new TTSdk(tt.api);
});

test.each([
  { name: 'whom the host knows', spoil: () => {}, openid: /^anna$/ },
  {
    name: 'who has not logged in',
    spoil: () => Object.assign(tt.answers, { login: { isLogin: false } }),
    openid: /^TT_/,
  },
  { name: 'who refuses to', spoil: () => tt.refused.add('login'), openid: /^TT_/ },
  { name: 'whom the maker does not know', spoil: () => (maker.answers.getVoskUserInfo = { code: 0 }), openid: /^TT_/ },
])('a player $name gets in', async ({ spoil, openid }) => {
  spoil();
  expect(await startHost(sdk, UNITS)).toBe(true);
  expect(sdk.openid).toMatch(openid);
  expect(sdk.isTourist).toBe(sdk.openid !== 'anna');
  expect(UserController.getInstance().getModel().getOpenid()).toBe(sdk.openid);
});

test('the first video plays as soon as it has come', async () => {
  await startHost(sdk, UNITS);
  await earn(sdk);
  const [video] = tt.ads.createRewardedVideoAd;
  expect([video.state, ...takeNotes()]).toEqual(['shown', 'blur']);
  video.happens('close', { isEnded: true });
  expect(takeNotes()).toEqual(['focus', 'earned', 'counted']);
});

test('a first video that was lost on its way comes when it is asked for again', async () => {
  tt.loadsAdsItself = false;
  await startHost(sdk, UNITS);
  await earn(sdk);
  await earn(sdk);
  tt.ads.createRewardedVideoAd[0].happens('close', { isEnded: true });
  expect(takeNotes()).toEqual(['blur', 'focus', 'earned', 'counted']);
});

test('when it does not come, the player is told and can share next time', async () => {
  tt.refused.add('createRewardedVideoAd');
  await startHost(sdk, UNITS);
  await earn(sdk);
  expect(takeNotes()).toEqual(['failed', `tip ${TextId.noVideoAvailable}`]);
  await earn(sdk);
  passTime(4000);
  tt.happens('onShow', { query: {} });
  passTime(600);
  await answered();
  expect(takeNotes()).toEqual(['focus', 'earned', 'advice']);
  expect(tt.last('shareAppMessage')).toMatchObject({ imageUrl: '', query: 'shareType=1&chaId=7' });
});

test.each([
  { name: 'agrees', refusal: null, confirm: true, result: ['安娜', 'done'] },
  { name: 'refuses and thinks again', refusal: { data: 1 }, confirm: true, result: ['安娜', 'done'] },
  { name: 'refuses', refusal: { data: 1 }, confirm: false, result: [`tip ${TextId.profilePermissionNeeded}`] },
  { name: 'is not asked', refusal: {}, confirm: false, result: ['done'] },
])('the name of a player who $name', async ({ refusal, confirm, result }) => {
  await startHost(sdk, UNITS);
  const seen: string[] = [];
  vi.spyOn(UserController.getInstance(), 'reqSetAuthorization').mockImplementation((name) => seen.push(name));
  tt.api.authorize = (request: { success(): void; fail(error: object): void }) =>
    refusal ? request.fail(refusal) : request.success();
  Object.assign(tt.answers, { showModal: { confirm }, openSetting: { authSetting: { 'scope.userInfo': true } } });
  await sdk.auth(() => seen.push('done'));
  expect([...seen, ...takeNotes()]).toEqual(result);
});

test('a recording is shared when it is long enough', async () => {
  await startHost(sdk, UNITS);
  vi.spyOn(UserController.getInstance().getModel(), 'getShareTimeMax').mockReturnValue(false);
  const reward = vi.spyOn(UserController.getInstance(), 'shareReward').mockImplementation(() => {});
  const shared: boolean[] = [];
  for (const seconds of [3, 4]) {
    sdk.startRecorder();
    expect(sdk.isRecordering).toBe(true);
    passTime(seconds * 1000 + 10);
    sdk.stopRecorder();
    sdk.shareRecoreder((isShared) => shared.push(isShared), 9);
    await answered();
  }
  expect([sdk.isRecordering, shared, takeNotes()]).toEqual([
    false,
    [false, true],
    [`tip ${TextId.recordingIsTooShort}`],
  ]);
  expect(tt.last('shareAppMessage')).toMatchObject({ channel: 'video', extra: { videoPath: 'video.mp4' } });
  expect(reward.mock.calls).toEqual([[9]]);

  // When it fails, he may try again or leave it.
  tt.refused.add('shareAppMessage');
  vi.spyOn(GameUtil, 'showAlertByKey').mockImplementation((_mode, _text, _again, leave) => leave?.());
  sdk.shareRecoreder((isShared) => shared.push(isShared));
  await answered();
  expect(shared.at(-1)).toBe(false);
});

test('full-page advertisements leave the player half a minute in peace', async () => {
  await startHost(sdk, UNITS);
  for (const seconds of [0, 29, 2]) {
    passTime(seconds * 1000);
    await sdk.showInterstitialAd();
  }
  expect(tt.count('createInterstitialAd')).toBe(2);
});

test('without a banner of its own the game shows the one for other games', async () => {
  await startHost(sdk, UNITS);
  sdk.showBanner();
  expect(tt.ads.createMoreGamesBanner[0].state).toBe('shown');
});

test("nobody is asked to follow the game's account in an app that doesn't open it", () => {
  expect([sdk.canFollowAccount, sdk.haveFriendRank]).toEqual([true, true]);
  delete tt.api.openAwemeUserProfile;
  const older = new TTSdk(tt.api);
  expect([older.canFollowAccount, older.haveFriendRank]).toEqual([false, true]);
  expect(new TTSdk(fakeTT('Toutiao').api).canFollowAccount).toBe(false);
});
