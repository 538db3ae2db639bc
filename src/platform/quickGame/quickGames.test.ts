import { beforeEach, describe, expect, test, vi } from 'vitest';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { passTime } from '#engine/testing';
import { UserController } from '#session/UserController';
import type { FakeHost } from '../miniGame/testing/FakeHost';
import { answered, earn, openPage, startHost, takeNotes } from '../miniGame/testing/startHost';
import { HuaweiSdk } from './HuaweiSdk';
import { OppoSdk } from './OppoSdk';
import { fakeHuawei, fakeOppo, fakeVivo } from './testing/fakeQuickGames';
import { VivoSdk } from './VivoSdk';

const UNITS = { adUnitId: 'video', bannerId: 'banner', insertId: 'insert', nativeId: 'native' };
/** Ends the pause after a video. */
const PAUSE_MS = 31_000;

beforeEach(() => void openPage());

const account = () => UserController.getInstance().getModel().getOpenid();

/** What the last advertisement of a kind has come to. */
const last = (host: FakeHost, kind: string) => host.ads[kind]?.at(-1);

describe('on OPPO', () => {
  let host: FakeHost;
  let sdk: OppoSdk;
  const start = async (file = {}) => {
    sdk = new OppoSdk(host.api);
    return await startHost(sdk, { ...UNITS, ...file });
  };
  beforeEach(() => {
    host = fakeOppo();
  });

  test.each([
    { version: 1076, logsIn: true, hasPortal: true },
    { version: 1053, logsIn: true, hasPortal: false },
    { version: 1052, logsIn: false, hasPortal: false },
  ])('version $version logs in: $logsIn, shows other games: $hasPortal', async ({ version, logsIn, hasPortal }) => {
    host = fakeOppo({ platformVersionCode: version });
    expect(await start()).toBe(logsIn);
    expect([account(), sdk.checkPushIsOpen()]).toEqual([logsIn ? 'anna' : undefined, hasPortal]);
    sdk.showGamePortalAd();
    sdk.showGamePortalAd();
    expect(takeNotes()).toEqual(
      hasPortal
        ? [`tip ${TextId.waitAndTryAgain}`]
        : [`tip ${TextId.hostIsTooOldForGameBox}`, `tip ${TextId.waitAndTryAgain}`],
    );
  });

  test('a video earns a reward, and a short while after it an advertisement between two screens', async () => {
    await start();
    await earn(sdk);
    expect([last(host, 'createRewardedVideoAd')?.state, takeNotes()]).toEqual(['shown', ['blur']]);
    last(host, 'createRewardedVideoAd')?.happens('close', { isEnded: false });
    expect(takeNotes()).toEqual(['focus', 'stopped', `tip ${TextId.watchAdvertToTheEnd}`]);
    await earn(sdk);
    const busy = LoadingIndicator.getInstance();
    expect([last(host, 'createInterstitialAd')?.state, busy.isShow]).toEqual(['shown', true]);
    last(host, 'createInterstitialAd')?.happens('close');
    await answered();
    expect([takeNotes(), busy.isShow]).toEqual([['earned'], false]);
    passTime(PAUSE_MS);
    await earn(sdk);
    // The end of the first video is told once more, and ends nothing.
    host.ads.createRewardedVideoAd[0].happens('close', { isEnded: false });
    expect(takeNotes()).toEqual(['blur']);
    last(host, 'createRewardedVideoAd')?.happens('close');
    expect(takeNotes()).toEqual(['focus', 'earned', 'counted']);
    expect(host.ads.createRewardedVideoAd.map(({ state }) => state)).toEqual(['destroyed', 'destroyed']);
  });

  test.each([
    { errCode: -4, others: true, replaced: false, notes: ['failed', 'advice'] },
    { errCode: 1003, others: true, replaced: true, notes: [] },
    { errCode: 1003, others: false, replaced: true, notes: ['failed', 'advice'] },
  ])('after error $errCode the player $notes', async ({ errCode, others, replaced, notes }) => {
    await start();
    host.refused.add('createRewardedVideoAd');
    if (!others) host.refused.add('createInterstitialAd');
    host.answers.createRewardedVideoAd = { errCode };
    await earn(sdk);
    expect([takeNotes(), Boolean(last(host, 'createInterstitialAd'))]).toEqual([notes, replaced]);
  });

  test('without advertisements the player hears it', async () => {
    await start({ adOpen: 0, shareOpen: 0 });
    await earn(sdk);
    expect(takeNotes()).toEqual(['failed', `tip ${TextId.noVideoAvailable}`]);
  });

  test('banners come a minute after the login, ten seconds apart', async () => {
    await start();
    const shows = (ms: number) => {
      passTime(ms);
      if (last(host, 'createBannerAd')) last(host, 'createBannerAd')!.state = 'hidden';
      sdk.showBanner();
      return last(host, 'createBannerAd')?.state;
    };
    expect([shows(59_000), shows(2000), shows(9000), shows(2000)]).toEqual([undefined, 'shown', 'hidden', 'shown']);
    expect(host.ads.createBannerAd).toHaveLength(1);
  });

  test('an advertisement that the game draws itself is handed over, except during a guide', async () => {
    await start();
    host.answers.createNativeAd = { code: 0, adList: [] };
    const drawn: unknown[] = [];
    EventCenter.listen(EventName.AD_NATIVE_SHOW, (ads: unknown) => drawn.push(ads));
    const guiding = vi.spyOn(UserController.getInstance(), 'getIsGuiding').mockReturnValue(true);
    sdk.showInterstitialAd();
    guiding.mockReturnValue(false);
    sdk.showInterstitialAd();
    expect(drawn).toEqual([{ code: 0, adList: [] }]);
  });

  test('games that were recommended during the login are kept for the home screen', async () => {
    await start();
    const games = [{ icon: 'a.png', target: 'a', target_name: 'A', jump_path: '' }];
    EventCenter.event(EventName.UPDATE_XHR_INFO, [games]);
    expect(sdk.getGameInfo()).toBe(games);
  });
});

describe('on VIVO', () => {
  let host: FakeHost;
  let sdk: VivoSdk;
  beforeEach(() => {
    host = fakeVivo();
    sdk = new VivoSdk(host.api as never);
  });

  test("the host's token becomes an account; a player who refused is asked again", async () => {
    host.refused.add('login');
    host.answers.showDialog = () => host.refused.delete('login');
    expect(await startHost(sdk, UNITS)).toBe(true);
    expect([account(), host.count('showDialog')]).toEqual(['anna', 1]);
    expect(host.last('request')?.url).toContain('type=vivo&token=a%26b&');
  });

  test.each([
    { name: 'who comes back late has shared', awayMs: 3100, notes: ['earned', 'advice'] },
    { name: 'who comes back at once has not', awayMs: 2900, notes: ['failed'] },
  ])('too soon for a video, a share earns the reward: $name', async ({ awayMs, notes }) => {
    await startHost(sdk, UNITS);
    await earn(sdk);
    last(host, 'createRewardedVideoAd')?.happens('close');
    takeNotes();
    await earn(sdk);
    clock.tick(awayMs); // there were no frames meanwhile
    expect(takeNotes()).toEqual(notes);
    expect(host.last('share')).toMatchObject({ query: 'shareType=1&chaId=7' });
  });

  test('without advertisements and shares the player hears how long to wait', async () => {
    await startHost(sdk, { ...UNITS, shareOpen: 0 });
    await earn(sdk);
    last(host, 'createRewardedVideoAd')?.happens('close');
    takeNotes();
    await earn(sdk);
    expect(takeNotes()).toEqual(['failed', 'advice']);
    passTime(PAUSE_MS);
    await earn(sdk, 0);
    expect(takeNotes()).toEqual(['blur']);
  });

  test('who taps twice is paid for the video that comes then', async () => {
    await startHost(sdk, { ...UNITS, shareOpen: 0 });
    await Promise.all([earn(sdk), earn(sdk)]);
    last(host, 'createRewardedVideoAd')?.happens('close');
    expect(takeNotes()).toEqual(['blur', 'focus', 'earned', 'counted']);
  });

  test('the button for the home screen is there until it was tapped', async () => {
    await startHost(sdk, UNITS);
    const seen: string[] = [];
    let tap = () => {};
    const note = (what: string) => () => void seen.push(what);
    const button = { show: note('show'), hide: note('hide'), destroy: note('destroy') };
    host.api.createShortcutButton = () => ({ ...button, onTap: (fn: () => void) => (tap = fn) });
    host.answers.hasShortcutInstalled = true;
    await sdk.createGameClubButton(1, 2, 3, 4);
    sdk.showShortcut();
    expect(seen).toEqual([]);
    host.api.hasShortcutInstalled = ({ success }: { success: (is: boolean) => void }) => success(false);
    await sdk.createGameClubButton(1, 2, 3, 4);
    sdk.showShortcut();
    tap();
    sdk.showShortcut();
    expect(seen).toEqual(['show', 'hide', 'destroy']);
  });
});

describe('on Huawei', () => {
  let host: FakeHost;
  const start = async () => {
    const sdk = new HuaweiSdk(host.api);
    return { sdk, isIn: await startHost(sdk, UNITS) };
  };
  /** What the player says to the privacy notice. */
  const answerPolicy = (isAccepted: boolean) =>
    vi.spyOn(UIManager.getInstance(), 'open').mockImplementation((...[, , accept, refuse]: unknown[]) => {
      ((isAccepted ? accept : refuse) as () => void)();
      return undefined;
    });
  beforeEach(() => {
    host = fakeHuawei();
  });

  test('the player is asked for his consent until he gives it', async () => {
    const open = answerPolicy(false);
    expect((await start()).isIn).toBe(false);
    expect([open.mock.lastCall?.[0], host.count('exitApplication')]).toEqual([ScreenId.Policy, 1]);
    answerPolicy(true);
    expect((await start()).isIn).toBe(true);
    expect((await start()).isIn).toBe(true);
    expect([open.mock.calls.length, host.count('setConsentStatus'), account()]).toEqual([2, 1, 'anna']);
  });

  test('a login that fails can be tried again, or the game left', async () => {
    answerPolicy(true);
    host.refused.add('gameLoginWithReal');
    host.answers.showModal = () => ({ confirm: host.count('showModal') === 1 });
    expect((await start()).isIn).toBe(false);
    expect([host.count('gameLoginWithReal'), host.count('exitApplication')]).toEqual([2, 1]);
  });

  test('a video that is ready earns a reward; one that is not is fetched for the next time', async () => {
    answerPolicy(true);
    const { sdk } = await start();
    await earn(sdk);
    last(host, 'createRewardedVideoAd')?.happens('close');
    expect(takeNotes()).toEqual(['blur', 'focus', 'earned', 'counted']);
    await earn(sdk);
    expect(takeNotes()).toEqual([`tip ${TextId.advertsCameTooFast}`]);
    for (let shows = 0; shows < 6; shows++) {
      sdk.showBanner();
      sdk.hideBanner();
    }
    expect(host.ads.createBannerAd.map(({ state }) => state)).toEqual(['destroyed', 'new']);
  });

  test('a video that is fetched once more plays when it has come', async () => {
    answerPolicy(true);
    const { sdk } = await start();
    const video = last(host, 'createRewardedVideoAd')!;
    const { load } = video;
    // This host promises nothing.
    video.load = () => undefined as never;
    await earn(sdk);
    expect([video.state, takeNotes()]).toEqual(['new', []]);
    await load();
    expect([video.state, takeNotes()]).toEqual(['shown', ['blur']]);
    video.happens('close');
    expect(takeNotes()).toEqual(['focus', 'earned', 'counted']);
  });
});

test('the game is silent while the player is elsewhere', async () => {
  const host = fakeOppo();
  await startHost(new OppoSdk(host.api), UNITS);
  host.happens('onHide');
  host.happens('onShow');
  await answered();
  expect(takeNotes()).toEqual(['blur', 'focus']);
});
