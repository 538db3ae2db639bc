import { Singleton } from '#app/base/Singleton';
import { TextId } from '#app/language/TextId';
import { formatAtlasUrl } from '#app/resource/formatPath';
import type { AttrType } from '#protocol/enums/AttrType';
import { ItemType } from '#protocol/enums/ItemType';
import { displayWidth, hasOnlyLetters } from '#protocol/nameRules';
import { attrIcon, attrName } from './itemLooks';
import { convertNum } from './numberText';
import { textOf } from './textOf';

const ICON_SIZE = 35;

/** Fills texts, builds the small pieces of HTML that rich texts understand, measures names. */
export class StringUtil extends Singleton {
  /** Puts the arguments in place of "{0}", "{1}"...; a placeholder without an argument vanishes. */
  getStringFormat(text: string, ...args: readonly (string | number)[]): string {
    return this.getStringFormatByArr(text, args);
  }

  getStringFormatByKey(id: TextId, ...args: readonly (string | number)[]): string {
    return this.getStringFormatByArr(textOf(id), args);
  }

  getStringFormatByArr(text: string, args: readonly (string | number)[]): string {
    return text.replace(/\{(\d+)\}/g, (_, index) => String(args[index] ?? ''));
  }

  /** For whatever players typed or a host brought: without this a name such as "<3" would break the text around it. */
  escapeHtml(text: string): string {
    return text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;');
  }

  colorHtml(color: string, text: string | number): string {
    return `<span color='${color}'>${text}</span>`;
  }

  getRedHtml(text: string | number): string {
    return this.colorHtml('#FF0000', text);
  }

  getGreenHtml(text: string | number): string {
    return this.colorHtml('#1d640e', text);
  }

  imgHtml(path: string, size = ICON_SIZE): string {
    return this.imgHtmlSize(path, size, size);
  }

  imgHtmlSize(path: string, width = ICON_SIZE, height = width): string {
    return `<img src='${formatAtlasUrl(path)}' style='width:${width}px; height:${height}px'></img>`;
  }

  coinImgHtml(amount: number): string {
    return this.gainHtml(TextId.plusCoins, 'home/zjm_icon_06.png', amount);
  }

  flowerImgHtml(amount: number): string {
    return this.gainHtml(TextId.plusFlowers, 'home/zjm_icon_07.png', amount);
  }

  chipImgHtml(amount: number): string {
    return this.gainHtml(TextId.plusOutfitPieces, 'home/yg_icon_00.png', amount);
  }

  starImgHtml(amount: number): string {
    return this.gainHtml(TextId.plusStars, 'home/zmhd_icon_02.png', amount);
  }

  speImgHtml(amount: number): string {
    return this.gainHtml(TextId.plusInspiration, 'home/tc_icon_09.png', amount);
  }

  friendcoinHtml(amount: number): string {
    return this.gainHtml(TextId.plusFriendship, 'home/friend_icon.png', amount);
  }

  getRewardImgHtml(type: ItemType, amount: number): string | undefined {
    switch (type) {
      case ItemType.MONEY:
        return this.coinImgHtml(amount);
      case ItemType.FLOWER:
        return this.flowerImgHtml(amount);
      case ItemType.ClothingChip:
        return this.chipImgHtml(amount);
      case ItemType.STAR:
        return this.starImgHtml(amount);
      default:
        return undefined;
    }
  }

  attrImgHtml(attr: AttrType, amount: number): string {
    const icon = this.imgHtml(attrIcon(attr));
    return `${icon}&nbsp;【${attrName(attr)}】+${convertNum(amount)}`;
  }

  /** How wide a text shows: a Chinese character counts 2, anything else 1. */
  getStringLength(text: string): number {
    return displayWidth(text);
  }

  isChinese(text: string): boolean {
    return displayWidth(text) > text.length;
  }

  /** Whether a name holds nothing but Chinese characters, digits and plain letters. */
  checkIsLegal(text: string): boolean {
    return hasOnlyLetters(text);
  }

  /** Cuts a name to a display width: wide characters count 2, emoji 4, and none is ever cut in half. */
  getNewName(name: string, width = 10): string {
    const isWide = (character: string) => character.charCodeAt(0) > 255;
    if (name.length + name.split('').filter(isWide).length <= width) return name;

    let shown = '';
    let shownWidth = 0;
    for (let i = 0; i < name.length; ) {
      const isPair = this.isEmojiCharacter(name.slice(i, i + 2));
      const character = name.slice(i, isPair ? i + 2 : i + 1);
      shownWidth += isPair ? 4 : isWide(character) ? 2 : 1;
      if (shownWidth > width) return `${shown}...`;
      shown += character;
      i += character.length;
    }
    return shown;
  }

  /** Whether two units belong together: a surrogate pair, or a character with the keycap around it. */
  isEmojiCharacter(pair: string): boolean {
    return /^(?:[\ud800-\udbff][\udc00-\udfff]|[^\ud800-\udbff]\u20e3)$/.test(pair);
  }

  /** Takes out the spaces; other blanks stay. */
  trim(text: string): string;
  trim(text: string | null | undefined): string | null | undefined;
  trim(text: string | null | undefined): string | null | undefined {
    return text?.replaceAll(' ', '');
  }

  isNullOrEmpty(text: string | null | undefined): boolean {
    return !this.trim(text);
  }

  private gainHtml(textId: TextId, icon: string, amount: number): string {
    return this.getStringFormatByKey(textId, this.imgHtml(icon), convertNum(amount));
  }
}
