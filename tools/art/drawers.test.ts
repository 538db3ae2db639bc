import { rmSync } from 'node:fs';
import { afterAll, expect, test } from 'vitest';
import { drawing } from '#art/atlas';
import { icon } from '#art/kit/icon';
import { piece } from '#art/kit/piece';
import { down, rect } from '#art/kit/svg';
import { drawnFile, planDrawing, readPixels } from './draw';
import { Drawers } from './drawers';

const drawers = new Drawers();
afterAll(() => drawers.end());

test('a process draws pieces and colours that only the builder knows, and tells a fault with its picture', async () => {
  const plan = (name: string, svg: string) => planDrawing(name, 'art/pictures/home.ts', drawing(10, 10, svg), 1);
  const honey = down('#FFCC01', '#FFCC01');
  const good = plan('home/coin.png', piece(0, 0, 10, 10, rect(0, 0, 10, 10, 0, { fill: honey })));
  const bad = plan('home/flower.png', icon('no-such-icon', 5, 5, 10));
  rmSync(drawnFile(good), { force: true });
  await expect(drawers.draw([bad, good])).rejects.toThrow(
    'home/flower.png (art/pictures/home.ts) can\'t be drawn: there is no icon "no-such-icon"',
  );
  const { data } = await readPixels(good);
  expect([...data.subarray(0, 4)]).toEqual([0xff, 0xcc, 0x01, 0xff]);
});
