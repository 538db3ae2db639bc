import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { firstDay, stages } from '#content/economy/stages';
import { usualCards } from '#content/items/cards/usualCards';
import { tables } from '#content/tables';
import { drawCards, NORMAL_CARDS } from '#game/module/battle/battleRules';
import { ATTRIBUTES } from '#protocol/attributeNames';
import { DAYS_PER_YEAR } from '#protocol/constants';
import { letFamiliesGrow } from '#server/families/growth';
import { cardState } from '#server/state/cards';
import { soloPlayer } from '#server/testing/soloPlayer';
import { Dice } from '#server/world/Dice';
import { type Odds, oddsWith } from './cardPlayers';

export interface ChallengeOdds extends Odds {
  stage: number;
  day: number;
}

const strengthAt = (day: number): number => tables.age_type.get(Math.floor(day / DAYS_PER_YEAR))!.hp;

/** How often a player wins against those who stand at the fence, early and late in each stage. */
export async function challengeOdds(times: number): Promise<ChallengeOdds[]> {
  const days = stages.flatMap(({ id, lastDay }) =>
    [0.3, 0.8].map((share) => ({ stage: id, day: Math.floor(firstDay(id) + share * (lastDay - firstDay(id))) })),
  );
  const odds: ChallengeOdds[] = [];
  for (const { stage, day } of days) odds.push({ stage, day, ...(await oddsOn(day, stage, times)) });
  return odds;
}

async function oddsOn(day: number, stage: number, times: number): Promise<Odds> {
  const folder = mkdtempSync(join(tmpdir(), 'fence-'));
  const { world, ask } = await soloPlayer({ folder, now: Date.UTC(2026, 5, 1), record: { exp: day, stage } });
  letFamiliesGrow(world.players, world.clock.now());
  const atTheFence = Object.values(ask('match.matchHandler.reqPK', { exp: day }).reply.list?.list ?? {});
  const dice = new Dice();
  dice.seed(day);
  const oneOf = <Item>(items: readonly Item[]) => items[Math.floor(dice.roll() * items.length)]!;
  const rowsOf = (ids: readonly number[]) => ids.map((id) => tables.card_type.get(id)!);
  const own = rowsOf(usualCards(day).map(({ id }) => id));
  const meet = () => {
    const { id, exp } = oneOf(atTheFence);
    const theirs = rowsOf(cardState.of(world.players.byId(id)!).map(({ card_id }) => card_id));
    const enemyHand = drawCards(theirs, NORMAL_CARDS, stage, dice.roll);
    return { hp: strengthAt(day), enemyHp: strengthAt(exp), theme: oneOf(ATTRIBUTES), enemyHand };
  };
  const odds = oddsWith(own, stage, times, dice.roll, meet);
  await world.players.allSaved();
  rmSync(folder, { recursive: true });
  return odds;
}
