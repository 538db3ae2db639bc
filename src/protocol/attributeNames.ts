import { AttrType } from './enums/AttrType';
import type { AttributeName } from './PlayerRecord';

/** Under which name the player record, the replies and the pushes hold each attribute. */
export const attributeNames: Readonly<Partial<Record<AttrType, AttributeName>>> = {
  [AttrType.Morality]: 'morality',
  [AttrType.Wisdom]: 'wisdom',
  [AttrType.Physical]: 'physical',
  [AttrType.Taste]: 'taste',
  [AttrType.Labour]: 'labour',
};

/** The five attributes in their order. */
export const ATTRIBUTES: readonly AttrType[] = [
  AttrType.Morality,
  AttrType.Wisdom,
  AttrType.Physical,
  AttrType.Taste,
  AttrType.Labour,
];
