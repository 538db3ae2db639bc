/*
 * Shows what the player has received, on the shared reward card with its turning rays. The same
 * panel serves one thing, with picture, number and amount owned, or several in a list.
 */
import { image, label, list } from '#engine';
import { RewardCell } from '#game/uicustom/RewardCell';
import type { Reward } from '#protocol/rewards';
import { colours, letters, panel, pictureWindow } from '#ui/kit';
import { rewardCard } from '#ui/skin/common/rewardCard';

/**
 * 210 is the lower edge of the panel, -230 + 440. The card puts its hint 62 below that, at 272, so
 * both must change together.
 */
export const CommonRewardUI = rewardCard('CommonReward', 210, {
  panel: panel({ x: -230, y: -230, w: 460, h: 440, tap: false }),
  lblTitle: label({ ...letters.name, size: 36, text: '获得', y: -164, anchor: [0.5, 0.5] }),
  window: pictureWindow({ x: -90, y: -126, w: 180, h: 180, pastel: 'honey' }),
  imgIcon: image({ y: -36, w: 124, h: 124, anchor: [0.5, 0.5] }),
  spFlag: image({ skin: 'common/pk_img_12.png', x: 72, y: -98, anchor: [0.5, 0.5] }),
  labNum: label({ ...letters.name, size: 40, color: '#B4530F', text: 'x 0', y: 92, anchor: [0.5, 0.5] }),
  txtDesc: label({ text: '当前拥有：2', size: 26, color: colours.ink2, y: 146, anchor: [0.5, 0.5] }),
  /** Several goods at once stand here in place of the one above. */
  lstGoods: list<Reward, RewardCell>({
    // Three columns with two gaps of 16 leave 160 for each in the 512.
    cell: () => RewardCell,
    columns: 3,
    gapX: 16,
    gapY: 16,
    w: 512,
    x: -256,
    scrolls: false,
  }),
});
