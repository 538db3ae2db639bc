import { expect, test } from 'vitest';
import { decryptNormal, encryptNormal } from './accountCode';

test('an account is written as the code that others know', () => {
  // "ab": 97 + 2 and 98 + 97.
  expect(encryptNormal('ab')).toBe('c%C3');
});

test.each(['', 'xiaoman2018', 'a@*_+-./ %u', '小满 2018', '🥳ok'])('"%s" comes back from its code', (account) => {
  expect(decryptNormal(encryptNormal(account))).toBe(account);
});
