/*
 * Fills the shared reward card with the bear costume's title, description and one centred picture.
 */
import { image } from '#engine';
import { rewardLayout } from './rewardLayout';

export const GuideClothesRewardUI = rewardLayout(
  'GuideClothesReward',
  { title: '获得小棕熊套装', description: '毛茸茸的小熊套装，随衣服还赠送一顶帽子哦！' },
  { imgIcon: image({ skin: 'clothesIcon/10002.png', w: 280, h: 248, anchor: [0.5, 0.5] }) },
);
