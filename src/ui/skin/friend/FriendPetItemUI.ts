import { widget } from '#engine';
import { pictureWindow, surface, toneButton } from '#ui/kit';

/** Something to play with a friend's cat. */
export const FriendPetItemUI = widget(
  'FriendPetItem',
  { w: 176, h: 214 },
  {
    ground: surface('cell', { w: 176, h: 214 }),
    imgIcon: pictureWindow({ x: 20, y: 14, w: 136, h: 118, pastel: 'honey' }),
    btnUse: toneButton({ x: 12, y: 142, w: 152, h: 60, tone: 'mint', textSize: 24 }),
  },
);
