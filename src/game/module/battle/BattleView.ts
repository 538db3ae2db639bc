import { AudioManager } from '#app/audio/AudioManager';
import { SoundName } from '#app/audio/SoundName';
import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideActionId } from '#app/guide/GuideActionId';
import { GuideController } from '#app/guide/GuideController';
import { GuideDirector } from '#app/guide/GuideDirector';
import type { UILayer } from '#app/layer/UILayers';
import { ResourceLoader } from '#app/resource/ResourceLoader';
import { BaseView } from '#app/screen/BaseView';
import { type Box, clock, ease } from '#engine';
import type { Card } from '#game/module/card/runtime/Card';
import { squash } from '#game/uicustom/squash';
import { PlatformManager } from '#platform/PlatformManager';
import { PlatformName } from '#platform/PlatformName';
import { AttackTarget } from '#protocol/enums/AttackTarget';
import { BattleOutcome } from '#protocol/enums/BattleOutcome';
import { BattleState } from '#protocol/enums/BattleState';
import { BattleType } from '#protocol/enums/BattleType';
import { CardAtkType } from '#protocol/enums/CardAtkType';
import { CardEffect } from '#protocol/enums/CardEffect';
import { CardFace } from '#protocol/enums/CardFace';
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
import { recordBattle } from './runtime/recordBattle';
import { themeLook } from './runtime/themes';
import { verdictOf } from './runtime/verdict';

const CARD_LIFT_TIME = 120;
const CARD_LIFT = 24;
const CARD_DELAY = 200;
const CARD_MOVE_TIME = 600;
/** A card that lies down gives way a little. */
const LANDING = [
  [1.06, 0.94],
  [1, 1],
] as const;
const LANDING_TIME = 70;
const BATTLE_MOVE_TIME = 300;
const ATTACK_MOVE_TIME = 600;
const TO_OVER_TIME = 1000;
/** From dealing the hand to the first round. */
const DEAL_TIME = 1000;
const THEME_FADE_TIME = 700;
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

type Marker = `sp${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10}`;

/** Where cards lie, meet and strike, and where blows are seen. */
const SELF_CARD_POS = 'sp1';
const ENEMY_CARD_POS = 'sp2';
const ENEMY_CARD_START_POS = 'sp3';
const SELF_CARD_BATTLE_POS = 'sp4';
const ENEMY_CARD_BATTLE_POS = 'sp5';
const ATTACK_SELF_POS = 'sp6';
const ATTACK_ENEMY_POS = 'sp7';
const EXPLODE_CENTER = 'sp8';
const EXPLODE_SELF = 'sp9';
const EXPLODE_ENEMY = 'sp10';

/** Shows a card battle. It decides nothing: the director names each step, and hears when it has been seen. */
export class BattleView extends BaseView<typeof BattleUI> {
  private self!: BattleSide;
  private enemy!: BattleSide;

  constructor(layer: UILayer) {
    super(layer, BattleUI);
    this.setResources(battleResources);
  }

  private get parts() {
    return this.ui.MIDDLE_CENTER;
  }
  private get hand() {
    return this.parts.spBt.cardBox;
  }
  private get cards() {
    return this.ui.TOP_LEFT;
  }
  private get battle() {
    return BattleController.getInstance().getModel();
  }
  private get director() {
    return BattleController.getInstance().getBattleDirector();
  }

  override initUI(): void {
    super.initUI();
    const { imgRecorder, DebugBox, spBt } = this.parts;
    spBt.btnAuto.labWait.text = GameUtil.getDictionaryByKey(52);
    spBt.btnAuto.labAuto.text = GameUtil.getDictionaryByKey(53);
    imgRecorder.visible = PlatformManager.getInstance().sdkName === PlatformName.TT;
    this.whileOpen(spBt.btnAuto.onTap(() => this.onBtnAutoBattle()));
    this.whileOpen(DebugBox.onResult((isSuccess) => this.endAtOnce(isSuccess)));
    this.onStep(EventName.BattleStart, () => this.onBattleStart());
    this.onStep(EventName.BattleReady, () => this.onBattleReady());
    this.onStep(EventName.BattleRoundReady, () => this.onBattleRoundReady());
    this.onStep(EventName.BattleRoundAtkPreShow, () => this.onBattleRoundAtkPreShow());
    this.onStep(EventName.BattleRefreshAttr, () => this.showImgAttr());
    this.onStep(EventName.BattleCardRefreshAttr, () => this.onBattleCardRefreshAttr());
    this.onStep(EventName.BattleRoundAktResultShow, () => this.onBattleRoundAtkResultShow());
    this.onStep(EventName.BattleRoundAtkShow, () => this.onBattleRoundAtkShow());
    this.onStep(EventName.BattleRoundAtkCompletedShow, () => this.onBattleRoundAtkCompletedShow());
    this.onStep(EventName.BattleRoundOver, () => this.onBattleRoundOver());
    this.onStep(EventName.BattleOver, (hasWon: boolean) => this.onBattleOver(hasWon));
    this.onStep(EventName.RefreshAutoBattleState, () => this.refreshAutoBattleBtn());
    AudioManager.getInstance().prepare(sounds);
    EventCenter.event(EventName.HomeUIHide);
  }

  private onStep(event: EventName, show: (...args: never[]) => void): void {
    this.whileOpen(EventCenter.listen(event, show));
  }

  override open(): void {
    const { sword, viewDice, imgAttr, verdict, spBt, selfName, ememyName, imgSelf, imgNpc } = this.parts;
    const { selfHp, enemyHp, selfTalkBg, enemyTalkBg, labSelfTalk, labEnemyTalk } = this.parts;
    for (const part of [sword, viewDice, imgAttr, verdict, spBt.btnAuto]) part.visible = false;
    for (const card of [this.cards.selfCard, this.cards.enemyCard]) card.visible = false;
    imgAttr.alpha = 0;
    this.hand.init();
    this.refreshAutoBattleBtn();
    const isGuest = this.battle.getBattleType() === BattleType.Player;
    imgNpc.isGuest = isGuest;
    imgNpc.scaleX = isGuest ? -1 : 1;

    const [self, enemy] = [this.battle.getSelfInfo()!, this.battle.getEnemyInfo()!];
    selfName.text = self.name;
    ememyName.text = enemy.name;
    selfHp.init(self.maxHp, self.hp, HpBarSide.Left);
    enemyHp.init(enemy.maxHp, enemy.hp, HpBarSide.Left);
    this.self = new BattleSide(self, { person: imgSelf, bubble: selfTalkBg, line: labSelfTalk, hpBar: selfHp });
    this.enemy = new BattleSide(enemy, { person: imgNpc, bubble: enemyTalkBg, line: labEnemyTalk, hpBar: enemyHp });
    this.clearTable();
    this.fetchFaces(self, enemy, isGuest);
    this.whileOpen(recordBattle());
  }

  /** A face has to change in the moment of the blow. */
  private fetchFaces(self: BattlePlayerInfo, enemy: BattlePlayerInfo, isGuest: boolean): void {
    const faces = [...facesOf(self, false), ...facesOf(enemy, isGuest)];
    ResourceLoader.getInstance().load(faces);
    this.whileOpen(() => ResourceLoader.getInstance().clearRes(faces));
  }

  // ---- before the first round ----

  private onBattleStart(): void {
    const lines = openingLines(this.battle);
    this.parts.imgRound.fontRound.value = this.battle.getRound();
    AudioManager.getInstance().playMusic(SoundName.BATTLE_START);
    this.self.lookProud();
    this.enemy.lookProud();
    this.enemy.say(lines.enemy, () => this.self.say(lines.self, () => this.playDice()));
  }

  private playDice(): void {
    const { viewDice } = this.parts;
    viewDice.visible = true;
    viewDice.playDice(this.battle.getBattleAttrType(), () => {
      viewDice.visible = false;
      this.showImgAttr();
    });
  }

  /** The medal of the theme comes, or gives way to the next one. */
  private showImgAttr(): void {
    const { imgAttr } = this.parts;
    if (!imgAttr.visible) {
      imgAttr.visible = true;
      this.showImgAttrAlpha();
      return;
    }
    const fadeOut = { ms: THEME_FADE_TIME, owner: this, onEnd: () => this.showImgAttrAlpha() };
    void clock.tween(imgAttr, { alpha: 0, scaleX: 0 }, fadeOut);
  }

  private showImgAttrAlpha(): void {
    const { imgAttr } = this.parts;
    const theme = this.battle.getBattleAttrType();
    const look = themeLook(theme);
    if (look) {
      imgAttr.skin = look.picture;
      imgAttr.labAttr.tone = look.tone;
      imgAttr.labAttr.text = GameUtil.getAttrCHN(theme);
    }
    Object.assign(imgAttr, { alpha: 0, scaleX: 0 });
    void clock.tween(imgAttr, { scaleX: 1 }, { ms: THEME_FADE_TIME / 2, owner: this, ease: ease.backOut() });
    const fadeIn = { ms: THEME_FADE_TIME, owner: this, onEnd: () => this.director.onChangeAttrCompleted() };
    void clock.tween(imgAttr, { alpha: 1 }, fadeIn);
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
    GameUtil.flyTipsByKey(472);
    if (this.battle.getIsInAutoBattle()) return;
    this.letPlay(true);
    this.hand.showFitting();
    clock.every(PATIENCE, this.showImpatience, this);
  }

  private readonly showImpatience = (): void => {
    this.enemy.drum();
    AudioManager.getInstance().playSound(SoundName.DRUMMING);
  };

  private onBattleRoundAtkPreShow(): void {
    clock.cancel(this, this.showImpatience);
    this.letPlay(false);
    this.laySelfCard(this.director.getSelfBattleCard());
    this.layEnemyCard(this.director.getEnemyBattleCard());
    this.hand.weakCard();
    this.fillEmptyHand();
    AudioManager.getInstance().playSound(SoundName.PLAYING_CARD);
    this.later(CARD_MOVE_TIME + 500, () => this.showSelfTalk());
  }

  /** A card that was made stronger keeps its strength on the table. */
  private laySelfCard(id: number): void {
    const { selfCard } = this.cards;
    const held = this.hand.getCardById(id);
    selfCard.init(id, CardFace.Open, true, held?.getAtkType() ?? CardAtkType.Normal);
    if (held) selfCard.position.copyFrom(middleOf(held, this.cards));
    selfCard.visible = true;
    this.hand.removeCard(id);
    const lift = { ms: CARD_LIFT_TIME, owner: this, add: true, ease: ease.quadOut };
    void clock.tween<Card>(selfCard, { y: -CARD_LIFT }, lift);
    this.glide(selfCard, SELF_CARD_POS);
  }

  private layEnemyCard(id: number): void {
    const { enemyCard } = this.cards;
    enemyCard.init(id, CardFace.Close, true, CardAtkType.Weaken);
    enemyCard.position.copyFrom(this.placeOf(ENEMY_CARD_START_POS));
    enemyCard.visible = true;
    this.glide(enemyCard, ENEMY_CARD_POS);
  }

  private glide(card: Card, to: Marker): void {
    const { x, y } = this.placeOf(to);
    const land = () => void squash(card, LANDING, LANDING_TIME, [1, 1]);
    const pace = { ms: CARD_MOVE_TIME, delay: CARD_DELAY, owner: this, ease: ease.sineInOut, onEnd: land };
    void clock.tween<Card>(card, { x, y }, pace);
  }

  /** Whoever has played everything can still try to think of something. */
  private fillEmptyHand(): void {
    if (this.hand.getIsEmpty()) this.hand.addCard(BLANK_CARD_ID);
  }

  private showSelfTalk(): void {
    const card = this.cards.selfCard;
    this.speak(this.self, card, () => {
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
    const { enemyCard } = this.cards;
    AudioManager.getInstance().playSound(SoundName.FLOP_CARD);
    enemyCard.playAppear(() => this.speak(this.enemy, enemyCard, () => this.moveBattle()));
  }

  private speak(side: BattleSide, card: Card, then: () => void): void {
    if (card.getCardId() === BLANK_CARD_ID) side.lookHurt();
    else side.lookProud();
    side.say(cardLine(card.getCardCfg()), then);
  }

  /** The cards rush together. */
  private moveBattle(): void {
    const { selfCard, enemyCard } = this.cards;
    const rush = { ms: BATTLE_MOVE_TIME, owner: this, ease: ease.backIn() };
    void clock.tween<Card>(selfCard, { x: this.placeOf(SELF_CARD_BATTLE_POS).x }, rush);
    void clock.tween<Card>(enemyCard, { x: this.placeOf(ENEMY_CARD_BATTLE_POS).x }, rush);
    this.later(BATTLE_MOVE_TIME, () => {
      this.showExplode(EXPLODE_CENTER);
      void clock.tween(this.parts.imgAttr, { y: -8 }, { ms: 90, add: true, times: 2, yoyo: true });
    });
    this.later(2 * BATTLE_MOVE_TIME, () => this.director.onCheckBattleResult(...this.attacks));
  }

  /** What the two cards strike with at this moment. */
  private get attacks(): [own: number, enemy: number] {
    return [this.cards.selfCard.getActualAtk(), this.cards.enemyCard.getActualAtk()];
  }

  private onBattleRoundAtkResultShow(): void {
    const { selfCard, enemyCard } = this.cards;
    const result = this.director.getRoundResult();
    if (result !== RoundResult.Win) selfCard.visible = false;
    if (result !== RoundResult.Lose) enemyCard.visible = false;
    this.showVerdict();
    this.director.onBattleRoundResultCompleted();
  }

  private showVerdict(): void {
    const { verdict } = this.parts;
    Object.assign(verdict, verdictOf(this.director, ...this.attacks), { visible: true });
    verdict.scale.set(0.6);
    void clock.tween(verdict.scale, { x: 1, y: 1 }, { ms: 240, ease: ease.backOut(3) });
  }

  private onBattleRoundAtkShow(): void {
    const isOnSelf = this.director.getAttackedTarget() === AttackTarget.Self;
    const { x, y } = this.placeOf(isOnSelf ? ATTACK_SELF_POS : ATTACK_ENEMY_POS);
    const onEnd = () => this.director.onRoundAtkComplete(...this.attacks);
    void clock.tween<Card>(
      this.attacker,
      { x, y },
      { ms: ATTACK_MOVE_TIME, owner: this, ease: ease.backInOut(), onEnd },
    );
  }

  private get attacker(): Card {
    const { selfCard, enemyCard } = this.cards;
    return this.director.getAttackTarget() === AttackTarget.Self ? selfCard : enemyCard;
  }

  private onBattleRoundAtkCompletedShow(): void {
    const isOnSelf = this.director.getAttackedTarget() === AttackTarget.Self;
    this.showExplode(isOnSelf ? EXPLODE_SELF : EXPLODE_ENEMY);
    (isOnSelf ? this.self : this.enemy).beHit();
    void clock.tween(this.parts, { x: 7 }, { ms: 40, add: true, times: 4, yoyo: true });
    const { x, y } = this.placeOf(this.attacker === this.cards.selfCard ? SELF_CARD_POS : ENEMY_CARD_POS);
    const onEnd = () => this.director.onShowAtk();
    void clock.tween<Card>(this.attacker, { x, y }, { ms: ATTACK_MOVE_TIME, owner: this, ease: ease.circOut, onEnd });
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
    this.cards.selfCard.visible = this.cards.enemyCard.visible = this.parts.verdict.visible = false;
    for (const side of [this.self, this.enemy]) {
      side.beSilent();
      side.beAtEase();
    }
  }

  // ---- the end ----

  /** The loser speaks first. */
  private onBattleOver(hasWon: boolean): void {
    const lines = closingLines(this.battle, hasWon);
    const [winner, loser] = hasWon ? [this.self, this.enemy] : [this.enemy, this.self];
    const [lastWord, firstWord] = hasWon ? [lines.self, lines.enemy] : [lines.enemy, lines.self];
    winner.lookProud();
    loser.lookHurt();
    const leave = () => this.later(TO_OVER_TIME, () => BattleController.getInstance().exitBattle());
    loser.say(firstWord, () => winner.say(lastWord, leave));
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
      GameUtil.flyTipsByKey(259);
    } else if (this.battle.getIsInAutoBattle()) {
      GameUtil.flyTipsByKey(260);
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

  // ---- small things ----

  private letPlay(isAllowed: boolean): void {
    this.hand.interactiveChildren = isAllowed;
  }

  private showExplode(at: Marker): void {
    const { aniExplode } = this.cards;
    aniExplode.position.copyFrom(this.ui.TOP_LEFT.toLocal({ x: 0, y: 0 }, this.parts[at]));
    aniExplode.play();
    AudioManager.getInstance().playSound(SoundName.HURT);
  }

  /** Where a card's middle is when the card lies at a marker. */
  private placeOf(marker: Marker): { x: number; y: number } {
    const { selfCard } = this.cards;
    return this.cards.toLocal({ x: selfCard.width / 2, y: selfCard.height / 2 }, this.parts[marker]);
  }

  private later(ms: number, then: () => void): void {
    clock.after(ms, then, this);
  }
}

const facesOf = ({ normalAvatarUrl, injuredAvatarUrl, talkAvatarUrl }: BattlePlayerInfo, isGuest: boolean) =>
  [normalAvatarUrl, injuredAvatarUrl, talkAvatarUrl].map((portrait) => cutOut(portrait, isGuest));

const middleOf = (card: Box, inside: Box) => inside.toLocal({ x: card.width / 2, y: card.height / 2 }, card);
