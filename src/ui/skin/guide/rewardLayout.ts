import { type Children, label } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { colours, letters, panel, ribbon } from '#ui/kit';
import { rewardCard } from '#ui/skin/common/rewardCard';

interface RewardTexts {
  title: string;
  description: string;
}

/** A card that shows what a guide has brought. The pictures stand around the middle of the panel. */
export const rewardLayout = (name: string, { title, description }: RewardTexts, pictures: Children) =>
  rewardCard(name, 200, {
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
  });
