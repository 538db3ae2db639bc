import { anchor, box, button, component, image, label, layout, shape } from '#engine';
import { StageCollect } from '#game/module/home/runtime/StageCollect';
import { jelly } from '#game/uicustom/JellySprite';
import { closeCross, colours, field, letters, lettersOn, mask, panel, surface, toneButton } from '#ui/kit';

/** What a line is about: icon and word. */
const caption = (y: number, icon: string, text: string, x = 40) =>
  box(
    { x, y },
    {
      icon: image({ skin: icon, x: 21, y: 32, w: 44, h: 44, anchor: [0.5, 0.5] }),
      word: label({ ...letters.name, size: 26, text, x: 51, y: 32, anchor: [0, 0.5] }),
    },
  );

/** Something to be copied, in a well. */
const value = (y: number) =>
  surface(
    'well',
    { x: 176, y, w: 270, h: 64 },
    {
      code: label({ size: 26, color: colours.ink2, bold: true, x: 22, w: 226, h: 64, valign: 'middle', shrink: true }),
    },
  );

const action = (y: number, tone: 'sky' | 'mint', text: string) => toneButton({ x: 468, y, w: 132, h: 60, tone, text });

const pencil = (y: number) => toneButton({ x: 542, y, w: 56, h: 56, tone: 'milk', icon: 'icon/pencil.png', touch: 8 });

/** The player's card and the few things that can be set. */
export const SettingUI = layout('Setting', {
  bgMask: mask(),
  MIDDLE_CENTER: anchor({
    boxPanel: jelly(
      {},
      {
        imgBg: panel(
          { x: -320, y: -367, w: 640, h: 750, title: '设置' },
          {
            ring: image({ skin: 'setting/ring.png', x: 102, y: 128, anchor: [0.5, 0.5] }),
            imgHead: image({ x: 48, y: 74, w: 108, h: 108, clip: 'circle' }),
            btnSync: toneButton({ x: 40, y: 181, w: 124, h: 50, tone: 'mint', textSize: 24, textName: 'imgWord' }),
            labChildName: label({ ...letters.name, size: 38, x: 188, y: 108, w: 346, anchor: [0, 0.5], shrink: true }),
            btnChildName: pencil(82),
            line: shape({ x: 188, y: 146, w: 412, h: 3, rounded: 1.5, fill: colours.thread }),
            labSign: label({
              size: 27,
              color: colours.ink2,
              x: 188,
              y: 154,
              w: 346,
              h: 56,
              valign: 'middle',
              shrink: true,
            }),
            btnSign: pencil(154),
            stageCollect: component(() => StageCollect, { x: 40, y: 250 }),

            boxMusic: box(
              { x: 36, y: 394 },
              {
                caption: caption(0, 'icon/speaker-high-volume.png', '声音', 4),
                btnSound: button(
                  { x: 140, w: 187, h: 64 },
                  {
                    track: image({ skin: 'setting/on.png' }),
                    wordOn: label({ ...lettersOn('mint', 28), text: '开', x: 128, y: 32, anchor: [0.5, 0.5] }),
                    wordOff: label({
                      size: 28,
                      color: colours.ink2,
                      bold: true,
                      text: '关',
                      x: 60,
                      y: 32,
                      anchor: [0.5, 0.5],
                    }),
                  },
                ),
                imgSoundPos: image({ skin: 'setting/knob.png' }),
              },
            ),
            account: caption(478, 'icon/identification-card.png', '账号'),
            labAccount: value(478),
            btnAccount: action(480, 'sky', '复制'),
            gift: caption(562, 'icon/wrapped-gift.png', '兑换'),
            txtInput: field({ x: 176, y: 562, w: 270, h: 64, size: 25, max: 40, name: 'giftCode' }),
            btnTrans: action(564, 'mint', '兑换'),
            group: caption(646, 'icon/speech-balloon.png', '群号'),
            labqq: value(646),
            btnqq: action(648, 'sky', '复制'),
            btnLan: toneButton({
              x: 195,
              y: 650,
              w: 250,
              h: 68,
              tone: 'milk',
              icon: 'icon/globe-with-meridians.png',
              text: '选择语言',
              textSize: 28,
            }),
          },
        ),
        imgAuth: panel(
          { x: -320, y: 403, w: 640, h: 130, seam: false },
          {
            btnAuthWx: toneButton({ x: 58, y: 23, w: 250, h: 84, tone: 'mint', text: '绑定微信' }),
            btnAuthQQ: toneButton({ x: 332, y: 23, w: 250, h: 84, tone: 'sky', text: '绑定QQ' }),
          },
        ),
      },
    ),
    btnClose: closeCross({ x: 308, y: -353 }),
  }),
  TOP_RIGHT: anchor({
    labChannel: label({ size: 20, color: colours.cream, bold: true, x: -16, y: 28, anchor: [1, 0.5] }),
  }),
});
