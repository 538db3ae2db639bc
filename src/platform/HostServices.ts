import type { Handler } from '#app/common/GameUtil';
import type { EncryptedData } from '#app/common/hostData';
import type { SubscribeType } from '#protocol/enums/SubscribeType';

/** Where the host lays something of its own over the page, in the page's pixels. */
export interface HostPlace {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** A button of the host that makes friends there. It tells its taps how they ended. */
export interface FriendButton {
  onTap(handler: (result: { errMsg: string }) => void): void;
  offTap(handler: (result: { errMsg: string }) => void): void;
  destroy(): void;
}

/** The part of a host that draws the player's friends, whom the game itself doesn't get to know. */
export interface OpenDataContext {
  /** What it draws on. */
  canvas: HTMLCanvasElement;
  postMessage(message: object): void;
}

/**
 * What only some hosts offer. Everywhere else these do nothing, so the game may call them without asking where it runs.
 */
export class HostServices {
  // Ads beside the rewarded video

  showInterstitialAd(): void {}
  /** `_isStream` asks the app shells for their stream ad instead. */
  showBanner(_isStream = false, _index = 0): void {}
  hideBanner(): void {}
  showGridAd(): void {}
  hideGridAd(): void {}
  showFloatAd(_x = '8', _y = '150', _a = '0', _b = '0'): void {}
  closeFloatAd(): void {}
  screenAd(): void {}
  showGamePortalAd(): void {}
  /** The game has shown an advertisement that it draws itself, or the player has tapped it. */
  reportAdShow(_adId: string): void {}
  reportAdClick(_adId: string): void {}

  // Other games and the host's own places

  navigateToMiniProgram(
    _appId = '',
    _path = '',
    _extraData: unknown = undefined,
    _environment = 'release',
    _onSuccess: Handler = null,
  ): void {}
  /** Lays the host's own button over one of the game's, and tells whether it is there, and when it has done its work. */
  async createGameClubButton(
    _left = 0,
    _top = 0,
    _width = 0,
    _height = 0,
    _onDone: () => void = () => {},
  ): Promise<boolean> {
    return false;
  }
  /** Where that button leads. */
  readonly clubCaption: string = '游戏圈';
  showGameClubButton(): void {}
  hideGameClubButton(): void {}
  showAppBox(): void {}
  /** A button that puts the game on the device's home screen. */
  showShortcut(): void {}
  hideShortcut(): void {}
  showMoreGamesModal(): void {}
  jumpLeisureGmae(): void {}
  openAwemeUserProfile(): void {}
  checkFollowAwemeState(): void {}
  getFans(): void {}
  incFans(): void {}

  // The player's account on the host

  /** Runs the callback once the host has let the game use name and picture. */
  uiAuth(_callback: Handler): void {}
  /** The host's own button over the one that asks for the player's data. */
  createUserInfoButton(_style: object): unknown {
    return undefined;
  }
  addFriendAuthorize(_handler: Handler = null): void {}
  /** A button that makes friends on the host with the owner of this account there. */
  createAddFriendButton(_openid: string, _place: HostPlace): FriendButton | undefined {
    return undefined;
  }
  setUserRankStorage(_score: number): void {}
  getOpenDataContext(): OpenDataContext | undefined {
    return undefined;
  }
  /** What friends have left for the player on the host. Nothing where the host keeps no such thing or can't tell. */
  async getUserInteractiveStorage(_keys: readonly string[]): Promise<EncryptedData | undefined> {
    return undefined;
  }
  bindSocialWeiXin(): void {}
  bindSocialQQ(): void {}
  bindSocialSuccess(_openid: string, _face: string, _nickname: string): void {}

  // Reminders, recordings, clipboard

  /** Asks the player to be reminded and runs the handler when he agrees. */
  subScribeMessage(_handler: Handler, _type: SubscribeType): void {}
  /**
   * Calls back when the finger leaves the screen, for hosts that let the game ask for something only at that moment. Gives
   * back what ends it.
   */
  onTouchEnd(_handler: () => void): () => void {
    return () => {};
  }
  requestSubscribeSystemMessage(): void {}
  startRecorder(_seconds = 30): void {}
  stopRecorder(): void {}
  /** Shares the last recording and tells whether that worked. */
  shareRecoreder(_handler: ((isShared: boolean) => void) | null = null, _rewardCardId = 0): void {}
  getClipboardData(): void {}
  shareApp(): void {}

  // Purchases

  transferPay(_productId: string): void {}
  shoInitSuccess(): void {}
  consumeAsync(): void {}

  // Files that the host downloads and unpacks itself

  downZip(_url: string, _onUnpacked: () => void): void {}
  readFile(_onFile: (table: string, rows: object[], left: number) => void): void {}

  // Reports and signs of life

  reportUserInfo(): void {}
  clientAd(_event: string): void {}
  initGameReady(): void {}
  showToast(_text: string): void {}
  showLoading(_title: string): void {}
  hideLoading(_delayMs = 0): void {}
  /** Tells the host that a real player is here, after the first tap. */
  protected cpsValueUser(): void {}
}
