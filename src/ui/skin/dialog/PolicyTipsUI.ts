/*
 * Shows the privacy notice with a button to agree and one to refuse.
 */
import { anchor, label, layout } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { colours, mask, panel } from '#ui/kit';
import { cancelButton, confirmButton } from '#ui/skin/common/dialogButtons';

/**
 * Line breaks count as they stand here, so the text must not be indented. It tells the player what
 * both buttons do and has to agree with their handlers.
 */
const notice = `感谢您使用本游戏。开始之前，请先读下面的说明。

一、我们收集哪些资料
1. 设备资料：型号、系统版本、标识和网络状态。
2. 广告互动资料：您看到、点击和看完了哪些广告。
3. 位置资料：由网络地址得出的大致位置。

二、这些资料用来做什么
1. 让游戏在您的设备上正常运行，并找出故障。
2. 与广告平台共享，用来展示广告、统计广告效果。
3. 除此之外，未经您的同意，我们不会提供给他人。

三、这些资料存放在哪里
资料存放在中华人民共和国境内的服务器上，保存期限为两年，期满后删除或作匿名处理。

四、您的选择
点击“确定”，表示您已阅读并同意以上内容；点击“取消”，将退出游戏，我们不会收集您的资料。`;

/**
 * From the text's top at -374 to the buttons' y of 388 there is room for 22 lines of 34, wrapped
 * ones included.
 */
export const PolicyTipsUI = layout('PolicyTips', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel({ x: -340, y: -450, w: 680, h: 930, title: '隐私协议' }),
        labNotice: label({
          text: notice,
          size: 23,
          lineHeight: 34,
          color: colours.ink,
          wrap: true,
          x: -280,
          y: -374,
          w: 560,
        }),
        btnCancel: cancelButton({ y: 388 }),
        btnConfirm: confirmButton({ y: 388 }),
      },
    ),
  }),
});
