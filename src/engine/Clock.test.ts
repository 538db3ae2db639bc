import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Clock } from './Clock';
import { ease } from './ease';
import { engineHooks } from './engineHooks';
import { resetEngine } from './testing';

let clock: Clock;
beforeEach(() => {
  resetEngine();
  clock = new Clock();
});

describe('timers', () => {
  test('fire in the order they are due, also when all are late', () => {
    const order: string[] = [];
    clock.after(300, () => order.push('third'));
    clock.after(100, () => order.push('first'));
    clock.after(200, () => order.push('second'));
    clock.tick(1000);
    expect(order).toEqual(['first', 'second', 'third']);
  });

  test('a repeating one keeps its rhythm and fires once after a long gap', () => {
    const times: number[] = [];
    clock.every(100, () => times.push(clock.now));
    for (const ms of [90, 20, 95, 5000, 99, 1]) clock.tick(ms);
    expect(times).toEqual([110, 205, 5205, 5305]);
  });

  test('arming the same function of an owner again replaces the waiting one', () => {
    const owner = {};
    const fn = vi.fn();
    clock.after(100, fn, owner);
    clock.tick(60);
    clock.after(100, fn, owner);
    clock.after(100, fn, {});
    clock.tick(60);
    expect(fn).not.toHaveBeenCalled();
    clock.tick(40);
    expect(fn).toHaveBeenCalledTimes(2);
  });

  test('all of an owner end together, also in the middle of a frame', () => {
    const owner = {};
    const late = vi.fn();
    clock.after(10, () => clock.cancel(owner), owner);
    clock.after(20, late, owner);
    clock.everyFrame(late, owner);
    clock.nextFrame(late, owner);
    clock.endOfFrame(late, owner);
    void clock.tween(owner as { x: number }, { x: 1 }, { ms: 10, onUpdate: late });
    clock.tick(50);
    expect(late).not.toHaveBeenCalled();
  });

  test('an error in one callback is reported and stops no other', () => {
    const report = vi.fn();
    engineHooks.report = report;
    const others = vi.fn();
    const fail = () => {
      throw new Error('broken');
    };
    for (const fn of [fail, others]) {
      clock.after(1, fn);
      clock.everyFrame(fn);
      clock.nextFrame(fn);
      clock.endOfFrame(fn);
    }
    void clock.tween({ x: 0 }, { x: 1 }, { ms: 1, onUpdate: fail });
    clock.tick(10);
    expect(others).toHaveBeenCalledTimes(4);
    expect(report).toHaveBeenCalledTimes(5);
  });

  test('what is asked for in a frame runs in the next one or at the end of this one', () => {
    const order: string[] = [];
    clock.after(1, () => {
      clock.nextFrame(() => order.push('next'));
      clock.endOfFrame(() => order.push('end'));
      order.push('now');
    });
    clock.tick(10);
    expect(order).toEqual(['now', 'end']);
    clock.tick(10);
    expect(order).toEqual(['now', 'end', 'next']);
  });
});

describe('tweens', () => {
  test('wait for their delay and start from the value of then', () => {
    const node = { x: 0 };
    void clock.tween(node, { x: 100 }, { ms: 100, delay: 50 });
    node.x = 50;
    clock.tick(50);
    clock.tick(50);
    expect(node.x).toBe(75);
    clock.tick(500);
    expect(node.x).toBe(100);
  });

  test('a new one takes the property over, the others go on', async () => {
    const node = { x: 0, y: 0 };
    const first = clock.tween(node, { x: 100, y: 100 }, { ms: 100 });
    const second = clock.tween(node, { x: -100 }, { ms: 100 });
    clock.tick(50);
    expect(node).toEqual({ x: -50, y: 50 });
    void clock.tween(node, { y: 0 }, { ms: 10 });
    expect(await first).toBe(false);
    clock.tick(100);
    expect(await second).toBe(true);
  });

  test('adding ones move a property together', () => {
    const node = { x: 10 };
    void clock.tween(node, { x: 100 }, { ms: 100, add: true });
    void clock.tween(node, { x: -20 }, { ms: 50, add: true });
    clock.tick(50);
    expect(node.x).toBe(40);
    clock.tick(50);
    expect(node.x).toBe(90);
  });

  test('run several times, there and back', () => {
    const node = { x: 0 };
    void clock.tween(node, { x: 100 }, { ms: 100, times: 2, yoyo: true });
    const way = [50, 50, 50, 50].map((ms) => {
      clock.tick(ms);
      return node.x;
    });
    expect(way).toEqual([50, 100, 50, 0]);
  });

  test.each(Object.entries(ease))('%s begins at 0 and ends at 1', (name, made) => {
    const fn = /back|elastic/.test(name) ? (made as () => (t: number) => number)() : (made as (t: number) => number);
    expect(fn(0)).toBeCloseTo(0);
    expect(fn(1)).toBeCloseTo(1);
  });
});
