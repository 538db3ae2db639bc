import { expect, test } from 'vitest';
import { packAtlas } from './pack';

const storage = { scale: 2, quality: 80 };

/** A picture with one opaque rectangle on transparent ground. */
function picture(path: string, size: [number, number], [x, y, w, h]: [number, number, number, number]) {
  const [width, height] = size;
  const data = Buffer.alloc(width * height * 4);
  for (let row = y; row < y + h; row++) data.fill(255, (row * width + x) * 4, (row * width + x + w) * 4);
  return { path, pixels: { width, height, data } };
}

const sheetOf = (files: Map<string, Buffer>, name: string) => JSON.parse(String(files.get(name)));

test('transparent edges are cut off, and the picture still stands where it stood', async () => {
  const files = await packAtlas('home', [picture('home/coin.png', [20, 30], [3, 5, 10, 8])], storage);
  const { frames, meta } = sheetOf(files, 'home.json');
  expect(frames['home/coin.png']).toMatchObject({
    frame: { w: 10, h: 8 },
    spriteSourceSize: { x: 3, y: 5, w: 10, h: 8 },
    sourceSize: { w: 20, h: 30 },
  });
  expect(meta).toMatchObject({ image: 'home.webp', scale: '2' });
});

test('what is stretched keeps its transparent edges, since its borders are counted from them', async () => {
  const borders = { left: 4, top: 4, right: 4, bottom: 4 };
  const panel = { ...picture('kit/panel.png', [20, 30], [3, 5, 10, 8]), borders };
  const { frames } = sheetOf(await packAtlas('kit', [panel], storage), 'kit.json');
  expect(frames['kit/panel.png']).toMatchObject({ frame: { w: 20, h: 30 }, borders });
  expect(frames['kit/panel.png'].trimmed).toBeUndefined();
});

test('an atlas that outgrows a page tells where the rest is', async () => {
  const large = (name: string) => picture(name, [1500, 1500], [0, 0, 1500, 1500]);
  const files = await packAtlas('stage1/room', [large('a.png'), large('b.png')], storage);
  expect(sheetOf(files, 'stage1/room.json').meta.related_multi_packs).toEqual(['room-1.json']);
  expect([...files.keys()].sort()).toEqual([
    'stage1/room-1.json',
    'stage1/room-1.webp',
    'stage1/room.json',
    'stage1/room.webp',
  ]);
  await expect(packAtlas('x', [picture('x/huge.png', [3000, 10], [0, 0, 3000, 10])], storage)).rejects.toThrow(
    'x/huge.png',
  );
});
