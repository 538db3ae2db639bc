import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { type CardRow, weakenedAttack } from '#game/module/card/cardRules';
import type { AttrType } from '#protocol/enums/AttrType';
import { BattleCamp } from '#protocol/enums/BattleCamp';
import { CardEffect } from '#protocol/enums/CardEffect';
import { BattleDirector, type BattleSurroundings } from '../BattleDirector';
import type { BattlePlayerInfo } from '../BattlePlayerInfo';
import { BATTLE_ROUNDS } from '../battleRules';

/** What a player sees when he has to decide. */
export interface Table {
  hand: readonly CardRow[];
  theme: AttrType;
  self: BattlePlayerInfo;
  enemy: BattlePlayerInfo;
  roundsLeft: number;
  /** The next card strikes twice as hard. */
  isDoubled: boolean;
}

export interface Decisions {
  /** Asked as long as there are free changes. */
  wantsOtherHand?(table: Table): boolean;
  /** Without a choice of his own he lets the game play. */
  playCard?(table: Table): number;
  chooseTheme?(table: Table): AttrType;
}

export interface QuickBattle extends Decisions {
  getCard(id: number): CardRow | null;
  chance(): number;
  theme: AttrType;
  hp: number;
  /** Between players each side has the strength of its child's age. */
  enemyHp?: number;
  enemyHand: readonly number[];
  dealHand(): number[];
  changes?: number;
}

const side = (camp: BattleCamp, cardData: number[], hp: number): BattlePlayerInfo => ({
  camp,
  cardData,
  hp,
  maxHp: hp,
  name: '',
  normalAvatarUrl: '',
  injuredAvatarUrl: '',
  talkAvatarUrl: '',
  sameAttrTimes: 0,
});

/** Plays a battle to its end without showing it: whatever waits for an animation goes on at once. */
export function playQuickBattle(setup: QuickBattle) {
  const { getCard, chance, hp } = setup;
  let { theme, changes = 0 } = setup;
  let rounds = BATTLE_ROUNDS;
  let isDoubled = false;
  let hasWon = false;
  const self = side(BattleCamp.Self, setup.dealHand(), hp);
  const enemy = side(BattleCamp.Npc, [...setup.enemyHand], setup.enemyHp ?? hp);
  const table = (): Table => ({
    hand: self.cardData.flatMap((id) => getCard(id) ?? []),
    theme,
    self,
    enemy,
    roundsLeft: rounds,
    isDoubled,
  });

  const around: BattleSurroundings = {
    chance,
    getCard,
    useCard: () => {},
    changeHand() {
      changes--;
      self.cardData = setup.dealHand();
    },
    sellHand: () => {},
    tell: () => {},
    showHand() {
      while (changes > 0 && setup.wantsOtherHand?.(table())) director.onChangeCard();
      director.onBattleReady();
    },
    askTheme: () => director.onChangeAttr(setup.chooseTheme?.(table()) ?? director.getAutoAttr()),
    showCrit: (_attacker, onEnd) => onEnd(),
  };
  const battle = {
    getBattleAttrType: () => theme,
    setBattleAttrType(attr: AttrType) {
      theme = attr;
    },
    getChangeNum: () => changes,
    getIsInAutoBattle: () => false,
    getRound: () => rounds,
    reduceRound() {
      rounds--;
    },
  };
  const director = new BattleDirector(battle, around);

  const attackOf = (id: number) => {
    const card = getCard(id);
    return card ? weakenedAttack(card, theme) : 0;
  };
  const attacks = () =>
    [attackOf(director.getSelfBattleCard()) * (isDoubled ? 2 : 1), attackOf(director.getEnemyBattleCard())] as const;
  const effect = () => getCard(director.getSelfBattleCard())?.effect;

  const steps: Partial<Record<EventName, () => void>> = {
    [EventName.BattleStart]: () => director.onChangeAttrCompleted(),
    [EventName.BattleRefreshCard]: () => director.onRerfreshCardCompleted(),
    [EventName.BattleReady]: () => director.onBattleReadyCompleted(),
    [EventName.BattleRoundReady]: () => director.playCard(setup.playCard?.(table()) || director.getAutoUseCard()),
    [EventName.BattleRoundAtkPreShow]: () =>
      effect() === CardEffect.ChangeAttr ? director.readySelectAttr() : director.onCheckBattleResult(...attacks()),
    [EventName.BattleRefreshAttr]: () => director.onChangeAttrCompleted(),
    [EventName.BattleCardRefreshAttr]: () => director.onCheckBattleResult(...attacks()),
    [EventName.BattleRoundAktResultShow]: () => director.onBattleRoundResultCompleted(),
    [EventName.BattleRoundAtkShow]: () => director.onRoundAtkComplete(...attacks()),
    [EventName.BattleRoundAtkCompletedShow]: () => director.onShowAtk(),
    [EventName.BattleRoundOver]: () => {
      isDoubled = effect() === CardEffect.NtxtDoubleAttack;
      director.onBattleRoundOver();
    },
  };
  const undo = Object.entries(steps).map(([event, step]) => EventCenter.listen(Number(event) as EventName, step!));
  undo.push(
    EventCenter.listen(EventName.BattleOver, (won) => {
      hasWon = won;
    }),
  );
  director.enterBattle(self, enemy);
  for (const stop of undo) stop();
  return { hasWon, self, enemy, rounds: BATTLE_ROUNDS - rounds };
}
