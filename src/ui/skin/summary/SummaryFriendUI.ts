import { image, label, widget } from '#engine';
import { letters } from '#ui/kit';

/** Somebody who belonged to the year. */
export const SummaryFriendUI = widget(
  'SummaryFriend',
  { w: 104, h: 104 },
  {
    imgFrame: image({ skin: 'common/pk_frame_033.png', w: 104, h: 104 }),
    imgHead: image({ x: 7, y: 7, w: 90, h: 90, clip: 22 }),
    labNone: label({ ...letters.small, size: 24, x: 52, y: 52, anchor: [0.5, 0.5] }),
  },
);
