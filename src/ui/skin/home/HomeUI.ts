import { anchor, box, button, component, image, layout } from '#engine';
import { CreditCardBtn } from '#game/module/creditcard/runtime/CreditCardBtn';
import { CollectPackBtn, FirstPackBtn } from '#game/module/cz/runtime/offerButtons';
import { EmergencyBox } from '#game/module/emergency/runtime/EmergencyBox';
import { HomeExamination } from '#game/module/examination/runtime/HomeExamination';
import { HallIcon } from '#game/module/gameHall/HallIcon';
import { AttributeNew } from '#game/module/home/runtime/AttributeNew';
import { BtnFriend } from '#game/module/home/runtime/BtnFriend';
import { HomeAge } from '#game/module/home/runtime/HomeAge';
import { HomeAppGame } from '#game/module/home/runtime/HomeAppGame';
import { HomeBattle } from '#game/module/home/runtime/HomeBattle';
import { HomeCamera } from '#game/module/home/runtime/HomeCamera';
import { HomeCircle } from '#game/module/home/runtime/HomeCircle';
import { HomeClothes } from '#game/module/home/runtime/HomeClothes';
import { HomeCollect } from '#game/module/home/runtime/HomeCollect';
import { HomeDaily } from '#game/module/home/runtime/HomeDaily';
import { HomeDecoration } from '#game/module/home/runtime/HomeDecoration';
import { HomeEnergy } from '#game/module/home/runtime/HomeEnergy';
import { HomeFollow } from '#game/module/home/runtime/HomeFollow';
import { HomeGame } from '#game/module/home/runtime/HomeGame';
import { HomeOut } from '#game/module/home/runtime/HomeOut';
import { HomeOutState } from '#game/module/home/runtime/HomeOutState';
import { HomeRobot } from '#game/module/home/runtime/HomeRobot';
import { HomeSpeedUp } from '#game/module/home/runtime/HomeSpeedUp';
import { HomeState } from '#game/module/home/runtime/HomeState';
import { HomeTask } from '#game/module/home/runtime/HomeTask';
import { OppoIcon } from '#game/module/home/runtime/OppoIcon';
import { HomeMainTask } from '#game/module/mainTask/runtime/HomeMainTask';
import { HomeMall } from '#game/module/mall/runtime/HomeMall';
import { MapIcon } from '#game/module/npc/runtime/MapIcon';
import { IconRedBag } from '#game/module/redBag/runtime/IconRedBag';
import { HomeRedPacket } from '#game/module/redpacket/runtime/HomeRedPacket';
import { HomeTurntable } from '#game/module/turntable/runtime/HomeTurntable';
import { HomeWeekend } from '#game/module/weekend/HomeWeekend';
import { BtnWork } from '#game/module/working/runtime/BtnWork';
import { CoinAndFlower } from '#game/uicustom/CoinAndFlower';
import { ScreenRecording } from '#game/uicustom/ScreenRecording';
import { autoSort } from '#script/AutoSortScript';
import { roundButton, surface } from '#ui/kit';
import { homeShelf } from './HomeShelf';

/** How far the bottom panel stands above its anchor: from there its way out also takes the highest of its parts along. */
const RISE = 48;

/**
 * The panels around the room. Groups close up around what is hidden. The shelf at the foot is drawn below the columns
 * at its sides, though its anchor comes after theirs.
 */
export const HomeUI = layout('Home', {
  TOP_LEFT: anchor({}, { order: -2 }),
  TOP_CENTER: anchor({
    spTc: box(
      {},
      {
        bgAttr: surface('card', { x: -364, y: 8, w: 730, h: 136, tap: true }),
        imgRing: image({ skin: 'home/head-ring.png', x: -300, y: 76, anchor: [0.5, 70 / 154] }),
        imgHead: button({ x: -300, y: 76, w: 108, h: 108, anchor: [0.5, 0.5], clip: 'circle' }),
        imgSetting: roundButton({ x: -280, y: 96, size: 38, icon: 'home/zjm_icon_11.png', tint: 'honey' }),
        viewAttr: component(() => AttributeNew, { x: -229, y: 19 }),
        viewMoney: component(() => CoinAndFlower, { x: -360, y: 152 }),
        viewClub: roundButton({
          x: -182,
          y: 160,
          size: 74,
          icon: 'icon/speech-balloon.png',
          text: '游戏圈',
          tint: 'mint',
        }),
        sortImgTop: autoSort(
          { x: 281, y: 160, direction: 'right2left', distance: 94 },
          {
            viewClothes: component(() => HomeClothes),
            viewTeacher: component(() => HomeSpeedUp),
            viewMall: component(() => HomeMall),
            viewTask: component(() => HomeTask),
            viewBattle: component(() => HomeBattle),
            viewCamera: component(() => HomeCamera),
          },
        ),
        sorImgRight: autoSort(
          { x: 277, y: 211, direction: 'up2down', distance: 120, defalut_pos: 60 },
          {
            viewDaily: component(() => HomeDaily),
            viewTurntable: component(() => HomeTurntable),
            viewCreditCard: component(() => CreditCardBtn),
            viewFirstPack: component(() => FirstPackBtn),
            viewCollectPack: component(() => CollectPackBtn),
          },
        ),
        sorImgLeft: autoSort(
          { x: -357, y: 221, direction: 'up2down', distance: 115, defalut_pos: 50 },
          {
            viewRedPacket: component(() => HomeRedPacket),
            viewRedBag: component(() => IconRedBag),
            viewHall: component(() => HallIcon),
            viewWeekend: component(() => HomeWeekend),
            viewAppGame: component(() => HomeAppGame),
            viewMoreGame: component(() => HomeGame),
            viewRecommended: component(() => OppoIcon),
            viewFollow: component(() => HomeFollow),
            viewMap: component(() => MapIcon),
            viewScreen: component(() => ScreenRecording),
          },
        ),
        btnGm: roundButton({ x: -357, y: 616, size: 82, icon: 'icon/wrench.png', text: '测试', tint: 'sky' }),
        viewEnergy: component(() => HomeEnergy, { x: 79, y: 99 }),
      },
    ),
  }),
  MIDDLE_LEFT: anchor({ spMl: box({}, { viewCollect: component(() => HomeCollect, { y: -223 }) }) }),
  MIDDLE_RIGHT: anchor({ spMr: box({}, { boxEmergency: component(() => EmergencyBox, { y: 362, scale: 0.8 }) }) }),
  BOTTOM_LEFT: anchor({
    spBl: box(
      {},
      {
        column: autoSort(
          { x: 11, y: -9, direction: 'down2up', distance: 133, defalut_pos: -111 },
          {
            viewExa: component(() => HomeExamination),
            viewMon: component(() => HomeMainTask),
          },
        ),
      },
    ),
  }),
  BOTTOM_CENTER: anchor(
    {
      spBc: box(
        { y: -RISE },
        {
          shelf: homeShelf({ y: RISE }),
          viewRobot: component(() => HomeRobot, { x: -256, y: -339 + RISE }),
          homeAge: component(() => HomeAge, { x: -240, y: -265 + RISE }),
          btnPk: component(() => BtnFriend, { x: 130, y: -120 + RISE }),
          btnCircle: component(() => HomeCircle, { x: 7, y: -120 + RISE }),
          btnWorking: component(() => BtnWork, { x: -117, y: -120 + RISE }),
          btnDecoration: component(() => HomeDecoration, { x: -240, y: -120 + RISE }),
          viewState: component(() => HomeState, { x: -43, y: -250 + RISE }),
          homeOutState: component(() => HomeOutState, { x: -43, y: -250 + RISE }),
        },
      ),
    },
    { order: -1 },
  ),
  BOTTOM_RIGHT: anchor({ spBr: box({}, { btnOut: component(() => HomeOut, { x: -122, y: -135 }) }) }),
});
