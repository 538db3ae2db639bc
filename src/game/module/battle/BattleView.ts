import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideActionId } from '#app/guide/GuideActionId';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { clock, ease } from '#engine';
import type { Card } from '#game/module/card/runtime/Card';
import { PlatformManager } from '#platform/PlatformManager';
import { AttackTarget } from '#protocol/enums/AttackTarget';
import { BattleOutcome } from '#protocol/enums/BattleOutcome';
import { BattleState } from '#protocol/enums/BattleState';
import { BattleType } from '#protocol/enums/BattleType';
import { CardEffect } from '#protocol/enums/CardEffect';
import { GuideStep } from '#protocol/enums/GuideStep';
import { HpBarSide } from '#protocol/enums/HpBarSide';
import { RoundResult } from '#protocol/enums/RoundResult';
import { BattleUI, battleResources } from '#ui/skin/battle/BattleUI';
import { cutOut } from '#ui/skin/battle/fencePerson';
import { BattleController } from './BattleController';
import type { BattlePlayerInfo } from './BattlePlayerInfo';
import { BLANK_CARD_ID } from './battleRules';
import { BattleSide } from './runtime/BattleSide';
import { cardLine, closingLines, openingLines } from './runtime/battleLines';
import { CardArena, type Side } from './runtime/CardArena';
import { recordBattle } from './runtime/recordBattle';
import { showTheme } from './runtime/showTheme';
import { finalVerdict, type Verdict, verdictOf } from './runtime/verdict';

/** From dealing the hand to the first round. */
const DEAL_TIME = 1000;
/** From playing a card to what is said about it. */
const TALK_DELAY = 1100;
const TO_OVER_TIME = 1000;
/** Then the other side begins to drum on the fence. */
const PATIENCE = 5000;

const sounds = [
  SoundName.DICE,
  SoundName.DEAL_CARDS,
  SoundName.PLAYING_CARD,
  SoundName.FLOP_CARD,
  SoundName.HURT,
  SoundName.CRIT,
  SoundName.DRUMMING,
  SoundName.BATTLE_WIN,
  SoundName.BATTLE_LOSE,
];

/** Shows a card battle. It decides nothing: the director names each step, and hears when it has been seen. */
export class BattleView extends BaseView<typeof BattleUI> {
  private sides!: Record<Side, BattleSide>;
  private arena!: CardArena;

  constructor(layer: UILayer) {
    super(layer, BattleUI);
  }

  /** Whoever meets here stands at the fence from the first moment. */
  override getResources(): ResourceList {
    const people = [this.battle.getSelfInfo(), this.battle.getEnemyInfo()];
    const faces = people.flatMap((one, i) => (one ? cutOut(one.normalAvatarUrl, i === 1 && this.isAgainstPlayer) : []));
    return [...battleResources, ...faces];
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER;
  }
  private get hand() {
    return this.parts.spBt.cardBox;
  }
  private get battle() {
    return BattleController.getInstance().getModel();
  }
  private get isAgainstPlayer(): boolean {
    return this.battle.getBattleType() === BattleType.Player;
  }
  private get director() {
    return BattleController.getInstance().getBattleDirector();
  }

  override initUI(): void {
    super.initUI();
    const { imgRecorder, DebugBox, spBt } = this.parts;
    spBt.btnAuto.labWait.text = GameUtil.getDictionaryByKey(TextId.autoBattle);
    spBt.btnAuto.labAuto.text = GameUtil.getDictionaryByKey(TextId.autoBattleIsRunning);
    imgRecorder.visible = PlatformManager.getInstance().getSdk().canRecord;
    this.whileOpen(spBt.btnAuto.onTap(() => this.onBtnAutoBattle()));
    this.whileOpen(DebugBox.onResult((isSuccess) => this.endAtOnce(isSuccess)));
    this.listen(EventName.BattleStart, () => this.onBattleStart());
    this.listen(EventName.BattleReady, () => this.onBattleReady());
    this.listen(EventName.BattleRoundReady, () => this.onBattleRoundReady());
    this.listen(EventName.BattleRoundAtkPreShow, () => this.onBattleRoundAtkPreShow());
    this.listen(EventName.BattleRefreshAttr, () => this.showImgAttr());
    this.listen(EventName.BattleCardRefreshAttr, () => this.onBattleCardRefreshAttr());
    this.listen(EventName.BattleRoundAktResultShow, () => this.onBattleRoundAtkResultShow());
    this.listen(EventName.BattleRoundAtkShow, () => this.onBattleRoundAtkShow());
    this.listen(EventName.BattleRoundAtkCompletedShow, () => this.onBattleRoundAtkCompletedShow());
    this.listen(EventName.BattleRoundOver, () => this.onBattleRoundOver());
    this.listen(EventName.BattleOver, (hasWon) => this.onBattleOver(hasWon));
    this.listen(EventName.RefreshAutoBattleState, () => this.refreshAutoBattleBtn());
    AudioManager.getInstance().prepare(sounds);
    EventCenter.event(EventName.HomeUIHide);
  }

  override open(): void {
    const { sword, viewDice, imgAttr, spBt } = this.parts;
    for (const part of [sword, viewDice, imgAttr, spBt.btnAuto]) part.visible = false;
    this.hand.init();
    this.refreshAutoBattleBtn();
    this.arena = new CardArena(this.ui, this);
    this.sides = this.receive(this.battle.getSelfInfo()!, this.battle.getEnemyInfo()!);
    this.clearTable();
    this.whileOpen(recordBattle());
  }

  /** Another player's parents look like one's own, so they stand the other way round. */
  private receive(self: BattlePlayerInfo, enemy: BattlePlayerInfo): Record<Side, BattleSide> {
    const { selfName, ememyName, imgSelf, imgNpc, selfHp, enemyHp } = this.parts;
    const { selfTalkBg, enemyTalkBg, labSelfTalk, labEnemyTalk } = this.parts;
    const isGuest = this.isAgainstPlayer;
    imgNpc.isGuest = isGuest;
    imgNpc.scaleX = isGuest ? -1 : 1;
    selfName.text = self.name;
    ememyName.text = enemy.name;
    selfHp.init(self.maxHp, self.hp, HpBarSide.Left);
    enemyHp.init(enemy.maxHp, enemy.hp, HpBarSide.Left);
    // A face has to change in the moment of the blow. Until the first one there is much to say.
    this.loadWhileOpen(['battleExplode.json', ...facesOf(self, false), ...facesOf(enemy, isGuest)]);
    return {
      self: new BattleSide(self, { person: imgSelf, bubble: selfTalkBg, line: labSelfTalk, hpBar: selfHp }),
      enemy: new BattleSide(enemy, { person: imgNpc, bubble: enemyTalkBg, line: labEnemyTalk, hpBar: enemyHp }),
    };
  }

  // ---- before the first round ----

  private onBattleStart(): void {
    const { self, enemy } = this.sides;
    const lines = openingLines(this.battle);
    this.parts.imgRound.fontRound.value = this.battle.getRound();
    AudioManager.getInstance().playMusic(SoundName.BATTLE_START);
    self.lookProud();
    enemy.lookProud();
    enemy.say(lines.enemy, () => self.say(lines.self, () => this.playDice()));
  }

  private playDice(): void {
    const { viewDice } = this.parts;
    viewDice.visible = true;
    viewDice.playDice(this.battle.getBattleAttrType(), () => {
      viewDice.visible = false;
      this.showImgAttr();
    });
  }

  private showImgAttr(): void {
    const onEnd = () => this.director.onChangeAttrCompleted();
    showTheme(this.parts.imgAttr, this.battle.getBattleAttrType(), this, onEnd);
  }

  private onBattleReady(): void {
    this.letPlay(false);
    this.hand.addCards(this.battle.getSelfInfo()!.cardData);
    this.fillEmptyHand();
    this.later(DEAL_TIME, () => {
      this.parts.spBt.btnAuto.visible = true;
      this.director.onBattleReadyCompleted();
    });
  }

  // ---- a round ----

  private onBattleRoundReady(): void {
    this.ui.aniHideSpeak.play();
    this.parts.imgRound.fontRound.value = this.battle.getRound();
    this.parts.sword.visible = true;
    GameUtil.flyTipsByKey(TextId.roundBegins);
    if (this.battle.getIsInAutoBattle()) return;
    this.letPlay(true);
    this.hand.showFitting();
    clock.every(PATIENCE, this.showImpatience, this);
  }

  private readonly showImpatience = (): void => {
    this.sides.enemy.drum();
    AudioManager.getInstance().playSound(SoundName.DRUMMING);
  };

  private onBattleRoundAtkPreShow(): void {
    const id = this.director.getSelfBattleCard();
    clock.cancel(this, this.showImpatience);
    this.letPlay(false);
    this.arena.layOwn(id, this.hand.getCardById(id));
    this.hand.removeCard(id);
    this.arena.layEnemys(this.director.getEnemyBattleCard());
    this.hand.weakCard();
    this.fillEmptyHand();
    AudioManager.getInstance().playSound(SoundName.PLAYING_CARD);
    this.later(TALK_DELAY, () => this.showSelfTalk());
  }

  /** Whoever has played everything can still try to think of something. */
  private fillEmptyHand(): void {
    if (this.hand.getIsEmpty()) this.hand.addCard(BLANK_CARD_ID);
  }

  private showSelfTalk(): void {
    const card = this.arena.cards.self;
    this.speak(this.sides.self, card, () => {
      const effect = card.getCardCfg()?.effect;
      if (effect === CardEffect.ChangeAttr) {
        this.director.readySelectAttr();
        return;
      }
      if (effect === CardEffect.NtxtDoubleAttack) this.hand.strengthenCard();
      this.flopEnemyCard();
    });
  }

  private onBattleCardRefreshAttr(): void {
    this.hand.weakCard();
    this.flopEnemyCard();
  }

  private flopEnemyCard(): void {
    const card = this.arena.cards.enemy;
    const clash = () => this.arena.clash(() => this.director.onCheckBattleResult(...this.arena.attacks));
    AudioManager.getInstance().playSound(SoundName.FLOP_CARD);
    card.playAppear(() => this.speak(this.sides.enemy, card, clash));
  }

  private speak(side: BattleSide, card: Card, then: () => void): void {
    if (card.getCardId() === BLANK_CARD_ID) side.lookHurt();
    else side.lookProud();
    side.say(cardLine(card.getCardCfg()), then);
  }

  private onBattleRoundAtkResultShow(): void {
    const { self, enemy } = this.arena.cards;
    const result = this.director.getRoundResult();
    if (result !== RoundResult.Win) self.visible = false;
    if (result !== RoundResult.Lose) enemy.visible = false;
    this.showVerdict(verdictOf(this.director, ...this.arena.attacks));
    this.director.onBattleRoundResultCompleted();
  }

  private showVerdict(words: Verdict): void {
    const { verdict } = this.parts;
    Object.assign(verdict, words, { visible: true });
    verdict.scale.set(0.6);
    void clock.tween(verdict.scale, { x: 1, y: 1 }, { ms: 240, ease: ease.backOut(3) });
  }

  private get attacker(): Side {
    return sideOf(this.director.getAttackTarget());
  }
  private get attacked(): Side {
    return sideOf(this.director.getAttackedTarget());
  }

  private onBattleRoundAtkShow(): void {
    const onEnd = () => this.director.onRoundAtkComplete(...this.arena.attacks);
    this.arena.strike(this.attacker, this.attacked, onEnd);
  }

  private onBattleRoundAtkCompletedShow(): void {
    this.sides[this.attacked].beHit();
    this.arena.hit(this.attacker, this.attacked, () => this.director.onShowAtk());
  }

  private onBattleRoundOver(): void {
    this.later(TO_OVER_TIME, () => {
      this.clearTable();
      this.director.onBattleRoundOver();
      const isExplained = GuideController.getInstance().getModel().getGuideIsCompleteById(GuideStep.FuncGuidePk);
      if (!isExplained) GuideDirector.getInstance().continueActionGuideByActionId(GuideActionId.PkEnd);
    });
  }

  private clearTable(): void {
    this.arena.clear();
    this.parts.verdict.visible = false;
    for (const side of Object.values(this.sides)) {
      side.beSilent();
      side.beAtEase();
    }
  }

  // ---- the end ----

  /** The loser speaks first. */
  private onBattleOver(hasWon: boolean): void {
    const lines = closingLines(this.battle, hasWon);
    const [first, last]: Side[] = hasWon ? ['enemy', 'self'] : ['self', 'enemy'];
    const [loser, winner] = [this.sides[first!], this.sides[last!]];
    winner.lookProud();
    loser.lookHurt();
    this.showVerdict(finalVerdict(hasWon, this.battle.getSelfInfo()!.hp, this.battle.getEnemyInfo()!.hp));
    const leave = () => this.later(TO_OVER_TIME, () => BattleController.getInstance().exitBattle());
    loser.say(lines[first!], () => winner.say(lines[last!], leave));
  }

  /** For testers. */
  private endAtOnce(isSuccess: boolean): void {
    const { labSelfTalk, labEnemyTalk } = this.parts;
    for (const owner of [this, labSelfTalk, labEnemyTalk]) clock.cancel(owner);
    this.director.setBattleResult(isSuccess ? BattleOutcome.Win : BattleOutcome.Lose);
    this.director.setBattleState(BattleState.BattleOver);
    BattleController.getInstance().exitBattle();
  }

  // ---- automatic play ----

  private onBtnAutoBattle(): void {
    if (GuideDirector.getInstance().isRunning) {
      GameUtil.flyTipsByKey(TextId.waitForTheGuide);
    } else if (this.battle.getIsInAutoBattle()) {
      GameUtil.flyTipsByKey(TextId.autoBattleIsAlreadyOn);
    } else {
      this.battle.setIsInAutoBattle(true);
      this.director.startAutoBattle();
    }
  }

  private refreshAutoBattleBtn(): void {
    const { labWait, labAuto } = this.parts.spBt.btnAuto;
    labAuto.visible = this.battle.getIsInAutoBattle();
    labWait.visible = !labAuto.visible;
  }

  private letPlay(isAllowed: boolean): void {
    this.hand.interactiveChildren = isAllowed;
  }

  private later(ms: number, then: () => void): void {
    clock.after(ms, then, this);
  }
}

const sideOf = (target: AttackTarget): Side => (target === AttackTarget.Self ? 'self' : 'enemy');

const facesOf = ({ normalAvatarUrl, injuredAvatarUrl, talkAvatarUrl }: BattlePlayerInfo, isGuest: boolean) =>
  [normalAvatarUrl, injuredAvatarUrl, talkAvatarUrl].map((portrait) => cutOut(portrait, isGuest));
