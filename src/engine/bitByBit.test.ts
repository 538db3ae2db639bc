import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { doBitByBit, type Pieces } from './bitByBit';
import { clock, engineHooks, stage } from './index';
import { resetEngine } from './testing';

beforeEach(() => {
  resetEngine();
  stage.renderer = {} as typeof stage.renderer;
});
afterEach(() => {
  stage.renderer = undefined;
});

test('work that asks for more, as a cell with a list in it does, is finished first, also when a piece of it fails', () => {
  const report = vi.fn();
  engineHooks.report = report;
  const done: string[] = [];
  function* cell(): Pieces {
    doBitByBit(listInIt());
    yield;
    done.push('cell');
  }
  function* listInIt(): Pieces {
    yield void done.push('list');
    throw new Error('no such row');
  }
  doBitByBit(cell());
  expect(done).toEqual([]);
  for (let frame = 0; frame < 5; frame++) clock.tick(16);
  expect(done).toEqual(['cell', 'list']);
  expect(report.mock.calls).toEqual([[new Error('no such row')]]);
});
