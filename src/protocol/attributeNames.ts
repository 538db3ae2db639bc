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

/** And how the looks back on years and stages call them. */
export const shortAttributeNames: Readonly<Partial<Record<AttrType, 'de' | 'zhi' | 'ti' | 'mei' | 'lao'>>> = {
  [AttrType.Morality]: 'de',
  [AttrType.Wisdom]: 'zhi',
  [AttrType.Physical]: 'ti',
  [AttrType.Taste]: 'mei',
  [AttrType.Labour]: 'lao',
};

/** The five attributes in their order. */
export const ATTRIBUTES: readonly AttrType[] = [
  AttrType.Morality,
  AttrType.Wisdom,
  AttrType.Physical,
  AttrType.Taste,
  AttrType.Labour,
];
