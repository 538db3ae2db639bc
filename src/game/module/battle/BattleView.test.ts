import { expect, onTestFinished, test, vi } from 'vitest';
import { GmConfig } from '#app/common/GmConfig';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import type { Image, View } from '#engine';
import { tap } from '#engine/testing';
import { CardController } from '#game/module/card/CardController';
import type { Card } from '#game/module/card/runtime/Card';
import { AttrType } from '#protocol/enums/AttrType';
import { BattleState } from '#protocol/enums/BattleState';
import { HpBarSide } from '#protocol/enums/HpBarSide';
import { cardState } from '#server/state/cards';
import { startBesideServer } from '#session/testing/besideServer';
import type { BattleUI } from '#ui/skin/battle/BattleUI';
import { BattleController } from './BattleController';
import { BattleHpBar } from './runtime/BattleHpBar';

/** About physique, against somebody who can't be beaten at once. */
const MATCH = { ...tables.event_pk.get(101)!, npc_hp: 100, cards: '17,17,17,17,17' };
const DOUBLE_ATTACK = 3;
const CHANGE_THEME = 93;
const REBOUND = 2;

/** A match in which the player is just being dealt his hand of these cards. */
async function deal(...cards: number[]) {
  const game = await startBesideServer();
  const owned = cards.map((card_id) => ({ ...tables.card_type.get(card_id)!, card_id, num: 1 }));
  cardState.set(game.player, owned);
  CardController.getInstance().reqCardData();
  const battle = BattleController.getInstance();
  const match = vi.fn();
  battle.reports = { match, challenge: vi.fn() };
  battle.readyBattleWithNpc(MATCH);
  const { node, play } = game;
  const until = (isSo: () => boolean) => {
    for (let seconds = 0; !isSo(); seconds += 0.25) {
      if (seconds > 60) throw new Error('Waited in vain.');
      play(0.25);
    }
  };
  const isOpen = (id: ScreenId) => UIManager.getInstance().isShow(id);
  until(() => isOpen(ScreenId.BattleSelectCard));
  const hand = () => (node('cardBox').children as Card[]).filter((card) => card.getCardCfg());
  const playCard = (id: number) => tap(hand().find((card) => card.getCardId() === id)!);
  return { ...game, battle, director: battle.getBattleDirector(), match, until, isOpen, hand, playCard };
}

/** One in which he has kept it. */
async function begin(...cards: number[]) {
  const game = await deal(...cards);
  game.until(() => game.node('btnGo').visible);
  tap(game.node('btnGo'));
  game.play(2);
  return game;
}

test('whoever wants other cards before his have turned up sees those that he gets', async () => {
  const babys = tables.card_type.filter(({ stage_chance }) => stage_chance.startsWith('75'));
  const { play, battle } = await deal(...babys.map(({ id }) => id));
  const screen = UIManager.getInstance().getView(ScreenId.BattleSelectCard)!.view!;
  play(0.3);
  tap(screen.findByName('btnChange')!);
  play(3);
  const shown = screen.findByName('cardBox')!.children as Card[];
  expect(shown.map((card) => card.getCardId())).toEqual(battle.getModel().getSelfInfo()!.cardData.slice(0, 5));
});

test('once automatic play is on, a match goes on to its end by itself', async () => {
  const { node, match, until, play } = await begin(17, 18, 19, CHANGE_THEME);
  tap(node('btnAuto'));
  expect([node('labAuto').visible, node('labWait').visible]).toEqual([true, false]);
  until(() => match.mock.calls.length > 0);
  play(5);
  expect(match).toHaveBeenCalledOnce();
});

test('a doubled attack shows on the whole hand, and on the table only for the next card', async () => {
  const { hand, playCard, until, director } = await begin(17, 18, DOUBLE_ATTACK);
  const attacks = () => hand().map((card) => [card.getCardId(), card.getActualAtk()]);
  const isMyTurn = () => director.getBattleState() === BattleState.BattleRoundReady;
  playCard(DOUBLE_ATTACK);
  until(isMyTurn);
  expect(attacks().sort()).toEqual([
    [17, 6],
    [18, 10],
  ]);
  playCard(17);
  expect(attacks()).toEqual([[18, 5]]);
  until(isMyTurn);
  expect(BattleController.getInstance().getModel().getEnemyInfo()!.hp).toBe(100 - 6);
});

test('the player chooses a new theme once, and the medal shows it', async () => {
  const { node, playCard, until, isOpen, battle, play } = await begin(17, CHANGE_THEME);
  playCard(CHANGE_THEME);
  until(() => isOpen(ScreenId.BattleSelectAttr));
  play(1);
  tap(node('btn4'));
  expect(() => tap(node('btn0'))).toThrow("can't be tapped");
  play(2);
  expect(battle.getModel().getBattleAttrType()).toBe(AttrType.Labour);
  expect(node<Image>('imgAttr').skin).toContain('battle/lao.png');
});

test('words that are thrown back are a hit, and look like one', async () => {
  const { node, playCard, until, battle } = await begin(17, REBOUND);
  playCard(REBOUND);
  until(() => node('verdict').visible);
  expect(node<View<typeof BattleUI>['MIDDLE_CENTER']['verdict']>('verdict').tone).toBe('mint');
  until(() => battle.getModel().getEnemyInfo()!.hp < MATCH.npc_hp);
});

test('the fence stays in sight until the result stands before it', async () => {
  const { battle, isOpen, play } = await begin(17);
  battle.showResult();
  expect(isOpen(ScreenId.Battle)).toBe(true);
  play(1);
  expect([isOpen(ScreenId.Battle), isOpen(ScreenId.BattleResult)]).toEqual([false, true]);
});

test('nobody is left at the fence when he puts the result away at once', async () => {
  const { battle, isOpen, play } = await begin(17);
  battle.showResult();
  UIManager.getInstance().close(ScreenId.BattleResult);
  play(1);
  expect(isOpen(ScreenId.Battle)).toBe(false);
});

test('a battle that is closed in the middle stands still', async () => {
  const { playCard, director, play, match } = await begin(17, 18);
  playCard(17);
  play(1);
  UIManager.getInstance().close(ScreenId.Battle);
  play(30);
  expect(director.getBattleState()).toBe(BattleState.BattleRoundAktPreShow);
  expect(match).not.toHaveBeenCalled();
});

test('a blow shows in full, however little was left', () => {
  const bar = new BattleHpBar();
  bar.init(16, 7, HpBarSide.Left);
  const shown = [-4, -15].map((hp) => {
    bar.setValue(hp);
    return [Number(bar.fontHurt.value), bar.labValue.value];
  });
  expect(shown).toEqual([
    [-11, '0/16'],
    [-11, '0/16'],
  ]);
});

test('a tester ends a match at once', async () => {
  GmConfig.gmopen = true;
  onTestFinished(() => {
    GmConfig.gmopen = false;
  });
  const { node, match, play, playCard } = await begin(17, 18);
  playCard(17);
  tap(node('btnFailed'));
  play(30);
  expect(match.mock.calls).toEqual([[0]]);
});
