/*
 * Stacks one task from top to bottom: title, condition, progress, rewards and the button to
 * collect them. Everything but that button and the cross lies in the panel and counts from its
 * corner; those two count from the middle of the anchor. The jelly box holds them all, so they
 * move as one. The Chinese words for title, condition and progress are starting texts that the
 * owner can replace.
 */
import { anchor, image, label, layout, list } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { RewardCell } from '#game/uicustom/RewardCell';
import type { Reward } from '#protocol/rewards';
import { closeCross, colours, letters, mask, panel, redDot, surface, toneButton } from '#ui/kit';

/**
 * In the panel's own measure btnGet begins at 116 + 440 = 556, and the rewards end at 376 + 150 =
 * 526. Moving the panel or making the list higher uses up these 30.
 */
export const MainTaskUI = layout('MainTask', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel(
          { x: -300, y: -440, w: 600, h: 692, title: '主线任务' },
          {
            labTitle: label({ ...letters.name, text: '主线1', x: 300, y: 90, anchor: [0.5, 0.5] }),
            labContext: label({
              size: 29,
              bold: true,
              color: colours.ink2,
              align: 'center',
              valign: 'middle',
              wrap: true,
              text: '条件',
              x: 40,
              y: 116,
              w: 520,
              h: 76,
            }),
            boxProcess: surface(
              'well',
              { x: 90, y: 202, w: 420, h: 70 },
              {
                imgProcess: image({
                  skin: 'decoration/xx_icon_14.png',
                  x: 62,
                  y: 35,
                  w: 44,
                  h: 44,
                  anchor: [0.5, 0.5],
                }),
                labProcess: label({ size: 27, bold: true, text: '任务进度：', x: 96, y: 35, anchor: [0, 0.5] }),
              },
            ),
            // Toasts come up here, and the one about the last reward shall hide nothing of the next task.
            labReward: label({ ...letters.detail, text: '完成奖励', x: 300, y: 326, anchor: [0.5, 0.5] }),
            list: list<Reward, RewardCell>({
              // No width is given. Anchored by its top middle at 300, half the panel's 600, the
              // row is centred under its caption.
              cell: () => RewardCell,
              direction: 'right',
              scrolls: false,
              gapX: 20,
              x: 300,
              y: 376,
              h: 150,
              anchor: [0.5, 0],
            }),
          },
        ),
        btnGet: toneButton(
          { x: -110, y: 116, w: 220, h: 99, tone: 'mint' },
          { redTips: redDot({ x: 208, y: 8, visible: false }) },
        ),
        btnClose: closeCross({ x: 288, y: -426 }),
      },
    ),
  }),
});
