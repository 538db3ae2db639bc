import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { AlertMode } from '#app/dialog/AlertMode';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { BattleController } from '#game/module/battle/BattleController';
import { EmergencyController } from '#game/module/emergency/EmergencyController';
import { photoOfPost } from '#game/module/out/tellPhoto';
import { SpecialtyController } from '#game/module/specialty/SpecialtyController';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { BattleOutcome } from '#protocol/enums/BattleOutcome';
import { BattleType } from '#protocol/enums/BattleType';
import { GamePlayType } from '#protocol/enums/GamePlayType';
import { MiniGameType } from '#protocol/enums/MiniGameType';
import { ShareType } from '#protocol/enums/ShareType';
import { ResultCode } from '#protocol/ResultCode';
import { readRewards } from '#protocol/rewards';
import type { ReplyFields } from '#protocol/routes';
import type { EventChip } from '#protocol/routes/eventHandler';
import { ownPlayer } from '#session/ownPlayer';
import { RewardType } from '#session/RewardType';
import { UserController } from '#session/UserController';
import { GameHallModel } from './GameHallModel';

const NAMES: Record<MiniGameType, TextId> = {
  [MiniGameType.LinkLink]: TextId.parentsContactBook,
  [MiniGameType.CoinRain]: TextId.mothersShoppingDay,
  [MiniGameType.BabyRun]: TextId.crawlingRace,
};
const SUNDAY = 7;

/** The game hall and its mini-games. */
export class GameHallController extends BaseController {
  override readonly model: GameHallModel = new GameHallModel(this);
  /** Pieces of holiday photos that the running game has brought, to be shown after its result. */
  private chips: EventChip[] = [];
  /** A link match is over, and its player hasn't said yet whether he goes on. */
  private isOver = false;
  /** The last game, and how often he had played it before today. */
  private ended = { type: MiniGameType.LinkLink, num: 0, mul: 0, played: 0 };
  /** The server hasn't answered yet how it ended. */
  private isReporting = false;
  /** What a link match pays in full, by weekday. */
  private rewards = new Map<number, string>();
  private today = 0;

  override init(): void {
    super.init();
    EventCenter.getInstance().on(EventName.CloseUIEND, this, this.nextReward);
  }

  getModel(): GameHallModel {
    return this.model;
  }

  initLLKReward(): void {
    const stage = ownPlayer().getStage();
    const rows = ConfigManager.getInstance().getDataByType('lianliankan_reward', 'stage_id', stage, false) ?? [];
    this.rewards = new Map(rows.map(({ day, reward }) => [day, reward]));
    this.today = ownPlayer().getServerDate().getDay() || SUNDAY;
  }

  /** Flowers for a link match that is won quickly today. */
  getMaxRewardByDay(): number | undefined {
    const reward = this.rewards.get(this.today);
    return reward === undefined
      ? undefined
      : SpecialtyController.getInstance().getModel().getLLKRewardNum(readRewards(reward)[0].num);
  }

  /** Midnight has come: he can throw on the island as often as on any day. */
  beginDay(): void {
    ownPlayer().setDfwNum(this.model.getBabyRunAdAddTimes());
    EventCenter.event(EventName.UpdateGameTimes);
  }

  // ---- the end of a game ----

  endGame(type: MiniGameType, num = 0, mul = 0): void {
    this.ended = { type, num, mul, played: this.model.getGamePlayTimesByType(type) };
    this.chips = [];
    this.report();
  }

  private report(): void {
    const { type, num, mul } = this.ended;
    this.isReporting = true;
    this.ask('game.userHandler.endGame', { type, num, mul });
  }

  /** After a new login. The line may have broken before the answer: the plays of today tell whether the game counts. */
  resumeReport(): void {
    if (!this.isReporting) return;
    const { type, played } = this.ended;
    if (this.model.getGamePlayTimesByType(type) === played) {
      this.report();
      return;
    }
    this.isReporting = false;
    EventCenter.event(EventName.UpdateGameTimes);
    this.isOver = type === MiniGameType.LinkLink;
    if (this.isOver) this.showChip();
  }

  protected override readonly replies: ReplyTable = {
    'game.userHandler.endGame': (reply) => this.retEndGame(reply),
    onEventChip: (chip) => {
      EmergencyController.getInstance().getModel().appendHolidayInfos(chip);
      this.chips.push(chip);
    },
    'game.userHandler.dfwGame': ({ dfw_step, dfw_num, dfw_free, dfw_dice }) => {
      ownPlayer().setDfwNum(dfw_num);
      ownPlayer().setDfwDice(dfw_dice);
      EventCenter.event(EventName.UpdateGameTimes);
      this.takeStep(dfw_step, dfw_free);
    },
    'game.userHandler.dfwGameStep': ({ dfw_step, dfw_free }) => this.takeStep(dfw_step, dfw_free),
    'game.userHandler.dfwGameAdv': ({ dfw_adv, dfw_num }) => {
      ownPlayer().setDfwAdv(dfw_adv);
      ownPlayer().setDfwNum(dfw_num);
      EventCenter.event(EventName.UpdateGameTimes);
      GameUtil.flyTipsByKey(TextId.crawlsAdded);
    },
  };

  protected override readonly refusals: RefusalTable = {
    'game.userHandler.endGame': (refusal) => {
      this.isReporting = false;
      this.showErrorTips(refusal);
    },
    'game.userHandler.dfwGame': ({ code }) => {
      if (code === ResultCode.NumNotEnough) GameUtil.flyTipsByKey(TextId.notEnoughTries);
      EventCenter.event(EventName.BabyRunStepFailed);
    },
    'game.userHandler.dfwGameStep': () => EventCenter.event(EventName.BabyRunStepFailed),
  };

  private retEndGame(reply: ReplyFields<'game.userHandler.endGame'>): void {
    this.isReporting = false;
    this.trackGame(reply);
    ownPlayer().setLLKNum(reply.llk_num);
    ownPlayer().setCoinRainNum(reply.qgr_num);
    ownPlayer().setMoney(reply.money);
    EventCenter.event(EventName.UpdateGameTimes);
    if (this.ended.type === MiniGameType.LinkLink) this.showResult(reply.arr[0]);
  }

  private trackGame({ money, flower }: ReplyFields<'game.userHandler.endGame'>): void {
    const { type } = this.ended;
    const coins = money - ownPlayer().getMoney();
    const [resource, amount] =
      money && coins > 0 ? [TextId.coins, coins] : [TextId.flowers, flower - ownPlayer().getFlower()];
    const texts = [NAMES[type], resource].map(GameUtil.getDictionaryByKey);
    EventCenter.event(EventName.TRACK, ['game_center', type, ...texts, amount]);
  }

  private showResult(reward?: { type: number; id: number; num: number }): void {
    const battles = BattleController.getInstance();
    const talents = SpecialtyController.getInstance().getModel();
    const isLate = this.ended.num >= this.model.getLLKGameTime();
    // Without a reward the one of an earlier battle must not come up again.
    battles.getModel().setBattleReward(reward ? { ...reward, num: talents.getLLKRewardNum(reward.num) } : null);
    battles.getModel().setBattletType(BattleType.MiniGame);
    battles.getBattleDirector().setBattleResult(isLate ? BattleOutcome.Lose : BattleOutcome.Win);
    this.isOver = true;
    // It comes with the next push.
    if (reward) UserController.getInstance().setRewardType(RewardType.Shown);
    UIManager.getInstance().open(ScreenId.BattleResult);
  }

  // ---- the round on the island ----

  /** The die has shown so many points, and he has gone there. */
  startBabyRunGame(num: number): void {
    this.ask('game.userHandler.dfwGame', { num });
  }

  /** He has gone as far as the player chose, or with 0 as far as his cell said. */
  babyRunRandomStep(num: number): void {
    this.ask('game.userHandler.dfwGameStep', { num });
  }

  dfwGameAdv(): void {
    this.ask('game.userHandler.dfwGameAdv', {});
  }

  private takeStep(step: number, free: number): void {
    ownPlayer().setDfwStep(step);
    ownPlayer().setDfwFree(free);
    EventCenter.event(EventName.UpdateBabyRunRandomTimes);
    EventCenter.event(EventName.UpdateBabyRunStep);
  }

  // ---- pieces of photos, and another game ----

  private nextReward(closed: ScreenId): void {
    const isReward = closed === ScreenId.BattleResult || closed === ScreenId.FragmentReward;
    // While he plays, the child may bring a piece, too.
    if (isReward && this.isOver && UIManager.getInstance().isShow(ScreenId.HallLLK)) this.showChip();
  }

  /** Shows the next piece that was won; after the last one the player may go on. */
  showChip(): void {
    const screens = UIManager.getInstance();
    if (screens.isShow(ScreenId.FragmentReward)) return;
    for (let chip = this.chips.shift(); chip; chip = this.chips.shift()) {
      const puzzle = puzzleOf(chip);
      if (!puzzle) continue;
      screens.open(ScreenId.FragmentReward, null, puzzle.id, chip.event_chip, true);
      return;
    }
    if (screens.isShow(ScreenId.HallLLK)) this.offerAnother();
  }

  private offerAnother(): void {
    this.isOver = false;
    const isForAdvert = this.model.getGamePlayType(MiniGameType.LinkLink) === GamePlayType.CostPlay;
    const again = () => this.resetGame(MiniGameType.LinkLink);
    GameUtil.showAlertByKey(
      AlertMode.CANCEL,
      TextId.playAnotherRound,
      again,
      () => this.onEndGame(),
      null,
      isForAdvert,
      isForAdvert,
    );
  }

  resetGame(type: MiniGameType): void {
    const begin = () => EventCenter.event(EventName.LLK_GAME_RESET);
    const playType = this.model.getGamePlayType(type);
    if (playType === GamePlayType.FreePlay) {
      begin();
    } else if (playType === GamePlayType.CostPlay) {
      PlatformManager.getInstance().getSdk().splittingProcess(AdReason.GameAd, begin, true, ShareType.None);
    } else {
      GameUtil.flyTipsByKey(TextId.noRoundsLeftToday);
      this.onEndGame();
    }
  }

  onEndGame(): void {
    UIManager.getInstance().close(ScreenId.HallLLK);
  }
}

/** The holiday puzzle to which a piece belongs. */
function puzzleOf({ event_id }: EventChip) {
  const photo = photoOfPost(event_id);
  return photo && ConfigManager.getInstance().getDataByType(ConfigTable.PUZZLE_ACTIVITY, 'illustration_id', photo.id);
}
