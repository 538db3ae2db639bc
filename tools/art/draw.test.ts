import { readFileSync } from 'node:fs';
import icons from '@iconify-json/fluent-emoji/info.json';
import { expect, test } from 'vitest';
import { drawing } from '#art/atlas';
import { icon } from '#art/kit/icon';
import { drawn } from './collect';
import { draw, planDrawing } from './draw';

test.each([
  [
    'an icon that the set lacks',
    () => drawing(10, 10, icon('no-such-icon', 5, 5, 10)),
    'there is no icon "no-such-icon"',
  ],
  ['a size that is no number', () => drawing(Number.NaN, 10, ''), 'its size is NaN x 10'],
])('%s is told with its picture and its file', async (_, make, reason) => {
  const attempt = async () => {
    const made = drawn(make, 'home/coin.png', 'art/pictures/home.ts');
    await draw(planDrawing('home/coin.png', 'art/pictures/home.ts', made, 1));
  };
  await expect(attempt()).rejects.toThrow(`home/coin.png (art/pictures/home.ts) can't be drawn: ${reason}`);
});

test('the built page names who has drawn the icons, and under which licence', () => {
  const notice = readFileSync('art/licenses/fluent-emoji.txt', 'utf8');
  expect(notice).toContain(`${icons.license.title} License\n\nCopyright (c) ${icons.author.name}\n`);
});
