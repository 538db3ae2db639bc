import { expect, test } from 'vitest';
import { pageQuery } from '#app/start/pageQuery';
import { hostName } from './chooseHost';
import { PlatformName } from './PlatformName';

test.each([
  { name: 'nothing special', page: {}, search: '', host: PlatformName.TEST },
  { name: 'a host object before the address', page: { tt: 1 }, search: '?channel=banshu', host: PlatformName.TT },
  { name: 'the address before qq and wx', page: { qq: 1, wx: 1 }, search: '?channel=banshu', host: PlatformName.WEB },
  { name: 'qq before wx', page: { qq: 1, wx: 1 }, search: '', host: PlatformName.QQ },
  { name: 'qg with OPPO', page: { qg: 1, OPPO: 1 }, search: '', host: PlatformName.OPPO },
  { name: 'qg without', page: { qg: 1 }, search: '', host: PlatformName.VIVO },
  { name: 'an unknown channel is no host', page: {}, search: '?channel=elsewhere', host: undefined },
])('$name', ({ page, search, host }) => {
  expect(hostName(page, pageQuery(search))).toBe(host);
});

test('the page query: the later of two values counts, and a broken code stays as it is', () => {
  expect(pageQuery('?a=1&b=x%20y&a=2&c=%zz&driver')).toEqual({ a: '2', b: 'x y', c: '%zz', driver: '' });
  expect(pageQuery('')).toEqual({});
});
