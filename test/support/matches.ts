import { tables } from '#content/tables';
import { CardKind } from '#protocol/enums/CardKind';
import { GuideStep } from '#protocol/enums/GuideStep';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { CardInfo } from '#protocol/routes/cardHandler';
import type { Game } from '../driver/Game';
import type { GameOptions } from '../driver/startGame';
import { waiting } from './events';
import { GuideFollower } from './GuideFollower';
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
/** Where the screen is recorded, he is asked whether he shares his victory. */
const KEEPS_RECORDING = 'ShareReward > btnCancel';

/** Takes the first hand and plays it. */
export async function playToTheEnd(game: Game): Promise<void> {
  await tapInMatch(game, 'BattleSelect > btnGo');
  await playRounds(game);
}

/** Does what the guide to the first match asks, up to its first round. */
export async function followMatchGuide(game: Game): Promise<void> {
  const guide = new GuideFollower(game);
  // Between its words the guide lets the match go on.
  while (!(await isMatchExplained(game))) {
    const wish = await guide.next();
    if (wish) await guide.obey(wish);
  }
}

export async function isMatchExplained(game: Game): Promise<boolean> {
  return ((await game.record()).guide_func & GuideStep.FuncGuidePk) > 0;
}

/** Plays whatever lies in front, until the result is there. */
export async function playRounds(game: Game): Promise<void> {
  const isOver = async () => (await game.state()).screens.includes('BattleResult');
  // Each round has its own time: a slow device needs long for a match.
  const next = async () => {
    for (const path of [FIRST_CARD, KEEPS_RECORDING]) if (await game.canTap(path)) return path;
    return undefined;
  };
  while (!(await isOver())) {
    await letPass(game, 'the round is over', async () => Boolean(await next()) || (await isOver()));
    const path = await next();
    if (path) await game.tap(path);
  }
  await game.screen('BattleResult');
}
