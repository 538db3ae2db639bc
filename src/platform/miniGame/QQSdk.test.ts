import { beforeEach, expect, test, vi } from 'vitest';
import { TextId } from '#app/language/TextId';
import { BannerTipsManager } from '#app/tips/BannerTipsManager';
import { stage } from '#engine';
import { passTime } from '#engine/testing';
import { SubscribeType } from '#protocol/enums/SubscribeType';
import { UserController } from '#session/UserController';
import { QQSdk } from './QQSdk';
import type { FakeHost } from './testing/FakeHost';
import type { FakeMaker } from './testing/FakeMaker';
import { fakeQQ } from './testing/fakeHosts';
import { answered, earn, openPage, startHost, takeNotes } from './testing/startHost';

const UNITS = { adUnitId: 'video', bannerId: 'banner', appBoxId: 'box' };
let maker: FakeMaker;
let qq: FakeHost;
let sdk: QQSdk;

beforeEach(() => {
  maker = openPage();
  qq = fakeQQ({ act: 'redpacket', shareType: '1', chaId: '42' });
  sdk = new QQSdk(qq.api);
});

test('logs in with the account that the host knows, and remembers whose link it was', async () => {
  expect(await startHost(sdk, UNITS)).toBe(true);
  const login = UserController.getInstance().getModel();
  expect([sdk.openid, login.getOpenid(), login.getInviteId(), sdk.ip]).toEqual(['anna', 'anna', 42, 'gate.test']);
  expect(BannerTipsManager.getInstance().getRedPacket()).toBe(true);
  sdk.checkQueryInfo();
  expect(takeNotes()).toEqual(['red bag']);
});

test('without an account the player is told, and leaves', async () => {
  maker.answers.getVoskUserInfo = { code: 0 };
  expect(await startHost(sdk, UNITS)).toBe(false);
  expect(qq.last('showModal')?.title).toBe('登录失败');
  expect(qq.count('exitMiniProgram')).toBe(1);
});

test('a reward is earned with a video watched to its end', async () => {
  await startHost(sdk, UNITS);
  const [video] = qq.ads.createRewardedVideoAd;
  await earn(sdk);
  expect([video.state, ...takeNotes()]).toEqual(['shown', 'blur']);
  // Other things may happen on the host meanwhile; the game stays silent.
  qq.happens('onShow', {});
  expect(takeNotes()).toEqual([]);
  video.happens('close', { isEnded: false });
  expect(takeNotes()).toEqual(['focus', 'stopped', `tip ${TextId.watchAdvertToTheEnd}`]);

  await earn(sdk);
  video.happens('close');
  expect(takeNotes()).toEqual(['blur', 'focus', 'earned', 'counted']);
  expect(maker.adverts()).toEqual(['video_click', 'video_click', 'watch']);
});

test('who taps again while the video is being fetched sees one, and is paid for it', async () => {
  await startHost(sdk, UNITS);
  const [video] = qq.ads.createRewardedVideoAd;
  const { load } = video;
  const arrivals: (() => void)[] = [];
  video.load = () => new Promise<void>((there) => arrivals.push(there)).then(load);
  await earn(sdk);
  await earn(sdk);
  for (const arrive of arrivals) {
    arrive();
    await answered();
  }
  video.happens('close', { isEnded: true });
  expect(takeNotes()).toEqual(['blur', 'focus', 'earned', 'counted']);
});

test('without a video a share earns it; when that fails the player may try again', async () => {
  qq.refused.add('createRewardedVideoAd').add('shareAppMessage');
  await startHost(sdk, UNITS);
  qq.answers.showModal = { confirm: false };
  await earn(sdk);
  expect(takeNotes()).toEqual(['failed']);
  expect(qq.last('shareAppMessage')).toMatchObject({ query: 'shareType=1&chaId=7' });

  qq.answers.showModal = () => ({ confirm: qq.refused.delete('shareAppMessage') });
  await earn(sdk);
  expect(takeNotes()).toEqual(['earned', 'advice']);
});

test('a video that does not come when it is wanted ends the waiting', async () => {
  await startHost(sdk, UNITS);
  qq.refused.add('createRewardedVideoAd');
  await earn(sdk);
  expect(takeNotes()).toEqual(['failed', `tip ${TextId.noVideoAvailable}`]);
  // Closing the box of other games pays nothing that was refused.
  qq.ads.createAppBox[0].happens('close');
  expect(takeNotes()).toEqual([]);
});

test('the banner is a new one after six shows', async () => {
  await startHost(sdk, UNITS);
  for (let shows = 1; shows <= 6; shows++) {
    expect(qq.ads.createBannerAd).toHaveLength(1);
    sdk.showBanner();
    sdk.hideBanner();
  }
  expect(qq.ads.createBannerAd.map(({ state }) => state)).toEqual(['destroyed', 'new']);
});

test.each([
  { name: 'agrees at once', refused: [], answer: {}, isReminded: true },
  { name: 'changes his mind in the settings', refused: ['authorize'], answer: { confirm: true }, isReminded: true },
  { name: 'refuses', refused: ['authorize'], answer: { confirm: false }, isReminded: false },
])('a player who $name is reminded: $isReminded', async ({ refused, answer, isReminded }) => {
  await startHost(sdk, UNITS);
  qq.answers.showModal = answer;
  for (const question of refused) qq.refused.add(question);
  if (refused.length > 0) {
    qq.refused.add('subscribeAppMsg');
    // The host takes the wish as soon as it may.
    qq.answers.openSetting = () => ({
      authSetting: { 'scope.appMsgSubscribed': qq.refused.delete('subscribeAppMsg') },
    });
  }
  const handler = vi.fn();
  void sdk.subScribeMessage(handler, SubscribeType.Out);
  await answered();
  expect(handler).toHaveBeenCalledTimes(isReminded ? 1 : 0);
});

test.each([
  { name: 'is kept', refused: [], toast: 1 },
  { name: 'may not be kept', refused: ['saveImageToPhotosAlbum'], toast: 0 },
])('a picture of the screen $name, and the game goes on', async ({ refused, toast }) => {
  for (const question of refused) qq.refused.add(question);
  const toTempFilePath = ({ success }: { success(file: object): void }) => success({ tempFilePath: 'file.jpg' });
  vi.spyOn(stage, 'canvas').mockReturnValue({ toTempFilePath } as unknown as ReturnType<typeof stage.canvas>);
  const goOn = vi.fn();
  sdk.saveImg(true, goOn);
  await answered();
  passTime(200);
  expect(qq.last('saveImageToPhotosAlbum')?.filePath).toBe('file.jpg');
  expect([qq.count('showToast'), qq.count('previewImage')]).toEqual([toast, 1]);
  expect(goOn).toHaveBeenCalledOnce();
});

test('the player is asked to pin the game once a day', async () => {
  vi.stubGlobal('localStorage', memory());
  await startHost(sdk, UNITS);
  passTime(180_000);
  await startHost(new QQSdk(qq.api), UNITS);
  passTime(180_000);
  expect(qq.count('addColorSign')).toBe(1);
});

function memory() {
  const kept = new Map<string, string>();
  return {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => kept.set(key, value),
  };
}
