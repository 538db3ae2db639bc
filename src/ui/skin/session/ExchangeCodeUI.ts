import { anchor, layout } from '#engine';
import { closeCross, field, mask, panel, toneButton } from '#ui/kit';

export const ExchangeCodeUI = layout('ExchangeCode', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    panel: panel({ x: -320, y: -220, w: 640, h: 440, title: '兑换码' }),
    inputCode: field({
      prompt: '点此输入兑换码',
      max: 20,
      size: 32,
      bold: true,
      align: 'center',
      x: -250,
      y: -120,
      w: 500,
      h: 88,
    }),
    btnPaste: toneButton({
      text: '粘贴剪切板内容',
      textSize: 26,
      tone: 'milk',
      x: 0,
      y: 20,
      w: 300,
      h: 70,
      anchor: [0.5, 0.5],
    }),
    btnConfirm: toneButton({ text: '确定', x: 0, y: 132, w: 300, h: 92, anchor: [0.5, 0.5] }),
    btnClose: closeCross({ x: 308, y: -206 }),
  }),
});
