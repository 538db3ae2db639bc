import { image, widget } from '#engine';
import { badge, ownedMark } from '#ui/kit';

export const ItemAvatarUI = widget(
  'ItemAvatar',
  { w: 130, h: 130, tap: true },
  {
    imgAvatr: image({ x: 7, y: 7, w: 116, h: 116, clip: 26 }),
    imgSelect: image({ skin: 'setting/chosen.png', x: -6, y: -6 }),
    spFlag: ownedMark({ x: 112, y: 24 }),
    imgUse: badge({ x: 65, y: 112, tone: 'mint', text: '使用中', size: 20 }),
  },
);
