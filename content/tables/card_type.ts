import type { AttrType } from '#protocol/enums/AttrType';
import type { CardEffect } from '#protocol/enums/CardEffect';
import type { CardKind } from '#protocol/enums/CardKind';
import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    card_type: CardTypeRow;
  }
}

export interface CardTypeRow {
  id: number;
  type: CardKind;
  /** 0: owned from the start, 1: by an achievement, 2: as a reward. */
  unlock_type: number;
  effect: CardEffect;
  train: AttrType;
  name: string;
  atk: number;
  /** Picture in the folder "card". */
  icon: string;
  desc: string;
  /** Percent of the attack left when the match is about morality; the next four likewise. */
  morality_weaken: number;
  wisdom_weaken: number;
  physical_weaken: number;
  taste_weaken: number;
  labour_weaken: number;
  /** Lines separated by "|"; one is said when the card is played. */
  talk: string;
  /** Weights of being drawn in stages 1 to 8, joined by ":". */
  stage_chance: string;
}

export default table('card_type', []);
