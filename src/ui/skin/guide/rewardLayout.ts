import { anchor, type Children, image, label, layout } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { colours, letters, lettersOn, mask, panel, ribbon } from '#ui/kit';
import { turning } from '#ui/skin/common/turning';

interface RewardTexts {
  title: string;
  description: string;
}

/** A card before turning rays that shows what a guide has brought. The pictures stand around the middle of the panel. */
export const rewardLayout = (name: string, { title, description }: RewardTexts, pictures: Children) =>
  layout(
    name,
    {
      bgMask: mask(),
      MIDDLE_CENTER: anchor({
        imgLight: image({ skin: 'common/light-rays.png', y: -60, w: 1000, h: 1000, anchor: [0.5, 0.5] }),
        boxPanel: jelly(
          {},
          {
            panel: panel({ x: -280, y: -280, w: 560, h: 470, tap: false }),
            dic1: ribbon({ y: -330, text: title }),
            pictures: jelly({ y: -74 }, pictures),
            txtDesc: label({
              ...letters.text,
              text: description,
              bold: true,
              color: colours.ink2,
              size: 27,
              lineHeight: 40,
              align: 'center',
              valign: 'middle',
              wrap: true,
              y: 112,
              w: 460,
              h: 100,
              anchor: [0.5, 0.5],
            }),
            imgContinue: label({ ...lettersOn('honey', 32), text: '点击任意位置继续', y: 262, anchor: [0.5, 0.5] }),
          },
        ),
      }),
    },
    {
      ani1: turning('imgLight', 3.3),
    },
  );
