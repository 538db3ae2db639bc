/*
 * Runs the game on the wx host, with the maker's services behind it for the log in, the
 * recommended games and the reports. The platform file brings the advertisement units and limits,
 * so the first video, banner and interstitial are prepared when it is analyzed. The list of
 * recommended games arrives after the log in and feeds several places: the strip that replaces a
 * missing banner, the entry to more games and the report of a jump. What an older host lacks is
 * left out, by comparing versions or by optional calls. A share brings no answer from the host, so
 * it is judged after the player's return, on Android with the help of a service.
 */
import type { Handler } from '#app/common/GameUtil';
import { md5 } from '#app/common/hashes';
import type { EncryptedData } from '#app/common/hostData';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { tr } from '#app/language/tr';
import { fetchJson } from '#app/resource/fetchFile';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { chance, clock, stage } from '#engine';
import { BannerRecommend } from '#game/uicustom/BannerRecommend';
import type { AdReason } from '#protocol/enums/AdReason';
import type { SubscribeType } from '#protocol/enums/SubscribeType';
import { EventReporter } from '#session/EventReporter';
import { ReportEvent } from '#session/ReportEvent';
import { UserController } from '#session/UserController';
import type { ReminderQuestion } from '../HostAbilities';
import type { PromotedStory, RecommendedGame } from '../PlatformSdk';
import type { PlatformFile } from '../platformFile';
import { settings } from '../settings';
import { type AdOptions, ask, type HostAd, type HostApi, type HostCard, hostObject, type Question } from './HostApi';
import { HostBanner, keepAtFoot } from './HostBanner';
import { hostSettings } from './hostSettings';
import { pictureAddress } from './MiniGameSdk';
import { type MakerUser, makerServices, unheard } from './makerServices';
import { politeAd } from './politeAd';
import { SilentShareSdk } from './SilentShareSdk';

interface HostButton {
  show(): void;
  hide(): void;
}

/**
 * Every addition is optional, because an older host or a page without the counting script doesn't
 * have it.
 */
export interface WeixinApi extends HostApi {
  createInterstitialAd?(options: AdOptions): HostAd;
  createCustomAd?(options: AdOptions): HostAd;
  createGameClubButton?(look: object): HostButton;
  getUserInteractiveStorage?: Question<{ keyList: readonly string[] }, EncryptedData>;
  requestSubscribeMessage?: Question<{ tmplIds: string[] }, Record<string, string>>;
  onTouchEnd?(fn: () => void): void;
  offTouchEnd?(fn: () => void): void;
  requestSubscribeSystemMessage?(request: { msgTypeList: string[] }): void;
  /** The two ways to share that a counting script has put in place of the host's. */
  aldOnShareAppMessage?(card: () => HostCard): void;
  aldShareAppMessage?(card: HostCard): void;
}

/** The host's versions that brought what the game would like to use. */
const SINCE = {
  gameClub: '2.0.3',
  banner: '2.0.4',
  interstitial: '2.6.0',
  friendGifts: '2.7.7',
  video: '2.8.0',
  reminders: '2.8.2',
  friendsToInvite: '2.9.0',
  systemMessages: '2.9.4',
  grid: '2.11.1',
};
/**
 * Counts between two creations of a video, not between two shows.
 */
const VIDEO_PAUSE_MS = 10_000;
const BANNER_SHOWS = 10;
/**
 * Not multiplied by uiScale, unlike the strip's own size.
 */
const STRIP_GAP = 20;
/**
 * In the units of the host's window, as the style of an advertisement takes them.
 */
const GRID = { width: 360, height: 110 };

export class WxSdk extends SilentShareSdk {
  declare protected readonly api: WeixinApi;
  override appid = hostSettings.weixin.appId;
  override haveFriendRank = true;
  override haveRedPacket = true;
  override haveRedPacketForAll = false;
  override offerChannel = 1;
  override haveBannerBelowIncome = false;
  override photoCode = hostSettings.weixin.photoCode;
  /**
   * Goes with onTouchEnd below: the question has to be put from that handler.
   */
  override reminderQuestion: ReminderQuestion = 'atTouchEnd';
  override moreGame = true;
  override havePromotedGames = true;
  override reportsToMaker = true;
  protected override readonly folder = 'wx';
  protected override readonly judgeAfterMs = 100;
  /**
   * Given as a function, so that the unit is read from platformFile when a banner is made and not
   * while the SDK is being built.
   */
  private readonly banner = new HostBanner(() => this.createBanner(), BANNER_SHOWS);
  private strip?: BannerRecommend;
  private interstitial?: HostAd;
  private isInterstitialLoaded = false;
  /** Null once it has had its time on the loading screen. */
  private grid?: HostAd | null;
  private gameClub?: HostButton;
  /**
   * Counts attempts, including those that brought no video, so a unit that fails doesn't hold up
   * the turn of the next.
   */
  private videosMade = 0;
  /**
   * Infinitely long ago, so that the first loadVideo isn't held back by the pause.
   */
  private videoMadeAt = Number.NEGATIVE_INFINITY;
  /** After so many videos today, a reward doesn't fail for want of another one. */
  private rewardAdTimes = Number.POSITIVE_INFINITY;

  constructor(api = hostObject<WeixinApi>('wx')) {
    super(api);
    // These two need the host's version, so they are set after super has taken the api.
    this.canInviteFriend = this.isNewVersion(SINCE.friendsToInvite);
    this.haveFriendGifts = this.isNewVersion(SINCE.friendGifts);
  }

  // ---- start ----

  override init(callback: () => void): void {
    EventReporter.getInstance().sendEvent(ReportEvent.LoadPlatform);
    super.init(callback);
    // Not waited for. The game starts without the stories, and loadStories handles its own errors.
    void this.loadStories();
  }

  protected override listenToHost(): void {
    super.listenToHost();
    // Chosen once, so the host's own menu offers the same card each time it is opened.
    const card = this.anyCard();
    this.api.showShareMenu?.({ withShareTicket: true, menus: ['shareAppMessage', 'shareTimeline'] });
    this.api.aldOnShareAppMessage?.(() => ({ title: card.title, imageUrl: pictureAddress(card) }));
  }

  /** Stories of other mini programs, which the outing screen shows. */
  private async loadStories(): Promise<void> {
    if (!settings.versionFolder) return;
    const folder = `${settings.versionFolder}novel/`;
    try {
      // The changing number in the address keeps a cache from answering with an old file.
      const { novel = [] } = await fetchJson<{ novel?: PromotedStory[] }>(`${folder}novel.json?${chance()}`);
      // The pictures are named relative to the folder and get it put in front here. An empty list
      // leaves novelCfgs untouched.
      if (novel.length) this.novelCfgs = novel.map((story) => ({ ...story, img_src: folder + story.img_src }));
    } catch (error) {
      console.warn('There are no stories.', error);
    }
  }

  protected override analyzePlatform(file: PlatformFile): void {
    super.analyzePlatform(file);
    // A file without a limit leaves it infinite, and then a refused reward is never paid out by
    // refuse.
    this.rewardAdTimes = Number(file.rewardAdTimes ?? Number.POSITIVE_INFINITY);
    this.fingerAllow = Boolean(file.fingerAllow);
    const { scene, chid } = this.getLaunchOptionsSync()?.query ?? {};
    // Both are needed. A chid with another scene leaves the channel as it was.
    if (scene === 'ad' && chid) this.combine_channel = chid;
    this.banner.prepare();
    this.loadVideo();
    this.prepareInterstitial();
  }

  protected override logIn(callback: () => void): void {
    EventReporter.getInstance().sendEvent(ReportEvent.GetUserInfo);
    const { appId, identify } = hostSettings.weixin;
    void this.logInByMaker({ client_id: appId, identify }, callback);
  }

  protected override useAccount(user: MakerUser): void {
    super.useAccount(user);
    EventReporter.getInstance().sendApilogin();
    makerServices()?.shareRecommend({ is_white_player: 1, openid: this.openid }, ({ code, data }) => {
      // Until a good answer has come the list stays unset, so its readers have to cope with
      // undefined.
      if (code !== 1 || !Array.isArray(data)) return;
      // Sorts a copy by panel. The position in this list is the number that openMoreGames takes.
      this.recommendGameInfo = [...(data as RecommendedGame[])].sort((a, b) => a.panel - b.panel);
    });
  }

  protected override cpsValueUser(): void {
    super.cpsValueUser();
    EventReporter.getInstance().sendApilogin(0);
  }

  override clientAd(id: string): void {
    const event_params = JSON.stringify({ id, openid: this.openid });
    makerServices()?.clientAd({ event_name: 'event', event_params }, unheard);
  }

  // ---- videos: units take turns, since the host has more to show then ----

  protected override createVideo(): HostAd | undefined {
    const { videoUnits } = hostSettings.weixin;
    // Without units the remainder below would be NaN, so this check has to come first.
    if (!videoUnits.length || !this.isNewVersion(SINCE.video)) return undefined;
    // Set before the host is asked, so an attempt that brings nothing starts the pause as well.
    this.videoMadeAt = clock.now;
    // With two units the counter runs 0, 1, 2 and picks the first, the second and the first again.
    const adUnitId = videoUnits[this.videosMade++ % videoUnits.length];
    return politeAd(() => this.api.createRewardedVideoAd?.({ adUnitId, multiton: true }));
  }

  protected override loadVideo(): void {
    // The host allows no more, and the last one may still be on its way.
    if (clock.now - this.videoMadeAt < VIDEO_PAUSE_MS) return;
    // Each load makes a new video from the next unit, so the old one is given up first. At exactly
    // 10 seconds the check above lets the call through.
    this.video?.destroy();
    this.makeVideo();
  }

  protected override showAd(): Promise<void> {
    // Reported before it is known whether a video will play; AdComplete follows when one was
    // watched.
    EventReporter.getInstance().sendEvent(ReportEvent.Ad, this.flow?.reason);
    return super.showAd();
  }

  protected override videoWatched(reason: AdReason): void {
    super.videoWatched(reason);
    // Feeds the count that refuse compares with rewardAdTimes.
    this.addTodayVideoTimes();
    EventReporter.getInstance().sendEvent(ReportEvent.AdComplete, reason);
  }

  protected override refuse(): void {
    // With a limit of 5, the player who has watched 4 videos is refused and the one who has
    // watched 5 gets the reward.
    if (this.getTodayVideoTimes() >= this.rewardAdTimes) this.payOut();
    else super.refuse();
  }

  // ---- shares ----

  protected override async sendCard(card: HostCard): Promise<void> {
    // Has to come first: the address of the proof contains sharedAt, which must belong to this
    // card.
    this.cardSent();
    this.api.updateShareMenu?.({ withShareTicket: true });
    // The picture is fetched by way of the service, which thereby learns that the card was seen.
    // Without the service the card keeps its own picture address.
    const imageUrl = this.isProved ? `${this.proofAddress('set_value')}&url=${card.imageUrl}` : card.imageUrl;
    this.api.aldShareAppMessage?.({ ...card, imageUrl });
  }

  /** On Android a service of the maker's sees whether a friend's device has fetched the card's picture. */
  private get isProved(): boolean {
    // Both sendCard and hasProof ask this, so a card is sent with a proof address exactly where
    // one is looked for.
    return Boolean(hostSettings.serviceAddress) && this.api.getSystemInfoSync?.().platform === 'android';
  }

  /** Friends get this address. The account alone would let them in, so it names the player in another way. */
  private proofAddress(action: 'set_value' | 'get_value'): string {
    const player = md5(this.openid);
    // Both actions must name the same player and the same time, or the service could not match the
    // question to the card. A new card changes sharedAt, and the answer to an older one is then no
    // longer asked for.
    return `${hostSettings.serviceAddress}api/shareCard/${action}?openId=${player}&timeStamp=${this.sharedAt}`;
  }

  protected override async hasProof(): Promise<boolean> {
    // Where there is no proof to be had, nothing speaks against the share and the other checks
    // decide.
    if (!this.isProved) return true;
    try {
      const { code, msg } = await fetchJson<{ code?: number; msg?: number }>(this.proofAddress('get_value'));
      return code === 1 && msg === 1;
    } catch {
      // A service that can't be reached counts as no proof, so the share fails.
      return false;
    }
  }

  // ---- other advertisements ----

  private createBanner(): HostAd | undefined {
    const { bannerId: adUnitId } = this.platformFile;
    // No banner is a normal outcome, for which showBanner has the strip of games.
    if (!adUnitId || !this.isNewVersion(SINCE.banner)) return undefined;
    const style = { left: 0, top: 0, width: stage.clientWidth };
    return keepAtFoot(politeAd(() => this.api.createBannerAd?.({ adUnitId, style })));
  }

  override showBanner(): void {
    // Asked for on each show, so that a banner which is missing now can be there for a later one.
    this.banner.prepare();
    if (!this.banner.isLoaded) {
      this.showGames();
      return;
    }
    this.banner.show();
    // Reported only when a banner really shows, not for the strip.
    this.reportAdvert('banner_exposure');
    EventReporter.getInstance().sendEvent(ReportEvent.Banner);
  }

  override hideBanner(): void {
    this.banner.hide();
    // Either of the two may be on the screen, and nothing remembers which, so both are hidden.
    this.strip?.hide();
  }

  /** Our other games stand in for a banner that hasn't come. */
  private showGames(): void {
    // Without recommended games the place stays empty.
    if (!this.recommendGameInfo?.length) return;
    this.strip ??= new BannerRecommend();
    this.strip.init();
    const { uiScale, screenWidth, screenHeight } = ScreenAdapter.ins;
    const { width, height } = this.strip;
    // The strip is drawn scaled, so its scaled width is centred. On a screen of 750 by 1334, a
    // strip of 600 by 160 at scale 1.1 takes 660 by 176, which puts x at 45 and y at 1138.
    const x = (screenWidth - width * uiScale) / 2;
    this.strip.place({ x, y: screenHeight - height * uiScale - STRIP_GAP, scale: uiScale });
    // Added again on each show, which brings it above what has opened since.
    stage.root.addChild(this.strip);
    this.strip.show();
  }

  protected override bannerFollowed(): void {
    super.bannerFollowed();
    // The player has already followed this banner, so another one takes its place afterwards.
    this.banner.wearOut();
    EventReporter.getInstance().sendEvent(ReportEvent.BannerClick);
  }

  private prepareInterstitial(): void {
    const { interstitialId: adUnitId } = this.platformFile;
    // One interstitial is made and kept; a further call returns here.
    if (this.interstitial || !adUnitId || !this.isNewVersion(SINCE.interstitial)) return;
    this.interstitial = politeAd(() => this.api.createInterstitialAd?.({ adUnitId }));
    this.interstitial?.onLoad(() => {
      this.isInterstitialLoaded = true;
    });
    this.interstitial?.onError(() => {
      this.isInterstitialLoaded = false;
    });
  }

  override showInterstitialAd(): void {
    // A player who is still being guided through the game is not interrupted.
    if (!this.isInterstitialLoaded || UserController.getInstance().getIsGuiding()) return;
    this.interstitial?.show().catch((error) => console.warn('The advertisement does not show.', error));
  }

  /** The first call fetches it and the loading screen calls again when it has come. */
  override showGridAd(): void {
    // Three states: undefined means not made yet, an advertisement can be shown, and null means
    // that its time is over and nothing happens. If none could be made it stays undefined, and the
    // next call tries again.
    if (this.grid === undefined) this.grid = this.createGrid();
    else this.grid?.show().catch((error) => console.warn('The advertisement does not show.', error));
  }

  private createGrid(): HostAd | undefined {
    const { gridUnit: adUnitId } = hostSettings.weixin;
    if (!adUnitId || !this.isNewVersion(SINCE.grid)) return undefined;
    // Centred at the bottom edge. In a window 414 wide and 736 high that begins at 0, left is 27
    // and top is 626.
    const left = stage.clientLeft + (stage.clientWidth - GRID.width) / 2;
    const style = { left, top: stage.clientHeight - GRID.height };
    const grid = politeAd(() => this.api.createCustomAd?.({ adUnitId, adIntervals: 60, style }));
    // The loading screen answers this event with its second call of showGridAd.
    grid?.onLoad(() => EventCenter.event(EventName.GRID_AD_SUCCESS));
    grid?.onError((error) => console.warn('No advertisement came.', error));
    return grid;
  }

  override hideGridAd(): void {
    this.grid?.hide();
    this.grid?.destroy();
    // Null and not undefined, or the next showGridAd would make a new one after the loading screen
    // is gone.
    this.grid = null;
  }

  // ---- other games and the host's own places ----

  override getMoreGamesPictures(): readonly string[] {
    // In the order of recommendGameInfo, so the place of a picture can be given to openMoreGames.
    return (this.recommendGameInfo ?? []).map(({ icon }) => icon);
  }

  override openMoreGames(shown: number): void {
    const game = this.recommendGameInfo?.[shown];
    // A number outside the list finds no game, and nothing is opened.
    if (game) void this.navigateToMiniProgram(game.to_appid, game.jump_path);
  }

  protected override jumped(to_appid: string): void {
    const game = this.recommendGameInfo?.find((other) => other.to_appid === to_appid);
    // A jump to a program that isn't among the recommended games is not reported.
    if (game) makerServices()?.sharePlay({ openid: this.openid, to_appid, sort: game.sort ?? 0 }, unheard);
  }

  override async createGameClubButton(left = 0, top = 0, width = 0, height = 0): Promise<boolean> {
    // The button is made once. Later calls with another place or size leave it where it is and
    // only tell whether there is one.
    if (!this.gameClub && this.isNewVersion(SINCE.gameClub)) {
      const look = { type: 'text', text: '', icon: 'green', style: { left, top, width, height } };
      this.gameClub = this.api.createGameClubButton?.(look);
    }
    return this.gameClub !== undefined;
  }

  override showGameClubButton(): void {
    this.gameClub?.show();
  }

  override hideGameClubButton(): void {
    this.gameClub?.hide();
  }

  // ---- notices, reminders, friends ----

  override onTouchEnd(handler: () => void): () => void {
    this.api.onTouchEnd?.(handler);
    // The host is given the same function again, as it needs that to know which handler to take
    // off.
    return () => this.api.offTouchEnd?.(handler);
  }

  override showLoading(title: string): void {
    this.api.showLoading?.({ title, mask: true });
  }

  override hideLoading(delayMs = 0): void {
    // Goes through the engine's clock even without a delay.
    clock.after(delayMs, () => this.api.hideLoading?.());
  }

  override async subScribeMessage(handler: Handler, type: SubscribeType): Promise<void> {
    // On an older host the method ends quietly, and the handler isn't called.
    if (!this.isNewVersion(SINCE.reminders)) return;
    const reminder = hostSettings.weixin.reminders[type];
    try {
      const answers = await ask(this.api, 'requestSubscribeMessage', { tmplIds: [reminder] });
      if (answers[reminder] === 'reject') this.api.showToast?.({ title: tr('订阅失败') });
      // The answers are keyed by template. Any answer but accept or reject ends here without a
      // notice, and the handler runs for accept alone.
      if (answers[reminder] !== 'accept') return;
      this.api.showToast?.({ title: tr('订阅成功') });
      handler?.();
    } catch (error) {
      console.warn('The host takes no reminder.', error);
    }
  }

  override requestSubscribeSystemMessage(): void {
    if (!this.isNewVersion(SINCE.systemMessages)) return;
    const msgTypeList = ['SYS_MSG_TYPE_INTERACTIVE', 'SYS_MSG_TYPE_RANK'];
    this.api.requestSubscribeSystemMessage?.({ msgTypeList });
  }

  override async getUserInteractiveStorage(keyList: readonly string[]): Promise<EncryptedData | undefined> {
    // Undefined when the host lacks the method, so a caller has to expect no data.
    return this.api.getUserInteractiveStorage && ask(this.api, 'getUserInteractiveStorage', { keyList });
  }

  override setUserRankStorage(score: number): void {
    void this.storeRank('wxgame', score);
  }
}
