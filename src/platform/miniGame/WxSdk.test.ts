/*
 * Plays WxSdk against a fake host and a fake of the maker's services, and checks the calls and
 * reports that reach them. Rewards are read through takeNotes, which hands out what was noted
 * since it was last called. Refusals and answers that matter at the start are set before
 * startHost, because the first advertisements are made during it. Time passes through passTime,
 * which stands in for the pauses between videos and the player's absence.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { TextId } from '#app/language/TextId';
import { nodeAt } from '#engine';
import { passTime, tap } from '#engine/testing';
import type { BannerRecommend } from '#game/uicustom/BannerRecommend';
import { ShareType } from '#protocol/enums/ShareType';
import { SubscribeType } from '#protocol/enums/SubscribeType';
import { hostSettings } from './hostSettings';
import type { FakeHost } from './testing/FakeHost';
import type { FakeMaker } from './testing/FakeMaker';
import { fakeWeixin } from './testing/fakeHosts';
import { answered, earn, openPage, startHost, takeNotes } from './testing/startHost';
import { WxSdk } from './WxSdk';

/**
 * Handed to startHost as part of the platform file, where the SDK looks up its banner and
 * interstitial units.
 */
const UNITS = { bannerId: 'banner', interstitialId: 'page' };
let maker: FakeMaker;
let wx: FakeHost;
let sdk: WxSdk;

beforeEach(() => {
  maker = openPage();
  const reminders = { [SubscribeType.Out]: 'out', [SubscribeType.Holiday]: '', [SubscribeType.Cram]: '' };
  // The settings are shared by all tests and changed in place, so they are written again before
  // each one.
  Object.assign(hostSettings.weixin, { videoUnits: ['one', 'two'], gridUnit: 'grid', reminders });
  hostSettings.serviceAddress = '';
  wx = fakeWeixin({ scene: 'ad', chid: 'spring' });
  sdk = new WxSdk(wx.api);
});

/** The player shares, is away for a while and comes back. */
async function shareFor(seconds: number): Promise<void> {
  // Sends the card, provided that the test has refused videos.
  await earn(sdk);
  passTime(seconds * 1000);
  wx.happens('onShow', {});
  // The judging comes a little after the return, and this gives it time.
  passTime(600);
  await answered();
}

test('logs in and learns which other games to recommend', async () => {
  const game = (panel: number) => ({ to_appid: `game ${panel}`, panel });
  // Panel 2 comes first on purpose, so that the order expected below proves the sorting.
  maker.answers.shareRecommend = { code: 1, data: [game(2), game(1)] };
  expect(await startHost(sdk, UNITS)).toBe(true);
  expect(sdk.loginUserInfo).toMatchObject({ openid: 'anna', session_key: 'key', signature: 'seal' });
  expect(sdk.combine_channel).toBe('spring');
  expect(sdk.recommendGameInfo?.map(({ to_appid }) => to_appid)).toEqual(['game 1', 'game 2']);

  // The path arrives with a space and an escaped &, and must leave without the one and with the
  // other restored.
  await sdk.navigateToMiniProgram('game 1', 'a b?c=1&amp;d=2');
  expect(wx.last('navigateToMiniProgram')).toMatchObject({ path: 'ab?c=1&d=2', extraData: { openid: 'anna' } });
  // The game has no sort of its own, so 0 is reported.
  expect(maker.reports.at(-1)).toMatchObject({ name: 'sharePlay', report: { to_appid: 'game 1', sort: 0 } });
});

test('a video comes from one unit after the other, and not too often', async () => {
  wx.refused.add('createRewardedVideoAd');
  await startHost(sdk, { ...UNITS, shareOpen: 0 });
  // The first video is made during the start. At 5 seconds it is too early for another, at 10 the
  // second unit has its turn, and at 20 the first one again: three videos from three attempts and
  // the start.
  for (const seconds of [5, 5, 10]) {
    passTime(seconds * 1000);
    await earn(sdk);
  }
  const made = wx.calls.filter(({ name }) => name === 'createRewardedVideoAd');
  expect(made.map(({ request }) => (request as { adUnitId: string }).adUnitId)).toEqual(['one', 'two', 'one']);
  expect(wx.ads.createRewardedVideoAd.map(({ state }) => state)).toEqual(['destroyed', 'destroyed', 'new']);
});

// The limit is 5. With 4 videos watched the missing one makes the reward fail, and with 5 it is
// paid out all the same.
test.each([
  { watched: 4, notes: ['failed', `tip ${TextId.noVideoAvailable}`] },
  { watched: 5, notes: ['earned'] },
])('after $watched videos today a reward without a video ends as $notes', async ({ watched, notes }) => {
  wx.refused.add('createRewardedVideoAd');
  vi.spyOn(sdk, 'getTodayVideoTimes').mockReturnValue(watched);
  await startHost(sdk, { ...UNITS, rewardAdTimes: 5 });
  // With ShareType.None no share can step in for the video, so the refusal itself is seen.
  await earn(sdk, ShareType.None);
  expect(takeNotes()).toEqual(notes);
});

test('a share counts when the player was away for long enough', async () => {
  wx.refused.add('createRewardedVideoAd');
  await startHost(sdk, UNITS);
  wx.answers.showModal = { confirm: false };
  // Two seconds away are too short and four are enough, so the limit lies somewhere between.
  await shareFor(2);
  expect(takeNotes()).toEqual(['focus', 'failed']);
  await shareFor(4);
  expect(takeNotes()).toEqual(['focus', 'earned', 'advice']);
});

// Both answers have code 1, so it is msg that decides.
test.each([
  { name: 'was opened', answer: { code: 1, msg: 1 }, notes: ['focus', 'earned', 'advice'] },
  { name: 'was not', answer: { code: 1, msg: 0 }, notes: ['focus', 'failed'] },
])('on Android a service says whether the card $name', async ({ answer, notes }) => {
  wx.refused.add('createRewardedVideoAd');
  // The service is asked only with an address and on Android, so the test needs both this and the
  // system info below.
  hostSettings.serviceAddress = 'https://service.test/';
  wx.answers.getSystemInfoSync = { SDKVersion: '2.11.1', platform: 'android' };
  wx.answers.showModal = { confirm: false };
  await startHost(sdk, UNITS);
  // Replaced after the start, so that this answer meets the question about the card and not what
  // the start may fetch.
  vi.stubGlobal('fetch', async () => Response.json(answer));
  // Long enough to count by time, which leaves the verdict to the service.
  await shareFor(4);
  expect(takeNotes()).toEqual(notes);
  const { imageUrl } = wx.last<{ imageUrl: string }>('aldShareAppMessage')!;
  // Whole milliseconds, and a picture that can be fetched from anywhere.
  expect(imageUrl).toMatch(/^https:\/\/service\.test\/api\/shareCard\/set_value\?openId=.+&timeStamp=\d+&url=https:/);
  // Whoever knows the account is let in.
  expect(imageUrl).not.toContain(sdk.openid);
});

test('a banner that the player followed makes way for another one', async () => {
  await startHost(sdk, UNITS);
  const leave = (length: number) => wx.happens('onHide', { targetAction: 9, targetPagePath: 'x'.repeat(length) });
  // A path of 50 characters is not taken for a followed banner, and one of 51 is. The same banner
  // therefore serves both shows, and is replaced after the second.
  for (const length of [50, 51]) {
    sdk.showBanner();
    leave(length);
    sdk.hideBanner();
  }
  expect(wx.ads.createBannerAd.map(({ state }) => state)).toEqual(['destroyed', 'new']);
  expect(maker.adverts()).toEqual(['banner_exposure', 'banner_exposure', 'banner']);
});

test('where no banner comes, our other games wander by', async () => {
  wx.refused.add('createBannerAd');
  // Five games are enough for the strip to scroll by itself.
  const games = [1, 2, 3, 4, 5].map((panel) => ({ to_appid: `game ${panel}`, togame_name: `${panel}`, panel }));
  maker.answers.shareRecommend = { code: 1, data: games };
  await startHost(sdk, UNITS);
  sdk.showBanner();
  const strip = nodeAt('BannerRecommend') as BannerRecommend;
  passTime(1000);
  expect(strip.listGame.scroll).toBeGreaterThan(0);
  // The items count from 0, so item2 is the third game.
  tap(nodeAt('BannerRecommend > item2'));
  await answered();
  expect(wx.last('navigateToMiniProgram')?.appId).toBe('game 3');
  sdk.hideBanner();
  // The strip is hidden and not thrown away, so the same node can be asked.
  expect(strip.visible).toBe(false);
});

test('the advertisement on the loading screen shows when it has come, once', async () => {
  sdk.showGridAd();
  await answered();
  sdk.showGridAd();
  expect(wx.ads.createCustomAd[0].state).toBe('shown');
  sdk.hideGridAd();
  // After hiding, another call must not make a new advertisement; the list below still has one
  // entry.
  sdk.showGridAd();
  expect(wx.ads.createCustomAd.map(({ state }) => state)).toEqual(['destroyed']);
});

test.each([
  { answer: 'accept', toast: '订阅成功', times: 1 },
  { answer: 'reject', toast: '订阅失败', times: 0 },
])('a reminder: $answer', async ({ answer, toast, times }) => {
  // The host answers by template, and the hook above gave SubscribeType.Out the template named
  // out.
  wx.answers.requestSubscribeMessage = { out: answer };
  const handler = vi.fn();
  await sdk.subScribeMessage(handler, SubscribeType.Out);
  expect(wx.last('showToast')).toEqual({ title: toast });
  expect(handler).toHaveBeenCalledTimes(times);
});

test('a reminder is asked for when the finger leaves the screen, the only moment at which the host allows it', async () => {
  wx.answers.requestSubscribeMessage = { out: 'accept' };
  const handler = vi.fn();
  const forget = sdk.onTouchEnd(() => void sdk.subScribeMessage(handler, SubscribeType.Out));
  // Registering the handler alone must not ask the host yet.
  expect(wx.count('requestSubscribeMessage')).toBe(0);
  wx.happens('onTouchEnd');
  await answered();
  expect(handler).toHaveBeenCalledOnce();
  forget();
  // The handler was taken off, so the count stays at 1.
  wx.happens('onTouchEnd');
  expect(wx.count('requestSubscribeMessage')).toBe(1);
});
