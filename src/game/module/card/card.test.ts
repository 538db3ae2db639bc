import { expect, test, vi } from 'vitest';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { tables } from '#content/tables';
import type { Label } from '#engine';
import { passTime, tap } from '#engine/testing';
import { BattleController } from '#game/module/battle/BattleController';
import { PlatformManager } from '#platform/PlatformManager';
import { AttrType } from '#protocol/enums/AttrType';
import { CardAtkType } from '#protocol/enums/CardAtkType';
import { CardFace } from '#protocol/enums/CardFace';
import { startBesideServer } from '#session/testing/besideServer';
import { CardController } from './CardController';
import { Card } from './runtime/Card';

/** Wisdom with an attack of 5. */
const WISE = 6;
const TRICK = 1;
const BLANK = 42;

async function show(id: number, theme = AttrType.Physical): Promise<Card> {
  await startBesideServer();
  BattleController.getInstance().getModel().setBattleAttrType(theme);
  const card = new Card();
  card.init(id, CardFace.Open, true);
  return card;
}

const shown = ({ imgFront }: Card) =>
  (['fontNum', 'fontRed', 'fontGreen'] as const).flatMap((seal) => (imgFront[seal].visible ? seal : []));

test('a card tells by its seal what the theme has made of it', async () => {
  const card = await show(WISE);
  expect([shown(card), card.label, card.imgFront.fontNum.value]).toEqual([['fontNum'], 'normalCard', 5]);
  card.weakCard();
  expect([card.label, card.imgFront.fontRed.value, card.getActualAtk()]).toEqual(['weakenCard', 3, 3]);
  // One seal fades into the other.
  expect(shown(card)).toEqual(['fontNum', 'fontRed']);
  passTime(600);
  expect(shown(card)).toEqual(['fontRed']);
  card.strengthenCard();
  expect([card.label, card.getActualAtk()]).toEqual(['strengthenCard', 6]);

  BattleController.getInstance().getModel().setBattleAttrType(AttrType.Wisdom);
  card.weakCard();
  passTime(600);
  expect([shown(card), card.getActualAtk()]).toEqual([['fontNum'], 5]);
});

test('tricks and the blank card have no attack to show', async () => {
  const card = await show(TRICK);
  card.strengthenCard();
  expect([shown(card), card.getActualAtk(), card.imgFront.imgFeature.visible]).toEqual([[], 0, true]);
  card.init(BLANK);
  expect([shown(card), card.imgFront.imgFeature.visible]).toEqual([[], false]);
});

test('a card goes on with what was to come when it has turned over, and a card from the pool begins anew', async () => {
  const card = await show(WISE);
  const heard: string[] = [];
  card.playAppear(() => heard.push('turned'));
  expect(card.takesTapAt()).toBe(false);
  passTime(700);
  expect([heard, card.label]).toEqual([['turned'], 'weakenCard']);

  card.playAppear(() => heard.push('too late'));
  card.clearAndRecover();
  const next = Card.take();
  next.init(WISE, CardFace.Close, true, CardAtkType.Weaken);
  next.playAppear();
  passTime(700);
  expect([next === card, heard, shown(next)]).toEqual([true, ['turned'], ['fontRed']]);
});

test('a shared recording earns the card that was shown', async () => {
  const { node, play } = await startBesideServer();
  CardController.getInstance();
  const share = vi.spyOn(PlatformManager.getInstance().getSdk(), 'shareRecoreder');
  UIManager.getInstance().open(ScreenId.ShareReward, null, 1);
  play(1);
  const shown = node<Label>('labDesc').text;
  tap(node('btnConfirm'));
  const earned = tables.card_type.find(({ id }) => id === share.mock.calls[0]![1]);
  expect(earned?.desc).toBe(shown);
});
