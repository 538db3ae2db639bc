import { GameUtil } from '#app/common/GameUtil';
import { GmConfig } from '#app/common/GmConfig';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { ResourcePath } from '#app/resource/ResourcePath';
import { BaseView } from '#app/screen/BaseView';
import { deafen } from '#app/screen/deafen';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { BannerTipsManager } from '#app/tips/BannerTipsManager';
import { type Box, clock, ease } from '#engine';
import { ClothesController } from '#game/module/clothes/ClothesController';
import { CramController } from '#game/module/cram/CramController';
import { EndingController } from '#game/module/ending/EndingController';
import { OutController } from '#game/module/out/OutController';
import { RedBagController } from '#game/module/redBag/RedBagController';
import { UpgradeController } from '#game/module/upgrade/UpgradeController';
import { PlatformManager } from '#platform/PlatformManager';
import { GuideStep } from '#protocol/enums/GuideStep';
import { fitToScreen } from '#script/fitToScreen';
import { HomeUI } from '#ui/skin/home/HomeUI';
import { HomeController } from './HomeController';
import { HomePopupSequencer } from './HomePopupSequencer';
import { placeGameClub } from './placeGameClub';
import { registerHomeActions } from './registerHomeActions';

const SLIDE_MS = 200;
const LOWEST_SCREEN = 1334;
/** Where the boards on the wall begin and end there, seen from the top of the columns. */
const BOARDS = { top: 64, foot: 270 };
const BUTTON = { w: 100, h: 100 };
/** From one tile at the foot to the next. */
const TILE_PITCH = 123.5;

/**
 * Where the buttons of a column stand, so that they cover neither what he learns with, nor him, nor the news at the
 * edge: above the boards, before the window and below the boards. On higher screens there is more room above.
 */
function aroundBoards(inwards: 1 | -1, first: number, step: number): { x: number; y: number }[] {
  const { uiScreenHeight, uiOffsetY } = ScreenAdapter.ins;
  const higher = uiScreenHeight - LOWEST_SCREEN - uiOffsetY;
  const isFree = (column: number, y: number) => column === 2 || y + BUTTON.h <= BOARDS.top + higher;
  const rows = [first, first + step];
  const above = [0, 1, 2].flatMap((column) => rows.filter((y) => isFree(column, y)).map((y) => ({ column, y })));
  const below = [0, step].flatMap((y) => [0, 1].map((column) => ({ column, y: BOARDS.foot + higher + y })));
  return [...above, ...below].map(({ column, y }) => ({ x: inwards * column * BUTTON.w, y }));
}

/** The panels around the child's room. They slide out of the screen while another one covers it. */
export class HomeView extends BaseView<typeof HomeUI> {
  /** Each edge panel with the place it stands at and the one it leaves for. */
  private panels: readonly { panel: Box; axis: 'x' | 'y'; start: number; end: number }[] = [];
  /** Where the panels are on their way: 0 in their places, 1 outside. */
  private readonly slide = { away: 1 };
  private nextScreen?: ScreenId;
  /** The tiles at the foot, each with the place it stands at beside the corner. */
  private tiles: readonly { tile: Box; x: number }[] = [];

  constructor(layer: UILayer) {
    super(layer, HomeUI);
  }

  override initUI(): void {
    super.initUI();
    this.ui.TOP_CENTER.spTc.btnGm.visible = GmConfig.gmopen;
    PlatformManager.getInstance().getSdk().initValueUser();
    // Only before the panels leave the screen does each button stand in its place.
    void placeGameClub(this.ui.TOP_CENTER.spTc.viewClub);
    this.createTimeline();
    this.placeColumns();
    const { btnDecoration, btnWorking, btnCircle, btnPk } = this.ui.BOTTOM_CENTER.spBc;
    this.tiles = [btnDecoration, btnWorking, btnCircle, btnPk].map((tile) => ({ tile, x: tile.x }));
    this.closeUp();
    this.bindTaps();
    this.bindEvents();
    registerHomeActions();
  }

  /** What he learns with stands on the boards and has to be within reach. */
  private placeColumns(): void {
    const { sorImgLeft, sorImgRight } = this.ui.TOP_CENTER.spTc;
    fitToScreen(sorImgRight, () => {
      sorImgLeft.detour = aroundBoards(1, 50, 115);
      sorImgRight.detour = aroundBoards(-1, 60, 120);
    });
  }

  /** When every task of the stage is done and no school calls, the corner is empty: the tiles beside it move up. */
  private closeUp(): void {
    const isPastGuide = GuideController.getInstance().getModel().checkGuideVisible(GuideStep.GuideAttr);
    const isEmpty = isPastGuide && !this.ui.BOTTOM_LEFT.spBl.column.children.some(({ visible }) => visible);
    for (const { tile, x } of this.tiles) tile.x = isEmpty ? x - TILE_PITCH : x;
  }

  private bindTaps(): void {
    const { imgHead, imgSetting, btnGm } = this.ui.TOP_CENTER.spTc;
    const openSetting = () => GameUtil.checkAuth(() => UIManager.getInstance().open(ScreenId.Setting));
    this.whileOpen(imgHead.onTap(openSetting));
    this.whileOpen(imgSetting.onTap(openSetting));
    this.whileOpen(btnGm.onTap(() => UIManager.getInstance().open(ScreenId.GmTip)));
    this.whileOpen(this.ui.BOTTOM_RIGHT.spBr.btnOut.btn.onTap(() => this.openHandler(ScreenId.Out)));
  }

  private bindEvents(): void {
    this.listen([EventName.REFRESH_MAIN_TASK, EventName.UpdateExp], () => this.closeUp());
    this.listen(EventName.HomeUIShow, () => this.effectShow());
    this.listen(EventName.HomeUIHide, () => this.effectHide());
    this.listen(EventName.EvaluationUpdate, () => this.updateHead());
    this.listen(EventName.HomeOpenView, (screen) => this.openHandler(screen));
    this.listen([EventName.OpenUI, EventName.CloseUI], (screen) => this.openAndCloseUI(screen));
    this.listen(EventName.OPENEND, (screen) => PlatformManager.getInstance().showFollow(screen, true));
  }

  override open(): void {
    this.effectShow();
    this.updateHead();
    this.ui.TOP_CENTER.spTc.viewAttr.init(false);
    ClothesController.getInstance().timeDownSpecial();
    BannerTipsManager.getInstance().init();
    // The way home may open another screen at once, such as the list of friends: nobody is greeted over it.
    clock.endOfFrame(() => HomePopupSequencer.getInstance().openInit(), this);
    PlatformManager.getInstance().getSdk().checkQueryInfo();
    EndingController.getInstance().getMsg().loadFinalData();
    const redBag = RedBagController.getInstance();
    if (redBag.getActivityCondition()) redBag.getCashData();
  }

  private createTimeline(): void {
    const { TOP_CENTER, MIDDLE_LEFT, MIDDLE_RIGHT, BOTTOM_LEFT, BOTTOM_CENTER, BOTTOM_RIGHT } = this.ui;
    const leaves = (panel: Box, axis: 'x' | 'y', end: number) => ({ panel, axis, start: panel[axis], end });
    this.panels = [
      leaves(TOP_CENTER.spTc, 'y', -850),
      leaves(BOTTOM_CENTER.spBc, 'y', 300),
      leaves(MIDDLE_RIGHT.spMr, 'x', 400),
      leaves(MIDDLE_LEFT.spMl, 'x', -200),
      leaves(BOTTOM_LEFT.spBl, 'x', -200),
      leaves(BOTTOM_RIGHT.spBr, 'x', 200),
    ];
    this.slide.away = 1;
    this.placePanels();
  }

  effectShow(): void {
    this.slideTo(0);
  }

  /** Something else has been chosen: the other thumb chooses nothing more from panels that leave. */
  effectHide(): void {
    deafen(this.ui);
    this.slideTo(1);
  }

  /** From where they are: panels that are in sight already don't come in anew. */
  private slideTo(to: number): void {
    const onUpdate = () => this.placePanels();
    void clock.tween(this.slide, { away: to }, { ms: SLIDE_MS, ease: ease.circInOut, owner: this, onUpdate });
  }

  private placePanels(): void {
    for (const { panel, axis, start, end } of this.panels) panel[axis] = start + (end - start) * this.slide.away;
  }

  /** Opens a screen once the panels are out of its way. */
  openHandler(screen: ScreenId): void {
    if (screen === ScreenId.Out && !this.canGoOut()) return;
    this.nextScreen = screen;
    this.effectHide();
    clock.after(SLIDE_MS, this.openNext, this);
  }

  private readonly openNext = (): void => {
    if (this.nextScreen) UIManager.getInstance().open(this.nextScreen);
  };

  /** The child may be busy, or back already; then the player is told or sees what it has brought. */
  private canGoOut(): boolean {
    const guide = GuideDirector.getInstance();
    const outing = OutController.getInstance().getModel();
    if (guide.isRunning && guide.guideStep === GuideStep.FuncGuideOut) {
      UIManager.getInstance().open(ScreenId.GuideOut);
    } else if (HomeController.getInstance().getModel().getIsInStudy()) {
      GameUtil.flyTipsByKey(TextId.waitUntilHeHasStudied);
    } else if (CramController.getInstance().getModel().getIsInCram()) {
      GameUtil.flyTipsByKey(TextId.waitUntilClassIsOver);
    } else if (outing.getIsInOut() && outing.OutIsEnd()) {
      UIManager.getInstance().open(ScreenId.OutEnd);
    } else {
      return true;
    }
    return false;
  }

  /** The child's head wears what the child is best at. */
  updateHead(): void {
    const title = UpgradeController.getInstance().getModel().getCurEvaluationInfo();
    const picture = title && ResourcePath.getImgUrl(title.icon, 'head/');
    if (picture) this.ui.TOP_CENTER.spTc.imgHead.skin = picture;
  }

  /** What the host lays over the game belongs to the bare home screen only. */
  private openAndCloseUI(screen: ScreenId): void {
    const host = PlatformManager.getInstance();
    if (GameUtil.onlyHomeView()) {
      host.showFollow(screen, false);
      host.getSdk().showGameClubButton();
      host.getSdk().hideBanner();
      host.getSdk().showFloatAd();
    } else {
      host.getSdk().hideGameClubButton();
      host.getSdk().closeFloatAd();
    }
  }
}
