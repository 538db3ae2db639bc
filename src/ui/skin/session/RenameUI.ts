import { anchor, label, layout } from '#engine';
import { closeCross, field, letters, mask, panel, toneButton } from '#ui/kit';

const LINE = { x: -270, w: 540, align: 'center' } as const;

export const RenameUI = layout('Rename', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    panel: panel({ x: -320, y: -240, w: 640, h: 480, title: '取名字' }),
    labType: label({ ...letters.name, ...LINE, y: -152 }),
    labSelfNameTips: label({ ...letters.detail, ...LINE, y: -106 }),
    inputName: field({ max: 13, size: 32, bold: true, align: 'center', x: -230, y: -58, w: 460, h: 84 }),
    dic1: label({ ...letters.detail, ...LINE, y: 44 }),
    btnConfirm: toneButton({ text: '确定', x: 0, y: 150, w: 300, h: 92, anchor: [0.5, 0.5] }),
    btnClose: closeCross({ x: 308, y: -226 }),
  }),
});
