import { GameUtil, type Handler } from '#app/common/GameUtil';
import { RandomUtil } from '#app/common/RandomUtil';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { fetchJson } from '#app/resource/fetchFile';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { chance, clock } from '#engine';
import { AdReason } from '#protocol/enums/AdReason';
import { ShareType } from '#protocol/enums/ShareType';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { AdLoadState, IncentiveType } from './enums';
import { PlatformSdk } from './PlatformSdk';
import type { PlatformFile } from './platformFile';

/** What the player is about to earn, and what follows when he does or doesn't. */
export interface RewardFlow {
  readonly reason: AdReason;
  /** None when only a video earns the reward. */
  shareType: ShareType;
  readonly success: Handler;
  readonly stop: Handler;
  readonly fail: Handler;
}

const RETRY_MS = 1000;

/**
 * Base of the hosts with advertisements and shares of their own: reads their platform file, and lets a reward be earned
 * with a video or, where there is none, with a share. One reward at a time; a new one replaces the one before.
 */
export abstract class HostSdk extends PlatformSdk {
  protected adOpen = false;
  protected shareOpen = false;
  protected adTime = Number.POSITIVE_INFINITY;
  protected shareTime = Number.POSITIVE_INFINITY;
  /** By the server's clock, in seconds. */
  protected lastWatchAdTime = 0;
  protected adLoadedType = AdLoadState.Failed;
  protected flow: RewardFlow | null = null;
  private stopWaiting = () => {};
  /** Goes on asking for a platform file that is missing. */
  protected readonly asksFileAgain: boolean = true;

  /** Where the platform file lies below the folder of the version. */
  protected abstract readonly folder: string;

  /** Gets a video ready. Each host calls it for the first one; then it is called when one was wanted in vain. */
  protected loadVideo(): void {}
  /** Plays the video and tells its end to `videoClosed`. */
  protected abstract showAd(reason: AdReason): void;
  /** Starts listening to the host: once, however often the platform file has to be asked for. */
  protected abstract listenToHost(): void;
  /** Logs in with the host's account, then calls back. */
  protected abstract logIn(callback: () => void): void;

  // ---- start ----

  get platformUrl(): string {
    return `${this.versionUrl}${this.folder}/platform.json?`;
  }

  override init(callback: () => void): void {
    this.listenToHost();
    void this.loadPlatformFile(callback);
  }

  private async loadPlatformFile(callback: () => void): Promise<void> {
    try {
      this.analyzePlatform(await fetchJson<PlatformFile>(this.platformUrl + chance()));
    } catch (error) {
      console.warn('The platform file is missing.', error);
      if (this.asksFileAgain) clock.after(RETRY_MS, () => this.loadPlatformFile(callback));
      return;
    }
    this.logIn(callback);
  }

  /** Hosts with settings of their own read them here, too. */
  protected analyzePlatform(file: PlatformFile): void {
    this.setServerUrl(file.servers);
    this.adOpen = Boolean(file.adOpen);
    // Where no cards can be sent, none stands in for a video, whatever the file says.
    this.shareOpen = this.haveShare && Boolean(file.shareOpen);
    this.adTime = file.adTime ?? Number.POSITIVE_INFINITY;
    this.shareTime = file.shareTime ?? Number.POSITIVE_INFINITY;
    if (!file.consoleEnable) silenceConsole();
  }

  // ---- rewards ----

  override getIncentiveType(): IncentiveType {
    const hasVideo = this.adOpen && this.adLoadedType === AdLoadState.Sueecss;
    return !hasVideo && this.shareOpen ? IncentiveType.Share : IncentiveType.Ad;
  }

  override splittingProcess(
    reason: AdReason,
    success: Handler = null,
    _useInterstitial = false,
    shareType = ShareType.NormalShare,
    stop: Handler = null,
    fail: Handler = null,
  ): void {
    this.flow = { reason, shareType, success, stop, fail };
    if (reason === AdReason.None || !this.adOpen) this.tryToShare();
    else this.earnByVideo(this.flow);
  }

  /** Hosts differ in what they do without a video, and soon after the last one. */
  protected earnByVideo(flow: RewardFlow): void {
    if (this.adLoadedType === AdLoadState.Failed) {
      this.loadVideo();
      this.tryToShare();
    } else if (this.isInColdTime()) {
      this.putOff(TextId.advertsCameTooFast);
    } else {
      this.watch(flow);
    }
  }

  protected watch(flow: RewardFlow): void {
    flow.shareType = ShareType.None;
    this.awaitAd();
    this.showAd(flow.reason);
  }

  /** Until it is there nothing else can be tapped: he who took the plain reward meanwhile would watch in vain. */
  protected awaitAd(): void {
    this.stopWaiting = LoadingIndicator.getInstance().hold(this);
  }

  /** Says why not now. Kept, the reward would be paid by the next share that has nothing to do with it. */
  protected putOff(text: TextId): void {
    this.resetSplitting();
    GameUtil.flyTipsByKey(text);
  }

  protected isInColdTime(): boolean {
    return this.serverTime() <= this.lastWatchAdTime + this.adTime;
  }

  protected tryToShare(): void {
    const shareType = this.flow?.shareType;
    if (shareType && this.shareOpen) this.share(shareType);
    else this.refuse();
  }

  /** Nothing earns the reward now. */
  protected refuse(): void {
    this.resetSplitting()?.fail?.();
    GameUtil.flyTipsByKey(TextId.noVideoAvailable);
  }

  protected videoClosed(isWatched: boolean, missedText = TextId.watchAdvertToTheEnd): void {
    const flow = this.resetSplitting();
    // The host may tell of one end twice.
    if (!flow) return;
    if (!isWatched) {
      flow.stop?.();
      GameUtil.flyTipsByKey(missedText);
      return;
    }
    this.whenOnline(() => {
      flow.success?.();
      this.videoWatched(flow.reason);
      this.lastWatchAdTime = this.serverTime();
    });
  }

  protected videoWatched(_reason: AdReason): void {
    UserController.getInstance().addAdvTask();
  }

  /** A share that no reward waits for changes nothing. */
  protected shareSucceeded(): void {
    if (!this.flow?.shareType) return;
    this.payOut();
    const advice = [
      tr('分享到人数最多的群，更容易获得奖励哦！'),
      tr('每次分享到不同群，更容易邀请到新玩家！'),
      tr('新玩家通过分享进入，你会获得多种奖励哦！'),
    ];
    GameUtil.flyTips(RandomUtil.randomArray(advice) ?? '');
  }

  /** The player has earned the reward. Hosts cut the line of a game whose player is away to share. */
  protected payOut(): void {
    const success = this.resetSplitting()?.success;
    if (success) this.whenOnline(success);
  }

  /** Forgets the reward and hands it over to whoever ends it. */
  protected resetSplitting(): RewardFlow | null {
    const { flow } = this;
    this.flow = null;
    this.stopWaiting();
    return flow;
  }

  protected serverTime(): number {
    return ownPlayer().getServerTime();
  }
}

function silenceConsole(): void {
  Object.assign(console, { log() {}, info() {}, warn() {}, group() {} });
}
