/*
 * Drives GameTimer with the engine's clock and counts its calls. Each test starts from a reset
 * engine and a new timer; pass moves time on in steps of 50 ms and returns the count so far.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine';
import { resetEngine } from '#engine/testing';
import { GameTimer } from './GameTimer';

let ticks: number;
let timer: GameTimer;

beforeEach(() => {
  resetEngine();
  ticks = 0;
  timer = new GameTimer(() => ticks++);
});

const pass = (ms: number) => {
  for (let left = ms; left > 0; left -= 50) clock.tick(50);
  return ticks;
};

test('a second that was interrupted is played to its end', () => {
  timer.start();
  expect(pass(1700)).toBe(2);
  timer.halt();
  expect(pass(5000)).toBe(2);
  timer.goOn();
  // Calls came at 0 and 1000, so the halt at 1700 left 300 ms: 250 are too few, and 100 more
  // complete them.
  expect(pass(250)).toBe(2);
  expect(pass(100)).toBe(3);
});

test('it begins only when nothing holds it back any more', () => {
  timer.halt();
  timer.start();
  expect(pass(3000)).toBe(0);
  timer.goOn();
  expect(pass(50)).toBe(1);
  timer.stop();
  timer.goOn();
  expect(pass(3000)).toBe(1);
});

test('it waits for who is called away', () => {
  timer.start();
  expect(pass(1500)).toBe(2);
  vi.stubGlobal('document', { hidden: true });
  expect(pass(60_000)).toBe(2);
  vi.unstubAllGlobals();
  expect(pass(1000)).toBe(3);
});
