import { LanguagePath } from '#app/language/LanguagePath';
import { LocalStorageManager } from '#app/storage/LocalStorageManager';
import { StorageKey } from '#app/storage/StorageKey';
import { SettingLanguageItemUI } from '#ui/skin/setting/SettingLanguageItemUI';
import type { OfferedLanguage } from '../SettingLanguageView';

/** A language to choose, or the one that the game speaks. */
export class LanguageItem extends SettingLanguageItemUI.Base {
  private lan?: OfferedLanguage['lan'];

  constructor() {
    super();
    this.btnSelect.onTap(() => this.choose());
  }

  show({ lan, lanName, lanSelect }: OfferedLanguage): void {
    this.lan = lan;
    this.lbLan.text = lanName;
    this.btnSelect.text = lanSelect;
    this.imgSelect.visible = lan === LanguagePath.lan;
    this.btnSelect.visible = !this.imgSelect.visible;
  }

  /** All pictures and texts of the other edition come with a new start, which not every host can give. */
  private choose(): void {
    if (!this.lan) return;
    LocalStorageManager.getInstance().setData(StorageKey.LANGUAGE_TYPE, this.lan);
    globalThis.location?.reload?.();
  }
}
