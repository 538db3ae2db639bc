import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { md5, sha1 } from './hashes';

test.each(['', '养'.repeat(40)])('the hashes of "%s" are those that other services work out', (text) => {
  const expected = ['md5', 'sha1'].map((name) => createHash(name).update(text).digest('hex'));
  expect([md5(text), sha1(text)]).toEqual(expected);
});
