import { PacketManager } from '#app/base/PacketManager';
import { GameUtil, type Handler } from '#app/common/GameUtil';
import { RandomUtil } from '#app/common/RandomUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import type { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { SceneId } from '#app/layer/SceneId';
import { SceneManager } from '#app/layer/SceneManager';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { chance, clock, stage } from '#engine';
import { drawByWeight } from '#protocol/drawByWeight';
import { AdReason } from '#protocol/enums/AdReason';
import { RenameType } from '#protocol/enums/RenameType';
import { ShareType } from '#protocol/enums/ShareType';
import { UserController } from '#session/UserController';
import { compareVersion } from './compareVersion';
import { copyText } from './copyText';
import { IncentiveType } from './enums';
import { HostAbilities } from './HostAbilities';
import { PlatformManager } from './PlatformManager';
import { PlatformName } from './PlatformName';
import { type LaunchQuery, readShareLink, type ShareExtendInfo } from './ShareExtendInfo';
import { settings } from './settings';
import { type ShareCard, shareCards } from './shareCards';

const RETRY_MS = 1000;

/** Size of the host's window, in the units in which it tells where its own buttons are. */
export interface HostWindow {
  readonly windowWidth: number;
  readonly windowHeight: number;
}

export interface StoreProduct {
  skuId: string;
  price: string;
  price_currency_code: string;
}

/** What the host's own service said at login; its key opens the data that the host hands over encrypted. */
export interface HostLogin {
  openid: string;
  session_key: string;
  signature?: string;
  queryInfo?: LaunchQuery;
}

export interface RecommendedGame {
  to_appid: string;
  togame_name: string;
  /** Address of its picture. */
  icon: string;
  /** Where it starts. */
  jump_path: string;
  panel: number;
  sort: number;
}

/** A game of ours that the maker's service recommends to players of this one. */
export interface SharedGame {
  /** Address of its picture. */
  icon: string;
  target_name: string;
  /** What to start, and where. */
  target: string;
  jump_path: string;
}

/** A story in another mini program that the host promotes. */
export interface PromotedStory {
  /** Address of its picture. */
  img_src: string;
  appid: string;
  path: string;
}

/**
 * How the game talks to the host it runs in. This base is the host without ads, sharing or purchases: every reward is
 * granted at once. Each host has a subclass with what it offers beyond that.
 */
export class PlatformSdk extends HostAbilities {
  /** Which host it is, for the log. What the game does there, the abilities say. */
  sdkName = PlatformName.TEST;

  // Account and addresses
  appid = '';
  /** Sent as `channel` at login. */
  combine_channel = '';
  /** The player's account on the host. */
  openid = '';
  /** Folder of all resources; empty for the page's own. */
  cdn: string = settings.resourceFolder;
  ip: string = settings.gateHost;
  port: number = settings.gatePort;
  s_version: string = settings.version;

  // What the host told
  /** Number of the players' group there. */
  qqGroup = '';
  isTourist = false;
  /** Other games that the host recommends, in their order. */
  recommendGameInfo?: readonly RecommendedGame[];
  novelCfgs?: readonly PromotedStory[];
  isRecordering = false;
  /** The channels whose players may be counted; none without it. */
  shushuAllow?: readonly string[];
  loginUserInfo?: HostLogin;
  mallInfo?: readonly StoreProduct[];
  /** A shared link that waits to be acted on. */
  extendinfo: ShareExtendInfo | null = null;
  b_IsFollow = true;
  shareInfos: readonly ShareCard[] = shareCards;

  /** Logs the player in and calls back once the gate server's address is known. */
  init(_callback: () => void): void {}

  /** The folder of the version files. */
  get versionUrl(): string {
    return this.s_version && `${settings.versionFolder}${this.s_version}/`;
  }

  getIsFollow(): boolean {
    return this.b_IsFollow;
  }

  getMenuButtonBoundingClientRect(): DOMRect | null {
    return null;
  }

  getSystemInfo(): HostWindow | null {
    return null;
  }

  /** Games that were recommended before anybody could show them. */
  getGameInfo(): readonly SharedGame[] {
    return [];
  }

  getLaunchOptionsSync(): { query?: LaunchQuery } | undefined {
    return undefined;
  }

  /** Asks for the player's name, for hosts that don't know it. */
  auth(callback: Handler): void {
    UIManager.getInstance().open(ScreenId.Rename, null, RenameType.Self, callback);
  }

  setLoadingProgress(percent: number): void {
    console.log('loading', percent);
  }

  /** Picks one of the servers, each a host and a port joined by a colon. */
  setServerUrl(servers: readonly string[]): void {
    const server = RandomUtil.randomArray(servers);
    if (!server) throw new Error('The platform file names no server.');
    const colon = server.lastIndexOf(':');
    this.ip = server.slice(0, colon);
    this.port = Number.parseInt(server.slice(colon + 1), 10);
  }

  // Rewards for an ad or a share

  /** Runs `success` once the player has earned the reward: by an ad, a share or a card that spares him the ad. */
  splittingProcess(
    reason: AdReason,
    success: Handler = null,
    _useInterstitial = false,
    _shareType = ShareType.NormalShare,
    _stop: Handler = null,
    _fail: Handler = null,
  ): void {
    const { game } = PlatformManager.getInstance();
    game.wantsAdvert();
    const user = UserController.getInstance();
    if (reason !== AdReason.None && user.getUserInfo().getAdvJump() > 0) {
      game.skipAdvert(success);
      return;
    }
    GameUtil.flyTipsByKey(TextId.advertWatched);
    success?.();
    user.addAdvTask();
  }

  getIncentiveType(): IncentiveType {
    return IncentiveType.Ad;
  }

  // Sharing

  share(_type = ShareType.NormalShare, _card?: ShareCard, _query = ''): void {
    GameUtil.flyTipsByKey(TextId.shared);
  }

  /** Takes over the query that the game was started or shown again with. */
  setQueryInfo(query: LaunchQuery, actNow = false): void {
    this.extendinfo = readShareLink(query);
    if (!this.extendinfo) return;
    UserController.getInstance().getModel().setInviteId(this.extendinfo.user_id);
    // The home asks by itself when it opens, and closes what was open before.
    const isLoading = SceneManager.getInstance().currScene === SceneId.Loading;
    if (actNow && !isLoading) this.whenOnline(() => this.checkQueryInfo());
  }

  /**
   * What is asked for without a connection would be lost, such as a reward. One that broke while the page slept still
   * looks open, so the server has to answer something first.
   */
  protected whenOnline(then: () => void): void {
    const tryLater = () => clock.after(RETRY_MS, () => this.whenOnline(then));
    if (!UserController.getInstance().checkIsOnLine()) {
      tryLater();
      return;
    }
    const letGo = LoadingIndicator.getInstance().hold();
    PacketManager.getInstance().sendPacket(
      'game.workHandler.reqGetMoney',
      {},
      {
        PacketHandler() {
          letGo();
          then();
        },
        askedInVain() {
          letGo();
          tryLater();
        },
      },
    );
  }

  /** Does what the waiting link of another player asks for. */
  checkQueryInfo(): void {
    const link = this.extendinfo;
    const user = UserController.getInstance();
    const ownId = user.getUserInfo().getCharacterId();
    if (!link || !ownId || link.user_id === ownId) return;
    this.extendinfo = null;
    switch (link.share_type) {
      case ShareType.ClothesShare:
        if (link.clothes_id && link.user_id) user.reqAddFriendNum(link.clothes_id, link.user_id);
        break;
      case ShareType.SpriviteActivitySendShare:
        this.openFragment(1, link);
        break;
      case ShareType.SpriviteActivityGetShare:
        this.openFragment(2, link);
        break;
    }
  }

  private openFragment(mode: 1 | 2, { user_id, pid = 0, fragment = 0 }: ShareExtendInfo): void {
    if (UserController.getInstance().getIsGuiding()) GameUtil.flyTipsByKey(TextId.openLinkAfterGuide);
    else UIManager.getInstance().open(ScreenId.ActivityFriendFragment, null, mode, user_id, pid, fragment);
  }

  /** Saves what the stage shows. */
  saveImg(_preview = false, _handler: Handler = null): void {
    GameUtil.flyTipsByKey(TextId.saved);
  }

  /** Says so once the text is copied, which the browser may refuse. */
  setClipboardData(text: string, tip = TextId.copied): void {
    const done = () => GameUtil.flyTipsByKey(tip);
    copyText(text).then(done, (error: unknown) => console.warn('Nothing was copied.', error));
  }

  // How much has been watched today

  getTodayVideoTimes(): number {
    return this.timesToday(StorageKey.REWARD_AD_TIMES);
  }
  addTodayVideoTimes(): void {
    this.countToday(StorageKey.REWARD_AD_TIMES);
  }
  getTodayStreamTimes(): number {
    return this.timesToday(StorageKey.STREAM_TIMES);
  }
  addTodayStreamTimes(): void {
    this.countToday(StorageKey.STREAM_TIMES);
  }
  getTodayBannerTimes(): number {
    return this.timesToday(StorageKey.BANNER_TIMES);
  }
  addTodayBannerTimes(): void {
    this.countToday(StorageKey.BANNER_TIMES);
  }

  private timesToday(key: string): number {
    return LocalStorageManager.getInstance().getDataByTimes(key);
  }
  private countToday(key: string): void {
    LocalStorageManager.getInstance().setDataByTimes(key, this.timesToday(key) + 1);
  }

  /** The kind of the next ad, drawn by today's weights: 1 rewarded, 2 full-screen, 3 interstitial, 0 none is left. */
  getCurAdType(): number {
    const watched = this.getTodayVideoTimes();
    const rows = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.AD_CHANGE_TYPE) ?? [];
    const row = rows.findLast(({ change_time }) => Number(change_time) <= watched);
    if (!row) return 1;
    const weights = [0, row.reward_ad, row.fullscreen_ad, row.interstitial_ad].map(Number);
    return drawByWeight([...weights.keys()], (kind) => weights[kind], chance()) ?? 0;
  }

  // Host version, first tap

  isNewVersion(_version: string): boolean {
    return true;
  }

  compareVersion(first: string, second: string): -1 | 0 | 1 {
    return compareVersion(first, second);
  }

  checkPushIsOpen(): boolean {
    return false;
  }

  initValueUser(): void {
    const stop = stage.onTap(() => {
      stop();
      this.cpsValueUser();
    });
  }
}

declare module '#app/event/EventArguments' {
  interface EventArguments {
    [EventName.UPDATE_XHR_INFO]: [games: readonly SharedGame[]];
  }
}
