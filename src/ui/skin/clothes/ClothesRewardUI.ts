/*
 * Fills the common reward card with a picture, a number or name, a line of text and a title.
 * Positions count from the card's middle, so most parts need no x.
 */
import { box, image, label } from '#engine';
import { colours, letters, panel, pictureWindow, ribbon, valueIn } from '#ui/kit';
import { rewardCard } from '#ui/skin/common/rewardCard';

/**
 * labNum and lblName share y 72, boxClother and boxTips share y 134. The second of each pair
 * starts hidden; showing it calls for hiding the first.
 */
export const ClothesRewardUI = rewardCard('ClothesReward', 210, {
  panel: panel({ x: -230, y: -230, w: 460, h: 440, tap: false }),
  window: pictureWindow({ x: -90, y: -146, w: 180, h: 180, pastel: 'honey' }),
  imgIcon: image({ skin: 'common/yg_icon_02.png', y: -56, w: 124, h: 124, anchor: [0.5, 0.5] }),
  spFlag: image({ skin: 'common/pk_img_12.png', x: 72, y: -118, anchor: [0.5, 0.5] }),
  labNum: label({ ...valueIn('honey', 40), text: 'x 0', y: 72, anchor: [0.5, 0.5] }),
  lblName: label({ ...letters.name, y: 72, anchor: [0.5, 0.5], visible: false }),
  boxClother: box({ y: 134 }, { txtDesc: label({ size: 26, color: colours.ink2, anchor: [0.5, 0.5] }) }),
  boxTips: box({ y: 134, visible: false }, { txtTips: label({ size: 24, color: colours.ink2, anchor: [0.5, 0.5] }) }),
  boxTitle: box({}, { lblTitle: ribbon({ y: -264, text: '' }) }),
});
