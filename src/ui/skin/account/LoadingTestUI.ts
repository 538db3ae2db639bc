import { GameLogo } from '#app/account/GameLogo';
import { MeadowScene } from '#app/account/MeadowScene';
import { anchor, box, component, image, input, label, layout, shape, type TextInputOptions } from '#engine';
import { dropDown } from '#game/uicustom/DropDown';
import { colours, field, letters, panel, surface, toneButton } from '#ui/kit';

/** A row of the fields that simulate a shared link. */
const link = (y: number, text: string, prompt: string, { h = 66, size = 24 } = {}) => ({
  title: label({ text, size: 24, color: colours.ink, bold: true, x: -269, y, h, valign: 'middle' }),
  input: field({ kind: 'number', prompt, size, x: -85, y, w: 360, h }),
});

/** White paper in the sand well, and the text on it. */
const paper = (y: number, w: number, alpha: number) =>
  shape({ x: 14, y, w, h: 66, rounded: 20, fill: '#FFFDF8', alpha });
const slip = (options: TextInputOptions) =>
  input({ size: 24, color: colours.ink, promptColor: colours.prompt, ...options });

const rows = {
  invite: link(-251, '分享者ID', '请输入分享者id'),
  shareType: link(-173, '分享类型', '101:点击他人赠送碎片的链接\n102:点击他人请求碎片的链接', { h: 84, size: 20 }),
  pid: link(-77, '拼图id', '请输入拼图id'),
  fragment: link(1, '碎片id（1-9）', '请输入碎片id'),
  clothes: link(79, '衣服id', '请输入衣服id'),
};

/** Where the tester's screen puts the controls, to make room for more of them. */
export const testerPlaces = {
  panel: { y: -529, h: 1058 },
  cat: { y: -616 },
  line: { visible: false },
  testSdkAccount: { y: -483 },
  labMissing: { y: -441 },
  btnEnter: { y: 169 },
  boxDecode: { y: 287 },
};

/** For players who may not turn account codes into accounts: the panel ends below the button. */
export const placesWithoutCodes = { panel: { h: 352 }, line: { visible: false }, boxDecode: { visible: false } };

/** Where the player types his account. Everything here is made of parts that the page has from the start. */
export const LoadingTestUI = layout('loadingTest', {
  scene: component(() => MeadowScene),
  BOTTOM_CENTER: anchor({ boys: image({ skin: 'account/boys.png', x: -330, y: -296, w: 660, h: 240 }) }),
  MIDDLE_CENTER: anchor({
    logo: component(() => GameLogo, { y: -452 }),
    panel: panel({ x: -320, y: -263, w: 640, h: 624 }),
    cat: image({ skin: 'preLoading/cat.png', x: 94, y: -350, w: 190, h: 112 }),
    testSdkAccount: field({
      prompt: '点此处输入测试账号',
      size: 32,
      bold: true,
      max: 64,
      x: -275,
      y: -197,
      w: 550,
      h: 84,
    }),
    /** Stands in the empty field after a press on the button. */
    labMissing: label({
      ...letters.lacking,
      text: '请输入测试账号',
      x: 250,
      y: -155,
      anchor: [1, 0.5],
      visible: false,
    }),
    btnEnter: toneButton({ text: '点此处登陆', textSize: 38, x: -275, y: -77, w: 550, h: 100 }),
    labServer: label({
      text: '点击下方选择服务器',
      size: 24,
      color: colours.ink2,
      bold: true,
      x: -269,
      y: -387,
    }),
    cbServer: dropDown({ x: -275, y: -347, w: 550, h: 72, rows: 12 }),
    spTest: box(
      {},
      {
        labInvite: rows.invite.title,
        textInvite: rows.invite.input,
        labShareType: rows.shareType.title,
        textShareType: rows.shareType.input,
        labPid: rows.pid.title,
        textPid: rows.pid.input,
        labFragment: rows.fragment.title,
        textFragment: rows.fragment.input,
        labClothes: rows.clothes.title,
        textClothes: rows.clothes.input,
      },
    ),
    line: shape({ x: -245, y: 68, w: 490, h: 4, rounded: 2, fill: colours.thread }),
    boxDecode: surface(
      'well',
      { x: -275, y: 113, w: 550, h: 182 },
      {
        paper1: paper(14, 352, 1),
        textInput1: slip({ prompt: '点击输入加密的数据', x: 34, y: 14, w: 312, h: 66 }),
        btnMM: toneButton({ text: '点击解密', textSize: 26, tone: 'milk', x: 374, y: 16, w: 164, h: 66 }),
        paper2: paper(100, 522, 0.6),
        textInput2: slip({ x: 34, y: 100, w: 482, h: 66 }),
      },
    ),
  }),
});
