import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { ObjectPool } from '#app/common/ObjectPool';
import { PoolSign } from '#app/common/PoolSign';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { GamePlayType } from '#protocol/enums/GamePlayType';
import { ShareType } from '#protocol/enums/ShareType';
import { CameraAutoMoveScript } from '#script/CameraAutoMoveScript';
import { ownPlayer } from '#session/ownPlayer';
import { BabyRunUI, babyRunResources } from '#ui/skin/hall/BabyRunUI';
import { BabyCellType } from './babyRunRules';
import { GameHallController } from './GameHallController';
import { BabyGrid } from './runtime/BabyGrid';
import { BabyRole } from './runtime/BabyRole';

/** Whoever has no answer by then may leave: the line may be lost. One that still comes counts all the same. */
const LATEST_ANSWER_MS = 8000;

/** The die decides how far he hops round the island, and what he finds there. */
export class BabyRunView extends BaseView<typeof BabyRunUI> {
  override readonly fillsScreen = true;
  /** He is on his way. */
  private isPlay = false;
  private role: BabyRole | undefined;
  private cells: BabyGrid[] = [];
  private camera!: CameraAutoMoveScript;

  constructor(layer: UILayer) {
    super(layer, BabyRunUI);
    this.setResources(babyRunResources);
  }

  private get games() {
    return GameHallController.getInstance();
  }

  private get board() {
    return this.games.getModel().getBabyRunGridCfg();
  }

  override initUI(): void {
    super.initUI();
    AudioManager.getInstance().prepare([SoundName.DICE, SoundName.CUSHION]);
    this.camera = new CameraAutoMoveScript(this.ui.MIDDLE_CENTER.pnl);
    this.whileOpen(this.ui.TOP_LEFT.btnClose.onTap(() => this.leave()));
    this.whileOpen(this.ui.BOTTOM_CENTER.btnStart.onTap(() => this.start()));
    this.whileOpen(this.ui.BOTTOM_CENTER.btnSelect.onTap(() => this.choose()));
    this.listen([EventName.UpdateGameTimes, EventName.UpdateToday], () => this.refreshPlayTimes());
    this.listen(EventName.UpdateBabyRunRandomTimes, () => this.refreshRandomTimes());
    this.listen(EventName.UpdateBabyRunStep, () => this.updateBabyRunStep());
    this.listen(EventName.BabyRunStepFailed, () => this.goBack());
  }

  override open(): void {
    const { labAddNum } = this.ui.BOTTOM_CENTER.btnStart.imgAd;
    labAddNum.text = StringUtil.getInstance().getStringFormatByKey(
      TextId.timesAdded,
      this.games.getModel().getBabyRunAdAddTimes(),
    );
    this.notInPlay();
    if (this.board.length > 0) this.layOut();
    this.refreshPlayTimes();
    this.refreshRandomTimes();
    AudioManager.getInstance().playMusic(SoundName.GAME_MATCH_ING);
  }

  override close(): void {
    clock.cancel(this, this.goBack);
    this.camera.stopObsverToTarget();
    this.clearGrid();
    ObjectPool.clear<BabyGrid>(PoolSign.BabyGrid, (cell) => cell.destroy());
    ObjectPool.clear<BabyRole>(PoolSign.BabyRole, (role) => role.destroy());
    HomeController.getInstance().playBgMusic();
  }

  private layOut(): void {
    const { imgGridBg } = this.ui.MIDDLE_CENTER.pnl;
    for (const row of [...this.board].reverse()) {
      const cell = BabyGrid.take();
      cell.init(row);
      imgGridBg.addChild(cell);
      this.cells.push(cell);
    }
    const role = BabyRole.take();
    role.init(ownPlayer().getDfwStep(), this.board);
    role.onLanded = (at) => {
      AudioManager.getInstance().playSound(SoundName.CUSHION);
      this.cellAt(at)?.sink();
    };
    imgGridBg.addChild(role);
    this.role = role;
    this.camera.init(role);
    clock.endOfFrame(() => this.camera.movePositionToCenter(role.x), this);
  }

  private cellAt(number: number): BabyGrid | undefined {
    return this.cells.find(({ cell }) => cell === number);
  }

  private clearGrid(): void {
    for (const cell of this.cells.splice(0)) cell.clear();
    this.role?.clear();
    this.role = undefined;
  }

  // ---- the buttons ----

  private refreshPlayTimes(): void {
    const { btnStart } = this.ui.BOTTOM_CENTER;
    const playType = this.games.getModel().getBabyRunGameType();
    btnStart.imgStart.visible = playType === GamePlayType.FreePlay;
    btnStart.imgAd.visible = playType !== GamePlayType.FreePlay;
    btnStart.tone = {
      [GamePlayType.FreePlay]: 'honey',
      [GamePlayType.CostPlay]: 'violet',
      [GamePlayType.TimeLimit]: 'grey',
    }[playType] as 'honey';
    btnStart.plate.labCurNum.text = `x${ownPlayer().getDfwNum()}`;
  }

  private refreshRandomTimes(): void {
    const { btnSelect } = this.ui.BOTTOM_CENTER;
    const left = ownPlayer().getDfwFree();
    btnSelect.tone = left > 0 ? 'mint' : 'grey';
    btnSelect.labSelectNum.text = StringUtil.getInstance().getStringFormatByKey(TextId.countOfTimes, left);
  }

  private start(): void {
    if (this.isPlay) {
      GameUtil.flyTipsByKey(TextId.heIsCrawling);
      return;
    }
    const playType = this.games.getModel().getBabyRunGameType();
    const more = () => this.games.dfwGameAdv();
    // Where there is no round, no advertisement shall buy throws for it.
    if (!this.role || playType === GamePlayType.TimeLimit) GameUtil.flyTipsByKey(TextId.noCrawlsLeftToday);
    else if (playType === GamePlayType.FreePlay) this.playDice();
    else PlatformManager.getInstance().getSdk().splittingProcess(AdReason.GameAd, more, false, ShareType.None);
  }

  private playDice(): void {
    const points = ownPlayer().getDfwDice();
    this.showInPlay();
    this.ui.MIDDLE_CENTER.viewDice.playDice(points, () =>
      this.role?.update(points, () => this.report(() => this.games.startBabyRunGame(points))),
    );
  }

  private choose(): void {
    if (this.isPlay) GameUtil.flyTipsByKey(TextId.heIsCrawling);
    else if (ownPlayer().getDfwFree() <= 0 || !this.role) GameUtil.flyTipsByKey(TextId.noChosenMovesLeft);
    else UIManager.getInstance().open(ScreenId.BabyRunSelect, null, (points: number) => this.walk(points));
  }

  private walk(points: number): void {
    this.showInPlay();
    this.role?.update(points, () => this.report(() => this.games.babyRunRandomStep(points)));
  }

  private leave(): void {
    if (this.isPlay) GameUtil.flyTipsByKey(TextId.heIsCrawling);
    else UIManager.getInstance().closeView(this);
  }

  // ---- on the way ----

  private showInPlay(): void {
    this.isPlay = true;
    this.ui.MIDDLE_CENTER.pnl.isDraggable = false;
    this.camera.runObsverToTarget();
  }

  private notInPlay(): void {
    this.isPlay = false;
    this.ui.MIDDLE_CENTER.pnl.isDraggable = true;
    this.camera.stopObsverToTarget();
  }

  private report(send: () => void): void {
    clock.after(LATEST_ANSWER_MS, this.goBack, this);
    send();
  }

  /** The server has said where he is; the cell may send him on. */
  private updateBabyRunStep(): void {
    clock.cancel(this, this.goBack);
    // A late answer finds him where he was before.
    this.role?.init(ownPlayer().getDfwStep(), this.board);
    const cell = this.board.find(({ cell: at }) => at === ownPlayer().getDfwStep());
    const texts = StringUtil.getInstance();
    if (cell?.type === BabyCellType.GoForward) {
      GameUtil.flyTips(texts.getStringFormatByKey(TextId.crawlOnBySteps, cell.num));
      this.showInPlay();
      this.role?.update(cell.num, () => this.report(() => this.games.babyRunRandomStep(0)));
      return;
    }
    this.cellAt(ownPlayer().getDfwStep())?.handOver();
    if (cell?.type === BabyCellType.FreeMoves)
      GameUtil.flyTips(texts.getStringFormatByKey(TextId.chosenMovesGained, cell.num));
    this.notInPlay();
  }

  /** The move doesn't count: he is where he was before. */
  private readonly goBack = (): void => {
    clock.cancel(this, this.goBack);
    this.notInPlay();
    this.role?.init(ownPlayer().getDfwStep(), this.board);
  };
}
