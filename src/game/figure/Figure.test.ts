import { Container, Texture, TextureSource } from 'pixi.js';
import { expect, test } from 'vitest';
import { Figure, type FigureSources } from './Figure';
import type { Motion, Rig } from './rig';

const rig: Rig = {
  groups: { arms: ['armL', 'armR'] },
  moods: { happy: { eyes: '', mouth: 'smile' } },
  scale: [1, 1],
  postures: { stand: [0, 0] },
  parts: {
    root: {},
    body: { on: 'root', at: [0, -100] },
    head: { on: 'body', at: [0, -60] },
    armL: { on: 'body', at: [-30, -40], pic: 'arm', limb: { length: 80 }, side: -1 },
    armR: { on: 'body', at: [30, -40], pic: 'arm', limb: { length: 80 }, side: 1 },
    torso: { on: 'body', at: [0, 0], pic: 'torso' },
    hat: { on: 'head', at: [0, 0], pic: 'hat' },
  },
};
const still: Motion = { ms: 1000, breath: [18, 0], keys: {} };

const source = new TextureSource({ width: 40, height: 100 });
const named = (label: string) => new Texture({ source, label, defaultAnchor: { x: 0.5, y: 0 } });

function play(motion: Motion, pictures = ['arm', 'torso']): Figure {
  const loaded = Object.fromEntries(pictures.map((name) => [name, named(name)]));
  const sources: FigureSources = {
    data: { rig, motions: { test: motion } },
    picture: (name) => loaded[name],
    chance: () => 0.5,
  };
  const figure = new Figure(sources);
  figure.wear(30002);
  figure.play('test');
  return figure;
}

const shown = (figure: Container) =>
  figure.children
    .filter((child) => child.visible)
    .sort((a, b) => a.zIndex - b.zIndex)
    .map((child) => (child as Container & { texture: Texture }).texture.label);

test("an outfit's own picture wins over the common one, and what nobody has is not drawn", () => {
  expect(shown(play(still, ['arm', 'torso', 'torso_30002', 'hat_30001']))).toEqual(['arm', 'arm', 'torso_30002']);
});

test('another outfit is put on without starting the motion again', () => {
  const figure = play(still, ['arm', 'torso_30002', 'torso_30003', 'hat_30003']);
  figure.wear(30003);
  expect(shown(figure)).toEqual(['arm', 'arm', 'torso_30003', 'hat_30003']);
});

test('a picture without the wanted variant stays as it is', () => {
  const sitting: Motion = { ...still, keys: { torso: { pic: 'sit' } } };
  expect(shown(play(sitting))).toContain('torso');
  expect(shown(play(sitting, ['arm', 'torso', 'torso-sit']))).toContain('torso-sit');
});

test('a hand stays on what it holds while the body moves', () => {
  const figure = play({
    ...still,
    parts: { ball: { on: 'root', at: [0, -90], pic: 'torso', over: 'hat' } },
    hold: { armR: 'ball' },
    keys: {
      body: {
        x: [
          [0, -12],
          [500, 12],
        ],
      },
    },
  });
  const [, arm] = figure.children.filter((child) => 'geometry' in child);
  const hand = () => {
    const positions = (arm as unknown as { geometry: { positions: Float32Array } }).geometry.positions;
    const last = positions.length - 4;
    return [(positions[last] + positions[last + 2]) / 2, (positions[last + 1] + positions[last + 3]) / 2];
  };
  for (let time = 0; time < 1000; time += 50) {
    figure.update(50);
    const [x, y] = hand();
    // The picture is 20 longer than the arm: the fingertips reach over the ball's middle.
    expect(Math.hypot(x, y + 90)).toBeLessThan(21);
  }
});

test('a destroyed figure leaves nothing behind', () => {
  const stage = new Container();
  const figure = play(still);
  stage.addChild(figure);
  figure.destroy();
  expect(stage.children).toEqual([]);
  expect(() => figure.update(16)).not.toThrow();
});

test('an unknown motion is refused with the names that exist', () => {
  expect(() => play(still).play('fly')).toThrow('Its file holds test.');
});
