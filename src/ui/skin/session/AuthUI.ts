/*
 * Lays out a plain consent dialog with two buttons; the message dic1 has no text here and must be
 * filled in.
 */
import { anchor, label, layout } from '#engine';
import { letters, mask, panel } from '#ui/kit';
import { cancelButton, confirmButton } from '#ui/skin/common/dialogButtons';

/**
 * Panel and message are both centred on x 0.
 */
export const AuthUI = layout('Auth', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    panel: panel({ x: -300, y: -200, w: 600, h: 400, title: '授权' }),
    dic1: label({ ...letters.text, x: -250, y: -120, w: 500, h: 160, align: 'center', valign: 'middle' }),
    btnCancel: cancelButton({ y: 116 }),
    btnConfirm: confirmButton({ y: 116 }),
  }),
});
