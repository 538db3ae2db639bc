import { beforeEach, expect, test, vi } from 'vitest';
import { ConfigManager } from '#app/config/ConfigManager';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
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
  expect(bl.last('downloadFile')?.url).toMatch(/^https:.*config\/config\.zip/);
});

test('an archive that does not come is left to whoever asked for it, who knows whether to tell the player', async () => {
  bl.refused.add('downloadFile');
  await expect(ConfigManager.getInstance().loadunzip(['config/later.zip'], sdk)).rejects.toBeDefined();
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

test.each([
  { name: 'allows it', refused: [], thinksAgain: false, tips: [`tip ${TextId.reminderSet}`] },
  { name: 'doesn’t want it', refused: ['subscribeAppMsg'], thinksAgain: false, tips: [`tip ${TextId.reminderNotSet}`] },
  {
    name: 'allows it at the second thought',
    refused: ['authorize'],
    thinksAgain: true,
    tips: [`tip ${TextId.reminderSet}`],
  },
  { name: 'keeps to his no', refused: ['authorize'], thinksAgain: false, tips: [] },
])('a player is asked whether he wants reminders, and $name', async ({ refused, thinksAgain, tips }) => {
  await startHost(sdk);
  for (const question of refused) bl.refused.add(question);
  bl.answers.showModal = { confirm: thinksAgain };
  bl.answers.openSetting = { authSetting: { 'scope.appMsgSubscribed': 1 } };
  takeNotes();
  const remind = vi.fn();
  sdk.subScribeMessage(remind);
  await answered();
  expect(takeNotes()).toEqual(tips);
  expect(remind).toHaveBeenCalledTimes(tips.includes(`tip ${TextId.reminderSet}`) ? 1 : 0);
});

test('who comes back by a friend’s card finds what the friend has sent', async () => {
  await startHost(sdk);
  const open = vi.spyOn(UIManager.getInstance(), 'open').mockReturnValue(undefined);
  bl.happens('onShow', { query: { shareType: '102', chaId: '42', pid: '5', fragment: '9' } });
  expect(open).toHaveBeenCalledWith(ScreenId.ActivityFriendFragment, null, 2, 42, 5, 9);
});
