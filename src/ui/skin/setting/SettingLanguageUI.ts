import { anchor, layout, list } from '#engine';
import { LanguageItem } from '#game/module/setting/runtime/LanguageItem';
import type { OfferedLanguage } from '#game/module/setting/SettingLanguageView';
import { jelly } from '#game/uicustom/JellySprite';
import { closeCross, mask, panel } from '#ui/kit';

export const SettingLanguageUI = layout('SettingLanguage', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -320, y: -227, w: 640, h: 348, title: '选择语言' },
          {
            list: list<OfferedLanguage, LanguageItem>({
              x: 62,
              y: 84,
              w: 516,
              h: 220,
              gapY: 12,
              scrolls: false,
              cell: () => LanguageItem,
            }),
          },
        ),
      },
    ),
    btnClose: closeCross({ x: 308, y: -213 }),
  }),
});
