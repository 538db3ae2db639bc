import { expect, test } from 'vitest';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { type Shape, stage } from '#engine';
import { resetEngine } from '#engine/testing';
import { GuideMask } from './GuideMask';

test('a window on a list that goes on below the screen ends within the darkness', () => {
  resetEngine();
  ScreenAdapter.ins.init();
  const mask = new GuideMask();
  stage.root.addChild(mask);
  mask.showWindow({ x: -20, y: 300, width: 790, height: 2000 });
  const [, rim] = mask.children as Shape[];
  const { left, top, right, bottom } = rim!.pen.bounds;
  expect(top).toBeGreaterThan(290);
  expect([left >= 0, right <= 750, bottom <= 1334]).toEqual([true, true, true]);
});
