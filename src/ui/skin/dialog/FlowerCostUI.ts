/*
 * Asks the player before red flowers are spent. A counter shows a number of flowers at the top,
 * two rich text lines below it take the cost and the question, and cancel and confirm follow. The
 * line at the foot offers not to be asked again today; its picture starts unticked.
 */
import { anchor, image, label, layout } from '#engine';
import { bigNumber } from '#game/uicustom/BigNumber';
import { jelly } from '#game/uicustom/JellySprite';
import { htmlDiv } from '#script/HtmlDiv';
import { colours, mask, panel, surface } from '#ui/kit';
import { cancelButton, confirmButton } from '#ui/skin/common/dialogButtons';

/**
 * Text sits at the bottom of its box, so one line or two end at the same height. The first box
 * reaches from -116 to -44, and the second starts at -42.
 */
const text = (y: number) => htmlDiv({ x: -150, y, w: 300, h: 72, align: 'center', valign: 'bottom' });

export const FlowerCostUI = layout('FlowerCost', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel({ x: -320, y: -240, w: 640, h: 490, title: '使用小红花' }),
        counter: surface(
          'counter',
          { x: -86, y: -168, w: 172, h: 48 },
          {
            imgFlower: image({ skin: 'home/zjm_icon_07.png', x: 20, y: 24, w: 56, h: 56, anchor: [0.5, 0.5] }),
            fontFlower: bigNumber({
              size: 26,
              color: colours.ink,
              align: 'right',
              valign: 'middle',
              x: 50,
              w: 104,
              h: 48,
            }),
          },
        ),
        htmlCost: text(-116),
        htmlContent: text(-42),
        btnCancel: cancelButton({ y: 112 }),
        btnConfirm: confirmButton({ y: 112, tone: 'rose' }),
        imgTips: image({ skin: 'preLoading/check-off.png', x: -172, y: 196, anchor: [0.5, 0.45], scale: 0.86 }),
        labTips: label({
          text: '今日消耗小红花不再提示',
          size: 24,
          color: colours.ink2,
          x: -138,
          y: 196,
          anchor: [0, 0.5],
        }),
      },
    ),
  }),
});
