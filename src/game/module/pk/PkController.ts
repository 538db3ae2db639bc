import { BaseController } from '#app/base/BaseController';
import type { RefusalTable, ReplyTable } from '#app/base/PacketTable';
import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { clock } from '#engine';
import { BattleController } from '#game/module/battle/BattleController';
import { CardController } from '#game/module/card/CardController';
import { PetController } from '#game/module/pet/PetController';
import { BattleOutcome } from '#protocol/enums/BattleOutcome';
import type { Body, ReplyFields } from '#protocol/routes';
import type { ChallengeRecord } from '#protocol/routes/cardHandler';
import { ownPlayer } from '#session/ownPlayer';
import { RewardType } from '#session/RewardType';
import { UserController } from '#session/UserController';
import { PkModel } from './PkModel';
import type { PkPlayerInfo } from './PkPlayerInfo';

const RESEND_MS = 1500;

/** Challenges between players. */
export class PkController extends BaseController {
  override readonly model: PkModel = new PkModel(this);
  /** The challenge that begins, until the server has answered. */
  private beginning: Body<'game.cardHandler.reqBeginPK'> | undefined;
  /** How the last challenge has ended, until the server has heard of it. */
  private report: Body<'game.cardHandler.reqWinPK'> | undefined;
  /** The record that a challenge answers. It is put away once that has begun. */
  private countered: ChallengeRecord | undefined;

  getModel(): PkModel {
    return this.model;
  }

  protected override readonly replies: ReplyTable = {
    'match.matchHandler.reqPK': ({ list }) => this.model.setPkPlayerList(list?.list),
    'game.cardHandler.reqBeginPK': (reply) => this.retBeginPK(reply),
    'game.cardHandler.reqWinPK': (reply) => this.retWinPK(reply),
    'game.cardHandler.delBattle': ({ battle_reward, flower }) => {
      ownPlayer().setBattleReward(battle_reward);
      ownPlayer().setFlower(flower);
    },
    onBattle: (record) => this.model.updateChallenge(record),
  };

  protected override readonly refusals: RefusalTable = {
    'game.cardHandler.reqBeginPK': (refusal) => {
      this.beginning = undefined;
      this.showErrorTips(refusal);
    },
    'game.cardHandler.reqWinPK': (refusal) => {
      // The match is over all the same, and its screen has no other way out.
      if (this.takeReport()?.type === BattleOutcome.Win) this.showVictory({ result: [], add: 0 });
      this.showErrorTips(refusal);
    },
  };

  /** Asks who could be challenged. */
  reqPK(): void {
    this.ask('match.matchHandler.reqPK', { exp: ownPlayer().getExp() });
  }

  /** `countered` is the challenge that this one answers. */
  reqBeginPK(opponent: PkPlayerInfo | null, countered?: ChallengeRecord): void {
    if (!opponent) {
      GameUtil.flyTipsByKey(TextId.opponentIsUnknown);
      return;
    }
    // Whoever taps another child on a slow line waits on for the first one, and pays once.
    if (!this.beginning) {
      this.countered = countered;
      this.model.setPlayerInfo(opponent);
      this.beginning = { id: opponent.id };
    }
    this.ask('game.cardHandler.reqBeginPK', this.beginning);
  }

  /** After a new login: the line may have broken before or after the challenge was paid for. */
  resumeBeginning(): void {
    if (!this.beginning) return;
    this.beginning = { ...this.beginning, again: 1 };
    this.ask('game.cardHandler.reqBeginPK', this.beginning);
  }

  private retBeginPK(reply: ReplyFields<'game.cardHandler.reqBeginPK'>): void {
    this.beginning = undefined;
    const { fight_num, flower, cur_road_blocks, exp, sex } = reply;
    const opponent = this.model.getPlayerInfo();
    if (!opponent) return;
    ownPlayer().setFightTime(fight_num);
    ownPlayer().setFlower(flower);
    opponent.addCards(cur_road_blocks);
    // A challenger comes without them, and would be as strong as a grown-up.
    opponent.exp ??= exp;
    opponent.sex ??= sex;
    if (this.countered) this.delBattle(this.countered);
    UIManager.getInstance().close(ScreenId.ChallengedInfo);
    UIManager.getInstance().close(ScreenId.Pk, false);
    BattleController.getInstance().readyBattleWithPlayer(opponent);
  }

  // ---- how it ended ----

  /** Tells how the challenge ended, again and again until there is an answer. */
  reqWinPK(type: BattleOutcome, double = 1): void {
    const opponent = this.model.getPlayerInfo();
    if (!opponent) return;
    this.report = { type, double, bid: opponent.id };
    if (type === BattleOutcome.Win) UserController.getInstance().setRewardType(RewardType.Shown);
    this.ask('game.cardHandler.reqWinPK', this.report);
    clock.every(RESEND_MS, this.sendAgain, this);
  }

  /** Without the busy sign: on a broken line it would lie over the question whether to connect anew. */
  private readonly sendAgain = (): void => {
    if (this.report) this.sendPackFun('game.cardHandler.reqWinPK', this.report);
  };

  /** The report that was answered. A second answer to it finds none. */
  private takeReport() {
    const { report } = this;
    this.report = undefined;
    // Clothes chips and cards come without a push: the next one will be about something else.
    UserController.getInstance().setRewardType(RewardType.Usual);
    clock.cancel(this, this.sendAgain);
    return report;
  }

  private retWinPK(reply: ReplyFields<'game.cardHandler.reqWinPK'>): void {
    if (this.takeReport()?.type !== BattleOutcome.Win) return;
    if (reply.chip !== undefined) ownPlayer().setChip(reply.chip);
    if (reply.card) CardController.getInstance().getModel().updateCardInfo(reply.card);
    this.showVictory(reply);
  }

  /** What was won is the player's already. */
  private showVictory({ result, add }: ReplyFields<'game.cardHandler.reqWinPK'>): void {
    const [prize] = result;
    PetController.getInstance().setBattleReward(prize && { type: prize.type, id: prize.id ?? 0, num: add });
    const battle = BattleController.getInstance();
    battle.getModel().setBattleReward(prize ?? null);
    battle.showResult();
  }

  // ---- challenges of others ----

  /** Claims the reward of a defence, or puts the record of a lost one away. */
  delBattle(record: ChallengeRecord): void {
    const { bid, time, flag } = record;
    this.ask('game.cardHandler.delBattle', { bid, time }, () => {
      if (flag === 0) {
        GameUtil.flyTips(StringUtil.getInstance().flowerImgHtml(this.model.getChallengeRewardFlowerNum()));
      }
      this.model.deleteChallengeInfo(record);
    });
  }
}
