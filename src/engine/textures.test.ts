import { type NineSliceSprite, TextureSource } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { BrokenLine } from './downloads';
import { clock, engineHooks, Image, stage, textures } from './index';
import { resetEngine } from './testing';

const downloads: string[] = [];
const missing = new Set<string>();
let isOffline = false;
let isSilent = false;
const sources: TextureSource[] = [];

beforeEach(() => {
  resetEngine();
  downloads.length = 0;
  sources.length = 0;
  missing.clear();
  isOffline = isSilent = false;
  const answer = <T>(url: string, content: T): Promise<T> => {
    downloads.push(url);
    if (isOffline) return Promise.reject(new BrokenLine(url));
    if (isSilent) return new Promise(() => {});
    return missing.has(url) ? Promise.reject(new Error(`${url} is missing`)) : Promise.resolve(content);
  };
  const frame = { frame: { x: 0, y: 0, w: 80, h: 40 } };
  textures.reset({
    json: (url) =>
      answer(url, {
        frames: {
          'home/coin.png': frame,
          'home/panel.png': { ...frame, borders: { left: 9, top: 9, right: 9, bottom: 9 } },
          'home/well.png': { ...frame, borders: { left: 4, top: 5, right: 6, bottom: 7 } },
        },
        meta: { image: 'home.webp', scale: '2' },
      }),
    bytes: (url) => answer(url, new Uint8Array([1])),
    picture: (url, scale) => {
      const source = new TextureSource({ width: 100, height: 100, resolution: scale });
      sources.push(source);
      return answer(url, source);
    },
  });
  engineHooks.path = (path) => (!path || path.startsWith('cn/') ? path : `cn/${path}`);
  engineHooks.url = (path) => `${path}?v=1`;
  textures.pictures = { 'home/coin.png': 'home.json', 'home/panel.png': 'home.json', 'home/well.png': 'home.json' };
});

test('a skin brings its atlas, which stays until some time after the last user', async () => {
  const coin = new Image({ skin: 'home/coin.png' });
  const other = new Image({ skin: 'home/panel.png' });
  await textures.acquire(['home.json']);
  expect(downloads).toEqual(['cn/home.json?v=1', 'cn/home.webp?v=1']);
  expect([coin.width, coin.height]).toEqual([40, 20]);
  expect(textures.picturesOf('home.json')).toEqual(['home/coin.png', 'home/panel.png', 'home/well.png']);

  textures.release(['home.json']);
  coin.destroy();
  clock.tick(60_000);
  await Promise.resolve();
  expect(sources[0].destroyed).toBe(false);
  other.destroy();
  clock.tick(60_000);
  await Promise.resolve();
  expect([sources[0].destroyed, textures.texture('home/coin.png')]).toEqual([true, undefined]);
});

test('opened again within that time it is not loaded anew', async () => {
  await textures.acquire('home.json');
  textures.release('home.json');
  clock.tick(20_000);
  await textures.acquire('home.json');
  clock.tick(20_000);
  await Promise.resolve();
  expect(textures.texture('home/coin.png')).toBeDefined();
  expect(downloads).toHaveLength(2);
});

test('a picture that is wanted for a moment more while it is being dropped goes in the end', async () => {
  engineHooks.report = () => {};
  missing.add('cn/big/a.png?v=1');
  await textures.acquire('big/a.png');
  textures.release('big/a.png');
  missing.clear();
  clock.after(30_000, () => {
    void textures.acquire('big/a.png');
    textures.release('big/a.png');
  });
  for (let i = 0; i < 2; i++) {
    clock.tick(30_000);
    await new Promise(setImmediate);
  }
  expect([downloads.length, sources[1].destroyed]).toEqual([2, true]);
});

test('a picture with a file of its own has the scale of its folder unless it is named', async () => {
  textures.scales = { 'card/': 2, 'card/large.png': 4 };
  await textures.acquire(['card/him.png', 'card/large.png', 'npc/mom.png']);
  expect(sources.map(({ resolution }) => resolution)).toEqual([2, 4, 1]);
});

test('a picture that arrives late is dropped when the skin has changed', async () => {
  const image = new Image({ skin: 'big/a.png' });
  image.skin = 'home/coin.png';
  const gone = new Image({ skin: 'big/a.png' });
  gone.destroy();
  await textures.acquire(['big/a.png', 'home.json']);
  expect([image.width, image.skin]).toEqual([40, 'cn/home/coin.png']);
});

test('while the next picture is on its way, the one before is kept, however long that takes', async () => {
  const image = new Image({ skin: 'big/a.png' });
  await vi.waitFor(() => expect(image.width).toBe(100));
  const isGone = async () => {
    clock.tick(60_000);
    await new Promise(setImmediate);
    return sources[0].destroyed;
  };
  isSilent = true;
  image.skin = 'big/b.png';
  expect(await isGone()).toBe(false);
  image.skin = 'big/c.png';
  image.skin = 'big/a.png';
  expect(await isGone()).toBe(false);
  image.skin = 'big/b.png';
  image.destroy();
  expect(await isGone()).toBe(true);
});

test('the list of what to draw is made anew when a picture goes whose place another has taken', async () => {
  stage.root.enableRenderGroup();
  const { renderGroup } = stage.root;
  await textures.acquire('big/a.png');
  renderGroup.structureDidChange = false;
  textures.release('big/a.png');
  clock.tick(30_000);
  await new Promise(setImmediate);
  expect([sources[0].destroyed, renderGroup.structureDidChange]).toEqual([true, true]);
});

test('a list tells its progress and whether all of it is there', async () => {
  const shares: number[] = [];
  expect(
    await textures.acquire(['home.json', { url: 'config.zip', type: 'bytes' }], (share) => shares.push(share)),
  ).toBe(true);
  expect(shares).toEqual([0.5, 1]);
  expect(textures.bytes('config.zip')).toEqual(new Uint8Array([1]));
});

test('a missing picture is named with its node, shows nothing, and is tried again later', async () => {
  const report = vi.fn();
  engineHooks.report = report;
  missing.add('cn/big/a.png?v=1');
  const image = new Image({ skin: 'big/a.png', name: 'imgHead' });
  stage.root.addChild(image);
  expect(await textures.acquire('big/a.png')).toBe(false);
  expect(report.mock.calls.map(([error]) => error.message)).toEqual([
    'cn/big/a.png?v=1 is missing',
    '"stage / imgHead" shows nothing: there is no picture "cn/big/a.png".',
  ]);
  missing.clear();
  expect(await textures.acquire('big/a.png')).toBe(true);
});

test('what a broken line has kept back is shown when it is mended', async () => {
  engineHooks.report = () => {};
  isOffline = true;
  const coin = new Image({ skin: 'home/coin.png' });
  const gone = new Image({ skin: 'big/a.png' });
  await textures.acquire('home.json');
  clock.tick(5000);
  await textures.acquire('home.json');
  expect(coin.width).toBe(0);

  isOffline = false;
  gone.destroy();
  downloads.length = 0;
  clock.tick(5000);
  await vi.waitFor(() => expect(coin.width).toBe(40));
  expect(downloads).toEqual(['cn/home.json?v=1', 'cn/home.webp?v=1']);
});

test('a picture that takes the place of another stretches by its own borders', async () => {
  const image = new Image({ skin: 'home/panel.png' });
  await textures.acquire(['home.json']);
  image.skin = 'home/well.png';
  const { leftWidth, topHeight, rightWidth, bottomHeight } = image.children[0] as NineSliceSprite;
  expect([leftWidth, topHeight, rightWidth, bottomHeight]).toEqual([4, 5, 6, 7]);
});

test('a portrait that another player has named is a picture or nothing', async () => {
  const portrait = new Image({ skin: 'https://elsewhere.example/face.json' });
  await textures.acquire('big/a.png');
  expect(textures.texture('home/coin.png')).toBeUndefined();
  expect(downloads).toEqual(['cn/big/a.png?v=1']);
  portrait.skin = 'https://elsewhere.example/face/132?size=2';
  await vi.waitFor(() => expect(portrait.width).toBe(100));
});
