import { AudioManager } from '#app/audio/AudioManager';
import type { Handler } from '#app/common/GameUtil';
import { GmConfig } from '#app/common/GmConfig';
import { tr } from '#app/language/tr';
import { formatUrl } from '#app/resource/formatPath';
import { fileAddress } from '#app/resource/versionMap';
import { FlyTipsManager } from '#app/tips/FlyTipsManager';
import type { HostWindow } from '../PlatformSdk';
import type { PlatformFile } from '../platformFile';
import { ask, type Dialog, type HostAd, type HostCard, hostObject, type Question } from './HostApi';
import { bannerPlace, keepAtFoot } from './HostBanner';
import { type FilesApi, HostFiles } from './HostFiles';
import { type HostAudio, HostSpeaker } from './HostSpeaker';
import { hostSettings } from './hostSettings';
import { pictureAddress } from './MiniGameSdk';
import { politeAd } from './politeAd';
import { type QQLikeApi, QQLikeSdk } from './QQLikeSdk';
import { type ReminderApi, remindOfAll } from './remindOfAll';

export interface BiliApi extends QQLikeApi, FilesApi, ReminderApi {
  login?: Question<object, { code?: string }>;
  request?: Question<{ url: string }, { data: { data: string } }>;
  getGameFollowingStatus?: Question<object, { follow: boolean }>;
  onGameFollowedFromMenu?(fn: () => void): void;
  getMenuButtonBoundingClientRect?(): DOMRect;
  getSystemInfo?: Question<object, HostWindow>;
  reportEvent?(event: number): void;
  createInnerAudioContext?(): HostAudio;
}

type UnpackedTable = [name: string, rows: object[]];

const MENU = { showShareItems: ['bl', 'qzone', 'wechatFriends', 'wechatMoment'] };
const VIDEO_WATCHED = 3001;

export class BiliSdk extends QQLikeSdk {
  declare protected readonly api: BiliApi;
  override appid = hostSettings.bilibili.appId;
  override combine_channel = 'bilibili';
  override unpacksTables = true;
  override showsOutingPicture = true;
  protected override readonly folder = 'bili';
  private readonly files: HostFiles;
  private tables: UnpackedTable[] = [];
  private menuButton: DOMRect | null = null;
  private window: HostWindow | null = null;

  constructor(api = hostObject<BiliApi>('bl')) {
    super(api);
    this.files = new HostFiles(api);
    const createAudio = api.createInnerAudioContext?.bind(api);
    if (createAudio) AudioManager.speaker = new HostSpeaker(createAudio, (url) => this.files.download(url));
  }

  // ---- start ----

  protected override listenToHost(): void {
    super.listenToHost();
    void this.offerMenu();
    this.api.onGameFollowedFromMenu?.(() => this.askWhetherFollowed());
    void this.askWhetherFollowed();
    this.menuButton = this.api.getMenuButtonBoundingClientRect?.() ?? null;
    void this.learnWindow();
  }

  private async offerMenu(): Promise<void> {
    const card = this.anyCard();
    try {
      this.offerMenuCard(MENU, { title: card.title, imageUrl: await this.files.download(pictureAddress(card)) });
    } catch (error) {
      console.warn("The host's menu shares no card.", error);
    }
  }

  /** The host has its own account of who follows the game. */
  private async askWhetherFollowed(): Promise<void> {
    try {
      this.b_IsFollow = (await ask(this.api, 'getGameFollowingStatus', {})).follow;
      FlyTipsManager.getInstance().onHideTipsFollow();
    } catch (error) {
      console.warn('Nobody knows whether the player follows the game.', error);
    }
  }

  private async learnWindow(): Promise<void> {
    this.window = await ask(this.api, 'getSystemInfo', {}).catch(() => null);
  }

  override getMenuButtonBoundingClientRect(): DOMRect | null {
    return this.menuButton;
  }

  override getSystemInfo(): HostWindow | null {
    return this.window;
  }

  protected override analyzePlatform(file: PlatformFile): void {
    super.analyzePlatform(file);
    GmConfig.gmopen = Boolean(file.bGM);
  }

  /** The maker's service turns the host's code for this visit into the player's account. */
  protected override async logIn(callback: () => void): Promise<void> {
    try {
      const { code } = await ask(this.api, 'login', {});
      if (!code) throw new Error('The host gives no code.');
      const address = `${hostSettings.serviceAddress}api/bilibili/get_openid`;
      const url = `${address}?appid=${this.appid}&code=${encodeURIComponent(code)}`;
      const { data } = await ask(this.api, 'request', { url });
      const { openid } = JSON.parse(data.data) as { openid?: string };
      if (!openid) throw new Error('The service knows no account.');
      this.useAccount({ openid });
    } catch (error) {
      console.warn('Nobody is logged in.', error);
      await this.loginFailed();
      return;
    }
    callback();
  }

  // ---- tables, which this host downloads and unpacks ----

  override async downZip(url: string, onUnpacked: () => void): Promise<void> {
    await this.files.unpack(fileAddress(formatUrl(url)));
    this.tables = await this.readTables();
    onUnpacked();
  }

  private async readTables(): Promise<UnpackedTable[]> {
    const names = await this.files.names();
    if (names.length === 0) throw new Error('The archive was empty.');
    const read = async (name: string): Promise<UnpackedTable> => {
      const [table] = name.split('.');
      return [table, JSON.parse(await this.files.read(name))[table]];
    };
    return Promise.all(names.map(read));
  }

  override readFile(onFile: (table: string, rows: object[], left: number) => void): void {
    let left = this.tables.length;
    for (const [table, rows] of this.tables.splice(0)) onFile(table, rows, --left);
  }

  // ---- advertisements: the host needs no units ----

  protected override createVideo(): HostAd | undefined {
    return politeAd(() => this.api.createRewardedVideoAd?.());
  }

  /** The host counts the videos itself. */
  protected override videoWatched(): void {
    this.api.reportEvent?.(VIDEO_WATCHED);
  }

  protected override createBanner(): HostAd | undefined {
    return keepAtFoot(politeAd(() => this.api.createBannerAd?.({ style: bannerPlace() })));
  }

  // ---- shares, reminders, friends ----

  /** The host shares pictures from the device only. */
  protected override async sendCard(card: HostCard): Promise<void> {
    this.api.showShareMenu?.({ withShareTicket: true });
    try {
      await ask(this.api, 'shareAppMessage', { ...card, imageUrl: await this.files.download(card.imageUrl ?? '') });
      this.shareSucceeded();
    } catch {
      await this.shareFailed();
    }
  }

  protected override retryQuestion(): string {
    return tr('是否重新分享？');
  }

  override subScribeMessage(handler: Handler): void {
    void remindOfAll(this.api, tr('bilibili授权'), (...right) => this.askLeave(...right), handler);
  }

  protected override friendReason(): Dialog {
    return { title: tr('授权'), content: tr('添加好友需要您的授权，请给予我们授权') };
  }

  override setUserRankStorage(score: number): void {
    void this.storeRank('qqgame', score);
  }
}
