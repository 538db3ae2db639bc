import { anchor, component, layout } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { StoryItem } from '#game/uicustom/StoryItem';
import { mask, toneButton } from '#ui/kit';

/** Somebody is at the door. Behind the words one still sees the room. */
export const StoryUI = layout('Story', {
  bgMask: mask({ alpha: 0.55 }),
  BOTTOM_CENTER: anchor({ spContent: component(() => StoryItem, { x: -375, y: -300 }) }),
  opMask: mask({ alpha: 0.4, visible: false }),
  MIDDLE_CENTER: anchor({
    spOption: jelly(
      { y: 40, visible: false },
      {
        btnOp1: toneButton({
          x: -260,
          y: -120,
          w: 520,
          h: 108,
          tone: 'violet',
          icon: 'home/zjm_icon_05.png',
          textName: 'labOp1',
        }),
        btnOp2: toneButton({ x: -260, y: 20, w: 520, h: 108, tone: 'milk', textName: 'labOp2' }),
      },
    ),
  }),
});
