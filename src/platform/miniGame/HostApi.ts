import type { OpenDataContext } from '../HostServices';

/** A host answers a question later, through one of these. */
export interface Answers<Answer> {
  success?: (answer: Answer) => void;
  fail?: (error?: unknown) => void;
}

export type Question<Request, Answer = unknown> = (request: Request & Answers<Answer>) => void;

export interface Dialog {
  title: string;
  content: string;
  showCancel?: boolean;
  cancelText?: string;
  cancelColor?: string;
  confirmText?: string;
  confirmColor?: string;
}

/** A card that is sent to friends. */
export interface HostCard {
  title?: string;
  imageUrl?: string;
  query?: string;
  templateId?: string;
}

export interface AdStyle {
  left?: number;
  top?: number;
  width?: number;
}

/** A video, a banner or another advertisement. */
export interface HostAd {
  load(): Promise<unknown>;
  show(): Promise<unknown>;
  hide(): void;
  destroy(): void;
  onLoad(fn: () => void): void;
  onError(fn: (error: unknown) => void): void;
  onClose(fn: (result?: { isEnded?: boolean }) => void): void;
  onResize(fn: (size: { width: number; height: number }) => void): void;
  /** Where a banner lies on the page, in the page's pixels. */
  style: AdStyle;
}

export interface AdOptions {
  adUnitId?: string;
  style?: AdStyle;
  [detail: string]: unknown;
}

export interface UpdateManager {
  onCheckForUpdate(fn: (check: { hasUpdate: boolean }) => void): void;
  onUpdateReady(fn: () => void): void;
  applyUpdate(): void;
}

/** Where the player went when he left the game. */
export interface Departure {
  targetAction?: number;
  targetPagePath?: string;
}

export interface HostSystem {
  SDKVersion?: string;
  platform?: string;
}

/** What the player allows, by the host's names for it. */
export type HostRights = Record<string, boolean | number | undefined>;

export type HostQuery = Record<string, string>;

/**
 * The object that a host of mini games gives to the page, as far as several hosts have the same. No host has all of it.
 * What only one has, its adapter adds in a type of its own.
 */
export interface HostApi {
  getSystemInfoSync?(): HostSystem;
  getLaunchOptionsSync?(): { query?: HostQuery };
  getUpdateManager?(): UpdateManager;

  onShow?(fn: (arrival?: { query?: HostQuery }) => void): void;
  onHide?(fn: (departure?: Departure) => void): void;
  onAudioInterruptionBegin?(fn: () => void): void;
  onAudioInterruptionEnd?(fn: () => void): void;

  createRewardedVideoAd?(options?: AdOptions): HostAd;
  createBannerAd?(options: AdOptions): HostAd;

  showShareMenu?(menu: object): void;
  updateShareMenu?(menu: { withShareTicket: boolean }): void;
  /** Asks for the card whenever the player shares by the host's own menu. */
  onShareAppMessage?(card: () => HostCard): void;
  shareAppMessage?: Question<HostCard>;

  showModal?: Question<Dialog, { confirm: boolean }>;
  showLoading?(notice: { title: string; mask: boolean }): void;
  hideLoading?(): void;
  showToast?(toast: { title: string; icon?: string; image?: string; duration?: number }): void;

  /** Asks the player's leave. */
  authorize?: Question<{ scope: string }>;
  openSetting?: Question<object, { authSetting?: HostRights }>;
  createUserInfoButton?(style: object): unknown;
  getOpenDataContext?(): OpenDataContext;
  setUserCloudStorage?: Question<{ KVDataList: { key: string; value: string }[] }>;

  setClipboardData?: Question<{ data: string }>;
  saveImageToPhotosAlbum?: Question<{ filePath: string }>;
  previewImage?(pictures: { current: string; urls: string[] }): void;

  navigateToMiniProgram?: Question<{ appId: string; path: string; extraData: object; envVersion: string }>;
  exitMiniProgram?(): void;
}

type RequestOf<Fn> = Fn extends (request: infer Request) => void ? Omit<Request, keyof Answers<never>> : never;
type AnswerOf<Fn> = Fn extends (request: infer Request) => void
  ? Request extends Answers<infer Answer>
    ? Answer
    : never
  : never;

/** The object that a host gives to the page. */
export function hostObject<Api>(name: string): Api {
  return (globalThis as unknown as Record<string, Api>)[name];
}

/** Asks the host and waits for its answer. Throws when it refuses, and when it doesn't know the question. */
export function ask<Api, Name extends keyof Api & string>(
  api: Api,
  question: Name,
  request: RequestOf<NonNullable<Api[Name]>>,
): Promise<AnswerOf<NonNullable<Api[Name]>>> {
  return new Promise((success, fail) => {
    const host = api as Record<string, ((request: object) => void) | undefined>;
    if (host[question]) host[question]({ ...request, success, fail });
    else fail(new Error(`The host has no ${question}.`));
  });
}

/** Whether the host does what it is asked. */
export function isDone(asked: Promise<unknown>): Promise<boolean> {
  return asked.then(
    () => true,
    () => false,
  );
}
