import { GameUtil, type Handler } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { pageQuery } from '#app/start/pageQuery';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { clock } from '#engine';
import { AdReason } from '#protocol/enums/AdReason';
import { ShareType } from '#protocol/enums/ShareType';
import { EventReporter } from '#session/EventReporter';
import { ownPlayer } from '#session/ownPlayer';
import { ReportEvent } from '#session/ReportEvent';
import { UserController } from '#session/UserController';
import { AdLoadState } from '../enums';
import { HostSdk } from '../HostSdk';
import { NativeBridge } from '../NativeBridge';
import { NativeEventId } from '../NativeEventId';
import { PlatformManager } from '../PlatformManager';
import type { PlatformFile } from '../platformFile';
import { callShell } from './AppExt';
import { shellFolders, shellSettings } from './shellSettings';

const BANNER = [600, 150] as const;
const STREAM = [410, 300] as const;
/** Who was away for longer sees an advertisement when he comes back. */
const LONG_AWAY_MS = 5000;
/** The app gives the screen back to the page a little later than it answers. */
const SCREEN_BACK_MS = 100;
/** Seconds that reports give for every video. */
const REPORTED_SECONDS = 30;

/** For calls that the app answers without need. */
const unheard = () => NativeBridge.regCallback(() => {});

/**
 * Base of the Android apps, which show the game in a web view. They have logged the player in before, open the page with
 * his account in its address, and have advertisements of their own.
 */
export abstract class ShellSdk extends HostSdk {
  override isAndroid = true;
  override haveShare = false;
  override haveInvite = false;
  override suggestsScreenshots = false;
  override haveHomeCamera = true;
  override selectHead = true;
  override cdn: string = shellFolders.apps.resources;

  /** What the page's address says in this app. */
  protected abstract readonly channel: string;
  protected readonly versions: string = shellFolders.apps.versions;
  /** Before the names of the version files, which the apps share a folder for. */
  protected readonly filePrefix: string = 'a_';
  /** How many banners, and as many streams, a player sees in a day when the platform file doesn't say. */
  protected readonly adsADay: number = 99;
  /** Cards that skip an advertisement are sold here. */
  protected readonly hasSkipCards: boolean = true;

  /** The app fetches its videos by itself. */
  protected override adLoadedType = AdLoadState.Sueecss;
  private bannerTimes = 0;
  private streamTimes = 0;
  private isVideoPlaying = false;
  private leftAt?: number;

  // ---- start ----

  override get versionUrl(): string {
    return this.versions && `${this.versions}${this.s_version}/${this.filePrefix}`;
  }

  override get platformUrl(): string {
    return `${this.versions && `${this.versions}${this.s_version}/`}${this.folder}/platform.json?`;
  }

  protected override listenToHost(): void {
    const events = EventCenter.getInstance();
    events.on(EventName.Focus, this, this.onFocus);
    events.on(EventName.Blur, this, this.onBlur);
  }

  protected override analyzePlatform(file: PlatformFile): void {
    super.analyzePlatform(file);
    this.isForceAd = Boolean(file.isForceAd);
    this.bannerTimes = Number(file.bannerTimes) || this.adsADay;
    this.streamTimes = Number(file.streamTimes) || this.adsADay;
    if (file.vconsole) void import('./screenConsole').then(({ openScreenConsole }) => openScreenConsole());
  }

  protected override logIn(callback: () => void): void {
    const { channel, openid, nickname, photo, appid, combine_channel } = pageQuery();
    if (channel !== this.channel || !openid) {
      GameUtil.flyTipsByKey(TextId.loginFailedRestart);
      return;
    }
    this.useAccount(openid, nickname, photo);
    UserController.getInstance().getModel().setOpenid(openid);
    this.appid = appid || this.appid;
    this.combine_channel = combine_channel || shellSettings.defaultChannel;
    callback();
  }

  protected useAccount(openid: string, name?: string, face?: string): void {
    this.openid = openid;
    const storage = LocalStorageManager.getInstance();
    storage.setData(StorageKey.LOCAL_OPEN_ID, openid);
    // The apps write "null" for what they don't know.
    if (name && name !== 'null') storage.setData(StorageKey.LOCAL_NAME, name);
    if (face && face !== 'null') storage.setData(StorageKey.LOCAL_FACE, face);
  }

  override initGameReady(): void {
    callShell((shell) => shell.onGameReady());
  }

  // ---- coming back ----

  private onBlur(): void {
    this.leftAt = clock.now;
  }

  /** The page and the app both tell of a return; it brings one advertisement. */
  private onFocus(): void {
    const { leftAt } = this;
    if (this.isVideoPlaying || leftAt === undefined) return;
    this.leftAt = undefined;
    // The clock has stood still with the frames, and catches up in the next one.
    clock.nextFrame(() => {
      if (clock.now - leftAt >= LONG_AWAY_MS) this.screenAd();
    });
  }

  override screenAd(): void {
    callShell((shell) => shell.screenAd());
  }

  // ---- rewards ----

  override splittingProcess(
    reason: AdReason,
    success: Handler = null,
    useInterstitial = false,
    shareType = ShareType.NormalShare,
    stop: Handler = null,
    fail: Handler = null,
  ): void {
    if (this.hasSkipCards && reason !== AdReason.None && ownPlayer().getAdvJump() > 0) {
      PlatformManager.getInstance().game.skipAdvert(success);
    } else {
      super.splittingProcess(reason, success, useInterstitial, shareType, stop, fail);
    }
  }

  protected override showAd(reason: AdReason): void {
    if (this.getCurAdType() === 0) {
      this.putOff(TextId.noVideosLeftToday);
      return;
    }
    const startedAt = clock.now;
    this.track('ad_start', reason);
    const settle = (isWatched: boolean, answer: unknown) => {
      this.isVideoPlaying = false;
      this.track('ad_end', reason, Math.round(clock.now - startedAt), isWatched);
      this.videoClosed(isWatched, isWatched ? undefined : this.videoMissed(answer));
    };
    const callback = NativeBridge.regCallback((isWatched, _reason, answer) => {
      clock.after(SCREEN_BACK_MS, () => settle(Boolean(isWatched), answer));
    }, reason);
    const failed = { eventId: NativeEventId.REWARD_VIDEO, cbId: callback, code: 0 };
    callShell(
      (shell) => {
        this.isVideoPlaying = true;
        shell.rewardVideo(NativeEventId.REWARD_VIDEO, callback, reason);
        EventReporter.getInstance().sendEvent(ReportEvent.Ad);
      },
      () => NativeBridge.runCallback(JSON.stringify(failed)),
    );
  }

  /** A video earned nothing. Gives the text that tells the player why. */
  protected videoMissed(_answer: unknown): TextId {
    return TextId.watchAdvertToTheEnd;
  }

  protected override videoWatched(reason: AdReason): void {
    super.videoWatched(reason);
    EventReporter.getInstance().sendEvent(ReportEvent.AdComplete);
    this.addTodayVideoTimes();
  }

  private track(event: 'ad_start' | 'ad_end', reason: AdReason, ...end: unknown[]): void {
    const row = ConfigManager.getInstance().getDataByType(ConfigTable.AD_TYPE, 'id', reason);
    if (row) EventCenter.event(EventName.TRACK, [event, reason, REPORTED_SECONDS, row.desc, ...end]);
  }

  // ---- banners ----

  /** A stream is a larger banner between the page's own things. */
  override showBanner(isStream = false): void {
    if (!isStream) this.showPlainBanner();
    else if (this.getTodayStreamTimes() < this.streamTimes) {
      callShell(
        (shell) => {
          shell.streamAd(NativeEventId.STREAM_AD, unheard(), ...STREAM);
          this.addTodayStreamTimes();
        },
        () => this.showPlainBanner(),
      );
    }
  }

  private showPlainBanner(): void {
    if (this.getTodayBannerTimes() >= this.bannerTimes) return;
    callShell((shell) => {
      shell.bannerAd(NativeEventId.BANNER_AD, unheard(), ...BANNER);
      this.addTodayBannerTimes();
    });
  }

  override hideBanner(): void {
    callShell((shell) => shell.closeBannerAd());
  }

  // ---- clipboard ----

  override setClipboardData(text: string): void {
    callShell((shell) => {
      shell.setClipboardData(NativeEventId.CLIP_BOARD, unheard(), text);
      GameUtil.flyTipsByKey(TextId.copied);
    });
  }
}
