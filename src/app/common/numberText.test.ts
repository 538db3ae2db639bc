import { expect, test } from 'vitest';
import { convertNum } from './numberText';

test.each([
  ['nothing', 0, '0'],
  ['no number', '99K', '0'],
  ['four digits', 9999, '9999'],
  ['the first that is shortened', 10000, '10a'],
  ['decimals are cut, not rounded', 12345, '12.34a'],
  ['a text', '12345', '12.34a'],
  ['three whole digits', 123456, '123.45a'],
  ['millions', 1234567, '1.23b'],
  ['decimals that are 0 after the cut stay', 1005000, '1.00b'],
  ['a whole quotient has none', 100_000_000, '100b'],
  ['a debt', -12345, '-12.34a'],
  ['a debt whose sign counts', -100_000, '-100a'],
  ['too long for plain digits', 1.5e21, '1.5g'],
  ['digits move before the point', 2.567e22, '25g'],
  ['a place that the mantissa lacks', 3e23, '300g'],
  ['beyond the last letter', 1e90, '1z'],
])('%s: %s is written %s', (_, value, text) => {
  expect(convertNum(value)).toBe(text);
});
