import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Singleton } from '#app/base/Singleton';
import { clock } from '#engine';
import { passTime, resetEngine } from '#engine/testing';
import { UserController } from '#session/UserController';
import { BigNumber } from './BigNumber';
import { CountDownTimeLabel } from './CountDownTimeLabel';
import { EffectPrint } from './EffectPrint';
import { EllipsisLabel } from './EllipsisLabel';
import { OneByOneLabel } from './OneByOneLabel';

beforeEach(() => {
  resetEngine();
  Singleton.resetAll();
});

/** The text after each of so many steps, the first one being the present. */
function texts(label: { text: string }, stepMs: number, count: number): string[] {
  return Array.from({ length: count }, (_, i) => {
    if (i > 0) clock.tick(stepMs);
    return label.text;
  });
}

describe('countdown', () => {
  beforeEach(() => UserController.getInstance().getUserInfo().setServerTime(1_000_000));

  test('follows the server clock, however late its ticks come, and says once that it is over', () => {
    const label = new CountDownTimeLabel();
    const complete = vi.fn();
    label.showEffectByContinueTime('剩余 ', 65, 16, complete);
    expect(label.text).toBe('剩余 01:05');
    clock.tick(4000);
    expect(label.text).toBe('剩余 01:01');
    passTime(70_000);
    expect([label.text, complete.mock.calls.length]).toEqual(['剩余 00:00', 1]);
  });

  test('is over at once when the time is past', () => {
    const complete = vi.fn();
    const label = new CountDownTimeLabel();
    label.showEffect('', 900, 1, complete);
    expect([label.text, complete.mock.calls.length]).toEqual(['00:00:00', 1]);
  });

  test('stands still when it is stopped, and begins anew when asked to', () => {
    const label = new CountDownTimeLabel();
    label.showEffectByContinueTime('', 60, 3);
    label.stopEffect();
    passTime(5000);
    expect([label.text, label.isInPlay()]).toEqual(['01:00', false]);
    label.showEffectByContinueTime('', 30, 3);
    passTime(1000);
    expect(label.text).toBe('00:29');
  });
});

test('a text is written letter by letter, an emoji as one, and the end is told a step later', () => {
  const label = new OneByOneLabel();
  const complete = vi.fn();
  label.showEffect('好😀！', complete, 80);
  expect(texts(label, 80, 3)).toEqual(['好', '好😀', '好😀！']);
  expect(complete).not.toHaveBeenCalled();
  clock.tick(80);
  expect(complete).toHaveBeenCalledOnce();
});

describe('a speech', () => {
  const log: string[] = [];

  function speech(text: string): EffectPrint {
    const label = new EffectPrint();
    log.length = 0;
    label.listen(EffectPrint.START, () => log.push('start'));
    label.listen(EffectPrint.END, () => log.push('end'));
    label.showEffect(text, 100);
    return label;
  }

  test('begins empty, and its end comes when the whole text has been there for a step', () => {
    const label = speech('你好');
    expect(texts(label, 100, 3)).toEqual(['', '你', '你好']);
    expect([log.join(), label.getIsComplete()]).toEqual(['start', true]);
    clock.tick(100);
    expect(log).toEqual(['start', 'end']);
  });

  test('can be hurried', () => {
    const label = speech('很长很长的话');
    label.compEffect();
    label.compEffect();
    expect([label.text, log.length]).toEqual(['很长很长的话', 1]);
    passTime(1000);
    expect(log).toEqual(['start', 'end']);
  });

  test('of nothing has an end and no start', () => {
    speech('');
    passTime(200);
    expect(log).toEqual(['end']);
  });
});

test('dots come and begin again, ten at most', () => {
  const label = new EllipsisLabel();
  label.showEffect('学习中', 2, 500);
  expect(texts(label, 500, 4)).toEqual(['学习中', '学习中.', '学习中..', '学习中']);
  label.showEffect('', 12, 500);
  expect(texts(label, 500, 14).map((text) => text.length)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 10, 10, 0]);
});

test('large numbers are shortened', () => {
  const number = new BigNumber({ value: 12345 });
  expect(number.value).toBe('12.34a');
  number.value = '99K';
  expect(number.value).toBe('0');
});
