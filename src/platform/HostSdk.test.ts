import { beforeEach, describe, expect, test, vi } from 'vitest';
import { PacketManager } from '#app/base/PacketManager';
import { Singleton } from '#app/base/Singleton';
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { clock } from '#engine';
import { passTime, resetEngine } from '#engine/testing';
import { AdReason } from '#protocol/enums/AdReason';
import { ShareType } from '#protocol/enums/ShareType';
import { UserController } from '#session/UserController';
import { AdLoadState, IncentiveType } from './enums';
import { HostSdk } from './HostSdk';

const FILE = { servers: ['gate.test:9006'], adOpen: 1, shareOpen: 1, adTime: 30, consoleEnable: 1 };

class FakeHost extends HostSdk {
  protected override readonly folder = 'qq';
  override s_version = '3';
  done: string[] = [];

  start(file: object, isVideoLoaded = true): void {
    this.analyzePlatform({ ...FILE, ...file });
    this.adLoadedType = isVideoLoaded ? AdLoadState.Sueecss : AdLoadState.Failed;
  }
  earn(reason = AdReason.BuyRoom, shareType = ShareType.NormalShare): string[] {
    const note = (what: string) => () => this.done.push(what);
    this.splittingProcess(reason, note('earned'), false, shareType, note('stopped'), note('failed'));
    return this.done.splice(0);
  }
  close(isWatched: boolean): string[] {
    this.videoClosed(isWatched);
    return this.done.splice(0);
  }
  shared(): string[] {
    this.shareSucceeded();
    return this.done.splice(0);
  }
  override share = () => this.done.push('share');
  protected override loadVideo = () => this.done.push('load');
  protected override showAd = () => this.done.push('video');
  protected override listenToHost = () => this.done.push('listen');
  protected override logIn = (callback: () => void) => callback();
}

let host: FakeHost;
let now: number;
let isOnline: boolean;
/** It looks open, but nothing comes through any more. */
let isLineDead: boolean;
const answer = { code: 200, money: 1, cur_road_blocks: {} };

beforeEach(() => {
  vi.restoreAllMocks();
  resetEngine();
  Singleton.resetAll();
  now = 1000;
  isOnline = true;
  vi.spyOn(GameUtil, 'flyTipsByKey').mockImplementation((id) => host.done.push(`tip ${id}`));
  vi.spyOn(GameUtil, 'flyTips').mockImplementation(() => host.done.push('advice'));
  vi.spyOn(UserController.getInstance(), 'addAdvTask').mockImplementation(() => host.done.push('counted'));
  vi.spyOn(UserController.getInstance(), 'checkIsOnLine').mockImplementation(() => isOnline);
  vi.spyOn(UserController.getInstance().getUserInfo(), 'getServerTime').mockImplementation(() => now);
  isLineDead = false;
  const packets = PacketManager.getInstance();
  packets.connection = { Request: () => isLineDead || packets.dispatchPacket('game.workHandler.reqGetMoney', answer) };
  host = new FakeHost();
});

describe('a reward', () => {
  test('is earned with a video watched to its end; the next one has to wait', () => {
    host.start({});
    expect(host.earn()).toEqual(['video']);
    expect(host.close(false)).toEqual(['stopped', `tip ${TextId.watchAdvertToTheEnd}`]);
    expect(host.earn()).toEqual(['video']);
    expect(host.close(true)).toEqual(['earned', 'counted']);
    now = 1030;
    expect(host.earn()).toEqual([`tip ${TextId.advertsCameTooFast}`]);
    // What was refused is not paid by a share for its own sake.
    expect(host.shared()).toEqual([]);
    now = 1031;
    expect(host.earn()).toEqual(['video']);
  });

  test('keeps all taps back while its video is on its way, and not for ever when the host loses it', () => {
    const isBusy = () => LoadingIndicator.getInstance().isShow;
    host.start({});
    host.earn();
    expect(isBusy()).toBe(true);
    host.close(false);
    expect(isBusy()).toBe(false);
    host.earn();
    passTime(8000);
    expect(isBusy()).toBe(false);
  });

  test.each([
    { name: 'during the video', hasVideo: true, end: () => host.close(true), earned: ['earned', 'counted'] },
    { name: 'while he was away to share', hasVideo: false, end: () => host.shared(), earned: ['earned'] },
  ])('waits for the connection when it was lost $name', ({ hasVideo, end, earned }) => {
    host.start({ shareOpen: true }, hasVideo);
    host.earn();
    isOnline = false;
    expect(end()).not.toContain('earned');
    passTime(5000);
    expect(host.done).toEqual([]);
    isOnline = true;
    passTime(1000);
    expect(host.done).toEqual(earned);
  });

  test('waits for the next login when the line had died without a sign', () => {
    host.start({});
    host.earn();
    isLineDead = true;
    expect(host.close(true)).toEqual([]);
    isLineDead = false;
    PacketManager.getInstance().forgetAsked();
    passTime(1000);
    expect(host.done).toEqual(['earned', 'counted']);
  });

  test('comes for each video that was watched while the line was down, and who left one hears it at once', () => {
    host.start({});
    host.earn();
    isOnline = false;
    host.close(true);
    host.earn(AdReason.BuyStudy);
    host.close(true);
    host.earn(AdReason.BuyTeacher);
    expect(host.close(false)).toEqual(['stopped', `tip ${TextId.watchAdvertToTheEnd}`]);
    isOnline = true;
    passTime(1000);
    expect(host.done).toEqual(['earned', 'counted', 'earned', 'counted']);
  });

  test.each([
    { name: 'no video is there', file: {}, video: false, reason: AdReason.BuyRoom, steps: ['load', 'share'] },
    { name: 'the host has none', file: { adOpen: 0 }, video: true, reason: AdReason.BuyRoom, steps: ['share'] },
    { name: 'it has no reason', file: {}, video: true, reason: AdReason.None, steps: ['share'] },
  ])('is earned with a share when $name', ({ file, video, reason, steps }) => {
    host.start(file, video);
    expect(host.earn(reason)).toEqual(steps);
    expect(host.shared()).toEqual(['earned', 'advice']);
    expect(host.shared()).toEqual([]);
  });

  test.each([
    { name: 'shares are off', file: { shareOpen: 0 }, shareType: ShareType.NormalShare },
    { name: 'it is too dear for a share', file: {}, shareType: ShareType.None },
  ])('is refused without a video when $name', ({ file, shareType }) => {
    host.start(file, false);
    expect(host.earn(AdReason.BuyRoom, shareType)).toEqual(['load', 'failed', `tip ${TextId.noVideoAvailable}`]);
  });

  test('shows beforehand what earns it', () => {
    const types = [
      [{}, true],
      [{}, false],
      [{ shareOpen: 0 }, false],
    ].map(([file, isLoaded]) => {
      host.start(file as object, isLoaded as boolean);
      return host.getIncentiveType();
    });
    expect(types).toEqual([IncentiveType.Ad, IncentiveType.Share, IncentiveType.Ad]);
  });
});

test('a platform file that is missing is asked for again, without listening to the host twice', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const fetched = vi.fn().mockResolvedValueOnce(new Response('', { status: 404 }));
  fetched.mockImplementation(async () => Response.json(FILE));
  vi.stubGlobal('fetch', fetched);
  const onReady = vi.fn();
  host.init(onReady);
  await vi.waitFor(() => expect(console.warn).toHaveBeenCalled());
  clock.tick(1000);
  await vi.waitFor(() => expect(onReady).toHaveBeenCalledOnce());
  expect(fetched.mock.calls[1][0]).toMatch(/3\/qq\/platform\.json\?0\.\d+$/);
  expect([host.done, host.ip, host.port]).toEqual([['listen'], 'gate.test', 9006]);
  vi.unstubAllGlobals();
});
