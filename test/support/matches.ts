import { tables } from '#content/tables';
import { CardKind } from '#protocol/enums/CardKind';
import { EmergencyType } from '#protocol/enums/EmergencyType';
import type { PlayerRecord } from '#protocol/PlayerRecord';
import type { CardInfo } from '#protocol/routes/cardHandler';
import type { EmergencyInfo } from '#protocol/routes/eventHandler';
import type { Game } from '../driver/Game';
import type { GameOptions } from '../driver/startGame';
import { guided } from './guided';
import { goHome } from './home';
import { household } from './rooms';

/** A tester whom another parent has challenged, with those of his cards. */
export function challenged(match: number, cards: number[], record: Partial<PlayerRecord> = {}): GameOptions {
  const { stage_id } = tables.event_condition.get(match)!;
  const home = household(stage_id, { level: 1, record });
  const open: EmergencyInfo = {
    id: match,
    event_id: match,
    type: EmergencyType.Pk,
    stage: stage_id,
    completed: 0,
    completed_time: Math.floor(Date.now() / 1000) + 86_400,
  };
  const player = guided({
    record: home.record,
    sections: { ...home.sections, events: [open], cards: cards.map(owned) },
  });
  return { host: 'test', player };
}

function owned(id: number): CardInfo {
  const { type, train } = tables.card_type.get(id)!;
  return { card_id: id, num: type === CardKind.Feature ? 2 : 1, type, train };
}

/** Begins it from the test panel. */
export async function beginMatch(game: Game, match: number): Promise<void> {
  await goHome(game);
  await game.tap('Home > btnGm');
  await game.tap('FastTips > labTips');
  await game.type('FastTips > txtInput', `match ${match}`);
  await game.tap('FastTips > btnTips');
  await game.dismiss('GmTip');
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
