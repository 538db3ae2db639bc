import { anchor, box, digits, image, label, layout, list } from '#engine';
import { SummaryFriend } from '#game/module/summary/runtime/SummaryFriend';
import { htmlDiv } from '#script/HtmlDiv';
import { notDeformedScreenImage } from '#script/NotDeformedScreenImage';
import { closeCross, colours, letters, pictureWindow, ribbon, roundButton, surface, toneButton } from '#ui/kit';

/** The page comes in from the left edge of the screen, so what stands on it is centred here. */
const CENTRE = -32;
const LEFT = -351;
const WIDTH = 638;

/** One side of the year: its picture and a sentence. */
const sentence = (y: number, icon: string, pastel: 'honey' | 'sky' | 'rose') => ({
  ground: surface('well', { x: LEFT, y, w: WIDTH, h: 106 }),
  window: pictureWindow(
    { x: LEFT + 14, y: y + 13, w: 80, h: 80, pastel },
    { icon: image({ skin: icon, x: 40, y: 40, w: 56, h: 56, anchor: [0.5, 0.5] }) },
  ),
});

const words = (y: number) =>
  htmlDiv({
    size: 26,
    color: colours.ink,
    leading: 8,
    wrap: true,
    valign: 'middle',
    x: LEFT + 112,
    y,
    w: WIDTH - 132,
    h: 106,
  });

const pageTurn = (side: 1 | -1, icon: string) =>
  roundButton({ x: CENTRE + side * 168, y: -264, size: 60, touch: 12, icon, anchor: [0.5, 0.5] });

/** A finished year of the child's life, on a page of the family album. */
export const SummaryUI = layout('Summary', {
  bgMask: notDeformedScreenImage({ skin: 'summary/znzj_frame_00.png', anchor: [0.5, 1], tap: true }),
  MIDDLE_CENTER: anchor({
    imgBg: surface('paper', { x: -435, y: -367, w: 745, h: 958 }),
    cake: image({ skin: 'icon-large/birthday-cake.png', x: -276, y: -408, w: 132, h: 132, anchor: [0.5, 0.5] }),
    title: ribbon({ x: CENTRE, y: -401, text: '周岁总结' }),
    btnLeft: pageTurn(-1, 'summary/before.png'),
    btnRight: pageTurn(1, 'summary/next.png'),
    boxAge: box(
      { x: CENTRE, y: -264 },
      {
        fontAge: digits({ size: 54, color: '#B4530F', bold: true, anchor: [1, 0.5] }),
        unit: label({ ...letters.name, text: '岁这一年', anchor: [0, 0.5] }),
      },
    ),
    frame: image({ skin: 'common/pk_frame_033.png', x: LEFT + 74, y: -146, w: 148, h: 148, anchor: [0.5, 0.5] }),
    imgHead: image({ x: LEFT + 10, y: -210, w: 128, h: 128, clip: 30 }),
    boxName: box(
      { x: LEFT + 168, y: -146 },
      {
        labName: label({ ...letters.name, anchor: [0, 0.5] }),
        imgName: label({ ...letters.detail, text: '的宝宝', anchor: [0, 0.5] }),
      },
    ),
    imgEva: image({ x: 212, y: -140, w: 140, h: 160, anchor: [0.5, 0.5] }),
    growth: box({}, sentence(-56, 'icon/seedling.png', 'honey')),
    htmlSummary: words(-56),
    unlock: box({}, sentence(60, 'icon/key.png', 'sky')),
    htmlLock: words(60),
    social: box({}, sentence(176, 'icon/two-hearts.png', 'rose')),
    htmlSocial: words(176),
    htmlNotice: htmlDiv({ size: 23, color: colours.ink2, bold: true, y: 296 }),
    company: label({
      ...letters.detail,
      bold: true,
      text: '陪他长大的人',
      x: LEFT + 16,
      y: 392,
      w: 200,
      anchor: [0, 0.5],
      shrink: true,
    }),
    listFriend: list<{ name: string; face: string }, SummaryFriend>({
      cell: () => SummaryFriend,
      direction: 'right',
      gapX: 26,
      scrolls: false,
      x: LEFT + WIDTH - 384,
      y: 340,
      w: 364,
      h: 104,
    }),
    btnPhoto: toneButton({
      x: CENTRE - 190,
      y: 466,
      w: 380,
      h: 92,
      icon: 'summary/camera.png',
      textName: 'dic1',
    }),
  }),
  MIDDLE_RIGHT: anchor({ bgPoint: box({ x: -65 }, { btnClose: closeCross({ x: -12, y: -353 }) }) }),
});
