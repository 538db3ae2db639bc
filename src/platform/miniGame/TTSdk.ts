import { GameUtil, type Handler } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { clock, stage } from '#engine';
import { UserController } from '#session/UserController';
import { AdLoadState } from '../enums';
import type { PlainWay } from '../HostAbilities';
import type { PlatformFile } from '../platformFile';
import type { ShareCard } from '../shareCards';
import {
  type AdOptions,
  ask,
  type HostAd,
  type HostApi,
  type HostCard,
  type HostSystem,
  hostObject,
  isDone,
  type Question,
  type UpdateManager,
} from './HostApi';
import { HostBanner, keepAtFoot } from './HostBanner';
import { hostSettings } from './hostSettings';
import { acceptedUser, type MakerUser, makerServices, unheard } from './makerServices';
import { ICON_ARRAY } from './moreGamesPictures';
import { politeAd } from './politeAd';
import { type RecorderManager, ScreenRecorder } from './ScreenRecorder';
import { SilentShareSdk } from './SilentShareSdk';
import { ttCards } from './ttCards';

interface OtherGames {
  appLaunchOptions: { appId: string }[];
}

export interface TTApi extends HostApi {
  getSystemInfoSync?(): HostSystem & { appName?: string };
  login?: Question<{ force: boolean }, { isLogin?: boolean }>;
  getUserInfo?: Question<object, { userInfo: { nickName: string; avatarUrl: string; gender: number } }>;
  createInterstitialAd?(options: AdOptions): HostAd;
  createMoreGamesBanner?(options: AdOptions & OtherGames): HostAd;
  setMoreGamesInfo?(games: OtherGames): void;
  showMoreGamesModal?(games: OtherGames): void;
  getGameRecorderManager?(): RecorderManager;
  openAwemeUserProfile?: Question<object, { hasFollowed: boolean }>;
  getClipboardData?: Question<object, { data: string }>;
}

const INTERSTITIAL_PAUSE_MS = 30_000;
const MALE = 1;

export class TTSdk extends SilentShareSdk {
  declare protected readonly api: TTApi;
  override appid = hostSettings.tt.appId;
  override combine_channel = 'tt';
  override haveInvite = false;
  override showsOwnFace = false;
  override canRecord = true;
  override sharesPhotosAtOnce = false;
  override advertIcon = 'common/tt_ad.png';
  override asksBeforeUpgradeVideo = true;
  override plainWay: PlainWay = 'button';
  override haveCrossOnOffer = true;
  protected override readonly folder = 'tt';
  override shareInfos = ttCards();
  /** The first video is only made when somebody wants it. */
  protected override adLoadedType = AdLoadState.Sueecss;
  private firstVideo?: (state: AdLoadState) => void;
  private readonly banner = new HostBanner(() => this.createBanner() ?? this.createGamesBanner());
  private interstitialAt = Number.NEGATIVE_INFINITY;
  private recorder?: ScreenRecorder;
  private readonly otherGames: OtherGames = {
    appLaunchOptions: hostSettings.tt.otherGames.map((appId) => ({ appId })),
  };

  constructor(api = hostObject<TTApi>('tt')) {
    super(api);
    const { appName, platform } = api.getSystemInfoSync?.() ?? {};
    // Not every version of the app opens that account.
    this.canFollowAccount = appName === 'Douyin' && api.openAwemeUserProfile !== undefined;
    this.haveFriendRank = appName === 'Douyin' || appName === 'devtools';
    this.moreGame = platform !== 'ios';
  }

  /** Every title begins with the tags under which this host gathers such cards. */
  protected override anyCard(): ShareCard {
    const card = super.anyCard();
    return { ...card, title: `#抖音小游戏#Tollivane#${card.title}` };
  }

  // ---- start ----

  protected override listenToHost(): void {
    super.listenToHost();
    this.offerMenuCard({}, { title: this.anyCard().title, imageUrl: '' });
    this.getFans();
    this.api.setMoreGamesInfo?.(this.otherGames);
    this.api.getUpdateManager?.()?.onCheckForUpdate(({ hasUpdate }) => {
      if (hasUpdate) this.api.showToast?.({ title: tr('即将有更新请留意') });
    });
    this.recorder = new ScreenRecorder(
      this.api.getGameRecorderManager?.(),
      (video) => isDone(ask(this.api, 'shareAppMessage', video)),
      (isRecording) => {
        this.isRecordering = isRecording;
      },
    );
  }

  protected override async offerUpdate(updates: UpdateManager): Promise<boolean> {
    const isWanted = await super.offerUpdate(updates);
    if (!isWanted) this.api.showToast?.({ icon: 'none', title: tr('游戏下一次启动时会使用新版本哦！') });
    return isWanted;
  }

  protected override analyzePlatform(file: PlatformFile): void {
    super.analyzePlatform(file);
    this.isForceAd = Boolean(file.isForceAd);
    this.banner.prepare();
  }

  protected override async logIn(callback: () => void): Promise<void> {
    this.useAccount((await this.hostUser()) ?? this.tourist());
    callback();
  }

  /** Undefined for players who haven't logged in to the host. */
  private async hostUser(): Promise<MakerUser | undefined> {
    const maker = makerServices();
    const login = await ask(this.api, 'login', { force: false }).catch(() => undefined);
    if (!maker || !login?.isLogin) return undefined;
    return new Promise((resolve) => {
      maker.getVoskUserInfo(
        (answer) => resolve(acceptedUser(answer)),
        () => resolve(undefined),
      );
    });
  }

  /** The device keeps the account of a player whom nobody knows. */
  private tourist(): MakerUser {
    this.isTourist = true;
    const storage = LocalStorageManager.getInstance();
    const known = storage.getData(StorageKey.LOCAL_GUEST_ACCOUNT)?.trim();
    const openid = known || `TT_${ScreenAdapter.fingerPrint}`;
    if (!known) storage.setData(StorageKey.LOCAL_GUEST_ACCOUNT, openid);
    return { openid };
  }

  /** Takes over the player's name and picture, if he lets the game have them. */
  override async auth(callback: Handler): Promise<void> {
    if (this.isTourist) {
      callback?.();
      return;
    }
    const scope = 'scope.userInfo';
    const reason = { title: tr('游戏授权'), content: tr('使用该功能需要获得您的"用户信息"授权哦！') };
    const refusal = await ask(this.api, 'authorize', { scope }).then(
      () => undefined,
      (error: { data?: unknown } | undefined) => ({ isByPlayer: Boolean(error?.data) }),
    );
    // A host that can't ask doesn't stop him.
    if (refusal && !refusal.isByPlayer) callback?.();
    else if (!refusal || (await this.thinksAgain(reason, (rights) => Boolean(rights[scope]))))
      await this.takeProfile(callback);
    else GameUtil.flyTipsByKey(TextId.profilePermissionNeeded);
  }

  private async takeProfile(callback: Handler): Promise<void> {
    try {
      const { nickName, avatarUrl, gender } = (await ask(this.api, 'getUserInfo', {})).userInfo;
      UserController.getInstance().reqSetAuthorization(nickName, avatarUrl, gender === MALE ? 1 : 0);
      callback?.();
    } catch {
      GameUtil.flyTipsByKey(TextId.profilePermissionNeeded);
    }
  }

  // ---- videos ----

  protected override createVideo(): HostAd | undefined {
    const { adUnitId } = this.platformFile;
    return adUnitId ? politeAd(() => this.api.createRewardedVideoAd?.({ adUnitId })) : undefined;
  }

  /** The first video plays as soon as the host has fetched it, which it does by itself. */
  protected override async showAd(): Promise<void> {
    if (this.firstVideo) {
      // Still on its way, or lost: the player can ask once more.
      this.loadVideo();
      return;
    }
    if (this.video) {
      await super.showAd();
      return;
    }
    const hideNotice = this.showWaiting();
    const state = await new Promise<AdLoadState>((answer) => {
      this.firstVideo = answer;
      this.makeVideo();
      if (!this.video) this.videoAnswered(AdLoadState.Failed);
    });
    hideNotice();
    if (state === AdLoadState.Failed) this.refuse();
    else await this.playVideo().catch(() => this.refuse());
  }

  protected override videoAnswered(state: AdLoadState): void {
    super.videoAnswered(state);
    this.firstVideo?.(state);
    this.firstVideo = undefined;
  }

  // ---- shares ----

  protected override async sendCard({ query }: HostCard, { templateId }: ShareCard): Promise<void> {
    this.cardSent();
    this.api.updateShareMenu?.({ withShareTicket: true });
    this.api.shareAppMessage?.({ templateId, imageUrl: '', query });
  }

  // ---- recordings ----

  override startRecorder(seconds = 30): void {
    this.recorder?.start(seconds);
  }

  override stopRecorder(): void {
    this.recorder?.stop();
  }

  override shareRecoreder(handler: ((isShared: boolean) => void) | null = null, rewardCardId = 0): void {
    void this.recorder?.share(handler, rewardCardId);
  }

  // ---- other advertisements ----

  private createBanner(): HostAd | undefined {
    const { bannerId: adUnitId } = this.platformFile;
    if (!adUnitId) return undefined;
    return keepAtFoot(
      politeAd(() => this.api.createBannerAd?.({ adUnitId, adIntervals: 60, style: this.bannerStyle })),
    );
  }

  private createGamesBanner(): HostAd | undefined {
    const options = { style: this.bannerStyle, ...this.otherGames };
    return keepAtFoot(politeAd(() => this.api.createMoreGamesBanner?.(options)));
  }

  private get bannerStyle() {
    return { left: 0, top: 0, width: stage.clientWidth };
  }

  override showBanner(): void {
    this.banner.show();
  }

  override hideBanner(): void {
    this.banner.hide();
  }

  override async showInterstitialAd(): Promise<void> {
    const isTooSoon = clock.now - this.interstitialAt < INTERSTITIAL_PAUSE_MS;
    if (isTooSoon || UserController.getInstance().getIsGuiding()) return;
    const ad = politeAd(() => this.api.createInterstitialAd?.({ adUnitId: this.platformFile.interstitialId }));
    try {
      await ad?.load();
      await ad?.show();
      this.interstitialAt = clock.now;
    } catch (error) {
      console.warn('No advertisement came.', error);
    }
  }

  // ---- other games and the game's own account ----

  override getMoreGamesPictures(): readonly string[] {
    return this.moreGame ? ICON_ARRAY : [];
  }

  override openMoreGames(): void {
    this.showMoreGamesModal();
  }

  override showMoreGamesModal(): void {
    if (this.moreGame) this.api.showMoreGamesModal?.(this.otherGames);
  }

  protected override jumped(to_appid: string): void {
    makerServices()?.sharePlay({ openid: this.openid, to_appid }, unheard);
  }

  override async openAwemeUserProfile(): Promise<void> {
    try {
      const { hasFollowed } = await ask(this.api, 'openAwemeUserProfile', {});
      UserController.getInstance().checkFollow(hasFollowed);
    } catch (error) {
      console.warn("The game's account does not open.", error);
    }
  }

  override getFans(): void {
    makerServices()?.getFans(unheard);
  }

  override incFans(): void {
    makerServices()?.incFans(unheard);
  }

  override async getClipboardData(): Promise<void> {
    try {
      const { data } = await ask(this.api, 'getClipboardData', {});
      EventCenter.event(EventName.GetClipBoardData, [data]);
    } catch (error) {
      console.warn('The clipboard stays closed.', error);
    }
  }

  override setUserRankStorage(score: number): void {
    void this.storeRank('ttgame', score);
  }
}
