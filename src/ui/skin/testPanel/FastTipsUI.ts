import { anchor, label, layout } from '#engine';
import { dropDown } from '#game/uicustom/DropDown';
import { field, letters, mask, panel, toneButton } from '#ui/kit';

const LEFT = -290;
const ROW = 72;

const word = (text: string, x: number, y: number) =>
  label({ ...letters.name, size: 26, text, x, y, h: ROW, valign: 'middle' });
const heading = (text: string, y: number) => label({ ...letters.detail, bold: true, text, x: LEFT, y });

export const FastTipsUI = layout('FastTips', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    panel: panel({ x: -345, y: -420, w: 690, h: 840, title: '测试', ribbon: 'violet' }),
    labExp: word('点击输入值：', LEFT, -350),
    textExp: field({ kind: 'number', text: '100', x: -100, y: -350, w: 190, h: ROW }),
    btnAddExp: toneButton({ text: '确认', textSize: 28, x: 110, y: -350, w: 180, h: ROW }),
    labMaxTitle: word('可增加最大值：', LEFT, -260),
    labMax: label({ ...letters.name, text: '10', x: -90, y: -260, w: 170, h: ROW, valign: 'middle' }),
    btnAddMax: toneButton({ text: '增加至最大', textSize: 28, x: 90, y: -260, w: 200, h: ROW }),
    labAction: heading('改变动作', -156),
    labActionType: word('动作类型', LEFT, -112),
    cbAction: dropDown({ rows: 30, x: -150, y: -112, w: 440, h: ROW }),
    labTips: label({
      ...letters.detail,
      text: '调试界面，请不要作弊哦，一经发现，封号处理。',
      x: LEFT,
      y: -8,
      w: 580,
      h: 50,
      valign: 'middle',
      tap: true,
    }),
    txtInput: field({ text: '100', x: LEFT, y: 50, w: 380, h: ROW }),
    btnTips: toneButton({ text: '确定', textSize: 28, tone: 'mint', x: 110, y: 50, w: 180, h: ROW }),
    cbAttr: dropDown({ rows: 50, x: LEFT, y: 170, w: 380, h: ROW }),
    txVal: field({ text: '100', x: 110, y: 170, w: 180, h: ROW }),
    btnClose: toneButton({ text: '关闭', tone: 'milk', x: 0, y: 332, w: 260, h: 88, anchor: [0.5, 0.5] }),
  }),
});
