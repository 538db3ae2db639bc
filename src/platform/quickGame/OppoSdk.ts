import { GameUtil, type Handler } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { clock } from '#engine';
import { UserController } from '#session/UserController';
import type { PlainWay } from '../HostAbilities';
import { type AdOptions, ask, type HostAd, hostObject, type Question } from '../miniGame/HostApi';
import { keepAtFoot } from '../miniGame/HostBanner';
import { hostSettings } from '../miniGame/hostSettings';
import { politeAd } from '../miniGame/politeAd';
import { type ReminderApi, remindOfAll } from '../miniGame/remindOfAll';
import { ShareRecommendClient } from '../miniGame/ShareRecommendClient';
import type { NativeAnswer } from '../NativeAdManager';
import type { SharedGame } from '../PlatformSdk';
import type { PlatformFile } from '../platformFile';
import { type QuickGameApi, showOnce } from './QuickGameApi';
import { QuickGameSdk } from './QuickGameSdk';

/** An advertisement that the game draws itself. The host wants to know when it is seen and tapped. */
interface NativeAd extends Omit<HostAd, 'onLoad'> {
  onLoad(fn: (answer: NativeAnswer) => void): void;
  reportAdShow(ad: { adId: string }): void;
  reportAdClick(ad: { adId: string }): void;
}

export interface OppoApi extends QuickGameApi, ReminderApi {
  login?: Question<object, { uid: string; nickName: string; avatar: string; sex: string }>;
  setLoadingProgress?(state: { progress: number }): void;
  loadingComplete?(nothing: object): void;
  reportMonitor?(scene: string, value: number): void;
  createInterstitialAd?(options: AdOptions): HostAd;
  createNativeAd?(options: AdOptions): NativeAd;
  createGamePortalAd?(options: AdOptions): HostAd | undefined;
  navigateToMiniGame?: Question<{ pkgName: string; path: string; extraData: object }>;
}

const PORTAL_VERSION = 1076;
const PORTAL_PAUSE_MS = 3000;
const FIRST_BANNER_MS = 60_000;

export class OppoSdk extends QuickGameSdk {
  declare protected readonly api: OppoApi;
  override appid = hostSettings.oppo.appId;
  override combine_channel = 'oppo';
  override haveShare = false;
  override canSavePictures = false;
  override suggestsScreenshots = false;
  override plainWay: PlainWay = 'linkAtOnce';
  override haveNativeAds = true;
  /** The box of other games needs this long to open. */
  override moreGamesPauseMs = 1500;
  protected override readonly folder = 'oppo';
  private nativeAd?: NativeAd;
  private insertsComing = 0;
  private portalFrom = 0;
  private games: readonly SharedGame[] = [];

  constructor(api = hostObject<OppoApi>('qg')) {
    super(api);
  }

  // ---- start ----

  protected override listenToHost(): void {
    super.listenToHost();
    EventCenter.listen(EventName.UPDATE_XHR_INFO, (games: readonly SharedGame[]) => {
      this.games = games;
    });
  }

  protected override analyzePlatform(file: PlatformFile): void {
    super.analyzePlatform(file);
    // Before the login there is no other clock than the device's.
    const create_time = Math.floor(Date.now() / 1000);
    const game_appid = hostSettings.oppo.packageName;
    void ShareRecommendClient.getInstance().sendShareRecommend({ game_appid, create_time });
  }

  protected override async logInByHost(callback: () => void): Promise<void> {
    try {
      const { uid, nickName, avatar, sex } = await ask(this.api, 'login', {});
      this.player = { name: nickName, face: avatar, sex: sex === '男' ? 1 : 0 };
      this.useAccount({ openid: uid });
    } catch (error) {
      console.warn('Nobody is logged in.', error);
      await this.loginFailed();
      return;
    }
    callback();
    this.bannersFrom = clock.now + FIRST_BANNER_MS;
    this.api.reportMonitor?.('game_scene', 0);
  }

  override setLoadingProgress(progress: number): void {
    if (progress < 100) this.api.setLoadingProgress?.({ progress });
    else this.api.loadingComplete?.({});
  }

  // ---- rewards ----

  override share(): void {
    this.showToast(tr('游戏内暂不支持分享'));
  }

  protected override async earnWithoutVideo(): Promise<void> {
    const ad = politeAd(() => this.api.createInterstitialAd?.({ adUnitId: String(this.platformFile.insertId ?? '') }));
    this.awaitAd();
    this.insertsComing++;
    const isSeen = await showOnce(ad);
    this.insertsComing--;
    if (isSeen) this.payOut();
    // Who taps twice asks for two, and the host shows one of them.
    else if (this.insertsComing === 0) this.refuse();
  }

  protected override videoFailed(): void {
    void this.earnWithoutVideo();
  }

  // ---- other advertisements ----

  protected override createBanner(): HostAd | undefined {
    return keepAtFoot(super.createBanner());
  }

  override hideBanner(): void {
    this.banner?.hide();
  }

  override showInterstitialAd(): void {
    if (UserController.getInstance().getIsGuiding()) return;
    const ad = politeAd(() => this.api.createNativeAd?.({ adUnitId: String(this.platformFile.nativeId ?? '') }));
    this.nativeAd = ad;
    ad?.onLoad((answer) => EventCenter.event(EventName.AD_NATIVE_SHOW, [answer]));
    ad?.onError(() => {
      ad.destroy();
      this.nativeAd = undefined;
    });
    ad?.load().catch((error) => console.warn('No advertisement came.', error));
  }

  override reportAdShow(adId: string): void {
    this.nativeAd?.reportAdShow({ adId });
  }

  override reportAdClick(adId: string): void {
    this.nativeAd?.reportAdClick({ adId });
  }

  // ---- other games ----

  override checkPushIsOpen(): boolean {
    return this.hostVersion >= PORTAL_VERSION;
  }

  override getMoreGamesPictures(): readonly string[] {
    return this.checkPushIsOpen() ? ['oppogame/moregame.png'] : [];
  }

  override openMoreGames(): void {
    this.showGamePortalAd();
  }

  override showGamePortalAd(): void {
    if (clock.now < this.portalFrom) {
      GameUtil.flyTipsByKey(TextId.waitAndTryAgain);
      return;
    }
    this.portalFrom = clock.now + PORTAL_PAUSE_MS;
    if (this.checkPushIsOpen())
      void showOnce(politeAd(() => this.api.createGamePortalAd?.({ adUnitId: hostSettings.oppo.portalUnit })));
    else GameUtil.flyTipsByKey(TextId.hostIsTooOldForGameBox);
  }

  override getGameInfo(): readonly SharedGame[] {
    return this.games;
  }

  override async navigateToMiniProgram(pkgName = '', path = '', extraData: unknown = {}): Promise<void> {
    try {
      await ask(this.api, 'navigateToMiniGame', { pkgName, path, extraData: extraData as object });
    } catch (error) {
      console.warn('The other game does not start.', error);
    }
  }

  // ---- reminders and friends ----

  override subScribeMessage(handler: Handler): void {
    void remindOfAll(this.api, tr('QQ授权'), (...leave) => this.askLeave(...leave), handler);
  }

  override async addFriendAuthorize(handler: Handler = null): Promise<void> {
    const reason = { title: tr('QQ授权'), content: tr('添加QQ好友需要您的授权，请给予我们授权') };
    if (await this.askLeave('setting.addFriend', reason, () => true)) handler?.();
    else GameUtil.flyTipsByKey(TextId.noPermissionToAddFriends);
  }
}
