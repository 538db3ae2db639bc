import type { Tables } from '#content/table';
import { AttrType } from '#protocol/enums/AttrType';

export type CardRow = Tables['card_type'];

const shares = {
  [AttrType.None]: undefined,
  [AttrType.Morality]: 'morality_weaken',
  [AttrType.Wisdom]: 'wisdom_weaken',
  [AttrType.Physical]: 'physical_weaken',
  [AttrType.Taste]: 'taste_weaken',
  [AttrType.Labour]: 'labour_weaken',
} as const;

/** The attack that is left of a card in a battle about that attribute. */
export function weakenedAttack(card: CardRow, theme: AttrType): number {
  const share = shares[theme];
  if (!share || card.train === theme) return card.atk;
  return Math.round((card.atk * card[share]) / 100);
}

/** A stage that the card says nothing of. */
const USUAL_CHANCE = 10;

/** How often the card comes up in that stage, compared with others; never at 0. */
export function cardChance(card: CardRow, stage: number): number {
  const chance = Number.parseInt(card.stage_chance.split(':')[stage - 1] ?? '', 10);
  return Number.isNaN(chance) ? USUAL_CHANCE : chance;
}
