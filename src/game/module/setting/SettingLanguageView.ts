import { LanguageCode } from '#app/language/LanguagePath';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { SettingLanguageUI } from '#ui/skin/setting/SettingLanguageUI';

/** What a row says stands in its own script, whichever the game uses. */
const LAN_CFG = [
  { lanName: '简体中文', lanSelect: '选择', lan: LanguageCode.lan_cn },
  { lanName: '繁體中文', lanSelect: '選擇', lan: LanguageCode.lan_cht },
] as const;

export type OfferedLanguage = (typeof LAN_CFG)[number];

/** Switches between the two scripts. The game has to be loaded anew for that. */
export class SettingLanguageView extends BaseView<typeof SettingLanguageUI> {
  constructor(layer: UILayer) {
    super(layer, SettingLanguageUI);
  }

  override initUI(): void {
    super.initUI();
    this.closeBy(this.ui.MIDDLE_CENTER.btnClose);
  }

  override open(): void {
    this.ui.MIDDLE_CENTER.boxPanel.panel.list.items = LAN_CFG;
  }
}
