import { expect, test } from 'vitest';
import { abilityCards } from '#content/items/cards/cards';
import { namedCards } from './looks';

test('whoever renames a card renames it where his face is chosen', () => {
  const names = new Set(abilityCards.map(({ name }) => name));
  expect(namedCards().filter((name) => !names.has(name))).toEqual([]);
});
