import { GameLogo } from '#app/account/GameLogo';
import { anchor, blueprint, box, component, frames, image, label, layout } from '#engine';
import { settings } from '#platform/settings';
import { NotDeformedScreenImage } from '#script/NotDeformedScreenImage';

const NOTICE_OUTLINE: [string, number] = ['#2C5A44', 4];

export const LoadingUI = layout('Loading', {
  imgBg: blueprint(
    () => new NotDeformedScreenImage({ skin: 'loading/loading_bg_00.png', w: 1000, h: 1624, anchor: [0.5, 1] }),
  ),
  TOP_CENTER: anchor({
    imgLogo: component(() => GameLogo, { x: 1, y: 193 }),
  }),
  BOTTOM_CENTER: anchor({
    boxLoading: box(
      { x: -312, y: -187, w: 626, h: 50 },
      {
        imgFrame: image({ skin: 'loading/loading_frame_00.png', x: -5, y: -2, w: 636, h: 60 }),
        middle: image({ skin: 'loading/loading_frame_02.png', x: 6.5, y: 6.5, w: 613, h: 37 }),
        // The runner's feet stand on the bar, its right side at the end of the fill.
        imgCircle: frames({
          skins: ['loading/run_0.png', 'loading/run_1.png', 'loading/run_2.png'],
          fps: 6,
          loop: true,
          auto: true,
          x: 96,
          y: 12,
          w: 96,
          h: 104,
          anchor: [1, 1],
        }),
      },
    ),
    boxTips: box(
      { x: -200, y: -187, w: 400, h: 50, visible: false },
      {
        lbTips: label({
          text: '正在加载房间资源.....',
          size: 24,
          bold: true,
          align: 'center',
          valign: 'middle',
          w: 400,
          h: 50,
        }),
      },
    ),
    imgt: label({
      text: '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
      x: -300,
      y: -104,
      w: 600,
      h: 56,
      size: 21,
      bold: true,
      color: '#FFFFFF',
      outline: NOTICE_OUTLINE,
      align: 'center',
      lineHeight: 31,
    }),
    lbhw: label({
      text: settings.rightsHolder,
      x: -300,
      y: -38,
      w: 600,
      h: 24,
      size: 20,
      bold: true,
      color: '#FFFFFF',
      outline: NOTICE_OUTLINE,
      align: 'center',
      visible: false,
    }),
  }),
});
