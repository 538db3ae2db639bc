import { TextureSource } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { clock, engineHooks, textures } from '#engine';
import { resetEngine } from '#engine/testing';
import { LivingFigure } from './LivingFigure';

const atlas = (image: string) => ({ frames: {}, meta: { image, scale: 1 } });

/** A server that answers when it is told to. */
function slowServer() {
  const waiting = new Map<string, { answer: (json: unknown) => void; refuse: (reason: Error) => void }>();
  textures.reset({
    json: (url) => new Promise((answer, refuse) => waiting.set(url, { answer, refuse })),
    bytes: () => Promise.reject(new Error('not asked for')),
    picture: async () => new TextureSource({ width: 4, height: 4 }),
  });
  const settle = async () => {
    for (let i = 0; i < 12; i++) await Promise.resolve();
  };
  return {
    waiting,
    answer: async (...urls: string[]) => {
      for (const url of urls) waiting.get(url)?.answer(atlas(url));
      await settle();
    },
    refuse: async (url: string) => {
      waiting.get(url)?.refuse(new Error(`${url} is gone`));
      await settle();
    },
  };
}

const boy = { role: 'role3.ani', motion: 'idle', outfit: 30002 };

beforeEach(resetEngine);

test('nothing shows before the last picture is there', async () => {
  const server = slowServer();
  const child = new LivingFigure();
  const isShown = child.show(boy);
  await server.answer('stage3/action.json');
  expect(child.children).toHaveLength(0);
  await server.answer('stage3/action/30002.json');
  expect(await isShown).toBe(true);
  expect(child.children).toHaveLength(1);
  child.destroy();
});

test('an outfit of another age gives way to the one he started this age in', async () => {
  const server = slowServer();
  const child = new LivingFigure();
  void child.show({ ...boy, outfit: 10006 });
  expect([...server.waiting.keys()]).toEqual(['stage3/action.json', 'stage3/action/30001.json']);
  child.destroy();
});

test('the last wish wins, whatever arrives first', async () => {
  const server = slowServer();
  const child = new LivingFigure();
  const first = child.show(boy);
  const second = child.show({ ...boy, outfit: 30003 });
  await server.answer('stage3/action.json', 'stage3/action/30003.json', 'stage3/action/30002.json');
  expect([await first, await second]).toEqual([false, true]);
  expect(child.appearance?.outfit).toBe(30003);
  child.destroy();
});

test('when a picture is missing he goes on as before', async () => {
  engineHooks.report = vi.fn();
  const server = slowServer();
  const child = new LivingFigure();
  const before = child.show(boy);
  await server.answer('stage3/action.json', 'stage3/action/30002.json');
  await before;
  const isShown = child.show({ ...boy, outfit: 30004 });
  await server.refuse('stage3/action/30004.json');
  expect(await isShown).toBe(false);
  expect(child.appearance?.outfit).toBe(30002);
  child.destroy();
});

test('destroyed while it loads, it stays away', async () => {
  const server = slowServer();
  const child = new LivingFigure();
  const isShown = child.show(boy);
  child.destroy();
  await server.answer('stage3/action.json', 'stage3/action/30002.json');
  expect(await isShown).toBe(false);
  expect(() => clock.tick(16)).not.toThrow();
});
