import { GameUtil, type Handler } from '#app/common/GameUtil';
import { RandomUtil } from '#app/common/RandomUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { formatAtlasUrl } from '#app/resource/formatPath';
import { fileAddress } from '#app/resource/versionMap';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { chance, clock } from '#engine';
import type { AdReason } from '#protocol/enums/AdReason';
import { ShareType } from '#protocol/enums/ShareType';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { AdLoadState } from '../enums';
import { HostSdk } from '../HostSdk';
import type { OpenDataContext } from '../HostServices';
import type { PlatformFile } from '../platformFile';
import type { ShareCard } from '../shareCards';
import {
  ask,
  type Departure,
  type Dialog,
  type HostAd,
  type HostApi,
  type HostCard,
  type HostQuery,
  type HostRights,
  isDone,
  type UpdateManager,
} from './HostApi';
import { type AdvertReport, acceptedUser, type MakerUser, makerServices, unheard } from './makerServices';
import { saveStage } from './saveStage';

const TO_ANOTHER_GAME: readonly number[] = [8, 9, 10];
const LONGEST_GAME_PATH = 50;
/** Of the two questions after a share that failed, the first comes this often. */
const OTHER_GROUP_RATE = 4 / 7;

/** Tells by the host's settings whether the player has given a right. */
export type Grant = (rights: HostRights) => boolean;

/**
 * What hosts of mini games have in common: videos, cards and dialogs of the host, and its word on when the player comes
 * and goes.
 */
export abstract class MiniGameSdk extends HostSdk {
  protected video?: HostAd;
  protected platformFile: PlatformFile = { servers: [] };
  protected isVideoPlaying = false;
  /** When the last card was sent, for hosts that don't tell what became of it. */
  protected sharedAt = 0;
  /** The game tells that there is a new version. Some hosts see to that by themselves. */
  protected readonly offersUpdates: boolean = true;
  /** How long the host says at most that something is being fetched. */
  protected readonly noticeMs: number = 5000;

  /** `api` is the object that the host gives to the page. */
  constructor(protected readonly api: HostApi) {
    super();
  }

  override getLaunchOptionsSync(): { query?: HostQuery } | undefined {
    return this.api.getLaunchOptionsSync?.();
  }

  override isNewVersion(version: string): boolean {
    return this.compareVersion(this.api.getSystemInfoSync?.().SDKVersion ?? '0', version) >= 0;
  }

  protected override analyzePlatform(file: PlatformFile): void {
    super.analyzePlatform(file);
    this.platformFile = file;
    this.setQueryInfo(this.getLaunchOptionsSync()?.query ?? {});
  }

  // ---- the player's account ----

  /** Logs in with what the maker's script knows of the host's player. */
  protected async logInByMaker(game: object, callback: () => void): Promise<void> {
    const maker = makerServices();
    const user = maker && acceptedUser(await new Promise((answer) => maker.getVoskUserInfo(game, false, answer)));
    if (!user) {
      await this.loginFailed();
      return;
    }
    this.useAccount(user);
    callback();
  }

  protected useAccount({ openid, token = '', sign = '' }: MakerUser): void {
    const queryInfo = this.getLaunchOptionsSync()?.query;
    this.loginUserInfo = { openid, session_key: token, signature: sign, queryInfo };
    this.openid = openid;
    UserController.getInstance().getModel().setOpenid(openid);
    const unknown = { nickname: '', avatarUrl: '', country: '', province: '', city: '', gender: '', extra_param: '' };
    makerServices()?.loginData({ openid, ...unknown }, unheard);
  }

  /** Nobody plays without an account. */
  protected async loginFailed(): Promise<void> {
    const dialog = { title: tr('登录失败'), content: tr('请关闭游戏后台，重新进入'), showCancel: false };
    if (await this.confirm(dialog)) this.api.exitMiniProgram?.();
  }

  protected override cpsValueUser(): void {
    makerServices()?.valueuser({ openid: this.openid }, unheard);
  }

  protected reportAdvert(ad_type: AdvertReport): void {
    makerServices()?.advertisement({ ad_type, openid: this.openid }, unheard);
  }

  // ---- coming and going ----

  protected override listenToHost(): void {
    const { api } = this;
    api.onShow?.((arrival) => this.shown(arrival?.query));
    api.onHide?.((departure) => this.hidden(departure));
    api.onAudioInterruptionBegin?.(() => EventCenter.event(EventName.Blur));
    api.onAudioInterruptionEnd?.(() => this.soundReturns());
    const updates = this.offersUpdates ? api.getUpdateManager?.() : undefined;
    updates?.onUpdateReady(() => this.offerUpdate(updates));
  }

  /** The player is back, perhaps by a friend's card. */
  protected shown(query?: HostQuery): void {
    if (query) this.setQueryInfo(query, true);
    this.soundReturns();
  }

  /** Not while a video has sounds of its own. */
  private soundReturns(): void {
    if (!this.isVideoPlaying) EventCenter.event(EventName.Focus);
  }

  protected hidden(departure?: Departure): void {
    EventCenter.event(EventName.Blur);
    if (departure && hasFollowedBanner(departure)) this.bannerFollowed();
  }

  protected bannerFollowed(): void {
    this.reportAdvert('banner');
  }

  /** A new version has been fetched. Tells whether the game starts anew with it. */
  protected async offerUpdate(updates: UpdateManager): Promise<boolean> {
    const dialog = { title: tr('更新提示'), content: tr('新版本已经准备好，是否重启应用？') };
    const isWanted = await this.confirm(dialog);
    if (isWanted) updates.applyUpdate();
    return isWanted;
  }

  // ---- questions to the player ----

  /** Asks by the host's own dialog; a host without one says no. */
  protected async confirm(dialog: Dialog): Promise<boolean> {
    try {
      return (await ask(this.api, 'showModal', dialog)).confirm;
    } catch {
      return false;
    }
  }

  /** Asks the player's leave, a second time when he first refuses. */
  protected async askLeave(scope: string, reason: Dialog, isGranted: Grant): Promise<boolean> {
    return (await isDone(ask(this.api, 'authorize', { scope }))) || this.thinksAgain(reason, isGranted);
  }

  /** Says why the game would like to have a right, and lets the player change his mind in the host's settings. */
  protected async thinksAgain(reason: Dialog, isGranted: Grant): Promise<boolean> {
    const buttons = { showCancel: true, cancelColor: '#666', confirmText: tr('去授权'), confirmColor: '#666' };
    if (!(await this.confirm({ ...reason, ...buttons }))) return false;
    const settings = await ask(this.api, 'openSetting', {}).catch(() => undefined);
    return settings !== undefined && isGranted(settings.authSetting ?? {});
  }

  override auth(callback: Handler): void {
    UIManager.getInstance().open(ScreenId.Auth, null, callback);
  }

  override createUserInfoButton(style: object): unknown {
    return this.api.createUserInfoButton?.(style);
  }

  // ---- videos ----

  /** Makes the object that all videos come from; undefined where there are none. */
  protected abstract createVideo(): HostAd | undefined;

  protected override loadVideo(): void {
    if (this.video) this.video.load().catch((error) => console.warn('No video came.', error));
    else this.makeVideo();
  }

  protected makeVideo(): void {
    const video = this.createVideo();
    this.video = video;
    video?.onLoad(() => this.videoAnswered(AdLoadState.Sueecss));
    video?.onError((error) => this.videoAnswered(AdLoadState.Failed, error));
    video?.onClose((result) => {
      // The host may tell of one end twice, and late: by then another video can be wanted.
      if (video !== this.video || !this.isVideoPlaying) return;
      this.setVideoPlaying(false);
      this.videoClosed(!result || result.isEnded === true);
    });
  }

  protected videoAnswered(state: AdLoadState, _error?: unknown): void {
    this.adLoadedType = state;
    EventCenter.event(EventName.AdLoaded);
  }

  protected override async showAd(): Promise<void> {
    this.reportAdvert('video_click');
    const hideNotice = this.showWaiting();
    try {
      await this.video?.load();
      hideNotice();
      // On a slow line the player taps twice, and the first video may be over by now.
      if (this.flow) await this.playVideo();
    } catch (error) {
      console.warn('The video does not play.', error);
      hideNotice();
      if (!this.isVideoPlaying) this.refuse();
    }
  }

  protected override videoWatched(reason: AdReason): void {
    super.videoWatched(reason);
    this.reportAdvert('watch');
  }

  /** The game is silent while the video plays. */
  protected async playVideo(): Promise<void> {
    const isPlaying = this.isVideoPlaying;
    if (!isPlaying) this.setVideoPlaying(true);
    try {
      await this.video?.show();
    } catch (error) {
      // The host refuses a second video while the first one goes on.
      if (isPlaying) return;
      this.setVideoPlaying(false);
      throw error;
    }
  }

  protected setVideoPlaying(isPlaying: boolean): void {
    this.isVideoPlaying = isPlaying;
    EventCenter.event(isPlaying ? EventName.Blur : EventName.Focus);
  }

  /** Says that something is being fetched, for a while at most. Gives back what ends it. */
  protected showWaiting(): () => void {
    const { api } = this;
    const hide = () => {
      stop();
      api.hideLoading?.();
    };
    const stop = clock.after(this.noticeMs, hide);
    api.showLoading?.({ title: tr('加载中'), mask: true });
    return hide;
  }

  // ---- shares ----

  override share(type = ShareType.NormalShare, card = this.anyCard(), query = ''): void {
    this.sharedAt = Math.floor(clock.now);
    const player = ownPlayer().getCharacterId();
    const ownQuery = `shareType=${type}&chaId=${player}${query}`;
    void this.sendCard({ title: card.title, imageUrl: pictureAddress(card), query: ownQuery }, card);
    this.reportAdvert('share');
  }

  /** Most hosts tell what becomes of a card. */
  protected async sendCard(hostCard: HostCard, _card: ShareCard): Promise<void> {
    this.api.updateShareMenu?.({ withShareTicket: true });
    if (await isDone(ask(this.api, 'shareAppMessage', hostCard))) this.shareSucceeded();
    else await this.shareFailed();
  }

  protected anyCard(): ShareCard {
    const card = RandomUtil.randomArray(this.shareInfos) as ShareCard;
    return { ...card, title: tr(card.title) };
  }

  /** Where the host doesn't tell, a share counts when the player was away for long enough. */
  protected get wasAwayToShare(): boolean {
    return clock.now - this.sharedAt > this.shareTime * 1000;
  }

  /** When a reward has waited for the share, the player may try again. */
  protected async shareFailed(): Promise<void> {
    if (!this.flow?.shareType) return;
    if (await this.confirm({ title: tr('分享失败'), content: this.retryQuestion() })) this.tryToShare();
    else this.resetSplitting()?.fail?.();
  }

  /** The card that the host's own menu shares. */
  protected offerMenuCard(menu: object, card: HostCard): void {
    this.api.showShareMenu?.({ withShareTicket: true, ...menu });
    this.api.onShareAppMessage?.(() => card);
  }

  protected retryQuestion(): string {
    return chance() < OTHER_GROUP_RATE ? tr('请分享到不同的群\n是否重新分享？') : tr('分享失败，发送给其他好友试试？');
  }

  // ---- pictures, clipboard, other games, friends ----

  /** Puts what the stage shows into the player's album. */
  override saveImg(preview = false, handler: Handler = null): void {
    void saveStage(this.api, preview, handler);
  }

  override async setClipboardData(text: string): Promise<void> {
    try {
      await ask(this.api, 'setClipboardData', { data: text });
      GameUtil.flyTipsByKey(TextId.copied);
    } catch (error) {
      console.warn('Nothing was copied.', error);
    }
  }

  override async navigateToMiniProgram(
    appId = '',
    path = '',
    extraData: unknown = {},
    envVersion = 'release',
    onSuccess: Handler = null,
  ): Promise<void> {
    const request = {
      appId,
      path: path.replaceAll('&amp;', '&').replaceAll(' ', ''),
      extraData: { ...(extraData as object), openid: this.openid },
      envVersion,
    };
    try {
      await ask(this.api, 'navigateToMiniProgram', request);
    } catch (error) {
      console.warn('The other game does not start.', error);
      return;
    }
    this.jumped(appId);
    onSuccess?.();
  }

  protected jumped(_appId: string): void {}

  override getOpenDataContext(): OpenDataContext | undefined {
    return this.api.getOpenDataContext?.();
  }

  /** Keeps the player's score where the host's list of friends reads it, under a name of the host's. */
  protected async storeRank(game: string, score: number): Promise<void> {
    if (!ownPlayer().getCharacterId()) return;
    const value = JSON.stringify({ [game]: { score: Math.floor(score || 0), update_time: this.serverTime() } });
    try {
      const request = { KVDataList: [{ key: 'rank', value }] };
      await ask(this.api, 'setUserCloudStorage', request);
    } catch (error) {
      console.warn('The score was not kept.', error);
    }
  }
}

/** The host tells where the player went; advertisements have the longest addresses. */
function hasFollowedBanner({ targetAction = 0, targetPagePath = '' }: Departure): boolean {
  return TO_ANOTHER_GAME.includes(targetAction) && targetPagePath.length > LONGEST_GAME_PATH;
}

/** Hosts fetch a card's picture themselves, from anywhere. */
export function pictureAddress({ url }: ShareCard): string {
  return new URL(fileAddress(formatAtlasUrl(url)), location.href).href;
}
