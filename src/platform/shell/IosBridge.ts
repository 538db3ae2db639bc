import type { AdReason } from '#protocol/enums/AdReason';

export interface IosAccount {
  openid: string;
  appid: string;
  channel: string;
  /** Seconds between two videos that play by themselves. */
  intertitialCdTime?: number;
}

/** What the iOS app tells the page, and with what. */
export interface IosEvents {
  E_OC_INIT: unknown;
  E_OC_UUID: IosAccount | undefined;
  E_OC_LOGIN: IosAccount | undefined;
  /** Whether the video was watched; 2 when the app can't tell. */
  E_OC_REWARDAD: boolean | 2;
  /** A video begins, or there is none. */
  E_AD_ERROR: boolean;
  E_AUTH_CALLBACK: { openid?: string; name?: string; head?: string; isBind?: boolean };
  E_OC_TIPS: string;
  E_OC_TOKEN: string;
}

/** What the iOS app puts on the page that it shows. */
export interface IosBridge {
  on<Event extends keyof IosEvents>(event: Event, caller: object, listener: (told: IosEvents[Event]) => void): void;

  /** Both are answered with an account: the device's own or one of another app. */
  getUUID(): void;
  getWxLogin(): void;
  bindWxOpenId(): void;
  bindQQOpenId(): void;

  showRewardVideoAD(reason: AdReason): void;
  showFullVideoAD(reason: AdReason): void;
  showInsertVideoAD(reason: AdReason): void;
  showBanner(): void;
  hideBanner(): void;
  showFeedSmall(): void;
  hideFeedSmall(): void;

  reportNewUser(openid: string): void;
  reportLogin(openid: string): void;
  reportChannel(name: string): void;
  setClipboardData(text: string): void;
}

/** The page of the iOS app. */
export interface IosPage {
  Bridge: { OCBridge: { Ins: IosBridge } };
  /** Names the folder with the version that belongs to the app. */
  ios_version: string;
}
