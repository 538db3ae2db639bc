import { label } from '#engine';
import { letters, panel, pictureWindow } from '#ui/kit';
import { rewardCard } from '#ui/skin/common/rewardCard';

/** Something new to do with the cat. */
export const PetRewardUI = rewardCard('PetReward', 210, {
  panel: panel({ x: -230, y: -230, w: 460, h: 440, tap: false }),
  dic1: label({ ...letters.name, size: 36, y: -164, anchor: [0.5, 0.5] }),
  imgIcon: pictureWindow({ x: -90, y: -126, w: 180, h: 180, pastel: 'honey' }),
  txtDesc: label({ ...letters.name, size: 32, y: 92, anchor: [0.5, 0.5] }),
  labNum: label({ ...letters.name, size: 40, color: '#B4530F', text: 'x 0', y: 146, anchor: [0.5, 0.5] }),
});
