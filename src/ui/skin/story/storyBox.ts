import { type Blueprint, image, type Label, widget } from '#engine';
import { badge, panel, surface } from '#ui/kit';
import { bobbing } from '../common/bobbing';

/** Where the arrow rests. */
const ARROW_Y = 246;

/** The sheet at the foot of the screen on which somebody speaks. Made to stand at x -375, y -300 of BOTTOM_CENTER. */
export const storyBox = <Text extends Label>(name: string, text: Blueprint<Text>) =>
  widget(
    name,
    { w: 750, h: 300 },
    {
      frame: panel({ x: 16, y: 28, w: 718, h: 256 }),
      imgIcon: surface(
        'card',
        { y: 58, w: 173, h: 203, visible: false },
        { picture: image({ x: 7, y: 7, w: 159, h: 189, clip: 20 }) },
      ),
      /** Somebody who stands there from the hips up, cut off by the sheet's lower edge. */
      npc: image({ y: 274, anchor: [0.5, 1], visible: false }),
      txtName: badge({ size: 32, y: 28, visible: false }),
      txtContent: text,
      spContinue: image({ skin: 'common/jq_icon_00.png', y: ARROW_Y, anchor: [0.5, 0.5] }),
    },
    {
      ani1: bobbing('spContinue', ARROW_Y, false),
    },
  );

/** How the words of a story look. */
export const storyText = { size: 30, lineHeight: 48, y: 70, w: 623, wrap: true } as const;
