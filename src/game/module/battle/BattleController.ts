import { BaseController } from '#app/base/BaseController';
import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { configValue } from '#app/config/configValue';
import { AlertMode } from '#app/dialog/AlertMode';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { chance } from '#engine';
import { CardController } from '#game/module/card/CardController';
import { TouchShopTrigger } from '#game/module/cz/TouchShopTrigger';
import { HomeController } from '#game/module/home/HomeController';
import { PlatformManager } from '#platform/PlatformManager';
import { ATTRIBUTES } from '#protocol/attributeNames';
import { DAYS_PER_YEAR } from '#protocol/constants';
import { AttrType } from '#protocol/enums/AttrType';
import { BattleCamp } from '#protocol/enums/BattleCamp';
import { BattleOutcome } from '#protocol/enums/BattleOutcome';
import { BattleType } from '#protocol/enums/BattleType';
import { CardKind } from '#protocol/enums/CardKind';
import { GuideStep } from '#protocol/enums/GuideStep';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { BattleCardDealer } from './BattleCardDealer';
import { BattleDirector } from './BattleDirector';
import { BattleModel, type BattleOpponent, parentPictures } from './BattleModel';
import { FEATURE_CARDS, NORMAL_CARDS, shuffledHand } from './battleRules';

/** Whoever began a battle hears how it ended. Events and challenges stand on battles, so the start hands this in. */
export interface BattleReports {
  /** `double` is 0 for a match that was lost, 1 for one that was won, 2 if it was shared as well. */
  match(double: number): void;
  challenge(outcome: BattleOutcome, double: number): void;
}

/** A player's first battle lasts until a second blow: what is explained after the first one would come too late. */
const GUIDED_HP = 15;
/** What it is about, and the abilities that he gets for it and after his first change of hand. */
const GUIDED_THEME = AttrType.Wisdom;
const GUIDED_HANDS = [
  [4, 5, 17, 29, 41],
  [6, 7, 9, 10, 12],
];
const WON = 1;
const WON_AND_SHARED = 2;
/** Kind of reward that the dialog offers for a recording. */
const BATTLE_RECORDING = 2;

/** Card battles: sets them up, opens their screen and reports their outcome. */
export class BattleController extends BaseController {
  override readonly model: BattleModel = new BattleModel(this);
  reports!: BattleReports;
  private readonly director = new BattleDirector(this.model, {
    chance,
    getCard: (id) => this.cards.getCardCfgById(id),
    useCard: (id) => CardController.getInstance().reqUseCard(id),
    changeHand: () => this.refreshSelfCardData(),
    sellHand: (onPaid) => sellHand(onPaid),
    tell: GameUtil.flyTipsByKey,
    showHand: () => UIManager.getInstance().open(ScreenId.BattleSelectCard),
    askTheme: () => UIManager.getInstance().open(ScreenId.BattleSelectAttr),
    showCrit: (attacker, onEnd) => UIManager.getInstance().open(ScreenId.BattleCrit, null, attacker, onEnd),
  });

  getModel(): BattleModel {
    return this.model;
  }

  getBattleDirector(): BattleDirector {
    return this.director;
  }

  private get cards() {
    return CardController.getInstance().getModel();
  }

  // ---- setting up ----

  readyBattleWithNpc(row: Tables['event_pk']): void {
    this.model.setBattleCfgData(row);
    this.begin(BattleType.Npc, numbersOf(row.theme));
  }

  readyBattleWithPlayer(opponent: BattleOpponent): void {
    this.model.setBattleInfoData(opponent);
    this.begin(BattleType.Player, ATTRIBUTES);
  }

  private begin(type: BattleType, themes: readonly AttrType[]): void {
    this.model.setBattletType(type);
    this.model.resetChangeNum();
    this.model.resetRound();
    this.model.setIsInAutoBattle(false);
    this.initBattleAttr(themes);
    this.initEnemyCardData();
    this.initSelfCardData();
    this.enterBattle();
  }

  private initBattleAttr(themes: readonly AttrType[]): void {
    this.model.setBattleAttrType(isGuided() ? GUIDED_THEME : GameUtil.getRandomElementFromArr(themes));
  }

  private initEnemyCardData(): void {
    const row = this.model.getBattleCfgData();
    const opponent = this.model.getBattleInfoData();
    if (this.model.getBattleType() === BattleType.Npc && row) this.initEnmeyCardDataFromNpc(row);
    else if (opponent) this.initEnmeyCardDataFromPlayer(opponent);
  }

  private initEnmeyCardDataFromNpc(row: Tables['event_pk']): void {
    const npc = ConfigManager.getInstance().getDataByIdFromObject(ConfigTable.NPC_TYPE, row.npc_id);
    const normal = `npc/${npc?.npc_icon_normal}`;
    const pictures = {
      normalAvatarUrl: normal,
      injuredAvatarUrl: `npc/${npc?.npc_icon_injured}`,
      talkAvatarUrl: normal,
    };
    const hp = isGuided() ? Math.max(GUIDED_HP, row.npc_hp) : row.npc_hp;
    this.model.setEnemyInfo(BattleCamp.Npc, this.getNpcCard(row), hp, npc?.npc_name ?? '', pictures);
  }

  private initEnmeyCardDataFromPlayer({ cards, exp = Number.NaN, name, sex }: BattleOpponent): void {
    const hp = HomeController.getInstance()
      .getModel()
      .getAgeHpByAge(exp / DAYS_PER_YEAR);
    const hand = BattleCardDealer.getInstance().randomCard(cards, NORMAL_CARDS);
    this.model.setEnemyInfo(BattleCamp.Player, hand, hp, name, parentPictures(sex));
  }

  getNpcCard(row: Tables['event_pk']): number[] {
    return shuffledHand(numbersOf(row.cards), chance);
  }

  /** Between players each child has the strength of its age; another parent is as strong as the player. */
  private initSelfCardData(): void {
    const hand = this.getSelfCardData();
    if (this.model.getBattleType() === BattleType.Npc) {
      this.model.setSelfInfo(hand, this.model.getBattleCfgData()?.atk_personnel, this.model.getEnemyInfo()?.maxHp);
    } else {
      const hp = HomeController.getInstance().getModel().getSelfAgeHp();
      this.model.setSelfInfo(hand, ownPlayer().getSex(), hp);
    }
  }

  /** Abilities first, then tricks. */
  getSelfCardData(): number[] {
    const draw = (kind: CardKind, count: number) =>
      BattleCardDealer.getInstance().randomCard(this.cards.getCardInfosByType(kind), count);
    return [...(this.guidedHand() ?? draw(CardKind.Normal, NORMAL_CARDS)), ...draw(CardKind.Feature, FEATURE_CARDS)];
  }

  private guidedHand(): readonly number[] | undefined {
    return isGuided() ? GUIDED_HANDS[this.model.getChangeNumCfg() - this.model.getChangeNum()] : undefined;
  }

  /** Deals the player another hand. */
  refreshSelfCardData(): void {
    this.model.reduceChangeNum();
    this.model.setSelfCardInfo(this.getSelfCardData());
  }

  enterBattle(): void {
    const self = this.model.getSelfInfo();
    const enemy = this.model.getEnemyInfo();
    if (self && enemy) UIManager.getInstance().open(ScreenId.Battle, () => this.director.enterBattle(self, enemy));
  }

  // ---- the outcome ----

  /** The battle has been shown to its end. */
  exitBattle(): void {
    const host = PlatformManager.getInstance().getSdk();
    if (host.isRecordering) host.stopRecorder();
    if (this.director.getBattleResult() === BattleOutcome.Lose) this.reportLoss();
    else if (host.canRecord) this.offerToShare();
    else this.reportWin(WON);
  }

  private reportLoss(): void {
    TouchShopTrigger.getInstance().addCardsNum();
    if (this.model.getBattleType() === BattleType.Npc) {
      this.reports.match(0);
      return;
    }
    this.reports.challenge(BattleOutcome.Lose, 1);
    this.showResult();
    EventCenter.event(EventName.TRACK, ['player_pk_fail']);
  }

  /** Both stay at the fence until the result stands before them. `multiple` is how often a match's points were given. */
  showResult(multiple?: number): void {
    const screens = UIManager.getInstance();
    screens.open(ScreenId.BattleResult, () => screens.close(ScreenId.Battle), multiple);
  }

  private reportWin(double: number): void {
    if (this.model.getBattleType() === BattleType.Npc) this.reports.match(double);
    else this.reports.challenge(BattleOutcome.Win, double);
  }

  /** Where the screen is recorded, whoever shares his victory gets twice as much, a few times a day. */
  private offerToShare(): void {
    const justWon = () => this.reportWin(WON);
    if (UserController.getInstance().getModel().getShareTimeMax()) {
      const share = () => {
        PlatformManager.getInstance().getSdk().shareRecoreder();
        justWon();
      };
      GameUtil.showAlertByKey(AlertMode.CANCEL, TextId.shareRecordingForDoubleReward, share, justWon);
      return;
    }
    const onShared = (isShared: boolean) => {
      if (isShared) GameUtil.flyTipsByKey(TextId.sharedForDoubleReward);
      this.reportWin(isShared ? WON_AND_SHARED : WON);
    };
    UIManager.getInstance().open(ScreenId.ShareReward, null, BATTLE_RECORDING, onShared, justWon);
  }
}

function sellHand(onPaid: () => void): void {
  const price = configValue(99, 'data2');
  GameUtil.showFlowerAlertByKey(price, TextId.swapAllCards, () => {
    UserController.getInstance().userFlower(price);
    onPaid();
  });
}

/** The first battle is explained, with cards that suit the explanation. */
const isGuided = (): boolean => !GuideController.getInstance().getModel().getGuideIsCompleteById(GuideStep.FuncGuidePk);

const numbersOf = (list: string): number[] => list.split(',').map((part) => Number.parseInt(part, 10));
