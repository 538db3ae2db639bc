import { AlertMode } from '#app/dialog/AlertMode';
import type { ComBigTipsView } from '#app/dialog/ComBigTipsView';
import type { ComTipsView } from '#app/dialog/ComTipsView';
import { TextId } from '#app/language/TextId';
import { checkIsFormat, formatAtlasUrl, formatUrl } from '#app/resource/formatPath';
import { deafen } from '#app/screen/deafen';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { FlyTipsManager } from '#app/tips/FlyTipsManager';
import { chance, stage } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import { SECONDS_PER_DAY } from '#protocol/constants';
import { CzTab } from '#protocol/enums/CzTab';
import type { ItemType } from '#protocol/enums/ItemType';
import { ownPlayer } from '#session/ownPlayer';
import { decryptNormal, encryptNormal } from './accountCode';
import { decryptHostData, type EncryptedData } from './hostData';
import { attrIcon, attrName, itemIcon, itemName } from './itemLooks';
import { addFingerGuide, roleNumFontClip, showMoneyEffect, showScaleBig } from './nodeEffects';
import { convertNum } from './numberText';
import { StringUtil } from './StringUtil';
import { TimeFormatter } from './TimeFormatter';
import { textOf } from './textOf';

/** What a dialog's button does beside closing the dialog. */
export type Handler = (() => void) | null;

type AlertArguments = Parameters<ComTipsView['open']>;
type AfterText<Arguments> = Arguments extends [number, string, ...infer More] ? More : never;

/** Short cuts that every module uses: texts, names and icons, dialogs, toasts. */
export class GameUtil {
  static get Ins(): typeof GameUtil {
    return GameUtil;
  }

  // Texts

  static readonly getDictionaryByKey = textOf;
  static readonly getItemCHN = itemName;
  static readonly getAttrCHN = attrName;

  /** Reads a reward as the tables write it: "8888:300" is 300 coins. */
  static getSplitRewardType(text: string): { type: ItemType; name: string; value: number; skin: string } {
    const [type = 0, value = 0] = text.split(':').map((part) => Number.parseInt(part, 10) || 0);
    return { type, name: GameUtil.getItemCHN(type), value, skin: GameUtil.getRewardSkinByType(type) };
  }

  /** The toast line of a gain. */
  static getFlyTips(icon: string, name: string, amount: number | string): string {
    return `<span>${StringUtil.getInstance().imgHtml(icon)}<span> 【${name}】+${amount} </span></span>`;
  }

  // Icons and paths

  static getRewardSkinByType(type: ItemType | string, id = 0): string {
    return itemIcon(Number(type), id);
  }

  static readonly getAttrSkinByType = attrIcon;

  /** The icon of a button that asks for a video. */
  static getAdUrlByPlatform(): string {
    if (ownPlayer().getAdvJump() > 0) return formatAtlasUrl('common/cz_icon_22.png');
    return formatAtlasUrl(PlatformManager.getInstance().getSdk().advertIcon);
  }

  static readonly formatAtlasUrl = formatAtlasUrl;
  static readonly formatUrl = formatUrl;
  static readonly checkIsFormat = checkIsFormat;

  // Numbers and picks

  static readonly convertNum = convertNum;

  /** A whole number from `min` up to but without `max`. */
  static getRandomNum(min: number, max: number): number {
    return min + Math.floor(chance() * (max - min));
  }

  static getRandomElementFromArr<Item>(list: readonly Item[]): Item {
    return list[Math.floor(chance() * list.length)] as Item;
  }

  /** The values of an object that are not empty. */
  static objectValues<Value>(object: Readonly<Record<string, Value>>): Value[] {
    return Object.values(object).filter(Boolean);
  }

  /** Whole days since 1970. */
  static getDay(ms: number): number {
    return Math.floor(ms / 1000 / SECONDS_PER_DAY);
  }

  /** Whether the player registered today. */
  static getIsNewUser(): boolean {
    const registeredMs = ownPlayer().getRegisterTime() * 1000;
    const formatter = TimeFormatter.getInstance();
    return formatter.getFormathBySecond(registeredMs) === formatter.getFormathByNowSecond();
  }

  // Effects

  static readonly showMoneyEffect = showMoneyEffect;
  static readonly showScaleBig = showScaleBig;
  static readonly roleNumFontClip = roleNumFontClip;
  static readonly addFingerGuide = addFingerGuide;

  // Toasts and dialogs

  static flyTips(html: string): void {
    FlyTipsManager.getInstance().showTips(html);
  }

  static flyTipsByKey(id: TextId): void {
    GameUtil.flyTips(GameUtil.getDictionaryByKey(id));
  }

  /** `mode` is one of `ComTipsView.OK`, `CANCEL`, `NO_CLOSE`; `ad` marks the confirm button with what it costs. */
  static showAlertByContent(...alert: AlertArguments): void {
    UIManager.getInstance().open(ScreenId.Alert, null, ...alert);
  }

  static showAlertByKey(mode: number, id: TextId, ...more: AfterText<AlertArguments>): void {
    GameUtil.showAlertByContent(mode, GameUtil.getDictionaryByKey(id), ...more);
  }

  static showBigAlertByContent(...alert: Parameters<ComBigTipsView['open']>): void {
    UIManager.getInstance().open(ScreenId.BigAlert, null, ...alert);
  }

  /** Too few flowers: offers to open the shop. */
  static showMall(): void {
    GameUtil.showAlertByKey(AlertMode.CANCEL, TextId.notEnoughFlowersOpenShop, () => {
      if (PlatformManager.getInstance().getSdk().haveCz) {
        UIManager.getInstance().open(ScreenId.Cz, null, CzTab.Type1);
      } else {
        UIManager.getInstance().open(ScreenId.Mall, null, true);
      }
    });
  }

  static showFlowerAlertByPay(cost: number, handler: Handler = null): void {
    if (cost > ownFlowers()) GameUtil.showMall();
    else handler?.();
  }

  /** Asks before flowers are spent, unless the player has ticked that he wants no more questions today. */
  static showFlowerAlertByContent(
    cost: number,
    html: string,
    confirm: Handler = null,
    cancel: Handler = null,
    isShopAllowed = true,
  ): void {
    if (cost > ownFlowers()) {
      if (isShopAllowed) GameUtil.showMall();
    } else if (LocalStorageManager.getInstance().getDateTodayIsSave(StorageKey.IS_DONT_PROMPT)) {
      // The question would have caught the second tap of an impatient finger.
      deafen(stage.root);
      confirm?.();
    } else {
      UIManager.getInstance().open(ScreenId.FlowerCost, null, cost, html, confirm, cancel);
    }
  }

  static showFlowerAlertByKey(
    cost: number,
    id: TextId,
    confirm: Handler = null,
    cancel: Handler = null,
    isShopAllowed = true,
  ): void {
    GameUtil.showFlowerAlertByContent(cost, GameUtil.getDictionaryByKey(id), confirm, cancel, isShopAllowed);
  }

  /** Goes on once the host has the player's permission to show his name and picture. */
  static checkAuth(callback: Handler = null): void {
    if (ownPlayer().getAuthorization()) callback?.();
    else PlatformManager.getInstance().getSdk().auth(callback);
  }

  static onlyHomeView(): boolean {
    const screens = UIManager.getInstance();
    return screens.currOpenNum() === 1 && screens.isShow(ScreenId.Home);
  }

  // Host data and account code

  /** Null when the host gave no session key at login. */
  static async decrypt(data: EncryptedData): Promise<unknown> {
    const sessionKey = PlatformManager.getInstance().getSdk().loginUserInfo?.session_key;
    return sessionKey ? decryptHostData(data, sessionKey) : null;
  }

  static readonly encryptNormal = encryptNormal;
  static readonly decryptNormal = decryptNormal;
}

function ownFlowers(): number {
  return ownPlayer().getFlower();
}
