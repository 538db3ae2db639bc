/*
 * Fills the shared reward card with three toys; the middle one is larger and stands higher, with
 * 17 free between it and each neighbour.
 */
import { image } from '#engine';
import { rewardLayout } from './rewardLayout';

export const GuideStudyRewardUI = rewardLayout(
  'GuideStudyReward',
  { title: '获得学习道具', description: '玩具电话、宝宝健身器材、小喇叭' },
  {
    imgPhone: image({ skin: 'icon-large/telephone.png', x: -156, y: 14, w: 128, h: 128, anchor: [0.5, 0.5] }),
    imgIcon: image({ skin: 'icon-large/flexed-biceps.png', y: -20, w: 150, h: 150, anchor: [0.5, 0.5] }),
    imgTrumpet: image({ skin: 'icon-large/trumpet.png', x: 156, y: 14, w: 128, h: 128, anchor: [0.5, 0.5] }),
  },
);
