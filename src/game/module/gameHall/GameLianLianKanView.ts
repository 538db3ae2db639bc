import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { AlertMode } from '#app/dialog/AlertMode';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { HomeController } from '#game/module/home/HomeController';
import { GameHelpType } from '#protocol/enums/GameHelpType';
import { MiniGameType } from '#protocol/enums/MiniGameType';
import { currencySkins } from '#ui/kit';
import { GameLianLianKanUI, gameLianLianKanResources } from '#ui/skin/hall/GameLianLianKanUI';
import { GameHallController } from './GameHallController';
import { CARDS, LLKDirector, MAX_LINE } from './LLKDirector';
import { GameTimer } from './runtime/GameTimer';
import { LinkStreak } from './runtime/LinkStreak';
import { sewThread } from './runtime/linkThread';

const WAVE_MS = 200;
const GAME_STARTS_AFTER_MS = 4000;
const CHECKED_AFTER_MS = 500;
const HINT = { first: 8000, again: 5000 };
const LAST_SECONDS = 10;
/** From the second pair in a row on. */
const STREAKS = [
  SoundName.LLK_COMBO_2,
  SoundName.LLK_COMBO_3,
  SoundName.LLK_COMBO_4,
  SoundName.LLK_COMBO_5,
  SoundName.LLK_COMBO_6,
  SoundName.LLK_COMBO_7,
  SoundName.LLK_COMBO_8,
];
const SOUNDS = [
  ...[SoundName.LLK_CLEAR, SoundName.DEAL_CARDS, SoundName.BATTLE_WIN, SoundName.BATTLE_LOSE, SoundName.TICK],
  ...STREAKS,
];

/** The parents' contact book: whoever belongs together is linked, against the clock. */
export class GameLianLianKanView extends BaseView<typeof GameLianLianKanUI> {
  override readonly fillsScreen = true;
  private readonly director_LLk = new LLKDirector();
  private readonly timer = new GameTimer(() => this.countDown());
  private streak!: LinkStreak;
  private n_GameTime = 0;
  private n_downTime = 0;
  /** Cards that are gone. */
  private linkSuccessNum = 0;
  private isOver = false;

  constructor(layer: UILayer) {
    super(layer, GameLianLianKanUI);
    this.setResources(gameLianLianKanResources);
  }

  private get games() {
    return GameHallController.getInstance();
  }

  override initUI(): void {
    super.initUI();
    AudioManager.getInstance().prepare(SOUNDS);
    this.streak = new LinkStreak(this.ui.MIDDLE_CENTER.spCombo);
    this.ui.MIDDLE_CENTER.lstMap.render = (cell, type, index) =>
      cell.initItem(this.director_LLk.getNpcIconByType(type), index, type);
    this.whileOpen(this.ui.TOP_CENTER.btnHelp.onTap(() => this.help()));
    this.whileOpen(this.ui.TOP_LEFT.btnClose.onTap(() => this.askToLeave()));
    this.listen(EventName.LLK_MAP_COMPLETE, () => this.reveal());
    this.listen(EventName.LLK_GAME_REFRESH, () => this.growAll());
    this.listen(EventName.LLK_ITEM_SELECTED, (index, isSelected) => this.choose(index, isSelected));
    this.listen(EventName.LLK_CHECK_SUCCESS, (isMatch, first, second) => this.showCheck(isMatch, first, second));
    this.listen(EventName.LLK_GAME_RESET, () => this.begin());
    this.listen(EventName.CloseUI, (closed) => {
      if (closed === ScreenId.HallHelp) this.timer.goOn();
    });
  }

  override open(): void {
    this.games.initLLKReward();
    this.ui.MIDDLE_CENTER.htmlDesc.html = this.describeReward();
    this.begin();
  }

  override close(): void {
    this.timer.stop();
    HomeController.getInstance().playBgMusic();
  }

  private describeReward(): string {
    const texts = StringUtil.getInstance();
    const flower = texts.imgHtml(currencySkins.flower, 30);
    const model = this.games.getModel();
    const most = texts.getStringFormatByKey(
      TextId.linkMostFlowers,
      texts.getRedHtml(this.games.getMaxRewardByDay() ?? 0),
      flower,
    );
    return (
      most + texts.getStringFormatByKey(TextId.linkSlownessCosts, texts.getRedHtml(model.getLLKMinGameTime()), flower)
    );
  }

  private begin(): void {
    clock.cancel(this);
    this.timer.stop();
    this.isOver = false;
    this.n_GameTime = this.games.getModel().getLLKGameTime();
    this.n_downTime = 0;
    this.linkSuccessNum = 0;
    this.showTime();
    AudioManager.getInstance().playMusic(SoundName.GAME_MATCH_ING);
    this.director_LLk.start();
  }

  // ---- the board ----

  private get cards() {
    return this.ui.MIDDLE_CENTER.lstMap;
  }

  /** The cards come diagonal by diagonal, from the top left corner on. */
  private reveal(): void {
    this.cards.items = [...this.director_LLk.getMaps()];
    for (let diagonal = 0; diagonal <= 2 * (MAX_LINE - 1); diagonal++)
      clock.after(diagonal * WAVE_MS, () => this.growDiagonal(diagonal), this);
    clock.after(GAME_STARTS_AFTER_MS, () => this.timer.start(), this);
    this.hintAfter(GAME_STARTS_AFTER_MS + HINT.first);
  }

  private growDiagonal(diagonal: number): void {
    for (let row = 0; row <= diagonal; row++) {
      const column = diagonal - row;
      if (row < MAX_LINE && column < MAX_LINE) this.cards.cellAt(row * MAX_LINE + column)?.showEffect();
    }
  }

  /** Nothing could be linked any more: all cards lie elsewhere now. */
  private growAll(): void {
    const types = this.director_LLk.getMaps();
    AudioManager.getInstance().playSound(SoundName.DEAL_CARDS);
    this.cards.items = [...types];
    for (const index of types.keys()) this.cards.cellAt(index)?.showEffect();
  }

  private choose(index: number, isSelected: boolean): void {
    this.hintAfter(HINT.first);
    this.director_LLk.logSelectedPos(index, isSelected);
  }

  private showCheck(isMatch: boolean, first: number, second: number): void {
    const cells = [first, second].map((index) => this.cards.cellAt(index)!);
    if (!isMatch) {
      for (const cell of cells) cell.refuse();
      return;
    }
    this.linkSuccessNum += 2;
    sewThread(this.ui.MIDDLE_CENTER.boxPoint, this.director_LLk.getArrPath());
    for (const cell of cells) cell.hideItem();
    const streak = this.streak.add(this.ui.MIDDLE_CENTER.toLocal(cells[1].localToStage(39, 45)));
    AudioManager.getInstance().playSound(SoundName.LLK_CLEAR);
    // Pair after pair it climbs the scale.
    if (streak > 1) AudioManager.getInstance().playSound(STREAKS[Math.min(streak - 2, STREAKS.length - 1)]);
    clock.after(CHECKED_AFTER_MS, this.checkEnd, this);
  }

  /** Whoever finds nothing for a while sees two cards that wave at each other. */
  private hintAfter(ms: number): void {
    clock.after(ms, this.hint, this);
  }

  private readonly hint = (): void => {
    if (this.isOver) return;
    for (const index of this.director_LLk.findPair() ?? []) this.cards.cellAt(index)?.hint.play();
    this.hintAfter(HINT.again);
  };

  // ---- the clock ----

  private countDown(): void {
    this.n_downTime++;
    this.showTime();
    if (this.n_downTime >= this.n_GameTime) this.end(this.n_downTime + 1, this.linkSuccessNum / CARDS);
  }

  private showTime(): void {
    const { spCountDown } = this.ui.TOP_CENTER;
    const left = this.n_GameTime - this.n_downTime;
    spCountDown.fontTime.value = left;
    if (left >= LAST_SECONDS || left <= 0) return;
    AudioManager.getInstance().playSound(SoundName.TICK);
    const { fontTime } = spCountDown;
    spCountDown.angle = -6;
    void clock.tween(spCountDown, { angle: 6 }, { ms: 90, times: 4, yoyo: true, onEnd: () => (spCountDown.angle = 0) });
    fontTime.origin.set(fontTime.width / 2, fontTime.height / 2);
    fontTime.scale.set(1.2);
    void clock.tween(fontTime, { scaleX: 1, scaleY: 1 }, { ms: 300 });
  }

  private readonly checkEnd = (): void => {
    if (!this.isOver && this.director_LLk.checkEndGame()) this.end(this.n_downTime, 0);
  };

  private end(seconds: number, share: number): void {
    if (this.isOver) return;
    this.isOver = true;
    this.timer.stop();
    clock.cancel(this);
    this.games.endGame(MiniGameType.LinkLink, seconds, share);
  }

  // ---- help, and leaving ----

  private help(): void {
    this.timer.halt();
    UIManager.getInstance().open(ScreenId.HallHelp, null, GameHelpType.LIANLIANKAN);
  }

  private askToLeave(): void {
    this.timer.halt();
    const leave = () => {
      this.isOver = true;
      UIManager.getInstance().close(ScreenId.HallLLK);
    };
    GameUtil.showAlertByKey(AlertMode.CANCEL, TextId.leaveGame, leave, () => this.timer.goOn());
  }
}
