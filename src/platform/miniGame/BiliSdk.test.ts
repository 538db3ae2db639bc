import { beforeEach, expect, test, vi } from 'vitest';
import { ConfigManager } from '#app/config/ConfigManager';
import { AdReason } from '#protocol/enums/AdReason';
import { BiliSdk } from './BiliSdk';
import type { FakeHost } from './testing/FakeHost';
import { fakeBilibili } from './testing/fakeHosts';
import { answered, earn, openPage, startHost, takeNotes } from './testing/startHost';

let bl: FakeHost;
let sdk: BiliSdk;

beforeEach(() => {
  openPage();
  bl = fakeBilibili({ 'config.json': JSON.stringify({ config: [{ id: 1, data1: 8 }] }) });
  sdk = new BiliSdk(bl.api);
});

test("the maker's service knows the account", async () => {
  expect(await startHost(sdk)).toBe(true);
  expect(sdk.openid).toBe('anna');
  expect(bl.last('request')?.url).toContain('api/bilibili/get_openid?appid=&code=c');
});

test.each([
  { name: 'the host gives no code', spoil: () => Object.assign(bl.answers, { login: {} }) },
  { name: 'the service is silent', spoil: () => bl.refused.add('request') },
])('when $name the player is told', async ({ spoil }) => {
  spoil();
  expect(await startHost(sdk)).toBe(false);
  expect(bl.last('showModal')?.title).toBe('登录失败');
});

test('the host unpacks the tables', async () => {
  const tables = ConfigManager.getInstance();
  await tables.loadunzip(['config/config.zip'], sdk);
  expect(tables.getDataByIdFromObject('config', 1)?.data1).toBe(8);
  expect(bl.last('downloadFile')?.url).toMatch(/config\/config\.zip/);
});

test('a video that was watched is counted by the host', async () => {
  await startHost(sdk);
  await earn(sdk);
  bl.ads.createRewardedVideoAd[0].happens('close', { isEnded: true });
  expect(takeNotes()).toEqual(['blur', 'focus', 'earned']);
  expect(bl.last('reportEvent')).toBe(3001);
});

test('a card whose picture does not come is a share that failed', async () => {
  bl.refused.add('createRewardedVideoAd');
  await startHost(sdk);
  bl.refused.add('downloadFile');
  bl.answers.showModal = { confirm: false };
  await earn(sdk, undefined);
  expect(takeNotes()).toEqual(['failed']);
  bl.refused.delete('downloadFile');
  const success = vi.fn();
  sdk.splittingProcess(AdReason.None, success);
  await answered();
  expect(success).toHaveBeenCalledOnce();
  expect(bl.last('shareAppMessage')).toMatchObject({ imageUrl: 'download' });
});

test("who follows the game from the host's menu is not asked to any more", async () => {
  await startHost(sdk);
  expect(sdk.getIsFollow()).toBe(false);
  bl.answers.getGameFollowingStatus = { follow: true };
  bl.happens('onGameFollowedFromMenu');
  await answered();
  expect(sdk.getIsFollow()).toBe(true);
});
