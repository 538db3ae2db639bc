import { afterEach, expect, test } from 'vitest';
import { fileAddress, forgetVersionMap, isBuilt, useVersionMap } from './versionMap';

afterEach(forgetVersionMap);

test.each([
  { path: 'cht/res/config/config.zip', before: 'cht/res/config/config.zip', after: 'cht/res/config/config.zip?v=1a' },
  { path: 'cht/res/atlas/home.json', before: 'res/atlas/home.json', after: 'res/atlas/home.json?v=2b' },
  { path: 'cn/res/atlas/npc/mom.jpg', before: 'res/atlas/npc/mom.webp', after: 'res/atlas/npc/mom.webp?v=3c' },
  { path: 'cn/res/atlas/share/a.jpg', before: 'res/atlas/share/a.jpg', after: 'res/atlas/share/a.jpg' },
  { path: 'cn/res/atlas/cn.json', before: 'res/atlas/cn.json', after: 'cn/res/atlas/cn.json?v=4d' },
  {
    path: 'https://example.org/face.png',
    before: 'https://example.org/face.png',
    after: 'https://example.org/face.png',
  },
])('$path is found before the map has come, and by its version afterwards', ({ path, before, after }) => {
  expect(fileAddress(path)).toBe(before);
  useVersionMap({
    files: {
      'cht/res/config/config.zip': '1a',
      'res/atlas/home.json': '2b',
      'res/atlas/npc/mom.webp': '3c',
      'cn/res/atlas/cn.json': '4d',
    },
    atlases: {},
  });
  expect(fileAddress(path)).toBe(after);
  expect(isBuilt('en/res/config/config.zip')).toBe(false);
});
