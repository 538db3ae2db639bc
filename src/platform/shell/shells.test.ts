import { beforeEach, describe, expect, test, vi } from 'vitest';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { clock } from '#engine';
import { passTime } from '#engine/testing';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { answered, earn, openPage, startHost, takeNotes } from '../miniGame/testing/startHost';
import { NativeBridge } from '../NativeBridge';
import { NativeEventId } from '../NativeEventId';
import { AppAndroidSdk } from './AppAndroidSdk';
import { AppDunstSdk } from './AppDunstSdk';
import { AppHaiwaiSdk } from './AppHaiwaiSdk';
import { AppOppoSdk } from './AppOppoSdk';
import { AppPellamSdk } from './AppPellamSdk';
import type { ShellSdk } from './ShellSdk';
import { FakeShell } from './testing/FakeShell';

const editions = {
  app_pellam: AppPellamSdk,
  app_android: AppAndroidSdk,
  app_haiwai: AppHaiwaiSdk,
  app_oppo: AppOppoSdk,
  app_dunst: AppDunstSdk,
};
type Channel = keyof typeof editions;

let shell: FakeShell;

/** The app opens the page with the player's account. */
function open(channel: Channel, query = 'openid=anna&nickname=Anna&photo=null'): ShellSdk {
  vi.stubGlobal('location', { search: `?channel=${channel}&${query}` });
  return new editions[channel]();
}

async function start(channel: Channel, file: object = {}, query?: string): Promise<ShellSdk> {
  const sdk = open(channel, query);
  expect(await startHost(sdk, file)).toBe(true);
  return sdk;
}

beforeEach(() => {
  openPage();
  shell = new FakeShell();
  vi.stubGlobal('AppExt', shell.api);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  NativeBridge.init();
});

describe('the login', () => {
  test.each([
    { channel: 'app_pellam', tourists: true, pays: true, picksFace: false },
    { channel: 'app_android', tourists: true, pays: false, picksFace: false },
    { channel: 'app_haiwai', tourists: false, pays: false, picksFace: true },
    { channel: 'app_oppo', tourists: false, pays: false, picksFace: true },
    { channel: 'app_dunst', tourists: false, pays: false, picksFace: true },
  ] as const)('$channel takes the account from the address', async ({ channel, tourists, pays, picksFace }) => {
    const query = 'openid=vosktourist_1&nickname=Anna&photo=null&appid=7&combine_channel=shop&isredpacket=1';
    const sdk = await start(channel, {}, query);
    const { openid, appid, combine_channel, isTourist, haveRedPacket, selectHead } = sdk;
    expect({ openid, appid, combine_channel }).toEqual({
      openid: 'vosktourist_1',
      appid: '7',
      combine_channel: 'shop',
    });
    expect({ isTourist, haveRedPacket, selectHead }).toEqual({
      isTourist: tourists,
      haveRedPacket: pays,
      selectHead: picksFace,
    });
    expect(UserController.getInstance().getModel().getOpenid()).toBe('vosktourist_1');
    expect([localStorage.getItem('LOCAL_NAME'), localStorage.getItem('LOCAL_FACE')]).toEqual(['Anna', null]);
  });

  test.each([
    { name: 'the address of another app', query: 'openid=anna&channel=app_oppo' },
    { name: 'an address without an account', query: 'nickname=Anna' },
  ])('$name lets nobody in', async ({ query }) => {
    expect(await startHost(open('app_pellam', query))).toBe(false);
    expect(GameUtil.flyTipsByKey).toHaveBeenCalledWith(TextId.loginFailedRestart);
  });

  test.each([
    { channel: 'app_oppo', file: 'v4.4.5/android_oppo/platform.json', times: 2 },
    { channel: 'app_dunst', file: 'v5.0.1/android_dunst/platform.json', times: 1 },
  ] as const)('$channel asks $times times for a missing platform file', async ({ channel, file, times }) => {
    const asked: string[] = [];
    vi.stubGlobal('fetch', async (address: string) => {
      asked.push(address.split('?')[0]);
      return new Response('', { status: 404 });
    });
    Object.assign(open(channel), { versions: 'https://apps.test/version/' }).init(() => {});
    await answered();
    passTime(1000);
    await answered();
    expect(asked).toEqual(Array(times).fill(`https://apps.test/version/${file}`));
  });
});

describe('a reward', () => {
  /** The app answers, and gives the screen back. */
  async function watch(sdk: ShellSdk): Promise<string[]> {
    await earn(sdk);
    passTime(100);
    return takeNotes();
  }

  test('is earned with a video watched to its end; the next one has to wait', async () => {
    ConfigManager.getInstance().addTable('ad_type', [{ id: 5, desc: '房间升级' }]);
    const tracked: unknown[] = [];
    EventCenter.listen(EventName.TRACK, (...report) => tracked.push(report));
    const sdk = await start('app_pellam');
    expect(await watch(sdk)).toEqual(['earned', 'counted']);
    expect(LoadingIndicator.getInstance().isShow).toBe(false);
    expect(await watch(sdk)).toEqual([`tip ${TextId.advertsCameTooFast}`]);
    expect([sdk.getTodayVideoTimes(), shell.given('rewardVideo').length]).toEqual([1, 1]);
    expect(tracked).toEqual([
      ['ad_start', 5, 30, '房间升级'],
      ['ad_end', 5, 30, '房间升级', 100, true],
    ]);
  });

  test.each([
    { channel: 'app_pellam', video: 'left', text: TextId.watchAdvertToTheEnd },
    { channel: 'app_pellam', video: 'missing', text: TextId.watchAdvertToTheEnd },
    { channel: 'app_haiwai', video: 'left', text: TextId.watchAdvertToTheEnd },
    { channel: 'app_haiwai', video: 'missing', text: TextId.noFittingAdvert },
  ] as const)('$channel says $text after a video that ended with $video', async ({ channel, video, text }) => {
    const sdk = await start(channel);
    shell.video = video;
    expect(await watch(sdk)).toEqual(['stopped', `tip ${text}`]);
  });

  test('is missed when the app breaks, and refused without videos or after all of a day', async () => {
    const sdk = await start('app_oppo');
    shell.broken.add('rewardVideo');
    expect(await watch(sdk)).toEqual(['stopped', `tip ${TextId.watchAdvertToTheEnd}`]);
    vi.spyOn(sdk, 'getCurAdType').mockReturnValue(0);
    expect(await watch(sdk)).toEqual([`tip ${TextId.noVideosLeftToday}`]);
    // A share can't stand in: the app takes none.
    expect(await watch(await start('app_oppo', { adOpen: 0, shareOpen: 1 }))).toEqual([
      'failed',
      `tip ${TextId.noVideoAvailable}`,
    ]);
  });

  test.each([
    { channel: 'app_oppo', spends: true },
    { channel: 'app_android', spends: false },
  ] as const)('on $channel a card spares the player the video: $spends', async ({ channel, spends }) => {
    vi.spyOn(ownPlayer(), 'getAdvJump').mockReturnValue(1);
    const came = await watch(await start(channel));
    expect([came.includes('card'), shell.given('rewardVideo').length]).toEqual([spends, spends ? 0 : 1]);
  });
});

test('who comes back after a while sees one advertisement', async () => {
  const sdk = await start('app_android');
  const away = (ms: number) => {
    shell.say(NativeEventId.FOCUS_CHANGE, 0);
    shell.say(NativeEventId.FOCUS_CHANGE, 1);
    EventCenter.event(EventName.Focus);
    clock.tick(ms); // there were no frames meanwhile
    return shell.given('screenAd').length;
  };
  EventCenter.event(EventName.Focus);
  expect([away(4900), away(5000), away(100)]).toEqual([0, 1, 1]);
  // A video takes the page's place, too.
  sdk.splittingProcess(5);
  expect(away(6000)).toBe(1);
});

test('banners end with the day, and one takes the place of a stream that fails', async () => {
  const sdk = await start('app_pellam', { bannerTimes: 2 });
  for (let i = 0; i < 31; i++) sdk.showBanner(true);
  expect(shell.given('streamAd')).toHaveLength(30);
  sdk.showBanner();
  const other = await start('app_pellam', { bannerTimes: 2, streamTimes: 40 });
  shell.broken.add('streamAd');
  for (let i = 0; i < 5; i++) other.showBanner(true);
  expect(shell.given('bannerAd').map((given) => given.slice(2))).toEqual([
    [600, 150],
    [600, 150],
  ]);
});

test('a tourist takes his progress along to his own account', async () => {
  const sdk = await start('app_pellam', {}, 'openid=vosktourist_1');
  const user = UserController.getInstance();
  const named = vi.spyOn(user, 'reqSetAuthorization').mockImplementation(() => {});
  const changed = vi.spyOn(user, 'changeAccount').mockImplementation(() => {});
  const busy = LoadingIndicator.getInstance();
  sdk.bindSocialWeiXin();
  expect([busy.isShow, shell.given('bindSocialWeiXin').length]).toEqual([true, 1]);
  shell.say(NativeEventId.BIND_SOCIAL, 0);
  expect(busy.isShow).toBe(false);
  shell.say(NativeEventId.BIND_SOCIAL, 1, { openid: 'anna', photo: 'anna.png', nickname: 'Anna' });
  expect(named).toHaveBeenCalledWith('Anna', 'anna.png', 0);
  expect(changed).toHaveBeenCalledWith('anna');
});

test('a text counts as copied once the app has taken it', async () => {
  const sdk = await start('app_oppo');
  shell.broken.add('setClipboardData');
  sdk.setClipboardData('12345');
  expect(takeNotes()).toEqual([]);
  shell.broken.clear();
  sdk.setClipboardData('12345');
  expect(takeNotes()).toEqual([`tip ${TextId.copied}`]);
});

test('only players from one channel share the app, after a question', async () => {
  const ask = vi.spyOn(GameUtil, 'showAlertByKey').mockImplementation((_mode, _text, yes) => yes?.());
  (await start('app_pellam', {}, 'openid=anna')).shareApp();
  expect(ask).not.toHaveBeenCalled();
  (await start('app_pellam', {}, 'openid=anna&tik_tok_share=true')).shareApp();
  expect(shell.given('shareApp')).toHaveLength(1);
});

test('nothing is bought without a name for it', async () => {
  const sdk = await start('app_haiwai');
  sdk.transferPay(' ');
  expect([takeNotes(), shell.given('transferPay')]).toEqual([[`tip ${TextId.purchaseFailed}`], []]);
});
