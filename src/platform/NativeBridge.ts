import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { LoadingIndicator } from '#app/screen/LoadingIndicator';
import { stage } from '#engine';
import { NativeEventId } from './NativeEventId';
import { PlatformManager } from './PlatformManager';
import type { StoreProduct } from './PlatformSdk';

type NativeHandler = (...answer: unknown[]) => void;

interface NativeCallback {
  handler: NativeHandler;
  /** Handed back with the answer to a video: what it was watched for. */
  statId: number;
}

interface NativeAnswer {
  eventId?: number;
  cbId?: number;
  code?: number;
  ext?: unknown;
}

const ID_MAX = 999_999;

const calls = new Map<number, NativeCallback>();
let nextId = 0;

/** Brings the answers of an app shell back into the game: the shell calls the page's `nativeCallJS` with a JSON text. */
export const NativeBridge = {
  init(): void {
    const page = globalThis as { nativeCallJS?: (text: string) => void };
    page.nativeCallJS ??= (text) => NativeBridge.runCallback(text);
  },

  /** Keeps a handler for one answer and gives the id to call the shell with; -1 when nobody waits for the answer. */
  regCallback(handler?: NativeHandler | null, statId = 0): number {
    if (!handler) return -1;
    const id = nextId;
    nextId = id === ID_MAX ? 0 : id + 1;
    calls.set(id, { handler, statId });
    return id;
  },

  runCallback(text: string): void {
    const answer = parse(text);
    if (!answer) return;
    const { eventId = 0, cbId = 0, code } = answer;
    const ext = answer.ext ?? '';
    // Answers carry account ids and receipts, which don't belong in a log.
    console.log('get native callback', eventId);
    const isSuccess = code === 1;
    const answerUnasked = unasked[eventId];
    if (answerUnasked) {
      answerUnasked(isSuccess, ext);
      return;
    }
    const call = calls.get(cbId);
    calls.delete(cbId);
    const values = handed[eventId]?.(isSuccess, call?.statId ?? 0, ext);
    if (call && values) call.handler(...values);
  },
};

/** What the shell says without having been asked: it takes no waiting handler with it. */
const unasked: Partial<Record<number, (isSuccess: boolean, ext: unknown) => void>> = {
  [NativeEventId.FOCUS_CHANGE]: (hasFocus) => {
    if (hasFocus) stage.isPaused = false;
    EventCenter.event(hasFocus ? EventName.Focus : EventName.Blur);
  },
  [NativeEventId.BIND_SOCIAL]: (isSuccess, ext) => {
    const { openid, photo, nickname } = ext as { openid?: string; photo: string; nickname: string };
    if (!isSuccess) LoadingIndicator.getInstance().hideLoading();
    else if (openid) PlatformManager.getInstance().getSdk().bindSocialSuccess(openid, photo, nickname);
  },
  [NativeEventId.PURCHASE_REP]: (_, ext) => {
    if (Number.parseInt(String(ext), 10) !== 0) purchaseFailed();
  },
  [NativeEventId.PURCHASE_SUCCESS]: (_, ext) => {
    const { code, skuId, orderId } = ext as { code?: number; skuId: string; orderId: string };
    if (code === 0) PlatformManager.getInstance().game.sold(skuId, orderId);
    else purchaseFailed();
  },
  [NativeEventId.COMSUME_SUCCESS]: (_, ext) => {
    const { code, data, sign } = ext as { code?: number | string; data: string; sign: string };
    if (Number.parseInt(String(code), 10) === 0) {
      PlatformManager.getInstance().game.orderClosed(data, sign);
      LoadingIndicator.getInstance().hideLoading();
    } else purchaseFailed();
  },
  [NativeEventId.MALL_INFO]: (_, ext) => {
    if (!ext || typeof ext !== 'object') return;
    PlatformManager.getInstance().getSdk().mallInfo = Object.values(ext).filter(Boolean) as StoreProduct[];
    EventCenter.event(EventName.StorePrices);
  },
};

type Handed = (isSuccess: boolean, statId: number, ext: unknown) => unknown[];
const success: Handed = (isSuccess) => [isSuccess];
const payload: Handed = (_isSuccess, _statId, ext) => [ext];

/** What the waiting handler is given, by the kind of answer. Answers of other kinds end the waiting without a word. */
const handed: Partial<Record<number, Handed>> = {
  [NativeEventId.DOWNLOAD_PKG]: (_isSuccess, _statId, ext) => [Number(ext)],
  [NativeEventId.CHECK_PKG_INSTALLED]: success,
  [NativeEventId.INSERT_AD]: success,
  [NativeEventId.BANNER_AD]: success,
  [NativeEventId.STREAM_AD]: success,
  [NativeEventId.REWARD_VIDEO]: (...answer) => answer,
  [NativeEventId.FULL_SCREEN_AD]: (...answer) => answer,
  [NativeEventId.INTERSTITIAL_AD]: (isSuccess, statId) => [isSuccess, statId],
  [NativeEventId.GET_MALL_INFO]: payload,
  [NativeEventId.DEVICE_ID]: payload,
  [NativeEventId.GET_CASH_LIST]: payload,
  [NativeEventId.GET_DIVIDEND]: payload,
  [NativeEventId.GET_PUSH_INFO]: payload,
};

function purchaseFailed(): void {
  GameUtil.flyTipsByKey(TextId.purchaseFailed);
  LoadingIndicator.getInstance().hideLoading();
}

function parse(text: string): NativeAnswer | null {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}
