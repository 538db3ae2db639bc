import { beforeEach, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { LanguagePath } from '#app/language/LanguagePath';
import { TextId } from '#app/language/TextId';
import { SceneId } from '#app/layer/SceneId';
import { SceneManager } from '#app/layer/SceneManager';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { passTime, resetEngine } from '#engine/testing';
import { AdReason } from '#protocol/enums/AdReason';
import { ShareType } from '#protocol/enums/ShareType';
import { UserController } from '#session/UserController';
import { compareVersion } from './compareVersion';
import { hostedGame, openLine } from './miniGame/testing/startHost';
import { PlatformManager } from './PlatformManager';
import { PlatformSdk } from './PlatformSdk';
import { TestSdk } from './TestSdk';
import { WebSdk } from './WebSdk';

const OWN_ID = 7;

beforeEach(() => {
  vi.restoreAllMocks();
  resetEngine();
  Singleton.resetAll();
  vi.spyOn(GameUtil, 'flyTipsByKey').mockImplementation(() => {});
});

test.each([
  { name: 'with a card that spares the ad', cards: 2, reason: AdReason.BuyRoom, spends: true },
  { name: 'with a card but without a reason', cards: 2, reason: AdReason.None, spends: false },
  { name: 'without a card', cards: 0, reason: AdReason.BuyRoom, spends: false },
])('a reward $name', ({ cards, reason, spends }) => {
  const user = UserController.getInstance();
  vi.spyOn(user.getUserInfo(), 'getAdvJump').mockReturnValue(cards);
  const watched = vi.spyOn(user, 'addAdvTask').mockImplementation(() => {});
  const game = hostedGame();
  const spend = vi.spyOn(game, 'skipAdvert');
  PlatformManager.getInstance().game = game;
  const success = vi.fn();
  new PlatformSdk().splittingProcess(reason, success);
  expect(spend).toHaveBeenCalledTimes(spends ? 1 : 0);
  expect(success).toHaveBeenCalledTimes(spends ? 0 : 1);
  expect(watched).toHaveBeenCalledTimes(spends ? 0 : 1);
});

test('a test can have the reward refused', () => {
  const sdk = new TestSdk();
  sdk.refusesRewards = true;
  const success = vi.fn();
  sdk.splittingProcess(AdReason.BuyRoom, success);
  expect(success).not.toHaveBeenCalled();
  expect(GameUtil.flyTipsByKey).toHaveBeenCalledWith(TextId.noVideoAvailable);
});

test.each([
  {
    name: 'help towards an outfit',
    query: { shareType: '3', chaId: '42', clothes_id: '10006' },
    helps: [10006, 42],
  },
  { name: 'an outfit without a number asks for nothing', query: { shareType: '3', chaId: '42' } },
  {
    name: 'a piece of a puzzle',
    query: { shareType: '102', chaId: '42', pid: '5', fragment: '9' },
    opens: [ScreenId.ActivityFriendFragment, null, 2, 42, 5, 9],
  },
  { name: 'an unreadable link', query: { shareType: 'x', chaId: 'y' } },
  { name: "the player's own link stays", query: { shareType: '3', chaId: '7', clothes_id: '1' }, stays: true },
])('a shared link, followed while the line was down: $name', ({ query, helps, opens, stays = false }) => {
  const user = UserController.getInstance();
  vi.spyOn(user.getUserInfo(), 'getCharacterId').mockReturnValue(OWN_ID);
  const help = vi.spyOn(user, 'reqAddFriendNum').mockImplementation(() => {});
  const open = vi.spyOn(UIManager.getInstance(), 'open').mockReturnValue(undefined);
  const sdk = new PlatformSdk();
  sdk.setQueryInfo(query, true);
  expect([...help.mock.calls, ...open.mock.calls]).toEqual([]);
  openLine();
  passTime(1000);
  expect(help.mock.calls).toEqual(helps ? [helps] : []);
  expect(open.mock.calls).toEqual(opens ? [opens] : []);
  expect(sdk.extendinfo !== null).toBe(stays);
});

test('a link that is followed while the game still loads waits for the home, which closes what was open', () => {
  const user = UserController.getInstance();
  vi.spyOn(user.getUserInfo(), 'getCharacterId').mockReturnValue(OWN_ID);
  vi.spyOn(SceneManager.getInstance(), 'currScene', 'get').mockReturnValue(SceneId.Loading);
  const open = vi.spyOn(UIManager.getInstance(), 'open').mockReturnValue(undefined);
  const sdk = new PlatformSdk();
  openLine();
  sdk.setQueryInfo({ shareType: '102', chaId: '42', pid: '5', fragment: '9' }, true);
  expect(open).not.toHaveBeenCalled();
  sdk.checkQueryInfo();
  expect(open).toHaveBeenCalledOnce();
});

test('the kind of the next ad follows what was watched today', () => {
  const rows = [0, 16, 999].map((change_time) => ({ change_time, reward_ad: change_time < 999 ? 1 : 0 }));
  ConfigManager.getInstance().addTable(
    'ad_change_type',
    rows.map((row) => ({ ...row, fullscreen_ad: 0, interstitial_ad: 0 })),
  );
  const sdk = new PlatformSdk();
  const kinds = [0, 998, 999].map((times) => {
    vi.spyOn(sdk, 'getTodayVideoTimes').mockReturnValue(times);
    return sdk.getCurAdType();
  });
  expect(kinds).toEqual([1, 1, 0]);
});

test('a server is a host, which may have colons, and a port', () => {
  const sdk = new PlatformSdk();
  sdk.setServerUrl(['a:b:9006']);
  expect([sdk.ip, sdk.port]).toEqual(['a:b', 9006]);
});

test.each([
  ['2.10.0', '2.9', 1],
  ['2.9', '2.9.0', 0],
  ['2.0.3', '2.11', -1],
])('version %s against %s is %i', (first, second, result) => expect(compareVersion(first, second)).toBe(result));

test('a player on the web shares by a link, which Safari may copy only at his next tap, and is told then', async () => {
  const written: string[] = [];
  let isTapped = false;
  const writeText = async (text: string) => {
    if (!isTapped) throw new Error('no');
    written.push(text);
  };
  const page = new EventTarget();
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page));
  vi.stubGlobal('navigator', { clipboard: { writeText } });
  vi.stubGlobal('location', { origin: 'https://example.org', pathname: '/son/' });
  LanguagePath.lan = 'cn';
  vi.spyOn(UserController.getInstance().getUserInfo(), 'getCharacterId').mockReturnValue(OWN_ID);
  new WebSdk().share(ShareType.ClothesShare, undefined, '&clothes_id=10006');
  await new Promise((done) => setTimeout(done));
  expect(GameUtil.flyTipsByKey).not.toHaveBeenCalled();
  isTapped = true;
  page.dispatchEvent(new Event('touchend'));
  await new Promise((done) => setTimeout(done));
  expect(written).toEqual(['https://example.org/son/?channel=banshu&lan=cn&shareType=3&chaId=7&clothes_id=10006']);
  expect(GameUtil.flyTipsByKey).toHaveBeenCalledWith(TextId.linkCopied);
  vi.unstubAllGlobals();
});
