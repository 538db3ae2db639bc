import { AttrType } from '#protocol/enums/AttrType';
import { firstDay, stageAt } from '../../economy/stages';
import { studyItems } from '../studyItems';
import { type AbilityCard, abilityCards } from './cards';

/** Share of the stage after which he has a thing's cards, by its size. The large ones are bought before the second. */
const learnedAfter = [
  [0.08, 0.12, 0.18],
  [0.8, 0.86, 0.92],
  [0.6, 0.7],
  [0.33, 0.45],
] as const;
const LEVEL_REACHED_AFTER = 0.4;

const usualDays = new Map(abilityCards.map((card) => [card, usualDay(card)]));

/** Cards that a child usually has on that day of his life, as childhoods played by `tools/content/balance.ts` show. */
export const usualCards = (day: number): AbilityCard[] => abilityCards.filter((card) => usualDays.get(card)! <= day);

function usualDay({ stage, attribute, isOwned, learned }: AbilityCard): number {
  if (isOwned) return 0;
  const item = studyItems.find(({ name }) => name === learned?.thing);
  if (!item || !learned) return dayIn(stage, LEVEL_REACHED_AFTER);
  const share = learnedAfter[item.size][learned.step]!;
  if (item.stage !== 2 || isNewToToddlers(attribute)) return dayIn(item.stage, share);
  // What he already knew something of waits until he has caught up with the rest, and its large things until later.
  return dayIn(2, item.size < 2 ? 0.6 + 0.4 * share : 1);
}

function isNewToToddlers(attribute: AttrType): boolean {
  return attribute === AttrType.Morality || attribute === AttrType.Labour;
}

function dayIn(stage: number, share: number): number {
  return firstDay(stage) + share * (stageAt(stage).lastDay - firstDay(stage));
}
