import { AttrType } from '#protocol/enums/AttrType';
import { firstDay, stageAt } from '../../economy/stages';
import { type AbilityCard, abilityCards } from './cards';

/** Cards that a child usually has on that day of his life, as childhoods played by `tools/content/balance.ts` show. */
export const usualCards = (day: number): AbilityCard[] => abilityCards.filter((card) => usualDay(card) <= day);

function usualDay({ stage, attribute, isOwned, isFirst }: AbilityCard): number {
  if (isOwned) return 0;
  if (stage === 1) return beginsLater(attribute) ? dayIn(2, 0.2) : dayIn(1, 0.6);
  // The first of a stage's two comes soon, though a toddler takes his time, and the second when the stage ends.
  if (isFirst) return dayIn(stage, stage === 2 ? 0.6 : 0.1);
  return dayIn(stage, 1);
}

/** A newborn learns neither of them yet. */
const beginsLater = (attribute: AttrType): boolean => attribute === AttrType.Morality || attribute === AttrType.Labour;

const dayIn = (stage: number, share: number): number =>
  firstDay(stage) + share * (stageAt(stage).lastDay - firstDay(stage));
