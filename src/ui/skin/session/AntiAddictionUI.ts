/*
 * Lays out a form for real-name verification: a notice, fields for name and identity number, and
 * buttons to leave or to begin. It only collects the input; reading the fields and acting on the
 * buttons is left to the code that opens it.
 */
import { anchor, label, layout } from '#engine';
import { jelly } from '#game/uicustom/JellySprite';
import { colours, field, letters, mask, panel } from '#ui/kit';
import { cancelButton, confirmButton } from '#ui/skin/common/dialogButtons';

/**
 * Each caption shares y and height with its field, so move them in pairs. The number field takes
 * 18 characters, the length of a Chinese resident identity number, whose last place may be X; a
 * small x is not in the permitted set.
 */
export const AntiAddictionUI = layout('AntiAddiction', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        panel: panel({ x: -320, y: -367, w: 640, h: 734, title: '实名认证' }),
        labNotice: label({
          ...letters.detail,
          text: '您的游戏帐号尚未进行实名认证，根据文化部《网络游戏管理暂行办法》的相关要求，网络游戏用户需要使用有效身份证进行实名认证。',
          x: -262,
          y: -283,
          w: 524,
          wrap: true,
          lineHeight: 38,
        }),
        labTitle: label({ ...letters.name, text: '填写实名认证消息', x: -262, y: -100, w: 524, align: 'center' }),
        labName: label({
          size: 26,
          bold: true,
          color: colours.ink,
          text: '名字：',
          x: -262,
          y: -34,
          h: 78,
          valign: 'middle',
        }),
        txtName: field({ prompt: '点击填写真实姓名', size: 26, x: -118, y: -34, w: 380, h: 78 }),
        labIdCard: label({
          size: 26,
          bold: true,
          color: colours.ink,
          text: '身份证号：',
          x: -262,
          y: 64,
          h: 78,
          valign: 'middle',
        }),
        txtIdCard: field({
          prompt: '点击填写真实的身份证号码',
          size: 26,
          max: 18,
          restrict: '0123456789X',
          x: -118,
          y: 64,
          w: 380,
          h: 78,
        }),
        btnCancel: cancelButton({ y: 250, text: '退出游戏' }),
        btnConfirm: confirmButton({ y: 250, text: '开始认证' }),
      },
    ),
  }),
});
