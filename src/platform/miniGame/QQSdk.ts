import type { Handler } from '#app/common/GameUtil';
import { tr } from '#app/language/tr';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { BannerTipsManager } from '#app/tips/BannerTipsManager';
import type { SubscribeType } from '#protocol/enums/SubscribeType';
import { ownPlayer } from '#session/ownPlayer';
import type { ReminderQuestion } from '../HostAbilities';
import type { FriendButton, HostPlace } from '../HostServices';
import { PlatformManager } from '../PlatformManager';
import type { PlatformFile } from '../platformFile';
import { type AdOptions, ask, type Dialog, type HostAd, hostObject, isDone, type Question } from './HostApi';
import { bannerPlace } from './HostBanner';
import { hostSettings } from './hostSettings';
import { pictureAddress } from './MiniGameSdk';
import { makerServices, unheard } from './makerServices';
import { ICON_ARRAY } from './moreGamesPictures';
import { politeAd } from './politeAd';
import { type QQLikeApi, QQLikeSdk } from './QQLikeSdk';

export interface QQApi extends QQLikeApi {
  /** A box of other games. */
  createAppBox?(options: AdOptions): HostAd;
  createAddFriendButton?(look: { type: 'text'; text: string; openid: string; style: HostPlace }): FriendButton;
  subscribeAppMsg?: Question<{ tmplIds: string[]; subscribe: boolean }>;
}

const APP_BOX_VERSION = '1.7.1';
const MENU = { showShareItems: ['qq', 'qzone', 'wechatFriends', 'wechatMoment'] };

export class QQSdk extends QQLikeSdk {
  declare protected readonly api: QQApi;
  override appid = hostSettings.qq.appId;
  override haveFriendRank = true;
  override havePlayerGroup = true;
  override canSwitchSound = ScreenAdapter.ins.getDeviceType() !== 'IOS';
  override photoCode = hostSettings.qq.photoCode;
  override haveRedBag = true;
  override reminderQuestion: ReminderQuestion = 'afterwards';
  override moreGame = true;
  protected override readonly folder = 'qq';
  private appBox?: HostAd;
  private isAppBoxLoaded = false;

  constructor(api = hostObject<QQApi>('qq')) {
    super(api);
    this.canAddFriend = Boolean(api.createAddFriendButton);
  }

  protected override listenToHost(): void {
    super.listenToHost();
    const card = this.anyCard();
    this.offerMenuCard(MENU, { title: card.title, imageUrl: pictureAddress(card) });
    makerServices()?.shareConfig({}, unheard);
  }

  protected override analyzePlatform(file: PlatformFile): void {
    super.analyzePlatform(file);
    // This host fetches no video by itself.
    this.loadVideo();
    this.prepareAppBox();
    if (this.isFromRedPacket) BannerTipsManager.getInstance().setRedPacket(true);
  }

  /** A link of the cash red packets has started the game. */
  private get isFromRedPacket(): boolean {
    return this.getLaunchOptionsSync()?.query?.act === 'redpacket';
  }

  override checkQueryInfo(): void {
    const isPlaying = ownPlayer().getCharacterId() > 0;
    if (isPlaying && this.isFromRedPacket) PlatformManager.getInstance().game.cameForRedBag();
    super.checkQueryInfo();
  }

  protected override logIn(callback: () => void): void {
    void this.logInByMaker({}, callback);
  }

  protected override createVideo(): HostAd | undefined {
    const { adUnitId } = this.platformFile;
    return adUnitId ? politeAd(() => this.api.createRewardedVideoAd?.({ adUnitId })) : undefined;
  }

  protected override createBanner(): HostAd | undefined {
    const { bannerId: adUnitId } = this.platformFile;
    return adUnitId ? politeAd(() => this.api.createBannerAd?.({ adUnitId, style: bannerPlace() })) : undefined;
  }

  // ---- other games ----

  private prepareAppBox(): void {
    const { appBoxId: adUnitId } = this.platformFile;
    if (this.appBox || !adUnitId || !this.isNewVersion(APP_BOX_VERSION)) return;
    this.appBox = politeAd(() => this.api.createAppBox?.({ adUnitId }));
    this.appBox?.onClose(() => this.loadAppBox());
    void this.loadAppBox();
  }

  private async loadAppBox(): Promise<void> {
    try {
      await this.appBox?.load();
      this.isAppBoxLoaded = true;
    } catch (error) {
      console.warn('The box of games did not come.', error);
    }
  }

  override getMoreGamesPictures(): readonly string[] {
    return ICON_ARRAY;
  }

  override openMoreGames(): void {
    this.showAppBox();
  }

  /** A box that isn't there yet is fetched for the next tap. */
  override showAppBox(): void {
    if (this.isAppBoxLoaded) this.appBox?.show().catch((error) => console.warn('The box stays closed.', error));
    else void this.loadAppBox();
  }

  // ---- reminders and friends ----

  override canShowFace(address: string): boolean {
    return address.includes('thirdqq');
  }

  override async subScribeMessage(handler: Handler, type: SubscribeType): Promise<void> {
    if (!this.api.subscribeAppMsg) return;
    const request = { tmplIds: [hostSettings.qq.reminders[type]], subscribe: true };
    const subscribe = () => isDone(ask(this.api, 'subscribeAppMsg', request));
    if ((await subscribe()) || ((await this.mayRemind()) && (await subscribe()))) handler?.();
  }

  private mayRemind(): Promise<boolean> {
    const reason = { title: tr('QQ授权'), content: tr('订阅消息需要您的授权才能给您发消息哦') };
    return this.askLeave(
      'setting.appMsgSubscribed',
      reason,
      (rights) => Number(rights['scope.appMsgSubscribed']) === 1,
    );
  }

  protected override friendReason(): Dialog {
    return { title: tr('QQ授权'), content: tr('添加QQ好友需要您的授权，请给予我们授权') };
  }

  override createAddFriendButton(openid: string, style: HostPlace): FriendButton | undefined {
    return this.api.createAddFriendButton?.({ type: 'text', text: '', openid, style });
  }

  override setUserRankStorage(score: number): void {
    void this.storeRank('qqgame', score);
  }
}
