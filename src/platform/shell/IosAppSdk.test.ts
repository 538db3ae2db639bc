import { beforeEach, expect, test, vi } from 'vitest';
import { TextId } from '#app/language/TextId';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { answered, earn, openPage, startHost, takeNotes } from '../miniGame/testing/startHost';
import { IosAppSdk } from './IosAppSdk';
import { FakeIosApp } from './testing/FakeIosApp';

let app: FakeIosApp;
let sdk: IosAppSdk;

beforeEach(() => {
  openPage();
  app = new FakeIosApp();
  sdk = new IosAppSdk(app.page);
});

async function start(file: object = {}): Promise<void> {
  // The callback comes with the app's answer.
  expect(await startHost(sdk, file)).toBe(false);
  app.takeCalls();
  app.tell('E_OC_UUID', { openid: 'anna', appid: '7', channel: 'shop' });
}

test.each([
  { isWX: 0, question: 'getUUID', answer: 'E_OC_UUID', isTourist: false },
  { isWX: 1, question: 'getWxLogin', answer: 'E_OC_LOGIN', isTourist: true },
] as const)('$question logs the player in', async ({ isWX, question, answer, isTourist }) => {
  await startHost(sdk, { isWX });
  expect(app.takeCalls()).toEqual([[question]]);
  app.tell(answer, undefined);
  expect(UserController.getInstance().getModel().getOpenid()).toBeUndefined();
  app.tell(answer, { openid: 'vosktourist_1', appid: '7', channel: 'shop' });
  expect(UserController.getInstance().getModel().getOpenid()).toBe('vosktourist_1');
  expect([sdk.appid, sdk.combine_channel, sdk.isTourist]).toEqual(['7', 'shop', isTourist]);
});

test.each([
  { kind: 1, video: 'showRewardVideoAD', result: true, notes: ['earned', 'counted'] },
  { kind: 1, video: 'showRewardVideoAD', result: 2, notes: ['failed', `tip ${TextId.watchAdvertToTheEnd}`] },
  { kind: 2, video: 'showFullVideoAD', result: 2, notes: ['earned', 'counted'] },
  { kind: 2, video: 'showFullVideoAD', result: false, notes: ['failed', `tip ${TextId.watchedTooShort}`] },
  { kind: 3, video: 'showInsertVideoAD', result: 2, notes: ['earned', 'counted'] },
] as const)('$video that ends with $result: $notes', async ({ kind, video, result, notes }) => {
  await start();
  vi.spyOn(sdk, 'getCurAdType').mockReturnValue(kind);
  await earn(sdk);
  expect(app.takeCalls()).toEqual([[video, 5]]);
  app.tell('E_OC_REWARDAD', result);
  expect(takeNotes()).toEqual(['blur', 'focus', ...notes]);
});

test('who hears that there is no video can go on at once', async () => {
  await start();
  await earn(sdk);
  app.tell('E_AD_ERROR', false);
  expect(takeNotes()).toEqual(['blur', 'failed', `tip ${TextId.noVideoAvailable}`]);
  expect(LoadingIndicator.getInstance().isShow).toBe(false);
});

test('the app hears of a new player; some channels only show rewarded videos', async () => {
  await start();
  vi.spyOn(ownPlayer(), 'getNewUser').mockReturnValue(true as never);
  vi.stubGlobal('fetch', async () => Response.json({ shop: { type: 0, name: '商店' } }));
  await sdk.reportUserInfo();
  expect(app.takeCalls()).toEqual([
    ['reportNewUser', 'anna'],
    ['reportLogin', 'anna'],
    ['reportChannel', '商店'],
  ]);
  vi.spyOn(sdk, 'getCurAdType').mockReturnValue(0);
  await earn(sdk);
  expect(app.takeCalls()).toEqual([['showRewardVideoAD', 5]]);
});

test('a bound account is the one that counts from then on', async () => {
  await start();
  const user = UserController.getInstance();
  vi.spyOn(user, 'reqSetAuthorization').mockImplementation(() => {});
  const changed = vi.spyOn(user, 'changeAccount').mockImplementation(() => {});
  sdk.bindSocialQQ();
  app.tell('E_AUTH_CALLBACK', { openid: 'berta', name: 'Berta', isBind: true });
  await answered();
  expect([app.takeCalls(), changed.mock.lastCall]).toEqual([[['bindQQOpenId']], ['berta']]);
  expect(user.reqSetAuthorization).toHaveBeenCalledWith('Berta', '', 0);
});
