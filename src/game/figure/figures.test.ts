import { Texture, TextureSource } from 'pixi.js';
import { expect, test } from 'vitest';
import { catParts, catThings } from '#art/figure/cat';
import { outfitsOf } from '#art/figure/outfits';
import { headParts, outfitParts } from '#art/figure/parts';
import { stages } from '#art/figure/proportions';
import { things } from '#art/figure/things';
import { tables } from '#content/tables';
import { chance, seedChance } from '#engine';
import { MotionCategory } from '#protocol/enums/MotionCategory';
import { BendingPicture } from './BendingPicture';
import { Figure } from './Figure';
import { figureData } from './figures';
import type { FigureData, Motion, Part } from './rig';

const textsOf = (track: unknown): string[] =>
  typeof track === 'string' ? [track] : Array.isArray(track) ? track.map(([, value]) => String(value)) : [];

/** Everything that a motion names and nobody knows. */
function missing({ rig }: FigureData, motion: Motion, pictures: ReadonlySet<string>, optional: RegExp): string[] {
  const parts: Record<string, Part> = { ...rig.parts };
  for (const [name, part] of Object.entries(motion.parts ?? {})) parts[name] = { ...parts[name], ...part };
  const isPart = (name: string | undefined) => !name || name in parts;
  const isKnown = (name: string) => name in parts || name in rig.groups;
  const faults: string[] = [];
  for (const [name, part] of Object.entries(parts)) {
    if (!isPart(part.on)) faults.push(`${name} hangs on ${part.on}`);
    if (!isPart(part.over)) faults.push(`${name} is drawn over ${part.over}`);
    const isShown = part.pic && !motion.hide?.includes(name) && !part.as;
    const variants = textsOf(motion.keys[name]?.pic).map((variant) => `${part.pic}-${variant}`);
    const wanted = isShown ? [part.pic ?? '', ...variants] : [];
    const isThere = wanted.some((picture) => pictures.has(picture));
    if (wanted.length > 0 && !isThere && !optional.test(part.pic ?? '')) faults.push(`${name} shows ${wanted}`);
  }
  for (const name of [...(motion.hide ?? []), ...Object.keys(motion.hold ?? {}), ...Object.keys(motion.keys)]) {
    if (!isKnown(name)) faults.push(`${name} is no part`);
  }
  for (const held of Object.values(motion.hold ?? {})) if (!isPart(held)) faults.push(`a hand holds ${held}`);
  for (const tracks of Object.values(motion.keys)) {
    for (const over of textsOf(tracks.over)) if (!isPart(over)) faults.push(`drawn over ${over}`);
    for (const mood of textsOf(tracks.mood)) {
      const face = rig.moods[mood];
      if (!face) faults.push(`mood ${mood}`);
    }
  }
  return faults;
}

const nameOf = (file: string) => file.replace(/(_\d+)?\.png$/, '');

test.each(stages)('at stage %i every motion finds its parts and pictures in every outfit', (stage) => {
  const data = figureData(`role${stage}.ani`);
  const shared = [...Object.keys(headParts(stage)).map(nameOf), ...Object.keys(things(stage))];
  for (const { eyes, mouth } of Object.values(data.rig.moods)) {
    expect(shared).toContain(eyes ? `eye-${eyes}` : 'eye');
    expect(shared).toContain(`mouth-${mouth}`);
  }
  for (const outfit of outfitsOf(stage)) {
    const pictures = new Set([...shared, ...Object.keys(outfitParts(outfit)).map(nameOf)]);
    for (const [label, motion] of Object.entries(data.motions)) {
      // Not every outfit has a hat or a bag, and the baby has no back hair.
      expect(missing(data, motion, pictures, /^(hat|bag|hairBack)$/), `${label} in ${outfit}`).toEqual([]);
    }
  }
});

const FRAME_MS = 16;

/** Where head, hands and feet are: the same ones in every motion, before the things that only some motions have. */
function placesOf(figure: Figure, { rig }: FigureData): [x: number, y: number][] {
  const pictures = Object.values(rig.parts).filter((part) => part.pic);
  return figure.children.slice(0, pictures.length).map((view) => {
    if (!(view instanceof BendingPicture)) return [view.x, view.y];
    const [left, top, right, bottom] = view.geometry.positions.slice(-4);
    return [(left + right) / 2, (top + bottom) / 2];
  });
}

test.each(stages)('left to himself at stage %i he turns to one pastime after another, and never jumps', (stage) => {
  seedChance(stage);
  const rows = tables.motion_type.filter((row) => row.stage_id === stage && row.type === MotionCategory.Leisure);
  const pastimes = rows.map(({ motion }) => motion);
  const data = figureData(`role${stage}.ani`);
  const texture = new Texture({ source: new TextureSource({ width: 40, height: 100 }) });
  const figure = new Figure({ data, picture: () => texture, chance });
  const turns: string[] = [];
  figure.onTurn = (pastime) => turns.push(pastime);
  figure.play(pastimes[0], undefined, pastimes);

  let before = placesOf(figure, data);
  for (let time = 0, turn = 0; time < 60_000; time += FRAME_MS) {
    figure.update(FRAME_MS);
    const now = placesOf(figure, data);
    const steps = now.map(([x, y], i) => Math.hypot(x - before[i][0], y - before[i][1]));
    if (turns.length > turn) expect(Math.max(...steps), `into ${turns[turn++]}`).toBeLessThan(3);
    before = now;
  }
  expect(new Set(turns).size).toBeGreaterThan(2);
});

test('the cat finds all its parts and pictures', () => {
  const data = figureData('cat.ani');
  const pictures = new Set([...Object.keys(catParts()), ...Object.keys(catThings()), 'zzz']);
  for (const [label, motion] of Object.entries(data.motions)) {
    expect(missing(data, motion, pictures, /^shadow$/), label).toEqual([]);
    expect(motion.area, `${label} needs an area for its bubbles`).toBeDefined();
  }
});

test('every motion that a table names exists', () => {
  const unknown = [...tables.motion_type, ...tables.cat_motion_type]
    .filter(({ role, motion }) => !figureData(role || 'cat.ani').motions[motion])
    .map(({ id, role, motion }) => `${id}: ${motion} of ${role}`);
  expect(unknown).toEqual([]);
  const plays = tables.cat_inter.filter(({ img_inter }) => !figureData('cat.ani').motions[img_inter]);
  expect(plays.map(({ inter_name }) => inter_name)).toEqual([]);
});

test('an unknown figure is refused with the names that exist', () => {
  expect(() => figureData('role9.ani')).toThrow('role1.ani to role8.ani');
});
