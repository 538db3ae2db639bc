import { tables } from '#content/tables';
import { CardKind } from '#protocol/enums/CardKind';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { CardInfo } from '#protocol/routes/cardHandler';
import type { Game } from '../driver/Game';
import type { GameOptions } from '../driver/startGame';
import { waiting } from './events';
import { guided } from './guided';
import { goHome } from './home';
import { household } from './rooms';

/** A child whose family has been challenged, with those of his cards. */
export function challenged(match: number, cards: number[], record: Partial<PlayerRecord> = {}): GameOptions {
  const { stage_id } = tables.event_condition.get(match)!;
  const home = household(stage_id, { level: 1, record });
  return {
    player: guided({
      record: home.record,
      sections: { ...home.sections, events: [waiting(match)], cards: cards.map(owned) },
    }),
  };
}

function owned(id: number): CardInfo {
  const { type, train } = tables.card_type.get(id)!;
  return { card_id: id, num: type === CardKind.Feature ? 2 : 1, type, train };
}

/** Answers the door, hears what it is about and accepts. */
export async function beginMatch(game: Game): Promise<void> {
  await goHome(game);
  await game.tap('Home > boxEmergency > labContent');
  await game.screen('Story');
  await game.until('there is a question', async () => {
    if (await game.canTap('Story > btnOp1')) return true;
    await game.tapAt({ x: 100, y: 100 });
    await game.passTime(1500, 100);
    return false;
  });
  await game.tap('Story > btnOp1');
  await game.screen('Battle');
}

/** Lets the match go on until a control can be tapped, and taps it. */
export async function tapInMatch(game: Game, path: string): Promise<void> {
  await letPass(game, `${path} can be tapped`, () => game.canTap(path));
  await game.tap(path);
}

/** Lets the match go on until something is so. */
export async function letPass(game: Game, hope: string, isSo: () => Promise<boolean>): Promise<void> {
  await game.until(hope, async () => {
    if (await isSo()) return true;
    await game.passTime(300, 100);
    return false;
  });
}

/** Where the hand's first card lies. */
export const FIRST_CARD = 'Battle > cardBox > imgFront';

/** Takes the first hand and plays whatever lies in front, until the result is there. */
export async function playToTheEnd(game: Game): Promise<void> {
  await tapInMatch(game, 'BattleSelect > btnGo');
  const isOver = async () => (await game.state()).screens.includes('BattleResult');
  // Each round has its own time: a slow device needs long for a match.
  while (!(await isOver())) {
    await letPass(game, 'the round is over', async () => (await game.canTap(FIRST_CARD)) || (await isOver()));
    if (await game.canTap(FIRST_CARD)) await game.tap(FIRST_CARD);
  }
  await game.screen('BattleResult');
}
