import { expect, test } from 'vitest';
import { tables } from '#content/tables';
import { drawKind, fallenGarbage } from './trashRules';

const kind = (id: number, chance: number) => ({ ...tables.clean_type[0]!, id, chance });

test('each kind of garbage is as likely as its weight', () => {
  const kinds = [kind(1, 10), kind(2, 0), kind(3, 30)];
  const drawn = [0, 0.24, 0.25, 0.99].map((chance) => drawKind(kinds, chance)?.id);
  expect(drawn).toEqual([1, 1, 3, 3]);
  expect(drawKind([], 0.5)).toBeUndefined();
  expect(drawKind([kind(1, 0)], 0.5)).toBeUndefined();
});

test.each([
  { name: 'nothing before its time', now: 159, most: 20, fallen: { pieces: 0, since: 100 } },
  { name: 'the rest of the time counts on', now: 290, most: 20, fallen: { pieces: 3, since: 280 } },
  { name: 'what has no room is gone for good', now: 290, most: 1, fallen: { pieces: 1, since: 280 } },
  { name: 'a clock that was set back brings nothing', now: 10, most: 20, fallen: { pieces: 0, since: 100 } },
])('garbage in time: $name', ({ now, most, fallen }) => {
  expect(fallenGarbage(100, now, 60, most)).toEqual(fallen);
});
