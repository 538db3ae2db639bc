/*
 * Plays matches of one event through the page and compares what the result screen shows with what
 * the record and the event section hold. The cards handed to the child decide the outcome:
 * MORALITY wins, HARDLY_ANYTHING loses. The tests share `game`, which each of them replaces at its
 * start, and `event` reads from it, so it may only be called once the game has been started.
 */
import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { GuideStep } from '#protocol/enums/GuideStep';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import type { Game } from '../driver/Game';
import { startGame } from '../driver/startGame';
import {
  beginMatch,
  challenged,
  FIRST_CARD,
  followMatchGuide,
  letPass,
  playToTheEnd,
  tapInMatch,
} from '../support/matches';

/** About morality, for a child at kindergarten. */
const MATCH = 301;
const MORALITY = [4, 58, 59, 60, 61];
/** Each has one point left in it when the match is about morality. */
const HARDLY_ANYTHING = [17, 29];

let game: Game;

/**
 * The section is fetched anew at each call, so `completed` is up to date before and after a match.
 */
const event = async () => (await game.section<EmergencyInfo[]>('events'))[0]!;

test('a match that was won makes him better at what it was about', async () => {
  game = await startGame(challenged(MATCH, MORALITY));
  await beginMatch(game);
  await playToTheEnd(game);
  // The gain comes from the table, so the test follows a change there. The record holds one point
  // more than the result list shows.
  const gain = tables.event_pk.get(MATCH)!.morality_exp;
  // The cat has added one.
  expect((await game.record()).morality).toBe(gain + 1);
  expect(await game.text('BattleResult > boxPetNpc > lblVal')).toContain('1');
  expect((await event()).completed).toBe(1);
  await game.passTime(2500);
  expect(await game.text('BattleResult > listAttr > item0 > fontNum')).toBe(String(gain));
  await game.tap('BattleResult > bgMask');
  await game.closed('BattleResult');
  expect((await game.state()).screens).toEqual(['Home']);
});

test('a match that was lost ends in tea and brings nothing', async () => {
  game = await startGame(challenged(MATCH, HARDLY_ANYTHING));
  await beginMatch(game);
  await playToTheEnd(game);
  await game.waitFor('BattleResult > boxLose');
  expect((await game.record()).morality).toBe(0);
  expect((await event()).completed).toBe(1);
});

test('who leaves a match in the middle can play it anew', async () => {
  game = await startGame(challenged(MATCH, MORALITY));
  await beginMatch(game);
  await tapInMatch(game, 'BattleSelect > btnGo');
  await tapInMatch(game, FIRST_CARD);
  await game.reload();
  // A match broken off by a reload stays uncompleted, which is why it can be begun again.
  expect((await event()).completed).toBe(0);
  await beginMatch(game);
  await tapInMatch(game, 'BattleSelect > btnGo');
  // The round counter runs down from 5, so a 5 after a card had been played means a fresh start.
  await game.waitForText('Battle > fontRound', '5');
});

test('the first match is explained, with cards that suit it', async () => {
  // 2 ** 14 - 1 is 16383, fourteen bits set; the mask clears the one of FuncGuidePk, so that this
  // guide still comes.
  const guide_func = (2 ** 14 - 1) & ~GuideStep.FuncGuidePk;
  game = await startGame(challenged(MATCH, HARDLY_ANYTHING, { guide_func }));
  await beginMatch(game);
  await followMatchGuide(game);
  await letPass(game, 'the match goes on', () => game.canTap(FIRST_CARD));
  expect(Number(await game.text('Battle > fontRound'))).toBeLessThan(5);
});
