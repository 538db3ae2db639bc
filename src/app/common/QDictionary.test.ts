import { expect, test, vi } from 'vitest';
import { QDictionary } from './QDictionary';

test('number keys come out in order, and empty values are not listed', () => {
  const ages = new QDictionary<string | number, number>();
  ages.set(10, 'ten');
  ages.set(2, 'two');
  ages.set(5, 0);
  expect(ages.keys).toEqual([2, 5, 10]);
  expect(ages.values).toEqual(['two', 'ten']);
  expect([ages.contentsKey(5), ages.get(5), ages.get(6)]).toEqual([true, 0, null]);
});

test('lists follow every change', () => {
  const names = new QDictionary<string, string>();
  names.set('b', 'B');
  names.set('a', 'A');
  const before = names.keys;
  expect(names.keys).toBe(before);
  expect([names.remove('b'), names.remove('b')]).toEqual([true, false]);
  expect([names.keys, names.values]).toEqual([['a'], ['A']]);
  names.clear();
  expect(names.keys).toEqual([]);
});

test('keys of both kinds are kept and reported', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const mixed = new QDictionary<string>();
  mixed.set(1, 'one');
  mixed.set('x', 'ex');
  expect(error).toHaveBeenCalledOnce();
  expect([mixed.get('1'), mixed.get('x')]).toEqual(['one', 'ex']);
});
