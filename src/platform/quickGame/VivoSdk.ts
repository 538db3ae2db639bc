import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import { clock } from '#engine';
import { ask, type HostCard, hostObject, isDone, type Question } from '../miniGame/HostApi';
import { hostSettings } from '../miniGame/hostSettings';
import type { PlatformFile } from '../platformFile';
import type { QuickGameApi } from './QuickGameApi';
import { QuickGameSdk } from './QuickGameSdk';

interface VivoDialog {
  title: string;
  message: string;
  buttons: readonly { text: string; color: string }[];
}

/** The player, as the maker's service knows him. */
interface VivoUser {
  openId: string;
  nickName: string;
  smallAvatar: string;
  gender: number;
}

/** Lies over the page. */
interface HostButton {
  show(): void;
  hide(): void;
  destroy(): void;
  onTap(fn: () => void): void;
}

/** What only this host has, and what it calls by other words than the others. */
interface VivoApi {
  login(): Promise<{ data?: { token?: string } }>;
  request?: Question<{ url: string }, { data: { data?: { data?: VivoUser } } }>;
  showDialog?: Question<VivoDialog>;
  showToast?(toast: { message: string; duration: number }): void;
  setClipboardData?: Question<{ text: string }>;
  share?: Question<HostCard & { cancel: () => void }>;
  hasShortcutInstalled?: Question<object, boolean>;
  createShortcutButton?(button: { type: 'image'; image: string; style: object }): HostButton;
}

const FIRST_BANNER_MS = 30_000;
const TOAST_MS = 5000;
const FEMALE = 2;

export class VivoSdk extends QuickGameSdk {
  override appid = hostSettings.vivo.appId;
  override combine_channel = 'vivo';
  protected override readonly folder = 'vivo';
  override readonly clubCaption = '加到桌面';
  private readonly vivo: VivoApi;
  private shortcut?: HostButton;
  private onShortcut = () => {};

  constructor(api = hostObject<QuickGameApi & VivoApi>('qg')) {
    super(api);
    this.vivo = api;
  }

  // ---- start ----

  protected override analyzePlatform(file: PlatformFile): void {
    super.analyzePlatform(file);
    this.bannerTime = Number(file.nBanner) || this.bannerTime;
    this.bannersFrom = clock.now + FIRST_BANNER_MS;
  }

  /** The maker's service turns the host's token into the player's account. */
  protected override async logInByHost(callback: () => void): Promise<void> {
    try {
      const { data: visit } = await this.vivo.login();
      if (!visit?.token) throw new Error('The host gives no token.');
      const query = `type=vivo&token=${encodeURIComponent(visit.token)}&appId=${this.appid}`;
      const url = `${hostSettings.serviceAddress}api/oppo/get_openid?${query}`;
      const user = (await ask(this.vivo, 'request', { url })).data.data?.data;
      if (!user?.openId) throw new Error('The service knows no account.');
      this.player = { name: user.nickName, face: user.smallAvatar, sex: user.gender === FEMALE ? 0 : 1 };
      this.useAccount({ openid: user.openId });
    } catch (error) {
      console.warn('Nobody is logged in.', error);
      if (await isDone(this.offerLogin())) await this.logInByHost(callback);
      return;
    }
    callback();
  }

  /** Waits until the player wants to try again. */
  private async offerLogin(): Promise<void> {
    GameUtil.flyTipsByKey(TextId.loginNeedsPermission);
    const buttons = [{ text: tr('授权'), color: '#33dd44' }];
    await ask(this.vivo, 'showDialog', { title: tr('提示'), message: tr('授权失败，请重新授权登录'), buttons });
  }

  // ---- rewards ----

  protected override earnWithoutVideo(): void {
    this.tryToShare();
  }

  protected override videoFailed(): void {
    this.refuse();
  }

  /** The host only tells that it has taken the card; who is back at once has sent it to nobody. */
  protected override async sendCard(card: HostCard): Promise<void> {
    const forget = (why: string) => {
      this.resetSplitting();
      this.showToast(why);
    };
    try {
      await ask(this.vivo, 'share', { ...card, cancel: () => forget('分享取消') });
    } catch (error) {
      forget(`分享失败：${error}`);
      return;
    }
    // The clock has stood still with the frames, and catches up in the next one.
    clock.nextFrame(() => {
      if (this.wasAwayToShare) this.shareSucceeded();
      else this.resetSplitting()?.fail?.();
    });
    this.showToast('分享成功');
  }

  // ---- what lies over the game ----

  override hideBanner(): void {
    this.banner?.hide();
    this.forgetBanner();
  }

  /** Puts the host's button over the game's own: it brings the game to the device's home screen. */
  override async createGameClubButton(left = 0, top = 0, width = 0, height = 0, onDone = () => {}): Promise<boolean> {
    // The home may have been built anew since.
    this.onShortcut = onDone;
    if (this.shortcut) return true;
    const isInstalled = await ask(this.vivo, 'hasShortcutInstalled', {}).catch(() => true);
    if (isInstalled || !this.vivo.createShortcutButton) return false;
    const style = { left, top, width, height, color: '#000000' };
    const button = this.vivo.createShortcutButton({ type: 'image', image: '', style });
    button.onTap(() => {
      button.hide();
      button.destroy();
      this.shortcut = undefined;
      this.onShortcut();
    });
    this.shortcut = button;
    return true;
  }

  override showShortcut(): void {
    this.shortcut?.show();
  }

  override hideShortcut(): void {
    this.shortcut?.hide();
  }

  protected override toast(message: string): void {
    this.vivo.showToast?.({ message, duration: TOAST_MS });
  }

  override async setClipboardData(text: string): Promise<void> {
    try {
      await ask(this.vivo, 'setClipboardData', { text });
      GameUtil.flyTipsByKey(TextId.copied);
    } catch (error) {
      console.warn('Nothing was copied.', error);
    }
  }
}
