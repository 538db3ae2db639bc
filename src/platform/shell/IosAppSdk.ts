import { GameUtil } from '#app/common/GameUtil';
import { GmConfig } from '#app/common/GmConfig';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { fetchJson } from '#app/resource/fetchFile';
import { AdReason } from '#protocol/enums/AdReason';
import { EventReporter } from '#session/EventReporter';
import { ownPlayer } from '#session/ownPlayer';
import { PushNotificationManager } from '#session/PushNotificationManager';
import { ReportEvent } from '#session/ReportEvent';
import { UserController } from '#session/UserController';
import { AdLoadState, AppAdKind } from '../enums';
import { HostSdk } from '../HostSdk';
import type { PlatformFile } from '../platformFile';
import { settings } from '../settings';
import type { IosAccount, IosBridge, IosEvents, IosPage } from './IosBridge';
import { shellSettings, TOURIST } from './shellSettings';

/** How the players of one channel see advertisements. */
interface ChannelSetting {
  name: string;
  /** Off when only rewarded videos are shown. */
  type: boolean | number;
}

const INSERT_PAUSE_S = 5;

/** The iOS app, which shows the game in a web view and talks to it by events. */
export class IosAppSdk extends HostSdk {
  override s_version: string;
  override cdn: string = shellSettings.ios.resourceFolder;
  override appid: string = shellSettings.ios.appId;
  override combine_channel: string = shellSettings.ios.channel;
  override selectHead = true;
  override haveShare = false;
  override haveInvite = false;
  override canBindAccount = true;
  protected override readonly folder = 'ios';
  /** The app fetches its videos by itself. */
  protected override adLoadedType = AdLoadState.Sueecss;
  private readonly bridge: IosBridge;
  private file: PlatformFile = { servers: [] };
  private onLoggedIn = () => {};
  private channel?: ChannelSetting;
  private playing = AppAdKind.reward;
  private insertPause = INSERT_PAUSE_S;

  constructor(page = globalThis as unknown as IosPage) {
    super();
    this.bridge = page.Bridge.OCBridge.Ins;
    this.s_version = page.ios_version;
  }

  // ---- start ----

  private get versionFolder(): string {
    return settings.versionFolder && `${settings.versionFolder}${this.s_version}/`;
  }

  override get versionUrl(): string {
    return this.versionFolder && `${this.versionFolder}JV_`;
  }

  override get platformUrl(): string {
    return `${this.versionFolder}${this.folder}/platform.json?`;
  }

  protected override listenToHost(): void {
    const listeners: { [Event in keyof IosEvents]: (told: IosEvents[Event]) => void } = {
      E_OC_INIT: (state) => console.log('iosApp环境=', state),
      E_OC_UUID: (account) => this.onUUIDLogin(account),
      E_OC_LOGIN: (account) => this.onWXCallBack(account),
      E_OC_REWARDAD: (result) => this.onRewardAd(result),
      E_AD_ERROR: (isBeginning) => (isBeginning ? EventCenter.event(EventName.Blur) : this.refuse()),
      E_AUTH_CALLBACK: (account) => this.onAuth(account),
      E_OC_TIPS: (text) => GameUtil.flyTips(text),
      E_OC_TOKEN: (token) => this.onUpdateToken(token),
    };
    for (const [event, listener] of Object.entries(listeners)) {
      this.bridge.on(event as keyof IosEvents, this, listener as (told: unknown) => void);
    }
    EventReporter.getInstance().sendEvent(ReportEvent.LoadPlatform);
  }

  protected override analyzePlatform(file: PlatformFile): void {
    super.analyzePlatform(file);
    this.file = file;
    GmConfig.gmopen = Boolean(file.debug);
  }

  protected override logIn(callback: () => void): void {
    this.onLoggedIn = callback;
    if (this.file.isWX) this.bridge.getWxLogin();
    else this.bridge.getUUID();
  }

  private onUUIDLogin(account?: IosAccount): void {
    if (!account?.openid) return;
    EventReporter.getInstance().sendEvent(ReportEvent.GetUserInfo);
    this.useAccount(account, this.file.intertitialCdTime);
  }

  private onWXCallBack(account?: IosAccount): void {
    if (!account?.openid) return;
    this.isTourist = account.openid.includes(TOURIST);
    this.useAccount(account, account.intertitialCdTime);
  }

  private useAccount({ openid, appid, channel }: IosAccount, insertPause: unknown): void {
    this.insertPause = Number(insertPause) || INSERT_PAUSE_S;
    this.openid = openid;
    this.appid = appid;
    this.combine_channel = channel;
    UserController.getInstance().getModel().setOpenid(openid);
    this.onLoggedIn();
  }

  /** The game server has let the player in: the app hears who he is, unless the channels' settings are missing. */
  override async reportUserInfo(): Promise<void> {
    try {
      const channels = await fetchJson<Record<string, ChannelSetting>>(`${settings.versionFolder}ios_adopen.json`);
      this.channel = channels[this.combine_channel];
    } catch (error) {
      console.warn('No channel has settings.', error);
      return;
    }
    if (ownPlayer().getNewUser()) this.bridge.reportNewUser(this.openid);
    this.bridge.reportLogin(this.openid);
    if (this.channel) this.bridge.reportChannel(this.channel.name);
  }

  // ---- accounts ----

  override bindSocialWeiXin(): void {
    this.bridge.bindWxOpenId();
  }

  override bindSocialQQ(): void {
    this.bridge.bindQQOpenId();
  }

  private onAuth({ openid = '', name = '', head = '', isBind }: IosEvents['E_AUTH_CALLBACK']): void {
    this.openid = openid;
    const user = UserController.getInstance();
    user.reqSetAuthorization(name, head, 0);
    if (isBind) user.changeAccount(openid);
  }

  private onUpdateToken(token: string): void {
    const notices = PushNotificationManager.getInstance();
    notices.token = token;
    notices.sendNotificationCheck();
  }

  // ---- rewards ----

  /** Nothing stands in for a video here. */
  protected override tryToShare(): void {}

  protected override showAd(reason: AdReason): void {
    const isRewardOnly = this.channel && !this.channel.type;
    const drawn = isRewardOnly ? 1 : this.getCurAdType();
    if (drawn === 0) {
      this.putOff(TextId.noVideosLeftToday);
      return;
    }
    this.playing = drawn - 1;
    EventCenter.event(EventName.Blur);
    EventReporter.getInstance().sendEvent(ReportEvent.Ad, reason);
    if (this.playing === AppAdKind.reward) this.bridge.showRewardVideoAD(reason);
    else if (this.playing === AppAdKind.full) this.bridge.showFullVideoAD(reason);
    else this.bridge.showInsertVideoAD(reason);
  }

  private onRewardAd(result: boolean | 2): void {
    EventCenter.event(EventName.Focus);
    EventReporter.getInstance().sendEvent(ReportEvent.AdComplete, this.flow?.reason ?? AdReason.None);
    if (result === 2 ? this.countsUntold() : result) {
      this.videoClosed(true);
      return;
    }
    this.resetSplitting()?.fail?.();
    GameUtil.flyTipsByKey(this.playing === AppAdKind.reward ? TextId.watchAdvertToTheEnd : TextId.watchedTooShort);
  }

  /** Whether a video pays although the app can't tell how it was watched. */
  private countsUntold(): boolean {
    const isLate = this.serverTime() - this.lastWatchAdTime >= this.insertPause;
    return this.playing === AppAdKind.full || (this.playing === AppAdKind.insert && isLate);
  }

  protected override videoWatched(reason: AdReason): void {
    super.videoWatched(reason);
    EventReporter.getInstance().sendEvent(ReportEvent.AppInterstitialAdComplete);
    this.addTodayVideoTimes();
  }

  // ---- banners, clipboard ----

  override showBanner(isStream = false): void {
    if (isStream) this.bridge.showFeedSmall();
    else this.bridge.showBanner();
  }

  override hideBanner(): void {
    this.bridge.hideFeedSmall();
    this.bridge.hideBanner();
  }

  override setClipboardData(text: string): void {
    this.bridge.setClipboardData(text);
  }
}
