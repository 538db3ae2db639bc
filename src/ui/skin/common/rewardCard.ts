import { anchor, type Children, image, label, layout } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { lettersOn, mask } from '#ui/kit';
import { turning } from './turning';

/**
 * What the player has been given, before turning rays, and how to go on. The card's controls stand around the middle of
 * the screen, down to `foot`.
 */
export const rewardCard = <C extends Children>(name: string, foot: number, card: C) =>
  layout(
    name,
    {
      bgMask: mask(),
      MIDDLE_CENTER: anchor({
        imgLight: image({ skin: 'common/light-rays.png', y: -40, w: 960, h: 960, anchor: [0.5, 0.5] }),
        boxPanel: jelly({}, card),
        imgContinue: label({ ...lettersOn('honey', 32), text: '点击任意处继续', y: foot + 62, anchor: [0.5, 0.5] }),
      }),
    },
    { ani1: turning('imgLight', 3.3) },
  );
