import { GameUtil, type Handler } from '#app/common/GameUtil';
import { GmConfig } from '#app/common/GmConfig';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { clock } from '#engine';
import { ShareType } from '#protocol/enums/ShareType';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { AdLoadState } from '../enums';
import type { RewardFlow } from '../HostSdk';
import type { AdOptions, HostAd } from '../miniGame/HostApi';
import { MiniGameSdk } from '../miniGame/MiniGameSdk';
import { politeAd } from '../miniGame/politeAd';
import type { PlatformFile } from '../platformFile';
import type { QuickGameApi } from './QuickGameApi';

/** Older ones can't log a player in. */
const LOGIN_VERSION = 1053;

/** After these the host wants to be left in peace for a moment: nothing stands in for the video. */
const passingErrors: Readonly<Record<number, string>> = {
  [-3]: '激励广告加载失败---调用太频繁',
  [-4]: '激励广告加载失败--- 一分钟内不能重复加载',
  30008: '当前启动来源不支持激励视频广告，请选择其他激励策略',
};

export interface QuickGamePlayer {
  name: string;
  face: string;
  /** 1 for men. */
  sex: number;
}

/** Two phone makers' hosts, which fetch a video when it is wanted and show banners only now and then. */
export abstract class QuickGameSdk extends MiniGameSdk {
  declare protected readonly api: QuickGameApi;
  override haveInvite = false;
  protected override readonly offersUpdates = false;
  protected player: QuickGamePlayer = { name: '', face: '', sex: 0 };
  /** Seconds between two banners. */
  protected bannerTime = 10;
  /** No banner before; by the device's clock. */
  protected bannersFrom = 0;
  private lastBannerTime = 0;
  protected banner?: HostAd;
  /** The pause between two videos counts from here, and not from the end of the last. */
  private videoAskedAt = 0;

  protected override analyzePlatform(file: PlatformFile): void {
    super.analyzePlatform(file);
    this.qqGroup = file.qqGroup ?? '';
    GmConfig.gmopen = Boolean(file.bGM);
  }

  protected get hostVersion(): number {
    return this.api.getSystemInfoSync?.().platformVersionCode ?? 0;
  }

  override isNewVersion(): boolean {
    return true;
  }

  protected override logIn(callback: () => void): void {
    if (this.hostVersion >= LOGIN_VERSION) void this.logInByHost(callback);
    else this.showToast(tr('当前版本过低'));
  }

  protected abstract logInByHost(callback: () => void): Promise<void>;

  /** The host has told name and picture with the login. */
  override auth(callback: Handler): void {
    if (ownPlayer().getAuthorization()) {
      callback?.();
      this.showToast('已经授权过');
      return;
    }
    const { name, face, sex } = this.player;
    UserController.getInstance().reqSetAuthorization(name, face, sex);
  }

  /** For testers: players never see these. */
  override showToast(text: string): void {
    if (this.platformFile.consoleEnable) this.toast(text);
  }

  protected toast(title: string): void {
    this.api.showToast?.({ title, icon: 'none', duration: 1000 });
  }

  // ---- rewards ----

  protected override earnByVideo(flow: RewardFlow): void {
    if (this.isInColdTime()) {
      // The player has tapped twice: the video that is on its way earns this, too.
      if (this.video) flow.shareType = ShareType.None;
      else void this.earnWithoutVideo();
      return;
    }
    this.watch(flow);
  }

  /** It is too early for the next video. */
  protected abstract earnWithoutVideo(): void | Promise<void>;

  protected override isInColdTime(): boolean {
    return this.secondsToVideo() >= 0;
  }

  private secondsToVideo(): number {
    return this.videoAskedAt + this.adTime - this.serverTime();
  }

  protected override refuse(): void {
    const seconds = this.secondsToVideo();
    this.resetSplitting()?.fail?.();
    const canTell = seconds > 0 && Number.isFinite(seconds);
    if (canTell) GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(TextId.noVideoForSeconds, seconds));
    else GameUtil.flyTipsByKey(TextId.noVideoAvailable);
  }

  protected override createVideo(): HostAd | undefined {
    return politeAd(() => this.api.createRewardedVideoAd?.(this.unit(this.platformFile.adUnitId)));
  }

  protected override async showAd(): Promise<void> {
    this.videoAskedAt = this.serverTime();
    if (!this.video) this.makeVideo();
    if (this.video) this.loadVideo();
    else this.videoFailed();
  }

  /** The video comes when it is wanted, so it is shown at once. */
  protected override videoAnswered(state: AdLoadState, error?: { errCode?: number }): void {
    if (state === AdLoadState.Failed) {
      this.videoBroke(error);
      return;
    }
    // The host may say it twice.
    if (!this.video || this.isVideoPlaying) return;
    this.showToast('激励广告onLoad展示');
    super.videoAnswered(state);
    this.playVideo().catch(() => this.videoBroke());
  }

  private videoBroke(error?: { errCode?: number }): void {
    if (!this.video) return;
    this.forgetVideo();
    if (this.isVideoPlaying) this.setVideoPlaying(false);
    const passing = passingErrors[error?.errCode ?? 0];
    if (passing) {
      this.showToast(passing);
      this.refuse();
    } else {
      this.showToast('激励广告展示失败');
      super.videoAnswered(AdLoadState.Failed);
      this.videoFailed();
    }
  }

  protected abstract videoFailed(): void;

  /** Each video is shown once. */
  protected override videoClosed(isWatched: boolean): void {
    this.forgetVideo();
    super.videoClosed(isWatched);
  }

  private forgetVideo(): void {
    this.video?.destroy();
    this.video = undefined;
  }

  /** How these hosts name an advertisement unit. */
  protected unit(posId = ''): AdOptions {
    return { posId };
  }

  // ---- banners ----

  override showBanner(): void {
    if (clock.now < this.bannersFrom) return;
    const now = this.serverTime();
    const seconds = this.lastBannerTime + this.bannerTime - now;
    if (seconds > 0) {
      this.showToast(`剩余调用时间= ${seconds}s`);
      return;
    }
    this.lastBannerTime = now;
    this.banner ??= this.createBanner();
    this.banner?.show().catch((error) => console.warn('The banner does not show.', error));
  }

  protected createBanner(): HostAd | undefined {
    const banner = politeAd(() => this.api.createBannerAd?.({ ...this.unit(this.platformFile.bannerId), style: {} }));
    banner?.onLoad(() => this.showToast('onLoad'));
    banner?.onError((error) => {
      this.forgetBanner();
      this.showToast(`onError ${JSON.stringify(error)}`);
    });
    return banner;
  }

  protected forgetBanner(): void {
    this.banner?.destroy();
    this.banner = undefined;
  }
}
