/*
 * Runs the game as a page inside another app, through the bridge and the data which that app puts
 * into the page. Logging in fills openData, and the app's name, the launch query, the video unit
 * and the share address are all derived from it, so they fall back to defaults before that. The
 * app's name then decides which way a card is shared and whether banners are shown. A shared
 * card's answer goes through judgeShare, which ends the waiting reward as earned or failed.
 */
import type { Handler } from '#app/common/GameUtil';
import { GmConfig } from '#app/common/GmConfig';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { tr } from '#app/language/tr';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { pageQuery } from '#app/start/pageQuery';
import { UserController } from '#session/UserController';
import type { HostWindow } from '../PlatformSdk';
import type { PlatformFile } from '../platformFile';
import type { HostAd, HostApi, HostCard, HostQuery } from './HostApi';
import { hostSettings } from './hostSettings';
import { MiniGameSdk, pictureAddress } from './MiniGameSdk';
import { PageBanner } from './PageBanner';
import { politeAd } from './politeAd';
import { type ReminderApi, remindOfAll } from './remindOfAll';
import { ShareHint } from './ShareHint';
import { UprightHint } from './UprightHint';
import { WanbaUserInfoClient } from './WanbaUserInfoClient';

/**
 * Only a retCode of 0 counts as success. A result without one is taken as a failure.
 */
type Answer = (result: { retCode?: number }) => void;

/** The bridge from the page into the app that shows it. */
export interface PageBridge {
  invoke(part: 'ui', name: string, request: unknown, answer?: Answer): void;
  /**
   * What it returns is handed on to invoke as it is and not looked into here.
   */
  callback(fn: () => void): unknown;
  addEventListener(event: 'qbrowserVisibilityChange', fn: (change: { hidden: boolean }) => void): void;
  ui: Record<'showShareMenu' | 'shareArkMessage', (card: object, answer: Answer) => void>;
  data: {
    canIShow?(what: 'share'): boolean;
    setClipboard(text: { text: string }, answer: Answer): void;
  };
}

/** What the app puts into the page about the player and his device. */
interface OpenData {
  /**
   * Typed as present, yet logIn checks it, since the page may come back without a player.
   */
  openid: string;
  openkey?: string;
  platform: Device;
  appid: string;
  pf: string;
  /** The query that the game was started with. */
  appurl?: string;
  shareurl?: string;
  jumpurl?: string;
  qua?: { app?: string };
}

enum Device {
  Android = 1,
  Ios = 2,
}

/** The apps that show the page. */
const VIDEO_APP = 'QQLive';
const CHAT_APP = 'SQ';
const WEIXIN_APP = 'WX';

export interface WanbaPage {
  mqq: PageBridge;
  /** The same as on another host, with less in it. */
  qq?: HostApi & ReminderApi;
  /**
   * Read after getOpenKey has called back, not before.
   */
  OPEN_DATA?: OpenData;
  getOpenKey(onKey: () => void): void;
  reportRegister?(): void;
  reportLogin?(): void;
}

const GAME = 'Tollivane';
/**
 * Serves both as the target that the app's menu reports and as the share_type sent to it.
 */
const TO_CHAT = 0;
/** After sharing, the app returns to the game. */
const TO_COME_BACK = { back: true };

export class WanbaSdk extends MiniGameSdk {
  /**
   * Narrows the type alone. Without declare, a field could be set up here that overwrites the api
   * which the base constructor stored.
   */
  declare protected readonly api: HostApi & ReminderApi;
  override appid = hostSettings.wanba.appId;
  override combine_channel = 'wanba';
  protected override readonly folder = 'wanba';
  private openData?: OpenData;
  private readonly banner = new PageBanner((containerId) => this.createBanner(containerId));
  private shareHint?: ShareHint;

  /**
   * The parameter becomes this.page only after super has returned, so the base constructor must
   * not call anything that reads it. A page without qq gets an empty api, on which the optional
   * calls do nothing.
   */
  constructor(private readonly page = globalThis as unknown as WanbaPage) {
    super(page.qq ?? {});
  }

  /**
   * Empty until the log in, and then it matches none of the apps: no banner shows, and a share
   * takes the default way.
   */
  private get app(): string {
    return this.openData?.qua?.app ?? '';
  }

  // ---- start ----

  protected override listenToHost(): void {
    this.page.mqq.addEventListener('qbrowserVisibilityChange', ({ hidden }) =>
      EventCenter.event(hidden ? EventName.Blur : EventName.Focus),
    );
  }

  protected override analyzePlatform(file: PlatformFile): void {
    super.analyzePlatform(file);
    GmConfig.gmopen = Boolean(file.gmopen);
    // A file that doesn't name a ratio leaves the banner's own in place.
    this.banner.refreshRatio = Number(file.bannerRefreshRatio ?? this.banner.refreshRatio);
  }

  protected override async logIn(callback: () => void): Promise<void> {
    const { page } = this;
    page.reportRegister?.();
    // The callback brings no value. It only tells that the page's data can be read now, and until
    // it comes the log in waits.
    await new Promise<void>((onKey) => page.getOpenKey(onKey));
    const open = page.OPEN_DATA;
    // Without a player the callback isn't called from here; loginFailed takes over.
    if (!open?.openid) {
      await this.loginFailed();
      return;
    }
    // Has to come before the steps below, which read it: the query from appurl, the video unit
    // from platform, the menu's card from shareurl and the shortcut from jumpurl.
    this.openData = open;
    if (!open.openkey) alert(`${tr('出错啦，请把此信息截图给研发商')}\n${open.openkey}\n`);
    this.setQueryInfo(this.getLaunchOptionsSync().query);
    // The same person is another player on the other kind of phone.
    this.useAccount({ openid: open.platform === Device.Ios ? `${open.openid}_ios` : open.openid });
    this.makeVideo();
    this.loadVideo();
    this.offerMenu();
    this.offerShortcut();
    // Nobody needs to keep it, as it registers itself with the clock and looks at the window in
    // each frame.
    new UprightHint();
    page.reportLogin?.();
    callback();
  }

  override getLaunchOptionsSync(): { query: HostQuery } {
    return { query: pageQuery(this.openData?.appurl ?? '') };
  }

  override getSystemInfo(): HostWindow | null {
    return null;
  }

  override async auth(callback: Handler): Promise<void> {
    // This openid lacks the _ios ending that logIn may have added for the game's account.
    const { appid = '', openid = '', openkey = '', pf = '' } = this.openData ?? {};
    const question = { appid, openid, openkey, pf, format: 'json', userip: '' };
    await WanbaUserInfoClient.getInstance().getUserInfo(({ ret, nickname = '', figureurl = '', gender }) => {
      // With another ret, or when the service can't be reached, the callback isn't called, though
      // the promise still resolves.
      if (ret !== 0) return;
      UserController.getInstance().reqSetAuthorization(nickname, figureurl, gender === '男' ? 1 : 0);
      callback?.();
    }, question);
  }

  private offerShortcut(): void {
    const { mqq } = this.page;
    const { platform, jumpurl } = this.openData ?? {};
    if (platform !== Device.Android) return;
    const shortcut = { action: 'web', title: GAME, icon: hostSettings.wanba.icon, url: jumpurl };
    // Two steps: the app is given a handler now, and the shortcut is added when the app calls it.
    mqq.invoke(
      'ui',
      'setOnAddShortcutHandler',
      mqq.callback(() => mqq.invoke('ui', 'addShortcut', shortcut)),
    );
  }

  // ---- videos and banner ----

  protected override createVideo(): HostAd | undefined {
    const { videoUnit, iosVideoUnit } = hostSettings.wanba;
    const adUnitId = this.openData?.platform === Device.Ios ? iosVideoUnit : videoUnit;
    return politeAd(() => this.api.createRewardedVideoAd?.({ adUnitId }));
  }

  /** The next one has to wait from the start of this one. */
  protected override async showAd(): Promise<void> {
    try {
      // If this rejects, the next line is skipped, so a video that didn't play starts no pause
      // here.
      await this.playVideo();
      this.lastWatchAdTime = this.serverTime();
    } catch (error) {
      console.warn('The video does not play.', error);
      this.refuse();
    }
  }

  private createBanner(containerId: string): HostAd | undefined {
    return politeAd(() => this.api.createBannerAd?.({ adUnitId: this.platformFile.bannerId, containerId }));
  }

  override showBanner(): void {
    if (this.app === VIDEO_APP) this.banner.show();
  }

  override hideBanner(): void {
    if (this.app === VIDEO_APP) this.banner.hide();
  }

  // ---- shares ----

  private get shareAddress(): string {
    // An empty shareurl falls back to the page's own address too, which ?? would not do.
    return this.openData?.shareurl || location.href;
  }

  /** The card of the app's own menu, which says where it shall go. */
  private offerMenu(): void {
    const { mqq } = this.page;
    // Picked once, so shares from the menu keep showing this card until the game is started again.
    const card = this.anyCard();
    const shown = this.cardOf({ title: card.title, imageUrl: pictureAddress(card) }, this.shareAddress);
    mqq.invoke('ui', 'setOnShareHandler', (target: number) => {
      // Target 0 in SQ goes out as a chat message. Target 0 in another app, or any other target in
      // SQ, goes to shareMessage with the target as share_type. No reward hangs on the menu, so
      // the answer is dropped.
      if (target === TO_CHAT && this.app === CHAT_APP)
        mqq.ui.shareArkMessage({ ...shown, ...TO_COME_BACK, bk_url: '' }, () => {});
      else mqq.invoke('ui', 'shareMessage', { ...shown, ...TO_COME_BACK, share_type: target });
    });
  }

  private cardOf({ title, imageUrl }: HostCard, address: string) {
    // The game's name takes the title, and the card's own title moves into the description.
    return { title: GAME, desc: title, share_url: address, image_url: imageUrl };
  }

  protected override async sendCard(hostCard: HostCard): Promise<void> {
    const { mqq } = this.page;
    // Only a clear no stops the share. A bridge without canIShow gives undefined and goes on.
    if (mqq.data.canIShow?.('share') === false) {
      this.showToast(tr('分享功能暂时不支持'));
      this.resetSplitting()?.fail?.();
      return;
    }
    // Joined with &, so the card's query continues the one that the address already has.
    const card = this.cardOf(hostCard, `${this.shareAddress}&${hostCard.query}`);
    const judge: Answer = ({ retCode }) => this.judgeShare(retCode === 0);
    switch (this.app) {
      case VIDEO_APP:
        mqq.ui.showShareMenu(card, judge);
        break;
      case CHAT_APP:
        mqq.ui.shareArkMessage({ ...card, ...TO_COME_BACK, bk_url: '' }, judge);
        break;
      case WEIXIN_APP:
        // The player shares by himself here, so the bridge is not asked and judge gets no answer.
        // One hint serves all later shares.
        this.shareHint ??= new ShareHint();
        this.shareHint.show();
        break;
      default:
        // In an app that isn't known, a card is sent from a PC only.
        if (ScreenAdapter.ins.getDeviceType() !== 'PC') break;
        mqq.invoke('ui', 'shareMessage', { ...card, ...TO_COME_BACK, share_type: TO_CHAT }, judge);
    }
  }

  private judgeShare(isShared: boolean): void {
    if (isShared) this.shareSucceeded();
    else if (this.flow?.shareType) this.resetSplitting()?.fail?.();
  }

  // ---- notices, clipboard, reminders ----

  override showToast(title: string): void {
    this.api.showToast?.({ title, icon: 'none', image: '', duration: 1500 });
  }

  override async setClipboardData(text: string): Promise<void> {
    // The promise doesn't wait for the app, whose answer goes to the log alone.
    this.page.mqq.data.setClipboard({ text }, ({ retCode }) => console.log('copied:', retCode === 0));
  }

  override subScribeMessage(handler: Handler): void {
    void remindOfAll(this.api, tr('QQ授权'), (...right) => this.askLeave(...right), handler);
  }

  override async navigateToMiniProgram(): Promise<void> {}
}
