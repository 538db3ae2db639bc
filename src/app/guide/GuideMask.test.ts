import { expect, test } from 'vitest';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { type Shape, stage } from '#engine';
import { resetEngine } from '#engine/testing';
import { GuideMask } from './GuideMask';

/** The darkness and the rim of its window. */
function drawWindow(y: number): Shape[] {
  resetEngine();
  ScreenAdapter.ins.init();
  const mask = new GuideMask();
  stage.root.addChild(mask);
  mask.showWindow({ x: -20, y, width: 790, height: 2000 });
  return mask.children as Shape[];
}

test('a window on a list that goes on below the screen ends within the darkness', () => {
  const [, rim] = drawWindow(300);
  const { left, top, right, bottom } = rim!.pen.bounds;
  expect(top).toBeGreaterThan(290);
  expect([left >= 0, right <= 750, bottom <= 1334]).toEqual([true, true, true]);
});

test('a window on a whole screen leaves neither darkness nor a rim', () => {
  expect(drawWindow(-10).map(({ pen }) => pen.bounds.width)).toEqual([0, 0]);
});
