import type { Handler } from '#app/common/GameUtil';
import { GmConfig } from '#app/common/GmConfig';
import { tr } from '#app/language/tr';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { UserController } from '#session/UserController';
import { AdLoadState } from '../enums';
import type { PlainWay } from '../HostAbilities';
import { ask, type HostAd, hostObject, type Question } from '../miniGame/HostApi';
import { HostBanner } from '../miniGame/HostBanner';
import { hostSettings } from '../miniGame/hostSettings';
import { MiniGameSdk } from '../miniGame/MiniGameSdk';
import { politeAd } from '../miniGame/politeAd';
import type { PlatformFile } from '../platformFile';
import type { QuickGameApi } from './QuickGameApi';

interface HuaweiPlayer {
  playerId: string;
  displayName?: string;
  imageUri?: string;
}

export interface HuaweiApi extends QuickGameApi {
  setUnderAgeOfPromise?(isChild: boolean): void;
  requestConsentUpdate?: Question<object, { consentStatus: number }>;
  setConsentStatus?(status: number): void;
  setNonPersonalizedAd?(isWanted: number): void;
  gameLoginWithReal?: Question<{ forceLogin: 1; appid: string }, HuaweiPlayer>;
  exitApplication?(nothing: object): void;
}

const LOGIN_VERSION = 1075;
const CONSENT_UNKNOWN = 2;
const BANNER_SHOWS = 6;
const BANNER = { width: 360, height: 57 };

export class HuaweiSdk extends MiniGameSdk {
  declare protected readonly api: HuaweiApi;
  override appid = hostSettings.huawei.appId;
  override combine_channel = 'huawei';
  override haveShare = false;
  override haveInvite = false;
  override plainWay: PlainWay = 'button';
  override showsRightsHolder = true;
  protected override readonly folder = 'huawei';
  protected override readonly offersUpdates = false;
  protected override readonly noticeMs = 2000;
  private player = { name: '', face: '' };
  private isVideoWanted = false;
  private readonly banner = new HostBanner(() => this.createBanner(), BANNER_SHOWS);

  constructor(api = hostObject<HuaweiApi>('qg')) {
    super(api);
  }

  // ---- start ----

  protected override analyzePlatform(file: PlatformFile): void {
    super.analyzePlatform(file);
    GmConfig.gmopen = Boolean(file.bGM);
    this.api.setUnderAgeOfPromise?.(false);
  }

  protected override async logIn(callback: () => void): Promise<void> {
    if (!(await this.hasConsent())) {
      this.exitGame();
      return;
    }
    this.banner.prepare();
    this.makeVideo();
    this.loadVideo();
    await this.logInByHost(callback);
  }

  /** Before it shows advertisements the host wants the player to have seen the privacy notice. */
  private async hasConsent(): Promise<boolean> {
    const storage = LocalStorageManager.getInstance();
    const isUnknown = await ask(this.api, 'requestConsentUpdate', {}).then(
      ({ consentStatus }) => consentStatus === CONSENT_UNKNOWN,
      () => false,
    );
    if (!isUnknown || storage.getData(StorageKey.POLICY)) return true;
    const isAccepted = await new Promise<boolean>((answer) => {
      const accept = () => answer(true);
      UIManager.getInstance().open(ScreenId.Policy, null, accept, () => answer(false));
    });
    if (!isAccepted) return false;
    this.api.setConsentStatus?.(0);
    this.api.setNonPersonalizedAd?.(0);
    storage.setData(StorageKey.POLICY, 'true');
    return true;
  }

  private async logInByHost(callback: () => void): Promise<void> {
    if ((this.api.getSystemInfoSync?.().platformVersionCode ?? 0) < LOGIN_VERSION) {
      this.showToast(tr('当前版本过低'));
      return;
    }
    try {
      const player = await ask(this.api, 'gameLoginWithReal', { forceLogin: 1, appid: this.appid });
      this.player = { name: player.displayName ?? '', face: player.imageUri ?? '' };
      this.useAccount({ openid: player.playerId });
    } catch (error) {
      console.warn('Nobody is logged in.', error);
      if (await this.wantsLogin()) await this.logInByHost(callback);
      else this.exitGame();
      return;
    }
    callback();
  }

  private wantsLogin(): Promise<boolean> {
    const buttons = { showCancel: true, cancelText: tr('退出游戏'), confirmText: tr('重新登陆') };
    return this.confirm({ title: tr('登陆失败'), content: tr('是否重新登陆？'), ...buttons });
  }

  private exitGame(): void {
    this.api.exitApplication?.({});
  }

  override auth(callback: Handler): void {
    const { name, face } = this.player;
    UserController.getInstance().reqSetAuthorization(name, face, 1);
    callback?.();
  }

  // ---- advertisements ----

  protected override createVideo(): HostAd | undefined {
    const { adUnitId } = this.platformFile;
    return adUnitId ? politeAd(() => this.api.createRewardedVideoAd?.({ adUnitId })) : undefined;
  }

  /** Only an event tells when a video is there. */
  protected override async showAd(): Promise<void> {
    this.showWaiting();
    this.isVideoWanted = true;
    this.loadVideo();
  }

  protected override videoAnswered(state: AdLoadState): void {
    super.videoAnswered(state);
    if (!this.isVideoWanted) return;
    this.isVideoWanted = false;
    if (state === AdLoadState.Failed) this.refuse();
    else this.playVideo().catch(() => this.refuse());
  }

  private createBanner(): HostAd | undefined {
    const { bannerId: adUnitId } = this.platformFile;
    if (!adUnitId) return undefined;
    const foot = this.api.getSystemInfoSync?.().safeArea?.height ?? 0;
    const style = { ...BANNER, left: 0, top: foot - BANNER.height };
    return politeAd(() => this.api.createBannerAd?.({ adUnitId, adIntervals: 60, style }));
  }

  override showBanner(): void {
    this.banner.show();
  }

  override hideBanner(): void {
    this.banner.hide();
  }

  override share(): void {
    this.showToast(tr('游戏内暂不支持分享'));
  }

  override showToast(title: string): void {
    if (this.platformFile.consoleEnable) this.api.showToast?.({ title, icon: 'none', duration: 1000 });
  }
}
