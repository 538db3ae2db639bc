import { label } from '#engine';
import { letters, panel, pictureWindow, ribbon } from '#ui/kit';
import { rewardCard } from '#ui/skin/common/rewardCard';

/** Something for the next outing has come in. */
export const OutItemRewardUI = rewardCard('OutItemReward', 160, {
  panel: panel({ x: -230, y: -230, w: 460, h: 390, tap: false }),
  dic1: ribbon({ y: -264 }),
  imgIcon: pictureWindow({ x: -100, y: -140, w: 200, h: 200, pastel: 'honey' }),
  txtDesc: label({ ...letters.name, size: 34, y: 102, anchor: [0.5, 0.5] }),
});
