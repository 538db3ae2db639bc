import { image, widget } from '#engine';

/** Room for a friend who helps towards an outfit. */
export const ClothesInviteItemUI = widget(
  'ClothesInviteItem',
  { w: 96, h: 96 },
  {
    imgBg: image({ w: 96, h: 96 }),
    imgIcon: image({ x: 6, y: 6, w: 84, h: 84, clip: 18 }),
  },
);
